using static GreyBastion.Engine.ParticleShape;

namespace GreyBastion.Art;

/// <content>Wound effects: blood, oil, sparks and juice.</content>
public static partial class BattleEffects
{
    private static IEnumerable<(string, EffectData)> Wounds =>
        [
            ("BloodFX", Wound(56, 4.6f, 0.048f)),
            ("Blood_HitSmallWeapon", MetalSparks(9, 4.5f, 0.28f)),
            ("Blood_MiddleWeapon", new(Cloud(7, 0.2f, dust.Fade(0.4f), 1.4f, 0.6f)) { Length = 0.1f }),
            ("Blood_HitHeavyWeapon", MetalSparks(24, 7.5f, 0.6f) with { Shake = 0.03f }),
            ("Blood_Robot", OilLeak(10, 2.4f)),
            (
                "Blood_Robot_Spark",
                new([.. MetalSparks(26, 7, 0.7f).Emitters, .. OilLeak(14, 3.4f).Emitters])
                {
                    Length = 0.15f,
                    Flash = new(soul, 1.6f, 3.5f, 0.16f),
                    Decal = new(DecalShape.Splash, oil, (0.3f, 0.7f)),
                }
            ),
            .. Enumerable
                .Range(1, 3)
                .Select(static size => ($"Blood_Robot_Spark_Small_{size}", MetalSparks(6 + 3 * size, 4 + size * 0.5f, 0.24f + size * 0.04f))),
            .. Enumerable
                .Range(1, 3)
                .Select(static size => ($"Blood_Robot_Spark_Medium_{size}", MetalSparks(12 + 4 * size, 5.5f + size * 0.6f, 0.4f + size * 0.06f))),
            ("Blood_Tomato", Juice(0xD22A1E)),
            ("Blood_Orange", Juice(0xFF9A1E)),
            ("Blood_Melon", Juice(0xE8455A)),
            ("Blood_Banana", Juice(0xF4D95A)),
        ];

    /// <summary>A spray of blood drops, a short mist and a stain on the floor.</summary>
    private static EffectData Wound(int drops, float speed, float size) =>
        new(
            new Emitter(Drop)
            {
                Burst = drops,
                Life = (0.25f, 0.6f),
                Speed = (speed * 0.25f, speed),
                Size = (size * 0.3f, size),
                Gravity = 12,
                Drag = 0.6f,
                Direction = new(0, 0.7f, 0.2f),
                Spread = 95,
                From = blood * 1.25f,
                To = gore,
                Stretch = 0.028f,
                LandsOnFloor = true,
            },
            new Emitter(Smoke)
            {
                Burst = 5,
                Life = (0.16f, 0.32f),
                Speed = (0.3f, 1.3f),
                Size = size * 8,
                Growth = 2.2f,
                From = blood.Fade(0.55f),
                To = blood.Fade(0),
            }
        )
        {
            Length = 0.1f,
            Decal = new(DecalShape.Splash, gore, (0.25f, 0.6f)),
        };

    private static EffectData MetalSparks(int count, float speed, float size) =>
        new(Star(size, hot), Sparks(count, speed, hot, 0.45f)) { Length = 0.1f, Flash = new(hot, 0.8f + size, 3, 0.13f) };

    private static EffectData OilLeak(int drops, float speed) =>
        new(
            new Emitter(Drop)
            {
                Burst = drops,
                Life = (0.4f, 0.8f),
                Speed = (speed * 0.3f, speed),
                Size = (0.02f, 0.055f),
                Gravity = 12,
                From = oil,
                To = oil,
                Stretch = 0.04f,
                LandsOnFloor = true,
            },
            Sparks(8, 4, soul, 0.3f)
        )
        {
            Length = 0.1f,
            Flash = new(soul, 0.7f, 2.5f, 0.1f),
            Decal = new(DecalShape.Splash, oil, (0.2f, 0.45f)),
        };

    private static EffectData Juice(int rgb)
    {
        var colour = Colour.Hex(rgb);
        return new(
            new Emitter(Drop)
            {
                Burst = 40,
                Life = (0.4f, 0.9f),
                Speed = (1, 5),
                Size = (0.03f, 0.11f),
                Gravity = 11,
                From = colour,
                To = colour * 0.7f,
                Stretch = 0.03f,
                LandsOnFloor = true,
            },
            new Emitter(Shard)
            {
                Burst = 10,
                Life = (0.5f, 1),
                Speed = (2, 4.5f),
                Size = (0.06f, 0.14f),
                Gravity = 12,
                Spin = 500,
                From = colour * 1.2f,
                To = colour * 0.6f,
                LandsOnFloor = true,
            },
            Cloud(5, 0.4f, colour.Fade(0.5f), 1.6f, 0.4f)
        )
        {
            Length = 0.1f,
            Decal = new(DecalShape.Splash, colour * 0.55f, (0.6f, 1.2f)),
        };
    }
}
