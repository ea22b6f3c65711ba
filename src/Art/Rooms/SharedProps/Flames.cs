/*
 * Builds a fire from separate pointed tongues, whose place, height and lean depend only on the
 * seed and the tongue's index.
 */
namespace GreyBastion.Art;

/// <summary>Static flame meshes.</summary>
internal static class Flames
{
    private static readonly Surface core = new(Colour.Hex(0xFFA030), 0.5f, 0, 7),
        skirt = new(Colour.Hex(0xFF6A18), 0.5f, 0, 5);

    /// <summary>Adds a fire of several tongues.</summary>
    public static void Build(ModelBuilder builder, Vector3 foot, float height, int seed, int tongues = 7)
    {
        builder.Occludes = false;
        for (var i = 0; i < tongues; i++)
        {
            builder.Surface = i % 3 == 0 ? core : skirt;
            var (at, tall) = (
                foot + Angles.Direction(i * 52 + seed * 20) * (height * 0.3f * Noise.Hash(i + seed)),
                height * (0.45f + 0.6f * Noise.Hash(i + seed * 3))
            );
            var bend = Angles.Direction(i * 97) * tall * 0.14f;
            builder.Detail(
                i > 3 ? 1 : 0,
                () =>
                    builder.Patch(
                        6,
                        6,
                        (rotation, up) =>
                        {
                            var (sin, cos) = MathF.SinCos(rotation * MathF.Tau);
                            // The sine starts at about 0.05 and ends at about 0.013, so a tongue
                            // narrows almost to a point at both ends and never turns inside out.
                            // It is widest below a third of its height.
                            var wide = tall * 0.2f * MathF.Sin(MathF.PI * MathF.Pow(up, 0.6f) * 0.98f + 0.05f) * (1 - up * 0.4f);
                            // The sine turns negative above 0.79, so a tongue bends one way and
                            // its tip flicks back the other.
                            return at + new Vector3(cos * wide, up * tall, sin * wide) + bend * MathF.Sin(up * 4);
                        }
                    )
            );
        }
        builder.Occludes = true;
    }
}
