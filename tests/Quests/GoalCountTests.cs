namespace GreyBastion.Tests;

/// <summary>Every deed moves the goals whose sentences name it, and no others.</summary>
public sealed class GoalCountTests : RequestFixture
{
    private const int Sword = 11102,
        Armour = 14005,
        Stone = 9913,
        RareCard = 24003,
        Mission = 100102;

    private static readonly Dictionary<string, (Action<GoalCountTests> Do, string Moves)> deeds = new()
    {
        ["win a mission twice"] = (
            static _ => Repeat(2, () => GameMissionManager.CompleteMission(Won)),
            "daily FinishMission +2, daily KillBoss +2, daily KillEnemy +14, NormalMission_FinishedCount +2, "
                + "NormalMission_OpenedTreasureBox +4, NormalMission_KilledEnemy +14, NormalMission_KilledBoss +2, "
                + "event MainQuestFinishedTotal +2, event BossKilledTotal +2, event MinionKilledTotal +14, "
                + "beginner WinMissions +2, beginner OpenChests +4, beginner DefeatBosses +2, battle pass +14"
        ),
        ["win a contract"] = (
            static test =>
            {
                (BattleBase.killedEnemyInThisMission, BattleBase.killedBossInThisMission) = (6, 1);
                MessageManager.SendAction(MessageContractHandler.ReportOf(StaticMapMissionData.MaxContractMissionId(), 0, 0));
            },
            "daily FinishMission +1, daily KillBoss +1, daily KillEnemy +7, event MainQuestFinishedTotal +1, "
                + "event BossKilledTotal +1, event MinionKilledTotal +7, beginner WinMissions +1, "
                + "beginner DefeatBosses +1, battle pass +7"
        ),
        ["buy five levels at once"] = (
            static _ => GearLevels.HandleUpgradeGameItemLevel(Piece(Sword, cap: 20), 5, withGems: true),
            "General_UpgradedWeapon +5, event GemUsedTotal +33, event GetRarity2GearTotal +1, "
                + "event UpgradeGearTotal +5, beginner UpgradeGear +5"
        ),
        ["raise the cap of armor"] = (
            static _ => LevelCaps.HandleMaxUpGear(Piece(Armour, cap: 1), 1, withGems: true),
            "General_UpgradedEquipmenet +1, event GemUsedTotal +2, event GetRarity2GearTotal +1, "
                + "event UpgradeGearTotal +1, beginner UpgradeGear +1"
        ),
        ["sell five of a stack"] = (
            static _ =>
                InventoryUseManager.HandleSellItemRequest(new Dictionary<GameItem, int> { [SampleGear.Add(Stone, 9)] = 5 }, out var _),
            "daily SellItem +5"
        ),
        ["draw runes"] = (
            static test => test.Send(ActionType.RequestDrawRunePremium, $"5#{(int)ItemType.EquipRune}"),
            "daily BuyWeapon +5, event GemUsedTotal +250"
        ),
        ["get a card as a gift"] = (static _ => Rewards.Grant(Rewards.Of(RareCard, 1)), "Card_CollectedBRankCard +1"),
        ["buy a second victory box"] = (
            static _ =>
            {
                GameMissionManager.StartMission(StaticMapMissionData.GetMissionById(Mission)!);
                Profile.gameTracker.lastSeed = 1; // The third box holds the gems, which cost none.
                GameMissionManager.OpenVictoryBox(Mission, 1);
                GameMissionManager.OpenVictoryBox(Mission, 2);
            },
            "event GemUsedTotal +10"
        ),
        ["spend two points, reset, spend one"] = (
            static test =>
            {
                MessageUpgradeHandler.SendUpgradeRequest([2, 0, 0, 0, 0, 0]);
                MessageUpgradeHandler.SendRequestResetAbilityPoint(static () => { });
                test.Screen.Wait(1);
                MessageUpgradeHandler.SendUpgradeRequest([1, 0, 0, 0, 0, 0]);
            },
            "event GemUsedTotal +500, beginner SpendPoints +3"
        ),
    };

    public static TheoryData<string> Deeds => [.. deeds.Keys];

    private static MissionReport Won =>
        new(Mission)
        {
            Kills = 6,
            Bosses = 1,
            Boxes = 2,
        };

    [Theory]
    [MemberData(nameof(Deeds))]
    public void A_deed_moves_the_goals_that_name_it(string deed)
    {
        (Profile.userCoin, Profile.userGem, Profile.userSoul) = (1_000_000, 10_000, 10);
        StaticHelper.GetCurrentWarrior().warriorLv = 30;
        var before = Goals();
        deeds[deed].Do(this);
        Screen.Wait(1);
        var moved = Goals().Where(goal => goal.Value != before[goal.Key]).Select(goal => $"{goal.Key} +{goal.Value - before[goal.Key]}");
        Assert.Equal(deeds[deed].Moves, string.Join(", ", moved));
    }

    /// <summary>The progress on every goal that counts deeds.</summary>
    private static Dictionary<string, int> Goals()
    {
        var events = new EventGoals(new(), Profile, isSolo: true);
        return new([
            .. DailyTasks
                .Offered(isSolo: true)
                .Select(task => new KeyValuePair<string, int>(
                    $"daily {task.Kind}",
                    Profile.userSettingMap.GetValueOrDefault(DailyTasks.SettingOf(task.Kind))
                )),
            .. Enum.GetValues<AchievementType>()
                .Select(type => new KeyValuePair<string, int>($"{type}", Achievements.getCurrentProgress(type))),
            .. Enum.GetValues<EventGoalType>()
                .Where(type => type != EventGoalType.WarriorPower)
                .Select(type => new KeyValuePair<string, int>($"event {type}", events.Progress(new() { egt = type }))),
            .. TutorMissionHelper
                .listOfTutorMission.Index()
                .Select(goal => new KeyValuePair<string, int>(
                    $"beginner {goal.Item.tutorType}",
                    TutorMissionHelper.GetTutorGenericProgress(Profile, goal.Index, out _)
                )),
            new("battle pass", Profile.battlePassKill),
        ]);
    }

    private static GameItem Piece(int id, int cap)
    {
        var piece = SampleGear.Add(id);
        piece.setMaxLevelCap(cap);
        piece.setItemMainLevel(1);
        return piece;
    }

    private static void Repeat(int times, Action deed)
    {
        for (var i = 0; i < times; i++)
            deed();
    }
}
