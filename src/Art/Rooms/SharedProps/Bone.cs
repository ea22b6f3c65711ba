namespace GreyBastion.Art;

/// <summary>Single bones, from which remains are put together.</summary>
internal static class Bone
{
    /// <summary>How high a skull is, in metres.</summary>
    public const float SkullHeight = 0.2f;

    private const float FrontShare = 0.62f;

    /// <summary>The bottom of a skull's left eye socket.</summary>
    public static readonly Vector3 Eye = new(0.033f, 0.099f, 0.058f);

    /// <summary>What lies in the dark between bones.</summary>
    public static readonly Surface Hollow = new(Colour.Hex(0x0C0907), 0.95f);

    /// <summary>The outline of a skull from the crown to the chin: height, half the width, and how far it reaches forwards and back.</summary>
    private static readonly Vector4[] outline =
    [
        new(0.2f, 0.004f, -0.01f, -0.018f),
        new(0.19f, 0.044f, 0.035f, -0.064f),
        new(0.165f, 0.069f, 0.068f, -0.1f),
        new(0.136f, 0.077f, 0.084f, -0.108f),
        new(0.122f, 0.077f, 0.09f, -0.106f),
        new(0.111f, 0.074f, 0.086f, -0.1f),
        new(0.099f, 0.072f, 0.083f, -0.092f),
        new(0.087f, 0.073f, 0.083f, -0.08f),
        new(0.074f, 0.071f, 0.084f, -0.06f),
        new(0.06f, 0.052f, 0.087f, -0.032f),
        new(0.044f, 0.043f, 0.09f, -0.014f),
        new(0.032f, 0.041f, 0.086f, -0.008f),
        new(0.02f, 0.042f, 0.088f, -0.004f),
        new(0, 0.03f, 0.078f, 0.012f),
        new(0.002f, 0.004f, 0.05f, 0.04f),
    ];

    /// <summary>How far from a long bone's end it is how thick, in thicknesses of its shaft.</summary>
    private static readonly Vector2[] knuckles = [new(0.2f, 0.05f), new(0.1f, 1.2f), new(1.3f, 1.7f), new(3.8f, 1)];

    /// <summary>Adds a skull that stands on its jaw and looks along z.</summary>
    public static void Skull(ModelBuilder builder)
    {
        var bone = builder.Surface;
        builder.Patch(18, outline.Length - 1, static (x, y) => SkullAt(x, y).Position, material: (x, y) => SkullAt(x, y).IsHollow ? Hollow : bone);
        builder.Surface = bone;
    }

    /// <summary>A place on the skull, once around and from the crown to the chin, and whether it lies in an eye, the nose or between the teeth.</summary>
    public static (Vector3 Position, bool IsHollow) SkullAt(float around, float down)
    {
        var ring = Math.Clamp(down, 0, 1) * (outline.Length - 1);
        var first = Math.Min((int)ring, outline.Length - 2);
        var at = Vector4.Lerp(outline[first], outline[first + 1], ring - first);
        // The face gets most of the corners.
        var turn = (around - 0.5f) * 2;
        var (sin, cos) = MathF.SinCos(MathF.PI * turn * (1 - FrontShare + FrontShare * turn * turn));
        var place = new Vector3(sin * at.Y, at.X, (at.Z + at.W) / 2 + cos * (at.Z - at.W) / 2);
        if (cos < 0)
            return (place, false);
        var eye = Dent(MathF.Abs(place.X) - Eye.X, place.Y - Eye.Y, 0.026f, 0.022f);
        var nose = Dent(place.X, place.Y - 0.068f, 0.012f, 0.017f);
        var mouth = Dent(place.X, place.Y - 0.032f, 0.045f, 0.006f);
        return (place - Vector3.UnitZ * (0.022f * eye + 0.012f * nose + 0.006f * mouth), MathF.Max(eye, MathF.Max(nose, mouth)) > 0.1f);
    }

    /// <summary>Adds a long bone with two knuckles at each end, which lies along z.</summary>
    public static void Long(ModelBuilder builder, float length, float thickness) =>
        builder.Patch(
            6,
            7,
            (x, y) =>
            {
                var (sin, cos) = MathF.SinCos(x * MathF.Tau);
                // From an end to the shaft; the other half mirrors it.
                var ring = MathF.Min(y, 1 - y) * 7;
                var first = Math.Min((int)ring, knuckles.Length - 2);
                var at = Vector2.Lerp(knuckles[first], knuckles[first + 1], ring - first) * thickness;
                var groove = 0.7f * thickness * (1 - MathF.Abs(cos)) * MathF.Max(0, 1 - MathF.Abs(ring - 1));
                var along = ring < 3 ? length / 2 - at.X - groove : (length / 2 - knuckles[^1].X * thickness) * (3.5f - ring) * 2;
                return new(-cos * at.Y * (ring < 3 ? 1.2f : 1), sin * at.Y, y < 0.5f ? -along : along);
            }
        );

    /// <summary>Adds a rib cage that lies on its front, its spine along z.</summary>
    public static void Ribs(ModelBuilder builder)
    {
        builder.Pipe([new(0, 0.14f, -0.2f), new(0, 0.16f, 0), new(0, 0.12f, 0.22f)], 0.016f, 5);
        for (var pair = 0; pair < 5; pair++)
        for (var side = -1; side <= 1; side += 2)
        {
            var (z, width) = (0.08f * pair - 0.16f, side * (0.11f + 0.012f * pair));
            builder.Pipe([new(0, 0.15f, z), new(width * 0.8f, 0.15f, z + 0.02f), new(width, 0.08f, z + 0.05f), new(width * 0.7f, 0.01f, z + 0.07f)], 0.011f, 4);
        }
    }

    private static float Dent(float x, float y, float width, float height) =>
        Math.Clamp(1.6f * (1 - x * x / (width * width) - y * y / (height * height)), 0, 1);
}
