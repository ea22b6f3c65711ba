using GreyBastion.Desktop;

namespace GreyBastion.Tests;

/// <summary>Each page after a mission leads to the next, with any input device.</summary>
public sealed class MissionFlowTests
{
    private const int First = 100101,
        Second = 100102;

    [Fact]
    public void A_player_dies_tries_again_wins_opens_a_box_goes_on_and_goes_home()
    {
        using var host = new HeadlessHost(static () => GameLauncher.Start(First));
        var screen = new Screen(host.World);
        Until(() => IsFighting(First), "the mission");
        screen.Wait(1);
        Assert.Contains("Defeat the enemies", screen.Words);
        BattleManager.instance!.player!.DirectlySetPlayerToDead();
        Until(() => screen.Words.Contains("Restart mission"), "death");
        // The buttons take no press that was still meant for the fight.
        screen.Wait(3);
        screen.Click("Restart mission");
        Until(static () => !IsFighting(First), "another start");
        Until(() => IsFighting(First), "another try");
        Assert.Equal(8, SaveDataManager.GetProfile().playerEnergy);

        Until(
            () =>
            {
                foreach (var enemy in BattleManager.instance!.enemys.ToArray())
                    if (!enemy.IsDestroyed && !enemy.IsDead())
                        enemy.DirectlyDestroyEnemy();
                return screen.Words.Contains("Victory");
            },
            "victory"
        );
        Until(
            () =>
            {
                Press();
                return screen.Words.Contains("Choose a chest");
            },
            "the boxes"
        );
        Until(
            () =>
            {
                Press();
                return screen.Words.Contains("Next mission");
            },
            "what was in the box"
        );
        Until(
            () =>
            {
                // Whoever only pressed on would be asked.
                screen.Push(-1, 0);
                screen.Push(1, 0);
                Press();
                return IsFighting(Second);
            },
            "the next mission"
        );
        Assert.Contains("Open the chests", screen.Words);

        screen.Wait(2);
        screen.Tap(Key.Escape);
        screen.Wait(0.5f);
        screen.Click("Abandon mission");
        screen.Wait(0.5f);
        screen.Click(GameLanguageManager.GetStringById(163));
        Until(static () => MapManager.IsAtHome && BattleManager.instance?.player != null, "home");
        Assert.DoesNotContain("Open the chests", screen.Words);

        void Press()
        {
            screen.Tap(Gamepad.Lower);
            screen.Wait(0.4f);
        }

        void Until(Func<bool> condition, string what) =>
            Assert.True(host.RunUntil(condition, 60), $"{what} didn't come: {string.Join(" | ", screen.Words)}");

        static bool IsFighting(int mission) => BattleBase.instance is { onMission: true } && BattleManager.instance?.missionId == mission;
    }

    [Fact]
    public void A_refused_result_is_explained_before_the_way_home()
    {
        using var session = new Session(missionId: First);
        session.Until(static () => BattleBase.instance is { onMission: true });
        BattleBase.rewardGold = 1_000_000;
        session.Until(static () =>
        {
            foreach (var enemy in BattleManager.instance!.enemys.ToArray())
                if (!enemy.IsDestroyed && !enemy.IsDead())
                    enemy.DirectlyDestroyEnemy();
            return UIActionMessageManager.instance != null;
        });
        session.Run(0.5f);
        Assert.Contains(GameLanguageManager.GetStringById(RequestTexts.ResultRefused), session.Screen.Words);
        Assert.False(MapManager.IsAtHome);

        session.Press("OK");
        session.Until(static () => MapManager.IsAtHome);
        Assert.Empty(Session.Profile.userMissionData);
    }
}
