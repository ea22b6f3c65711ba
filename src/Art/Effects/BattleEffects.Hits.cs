using static GreyBastion.Engine.ParticleShape;

namespace GreyBastion.Art;

/// <content>Hit effects, one for each weapon type.</content>
public static partial class BattleEffects
{
    private static IEnumerable<(string, EffectData)> Hits =>
        [
            ("Hit", Flash(new(Star(0.5f, steel), Sparks(10, 5, steel)), steel, 1.1f)),
            (
                "Hit_Punch",
                Flash(new(Wave(0.7f, hot.Fade(0.7f), 0.16f), Star(0.34f, hot), Cloud(9, 0.24f, dust.Fade(0.5f), 2.4f, 0.45f), Sparks(6, 4, hot)), hot, 0.7f)
            ),
            ("Hit_Gun", Flash(new(Star(0.3f, hot), Sparks(14, 6, hot, 0.24f)), hot, 0.8f)),
            ("Hit_SamuraiSword", Flash(new(Slash(1.3f, steel), Star(0.4f, steel), Sparks(16, 6.5f, steel)), steel, 1)),
            (
                "Hit_TwoHandSword",
                Flash(new(Slash(1.8f, steel), Star(0.62f, steel), Wave(1.1f, steel.Fade(0.5f)), Sparks(26, 7.5f, hot)), steel, 1.5f) with
                {
                    Shake = 0.03f,
                }
            ),
            (
                "Hit_KatarWeapon",
                Flash(new(Slash(0.8f, steel), Slash(0.8f, steel) with { Delay = 0.04f }, Star(0.32f, steel), Sparks(13, 5, steel)), steel, 0.9f)
            ),
            (
                "Hit_Hammer",
                Flash(new(Wave(1.6f, hot.Fade(0.9f), 0.24f), Star(0.8f, hot), Sparks(28, 7, hot), Cloud(8, 0.26f, dust.Fade(0.4f), 2.6f, 0.5f)), hot, 1.8f) with
                {
                    Shake = 0.05f,
                }
            ),
            (
                "Hit_SpearWeapon",
                Flash(
                    new(
                        Star(0.5f, steel),
                        new Emitter(Streak)
                        {
                            Burst = 5,
                            Life = 0.14f,
                            Speed = (3, 6),
                            Size = 0.07f,
                            Spread = 25,
                            Direction = Vector3.UnitZ,
                            From = steel,
                            To = steel.Fade(0),
                            Emission = 2.5f,
                            Stretch = 0.09f,
                        },
                        Sparks(8, 6, steel)
                    ),
                    steel,
                    1
                )
            ),
            (
                "Hit_WhiteLight",
                Flash(
                    new(Slash(1.5f, Colour.White), Star(0.7f, Colour.White), Wave(1.2f, Colour.White.Fade(0.6f)), Sparks(14, 7, Colour.White)),
                    Colour.White,
                    1.5f
                ) with
                {
                    Shake = 0.03f,
                }
            ),
            (
                "Hit_ReboundAttack",
                Flash(new(Star(1.1f, steel), Wave(2, steel), Sparks(26, 9, steel, 0.5f), Glow(1.4f, soul)), steel, 2.6f) with
                {
                    Shake = 0.08f,
                }
            ),
            (
                "MuzzleFlashes",
                new(
                    new Emitter(Flame)
                    {
                        Burst = 2,
                        Life = 0.05f,
                        Size = (0.16f, 0.24f),
                        Offset = new(0, 0, 0.08f),
                        From = hot,
                        To = ember.Fade(0),
                        Emission = 3,
                    },
                    Star(0.3f, hot) with
                    {
                        Life = 0.05f,
                    },
                    Sparks(6, 9, hot, 0.16f) with
                    {
                        Direction = Vector3.UnitZ,
                        Spread = 16,
                    },
                    new Emitter(Smoke)
                    {
                        Burst = 3,
                        Life = (0.25f, 0.5f),
                        Speed = (0.4f, 1.2f),
                        Size = 0.07f,
                        Growth = 3,
                        Direction = Vector3.UnitZ,
                        Spread = 30,
                        From = dust.Fade(0.28f),
                        To = dust.Fade(0),
                    }
                )
                {
                    Length = 0.05f,
                    Flash = new(hot, 2.2f, 5, 0.07f),
                }
            ),
        ];

    private static EffectData Flash(EffectData data, Colour colour, float strength) => data with { Length = 0.1f, Flash = new(colour, strength, 3, 0.12f) };

    /// <summary>A thin bright slash with a paler one around it.</summary>
    private static Emitter Slash(float length, Colour colour) =>
        new(Streak)
        {
            Burst = 2,
            Life = (0.09f, 0.14f),
            Speed = (0.8f, 1),
            Size = (0.05f, 0.16f),
            Growth = 0.4f,
            Stretch = length,
            From = colour,
            To = colour.Fade(0),
            Emission = 3,
        };
}
