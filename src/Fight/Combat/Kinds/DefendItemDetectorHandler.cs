namespace GreyBastion.Fight;

/// <summary>An object that the player defends.</summary>
public sealed class DefendItemDetectorHandler : ProtectedDetectorHandler
{
    /// <summary>The intact and the broken model.</summary>
    public required SceneObject model { get; init; }

    /// <inheritdoc cref="model"/>
    public required SceneObject brokeModel { get; init; }

    /// <inheritdoc/>
    public override void DeadToResetAnimator() { }

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        base.OnCreate();
        (roleType, Owner.Tag) = (RoleType.Object, "ProtectedObject");
        OnBroken(false);
    }

    /// <inheritdoc/>
    protected override void OnWounded(DetectorHandler attacker, Vector3 hitPosition)
    {
        if (Stats.currentHp > 0)
            HitShake.Play(Owner);
    }

    /// <inheritdoc/>
    protected override void OnBroken(bool isBroken) => (model.IsActive, brokeModel.IsActive) = (!isBroken, isBroken);
}
