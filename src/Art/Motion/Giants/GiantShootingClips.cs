/*
 * Builds the ranged clips of a large enemy from key poses and events timed as fractions of the
 * clip. Each clip turns to the player first and later raises EnemyLaunchShooting with its own
 * slot, 0, 1 or 2, which is also its place in the blend tree and the number in its name. These
 * must stay in step when an attack is added or reordered. Named sets the final name after MakeClip
 * has built the clip.
 */
namespace GreyBastion.Art;

/// <summary>The ranged attacks of large enemies. The launcher looks up the lengths of these clips by name, so the names have no prefix.</summary>
internal static class GiantShootingClips
{
    /// <summary>By the parameter "AttackType", which is also the launcher's slot: a single shot, a salvo and a ground wave.</summary>
    public static BlendTree Shooting(Giant giant) => new(Parameters.AttackType, SingleShot(giant), Salvo(giant), GroundWave(giant)) { IsChoice = true };

    /// <summary>Aims with one arm and fires, with recoil.</summary>
    private static Clip SingleShot(Giant giant)
    {
        var aim = giant.Stance with
        {
            HipOffset = new(0, -0.14f, 0.02f),
            Hips = new(-16, 3),
            Chest = new(-26, 6),
            Head = new(0, 3),
            LeftHand = Hand.At(-0.12f, -0.1f, 0.56f, 15, 60),
            RightHand = Hand.At(0.36f, -0.36f, 0.02f, 40),
            Fingers = 1,
        };
        // The aim is held from 0.26 to 0.45, which leaves time for the turn at 0.3. The shot at
        // 0.46 falls just before the recoil key at 0.5, where the hips go back from 0.02 to -0.08
        // and the left hand is drawn in. At 1.6 seconds the shot comes after about 0.74 seconds,
        // before any scaling.
        return Named(
            "Shooting_0",
            giant.MakeClip(
                "Shooting_0",
                1.6f,
                [new(0.3f, AnimationEvent.RotateToPlayer), new(0.46f, AnimationEvent.EnemyLaunchShooting, 0), new(0.95f, AnimationEvent.BackToIdle)],
                (0, giant.Stance),
                (0.26f, aim),
                (0.45f, aim),
                (0.5f, aim with { HipOffset = new(0, -0.16f, -0.08f), Chest = new(-8, -4), LeftHand = Hand.At(-0.16f, 0, 0.42f, 25, 60) }),
                (0.72f, aim),
                (1, giant.Stance)
            )
        );
    }

    /// <summary>Braces and fires with both arms for two seconds.</summary>
    private static Clip Salvo(Giant giant)
    {
        // Feet apart and hips low, the pose to which the body returns after each jerk of the
        // salvo.
        var braced = giant.Stance with
        {
            HipOffset = new(0, -0.22f, -0.04f),
            Hips = new(0, 10),
            Chest = new(0, 22),
            Head = new(0, -2),
            RightFoot = new(0.26f, -0.12f, 22),
            LeftFoot = new(-0.26f, 0.14f, -12),
            RightHand = Hand.At(0.3f, -0.22f, 0.46f, 40, 60),
            LeftHand = Hand.At(-0.3f, -0.22f, 0.46f, 40, 60),
            Fingers = 0.2f,
        };
        var keys = new List<(float, Stance)>
        {
            (0, giant.Stance),
            (
                0.12f,
                giant.Stance with
                {
                    HipOffset = new(0, 0, -0.04f),
                    Chest = new(0, -14),
                    RightHand = Hand.At(0.46f, -0.2f, -0.06f, 30),
                    LeftHand = Hand.At(-0.46f, -0.2f, -0.06f, 30),
                }
            ),
            (0.22f, braced),
        };
        // Seven jerks at 0.27, 0.35 and so on to 0.75, each followed 0.04 later by the braced
        // pose. Even ones take 0.08 off Out of the right hand and turn the chest one way, odd ones
        // do so with the left. The last braced key is at 0.79; an eighth jerk would end at 0.87,
        // past the key at 0.86 that is added next.
        for (var i = 0; i < 7; i++)
        {
            var at = 0.27f + 0.08f * i;
            keys.Add(
                (
                    at,
                    braced with
                    {
                        HipOffset = braced.HipOffset + new Vector3(0, 0.012f, -0.03f),
                        Chest = new(i % 2 == 0 ? 7 : -7, 17),
                        RightHand = braced.RightHand with { Out = braced.RightHand.Out - (i % 2 == 0 ? 0.08f : 0) },
                        LeftHand = braced.LeftHand with { Out = braced.LeftHand.Out - (i % 2 == 1 ? 0.08f : 0) },
                    }
                )
            );
            keys.Add((at + 0.04f, braced));
        }
        // Slumps forward with lowered arms once the firing is over, before the stance returns.
        keys.Add(
            (
                0.86f,
                braced with
                {
                    HipOffset = new(0, -0.26f, 0),
                    Chest = new(0, 34),
                    Head = new(0, 16),
                    RightHand = Hand.At(0.34f, -0.4f, 0.3f),
                    LeftHand = Hand.At(-0.34f, -0.4f, 0.3f),
                }
            )
        );
        keys.Add((1, giant.Stance));
        // One launch event at 0.26 stands for the whole salvo; the jerks raise none. From 0.27 to
        // 0.79 of 3.8 seconds they last about two seconds.
        return Named(
            "Shooting_1",
            giant.MakeClip(
                "Shooting_1",
                3.8f,
                [new(0.2f, AnimationEvent.RotateToPlayer), new(0.26f, AnimationEvent.EnemyLaunchShooting, 1), new(0.97f, AnimationEvent.BackToIdle)],
                [.. keys]
            )
        );
    }

