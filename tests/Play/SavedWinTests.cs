/*
 * Wins battles of many kinds and compares the saves written on the way home. Each test brings a
 * session to a fight and hands it to AssertNothingIsLost, which drops loot, forces the win and
 * collects a copy of the save folder whenever the save changes. WorthOf then loads each copy in a
 * host of its own and describes it as text, which must equal that of the last copy. This happens
 * only after the session is closed, since both games would use the same static state.
 */
using GreyBastion.Desktop;

namespace GreyBastion.Tests;

/// <summary>From the last blow until the player is home, every save on disk is worth as much as what he brings home.</summary>
public sealed class SavedWinTests : IDisposable
{
    private const int LastBoss = 101505,
        TankFilm = 100503,
        EscortFilm = 100803,
        HardMission = 110101,
        OpensHardMode = 100305;

    /// <summary>A sword, a helmet, a card and a stone.</summary>
    private static readonly int[] finds = [11105, 14005, 24001, 8101];

    private readonly string folder = Directory.CreateTempSubdirectory("GreyBastion").FullName;

    /// <summary>One mission of each kind, and those that end with a film of their own.</summary>
    public static TheoryData<int> Missions =>
        [
            .. StaticMapMissionData
                .mapMission.Values.DistinctBy(static mission => mission.missionType)
                .Select(static mission => mission.missionId)
                .Union([HardMission, TankFilm, EscortFilm, LastBoss, .. Enumerable.Range(StaticMapMissionData.SIDEQUEST_PREFIX + 1, 5)]),
        ];

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [MemberData(nameof(Missions))]
    public void A_mission(int mission)
    {
        // Side quests get no profile here, and the next line then does nothing for them.
        var profile = mission < StaticMapMissionData.SIDEQUEST_PREFIX ? ProgressedProfile.Before(mission) : null;
        profile?.userMissionData[OpensHardMode] = 1;
        using var session = new Session(folder, mission, profile);
        session.Until(static () => BattleBase.instance is { onMission: true });
        AssertNothingIsLost(session);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(6)]
    public void A_run_through_the_dark_zone(int area)
    {
        // Both values must be set before the session starts, so that the player already stands at
        // this area when the run is sent off.
        var profile = ProgressedProfile.Before(101405);
        (profile.userIntroStep, profile.adventureLastArea) = (DarkZoneArea.Of(area)!.Step, area);
        using var session = new Session(folder, profile: profile);
        MessageAdventureHandler.SendAdventureStart(area);
        session.Until(static () => !MapManager.onLoading && BattleBase.instance is BattleAdventureModeHandler { onMission: true });
        DarkZoneRun.current.GoNextAdventureArea();
        session.Until(static () => BattleBase.instance is BattleAdventureBossModeHandler { onMission: true });
        // Puts the player where the boss appears, which starts the film. The check thus begins in
        // the middle of a cut-scene, and Strike has to skip it.
        Session.Player.Owner.Position = MissionRoom.instance!.bossSpawnPoint.Position;
        session.Until(static () => Cutscene.IsPlaying);
        AssertNothingIsLost(session);
    }

    [Theory]
    [InlineData(300101)]
    [InlineData(500001)]
    [InlineData(500002)]
    public void An_arena(int room)
    {
        using var session = new Session(folder, room, ProgressedProfile.Before(101405));
        session.Until(static () => BattleBase.instance is { onMission: true });
        AssertNothingIsLost(session);
    }

    [Fact]
    public void An_invasion()
    {
        using var session = new Session(folder, profile: SampleProfiles.Rich());
        new UIInvasionBasement().Open();
        session.Press("Defend");
        session.Press("Start");
        session.Run(1);
        // The win is called directly, so here the finds are dropped after WinNow and not before a
        // last blow.
        BattleBase.instance!.WinNow();
        AssertNothingIsLost(session);
    }

    private static BattleManager Battle => BattleManager.instance!;

    private void AssertNothingIsLost(Session session)
    {
        // Gives each battle known loot at the player's feet, so that a save which forgets what was
        // found differs from the last one.
        foreach (var item in finds)
            Battle.DropItem(StaticWeaponData.instance.CloneItem(item)!, Session.Player.Owner.Position);
        // The condition strikes each time it is checked, because one blow may not be enough when
        // more enemies or a further stage follow.
        session.Until(
            static () =>
            {
                Strike();
                return BattleBase.instance!.IsWon;
            },
            120
        );
        var saves = new List<Dictionary<string, byte[]>>();
        // Each pass saves first and acts later: GoOn comes only every fifth pass, so films and
        // pages have time to appear and to write their own saves. At pass 120 the test fails with
        // the words on the screen.
        for (var second = 1; !MapManager.IsAtHome || MapManager.onLoading; second++)
        {
            Assert.True(second < 120, string.Join(" | ", session.Screen.Words));
            // The first pass is short, to catch a save written right after the win.
            session.Run(second == 1 ? 0.2f : 1);
            KeepSave(saves);
            if (second % 5 == 0)
                GoOn(session);
        }
        // Closing may write a last save, so it comes before the final KeepSave. The caller's using
        // disposes the session a second time.
        session.Dispose();
        KeepSave(saves);
        var worth = saves.ConvertAll(WorthOf);
        // The last save is the measure. If he comes home with 500 coins but the save after the win
        // holds 300, that earlier save fails.
        Assert.All(worth, save => Assert.Equal(worth[^1], save));
    }

