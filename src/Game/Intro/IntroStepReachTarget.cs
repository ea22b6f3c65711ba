namespace GreyBastion.Game;

/// <summary>A place in the street that the player is led to.</summary>
public sealed class IntroStepReachTarget : Behaviour
{
    private const float Radius = 4;

    /// <summary>What he does there.</summary>
    public required IntroTarget Kind { get; init; }

    /// <summary>Whether he has done it, also when he came here too early.</summary>
    public bool IsReached { get; private set; }

    /// <summary>Where he is put back when he falls out of the street on the way here.</summary>
    public required SceneObject Entry { get; init; }

    /// <summary>Ends the climb.</summary>
    internal void Reach() => IsReached = true;

    /// <summary>Leaves the weapon where a crate stood, if it is the first one that breaks.</summary>
    internal void DropWeapon(SceneObject crate)
    {
        if (IsReached)
            return;
        IsReached = true;
        IntroStepPortal.instance!.Weapon = BattleManager.instance!.DropItem(IntroLoan.NewWeapon(), crate.Position, isIntro: true);
    }

    /// <inheritdoc/>
    protected override void OnStart()
    {
        if (Kind == IntroTarget.Break)
            Get<BreakableItemController>()!.breakCallback = () => DropWeapon(Owner);
    }

    /// <inheritdoc/>
    protected override void OnFrame() =>
        IsReached |= Kind switch
        {
            IntroTarget.Walk => BattleManager.instance?.player is { } player && player.Owner.Position.Z > Owner.Position.Z - Radius,
            IntroTarget.Open => Get<TreasureBoxHandler>()!.status == BoxStatus.opened,
            _ => false,
        };
}
