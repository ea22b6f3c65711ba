namespace GreyBastion.Art;

/// <summary>The surface of a head by direction from its middle, and where hair grows on it.</summary>
internal sealed class Scalp
{
    private const int Columns = 40,
        Rows = 30;
    private const float Lowest = -75;

    // How far down hair grows, in degrees above the middle, by degrees from the brow: temple, where men's recedes, sideburn, ear, nape.
    private static readonly (float Around, float Man, float Woman)[] hairline =
    [
        (0, 14.5f, 17),
        (12, 17, 16),
        (25, 22, 12),
        (35, 19, 6.5f),
        (45, 7, 0),
        (55, -6, -6),
        (64, -17, -12),
        (73, -28, -17),
        (81, -31, -17),
        (88, -14, -11),
        (104, -13, -11),
        (118, -38, -32),
        (140, -55, -48),
        (180, -59, -51),
    ];

    private static readonly Vector3 ears = Direction(100, -28);

    private readonly Vector3 origin;
    private readonly float size,
        width;
    private readonly bool isFemale;
    private readonly float[]? radii;
    private readonly float fullness = 1.01f;

    public Scalp(Sculpture sculpture, Skeleton skeleton, BodyRecipe recipe)
    {
        (origin, size, width) = (skeleton.Rest[Humanoid.Head], HeadSculptor.Size(recipe), HeadSculptor.Width(recipe));
        isFemale = recipe.Female;
        if (sculpture.MinStrokeSize > 0)
            return;
        var (from, directions, found) = (new Vector3[Columns * Rows], new Vector3[Columns * Rows], new float[Columns * Rows]);
        for (var i = 0; i < from.Length; i++)
            (from[i], directions[i]) = (Middle, Direction(i / Rows * 360f / Columns, float.Lerp(Lowest, 90, i % Rows / (Rows - 1f))));
        sculpture.MeasureOutward(from, directions, 0.16f * size, found);
        for (var i = 0; i < found.Length; i++)
        {
            // Ears are no scalp, but hair grows down to the nape.
            var (round, isNape) = (Round(directions[i]), directions[i] is { Y: < -0.4f, Z: < -0.3f });
            found[i] = Math.Clamp(found[i], round * 0.97f, round * (directions[i].Z > 0.3f || isNape ? 1.6f : 1.03f));
        }
        radii = found;
        for (var i = 0; i < found.Length; i++)
            if (directions[i].Y > 0.2f)
                fullness = MathF.Max(fullness, found[i] / Round(directions[i]));
    }

    public float Size => size;

    public Vector3 Middle => At(0, 0.138f, -0.011f);

    /// <summary>A point in the space of an average head.</summary>
    public Vector3 At(float x, float y, float z) => origin + new Vector3(x * width, y, z) * size;

    /// <summary>A direction by degrees from the face to the right, and degrees up.</summary>
    public static Vector3 Direction(float around, float up)
    {
        var (sin, cos) = MathF.SinCos(around * MathF.PI / 180);
        var (high, flat) = MathF.SinCos(up * MathF.PI / 180);
        return new(sin * flat, high, cos * flat);
    }

    /// <summary>How far up a direction points, in degrees.</summary>
    public static float Up(Vector3 direction) => MathF.Asin(Math.Clamp(direction.Y, -1, 1)) * 180 / MathF.PI;

    /// <summary>How many degrees a direction points above where hats end.</summary>
    public static float AboveHatLine(Vector3 direction) => Up(direction) - HatLine(MathF.Atan2(direction.X, direction.Z) * 180 / MathF.PI);

    /// <summary>A point on the skin in a direction from the middle, lifted by some metres.</summary>
    public Vector3 On(Vector3 direction, float lift = 0)
    {
        direction = Vector3.Normalize(direction);
        return Middle + direction * ((radii == null ? Round(direction) * Nape(direction) : Measured(direction)) + lift * size);
    }