    /// <summary>The shortest way to win.</summary>
    private static void Strike()
    {
        Session.Player.Action.isInvincible = true;
        Cutscene.SkipAll();
        // Each case meets the goal of its kind of battle and then goes on to kill the enemies.
        // Kinds without a case need only the killing.
        switch (BattleBase.instance)
        {
            case BattleTreasureBoxModeHandler:
                // Works on a copy of the list, since opening a chest may change the original. The
                // protected objects below are copied for the same reason.
                Battle.treasureBoxItems.ToList().ForEach(static chest => chest.OpenButton());
                break;
            case BattleLessonModeHandler lesson:
                lesson.RefreshMissionProgress(lesson.questType, 1);
                break;
            case BattleDeathRunModeHandler:
                Session.Player.Owner.Position = MissionRoom.instance!.exitPoint.Position;
                break;
            case BattleKillBossModeHandler:
                BossGameAreaManager.instance!.TriggerBossFight();
                break;
            case BattleDestroyItemModeHandler:
                foreach (var item in Battle.protectedObjects.OfType<DestroyItemDetectorHandler>().ToArray())
                    item.GetHit(null, item.Owner.Position, new DamageInfo(1_000_000, DamageType.Normal));
                break;
            case BattleKillFruitModeHandler:
                // Each that is smashed would bring more.
                return;
        }
        NewTester.KillEnemies();
    }

    /// <summary>Skips a film, leaves the mission or closes the page on top.</summary>
    private static void GoOn(Session session)
    {
        // Takes one step per call, special cases first. The question about the bonus item and the
        // random loot must be tested before the general page branch, which would only press
        // Escape.
        if (Cutscene.IsPlaying)
            Cutscene.SkipAll();
        else if (session.Screen.Words.Contains("Leave the bonus item behind?"))
            session.Press("Yes");
        else if (UIRandomLoot.instance != null)
            Battle.GiveUpMission();
        else if (PageStack.Top != null)
            session.Screen.Tap(Key.Escape);
        else
            BattleBase.instance?.ExitMissionButton();
    }

    private void KeepSave(List<Dictionary<string, byte[]>> saves)
    {
        var save = Directory.GetFiles(folder).ToDictionary(static file => Path.GetFileName(file), File.ReadAllBytes);
        // Only a change in savedGames against the latest copy adds an entry, but the entry holds
        // all files of the folder. The first copy is taken without comparing.
        if (saves.Count == 0 || !saves[^1]["savedGames"].SequenceEqual(save["savedGames"]))
            saves.Add(save);
    }

    /// <summary>What a player owns who starts the game with this save.</summary>
    private static string WorthOf(Dictionary<string, byte[]> save)
    {
        // Each save gets a fresh folder, so nothing that one start writes can reach the next.
        var copy = Directory.CreateTempSubdirectory("GreyBastion").FullName;
        foreach (var (file, content) in save)
            File.WriteAllBytes(Path.Combine(copy, file), content);
        using (
            var host = new HeadlessHost(
                static () =>
                {
                    GameStartUpManager.StartOnce();
                    GameStartUpManager.instance!.StartRoutine(GameStartUpManager.LogIn());
                },
                copy
            )
        )
        {
            // The login routine runs over several ticks, so the profile is read only after it has
            // had time to finish.
            host.Run(3);
            var (profile, warrior) = (SaveDataManager.GetProfile(), StaticHelper.GetCurrentWarrior());
            // Applies level-ups that are still due, so a save with the experience but not yet the
            // level is worth the same as a later one.
            GameUpgradeCenter.ApplyLevelUps(profile, warrior, null);
            // Worn and carried items go into one sorted list, so moving an item between slots
            // makes no difference, while a lost item or a changed count does.
            var items = warrior
                .warriorGearSlot.Values.Concat(warrior.warriorItemSlot.Values)
                .Select(static item => $"{item.itemId}×{item.carryNumber}")
                .Concat(warrior.skillCard.Select(static card => $"{card.Key}+{card.Value.cardPiece}"))
                .Order();
            // Missions are compared by number only, not by the values stored for them.
            return $"{profile.userCoin} coins, {profile.userGem} gems, level {warrior.warriorLv}, {profile.userExp} exp, "
                + $"{profile.totalGameWin} wins, {profile.userMissionData.Count} missions, {string.Join(' ', items)}";
        }
    }
}
