namespace GreyBastion.Art;

/// <summary>Sculpts hair: a cap that follows the skull, and locks combed over it that fall free below the ears.</summary>
internal sealed class HairSculptor
{
    // Locks longer than Short hang free of the head. At low detail, stubble is replaced by longer locks from the crown, since wide short ones look like scales.
    private const float Short = 0.12f,
        Stubble = 0.04f;
    private const int FarSteps = 4;

    // The balls that hold the scalp: above the brow, at the sides and down to the nape.
    private static readonly (Vector3 Centre, Vector3 Radii)[] growth =
    [
        (new(0, 0.212f, -0.014f), new(0.094f, 0.058f, 0.112f)),
        (new(0, 0.165f, -0.051f), new(0.13f, 0.056f, 0.092f)),
        (new(0, 0.115f, -0.09f), new(0.085f, 0.075f, 0.066f)),
    ];

    private readonly Sculpture sculpture;
    private readonly BodyRecipe recipe;
    private readonly Vector3 origin;
    private readonly float size,
        width,
        forehead;
    private readonly Surface hair;
    private readonly Brush brush;
    private readonly Random random;
    private readonly Vector3[] rest;
    private readonly GearBuilder fit;

    public HairSculptor(Sculpture sculpture, Skeleton skeleton, BodyRecipe recipe)
    {
        (this.sculpture, this.recipe, rest) = (sculpture, recipe, skeleton.Rest);
        (origin, size, width) = (skeleton.Rest[Humanoid.Head], HeadSculptor.Size(recipe), HeadSculptor.Width(recipe));
        forehead = MathF.Max(0, recipe.Shape.By(BodyShape.ForeheadPosition, 0.01f) + recipe.Shape.By(BodyShape.ForeheadSize, 0.006f));
        hair = new(recipe.HairColour * 0.88f, 0.72f, 0, 0, Grain.Hair);
        brush = new(hair, Humanoid.Head, 0.004f, 2);
        random = new(recipe.Hair * 7 + (recipe.Female ? 1 : 0));
        fit = new(sculpture, rest, size);
    }

    public void Sculpt()
    {
        if (recipe.Hair == 0)
            return;
        var style = Math.Clamp(recipe.Hair - 101, 0, 5);
        if (Headgear.Has(recipe.Helmet))
        {
            Scalp(0.95f);
            if (recipe.Female && style is 1 or 2)
                Ponytail(0.11f, 0.75f);
        }
        else if (recipe.Female)
            Women(style);
        else
            Men(style);
    }

    private void Men(int style)
    {
        switch (style)
        {
            case 0: // Swept up from the brow, short at the sides.
                Cap();
                // At the back they turn down and merge with the short hair.
                Locks(
                    560,
                    static n => n.Y >= 0.4f && n.Z > -0.55f,
                    n => new(n.X * 0.4f + 0.45f + Jitter(0.2f), 0.4f + 2 * MathF.Min(0, n.Z), -1),
                    0.085f,
                    0.0102f,
                    0.014f
                );
                break;
            case 1: // Cropped.
                Cap(0.002f);
                break;
            case 2: // A crest, shaved beside it.
                Scalp(0.6f);
                for (var i = 0; i < 30; i++)
                    Tuft(
                        On(new((i % 3 - 1) * 0.16f, MathF.Sin((35 + i * 4.2f) * MathF.PI / 180), MathF.Cos((35 + i * 4.2f) * MathF.PI / 180))),
                        0.045f + 0.014f * MathF.Sin(i * 0.1f) + Jitter(0.006f),
                        0.012f,
                        new((i % 3 - 1) * 0.12f, 0.35f, -0.45f)
                    );
                break;
            case 3: // Combed back, down to the neck.
                Cap();
                Locks(230, static n => true, static n => new(n.X * 0.25f, -0.12f - MathF.Max(0, -n.Z) * 1.2f, -1), 0.105f, 0.0135f, 0.009f);
                break;
            case 4: // Unruly.
                Cap();
                Locks(
                    420,
                    static n => true,
                    n => new Vector3(n.X * 1.2f + Jitter(0.8f), -0.5f + Jitter(0.5f), Math.Clamp(n.Z * 2.2f - 0.35f, -0.5f, 0.9f) + Jitter(0.6f)),
                    0.058f,
                    0.0105f,
                    0.011f
                );
                Wisps(n => new(n.X * 1.2f + Jitter(0.5f), -0.7f, 0.6f), 0.05f, 0.0115f);
                break;
            default: // Tied up at the back.
                Cap();
                Locks(210, static n => n.Y > 0.25f, static n => new(-n.X * 0.8f, 0.25f, -1), 0.1f, 0.012f, 0.005f);
                Bun(0.2f, -0.085f, 0.026f);
                break;
        }
    }

