namespace GreyBastion.Domain;

/// <content>The remaining drops of the current mission. All state belongs to the mission that was prepared last.</content>
public sealed partial record MissionLoot
{
    private const int RunesAfterMission = 100203,
        MaxRunesPerMission = 2,
        RollRange = 100;

    private static readonly WorldLocal<DropState> prepared = new(() => new DropState());

    /// <summary>What the treasure boxes of the level give; none when they give coins.</summary>
    public static LootItem? treasureBoxLoot =>
        prepared.Value.Row is { treasureBoxItem: > 0 } row ? new(row.treasureBoxItem, row.treasureBoxItemLv) : null;

    /// <summary>The card that the mission's enemies drop; 0 for none.</summary>
    public static int dropCardLoot => prepared.Value.Row?.dropCard ?? 0;

    /// <summary>What enemies may drop while an event runs; 0 for nothing.</summary>
    public static int eventDropItemLoot => prepared.Value.Row?.eventDropItem ?? 0;

    /// <summary>Makes this the loot table of the starting mission.</summary>
    public void PrepareRandomDrop() =>
        prepared.Value = new DropState
        {
            Row = this,
            Floor = FloorDrops.Of(floorId),
            RareDrops = dropLoot2 > 0 ? [new(dropLoot1, dropLoot1Lv), new(dropLoot2, dropLoot2Lv)] : [new(dropLoot1, dropLoot1Lv)],
            NextRare = SeededRandom.Shared.Range(1999, 19999),
        };

    /// <summary>Forgets the loot of the last mission, so that chests hold only coins.</summary>
    public static void PrepareNothing() => prepared.Value = new DropState();

    /// <summary>Rolls the next enemy drop: each of the mission's rare items once, stones, and a few runes.</summary>
    public static LootItem GetRandomDropItem(RoleType roleType, IRandom? random = null)
    {
        random ??= SeededRandom.Shared;
        var state = prepared.Value;
        var isRare =
            roleType == RoleType.Enemy_Boss
            || state.Materials > 1
            || (state.RaresGiven < state.RareDrops.Length && random.Range(0, 1000) <= 500);
        if (isRare && state.RaresGiven < state.RareDrops.Length)
        {
            state.RaresGiven++;
            return state.RareDrops[++state.NextRare % state.RareDrops.Length];
        }

        var hasRunes = SaveDataManager.GetProfile().userMissionData.ContainsKey(RunesAfterMission);
        if (hasRunes && state.Runes < MaxRunesPerMission && random.Range(0, RollRange) >= (isRare ? 69 : 66))
        {
            state.Runes++;
            var rarity = (RarityType)PickRandom(state.Floor.RuneRarities, random);
            return new(StaticRuneData.RandomStoneByRank(rarity)?.itemId ?? 0);
        }
        state.Materials++;
        return new(PickRandom(state.Floor.Materials, random));
    }

    /// <summary>The level of all gear that a mission drops.</summary>
    public static int ReturnDropItemLevel(int missionId)
    {
        var index = missionId % MissionIds.MISSION_INIT_VAL;
        return index <= 9999 ? 2 * (index / 100) : 2 * (int)(1.5f * (index % 10000 / 100));
    }

    /// <summary>The level of the gear that a mission drops for a player now.</summary>
    public static int DropLevelFor(UserProfile profile, int missionId) => ReturnDropItemLevel(MissionRules.Raised(profile, missionId));

    /// <summary>What a zombie of the dark zone drops; none when no mission was prepared.</summary>
    public static LootItem? GetDarkZoneDropItem()
    {
        if (prepared.Value.Row is not { } row)
            return null;
        var drop1 = new LootItem(row.dropLoot1, row.dropLoot1Lv);
        var drop2 = new LootItem(row.dropLoot2, row.dropLoot2Lv);
        var box = new LootItem(row.other3on1Item1, row.other3on1Item1_Lv);
        LootItem[] drops = [drop1, drop2, drop1, drop2, drop1, drop2, new(row.mainLoot, row.mainLootLv), box, box, box];
        return drops[SeededRandom.Shared.Range(5, 100) % drops.Length];
    }

    private static int PickRandom(int[] entries, IRandom random) => entries[random.Range(0, entries.Length)];

    private sealed class DropState
    {
        public MissionLoot? Row { get; init; }

        public FloorDrops Floor { get; init; } = FloorDrops.Of(0);

        public LootItem[] RareDrops { get; init; } = [];

        /// <summary>Rare items drop in order, from a random start.</summary>
        public int NextRare { get; set; }

        public int RaresGiven { get; set; }

        public int Materials { get; set; }

        public int Runes { get; set; }
    }
}
