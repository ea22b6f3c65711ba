using static GreyBastion.Engine.ParticleShape;

namespace GreyBastion.Art;

/// <content>Elements on weapons and in hits, and rage.</content>
public static partial class BattleEffects
{
    private static IEnumerable<(string, EffectData)> Elements =>
        [
            (
                "Element_Fire",
                Lasting(
                    ember,
                    // They rise from the blade like the flames of a brazier, whichever way it points.
                    OnBlade(Flame, 110, 0.17f, Colour.Hex(0xFFA040), Colour.Hex(0xE03808)) with
                    {
                        Life = (0.25f, 0.45f),
                        Speed = 0.02f,
                        Gravity = -3,
                        Growth = 0.4f,
                        Emission = 1.8f,
                        Stretch = 0.02f,
                    },
                    OnBlade(Spark, 10, 0.03f, hot, ember) with
                    {
                        Life = (0.4f, 0.8f),
                        Speed = 0.6f,
                        Gravity = -1.5f,
                    }
                )
            ),
            (
                "Element_Ice",
                Lasting(
                    frost,
                    OnBlade(Dot, 45, 0.2f, frost.Fade(0.5f), frost) with
                    {
                        Life = (0.3f, 0.6f),
                        Gravity = 0.8f,
                        Emission = 1,
                    },
                    OnBlade(Flake, 22, 0.1f, Colour.White, frost) with
                    {
                        Life = (0.5f, 0.9f),
                        Gravity = 0.9f,
                        Spin = 160,
                    }
                )
            ),
            (
                "Element_Light",
                Lasting(
                    violet,
                    OnBlade(Bolt, 40, 0.36f, Colour.White.Mix(violet, 0.5f), violet) with
                    {
                        Life = (0.06f, 0.13f),
                        Emission = 4,
                    },
                    OnBlade(Dot, 30, 0.16f, violet.Fade(0.6f), violet)
                )
            ),
            ("Hit_Fire", Flash(new(Glow(1.2f, ember), Burst(Flame, 16, 0.4f, hot, ember) with { Gravity = -4 }, Sparks(14, 5, hot, 0.6f)), ember, 2)),
            (
                "Hit_Ice",
                Flash(
                    new(
                        Wave(1.4f, frost),
                        Burst(Shard, 16, 0.15f, steel, frost) with
                        {
                            Gravity = 9,
                            Spin = 400,
                            Speed = (2, 5),
                        },
                        Burst(Flake, 9, 0.26f, Colour.White, frost)
                    ),
                    frost,
                    1.6f
                )
            ),
            ("Hit_Light", Flash(new(Glow(1.2f, violet), Burst(Bolt, 9, 1, Colour.White, violet) with { Life = (0.12f, 0.3f), Emission = 4 }), violet, 2.2f)),
            (
                "Rage_Aura",
                new(
                    Fire(violet.Mix(Colour.White, 0.3f), violet.Fade(0), 90, 0.42f) with
                    {
                        Offset = new(0, 0.9f, 0),
                        Emission = 1,
                    },
                    FloorWave(3.4f, violet) with
                    {
                        Burst = 0,
                        Rate = 2.5f,
                    }
                )
                {
                    Length = 0,
                    Flash = new(violet, 2.2f, 6, 0),
                }
            ),
            ("Hit_Rage", Flash(new(Slash(2.8f, violet), Star(1.3f, Colour.White), Wave(3, violet, 0.35f), Sparks(26, 10, violet, 0.5f)), violet, 3)),
            (
                "Hit_FinalKill",
                new(Star(2.2f, Colour.White) with { Life = 0.3f }, Wave(5, gold, 0.7f), Sparks(40, 7, gold, 1) with { Gravity = 2 })
                {
                    Length = 0.1f,
                    Flash = new(gold, 3, 7, 0.8f),
                }
            ),
        ];

    private static EffectData Lasting(Colour light, params Emitter[] emitters) => new(emitters) { Length = 0, Flash = new(light, 0.2f, 2.5f, 0) };

    /// <summary>Particles that keep appearing on a weapon.</summary>
    private static Emitter OnBlade(ParticleShape shape, float rate, float size, Colour from, Colour to) =>
        new(shape)
        {
            Rate = rate,
            Life = (0.2f, 0.4f),
            Speed = 0.1f,
            Size = (size * 0.6f, size),
            Growth = 0.5f,
            From = from,
            To = to.Fade(0),
            Emission = 2,
        };

    /// <summary>Particles that fly from a hit.</summary>
    private static Emitter Burst(ParticleShape shape, int count, float size, Colour from, Colour to) =>
        OnBlade(shape, 0, size, from, to) with
        {
            Burst = count,
            Life = (0.3f, 0.6f),
            Speed = (1, 3),
            Drag = 3,
        };
}