    private void Women(int style)
    {
        switch (style)
        {
            case 0: // A bob with a fringe.
                Cap();
                Locks(150, static n => n.Z > 0.45f, static n => new(n.X * 0.9f, -1, 0.35f), 0.052f, 0.0135f, 0.007f);
                Wisps(n => new(n.X * 0.9f + Jitter(0.16f), -1, 0.35f), 0.056f, 0.0075f);
                Locks(250, static n => n.Z <= 0.45f, static n => new(n.X * 2, -1, -0.1f - MathF.Max(0, n.Z)), 0.155f, 0.0165f, 0.012f);
                break;
            case 1: // A high tail.
                Cap();
                Locks(230, static n => true, static n => new Vector3(0, 0.62f, -0.79f) - n * 0.1f, 0.1f, 0.012f, 0.005f);
                Bun(0.19f, -0.092f, 0.019f);
                Ponytail(0.185f, 1);
                break;
            case 2: // Long and loose, parted at the side.
                Cap();
                Locks(
                    300,
                    static n => true,
                    static n => new((n.X > 0.2f ? 1 : -1) * (0.35f + 0.9f * MathF.Max(0, n.Y)), -0.8f, -0.25f - 0.35f * MathF.Max(0, n.Z)),
                    0.3f,
                    0.0165f,
                    0.011f
                );
                break;
            case 3: // Short and light.
                Cap();
                Locks(
                    270,
                    static n => true,
                    n => new((n.X > -0.15f ? 1 : -0.8f) + Jitter(0.2f), -0.55f, Math.Clamp(n.Z * 1.4f - 0.2f, -0.4f, 0.5f) + Jitter(0.2f)),
                    0.066f,
                    0.013f,
                    0.011f
                );
                Wisps(n => new((n.X > -0.15f ? 1 : -0.8f) + Jitter(0.3f), -0.7f, 0.4f), 0.062f, 0.0115f);
                break;
            case 4: // Long on one side, shaved on the other.
                Cap();
                Locks(340, static n => n.X > -0.35f || n.Y > 0.75f, static n => new(1, -0.42f, n.Z > 0.3f ? 0.25f : -0.25f), 0.19f, 0.0155f, 0.013f);
                break;
            default: // Two knots.
                Cap();
                Locks(240, static n => true, static n => new Vector3(n.X > 0 ? 0.62f : -0.62f, 0.75f, -0.25f) - n * 0.4f, 0.08f, 0.012f, 0.005f);
                foreach (var side in (ReadOnlySpan<float>)[1, -1])
                {
                    sculpture.Ball(brush with { Blend = 0.003f }, At(0.056f * side, 0.212f, -0.03f), 0.028f * size);
                    sculpture.Ball(brush with { Blend = 0.002f }, At(0.066f * side, 0.226f, -0.034f), 0.019f * size);
                }
                break;
        }
    }

    private float Jitter(float by) => ((float)random.NextDouble() * 2 - 1) * by;

    private Vector3 At(float x, float y, float z) => origin + new Vector3(x * width, y, z) * size;

    // A point on the skull in a direction from its centre, lifted by some metres.
    private Vector3 On(Vector3 direction, float lift = 0)
    {
        direction = Vector3.Normalize(direction);
        return At(
            direction.X * (0.0785f + lift),
            0.138f + direction.Y * (0.085f + lift),
            -0.011f + direction.Z * (0.0945f + lift) + MathF.Max(0, direction.Z) * forehead
        );
    }

    // Where hair grows: above the brow, the ears and the nape.
    private static bool Grows(Vector3 n) =>
        n.Y
        > (
            n.Z > 0.25f ? 0.44f - 0.3f * MathF.Max(0, 0.7f - n.Z)
            : n.Z > -0.15f ? 0
            : -0.42f
        );

    // A close layer of hair with a real hairline: over the brow, down the temples, around the ears and into the nape.
    private void Cap(float thickness = 0.004f)
    {
        Scalp(0.8f);
        if (sculpture.MinStrokeSize > 0)
            return;
        sculpture.Coat(hair.Tone(0.8f) with { Roughness = 0.75f }, thickness * size);
        var keep = brush with { Mode = StrokeMode.Keep, Blend = 0.024f };
        foreach (var (centre, radii) in growth)
            sculpture.Ball(keep, At(centre.X, centre.Y, centre.Z), radii * new Vector3(width, 1, 1) * size);
        foreach (var side in (ReadOnlySpan<float>)[1, -1])
            sculpture.Cone(
                keep with
                {
                    Detail = 3,
                },
                At(0.072f * side, 0.142f, 0.01f),
                At(0.072f * side, recipe.Female ? 0.116f : 0.102f, 0.009f),
                0.019f * size,
                0.01f * size
            );
        if (sculpture.IsCloseUp)
            Hairline(thickness < 0.003f ? 0.007f : 0.016f);
    }

