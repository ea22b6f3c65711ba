namespace GreyBastion.Game;

/// <summary>A thing that the player defends. It looks intact as long as it is.</summary>
public sealed class DefendItemDetectorHandler : FrailDetectorHandler
{
    /// <summary>What it looks like, whole and broken.</summary>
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
        if (currentHp > 0)
            Jolt.Of(Owner);
    }

    /// <inheritdoc/>
    protected override void OnBroken(bool isBroken) => (model.IsActive, brokeModel.IsActive) = (!isBroken, isBroken);
}
