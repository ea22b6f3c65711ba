using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>
/// A chest. It offers itself to a player who stands at it and is left in peace, swings open, and gives one thing of the mission's loot
/// or a handful of coins. The red one wants gems first.
/// </summary>
public sealed class TreasureBoxHandler : Behaviour
{
    private const int InFight = 27019, Opening = 33016, Coin = 7001, Odds = 1000, ItemOdds = 750, MostItems = 9, Coins = 3;
    private const float PaidNoticeAfter = 1.5f;

    private static readonly Colour shine = Colour.Hex(0xFFB347);

    private List<GameItem> cacheUnlock = [];
    private CharacterJoystickHandler? visitor;

    /// <summary>Its place among the open ones of the room.</summary>
    public int boxId { get; set; }

    public BoxStatus status { get; private set; }

    /// <summary>Whether it opens only for gems.</summary>
    public bool isSpecialPayChest { get; init; }

    /// <summary>Runs when it is opened: the trap of an area, for instance.</summary>
    public Action? onBoxOpenAction { get; set; }

    /// <summary>Shows what is inside of a paid one, and asks for gems.</summary>
    public static Action<TreasureBoxHandler>? PayPage { get; set; }

    /// <summary>What is seen of it.</summary>
    public IReadOnlyList<MeshRenderer> meshRenderers { get; private set; } = [];

    /// <summary>Its moving lid.</summary>
    public AnimatorHandler animatorHandler => field ??= Get<AnimatorHandler>()!;

    [Template("Prefabs/Item/TreasureBox_Copper")]
    public static SceneObject Copper() => Make(Chests.Copper, false);

    [Template("Prefabs/Item/TreasureBox_Red")]
    public static SceneObject Red() => Make(Chests.Red, true);

    /// <summary>Swings the lid open and lets the light out.</summary>
    public void Opened()
    {
        status = BoxStatus.opened;
        animatorHandler.Play("Open");
        Glow(0, Colour.Black);
    }

    /// <summary>Shuts it; a closed chest pulses, so that it is seen in the dark.</summary>
    public void Closed()
    {
        status = BoxStatus.closed;
        animatorHandler.Play("Close");
        Glow(0.8f, shine);
    }

    /// <summary>The player opens it.</summary>
    public void OpenButton()
    {
        if (status != BoxStatus.closed)
            return;
        Opened();
        BattleBase.instance?.RefreshMissionProgress(QuestType.TreasureBox, 1);
        BattleManager.instance?.player?.animatorHandler?.Play("OpenTreasureBox");
        SoundHandler.Play("IvoSound/Door_Open_1");
        InterfaceManager.instance?.PlayerMessage(GameLanguageManager.GetStringById(Opening), Style.Price);
        Tween.Delay(Owner, animatorHandler.Length("Open"), DelayDropItem);
        PSEffectManager.PSEffect("OpenLootEffect", Owner.Position + Vector3.UnitY * 0.5f);
        onBoxOpenAction?.Invoke();
    }

    /// <summary>Shows what was paid for.</summary>
    public void PlayOpen_PayChest(List<GameItem> items, int coins)
    {
        if (status != BoxStatus.closed)
            return;
        cacheUnlock = items;
        Opened();
        Tween.Delay(Owner, PaidNoticeAfter, () =>
        {
            foreach (var (place, item) in cacheUnlock.Index())
                Tell(item.itemId, 1, item.itemRarity, place);
            Tell(Coin, coins, RarityType.Legendary, cacheUnlock.Count);
        });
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
    protected override void OnFrame()
    {
        // Whoever came here in the heat of a fight is asked again when it is over.
        if (visitor is { currentActionMode: ActionButtonMode.Attack } hand && status == BoxStatus.closed && !IsDisturbed)
            hand.Offer(ActionButtonMode.OpenTreasureBox, Use);
    }

    /// <inheritdoc/>
    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        if (!own.IsTrigger || other.IsTrigger || other.Owner is not { Tag: "Player" } || other.Owner.Get<CharacterJoystickHandler>() is not { } hand || status != BoxStatus.closed)
            return;
        visitor = hand;
        if (IsDisturbed)
            InterfaceManager.instance?.PlayerMessage(GameLanguageManager.GetStringById(InFight), Style.Refusal);
    }