    /// <summary>Moves a point of hair that hangs down out of the cheeks and ears.</summary>
    public Vector3 ClearOfFace(Vector3 point)
    {
        var away = point - Middle;
        var direction = Vector3.Normalize(away);
        var ear = 0.021f * MathF.Exp(-4f * Vector3.DistanceSquared(direction with { X = MathF.Abs(direction.X) }, ears));
        // Behind the ears it may fall to the neck.
        var side = Math.Clamp(direction.Z * 3 + 1.4f, 0, 1) * Math.Clamp(direction.Y * 5 + 4.4f, 0, 1);
        var free = Vector3.Distance(On(direction, MathF.Max(0.005f, ear)), Middle);
        return point + direction * (MathF.Max(0, free - away.Length()) * side);
    }

    /// <summary>A point on an even shell around the whole skull, as hats have.</summary>
    public Vector3 Shell(Vector3 direction, float lift)
    {
        // The forehead is the fullest; below the middle, the back is fuller than a ball.
        var ahead = Math.Clamp((direction.Z - 0.35f) * 2, 0, 1);
        var full = float.Lerp(0.99f + 0.13f * Math.Clamp(-direction.Y, 0, 0.35f), fullness, ahead * ahead * (3 - 2 * ahead));
        return Middle + direction * (Round(direction) * full + lift * size);
    }

    /// <summary>Where hats end, in degrees above the middle: in the middle of the forehead, just above the ears and low at the back.</summary>
    public static float HatLine(float around) => -8.5f + 11.5f * MathF.Cos(around * MathF.PI / 180);

    /// <summary>How far down hair grows, in degrees above the middle.</summary>
    public float Hairline(float around)
    {
        around = MathF.IEEERemainder(around, 360);
        // It is never quite even.
        var uneven = MathF.Sin(around * 0.17f + 1) + 0.7f * MathF.Sin(around * 0.39f);
        around = MathF.Abs(around);
        var i = 1;
        while (hairline[i].Around < around && i < hairline.Length - 1)
            i++;
        var (a, b) = (hairline[i - 1], hairline[i]);
        var t = (around - a.Around) / (b.Around - a.Around);
        t = t * t * (3 - 2 * t);
        return (isFemale ? float.Lerp(a.Woman, b.Woman, t) : float.Lerp(a.Man, b.Man, t)) + uneven;
    }

    /// <summary>How far hair has closed in a direction: 0 outside the hairline, 1 well inside it.</summary>
    public float Grown(Vector3 direction)
    {
        var around = MathF.Atan2(direction.X, direction.Z) * 180 / MathF.PI;
        // At the nape it thins out more slowly.
        var inside = Math.Clamp((Up(direction) - Hairline(around) + 5) / (15 + 10 * MathF.Max(0, -direction.Z)), 0, 1);
        return inside * inside * (3 - 2 * inside);
    }

    // How much fuller than a ball the head is where it meets the neck.
    private static float Nape(Vector3 direction) => 1 + 0.5f * Math.Clamp(-0.35f - direction.Y, 0, 0.5f) * Math.Clamp(-2 * direction.Z, 0, 1);

    // The skull as a ball.
    private float Round(Vector3 direction) => size / (direction / new Vector3(0.0785f * width, 0.078f, 0.0945f)).Length();

    private float Measured(Vector3 direction)
    {
        var around = (MathF.Atan2(direction.X, direction.Z) / MathF.Tau + 1) % 1 * Columns;
        var up = Math.Clamp((Up(direction) - Lowest) * (Rows - 1) / (90 - Lowest), 0, Rows - 1.001f);
        var (column, row) = ((int)around % Columns, (int)up);
        var next = (column + 1) % Columns;
        return float.Lerp(
            float.Lerp(radii![column * Rows + row], radii[column * Rows + row + 1], up - row),
            float.Lerp(radii[next * Rows + row], radii[next * Rows + row + 1], up - row),
            around - (int)around
        );
    }
}
