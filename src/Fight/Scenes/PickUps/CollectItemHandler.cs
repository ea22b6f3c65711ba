namespace GreyBastion.Fight;

/// <summary>A pickup that the player collects by touch: coins, ammo, healing. Coins are collected automatically after a while.</summary>
public sealed class CollectItemHandler : Behaviour
{
    private const float AutoCollectDelay = 5,
        RetryDelay = 0.5f,
        FlightTime = 1,
        Radius = 0.55f;

    private static readonly Colour brown = FormulaManager.getColor(ColorType.Brown);

    private bool _hasCollect;

    public CollectItemType type { get; init; }

    /// <summary>What a coin is worth.</summary>
    public int coin { get; init; }

    /// <summary>Bullets: their kind, and how many.</summary>
    public GameItem? item { get; init; }

    /// <summary>Whether the next touch takes it; otherwise that touch only makes it ready.</summary>
    public bool firstTimeCanPick { get; set; } = true;

    /// <summary>Collects all coins of the room at once, because the player is leaving it.</summary>
    public static void CollectAllCoins()
    {
        foreach (var pickup in BattleManager.instance?.coins.ToArray() ?? [])
            pickup.Collect();
    }

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        Owner.Add(LootVisuals.Of(this)).SetLayerBelow(Layers.Gameplay);
        Owner.Attach(
            new SphereCollider
            {
                IsTrigger = true,
                Radius = Radius,
                Centre = new(0, 0.5f, 0),
            }
        );
        if (type != CollectItemType.Coin)
            return;
        BattleManager.instance?.coins.Add(this);
        Tween.Delay(Owner, AutoCollectDelay, CollectInView);
    }

    /// <inheritdoc/>
    protected override void OnDestroy() => BattleManager.instance?.coins.Remove(this);

    /// <summary>Adds coins to the mission's rewards without taking them.</summary>
    public void AddToRewards()
    {
        if (!_hasCollect)
            BattleBase.rewardGold += coin;
    }

    /// <summary>Takes the coins as soon as no cut-scene leaves them out.</summary>
    private void CollectInView()
    {
        if (Cutscene.IsPlaying)
            Tween.Delay(Owner, RetryDelay, CollectInView);
        else
            Collect();
    }

    /// <summary>Takes the coins from afar.</summary>
    private void Collect()
    {
        AddCoins();
        Owner.Destroy();
    }

    /// <inheritdoc/>
    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        if (
            other.IsTrigger
            || other.Owner is not { Tag: "Player" }
            || other.Owner.Get<DetectorHandler>() is not { } player
            || Owner.IsDestroyed
        )
            return;
        if (!firstTimeCanPick)
        {
            firstTimeCanPick = true;
            return;
        }
        if (!Take(player))
            return;
        SoundHandler.Play("Coin_Pick_Sound");
        if (type != CollectItemType.Healing)
            PSEffectManager.PSEffect("IdentifyFinish", Owner.Position);
        Owner.Destroy();
    }

    private bool Take(DetectorHandler player)
    {
        switch (type)
        {
            case CollectItemType.Coin:
                AddCoins();
                return true;
            case CollectItemType.Healing:
                var floor = BattleManager.instance?.missionFloorNumber % TowerProgress.HardFloors ?? 1;
                player.RegenHp(SeededRandom.Shared.Range(floor + 2, floor + 5), displayParticle: true);
                return true;
            default:
                return item != null && AddAmmo(player, item);
        }
    }

    /// <summary>Puts bullets into the reserve, if there is room.</summary>
    private static bool AddAmmo(DetectorHandler player, GameItem bullets)
    {
        if (bullets.itemType is not (ItemType.GunAmmo or ItemType.RifleAmmo))
            return false;
        var isPistol = bullets.itemType == ItemType.GunAmmo;
        var ammo = isPistol ? player.Stats.pistolAmmo : player.Stats.rifleAmmo;
        var hud = InterfaceManager.instance;
        if (ammo.currentMagazineAmmo >= ammo.maxMagazineAmmoCap)
        {
            hud?.PlayerMessage(
                GameLanguageManager.GetStringById(isPistol ? BattleTexts.PistolAmmoFull : BattleTexts.RifleAmmoFull),
                Style.Error
            );
            return false;
        }
        ammo.currentMagazineAmmo = Math.Clamp(ammo.currentMagazineAmmo + bullets.carryNumber, 0, ammo.maxMagazineAmmoCap);
        hud?.PlayerMessage($"+{bullets.carryNumber:n0} {GameLanguageManager.GetStringById(bullets.itemId)}", brown);
        return true;
    }

    private void AddCoins()
    {
        if (_hasCollect || BattleBase.instance == null)
            return;
        AddToRewards();
        _hasCollect = true;
        RewardItemController.Send(Owner.Position, GameValueType.Coin, coin, FlightTime);
    }
}
