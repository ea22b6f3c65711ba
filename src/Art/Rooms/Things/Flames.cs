namespace GreyBastion.Art;

/// <summary>Fire that stands still: tongues, broad below and sharp above, each bent its own way.</summary>
internal static class Flames
{
    private static readonly Surface core = new(Colour.Hex(0xFFA030), 0.5f, 0, 7), skirt = new(Colour.Hex(0xFF6A18), 0.5f, 0, 5);

    /// <summary>A fire of so many tongues around its foot.</summary>
    public static void Burn(Mason mason, Vector3 foot, float height, int seed, int tongues = 7)
    {
        mason.Shades = false;
        for (var i = 0; i < tongues; i++)
        {
            mason.Surface = i % 3 == 0 ? core : skirt;
            var (at, tall) = (foot + Angles.Direction(i * 52 + seed * 20) * (height * 0.3f * Noise.Of(i + seed)), height * (0.45f + 0.6f * Noise.Of(i + seed * 3)));
            var bend = Angles.Direction(i * 97) * tall * 0.14f;
            mason.Finer(i > 3 ? 1 : 0, () => mason.Skin(6, 6, (turn, up) =>
            {
                var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
                var wide = tall * 0.2f * MathF.Sin(MathF.PI * MathF.Pow(up, 0.6f) * 0.98f + 0.05f) * (1 - up * 0.4f);
                return at + new Vector3(cos * wide, up * tall, sin * wide) + bend * MathF.Sin(up * 4);
            }));
        }
        mason.Shades = true;
    }
}
