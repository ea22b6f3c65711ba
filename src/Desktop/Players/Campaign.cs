namespace GreyBastion.Desktop;

/// <summary>
/// Climbs the whole tower with one profile, from its first mission on. Between missions it claims and spends what it has, and when the
/// energy is used up it comes back the next day.
/// </summary>
public sealed class Campaign : IDisposable
{
    private const float MostSeconds = 600,
        LoadSeconds = 60,
        LootSeconds = 9;
    private const int MostAttempts = 40,
        AttemptsPerDay = 3;

    /// <summary>What a played mission brings on average: the coins in enemy drops, and the experience in kills.</summary>
    private const int TypicalKills = 5,
        CoinsInDrops = 18,
        ExperienceInKills = 9;

    private readonly HeadlessHost host;
    private readonly Bot bot = new() { IsEnabled = false };
    private readonly DateTime start;
    private readonly bool playsFights;

    /// <param name="profile">The player, usually a new one.</param>
    /// <param name="playsFights">Whether the bot plays every fight; if not, each is settled by the report of a typical win.</param>
    public Campaign(UserProfile profile, bool playsFights)
    {
        this.playsFights = playsFights;
        host = new HeadlessHost(() => GameLauncher.Start(MapManager.Hub, profile));
        host.World.Add(new SceneObject("Bot") { SurvivesScenes = true, Components = [bot] });
        host.RunUntil(static () => IsInHub, LoadSeconds);
        start = Clock.UtcNow;
    }

    /// <summary>The days since the first mission, from 1.</summary>
    public int Day => (Clock.UtcNow - start).Days + 1;

    /// <summary>The next mission of the tower.</summary>
    public static MapMission Next => TowerProgress.Next(Profile);

    private static UserProfile Profile => SaveDataManager.GetProfile();

    private static bool IsInHub => MapManager.IsInHub && !MapManager.onLoading && BattleManager.instance?.player != null;

    /// <summary>Wins the next mission, however many attempts and days it takes; null when it can't be won.</summary>
    public MissionRecord? WinNext()
    {
        var (mission, bossSeconds) = (Next, 0f);
        for (var attempt = 1; attempt <= MostAttempts; attempt++)
        {
            Prepare();
            WaitForEnergy(mission);
            var seconds = 0f;
            var isWon = playsFights ? Fight(mission, out seconds) : Settle(mission);
            bossSeconds = seconds;
            if (isWon)
                return new(mission, Day, attempt - 1, bossSeconds);
            if (attempt % AttemptsPerDay == 0)
                Wait(TimeSpan.FromDays(1));
        }
        return null;
    }

    /// <summary>Claims and spends everything, and closes what popped up.</summary>
    public void Prepare()
    {
        Claims.ClaimAll();
        host.RunUntil(static () => !MessageManager.inst.IsRequesting, 5);
        host.Run(0.1f);
        Spending.SpendAll();
        CloseAll();
    }

    /// <inheritdoc/>
    public void Dispose()
    {
        host.World.Quit();
        host.Dispose();
    }

    private void WaitForEnergy(MapMission mission)
    {
        EnergyManager.RestoreProfileEnergy(Profile);
        while (MissionRules.EnergyOf(mission).Shortfall(Profile) > 0)
        {
            Wait(TimeSpan.FromDays(1));
            EnergyManager.RestoreProfileEnergy(Profile);
        }
    }

    private void Wait(TimeSpan time)
    {
        VL_TimeUtils.Set(VL_TimeUtils.Now + time);
        host.World.Time = new ShiftedClock(host.World.Time, time);
        host.Run(0.1f);
        Prepare();
    }

    private void CloseAll()
    {
        for (var presses = 0; presses < 40 && PageStack.Top is not ScenePage; presses++)
            Press(Key.Escape, 0.4f);
    }

    private void Press(Key key, float pause)
    {
        host.World.Input.Tap(key);
        host.Run(pause);
    }

    /// <summary>Lets the bot play a mission, and goes home.</summary>
    private bool Fight(MapMission mission, out float bossSeconds)
    {
        var seconds = 0f;
        BattleManager.TryStartMission(mission);
        host.RunUntil(static () => !MapManager.onLoading && BattleBase.instance is { onMission: true }, LoadSeconds);
        bot.IsEnabled = true;
        host.RunUntil(
            () =>
            {
                if (BossGameAreaManager.instance is { hasInit: true } && !Cutscene.IsPlaying)
                    seconds += Clock.Delta;
                return BattleBase.instance is not { isFinishedMission: false } || UIDeadHandler.instance != null;
            },
            MostSeconds
        );
        bossSeconds = seconds;
        var isWon = BattleBase.instance is { isFinishedMission: true };
        if (isWon)
        {
            host.RunUntil(
                static () => BattleManager.instance!.dropItems.All(static drop => drop.IsDestroyed || drop.isPicked),
                LootSeconds
            );
            bot.IsEnabled = false;
            BattleBase.instance!.ExitMissionButton();
            for (var presses = 0; presses < 40 && UIRandomLoot.instance == null; presses++)
                Press(Key.Escape, 0.5f);
            host.Run(0.5f);
            Press(Key.Enter, 3);
        }
        bot.IsEnabled = false;
        BattleManager.instance!.GiveUpMission();
        host.RunUntil(static () => IsInHub, LoadSeconds);
        return isWon;
    }

    /// <summary>Reports what an ordinary win brings, without the fight.</summary>
    private static bool Settle(MapMission mission)
    {
        var (isBoss, warrior) = (mission.missionType == QuestType.KillBoss, StaticHelper.GetCurrentWarrior());
        BattleManager.TryStartMission(mission, static () => { });
        StaticMissionLoot.PrepareMissionLoot(mission.missionId);
        MissionItemGenerator.InitCountMap();
        var loot = Enumerable
            .Repeat(RoleType.Enemy_Normal, TypicalKills)
            .Where(role => MissionItemGenerator.DetermineHasDropItem(role, mission, bonus: 0))
            .Concat(isBoss ? [RoleType.Enemy_Boss] : [])
            .Select(role => MissionItemGenerator.GenerateGear(role, mission.missionId))
            .OfType<GameItem>()
            .Select(static item => item.itemId);
        var experience =
            FormulaManagerNew.CalculateExperienceByKilledEnemy(mission.missionId, Profile) * (isBoss ? 2 : 1) * ExperienceInKills;
        MessageMissionHandler.SendMissionComplete(
            mission.missionId,
            mission.roomId,
            FormulaManagerNew.CalculateDropCoinByMissionEnemy(mission) * CoinsInDrops,
            experience,
            experience,
            loot,
            new(Score: 1 + mission.sessionId % 3, HeldItem: -1, TypicalKills, isBoss ? 1 : 0, Boxes: 1)
        );
        MessageMissionHandler.Send3On1Draw(mission.missionId, 1);
        return true;
    }
}
