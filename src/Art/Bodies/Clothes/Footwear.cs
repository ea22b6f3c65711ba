namespace GreyBastion.Art;

/// <summary>Shoes and boots.</summary>
internal static class Footwear
{
    // Half the width of a sole at places from its back to its front, in metres from the ankle, and how far the floor is below it there.
    private static readonly (float Z, float Out, float In, float Lift)[] sole =
    [
        (-0.064f, 0.014f, 0.014f, 0),
        (-0.052f, 0.03f, 0.029f, 0),
        (-0.015f, 0.035f, 0.032f, 0),
        (0.008f, 0.035f, 0.03f, 0),
        (0.014f, 0.035f, 0.029f, 0.013f),
        (0.05f, 0.039f, 0.03f, 0.011f),
        (0.075f, 0.045f, 0.036f, 0.001f),
        (0.105f, 0.05f, 0.042f, 0),
        (0.145f, 0.046f, 0.043f, 0.003f),
        (0.176f, 0.028f, 0.035f, 0.009f),
        (0.19f, 0.006f, 0.018f, 0.012f),
    ];

    private static readonly Surface welt = Fabric.Leather(0x4E3C2C, 0.7f);

    /// <summary>Boots up to a part of the shin (0 is a shoe that ends at the ankle).</summary>
    public static void Boots(
        ClothingBuilder tailor,
        Surface leather,
        Surface rubber,
        float height,
        Surface? strap = null,
        Surface? cap = null,
        float thickness = 0.006f
    )
    {
        var (sculpture, scale, size) = (tailor.Sculpture, tailor.Scale, tailor.FootSize);
        var (isCanvas, isRubber) = (leather.Grain == Grain.Cloth, leather.Grain == Grain.Worn);
        sculpture.Layer();
        foreach (var side in ClothingBuilder.Sides)
        {
            var (foot, toe) = (ClothingBuilder.On(side, Humanoid.RightFoot), ClothingBuilder.On(side, Humanoid.RightToe));
            var at = tailor.Rest(foot) with { Y = 0 };
            SweepSection ShoeSection(float z, float y, float across, float deep, int joint) =>
                new(at + new Vector3(0.003f * side, y, z * size) * scale, across * scale * size, deep * scale, joint);
            sculpture.Sweep(
                new(leather, foot, 0.012f, 1),
                Vector3.UnitX,
                ShoeSection(-0.036f, 0.05f, 0.031f, 0.034f, foot),
                ShoeSection(-0.005f, 0.056f, 0.037f, 0.046f, foot),
                ShoeSection(0.045f, 0.05f, 0.04f, 0.042f, foot),
                ShoeSection(0.1f, 0.04f, 0.046f, 0.03f, toe),
                ShoeSection(0.15f, 0.036f, 0.041f, 0.026f, toe),
                ShoeSection(0.166f, 0.034f, 0.03f, 0.02f, toe)
            );
            // A cap over the toes, a counter around the heel, and the tongue under the laces.
            tailor.Patch(
                isCanvas ? rubber.Tone(0.94f) : leather.Tone(0.82f),
                at + new Vector3(0, 0.05f, 0.175f * size) * scale,
                new(0.12f, 0.1f, 0.085f * size),
                Quaternion.CreateFromAxisAngle(Vector3.UnitX, -0.2f)
            );
            tailor.Patch(
                leather.Tone(0.86f),
                at + new Vector3(0, 0.04f, -0.075f * size) * scale,
                new(0.12f, 0.07f, 0.1f),
                Quaternion.CreateFromAxisAngle(Vector3.UnitX, 0.25f)
            );
            if (strap == null && !isRubber)
                tailor.Patch(leather.Tone(0.78f), at + new Vector3(0.003f * side, 0.11f, 0.06f * size) * scale, new(0.026f, 0.12f, 0.11f * size));
            sculpture.Cone(
                new(leather, foot, 0.02f, 1),
                at + new Vector3(0, 0.055f, -0.022f) * scale,
                tailor.Rest(foot) + new Vector3(0, height > 0 ? 0.035f : 0.02f, -0.004f) * scale,
                0.036f * scale,
                0.043f * scale
            );
            // The shaft is stiff and doesn't follow the ankle.
            if (height > 0)
                sculpture.Cone(
                    new(leather, ClothingBuilder.On(side, Humanoid.RightLeg), 0.02f),
                    tailor.Rest(foot) + new Vector3(0, 0.03f, -0.005f) * scale,
                    tailor.Leg(side, (height > 0.5f ? 2.06f : 2) - height) + new Vector3(0, 0, -0.006f) * scale,
                    0.038f * scale,
                    (0.04f + 0.012f * MathF.Min(1, height)) * tailor.KneeScale * scale
                );
        }
        if (height > 0)
            tailor.Coat(
                leather,
                thickness,
                0.0025f,
                Humanoid.RightLeg,
                keep =>
                {
                    var (low, high) = (tailor.Rest(Humanoid.RightFoot).Y, tailor.Leg(1, 2.03f - height).Y);
                    sculpture.Box(keep, new(0, (low + high) / 2, 0), new(0.6f * scale, high - low, 0.6f * scale), 0.004f);
                }
            );

        var fit = tailor.Fit;
        foreach (var side in ClothingBuilder.Sides)
        {
            Sole(tailor, side, rubber, height > 0 ? (isRubber ? rubber : welt) : leather, isBoot: height > 0);
            var shin = fit.Limb(ClothingBuilder.On(side, Humanoid.RightLeg), side, 0.11f);
            // Low shoes end below the trousers.
            if (height > 0)
                fit.Band(shin, 1.064f - height, 0.028f, 0.006f, leather.Tone(0.8f), default, 18);
            if (strap is { } belt)
                for (var i = 0; i < (height > 0.5f ? 2 : 1); i++)
                {
                    var part = 0.86f - i * 0.28f;
                    fit.Band(shin, part, 0.022f, 0.006f, belt, default, 14);
                    fit.Box(
                        shin.Joint,
                        sculpture.Raycast(shin.At(part) + shin.Outward(70) * 0.3f, -shin.Outward(70)) + shin.Outward(70) * 0.007f * scale,
                        new(0.024f, 0.026f, 0.008f),
                        Fabric.Steel(),
                        Quaternion.CreateFromAxisAngle(Vector3.UnitY, (90 - 20) * MathF.PI / 180 * side)
                    );
                }
            else if (!isRubber && cap == null)
            {
                // The leather on both sides of the laces.
                foreach (var edge in height > 0.2f && !tailor.IsRough ? ClothingBuilder.Sides : [])
                    fit.Plate(shin, (edge * 33, 8), (1.09f - height, 0.96f), 0.003f, leather.Tone(0.7f), null, (3, 5), null, SkinningMode.Bending);
                Laces(tailor, side, height);
            }
            if (cap is { } metal)
                Sabaton(tailor, side, metal);
        }
    }