    /// <inheritdoc/>
    protected override void OnTriggerExit(Collider own, Collider other)
    {
        if (own.IsTrigger && visitor != null && other.Owner.Get<CharacterJoystickHandler>() == visitor)
            Leave();
    }

    /// <inheritdoc/>
    protected override void OnDestroy() => BattleManager.instance?.treasureBoxItems.Remove(this);

    private static SceneObject Make(Mechanism chest, bool isPaid)
    {
        var made = Moving.Make(chest, new TreasureBoxHandler { isSpecialPayChest = isPaid },
            new BoxCollider { Centre = new(0, 0.4f, 0), Size = new(1.1f, 0.8f, 0.7f) }, new SphereCollider { Centre = new(0, 0.5f, 0.4f), Radius = 1.3f, IsTrigger = true });
        (made.Name, made.Tag) = ("TreasureBox", "TreasureBox");
        return made;
    }

    private static bool IsDisturbed => BattleManager.instance is { onBattle: true, hasNearEnemy: true } && BattleBase.instance is not { onMission: false };

    private void Use()
    {
        if (visitor is { } hand)
            hand.Owner.LookAt(Owner.Position);
        Leave();
        if (isSpecialPayChest)
        {
            PayPage?.Invoke(this);
            return;
        }
        OpenButton();
        var counters = BattleQuestCounterManager.instance;
        counters.AddCounter(QuestCounterType.OpenTreasureBox_1, 1);
        counters.AddCounter(QuestCounterType.OpenTreasureBox_2, 1);
        counters.AddCounter(QuestCounterType.OpenTreasureBox_3, 1);
    }

    private void Leave()
    {
        if (visitor is { currentActionMode: ActionButtonMode.OpenTreasureBox } hand)
            hand.TakeBack();
        visitor = null;
    }

    private void DelayDropItem()
    {
        if (BattleBase.rewardItems.Count > MostItems || Chance.Shared.Range(0, Odds) >= ItemOdds || MissionLoot.treasureBoxLoot is not { } loot || !Give(loot.itemId, loot.level))
            DropCoins();
    }

    private void DropCoins()
    {
        if (BattleManager.instance is { } battle)
            battle.DropCoin(FormulaUtils.GetCoinByFloorOnly(battle.missionAreaType, battle.missionFloorNumber, battle.Mission?.sessionId ?? 1) * Coins, Owner.Position, 1, Coins);
    }

    /// <summary>Puts a thing among the winnings; false when there is no such thing.</summary>
    private bool Give(int itemId, int level)
    {
        if (StaticWeaponData.instance.CloneItem(itemId) is not { } item)
            return false;
        var count = (item.itemType, item.itemRarity) switch
        {
            (ItemType.WeaponMaterial or ItemType.EquipMaterial, RarityType.Worn or RarityType.Uncommon) => 3,
            (ItemType.WeaponMaterial or ItemType.EquipMaterial, RarityType.Rare) => 2,
            _ => 1,
        };
        Tell(itemId, count, item.itemRarity, 0);
        BattleBase.rewardItems.Add(itemId);
        BattleBase.rewardItemLevels.Add(level);
        return true;
    }

    private void Tell(int itemId, int count, RarityType rarity, int line) =>
        PSEffectManager.TextNotice($"{GameLanguageManager.GetStringById(itemId)}{(count > 1 ? $" x {count}" : "")}", LootLook.ColourOf(rarity), Owner.Position + Vector3.UnitY * (1 + line * 0.35f), 0.6f, needPunch: true);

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
