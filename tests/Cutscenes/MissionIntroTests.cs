using GreyBastion.Desktop;

namespace GreyBastion.Tests;

public class MissionIntroTests
{
    [Theory]
    [InlineData(100104, 6, false)]
    [InlineData(100203, 11, false)]
    [InlineData(100203, 0, true)]
    [InlineData(100205, 0, false)]
    [InlineData(101203, 4, false)]
    [InlineData(900002, 6, false)]
    public void The_mission_starts_after_its_intro_has_been_read_or_skipped(int missionId, int lines, bool skips)
    {
        using var host = new HeadlessHost(() => GameLauncher.Start(missionId, ProgressedProfile.Before(missionId), showsIntros: true));
        Assert.True(host.RunUntil(static () => Cutscene.IsPlaying, 30));
        var (health, read) = (BattleManager.instance!.player!.Stats.currentHp, new HashSet<string>());
        for (var second = 0; second < 40 && Cutscene.IsPlaying; second++)
        {
            Assert.False(BattleBase.instance!.onMission);

            host.Run(0.6f);
            if (UISpeechManager.instance!.IsTalking && !skips)
                read.Add(string.Concat(new Screen(host.World).Words));
            host.World.Input.Tap(skips ? Key.Escape : Key.Enter);
            host.Run(0.2f);
            // Once more, in a hurry, which mustn't open the menu.
            if (skips)
                host.World.Input.Tap(Key.Escape);
            host.Run(0.2f);
        }
        Assert.Equal(lines, read.Count);
        FirstPistol.Lying?.PickUp();
        Assert.True(BattleBase.instance!.onMission && InterfaceManager.instance!.IsInControl);
        Assert.Same(v3rdPersonCamera.instance!.myCamera, Camera.Main);
        Assert.Equal(health, BattleManager.instance.player.Stats.currentHp);
    }

    [Fact]
    public void The_first_defend_mission_waits_for_the_pistol_and_gives_it_once()
    {
        const int pistol = 11004;
        using var host = new HeadlessHost(() => GameLauncher.Start(100104, ProgressedProfile.Before(100104), showsIntros: true));
        var warrior = StaticHelper.GetCurrentWarrior();
        Assert.True(host.RunUntil(static () => Cutscene.IsPlaying, 30));
        SkipIntro();
        host.Run(5);
        Assert.False(BattleBase.instance!.onMission);

        BattleManager.instance!.Owner.Attach(new Bot());
        Assert.True(host.RunUntil(static () => BattleBase.instance!.onMission, 20));
        var owned = warrior.warriorGearSlot[warrior.warriorWeaponSlot[1]];
        Assert.Equal((pistol, 12), (owned.itemId, owned.itemMainLevel));
        Assert.True(owned.maxLevelCap > owned.itemMainLevel);
        Assert.Equal(pistol, Session.Player.Stats.weaponList[1].itemId);

        MapManager.TeleportFloor(BattleManager.instance!.Mission!.roomId);
        Assert.True(host.RunUntil(static () => !MapManager.onLoading && Cutscene.IsPlaying, 30));
        SkipIntro();
        Assert.True(BattleBase.instance!.onMission);
        Assert.Single(warrior.warriorGearSlot.Values, static item => item.itemId == pistol);

        void SkipIntro() =>
            host.RunUntil(
                static () =>
                {
                    Cutscene.SkipAll();
                    return !Cutscene.IsPlaying;
                },
                10
            );
    }
}