    /// <summary>Punches the floor to send out a wave.</summary>
    private static Clip GroundWave(Giant giant)
    {
        var stance = giant.Stance;
        var up = stance with
        {
            HipOffset = new(0.04f, -0.02f, -0.12f),
            Hips = new(26, -6),
            Chest = new(48, -16, 10),
            Head = new(0, -6),
            RightHand = Hand.At(0.34f, 0.36f, -0.08f, 20),
            LeftHand = Hand.At(-0.14f, -0.1f, 0.46f, 20, 60),
            Fingers = 1,
        };
        // The right fist is at the floor and the right foot trails, so the weight is over the
        // punch. The key at 0.7 raises the hips by only 0.02, which keeps the pose alive while it
        // is held.
        var down = stance with
        {
            HipOffset = new(0, -0.42f, 0.18f),
            Hips = new(-10, 26),
            Chest = new(-24, 62, -4),
            Head = new(0, 10),
            LeftFoot = new(-0.18f, 0.4f, -6),
            RightFoot = new(0.16f, -0.24f, 10, 0, 45),
            RightHand = Hand.At(0.06f, -0.46f, 0.36f, 0, 50),
            LeftHand = Hand.At(-0.44f, -0.12f, -0.1f, 30),
            Fingers = 1,
        };
        // The fist arrives at 0.4, and the wave, the shake and the broken stone share that time.
        // The stone effect names the right hand because that is the one that strikes. The key at
        // 0.33 winds the chest a little further, from 48 to 52, so that the drop takes just 0.07
        // of the clip.
        return Named(
            "Shooting_2",
            giant.MakeClip(
                "Shooting_2",
                3,
                [
                    new(0.2f, AnimationEvent.RotateToPlayer),
                    new(0.4f, AnimationEvent.EnemyLaunchShooting, 2),
                    new(0.4f, AnimationEvent.ShakeCamera, 0.25f),
                    new(0.4f, AnimationEvent.BreakStoneEffect, Humanoid.RightHand),
                    new(0.96f, AnimationEvent.BackToIdle),
                ],
                (0, stance),
                (0.2f, up),
                (0.33f, up with { Chest = new(52, -19, 10) }),
                (0.4f, down),
                (0.7f, down with { HipOffset = new(0, -0.4f, 0.17f) }),
                (1, stance)
            )
        );
    }

    /// <summary>
    /// Gives the clip exactly the name by which the launcher looks it up, and passes its own events
    /// back in so that they are kept.
    /// </summary>
    private static Clip Named(string name, Clip clip) => clip.With(name, clip.Events);
}
