namespace GreyBastion.Desktop;

/// <summary>
/// Climbs the whole tower with one profile, from its first mission on. Between missions it claims and spends what it has, and when the
/// energy is used up it comes back the next day.
/// </summary>
public sealed class Campaign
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
    private readonly Bot bot;
    private readonly DateTime start;
    private readonly bool playsFights;
    private readonly SpendingStyle spending;
    private float bossSeconds;
    private int bossHits;

    /// <param name="host">A running game whose player stands at home.</param>
    /// <param name="bot">Plays the fights.</param>
    /// <param name="playsFights">Whether every fight is played; if not, each is settled by the report of a typical win.</param>
    /// <param name="spending">What the player takes between missions.</param>
    public Campaign(HeadlessHost host, Bot bot, bool playsFights, SpendingStyle spending = SpendingStyle.Shops)
    {
        this.host = host;
        this.bot = bot;
        this.playsFights = playsFights;
        this.spending = spending;
        start = Clock.UtcNow;
        bot.IsEnabled = false;
        MapManager.TeleportFloor(MapManager.Hub);
        host.RunUntil(static () => IsInHub, LoadSeconds);
    }

    /// <summary>The days since the first mission, from 1.</summary>
    public int Day => (Clock.UtcNow - start).Days + 1;

    /// <summary>The next mission of the tower.</summary>
    public static MapMission Next => TowerProgress.Next(Profile);

    private static UserProfile Profile => SaveDataManager.GetProfile();

    private static bool IsInHub => MapManager.IsInHub && !MapManager.onLoading && BattleManager.instance?.player != null;

    /// <summary>Wins the next mission, however many attempts and days it takes; null when it can't be won.</summary>
    public MissionRecord? WinNext() => Win(Next);

    /// <inheritdoc cref="WinNext"/>
    public MissionRecord? Win(MapMission mission)
    {
        for (var losses = 0; losses < MostAttempts; losses++)
        {
            Prepare();
            if (spending == SpendingStyle.Ignores && losses >= LossStreak.NeedsAdvice)
                TakeAdvice();
            WaitForEnergy(mission);
            (bossSeconds, bossHits) = (0, 0);
            if (playsFights ? Fight(mission) : Settle(mission))
                return new(mission, Day, losses, bossSeconds, bossHits);
            if (losses % AttemptsPerDay == AttemptsPerDay - 1)
                Wait(TimeSpan.FromDays(1));
        }
        return null;
    }

    /// <summary>Begins the next day, and wins missions again that were won before.</summary>
    public void PlayDay(int missions)
    {
        Wait(TimeSpan.FromDays(1));
        foreach (
            var mission in StaticMapMissionData
                .mapMission.Values.Where(static mission => TowerProgress.ScoreOf(Profile, mission) > 0)
                .TakeLast(missions)
                .ToArray()
        )
        {
            Profile.playerEnergy = Profile.getPlayerEnergyMax();
            Settle(mission);
        }
        CloseAll();
    }

    /// <summary>Claims and spends everything, and closes what popped up.</summary>
    public void Prepare()
    {
        if (spending != SpendingStyle.Ignores)
            Request(Claims.ClaimAll);
        if (spending == SpendingStyle.Shops)
            Request(GemShopping.Buy);
        Spending.SpendAll(takesOffers: spending != SpendingStyle.Ignores);
        CloseAll();
    }

    /// <summary>Does what the defeat screen advises: takes the free gear, buys some for gems, and raises it.</summary>
    public void TakeAdvice()
    {
        Request(Claims.TakeFreeGear);
        Request(Claims.TakeFreeGear);
        Request(GemShopping.Buy);
        Spending.SpendAll();
        CloseAll();
    }

    /// <summary>Takes a bar, then the day's rewarded ads, and sleeps when all are used up.</summary>
    private void WaitForEnergy(MapMission mission)
    {
        EnergyManager.RestoreProfileEnergy(Profile);
        while (MissionRules.EnergyOf(mission).Shortfall(Profile) > 0)
        {
            if (InventoryUseManager.HandleUseItemRequest(StaticWeaponData.ENERGY_BAR, 1, out _) == null)
                continue;
            if (StaminaAdvScript.ViewsLeft > 0)
                Request(static () => MessageManager.GetData(ActionType.AdvertRecover));
            else
                Wait(TimeSpan.FromDays(1));
        }
    }

    private void Request(Action send)
    {
        send();
        host.RunUntil(static () => !MessageManager.inst.IsRequesting, 5);
        host.Run(0.1f);
    }

    private void Wait(TimeSpan time)
    {
        VL_TimeUtils.Set(VL_TimeUtils.Now + time);
        host.World.Time = new ShiftedClock(host.World.Time, time);
        host.Run(0.1f);
        EnergyManager.RestoreProfileEnergy(Profile);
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
    private bool Fight(MapMission mission)
    {
        BattleManager.TryStartMission(mission);
        host.RunUntil(static () => !MapManager.onLoading && BattleBase.instance is { onMission: true }, LoadSeconds);
        bot.IsEnabled = true;
        host.RunUntil(
            () =>
            {
                if (BossGameAreaManager.instance is { hasInit: true } && !Cutscene.IsPlaying)
                    WatchBoss();
                return BattleBase.instance is not { isFinishedMission: false } || UIDeadHandler.instance != null;
            },
            MostSeconds
        );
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

    private void WatchBoss()
    {
        bossSeconds += Clock.Delta;
        if (bossHits == 0 && BattleManager.instance!.enemys.Find(static enemy => enemy.roleType == RoleType.Enemy_Boss) is { } boss)
            bossHits = (int)(
                boss.Stats.MaxHp
                / FormulaManager.CalculateRealDamage(BattleManager.instance.player!.Stats, boss.Stats, SkillTreeType.None).damage
            );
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
            .ToArray();
        var experience =
            FormulaManagerNew.CalculateExperienceByKilledEnemy(mission.missionId, Profile) * (isBoss ? 2 : 1) * ExperienceInKills;
        GameMissionManager.CompleteMission(
            new(mission.missionId)
            {
                Score = 1 + mission.sessionId % 3,
                Coins = FormulaManagerNew.CalculateDropCoinByMissionEnemy(mission) * CoinsInDrops,
                Experience = experience,
                Loot = [.. loot.Select(static item => item.itemId)],
                Stars = loot.Where(static item => item.quality > 0).ToDictionary(static item => item.itemId, static item => item.quality),
                Kills = TypicalKills,
                Bosses = isBoss ? 1 : 0,
                Boxes = 1,
            }
        );
        GameMissionManager.OpenVictoryBox(mission.missionId, 1);
        return true;
    }
}
