/*
 * Computes one white picture of rays when the type is first used, and lets all instances share it.
 * Each instance adds only its tint, its size and a turn of 16 seconds.
 */
namespace GreyBastion.Ui;

/// <summary>Rays of light that turn slowly behind a prize.</summary>
public sealed class LightRays : Image
{
    private const int Rays = 14,
        Side = 256;

    private static readonly Picture rays = new(Side, Side, DrawRays());

    public LightRays(Colour colour, float size = 250)
    {
        Picture = rays;
        Tint = colour;
        (Width, Height) = (size, size);
        BlocksTouches = false;
        Attach(LoopEffect.Spin(16));
    }

    /// <summary>White rays that fade outwards.</summary>
    private static byte[] DrawRays()
    {
        const float middle = Side / 2f,
            spread = MathF.Tau / Rays;
        var pixels = new byte[Side * Side * 4];
        Array.Fill(pixels, byte.MaxValue);
        for (var i = 0; i < Side * Side; i++)
        {
            var at = new Vector2(i % Side + 0.5f - middle, i / Side + 0.5f - middle);
            // The angle is counted in ray spacings, so whole numbers are the middles of rays, and
            // a ray reaches 0.24 of a spacing to either side.
            var (radius, ray) = (at.Length(), MathF.Atan2(at.X, at.Y) / spread);
            // A soft edge of two pixels.
            var inside = (0.24f - MathF.Abs(ray - MathF.Round(ray))) * spread * radius / 2 + 0.5f;
            var fade = MathF.Max(0, 1 - radius / middle);
            // Only alpha varies: a ray's middle has 160 × 0.5 = 80 at radius 64, and nothing is
            // left from radius 128 on.
            pixels[i * 4 + 3] = (byte)(160 * fade * Math.Clamp(inside, 0, 1));
        }
        return pixels;
    }
}
