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
            host.Run(0.4f);
        }
        Assert.Equal(lines, read.Count);
        Assert.True(BattleBase.instance!.onMission && InterfaceManager.instance!.IsInControl);
        Assert.Same(v3rdPersonCamera.instance!.myCamera, Camera.Main);
        Assert.Equal(health, BattleManager.instance.player.Stats.currentHp);
    }
}
