namespace GreyBastion.Art;

/// <summary>Belts and straps.</summary>
internal sealed partial class ClothingBuilder
{
    /// <summary>Adds a belt after the top, unless the top covers it.</summary>
    public void BeltLater(Surface leather, Surface metal, float drop = 0.01f, float width = 0.042f) => belt = () => Belt(leather, metal, drop, width);

    /// <summary>A belt in the loops of jeans that sit on the hips. Shirts that end there hang over its upper edge.</summary>
    public void HipBelt(Surface leather, Surface metal, Surface loops)
    {
        const float Drop = 0.076f,
            Width = 0.034f;
        Belt(leather, metal, Drop, Width, 0.0045f);
        var (middle, half) = (OnTorso(Waist - Drop * scale), 0.023f * scale / (Torso.To.Y - Torso.From.Y));
        foreach (var degrees in IsRough ? [] : (ReadOnlySpan<float>)[-140, -78, -33, 33, 78, 140, 180])
            Fit.Plate(
                Torso with
                {
                    Joint = Humanoid.Hips,
                    MaxRadius = 0.5f * scale,
                },
                (degrees, 2.6f),
                (middle - half, middle + half),
                0.007f,
                loops,
                null,
                (3, 4),
                null,
                SkinningMode.Bending
            );
    }

    /// <summary>Adds the deferred belt.</summary>
    public void Finish()
    {
        if (!HidesBelt)
            belt?.Invoke();
    }

    /// <summary>A belt with a buckle.</summary>
    /// <param name="leather">What it is made of.</param>
    /// <param name="metal">What the buckle is made of.</param>
    /// <param name="drop">How far below the waist it sits.</param>
    /// <param name="width">How wide it is.</param>
    /// <param name="thickness">How far it stands out; more, when parts that were added before lie below it.</param>
    public void Belt(Surface leather, Surface metal, float drop = 0.01f, float width = 0.042f, float thickness = 0.011f)
    {
        belt = null;
        var (low, high) = Fit.Band(
            Torso with
            {
                Joint = Humanoid.Hips,
                MaxRadius = 0.5f * scale,
            },
            OnTorso(Waist - drop * scale),
            width,
            thickness,
            leather,
            default,
            Sculpture.IsCloseUp ? 32 : 22,
            // Skirts lie below it all around.
            sides: HasSkirt ? 0.018f : 0.008f
        );
        // The buckle leans with it.
        var (middle, lean) = ((low + high) / 2, HardSurfaceBuilder.RotationBetween(Vector3.UnitY, Vector3.Normalize(high - low)));
        Fit.Box(Humanoid.Hips, middle, new(0.056f, width + 0.012f, 0.008f), metal, lean);
        Fit.Box(
            Humanoid.Hips,
            middle + Vector3.Transform(Vector3.UnitZ, lean) * (0.003f * scale),
            new(0.034f, width - 0.01f, 0.008f),
            leather.Tone(0.7f),
            lean,
            0.002f
        );
    }

    /// <summary>A strap over one shoulder to the other hip.</summary>
    public void Bandolier(Surface leather, int side, float width = 0.045f, float thickness = 0.009f) =>
        Fit.Band(Torso with { MaxRadius = 0.36f * scale }, 0.66f, width, thickness, leather, new(-59 * side, 0), Sculpture.MinStrokeSize > 0 ? 22 : 64);

    /// <summary>A strap over one shoulder, from the chest down the back.</summary>
    /// <param name="side">1 for the right shoulder, -1 for the left one.</param>
    /// <param name="surface">What it is made of.</param>
    /// <param name="width">How wide it is.</param>
    /// <param name="thickness">How far it stands out.</param>
    /// <param name="crossing">Where it begins in front, on the torso's axis, if it crosses the other one and ends at the waist; else it ends below the shoulder blade.</param>
    public void Strap(int side, Surface surface, float width = 0.05f, float thickness = 0.009f, float crossing = 0)
    {
        const int Across = 3;
        var count = crossing > 0 ? 17 : 9;
        var (line, from, directions, distances) = (new Vector3[count], new Vector3[count * Across], new Vector3[count * Across], new float[count * Across]);
        for (var i = 0; i < count; i++)
        {
            var (sin, cos) = MathF.SinCos((Math.Min(i, 8) * 25 - 10) * MathF.PI / 180);
            var (start, direction) = (From(Humanoid.Spine1, 0.088f * side, 0.1f, -0.01f), new Vector3(0, sin, cos));
            if (crossing > 0)
            {
                var down = MathF.Max(0, (i - 7) / 9f);
                start.X = float.Lerp(i == 0 ? 0.068f : 0.086f, -0.045f, down) * side * scale;
                start.Y =
                    i == 0 ? Torso.At(crossing).Y
                    : i < 8 ? start.Y
                    : float.Lerp(start.Y, Waist, down);
                if (i is 0 or > 7)
                    direction = i == 0 ? Vector3.UnitZ : -Vector3.UnitZ;
            }
            for (var edge = 0; edge < Across; edge++)
                (from[i * Across + edge], directions[i * Across + edge]) = (start + Vector3.UnitX * ((edge - 1) * width / 2 * scale), direction);
        }
        Sculpture.MeasureOutward(from, directions, 0.2f * scale, distances);
        // It is taut: the folds below it don't show.
        for (var round = 0; round < 4; round++)
        for (var i = Across; i < distances.Length - Across; i++)
            if (i / Across is > 1 and not 8)
                distances[i] = MathF.Max(
                    distances[i],
                    (distances[i - Across] + distances[i + Across]) / 2 * Vector3.Dot(directions[i - Across], directions[i])
                );
        var aside = new Vector3[count];
        for (var i = 0; i < count; i++)
        {
            var (left, middle, right) = (distances[i * Across], distances[i * Across + 1], distances[i * Across + 2]);
            var direction = directions[i * Across];
            line[i] = from[i * Across + 1] + direction * MathF.Max(middle, (left + right) / 2);
            aside[i] = Vector3.UnitX * (width * scale) + direction * (right - left);
        }
        Fit.Ribbon(Humanoid.Spine1, surface, line, width, thickness, aside);
    }
}
