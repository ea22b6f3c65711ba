using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>
/// A chest that the player can open when no enemy is near. It gives one item of the mission's loot or some coins. The red one costs gems.
/// </summary>
public sealed class TreasureBoxHandler : Interactable
{
    /// <summary>The size of its collider.</summary>
    internal static readonly Vector3 Size = new(1.1f, 0.8f, 0.7f);

    private const int Odds = 1000,
        ItemOdds = 750,
        MostItems = 9,
        Coins = 3;
    private const float PaidNoticeAfter = 1.5f;

    private static readonly Colour glowColour = Colour.Hex(0xFFB347);

    private List<GameItem> cacheUnlock = [];
    private bool hasUntakenLoot;
    private LootItem? item;

    public BoxStatus status { get; private set; }

    /// <summary>Whether it opens only for gems.</summary>
    public bool isSpecialPayChest { get; init; }

    /// <summary>Called when it is opened, for instance to set off a trap.</summary>
    public Action? onBoxOpenAction { get; set; }

    /// <summary>Whether it belongs to an area, and so is never left out of the room.</summary>
    public bool IsAlwaysThere { get; set; }

    public IReadOnlyList<MeshRenderer> meshRenderers { get; private set; } = [];

    /// <summary>Its moving lid.</summary>
    public Animator animatorHandler => field ??= Get<Animator>()!;

    /// <summary>What one of the coins is worth that it may be full of.</summary>
    private static int CoinWorth =>
        BattleManager.instance is { } battle
            ? Math.Max(1, (int)FormulaUtils.GetCoinByFloorOnly(battle.missionAreaType, battle.PayingFloor, battle.Mission?.sessionId ?? 1))
            : 0;

    /// <inheritdoc/>
    protected override ActionButtonMode Mode => ActionButtonMode.OpenTreasureBox;

    /// <inheritdoc/>
    protected override bool CanUse => status == BoxStatus.closed;

    [Template("Prefabs/Item/TreasureBox_Copper")]
    public static SceneObject Copper() => Make(Chests.Copper, false);

    [Template("Prefabs/Item/TreasureBox_Red")]
    public static SceneObject Red() => Make(Chests.Red, true);

    /// <summary>Plays the opening animation and stops the glow.</summary>
    public void Opened()
    {
        status = BoxStatus.opened;
        animatorHandler.Play(States.Open);
        Glow(0, Colour.Black);
    }

    /// <summary>Shuts it; a closed chest pulses, so that it is seen in the dark.</summary>
    public void Closed()
    {
        status = BoxStatus.closed;
        animatorHandler.Play(States.Close);
        Glow(0.8f, glowColour);
    }

    /// <summary>The player opens it.</summary>
    public void OpenButton()
    {
        if (status != BoxStatus.closed)
            return;
        Opened();
        (hasUntakenLoot, item) = (true, DrawItem());
        BattleBase.instance?.RefreshMissionProgress(QuestType.TreasureBox, 1);
        BattleManager.instance?.player?.animatorHandler?.CrossFade(States.OpenTreasureBox, 0.15f);
        SoundHandler.Play("IvoSound/Door_Open_1");
        InterfaceManager.instance?.PlayerMessage(GameLanguageManager.GetStringById(BattleTexts.ChestOpened), Style.Price);
        Tween.Delay(Owner, animatorHandler.ClipLength("Open"), GiveLoot);
        PSEffectManager.PSEffect("OpenLootEffect", Owner.Position + Vector3.UnitY * 0.5f);
        if (BattleManager.instance?.player is { } player)
            PSEffectManager.SparksInto(player.Owner, Owner.Position + Vector3.UnitY * 0.5f);
        onBoxOpenAction?.Invoke();
    }

    /// <summary>Gives its loot once the lid is open, or at once if the player leaves before that.</summary>
    public void GiveLoot()
    {
        if (!hasUntakenLoot)
            return;
        hasUntakenLoot = false;
        if (MapManager.IsInStreet)
        {
            InterfaceManager.instance?.ForgetPower();
            foreach (var piece in IntroLoan.LendOutfit())
                UIReceiveItemNotice.instance.AddNotice(GameValueType.GameItem, piece.itemId, 1, piece.itemMainLevel, piece.itemType);
            Loadout.RefreshFromChange();
            BattleManager.instance?.player?.RegenAllHp(true);
            return;
        }
        if (item is { } found)
        {
            UIReceiveItemNotice.instance.AddNotice(
                GameValueType.GameItem,
                found.itemId,
                MissionRules.NumberOfMaterial(StaticWeaponData.instance.CloneItem(found.itemId)!)
            );
            BattleBase.AddRewardItem(found.itemId, found.level);
        }
        else
            BattleManager.instance?.DropCoin(CoinWorth * Coins, Owner.Position, 1, Coins);
    }

