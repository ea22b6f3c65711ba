namespace GreyBastion.Game;

/// <summary>An item that lies on the floor until the player picks it up. Its light shows its rarity.</summary>
public sealed class DropItemHandler : Behaviour
{
    private const float PickupRadius = 1.1f,
        RetriggerDelay = 0.01f;

    private Collider _collider = null!;

    /// <summary>What it is.</summary>
    public required GameItem gameItem { get; init; }

    /// <summary>Whether it must be unlocked after the mission.</summary>
    public bool isLock { get; set; }

    /// <summary>Whether it is part of the intro.</summary>
    public bool isIntroDropItem { get; init; }

    /// <summary>Whether it was picked up.</summary>
    public bool isPicked { get; private set; }

    /// <summary>Fires the trigger again for a player who stands on it.</summary>
    public void RefreshCollider()
    {
        _collider.IsEnabled = false;
        Tween.Delay(Owner, RetriggerDelay, () => _collider.IsEnabled = true);
    }

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        Owner.Add(LootVisuals.Of(gameItem));
        _collider = Owner.Attach(
            new SphereCollider
            {
                IsTrigger = true,
                Radius = PickupRadius,
                Centre = new(0, 0.5f, 0),
            }
        );
    }

    /// <inheritdoc/>
    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        if (ControlsOf(other) is not { currentActionMode: ActionButtonMode.Attack } controls || isPicked)
            return;
        if (BattleManager.instance is { onBattle: true, hasNearEnemy: true } && BattleBase.instance is not { onMission: false })
            InterfaceManager.instance?.PlayerMessage(GameLanguageManager.GetStringById(BattleTexts.EnemiesNearby), Style.Error);
        else
            controls.SetContextAction(ActionButtonMode.Pickup, PickUp);
    }

    /// <inheritdoc/>
    protected override void OnTriggerExit(Collider own, Collider other)
    {
        if (ControlsOf(other) is { currentActionMode: ActionButtonMode.Pickup } controls)
            controls.ClearContextAction();
    }

    private static CharacterJoystickHandler? ControlsOf(Collider other) =>
        other.IsTrigger || other.Owner.Tag != "Player" ? null : other.Owner.Get<CharacterJoystickHandler>();

    /// <summary>Adds the item to the mission's rewards, which are paid at its end.</summary>
    private void PickUp()
    {
        CharacterJoystickHandler.instance?.ClearContextAction();
        PSEffectManager.PSEffect("OpenLootEffect", Owner.Position);
        SoundHandler.Play("Coin_Pick_Sound");
        if (BattleBase.instance is { } mission)
        {
            if (isLock)
                mission.missionAdsRewardIndex = BattleBase.rewardItems.Count;
            BattleBase.rewardItems.Add(gameItem.itemId);
            BattleBase.rewardItemLevels.Add(gameItem.itemMainLevel);
        }
        isPicked = true;
        UIReceiveItemNotice.instance.AddNotice(
            GameValueType.GameItem,
            gameItem.itemId,
            Math.Max(1, gameItem.carryNumber),
            gameItem.itemMainLevel,
            gameItem.itemType,
            isLock
        );
        Owner.IsActive = false;
    }
}
