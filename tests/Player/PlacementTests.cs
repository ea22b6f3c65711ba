using GreyBastion.Desktop;

namespace GreyBastion.Tests;

/// <summary>Wherever the player is put, the view is behind him in the same tick, and rests there.</summary>
public class PlacementTests
{
    [Fact]
    public void Somewhere_else_in_the_room()
    {
        using var arena = new PlayerArena();
        arena.Hold(Key.W, 1);
        PlayerRoot.Place(arena.Player, new(40, 0, -30), 130);
        AssertRests(arena.Run);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Behind_the_bus_in_the_street(bool skips)
    {
        using var session = new Session(missionId: MapManager.Street, profile: SampleProfiles.New());
        session.Until(static () => InterfaceManager.instance is { IsInControl: true });
        var climb = MapGroupRef.instance!.Owner.GetBelow<MapActionTrigger>()!;
        PlayerRoot.Place(Session.Player, climb.referenceClimb.Position, climb.referenceClimb.Heading);
        climb.PlayClimbOverBus();
        session.Run(1);
        if (skips)
            Cutscene.current!.Skip();
        while (Cutscene.IsPlaying)
            session.Run(Clock.Delta);
        Assert.InRange(Vector3.Distance(climb.Landing.Position, Session.Player.Owner.Position), 0, 0.2f);
        AssertRests(session.Run);
    }

    private static void AssertRests(Action<float> run)
    {
        var view = v3rdPersonCamera.instance!;
        var (behind, heading) = (view.Owner.Position - view.target!.Position, view.Heading);
        Assert.InRange(MathF.Abs(Angles.Between(heading, view.target.Heading)), 0, 15);
        run(1);
        Assert.InRange(Vector3.Distance(behind, view.Owner.Position - view.target.Position), 0, 0.3f);
        Assert.InRange(MathF.Abs(Angles.Between(heading, view.Heading)), 0, 5);
    }
}
