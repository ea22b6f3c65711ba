/*
 * Picks a clip for each ranged pose and puts the launch event for the given slot into it. Most
 * poses go from the guard through a preparation to the launch and back, through Giant.MakeClip,
 * with times as fractions of the clip. Spin builds its KeyframedClip directly and times its keys
 * in seconds. The two strike-based poses are left to BossAttackClips, which turns a melee strike
 * into a launch.
 */
namespace GreyBastion.Art;

/// <summary>Builds the clips of a boss's ranged attacks. Each fires the launcher slot that it is made for.</summary>
internal sealed class BossShotClips(Giant giant, BossStyle style, BossAttackClips attacks)
{
    /// <summary>
    /// Comes last in each event list here, and leaves the final 4% of the clip for settling into
    /// the guard.
    /// </summary>
    private static readonly ClipEvent end = new(0.96f, AnimationEvent.BackToIdle);

    private readonly Stance guard = style.Guard;

    /// <summary>
    /// The slot serves twice, as the number in the clip's name and as the argument of the launch
    /// event. Slash borrows the first strike of the combo; the default, which covers Thrust,
    /// borrows the charge strike.
    /// </summary>
    public Clip Of(BossShotPose pose, int slot)
    {
        var name = $"Shooting_{slot}";
        return pose switch
        {
            BossShotPose.Fire => Fire(name, slot),
            BossShotPose.Volley => Volley(name, slot),
            BossShotPose.Throw => Throw(name, slot),
            BossShotPose.Stamp => Stamp(name, slot),
            BossShotPose.Spin => Spin(name, slot),
            BossShotPose.Summon => Summon(name, slot),
            BossShotPose.Slash => attacks.Launch(name, style.Combo[0], slot),
            _ => attacks.Launch(name, style.Charge, slot),
        };
    }

    private static ClipEvent Launch(float at, int slot) => new(at, AnimationEvent.EnemyLaunchShooting, slot);

    /// <summary>
    /// The aim pushed back in proportion to strength: 0 is the aim itself, 1 tips the blades up by
    /// 18 degrees, and 0.3 by 5.4.
    /// </summary>
    private Stance Recoil(float strength)
    {
        var aim = style.Aim;
        return aim with
        {
            HipOffset = aim.HipOffset - new Vector3(0, 0.01f, 0.07f) * strength,
            Chest = aim.Chest with { Lean = aim.Chest.Lean - 9 * strength },
            RightHand = aim.RightHand with { Up = aim.RightHand.Up + 0.05f * strength },
            LeftHand = aim.LeftHand with { Up = aim.LeftHand.Up + 0.05f * strength },
            RightBlade = aim.RightBlade with { Up = aim.RightBlade.Up + 18 * strength },
            LeftBlade = aim.LeftBlade with { Up = aim.LeftBlade.Up + 18 * strength },
        };
    }

    /// <summary>
    /// The aim is held from 0.22 to 0.5 to warn the player. The kick peaks 0.05 later, which is
    /// 0.085 seconds after the shot.
    /// </summary>
    private Clip Fire(string name, int slot) =>
        giant.MakeClip(
            name,
            1.7f,
            [Launch(0.5f, slot), end],
            (0, guard),
            (0.22f, style.Aim),
            (0.5f, style.Aim),
            (0.55f, Recoil(1)),
            (0.76f, style.Aim),
            (1, guard)
        );

    /// <summary>
    /// Sends a single launch event, at 0.85 seconds, for the whole volley. The 25 keys switch
    /// between the plain aim and a light recoil every 0.16 seconds; the last lies at 0.16 + 0.031 *
    /// 24 = 0.904, so more keys or a wider step could run past the guard at 1.
    /// </summary>
    private Clip Volley(string name, int slot) =>
        giant.MakeClip(
            name,
            5.3f,
            [Launch(0.16f, slot), end],
            [(0, guard), (0.08f, style.Aim), .. Enumerable.Range(0, 25).Select(i => (0.16f + 0.031f * i, Recoil(i % 2 * 0.3f))), (1, guard)]
        );