    // Single short hairs along the edge of the cap, so that it fades into the skin.
    private void Hairline(float length)
    {
        sculpture.Parts.Level = 0;
        for (var i = 0; i < 320; i++)
        {
            // Half of them are found from the brow upwards, half from the nose towards the ear.
            var (turn, up) = (Jitter(1.25f), Jitter(0.5f) + 0.45f);
            var n = Vector3.Zero;
            for (var step = 0; step < 60; step++)
            {
                var (yaw, pitch) = i % 2 == 0 ? (turn, step * 0.02f) : (step * 0.03f * MathF.Sign(turn), up);
                n = new(MathF.Sin(yaw) * MathF.Cos(pitch), MathF.Sin(pitch), MathF.Cos(yaw) * MathF.Cos(pitch));
                if (IsGrown(n))
                    break;
            }
            if (!IsGrown(n))
                continue;
            var back = Vector3.Normalize(new Vector3(n.X * 0.5f + Jitter(0.3f), n.Y * 0.9f - 0.1f + Jitter(0.2f), -0.9f));
            back = Vector3.Normalize(back - n * Vector3.Dot(back, n));
            var aside = Vector3.Cross(n, back) * 0.0004f * size;
            var rows = new Vector3[3][];
            var start = -0.08f + Jitter(0.03f);
            for (var row = 0; row < 3; row++)
            {
                var at = sculpture.Raycast(On(n + back * (start + row * length / 0.17f), 0.03f), -n) + n * 0.0005f * size;
                rows[row] = row == 0 ? [at - aside * 0.1f, at + aside * 0.1f] : [at - aside, at + aside];
            }
            sculpture.Parts.Joint = Humanoid.Head;
            var strand = hair.Tone(0.8f + random.Next(5) * 0.05f);
            var root = strand with { Albedo = strand.Albedo.Mix(recipe.Skin, 0.3f) };
            sculpture.Parts.Sheet(rows, At(0, 0.13f, -0.01f), (row, _) => row == 0 ? root : strand);
        }
        sculpture.Parts.Level = -1;
    }

    private static bool IsGrown(Vector3 n)
    {
        var at = new Vector3(n.X * 0.0785f, 0.138f + n.Y * 0.085f, -0.011f + n.Z * 0.0945f);
        foreach (var (centre, radii) in growth)
            if (((at - centre) / radii).LengthSquared() < 1)
                return true;
        return MathF.Abs(at.X) > 0.062f && at.Y > 0.11f && at.Z < 0.026f;
    }

    // Tints the scalp with the hair colour, fading towards the face.
    private void Scalp(float dense)
    {
        var colour = recipe.Skin.Mix(recipe.HairColour * (dense > 0.9f ? 0.85f : 0.55f), dense);
        void Shade(Vector3 from, Vector3 to, float radius, float hard) => sculpture.Tint(colour, from, to, radius * size, 1, 1, hard, 0, Grain.Skin);
        Shade(At(0, 0.165f, -0.06f), At(0, 0.174f, -0.004f), 0.084f, 6);
        Shade(At(-0.046f, 0.135f, -0.036f), At(0.046f, 0.135f, -0.036f), 0.06f, 6);
        Shade(At(-0.02f, 0.09f, -0.07f), At(0.02f, 0.09f, -0.07f), 0.05f, 3);
        foreach (var side in (ReadOnlySpan<float>)[1, -1])
        {
            Shade(At(0.05f * side, 0.172f, 0), At(0.072f * side, 0.13f, -0.002f), 0.03f, 4);
            Shade(At(0.074f * side, 0.13f, 0.006f), At(0.074f * side, recipe.Female ? 0.116f : 0.096f, 0.009f), 0.014f, 2);
            // Nothing grows on the ears.
            sculpture.Tint(
                recipe.Skin.Times(new(1, 0.88f, 0.85f)),
                At(0.087f * side, 0.11f, -0.014f),
                At(0.083f * side, 0.08f, -0.008f),
                0.02f * size,
                1,
                0.5f,
                2.6f,
                0,
                Grain.Skin
            );
        }
    }

