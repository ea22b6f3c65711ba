/*
 * Builds the aiming, firing and reloading clips of a pistol and a rifle from one aiming stance per
 * weapon. Fire and Volley leave that stance through Recoil and come back to it, and ReloadClip
 * also starts and ends there, so these clips join without a jump. Key times are in seconds but
 * event times are fractions of the clip's length, so a change of timing has to be made in both
 * units.
 */
namespace GreyBastion.Art;

/// <summary>Aiming, firing and reloading clips.</summary>
internal static class GunClips
{
    /// <summary>
    /// Static initializers run from top to bottom, so both stances must stay above the clip
    /// properties that read them.
    /// </summary>
    private static readonly Stance pistol = FightingStyles.Gun.Guard with
    {
        Hips = new(20, 3),
        Chest = new(12, 5),
        Head = new(0, 5),
        RightHand = Hand.At(0.05f, -0.05f, 0.47f),
        RightBlade = new(0, 0),
    };

    private static readonly Stance rifle = FightingStyles.Rifle.Guard with
    {
        Hips = new(30, 3),
        Chest = new(34, 6),
        Head = new(4, 7, 8),
        RightHand = Hand.At(0.15f, -0.09f, 0.2f, 18),
        RightBlade = new(-1, 0),
    };

    /// <summary>Standing with the gun up.</summary>
    public static Clip AimPistol { get; } = IdleClips.Breathe("Gun", pistol, HeldItem.Barrel, depth: 0.4f, length: 2);

    /// <inheritdoc cref="AimPistol"/>
    public static Clip AimRifle { get; } = IdleClips.Breathe("Rifle", rifle, HeldItem.Barrel, depth: 0.4f, length: 2);

    /// <summary>One shot with its recoil.</summary>
    public static Clip FirePistol { get; } = Fire("Gun_Fire", pistol, 0.3f, 26, 0.05f);

    /// <inheritdoc cref="FirePistol"/>
    public static Clip FireRifle { get; } = Fire("Rifle_Fire", rifle, 0.16f, 5, 0.035f);

    /// <summary>Reloading with a magazine from the belt.</summary>
    public static Motion Reload { get; } =
        new BlendTree(
            Parameters.WeaponType,
            (1, WithWalking(ReloadClip("Reloading", pistol, 0.08f), "Reloading_Walk")),
            (12, WithWalking(ReloadClip("Reloading_Rifle", rifle, 0.14f), "Reloading_Rifle_Walk"))
        )
        {
            // The weapon type is an identifier, not an amount: 1 leads to the pistol's reload and
            // 12 to the rifle's, with no meaningful mix between.
            IsChoice = true,
        };

    /// <summary>A burst of rifle shots.</summary>
    public static Clip Volley(string name, float length, int shots)
    {
        var keys = new List<(float, Stance)> { (0, rifle) };
        for (var i = 0; i < shots; i++)
        {
            // Each shot falls 40% into its own slot. With length 2 and 4 shots a slot lasts 0.5 s,
            // and the shots come at 0.2, 0.7, 1.2 and 1.7 s.
            var at = length * (i + 0.4f) / shots;
            // The recoil peaks 0.04 s after the shot and is over after a fifth of the slot, so a
            // slot must last more than 0.2 s to keep the keys in order.
            keys.AddRange([(at, rifle), (at + 0.04f, Recoil(rifle, 5, 0.035f)), (at + 0.2f * length / shots, rifle)]);
        }
        return new KeyframedClip(name, length)
        {
            Loops = true,
            Right = HeldItem.Barrel,
            HipsLead = 0,
            Events = [.. Enumerable.Range(0, shots).Select(i => new ClipEvent((i + 0.4f) / shots, AnimationEvent.GunShootingBullet, 0))],
            Keys = [.. keys, (length, rifle)],
        };
    }

    /// <summary>
    /// The kick replaces the blade's Up, while the other changes are added to the aim. A push of
    /// 0.05 moves the hand 0.05 in and 0.03 up.
    /// </summary>
    private static Stance Recoil(in Stance aim, float kick, float push) =>
        aim with
        {
            Chest = aim.Chest with { Lean = aim.Chest.Lean - 4, Turn = aim.Chest.Turn + 3 },
            RightHand = aim.RightHand with { Out = aim.RightHand.Out - push, Up = aim.RightHand.Up + push * 0.6f },
            RightBlade = aim.RightBlade with { Up = kick },
        };

    /// <summary>
    /// The peak stays at 0.04 s whatever the length, which must therefore be longer: the pistol
    /// gets 0.26 s to recover, the rifle 0.12 s.
    /// </summary>
    private static Clip Fire(string name, Stance aim, float length, float kick, float push) =>
        new KeyframedClip(name, length)
        {
            Right = HeldItem.Barrel,
            HipsLead = 0,
            Events = [new(0.02f, AnimationEvent.GunShootingBullet, 0)],
            Keys = [(0, aim), (0.04f, Recoil(aim, kick, push)), (length, aim)],
        };

    private static Motion WithWalking(KeyframedClip loading, string walking) => ActionClips.StandOrWalk(loading, loading.Walking(walking, 1.3f));

    /// <summary>
    /// The name also picks the sound: only exactly "Reloading" plays the pistol's.
    /// </summary>
    private static KeyframedClip ReloadClip(string name, Stance aim, float at)
    {
        var low = aim with { Head = new(-6, 22), RightHand = Hand.At(0.14f, -0.2f, 0.28f), RightBlade = new(-24, 28), GripOffset = at };
        // Grip 0 frees the left hand from the gun; two equal keys keep it at the belt for 0.17 s.
        var belt = low with { Grip = 0, LeftHand = Hand.At(-0.24f, -0.5f, 0.08f, 0, 30), Fingers = 0.6f };
        // The hand arrives with its grip offset 0.04 short, then closes that gap while the muzzle
        // jerks from 28 to 33.
        var home = low with { Grip = 0.9f, LeftHand = Hand.At(-0.02f, -0.34f, 0.26f) };
        return new KeyframedClip(name, 1.5f)
        {
            Right = HeldItem.Barrel,
            Events =
            [
                new(0.36f, AnimationEvent.PlaySound, 0, name == "Reloading" ? "Gun/Pistol_Reload=0.6" : "Gun/Rifle_Reload=0.6"),
                new(0.85f, AnimationEvent.GunReloading),
            ],
            Keys =
            [
                (0, aim),
                (0.25f, low),
                (0.55f, belt),
                (0.72f, belt),
                (0.98f, home with { GripOffset = at - 0.04f }),
                (1.06f, home with { RightBlade = new(-24, 33) }),
                (1.2f, low),
                (1.5f, aim),
            ],
        };
    }
}