    /// <summary>Adds what it still holds to the mission's rewards without giving it.</summary>
    public void AddToRewards()
    {
        if (!hasUntakenLoot)
            return;
        if (item is { } found)
            BattleBase.AddRewardItem(found.itemId, found.level);
        else
            BattleBase.rewardGold += CoinWorth * Coins;
    }

    /// <summary>Opens a paid chest and shows its contents.</summary>
    public void PlayOpen_PayChest(List<GameItem> items, int coins)
    {
        if (status != BoxStatus.closed)
            return;
        cacheUnlock = items;
        Opened();
        CountOpened();
        PSEffectManager.PSEffect("OpenLootEffect", Owner.Position + Vector3.UnitY * 0.5f);
        Tween.Delay(
            Owner,
            PaidNoticeAfter,
            () =>
            {
                foreach (var item in cacheUnlock)
                    UIReceiveItemNotice.instance.AddNotice(GameValueType.GameItem, item.itemId, 1, item.itemMainLevel, item.itemType);
                UIReceiveItemNotice.instance.AddNotice(GameValueType.Coin, 0, coins);
            }
        );
    }

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        meshRenderers = [.. Owner.AllBelow<MeshRenderer>()];
        Closed();
    }

    /// <inheritdoc/>
    protected override void OnStart()
    {
        if (BattleManager.instance is not { } battle)
            return;
        if (!isSpecialPayChest && !battle.treasureBoxItems.Contains(this))
            battle.treasureBoxItems.Add(this);
        if (isSpecialPayChest && SaveDataManager.GetProfile().unlockedChestMissions.ContainsKey(battle.missionId))
            Opened();
    }

    /// <inheritdoc/>
    protected override void OnDestroy() => BattleManager.instance?.treasureBoxItems.Remove(this);

    private static SceneObject Make(AnimatedProp chest, bool isPaid)
    {
        var made = AnimatedPropFactory.Make(
            chest,
            new TreasureBoxHandler { isSpecialPayChest = isPaid },
            new BoxCollider { Centre = new(0, Size.Y / 2, 0), Size = Size },
            new SphereCollider
            {
                Centre = new(0, 0.5f, 0.2f),
                Radius = 1.5f,
                IsTrigger = true,
            }
        );
        (made.Name, made.Tag) = (isPaid ? "RedChest" : "TreasureBox", "TreasureBox");
        made.SetLayerBelow(Layers.Prop);
        return made;
    }

    /// <inheritdoc/>
    protected override void Use(SceneObject player)
    {
        player.LookAt(Owner.Position);
        if (isSpecialPayChest)
        {
            new QP_PayChest(this).Open();
            return;
        }
        OpenButton();
        CountOpened();
    }

    private static void CountOpened()
    {
        var counters = BattleQuestCounterManager.instance;
        counters.AddCounter(QuestCounterType.OpenTreasureBox_1, 1);
        counters.AddCounter(QuestCounterType.OpenTreasureBox_2, 1);
        counters.AddCounter(QuestCounterType.OpenTreasureBox_3, 1);
        SaveDataManager.GetProfile().AddResultProgress(BattleResult.TotalOpenedTreasureBox, 1);
    }

    /// <summary>The item that it holds; null when it is full of coins.</summary>
    private static LootItem? DrawItem()
    {
        // An event's tokens come on top, and out in the dark zone every chest holds an item.
        var opening =
            BattleManager.instance?.treasureBoxItems.Count(static chest => chest is { hasUntakenLoot: true, item: not null }) ?? 0;
        var holdsCoins =
            BattleBase.rewardItems.Count(static id => id != EventExchange.Token.ItemId) + opening > MostItems
            || SeededRandom.Shared.Range(0, Odds) >= ItemOdds;
        return
            (!holdsCoins || MapManager.IsDarkZoneScene)
            && MissionLoot.treasureBoxLoot is { } loot
            && StaticWeaponData.instance.CloneItem(loot.itemId) != null
            ? loot
            : null;
    }

    private void Glow(float pulse, Colour colour)
    {
        foreach (var piece in meshRenderers)
        {
            piece.Set("_Pulse_Speed", pulse);
            piece.Set("_Fresnel_Width", 0.5f);
            piece.Set("_Fresnel_Color", colour);
        }
    }
}