    // Plates over the foot, each below the one behind it, and a cap around the toes.
    private static void Sabaton(ClothingBuilder tailor, int side, Surface metal)
    {
        const int Plates = 3;
        var (scale, size, foot) = (tailor.Scale, tailor.FootSize, ClothingBuilder.On(side, Humanoid.RightFoot));
        var across = tailor.IsRough ? 7 : 15;
        var at = tailor.Rest(foot) with { Y = 0.03f * scale };
        for (var plate = 0; plate < Plates; plate++)
        {
            // The first ones lie on the slope of the instep.
            var lean = 36 - plate * 18;
            var (from, to) = (0.02f + plate * 0.04f, 0.046f + plate * 0.04f);
            Shape(
                metal.Tone(1 - plate % 2 * 0.12f),
                [(from, lean, -0.003f), (from, lean, 0.002f), (to - 0.003f, lean, 0.0068f), (to, lean, 0.0055f), (to, lean, -0.001f)]
            );
        }
        Shape(
            metal,
            [
                (0.118f, 0, -0.003f),
                (0.118f, 0, 0.002f),
                (0.14f, 0, 0.0045f),
                (0.14f, 24, 0.005f),
                (0.14f, 48, 0.0045f),
                (0.14f, 70, 0.004f),
                (0.14f, 84, 0.0035f),
                (0.14f, 89, -0.003f),
            ]
        );

        // Its profile from behind: how far ahead, how many degrees it leans forward there, and how far it stands out.
        void Shape(Surface surface, ReadOnlySpan<(float Ahead, float Lean, float Lift)> profile)
        {
            var (starts, directions) = (new Vector3[across * profile.Length], new Vector3[across * profile.Length]);
            var distances = new float[starts.Length];
            for (var i = 0; i < starts.Length; i++)
            {
                var (sin, cos) = MathF.SinCos((i / profile.Length * 2f / (across - 1) - 1) * 94 * MathF.PI / 180);
                var (ahead, up) = MathF.SinCos(profile[i % profile.Length].Lean * MathF.PI / 180);
                starts[i] = at + new Vector3(0.003f * side, 0, profile[i % profile.Length].Ahead * size) * scale;
                directions[i] = new(sin * up, cos * up, ahead);
            }
            tailor.Sculpture.MeasureOutward(starts, directions, 0.12f * scale, distances);
            // Steel spans the edge of the shaft.
            for (var round = 0; round < across; round++)
            for (var i = profile.Length; i < distances.Length - profile.Length; i++)
                distances[i] = MathF.Max(distances[i], (distances[i - profile.Length] + distances[i + profile.Length]) / 2);
            var rows = new Vector3[across][];
            for (var i = 0; i < across; i++)
            {
                rows[i] = new Vector3[profile.Length];
                for (var place = 0; place < profile.Length; place++)
                    if (i * profile.Length + place is var point)
                        rows[i][place] = starts[point] + directions[point] * (distances[point] + profile[place].Lift * scale);
            }
            tailor.Fit.Fold(foot, surface, rows, at + new Vector3(0, 0, 0.1f * size) * scale);
        }
    }

