using static GreyBastion.Engine.ParticleShape;

namespace GreyBastion.Art;

/// <content>Effects of enemy projectiles and area attacks.</content>
public static partial class BattleEffects
{
    private static readonly Colour frost = Colour.Hex(0xBFEFFF),
        bolt = Colour.Hex(0xC9B0FF),
        juice = Colour.Hex(0xD8321E),
        zest = Colour.Hex(0xFF9A1E),
        warning = Colour.Hex(0xFF3B30);

    private static IEnumerable<(string, EffectData)> Enemies =>
        [
            (
                "MuzzleFlashes_Big",
                new(
                    Star(0.7f, hot),
                    Glow(1.1f, hot),
                    Sparks(16, 11, hot) with
                    {
                        Direction = Vector3.UnitZ,
                        Spread = 26,
                    },
                    Cloud(5, 0.2f, smoke.Fade(0.4f), 1.6f, 0.7f) with
                    {
                        Direction = Vector3.UnitZ,
                        Spread = 30,
                    }
                )
                {
                    Length = 0.05f,
                    Flash = new(hot, 3, 7, 0.08f),
                }
            ),
            (
                "Explosion_Weak",
                new(
                    Glow(2, hot),
                    new Emitter(Flame)
                    {
                        Burst = 10,
                        Life = (0.2f, 0.4f),
                        Speed = (1, 3),
                        Size = (0.25f, 0.5f),
                        Growth = 1.6f,
                        Drag = 4,
                        From = hot,
                        To = ember.Fade(0),
                        Emission = 2,
                    },
                    Sparks(16, 7, hot, 0.5f),
                    Cloud(6, 0.4f, smoke.Fade(0.6f), 2, 1)
                )
                {
                    Length = 0.1f,
                    Flash = new(hot, 3.5f, 7, 0.3f),
                    Shake = 0.15f,
                }
            ),
            (
                "FireGroundExplosion",
                new(
                    FloorWave(5, ember),
                    new Emitter(Flame)
                    {
                        Burst = 30,
                        Life = (0.4f, 1),
                        Speed = (1, 5),
                        Size = (0.3f, 0.8f),
                        Growth = 1.4f,
                        Drag = 3,
                        Gravity = -3,
                        Direction = Vector3.UnitY,
                        Spread = 80,
                        From = hot,
                        To = ember.Fade(0),
                        Emission = 2.2f,
                    },
                    Cloud(8, 0.6f, smoke.Fade(0.6f), 3, 1.4f),
                    Sparks(24, 9, hot, 0.8f)
                )
                {
                    Length = 0.1f,
                    Flash = new(ember, 5, 9, 0.6f),
                    Decal = new(DecalShape.Scorch, oil.Fade(0.8f), (1.6f, 2)),
                    Shake = 0.3f,
                }
            ),
            (
                "StoneGroundExplosion",
                new(FloorWave(4, dust.Fade(0.6f)), Cloud(16, 0.6f, dust.Fade(0.55f), 4, 1.4f), Rubble(26, 7))
                {
                    Length = 0.1f,
                    Decal = new(DecalShape.Crack, oil.Fade(0.8f), (1.8f, 2.4f)),
                    Shake = 0.35f,
                }
            ),
            (
                "Throw_BreakableItem_Box_Explosion",
                new(Cloud(8, 0.35f, dust.Fade(0.5f), 2, 0.8f), Rubble(18, 6) with { From = Colour.Hex(0x9A7B4F), To = Colour.Hex(0x9A7B4F) })
                {
                    Length = 0.1f,
                    Shake = 0.1f,
                }
            ),
            ("Throw_Tomato_Explosion", Splash(juice)),
            ("Throw_Orange_Explosion", Splash(zest)),
            (
                "OilExplosion_NoFire",
                new(FloorWave(5, dust.Fade(0.5f)), Cloud(18, 0.8f, smoke.Fade(0.7f), 5, 1.5f), Sparks(20, 9, steel, 0.6f), Rubble(12, 8))
                {
                    Length = 0.1f,
                    Flash = new(hot, 3, 8, 0.2f),
                    Decal = new(DecalShape.Puddle, oil.Fade(0.8f), (2, 2.4f)),
                    Shake = 0.45f,
                }
            ),
            ("Summon_Follower", new(FloorWave(3, soul, 0.8f), Aura(Streak, soul, soul.Fade(0), 40, 3, 0.06f)) { Length = 1, Flash = new(soul, 2, 6, 1) }),
            (
                "Boss_HeavyWarning",
                // Not everybody can tell red from white, but a ring from a star.
                new(
                    Hoop(1.5f, warning),
                    Hoop(1.3f, warning.Mix(Colour.White, 0.4f)),
                    Hoop(1.1f, warning),
                    Glow(2, warning.Fade(0.3f), 0.45f) with
                    {
                        IsLocal = true,
                    }
                )
                {
                    Length = 0.1f,
                    Flash = new(warning, 2.5f, 5, 0.45f),
                }
            ),
            (
                "Boss_BlowWarning",
                new(Star(1.1f, Colour.White) with { Life = 0.35f, IsLocal = true }, Glow(1, hot, 0.4f) with { IsLocal = true })
                {
                    Length = 0.1f,
                    Flash = new(hot, 1.5f, 4, 0.35f),
                }
            ),
            // Projectile trails.
            (
                "Trail_Rocket",
                new(
                    new Emitter(Flame)
                    {
                        Rate = 60,
                        Life = (0.08f, 0.16f),
                        Speed = (1, 2),
                        Size = (0.08f, 0.14f),
                        Direction = -Vector3.UnitZ,
                        Spread = 12,
                        Offset = new(0, 0, -0.25f),
                        From = hot,
                        To = ember.Fade(0),
                        Emission = 3,
                    },
                    new Emitter(Smoke)
                    {
                        Rate = 40,
                        Life = (0.4f, 0.9f),
                        Speed = (0.1f, 0.3f),
                        Size = 0.1f,
                        Growth = 3.5f,
                        Offset = new(0, 0, -0.3f),
                        From = dust.Fade(0.4f),
                        To = dust.Fade(0),
                    }
                )
                {
                    Length = 0,
                    Flash = new(hot, 1.6f, 4, 0),
                }
            ),
            (
                "Trail_Fire",
                new(
                    new Emitter(Flame)
                    {
                        Rate = 70,
                        Life = (0.15f, 0.4f),
                        Speed = (0.2f, 0.8f),
                        Size = (0.12f, 0.3f),
                        Gravity = -2,
                        From = hot,
                        To = ember.Fade(0),
                        Emission = 2.6f,
                    }
                )
                {
                    Length = 0,
                    Flash = new(ember, 2.4f, 5, 0),
                }
            ),
            (
                "Trail_Light",
                new(
                    new Emitter(Bolt)
                    {
                        Rate = 40,
                        Life = (0.06f, 0.14f),
                        Speed = (0.2f, 1),
                        Size = (0.2f, 0.45f),
                        Spin = 300,
                        From = bolt,
                        To = bolt.Fade(0),
                        Emission = 3,
                    }
                )
                {
                    Length = 0,
                    Flash = new(bolt, 2.4f, 5, 0),
                }
            ),
            (
                "Trail_Dust",
                new(
                    new Emitter(Smoke)
                    {
                        Rate = 24,
                        Life = (0.3f, 0.6f),
                        Speed = (0.1f, 0.4f),
                        Size = 0.1f,
                        Growth = 2,
                        From = dust.Fade(0.35f),
                        To = dust.Fade(0),
                    }
                )
                {
                    Length = 0,
                }
            ),
            // What is thrown marks the floor until it lands.
            ("Landing_Mark", new(WarningRing(2.5f)) { Length = 0.1f }),
            // Area strikes, with a warning ring on the floor first.
            (
                "Call_Lightning",
                AreaStrike(
                    0.95f,
                    bolt,
                    new Emitter(Bolt)
                    {
                        Burst = 14,
                        Life = (0.08f, 0.22f),
                        Speed = (0, 1),
                        Size = (1.2f, 2.8f),
                        SpawnExtents = new(0.4f, 1.6f, 0.4f),
                        Offset = new(0, 1.8f, 0),
                        From = Colour.White,
                        To = bolt.Fade(0),
                        Emission = 4,
                    }
                )
            ),
            (
                "Call_QuickLightning",
                AreaStrike(
                    0.08f,
                    bolt,
                    new Emitter(Bolt)
                    {
                        Burst = 10,
                        Life = (0.08f, 0.2f),
                        Speed = (0, 1),
                        Size = (1, 2.2f),
                        SpawnExtents = new(0.3f, 1.4f, 0.3f),
                        Offset = new(0, 1.6f, 0),
                        From = Colour.White,
                        To = bolt.Fade(0),
                        Emission = 4,
                    }
                )
            ),
            (
                "Call_Ice",
                AreaStrike(
                    0,
                    frost,
                    new Emitter(Shard)
                    {
                        Burst = 26,
                        Life = (0.6f, 1.2f),
                        Speed = (2, 6),
                        Size = (0.08f, 0.24f),
                        Gravity = 12,
                        Spin = 300,
                        Direction = Vector3.UnitY,
                        Spread = 70,
                        From = frost,
                        To = frost.Fade(0.2f),
                        Emission = 0.6f,
                        LandsOnFloor = true,
                    }
                )
            ),
        ];

