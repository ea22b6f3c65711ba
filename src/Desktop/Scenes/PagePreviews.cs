namespace GreyBastion.Desktop;

/// <summary>Shows one battle page over the training hall; each is a scene of its own, such as moment-victory.</summary>
internal sealed class PagePreviews(string name) : Behaviour
{
    private const int Mission = 100302;

    private static readonly int[] sampleLoot = [11105, 14005, 8101, 8101, 8102, 11352, 24001, 24001, 8201, 10001];

    private static readonly Dictionary<string, Action> previews = new()
    {
        ["fight"] = static () => { },
        ["hurt"] = static () =>
        {
            var player = BattleManager.instance!.player!;
            (player.Stats.currentHp, player.Stats.currentFP, player.Stats.currentSp) = (
                player.Stats.MaxHp * 0.24f,
                player.Stats.MaxFP * 0.4f,
                player.Stats.MaxSp
            );
            player.Stats.rifleAmmo.currentAmmo = 0;
            BattleQuestCounterManager.instance.AddCounter(QuestCounterType.No_UseHpPotion, 1);
        },
        ["coins"] = static () =>
        {
            var from = BattleManager.instance!.player!.Owner.Position + new System.Numerics.Vector3(2, 0.3f, 3);
            for (var i = 0; i < 8; i++)
                RewardItemController.Send(from, i % 2 == 0 ? GameValueType.Coin : GameValueType.Experience, 12, 1 + i * 0.1f);
        },
        ["level"] = static () => BattleBase.instance!.AddRewardExp(4000),
        ["pause"] = static () => InterfaceManager.instance!.OnClickSetting(),
        ["talk"] = static () =>
        {
            InterfaceManager.instance!.HideAllMainUI();
            UISpeechManager.instance!.PrintNPCTalk(
                "You made it back. Not everybody does, these days. Take what you need from the shelf, and then tell me what you saw up there.",
                "Mara",
                false
            );
        },
        ["question"] = static () => UISpeechManager.instance!.ShowQnA("The lift takes one of you. Who goes?", "You go", "I go", null, true),
        ["guide"] = static () =>
        {
            UISpeechManager.instance!.EnterTopInstruction("Get to the exit", BattleManager.instance!.enemys[6].Owner);
            UISpeechManager.instance.ShowSharpNotice("Area cleared", 1);
        },
        ["boss"] = static () =>
        {
            var (battle, screen) = (BattleManager.instance!, InterfaceManager.instance!);
            screen.bossHpBars.First().InitBar(battle.enemys[6]);
            screen.targetHpBar.Init(battle.enemys[1], 45002, "Mara");
            Tween.Delay(screen.uiMainCanvas, 0.5f, previews!["guide"]);
        },
        ["finish"] = static () =>
        {
            BattleBase.instance!.AssignFinishAction(static () => { });
            BattleBase.instance.CountDown10SecondToExit();
        },
        ["death"] = static () => UIDeadHandler.OpenMenu(),
        ["victory"] = static () => QP_MainStoryVictory.ShowVictory(StaticMapMissionData.GetMissionById(Mission)!, Won()),
        ["boxes"] = static () =>
        {
            SaveDataManager.GetProfile().gameTracker = new() { lastMissionId = Mission, lastSeed = 12345 };
            UIRandomLoot.ShowLoot(StaticMapMissionData.GetMissionById(Mission)!);
        },
        ["lift"] = static () =>
        {
            UILoadingManager.instance!.EnableLoadingFloor();
            UILoadingManager.instance.RefreshLoadingFloorProgress(0.62f, GameLanguageManager.GetStringById(LoadingTexts.SettingUpLights));
        },
        ["tip"] = static () =>
        {
            UILoadingManager.instance!.isSkipLiftAnimation = true;
            UILoadingManager.instance.EnableLoadingFloor();
            UILoadingManager.instance.RefreshLoadingFloorProgress(0.3f, GameLanguageManager.GetStringById(LoadingTexts.LeavingArea));
        },
        ["raid"] = static () =>
        {
            SaveDataManager.GetProfile().userMissionData[Mission] = MissionRules.ThreeStars;
            InventoryDataManager.AddItemToInventory(MissionRules.RaidTicket, 1);
            Raid();
        },
        ["raid-refused"] = Raid,
        ["wait"] = static () => UILoadingManager.instance!.EnableLoadingMini(false),
    };

    /// <summary>Whether there is a preview of this name.</summary>
    public static bool Exists(string name) => previews.ContainsKey(name);

    /// <inheritdoc/>
    protected override void OnStart()
    {
        if (!SaveDataManager.HasProfile)
        {
            var profile = EndGameProfile.Create(60);
            (profile.userCoin, profile.userGem, profile.playerEnergy) = (48_210, 1_340, 7);
            profile.userMissionData[Mission] = 2;
            SaveDataManager.SetProfile(profile);
        }
        StartRoutine(Begin());
    }

    private IEnumerator<Wait> Begin()
    {
        yield return Wait.Until(static () => BattleManager.instance is { player: not null, enemys.Count: > 9 });
        World.Current.Add(new SceneObject("Mission") { Components = [new SampleMission()] });
        BattleManager.instance!.missionId = Mission;
        BattleQuestCounterManager.instance.Clear();
        BattleBase.rewardItems.AddRange([8101, 8101, 11105]);
        UIMissionObjectiveInGame.instance!.FillAllObjective();
        yield return Wait.Seconds(0.5f);
        previews[name]();
    }

    private static MissionResult Won()
    {
        BattleQuestCounterManager.instance.AddCounter(QuestCounterType.KillEnemy_5, 14);
        BattleQuestCounterManager.instance.RefreshHighestDamage(1284);
        BattleQuestCounterManager.instance.AddCounter(QuestCounterType.Suffer_Hit_Time, 6);
        return new(Coins: 0, [.. sampleLoot.Select(StaticWeaponData.instance.CloneItem).OfType<GameItem>()], StarReward: -25);
    }

    private sealed class SampleMission : BattleBase
    {
        public override QuestType questType => QuestType.Kill;

        public override IEnumerator<Wait> InitMission()
        {
            yield break;
        }

        public override void RefreshMissionProgress(QuestType in_type, int in_value) { }

        protected override void CheckMissionResult() { }
    }

    private static void Raid()
    {
        UILoadingManager.instance!.EnableLoadingMini(false);
        MessageMissionHandler.onRaidReplyHandler = static raid => UIItemInfoBox.ShowMultipleLootWithItem(raid.Loot);
        MessageMissionHandler.SendRaidMission(Mission);
    }
}
