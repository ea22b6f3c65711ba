namespace GreyBastion.Tests;

public sealed class FrameSyncTests
{
    [Fact]
    public void While_frame_sync_is_on_the_stick_is_logged_and_moves_nobody()
    {
        using var arena = new PlayerArena();
        arena.World.Add(new SceneObject("Tools") { Components = [new FrameManager()] });
        foreach (
            var (keys, number) in new (Key[], int)[] { ([Key.W], 0), ([Key.D], 45), ([Key.S], 90), ([Key.A], 135), ([Key.W, Key.A], 157) }
        )
        {
            foreach (var key in keys)
                arena.Input.Press(key);
            arena.Run(0.2f);
            Assert.Equal(number, FrameManager.RotateWithView());
            foreach (var key in keys)
                arena.Input.Release(key);
        }
        arena.Run(1);

        arena.Tap(Key.F9);
        var place = arena.Player.Owner.Position;
        arena.Input.Press(Key.D);
        arena.Run(1);
        Assert.True(Vector3.Distance(place, arena.Player.Owner.Position) < 0.05f, "He walked off");
        Assert.Equal(1, Debug.Lines.Count(static line => line.Contains("Sending direction 45")));

        arena.Tap(Key.F10);
        arena.Run(1);
        Assert.True(Vector3.Distance(place, arena.Player.Owner.Position) > 1, "He stood still");
    }

    [Fact]
    public void Coming_home_ends_frame_sync()
    {
        using var session = new Session(missionId: 100101);
        session.Until(static () => BattleBase.instance is { onMission: true });
        FrameManager.byFrame = true;
        BattleManager.instance!.GiveUpMission();
        session.Until(static () => !FrameManager.byFrame);
    }
}