    // Two laces that cross from eyelet to eyelet, over the instep and up the shaft.
    private static void Laces(ClothingBuilder tailor, int side, float height)
    {
        const float Apart = 0.0145f;
        const int OnFoot = 3;
        var (sculpture, scale, foot) = (tailor.Sculpture, tailor.Scale, ClothingBuilder.On(side, Humanoid.RightFoot));
        if (!sculpture.IsCloseUp)
            return;
        var (cord, at) = (Fabric.Cloth(0x7A705E), tailor.Rest(foot));
        sculpture.Parts.Level = 0;
        var rows = height > 0.2f ? OnFoot + Math.Min(7, (int)(height * 15.5f)) : OnFoot;
        for (var i = 0; i < rows; i++)
        {
            var (left, right) = (Eyelet(i, -1), Eyelet(i, 1));
            if (i is 0 or OnFoot)
                Tie(i, left, right);
            if (i is not OnFoot - 1 && i + 1 < rows)
            {
                Tie(i, left, Eyelet(i + 1, 1));
                Tie(i, right, Eyelet(i + 1, -1));
            }
        }
        sculpture.Parts.Level = -1;

        Vector3 Eyelet(int row, int x) =>
            row < OnFoot
                ? sculpture.Raycast(new Vector3(at.X + 0.003f * side + Apart * x, 0.2f * scale, at.Z + (0.112f - row * 0.02f) * scale), -Vector3.UnitY)
                : sculpture.Raycast(new Vector3(at.X + Apart * x, at.Y + (0.022f + (row - OnFoot) * 0.024f) * scale, at.Z + 0.25f * scale), -Vector3.UnitZ);

        void Tie(int row, Vector3 from, Vector3 to)
        {
            // Over the middle of the foot, which stands higher than the eyelets.
            var (lift, middle) = (row < OnFoot ? Vector3.UnitY : Vector3.UnitZ, (from + to) / 2);
            var over = sculpture.Raycast(middle + lift * (0.1f * scale), -lift);
            // Wide trousers fall over the laces of shoes.
            if (height == 0 && MathF.Max(over.Y, MathF.Max(from.Y, to.Y)) > at.Y + 0.014f * scale)
                return;
            tailor.Fit.Tube(row < OnFoot ? foot : ClothingBuilder.On(side, Humanoid.RightLeg), cord, [from, over, to], [0.0023f], 5);
        }
    }

    private static void Sole(ClothingBuilder tailor, int side, Surface rubber, Surface line, bool isBoot)
    {
        var (scale, size, foot) = (tailor.Scale, tailor.FootSize, ClothingBuilder.On(side, Humanoid.RightFoot));
        var at = tailor.Rest(foot) with { Y = 0 };
        var count = sole.Length * 2;
        // A boot's welt stands out above a groove.
        ReadOnlySpan<(float Y, float Grow)> profile =
            tailor.IsRough ? [(0, -0.001f), (0.0155f, 0.0005f), (0.0175f, 0.003f), (0.026f, -0.003f)]
            : isBoot ? [(0, -0.002f), (0.003f, 0.001f), (0.014f, 0.0005f), (0.0155f, -0.0015f), (0.017f, 0.003f), (0.022f, 0.003f), (0.026f, -0.004f)]
            : [(0, -0.002f), (0.004f, 0.0015f), (0.0155f, 0.0022f), (0.018f, 0.0024f), (0.022f, 0.0025f), (0.026f, -0.003f)];
        var rings = new Vector3[profile.Length][];
        for (var ring = 0; ring < rings.Length; ring++)
        {
            var (y, grow) = profile[ring];
            rings[ring] = new Vector3[count];
            for (var i = 0; i < sole.Length; i++)
            {
                var (z, outer, inner, lift) = sole[i];
                var height = MathF.Max(y + MathF.Max(0, z - 0.13f) * 0.14f, lift + y * 0.25f);
                rings[ring][i] = at + new Vector3((outer * size + grow + 0.003f) * side, height, z * size) * scale;
                rings[ring][count - 1 - i] = at + new Vector3((-inner * size - grow + 0.003f) * side, height, z * size) * scale;
            }
        }
        var parts = tailor.Sculpture.Parts;
        (parts.Surface, parts.Joint, parts.Skinning) = (tailor.Fit.Dyed(rubber), foot, SkinningMode.Bending);
        // A boot's welt, or the coloured line around a shoe.
        var (plain, edge) = (parts.Surface, tailor.Fit.Dyed(line));
        var first =
            tailor.IsRough ? 1
            : isBoot ? 3
            : 2;
        parts.Loft(rings, (ring, _) => ring == first || isBoot && ring > first ? edge : plain);
        parts.Skinning = SkinningMode.Rigid;
    }
}
