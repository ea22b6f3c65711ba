namespace GreyBastion.Fight;

/// <summary>
/// An object that the attack button uses while the player stands in its trigger. Of several, one holds the button and the others wait.
/// </summary>
public abstract class Interactable : Behaviour
{
    /// <summary>For who runs past, and presses or lets go of the button a little late.</summary>
    private const float LeaveTime = 0.15f;

    private readonly Action use;
    private CharacterJoystickHandler? visitor;
    private double leavesAt;
    private bool hasRefused;

    protected Interactable() => use = UseOnce;

    /// <summary>What the button shows.</summary>
    protected abstract ActionButtonMode Mode { get; }

    /// <summary>Whether there is anything to do.</summary>
    protected abstract bool CanUse { get; }

    /// <summary>Whether it leaves the button to the fight while an enemy is near.</summary>
    protected virtual bool WaitsForPeace => true;

    private static bool IsEnemyNear =>
        BattleManager.instance is { onBattle: true, hasNearEnemy: true } && BattleBase.instance is not { onMission: false };

    /// <summary>Runs when the player presses the button.</summary>
    protected abstract void Use(SceneObject player);

    /// <summary>Runs when the player enters the trigger.</summary>
    protected virtual void OnApproach() { }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (Clock.Unpaused > leavesAt)
            Leave();
        if (visitor == null)
            return;
        if (!CanUse)
            visitor.WithdrawContextAction(use);
        else if (WaitsForPeace && IsEnemyNear)
            Refuse(visitor);
        else if (visitor.currentActionMode == ActionButtonMode.Attack)
            visitor.SetContextAction(Mode, use);
    }

    /// <inheritdoc/>
    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        if (ControlsOf(own, other) is not { } controls)
            return;
        (visitor, hasRefused, leavesAt) = (controls, false, double.PositiveInfinity);
        OnApproach();
    }

    /// <inheritdoc/>
    protected override void OnTriggerExit(Collider own, Collider other)
    {
        if (ControlsOf(own, other) != null)
            leavesAt = Clock.Unpaused + LeaveTime;
    }

    /// <inheritdoc/>
    protected override void OnDisable() => Leave();

    private static CharacterJoystickHandler? ControlsOf(Collider own, Collider other) =>
        own.IsTrigger && !other.IsTrigger && other.Owner.Tag == "Player" ? other.Owner.Get<CharacterJoystickHandler>() : null;

    /// <summary>Tells a player who pressed the button, and attacked the air instead, why.</summary>
    private void Refuse(CharacterJoystickHandler controls)
    {
        controls.WithdrawContextAction(use);
        if (hasRefused || !controls.HasTriedToUse)
            return;
        hasRefused = true;
        InterfaceManager.instance?.PlayerMessage(GameLanguageManager.GetStringById(BattleTexts.EnemiesNearby), Style.Error);
    }

    private void UseOnce()
    {
        visitor!.WithdrawContextAction(use);
        Use(visitor.Owner);
    }

    private void Leave()
    {
        visitor?.WithdrawContextAction(use);
        visitor = null;
    }
}