    /// <summary>Locks that grow all over a part of the head.</summary>
    /// <param name="count">The number of locks that would cover a full sphere.</param>
    /// <param name="where">Selects the roots, by direction from the skull's centre.</param>
    /// <param name="comb">The combing direction for a root.</param>
    /// <param name="length">How long they are.</param>
    /// <param name="wide">Half their width.</param>
    /// <param name="lift">How far they rise from the head.</param>
    private void Locks(int count, Func<Vector3, bool> where, Func<Vector3, Vector3> comb, float length, float wide, float lift)
    {
        // Lower levels of detail use fewer, wider locks.
        for (var level = 0; level < 3; level++, (count, wide) = (count * 4 / 9, wide * 1.5f))
        {
            if (level == 0 && sculpture.MinStrokeSize > 0)
                continue;
            sculpture.Parts.Level = level;
            if (level == 0)
                Grow(count * 2, where, comb, length, wide * 0.66f, lift, length > Short ? 9 : 6);
            else if (length > Stubble)
                Grow(count, where, comb, length, wide, lift * 0.7f, FarSteps);
            else
                Grow(count, n => where(n) && n.Y > 0.05f, comb, length * 2, wide, lift, FarSteps);
        }
        sculpture.Parts.Level = -1;
    }

    // Thin strands of uneven length over a fringe, whose broad locks alone would end like a saw.
    private void Wisps(Func<Vector3, Vector3> comb, float length, float lift)
    {
        if (!sculpture.IsCloseUp)
            return;
        sculpture.Parts.Level = 0;
        foreach (var part in (ReadOnlySpan<float>)[0.8f, 1, 1.12f])
            Grow(620, static n => n.Z > 0.42f && n.Y < 0.85f, comb, length * part, 0.0042f, lift * 1.1f, 9);
        sculpture.Parts.Level = -1;
    }

    private void Grow(int count, Func<Vector3, bool> where, Func<Vector3, Vector3> comb, float length, float wide, float lift, int steps)
    {
        for (var i = 0; i < count; i++)
        {
            var y = 1 - 2 * (i + 0.5f) / count;
            var (sin, cos) = MathF.SinCos(i * 2.399963f);
            var n = new Vector3(sin * MathF.Sqrt(1 - y * y), y, cos * MathF.Sqrt(1 - y * y));
            if (Grows(n) && where(n))
                Lock(n, comb(n), length * (1 + Jitter(0.15f)), wide * (1 + Jitter(0.2f)), lift * (1 + Jitter(0.35f)), steps);
        }
    }

    private void Lock(Vector3 n, Vector3 comb, float length, float wide, float lift, int steps)
    {
        Span<Vector3> line = stackalloc Vector3[steps],
            away = stackalloc Vector3[steps];
        // Short steps while it lies on the head, long ones when it falls.
        var isNear = steps > FarSteps;
        var even = length / (steps - 1);
        var onHead = MathF.Min(even, 0.024f);
        var shoulder = rest[Humanoid.Neck].Y + 0.07f;
        var (at, left) = (On(n, -0.001f), length);
        for (var i = 0; i < steps; i++)
        {
            var part = i / (steps - 1f);
            (line[i], away[i]) = (at, Vector3.Normalize(n + new Vector3(0, 0.001f, 0)));
            if (i == steps - 1)
                break;
            var isOnHead = n.Y > -0.12f || comb.Y > 0;
            var step = isOnHead ? onHead : left / (steps - 1 - i);
            left -= step;
            if (isOnHead)
            {
                // Along the head, rising in the middle.
                var along = comb - n * Vector3.Dot(comb, n);
                n = Vector3.Normalize(n + Vector3.Normalize(along) * (step / 0.088f));
                at = On(n, 0.003f + lift * MathF.Sin(MathF.Min(1, part + 0.15f) * MathF.PI * 0.96f));
            }
            else
            {
                // Free fall, and over the shoulders to the back.
                var fall = new Vector3(-n.X * 0.12f, -1, -0.02f);
                var below = Math.Clamp(1 - (at.Y - shoulder) / (step * size), 0, 1);
                fall = Vector3.Lerp(fall, new(n.X * 0.1f, -0.75f, at.Z > -0.03f && MathF.Abs(at.X) > 0.045f ? 0.55f : -0.5f), below);
                at += Vector3.Normalize(fall) * step * size;
            }
        }

        var parts = sculpture.Parts;
        (parts.Surface, parts.Joint, parts.Skinning) = (
            hair.Tone(0.88f + random.Next(5) * 0.05f) with
            {
                Roughness = isNear ? hair.Roughness : 0.85f,
            },
            Humanoid.Head,
            length > Short ? SkinningMode.Bending : SkinningMode.Rigid
        );
        var rings = new Vector3[steps][];
        for (var i = 0; i < steps; i++)
        {
            var direction = Vector3.Normalize(line[Math.Min(i + 1, steps - 1)] - line[Math.Max(i - 1, 0)]);
            var side = Vector3.Normalize(Vector3.Cross(away[i], direction));
            var up = Vector3.Cross(direction, side);
            var part = i / (steps - 1f);
            var w = wide * size * (part < 0.2f ? 0.55f + part * 2.2f : 1 - MathF.Pow((part - 0.2f) / 0.8f, 1.6f) * 0.96f);
            var t = w * (isNear ? 0.16f : 0.36f);
            rings[i] = [line[i] - side * w * 1.3f - up * t * 0.7f, line[i] + up * t * 0.5f, line[i] + side * w * 1.3f - up * t * 0.7f];
        }
        var crease = parts.Crease;
        parts.Crease = -0.3f;
        HairCard(rings, isNear ? 5 : 2);
        (parts.Crease, parts.Skinning) = (crease, SkinningMode.Rigid);
    }

