namespace GreyBastion.Tests;

public class DeterminismTests
{
    [Fact]
    public void The_same_presses_always_lead_to_the_same_place()
    {
        var first = Course();

        Assert.Equal(first, Course());
        Assert.InRange(first[^1].Place.Z, 12, 30);
        Assert.Contains(first, static step => step.State == "Roll");
    }

    /// <summary>Runs, sprints, rolls aside, attacks three times and stops; sampled ten times a second.</summary>
    private static List<(Vector3 Place, float Heading, float Energy, string State)> Course()
    {
        using var arena = new PlayerArena();
        arena.Dummy(new(2, 0, 22));
        var steps = new List<(Vector3, float, float, string)>();
        foreach (
            var (at, press, isHeld) in new[]
            {
                (0, Key.W, true),
                (40, Key.LeftShift, false),
                (130, Key.D, true),
                (134, Key.Space, false),
                (150, Key.D, false),
                (200, Key.W, false),
                (210, Key.J, false),
                (225, Key.J, false),
                (250, Key.J, false),
                (400, Key.None, false),
            }
        )
        {
            while (arena.Ticks < at)
            {
                arena.Tick();
                if (arena.Ticks % 6 == 0)
                    steps.Add((arena.Player.Owner.Position, arena.Player.Owner.Heading, arena.Player.Stats.currentFP, arena.State));
            }
            if (isHeld)
                arena.Input.Press(press);
            else if (press is Key.W or Key.D)
                arena.Input.Release(press);
            else
                arena.Input.Tap(press);
        }
        return steps;
    }
}
