/*
 * Turns the height of a fire into the particle emitters that show it. Effect picks one of two
 * recipes by that height, and both get their flames from Flames, which scales speed, size, offset
 * and spawn area with it. Rates, lifetimes and the size of the sparks stay fixed, so a taller fire
 * has larger and faster flames, not more of them.
 */
namespace GreyBastion.Art;

/// <summary>A fire on a model: where it burns, and how high, in metres.</summary>
public readonly record struct Fire(Vector3 Foot, float Height)
{
    /// <summary>
    /// Fires lower than this get a single flame emitter without a bright core or sparks; exactly
    /// 0.25 already gets all three. At a height of 0.1 the flames measure 0.063 to 0.09.
    /// </summary>
    private const float Candle = 0.25f;

    /// <summary>Its flames and embers.</summary>
    public EffectData Effect =>
        Height < Candle
            ? new(Flames(10, 0.9f, 0.05f)) { Length = 0, IsSteady = true }
            : new(
                Flames(16, 1, 0.17f),
                Flames(9, 0.65f, 0.1f) with
                {
                    From = Colour.Hex(0xFFD890),
                    To = Colour.Hex(0xFF9030).Fade(0),
                },
                new Emitter(ParticleShape.Spark)
                {
                    Rate = 3,
                    Life = (0.6f, 1.4f),
                    Speed = (Height * 0.8f, Height * 1.8f),
                    Size = (0.015f, 0.03f),
                    Spread = 24,
                    Drag = 0.5f,
                    Offset = new(0, Height * 0.4f, 0),
                    SpawnExtents = new(Height * 0.15f, 0, Height * 0.15f),
                    From = Colour.Hex(0xFFB060),
                    To = Colour.Hex(0xFF5018).Fade(0),
                    Emission = 3,
                }
            )
            {
                Length = 0,
                IsSteady = true,
            };

    // They rise as high as the fire is, and narrow on the way.
    private Emitter Flames(float rate, float size, float spread) =>
        new(ParticleShape.Flame)
        {
            Rate = rate,
            Life = (0.45f, 0.85f),
            Speed = (Height * 0.7f, Height * 1.5f),
            Size = (Height * size * 0.7f, Height * size),
            Growth = 0.35f,
            Spread = 9,
            Offset = new(0, Height * size * 0.3f, 0),
            SpawnExtents = new Vector3(1, 0.2f, 1) * (Height * spread),
            From = Colour.Hex(0xFFA040),
            To = Colour.Hex(0xE03808).Fade(0),
            Emission = 1.8f,
            Stretch = 0.02f,
        };
}