    // A lock is an open strip whose normals follow the skull, so that the locks shade as one mass.
    private void HairCard(Vector3[][] rows, int innerRows)
    {
        var middle = At(0, 0.13f, -0.01f);
        sculpture.Parts.Sheet(rows, middle);
        if (rows[^1][1].Y > At(0, 0.04f, 0).Y)
            return;
        // Below the ears it is seen from both sides; the inner one must share no corner with the outer.
        var inward = Vector3.Normalize((middle - rows[^2][1]) with { Y = 0 });
        sculpture.Parts.Sheet([.. rows[^innerRows..].Select(row => new[] { row[0] + inward * 0.001f, row[2] + inward * 0.001f })], rows[^2][1] - inward);
    }

    private void Tuft(Vector3 root, float length, float wide, Vector3 lean)
    {
        var direction = Vector3.Normalize(Vector3.Normalize(root - At(0, 0.13f, -0.01f)) + lean);
        fit.Tube(
            Humanoid.Head,
            hair with
            {
                Albedo = hair.Albedo * (0.9f + random.Next(4) * 0.06f),
            },
            [
                root - direction * 0.006f,
                root + direction * length * 0.4f * size,
                root + (direction + lean * 0.2f) * length * 0.8f * size,
                root + (direction + lean * 0.45f) * length * size,
            ],
            [wide, wide * 0.95f, wide * 0.5f, wide * 0.05f],
            6
        );
    }

    private void Bun(float y, float z, float radius)
    {
        sculpture.Ball(brush with { Blend = 0.006f }, At(0, y, z), radius * size);
        sculpture.Ball(brush with { Blend = 0.002f }, At(0, y + 0.012f, z - 0.012f), radius * 0.8f * size);
    }

    private void Ponytail(float height, float length)
    {
        // Lower levels of detail have fewer, thicker strands.
        for (var level = sculpture.MinStrokeSize > 0 ? 1 : 0; level < 3; level++)
        {
            sculpture.Parts.Level = level;
            Ponytail(height, length, level > 0);
        }
        sculpture.Parts.Level = -1;
    }

    private void Ponytail(float height, float length, bool isFar)
    {
        var (strands, steps) = isFar ? (5, 5) : (11, 10);
        var (line, radii) = (new Vector3[steps], new float[steps]);
        for (var i = 0; i < strands; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / strands);
            var own = length * (1 + Jitter(0.12f));
            for (var step = 0; step < steps; step++)
            {
                // Up and back from the knot, then down in an arc, widest in the middle.
                var t = step / (steps - 1f);
                var wide = 0.004f + 0.011f * MathF.Sin(MathF.PI * MathF.Min(1, 0.12f + t * 0.88f));
                line[step] = At(
                    wide * sin * (1 + t * 0.4f),
                    height + 0.02f * MathF.Sin(MathF.Min(1, t * 4) * MathF.PI) - 0.3f * own * MathF.Pow(t, 1.5f) + wide * cos * 0.4f,
                    -0.098f - 0.058f * MathF.Sin(MathF.Min(1, t * 2.2f) * MathF.PI / 2) + 0.02f * t + wide * cos
                );
                radii[step] = 0.0085f * (isFar ? 1.5f : 1) * (step == steps - 1 ? 0.1f : 0.7f + 0.5f * MathF.Sin(MathF.PI * t));
            }
            fit.Tube(Humanoid.Head, hair.Tone(0.9f + random.Next(4) * 0.05f), line, radii, isFar ? 4 : 6, SkinningMode.Bending);
        }
    }
}
