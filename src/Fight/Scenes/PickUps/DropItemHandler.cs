namespace GreyBastion.Fight;

/// <summary>An item that lies on the floor until the player picks it up. Its light shows its rarity.</summary>
public sealed class DropItemHandler : Interactable
{
    private const float PickupRadius = 1.1f,
        ShrinkTime = 0.12f;

    /// <summary>What it is.</summary>
    public required GameItem gameItem { get; init; }

    /// <summary>Whether it must be unlocked after the mission.</summary>
    public bool isLock { get; set; }

    /// <summary>Whether it is part of the intro.</summary>
    public bool isIntroDropItem { get; init; }

    /// <summary>Runs once when it is picked up.</summary>
    public Action? onPickUpItem { get; set; }

    /// <summary>The follower who has set out to fetch it.</summary>
    public FollowerHandler? follower { get; set; }

    /// <summary>Whether it was picked up.</summary>
    public bool isPicked { get; private set; }

    /// <inheritdoc/>
    protected override ActionButtonMode Mode => ActionButtonMode.Pickup;

    /// <inheritdoc/>
    protected override bool CanUse => !isPicked;

    /// <summary>A new player may need his first weapon most when enemies are near.</summary>
    protected override bool WaitsForPeace => !isIntroDropItem;

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        var look = Owner.Add(LootVisuals.Of(gameItem));
        // The intro's cut-scenes point at theirs.
        if (!isIntroDropItem)
            look.SetLayerBelow(Layers.Gameplay);
        Owner.Attach(
            new SphereCollider
            {
                IsTrigger = true,
                Radius = PickupRadius,
                Centre = new(0, 0.5f, 0),
            }
        );
    }

    /// <inheritdoc/>
    protected override void Use(SceneObject player) => PickUp();

    /// <summary>Adds the item to the mission's rewards without picking it up.</summary>
    public void AddToRewards() => BattleBase.AddRewardItem(gameItem.itemId, gameItem.itemMainLevel, gameItem.quality, isLock);

    /// <summary>Adds the item to the mission's rewards, which are paid at its end.</summary>
    public void PickUp()
    {
        PSEffectManager.PSEffect("OpenLootEffect", Owner.Position);
        if (BattleManager.instance?.player is { } player)
            PSEffectManager.SparksInto(player.Owner, Owner.Position);
        SoundHandler.Play("Coin_Pick_Sound");
        if (isIntroDropItem)
        {
            if (MapManager.IsInStreet)
                LendWeapons();
            else
                FirstPistol.Give(gameItem);
            InterfaceManager.instance?.OpenPickupWeaponStage();
        }
        else if (BattleBase.instance != null)
            AddToRewards();
        isPicked = true;
        UIReceiveItemNotice.instance.AddNotice(
            GameValueType.GameItem,
            gameItem.itemId,
            Math.Max(1, gameItem.carryNumber),
            gameItem.itemMainLevel,
            gameItem.itemType,
            isLock
        );
        var look = Owner.Child("Look")!;
        Tween.Value(Owner, 1, 0, ShrinkTime, size => look.LocalScale = new(size)).Then(() => Owner.IsActive = false);
        onPickUpItem?.Invoke();
    }

    private static void LendWeapons()
    {
        InterfaceManager.instance?.ForgetPower();
        foreach (var weapon in IntroLoan.LendWeapons())
            UIReceiveItemNotice.instance.AddNotice(GameValueType.GameItem, weapon.itemId, 1, weapon.itemMainLevel, weapon.itemType);
        Loadout.RefreshFromChange();
        BattleManager.instance?.RefreshPlayer();
    }
}
