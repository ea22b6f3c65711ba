namespace GreyBastion.Game;

/// <summary>A thing that lies on the floor until the player picks it up. Its light tells from afar how rare it is.</summary>
public sealed class DropItemHandler : Behaviour
{
    private const float Reach = 1.1f, Blink = 0.01f;

    private Collider _collider = null!;

    /// <summary>What it is.</summary>
    public required GameItem gameItem { get; init; }

    /// <summary>Whether it must be unlocked after the mission.</summary>
    public bool isLock { get; set; }

    /// <summary>Whether it is part of the opening.</summary>
    public bool isIntroDropItem { get; init; }

    /// <summary>Whether somebody has it.</summary>
    public bool isPicked { get; private set; }

    /// <summary>Offers itself anew to a player who stands on it.</summary>
    public void RefreshCollider()
    {
        _collider.IsEnabled = false;
        Tween.Delay(Owner, Blink, () => _collider.IsEnabled = true);
    }

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        Owner.Add(LootLook.Of(gameItem));
        _collider = Owner.Attach(new SphereCollider { IsTrigger = true, Radius = Reach, Centre = new(0, 0.5f, 0) });
    }

    /// <inheritdoc/>
    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        if (HandOf(other) is not { currentActionMode: ActionButtonMode.Attack } hand || isPicked)
            return;
        if (BattleManager.instance is { onBattle: true, hasNearEnemy: true } && BattleBase.instance is not { onMission: false })
            InterfaceManager.instance?.PlayerMessage(GameLanguageManager.GetStringById(27019), Style.Refusal);
        else
            hand.Offer(ActionButtonMode.Pickup, PickUp);
    }

    /// <inheritdoc/>
    protected override void OnTriggerExit(Collider own, Collider other)
    {
        if (HandOf(other) is { currentActionMode: ActionButtonMode.Pickup } hand)
            hand.TakeBack();
    }

    private static CharacterJoystickHandler? HandOf(Collider other) => other.IsTrigger || other.Owner.Tag != "Player" ? null : other.Owner.Get<CharacterJoystickHandler>();

    /// <summary>It goes among the winnings of the mission, which are paid at its end.</summary>
    private void PickUp()
    {
        CharacterJoystickHandler.instance?.TakeBack();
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
        PSEffectManager.TextNotice($"{GameLanguageManager.GetStringById(gameItem.itemId)}{(gameItem.carryNumber > 1 ? $" x {gameItem.carryNumber}" : "")}", LootLook.ColourOf(gameItem.itemRarity), Owner.Position + Vector3.UnitY, 0.6f, needPunch: true);
        Owner.IsActive = false;
    }
}
