using static GreyBastion.Engine.ParticleShape;

namespace GreyBastion.Art;

/// <content>Effects of floor traps.</content>
public static partial class BattleEffects
{
    private static readonly Colour venom = Colour.Hex(0x8BE04E),
        steam = Colour.Hex(0xDCE6EE);

    private static IEnumerable<(string, EffectData)> Traps =>
        [
            (
                "Trap_Fire",
                new(
                    Jet(Flame, 90, (0.35f, 0.75f), (3.5f, 5.5f), 0.45f, hot, ember.Fade(0)) with
                    {
                        Emission = 2.4f,
                        Stretch = 0.02f,
                    },
                    Jet(Smoke, 10, (0.8f, 1.3f), (2, 3), 0.6f, smoke.Fade(0.5f), smoke.Fade(0)) with
                    {
                        Offset = new(0, 1.6f, 0),
                    },
                    Jet(Spark, 30, (0.5f, 1.1f), (3, 7), 0.03f, hot, ember.Fade(0)) with
                    {
                        Emission = 4,
                        Growth = 1,
                        Stretch = 0.04f,
                    }
                )
                {
                    Length = 0,
                    Flash = new(ember, 3.4f, 7, 0),
                }
            ),
            (
                "Wreck_Smoke",
                new(Jet(Smoke, 7, (1.4f, 2.2f), (0.7f, 1.2f), 0.45f, Colour.Hex(0x2A2826, 0.5f), Colour.Hex(0x2A2826, 0)) with { Offset = new(0, 0.8f, 0) })
                {
                    Length = 0,
                }
            ),
            (
                "Trap_Steam",
                new(
                    Jet(Smoke, 60, (0.6f, 1.2f), (3, 5), 0.4f, steam.Fade(0.65f), steam.Fade(0)),
                    Jet(Streak, 30, (0.25f, 0.5f), (5, 8), 0.08f, steam.Fade(0.5f), steam.Fade(0)) with
                    {
                        Growth = 1,
                        Stretch = 0.06f,
                    }
                )
                {
                    Length = 0,
                }
            ),
            (
                "Trap_Poison",
                new(
                    Jet(Smoke, 50, (0.9f, 1.7f), (1.2f, 2.4f), 0.5f, venom.Fade(0.38f), Colour.Hex(0x3E7A1E, 0)),
                    Jet(Dot, 30, (0.6f, 1.2f), (1.5f, 3), 0.06f, Colour.Hex(0xB8FF6A), venom.Fade(0)) with
                    {
                        Growth = 1,
                        Emission = 2.4f,
                    }
                )
                {
                    Length = 0,
                    Flash = new(venom, 1.4f, 5, 0),
                }
            ),
        ];

    /// <summary>A jet that shoots up out of the floor and spreads.</summary>
    private static Emitter Jet(ParticleShape shape, float rate, FloatRange life, FloatRange speed, float size, Colour from, Colour to) =>
        new(shape)
        {
            Rate = rate,
            Life = life,
            Speed = speed,
            Size = (size * 0.6f, size),
            Growth = 2.2f,
            Drag = 1.6f,
            Direction = Vector3.UnitY,
            Spread = 16,
            SpawnExtents = new(0.4f, 0.02f, 0.4f),
            Spin = 60,
            From = from,
            To = to,
        };
}