    private static Emitter Rubble(int count, float speed) =>
        new(Shard)
        {
            Burst = count,
            Life = (0.7f, 1.3f),
            Speed = (speed * 0.4f, speed),
            Size = (0.04f, 0.14f),
            Gravity = 14,
            Spin = 600,
            Direction = Vector3.UnitY,
            Spread = 75,
            From = Colour.Hex(0x77726A),
            To = Colour.Hex(0x77726A),
            LandsOnFloor = true,
        };

    private static EffectData Splash(Colour colour) =>
        new(
            new Emitter(Drop)
            {
                Burst = 40,
                Life = (0.4f, 0.8f),
                Speed = (1.5f, 5),
                Size = (0.03f, 0.09f),
                Gravity = 12,
                From = colour,
                To = colour * 0.6f,
                Stretch = 0.03f,
                LandsOnFloor = true,
            },
            Cloud(5, 0.25f, colour.Fade(0.4f), 1, 0.4f)
        )
        {
            Length = 0.1f,
            Decal = new(DecalShape.Splash, colour * 0.6f, (0.7f, 1.1f)),
        };

    private static Emitter Hoop(float size, Colour colour) =>
        new(Ring)
        {
            Burst = 1,
            Life = 0.45f,
            Size = size,
            Growth = 1.5f,
            From = colour,
            To = colour.Fade(0.2f),
            Emission = 1.6f,
            IsLocal = true,
        };

    private static Emitter WarningRing(float seconds) =>
        new(Ring)
        {
            Burst = 1,
            Life = seconds,
            Size = 3.6f,
            Growth = 0.35f,
            IsFlat = true,
            Offset = new(0, 0.06f, 0),
            From = warning.Fade(0.9f),
            To = warning.Fade(0.5f),
            Emission = 2,
        };

    private static EffectData AreaStrike(float delay, Colour colour, Emitter strike) =>
        new(
            WarningRing(delay + 0.1f),
            strike with
            {
                Delay = delay,
            },
            Sparks(26, 9, colour, 0.6f) with
            {
                Delay = delay,
            },
            FloorWave(5, colour) with
            {
                Delay = delay,
            },
            Cloud(8, 0.5f, dust.Fade(0.4f), 3, 1) with
            {
                Delay = delay,
            }
        )
        {
            Length = delay + 0.2f,
            Flash = new(colour, 3, 8, delay + 0.3f),
        };
}
