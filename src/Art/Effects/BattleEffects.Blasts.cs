using static GreyBastion.Engine.ParticleShape;

namespace GreyBastion.Art;

/// <content>Explosions and the shock waves of special moves.</content>
public static partial class BattleEffects
{
    private static IEnumerable<(string, EffectData)> Blasts =>
        [
            (
                "Explosion",
                new(
                    Glow(5, hot, 0.12f),
                    new Emitter(Flame)
                    {
                        Burst = 26,
                        Life = (0.25f, 0.6f),
                        Speed = (1, 6),
                        Size = (0.5f, 1.1f),
                        Growth = 1.7f,
                        Drag = 4,
                        Gravity = -2,
                        Spin = 90,
                        From = hot,
                        To = ember.Fade(0),
                        Emission = 2.2f,
                    },
                    Cloud(16, 0.9f, smoke.Fade(0.8f), 4.5f, 1.7f) with
                    {
                        Delay = 0.06f,
                    },
                    Sparks(40, 13, hot, 0.9f),
                    new Emitter(Shard)
                    {
                        Burst = 16,
                        Life = (0.6f, 1.2f),
                        Speed = (4, 10),
                        Size = (0.04f, 0.1f),
                        Gravity = 14,
                        Spin = 700,
                        From = smoke,
                        To = smoke,
                        LandsOnFloor = true,
                    },
                    FloorWave(7, hot.Fade(0.7f), 0.35f)
                )
                {
                    Length = 0.1f,
                    Flash = new(hot, 7, 11, 0.4f),
                    Decal = new(DecalShape.Scorch, oil.Fade(0.85f), (2.2f, 2.8f)),
                    Shake = 0.55f,
                }
            ),
            (
                "CounterAttack_AirExplosion",
                new(Wave(3.4f, steel, 0.3f), FloorWave(8, soul, 0.45f), Cloud(14, 0.5f, dust.Fade(0.3f), 6, 0.6f), Sparks(24, 9, steel, 0.5f))
                {
                    Length = 0.1f,
                    Flash = new(soul, 3, 7, 0.3f),
                    Shake = 0.25f,
                }
            ),
            (
                "CounterAttack_Start",
                new(
                    new Emitter(Ring)
                    {
                        Burst = 2,
                        Life = 0.45f,
                        Size = 0.3f,
                        Growth = 3,
                        From = steel,
                        To = steel.Fade(0),
                        Emission = 2,
                    },
                    Star(0.9f, steel) with
                    {
                        Life = 0.25f,
                    }
                )
                {
                    Length = 0.2f,
                    Flash = new(steel, 1.5f, 4, 0.3f),
                }
            ),
            (
                "CounterAttack_Success",
                new(FloorWave(4, soul), Wave(2.4f, steel), Sparks(20, 7, steel, 0.5f) with { Offset = new(0, 1, 0) })
                {
                    Length = 0.1f,
                    Flash = new(steel, 2.4f, 6, 0.3f),
                    Shake = 0.1f,
                }
            ),
            (
                "Backstab_Success",
                new(
                    FloorWave(3, Colour.Hex(0xFF3B30)),
                    new Emitter(Streak)
                    {
                        Burst = 12,
                        Life = (0.2f, 0.4f),
                        Speed = (3, 6),
                        Size = 0.06f,
                        Offset = new(0, 1.1f, 0),
                        From = Colour.Hex(0xFF5A4D),
                        To = Colour.Hex(0xFF3B30, 0),
                        Emission = 2.4f,
                        Stretch = 0.1f,
                    },
                    Glow(1.6f, Colour.Hex(0xFF3B30)) with
                    {
                        Offset = new(0, 1.1f, 0),
                    }
                )
                {
                    Length = 0.1f,
                    Flash = new(Colour.Hex(0xFF3B30), 2.2f, 5, 0.3f),
                    Shake = 0.1f,
                }
            ),
        ];
}
