using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>Creates the mission mode for a room, with the waves, targets and NPCs of its floor.</summary>
public static class MissionModes
{
    private const int MiniBossWaveEvery = 3,
        FirstMiniBossFloor = 4,
        FirstShieldFloor = 5,
        WaveCount = 3,
        MaxWaveSize = 5;
    private const int MinItemHp = 300;

    /// <summary>The enemy id of each floor's target.</summary>
    private static readonly Dictionary<int, int> targets = new()
    {
        [3] = 3000011,
        [4] = 3000019,
        [5] = 3000015,
        [6] = 3000026,
        [7] = 3000022,
        [8] = 3000027,
        [9] = 3000029,
        [10] = 3000030,
        [11] = 3000023,
        [12] = 3000031,
        [13] = 3000025,
        [14] = 3000102,
        [15] = 3000103,
    };

    /// <summary>Who is defended on each floor, and what they do meanwhile.</summary>
    private static readonly Dictionary<int, (NPCType Npc, DefendNpcType Pose, WorkSite Site)> defended = new()
    {
        [1] = (NPCType.UpgradeShop, DefendNpcType.RepairAndInstall, WorkSite.Pump),
        [3] = (NPCType.InfoShop, DefendNpcType.SitAndTyping, WorkSite.Terminal),
        [5] = (NPCType.WeaponShop, DefendNpcType.RepairAndInstall, WorkSite.Radio),
    };

    /// <summary>Who is escorted on each floor.</summary>
    private static readonly Dictionary<int, NPCType> escorted = new()
    {
        [2] = NPCType.ChipShop,
        [4] = NPCType.ArmourShop,
        [8] = NPCType.EnergyDrink,
        [12] = NPCType.ItemShop,
    };

    /// <summary>The modes of other places than the tower, which declare themselves.</summary>
    private static readonly Dictionary<QuestType, Func<MissionRoom, BattleBase?>> declared = AttributedMethods
        .With<MissionModeAttribute>()
        .ToDictionary(static mode => mode.Attribute.Type, static mode => mode.Method.CreateDelegate<Func<MissionRoom, BattleBase?>>());

    /// <summary>A new mission for a room; null for a type that is not played in a room.</summary>
    public static BattleBase? For(MissionRoom room)
    {
        if (room.Request.RoomId == StaticFloorPlanData.InvasionBasement)
            return new InvasionBasementManager();
        var floor = room.Request.Floor;
        return room.Request.Kind switch
        {
            QuestType.Kill => new BattleKillEnemyModeHandler { finalWave = floor >= FirstMiniBossFloor ? MiniBossWave(floor) : new() },
            QuestType.KillBoss => new BattleKillBossModeHandler(),
            QuestType.TreasureBox => new BattleTreasureBoxModeHandler(),
            QuestType.TargetEnemy => Target(room),
            QuestType.Wave => new BattleEnemyWaveModeHandler { waveData = [.. Waves(floor)], hasExtraFinalBoss = HasMiniBossWave(floor) },
            QuestType.DefendNpc => DefendNpc(floor),
            QuestType.DefendItem => new BattleDefendItemModeHandler { waveData = DefenceWaves(floor) },
            QuestType.ProtectNpc => new BattleProtectNPCModeHandler { npcId = (int)escorted.GetValueOrDefault(floor, NPCType.Story) },
            QuestType.DestroyItem => new BattleDestroyItemModeHandler { itemHp = ItemHp(1.5f) },
            QuestType.DestroyItemByWave => new BattleDestroyItemWaveModeHandler { itemHp = ItemHp(0.65f) },
            QuestType.DeathRun => new BattleDeathRunModeHandler(),
            QuestType.LearnDodge => new BattleLearnDodgeModeHandler(),
            QuestType.LearnCounterAttack => new BattleLearnCounterAttackModeHandler(),
            QuestType.LearnBackStab => new BattleLearnBackStabModeHandler(),
            QuestType.KillFruit => new BattleKillFruitModeHandler(),
            var kind => declared.GetValueOrDefault(kind)?.Invoke(room),
        };
    }

    /// <summary>The target waits at the end of the room, from the fifth floor on with a shield bearer.</summary>
    private static BattleKillTargetEnemyModeHandler Target(MissionRoom room)
    {
        var floor = room.Request.Floor;
        if (targets.TryGetValue(floor, out var enemyId))
            room.targetSpawningPoint?.SetSpecialEnemy(enemyId);
        if (floor >= FirstShieldFloor && room.spawningPoints is [.., var bodyguard, _])
            bodyguard.SetSpecialEnemy(StaticEnemyData.ShieldBearer);
        return new() { targetSpawningPoint = room.targetSpawningPoint };
    }

    private static BattleDefendNPCModeHandler DefendNpc(int floor)
    {
        var (npc, pose, site) = defended.GetValueOrDefault(floor, (NPCType.Story, DefendNpcType.SitAndInjured, WorkSite.Sickbed));
        return new()
        {
            npcId = (int)npc,
            defendType = pose,
            Site = site,
            waveData = DefenceWaves(floor),
        };
    }

    /// <summary>The hit points of an object to destroy: a multiple of those of the mission's enemies.</summary>
    private static int ItemHp(float enemies) =>
        Math.Max(MinItemHp, (int)(enemies * (StaticEnemyData.GetEnemyByMissionId(BattleManager.instance!.missionId)?.maxHp ?? 0)));

    private static bool HasMiniBossWave(int floor) => floor > 0 && floor % MiniBossWaveEvery == 0;

    private static int WaveSize(int floor, int wave) => Math.Min(MaxWaveSize, 2 + wave + floor / 8);

    /// <summary>The enemy ids of a wave; the floor's roster runs on from wave to wave.</summary>
    private static int[] WaveEnemies(int floor, int wave) =>
        FloorRoster.Of(floor) is { } roster
            ?
            [
                .. Enumerable
                    .Range(Enumerable.Range(0, wave).Sum(earlier => WaveSize(floor, earlier)), WaveSize(floor, wave))
                    .Select(roster.EnemyAt),
            ]
            : [];

    /// <summary>Three waves that grow with the floor; on some floors the last one is a mini-boss.</summary>
    private static IEnumerable<WaveData> Waves(int floor)
    {
        for (var wave = 0; wave < WaveCount; wave++)
            yield return wave == WaveCount - 1 && HasMiniBossWave(floor)
                ? MiniBossWave(floor)
                : new() { numberOfEnemies = WaveSize(floor, wave), enemyIds = WaveEnemies(floor, wave) };
    }

    /// <summary>Three growing waves; from the fifth floor on a shield bearer leads the last.</summary>
    private static WaveData[] DefenceWaves(int floor) =>
        [
            .. Enumerable
                .Range(0, WaveCount)
                .Select(wave => new WaveData
                {
                    numberOfEnemies = WaveSize(floor, wave),
                    enemyIds =
                        wave == WaveCount - 1 && floor >= FirstShieldFloor
                            ? [StaticEnemyData.ShieldBearer, .. WaveEnemies(floor, wave).Skip(1)]
                            : WaveEnemies(floor, wave),
                }),
        ];

    /// <summary>The floor's mini-boss, from the eighth floor on with a companion.</summary>
    private static WaveData MiniBossWave(int floor) =>
        new() { numberOfEnemies = 1 + floor / 8, enemyIds = [FloorRoster.Of(floor)?.MiniBoss ?? FloorRoster.Raider] };
}
