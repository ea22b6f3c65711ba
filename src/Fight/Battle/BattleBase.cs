namespace GreyBastion.Fight;

/// <summary>The base of all mission modes: the objective, and the rewards collected so far.</summary>
public abstract partial class BattleBase : Behaviour, IMissionExperience
{
    private static readonly Singleton<BattleBase> singleton = new();
    private static readonly WorldLocal<CollectedRewards> rewards = new(static () => new CollectedRewards());

    /// <summary>The mission of the present room; null where there is none.</summary>
    public static BattleBase? instance => singleton.Value;

    /// <summary>Coins picked up in the mission.</summary>
    public static int rewardGold
    {
        get => rewards.Value.Gold;
        set => rewards.Value.Gold = value;
    }

    /// <summary>The highest coin bonus with which an enemy was defeated in the mission.</summary>
    public static float highestCoinBonus
    {
        get => rewards.Value.CoinBonus;
        set => rewards.Value.CoinBonus = value;
    }

    /// <summary>All experience of the mission.</summary>
    public static int rewardExp
    {
        get => rewards.Value.Experience;
        set => rewards.Value.Experience = value;
    }

    /// <summary>The items picked up in the mission, in order: their ids, and beside them their levels.</summary>
    public static List<int> rewardItems => rewards.Value.Items;

    /// <inheritdoc cref="rewardItems"/>
    public static List<int> rewardItemLevels => rewards.Value.Levels;

    /// <summary>The stars of the items picked up that have any, by id.</summary>
    public static Dictionary<int, int> rewardItemStars => rewards.Value.Stars;

    /// <summary>The index among them of the item that a rewarded ad unlocks; -1 for none.</summary>
    public static int missionAdsRewardIndex
    {
        get => rewards.Value.HeldItem;
        set => rewards.Value.HeldItem = value;
    }

    /// <summary>The enemies defeated in the mission, without bosses.</summary>
    public static int killedEnemyInThisMission
    {
        get => rewards.Value.Kills;
        set => rewards.Value.Kills = value;
    }

    public static int killedBossInThisMission
    {
        get => rewards.Value.BossKills;
        set => rewards.Value.BossKills = value;
    }

    /// <summary>The chests opened in the mission.</summary>
    public static int OpenedChests => BattleQuestCounterManager.instance.GetResultCounter(QuestCounterType.OpenTreasureBox_1);

    /// <summary>The mission's type.</summary>
    public abstract QuestType questType { get; }

    /// <summary>Whether set-up has finished.</summary>
    public bool hasInit { get; protected set; }

    /// <summary>Whether the mission is running.</summary>
    public bool onMission { get; protected set; }

    /// <summary>Whether the mission is won.</summary>
    public bool isFinishedMission { get; protected set; }

    /// <summary>Whether the player or somebody under protection has fallen, and the player has yet to decide how to go on.</summary>
    public static bool IsLost => instance is { isLost: true };

    /// <summary>Experience of the mission that no new level has used up yet.</summary>
    public int CurrentGainedExp { get; set; }

    /// <summary>Whether the item that a rewarded ad unlocks has dropped.</summary>
    public bool droppedMissionAdc { get; set; }

    /// <summary>Adds an item to what was picked up.</summary>
    /// <param name="isHeld">Whether only a rewarded ad unlocks it after the mission.</param>
    internal static void AddRewardItem(int itemId, int level, int stars = 0, bool isHeld = false) =>
        rewards.Value.Add(itemId, level, stars, isHeld);

    /// <summary>Forgets the coins, items, experience and kills of the last mission.</summary>
    public static void ClearRewards() => rewards.Value = new CollectedRewards();

    /// <summary>Reports progress; a mode ignores types other than its own.</summary>
    public virtual void RefreshMissionProgress(QuestType in_type, int in_value) { }

    /// <summary>Adds experience, which may level the player up.</summary>
    public void AddRewardExp(int deltaEXP)
    {
        rewardExp += deltaEXP;
        CurrentGainedExp += deltaEXP;
        SaveDataManager.GetProfile().AddResultProgress(BattleResult.TotalCollectExp, deltaEXP);
        InterfaceManager.instance?.RefreshExpBar(needUpgrade: true);
    }

    /// <summary>Discards the mission's experience when the player gives up.</summary>
    public void ClearXP() => CurrentGainedExp = rewardExp = 0;

    /// <summary>Becomes the current mission. The maps of one dark zone run share their rewards.</summary>
    protected override void OnCreate()
    {
        singleton.Value = this;
        if (!MapManager.IsDarkZoneScene)
            ClearRewards();
    }
}
