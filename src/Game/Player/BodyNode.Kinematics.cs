using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>What the body does that no clip knows: it gives way to blows, keeps both hands on long weapons, and aims where the gun does.</summary>
public sealed partial class BodyNode
{
    private const float ReactionDelay = 0.05f, GunPush = 0.15f;

    private Vector3 push;
    private float pushIn;

    /// <summary>Whether blows push this body, and how much.</summary>
    public bool useIK { get; init; } = true;

    /// <inheritdoc cref="useIK"/>
    public float ikReactionScale { get; init; } = 1;

    /// <summary>A blow pushes the trunk away from where it landed.</summary>
    /// <param name="hitPosition">Where it landed.</param>
    /// <param name="attacker">What it was struck with.</param>
    /// <param name="isFollower">Whether a follower struck; his shots push nobody.</param>
    public void HitReaction(Vector3 hitPosition, WeaponType attacker, bool isFollower = false)
    {
        if (!useIK || isFollower && attacker == WeaponType.TwoHandRifle || Joint("Hips") is not { } hips)
            return;
        if (pushIn <= 0)
            (push, pushIn) = (Vector3.Zero, ReactionDelay);
        push += Vector3.Normalize(hips.Position - hitPosition) * (Fighter?.roleType is RoleType.Enemy_Boss or RoleType.Enemy_MiniBoss ? 1 : PushOf(attacker)) * ikReactionScale;
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (pushIn > 0 && (pushIn -= Clock.Delta) <= 0)
            Animator?.Push("Hips", push);
        if (Animator is { } animator && Fighter is { IsPlayer: true } fighter)
            animator.AimAt = fighter.isShooting && v3rdPersonCamera.instance?.cameraMode == CameraMode.Shooting ? shootPt : null;
    }

    private static float PushOf(WeaponType weapon) => weapon switch
    {
        WeaponType.Gun or WeaponType.TwoHandRifle => GunPush,
        WeaponType.DaggerWeapon or WeaponType.SingleHandWeapon or WeaponType.SpearWeapon => 2.5f,
        WeaponType.HeavyToolWeapon or WeaponType.TwoHandHammer or WeaponType.TwoHandAxe => 4.5f,
        WeaponType.Punch or WeaponType.TwoHandSword or WeaponType.SingleHandAxe or WeaponType.KatarWeapon or WeaponType.SamuraiSword => 3.5f,
        _ => 1,
    };

    private void Grip(WeaponModel? model)
    {
        if (Animator is { } animator)
            Wielding.Teach(animator, Figure, model);
    }
}