    private Clip Throw(string name, int slot)
    {
        var back = guard with
        {
            HipOffset = new(-0.03f, -0.08f, -0.12f),
            Hips = new(-18, -4),
            Chest = new(-42, -12, -8),
            Grip = 0,
            LeftHand = Hand.At(-0.36f, 0.3f, -0.12f, 40),
            LeftBlade = new(-30, 100),
            RightHand = Hand.At(0.26f, -0.3f, 0.26f, 15),
            RightBlade = new(50, 25),
        };
        // Built on the drawn-back pose, so the right blade and the open grip carry over.
        var thrown = back with
        {
            HipOffset = new(0, -0.18f, 0.14f),
            Hips = new(22, 14),
            Chest = new(38, 28),
            LeftHand = Hand.At(-0.04f, -0.1f, 0.58f, 10, 70),
            LeftBlade = new(-10, 30),
            RightHand = Hand.At(0.38f, -0.3f, 0, 15),
            Fingers = 0.1f,
        };
        // The shot leaves at 0.52, while the arm is still swinging from 0.45 to its full reach at
        // 0.55. The hand then drops past the body before the guard returns.
        return giant.MakeClip(
            name,
            1.8f,
            [Launch(0.52f, slot), end],
            (0, guard),
            (0.24f, Stance.Lerp(guard, back, 0.95f)),
            (0.45f, back),
            (0.55f, thrown),
            (0.68f, thrown with { LeftHand = Hand.At(0.1f, -0.42f, 0.4f, 10, 30) }),
            (1, guard)
        );
    }

    private Clip Stamp(string name, int slot)
    {
        // The hips shift over the left foot, which bears the weight while the right one is up: a
        // left foot at -0.18 puts them at -0.108.
        var lifted = guard with
        {
            HipOffset = new(guard.LeftFoot.X * 0.6f, -0.02f, 0),
            Hips = new(10, -8, -8),
            Chest = new(10, -10, -12),
            RightFoot = new(0.3f, 0.26f, 24, 0.6f, 10),
        };
        var down = guard with { HipOffset = new(0.04f, -0.32f, 0.1f), Hips = new(0, 18), Chest = new(0, 38), RightFoot = new(0.32f, 0.36f, 20) };
        // Shot, shake and broken stone share 0.52, a moment before the foot is fully down at 0.53.
        // Move them together with that key.
        return giant.MakeClip(
            name,
            2,
            [Launch(0.52f, slot), new(0.52f, AnimationEvent.ShakeCamera, 0.25f), new(0.52f, AnimationEvent.BreakStoneEffect, Humanoid.RightFoot), end],
            (0, guard),
            (0.24f, Stance.Lerp(guard, lifted, 0.9f)),
            (0.44f, lifted),
            (0.53f, down),
            (0.76f, down),
            (1, guard)
        );
    }

    private Clip Summon(string name, int slot)
    {
        var gathered = BossSceneClips.Bowed(guard, 0.7f);
        // The launch waits until the signature is reached at 0.44, and the pose is held on to
        // 0.76.
        return giant.MakeClip(
            name,
            2.2f,
            [Launch(0.5f, slot), end],
            (0, guard),
            (0.16f, gathered),
            (0.26f, gathered),
            (0.44f, style.Signature),
            (0.76f, style.Signature),
            (1, guard)
        );
    }

    private Clip Spin(string name, int slot)
    {
        // Seconds, apart from Distance. The whirl ends at 0.9 + 3.5 = 4.4, which leaves 0.8 to
        // return to the guard.
        const float Start = 0.9f,
            Seconds = 3.5f,
            Length = 5.2f,
            Distance = 3;
        const int Turns = 5,
            Keys = Turns * 8;
        var coiled = guard with
        {
            HipOffset = new(0, -0.24f, 0),
            Hips = new(34, 10),
            Chest = new(68, 16),
            Grip = 0,
            RightHand = Hand.At(0.26f, -0.16f, -0.36f, 20),
            RightBlade = new(150, 5),
            LeftHand = Hand.At(0.2f, -0.16f, 0.34f, 20),
        };
        var wide = BossStyle.Upright with
        {
            HipOffset = new(0, -0.14f, 0),
            Chest = new(0, 8),
            RightHand = Hand.At(0.6f, -0.22f, 0.12f, 10),
            RightBlade = new(60, -14),
            LeftHand = Hand.At(-0.6f, -0.2f, 0.04f, 10, 60),
            LeftBlade = new(-60, -14),
        };
        // Forty keys, each 45 degrees, 0.0875 seconds and 0.075 of ground after the last. Counting
        // starts at 1 because the key at Start is listed separately.
        var whirl = Enumerable.Range(1, Keys).Select(i => (Start + Seconds * i / Keys, wide.Rotated(-360f * Turns * i / Keys).Moved(Distance * i / Keys)));
        // The closing guard keeps all five turns, -1800 degrees, and the full distance. With an
        // angle of 0 the boss would unwind while it recovers. Events are fractions even here,
        // hence Start / Length.
        return new KeyframedClip($"{giant.Name}_{name}", Length)
        {
            Right = giant.Right,
            Left = giant.Left,
            Blade = giant.Blade,
            HipsLead = 0,
            Events = [Launch(Start / Length, slot), end],
            Keys =
            [
                (0, guard),
                (0.4f, Stance.Lerp(guard, coiled, 0.92f)),
                (Start - 0.25f, coiled),
                (Start, wide),
                .. whirl,
                (Length, guard.Rotated(-360 * Turns).Moved(Distance)),
            ],
        };
    }
}
