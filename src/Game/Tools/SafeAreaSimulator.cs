namespace GreyBastion.Game;

/// <summary>Lays the interface out as for a screen with a notch or round corners; each press of F7 takes the next one.</summary>
public sealed class SafeAreaSimulator : Behaviour
{
    private const Key NextKey = Key.F7;

    /// <summary>Unsafe margins as shares of the screen's width and height.</summary>
    public static IReadOnlyList<Edges> Sims { get; } =
    [default, new(0.054f, 0, 0.054f, 0.056f), new(0.049f, 0, 0.049f, 0.051f), new(0.058f, 0, 0, 0), new(0, 0, 0.058f, 0)];

    /// <summary>The index of the simulated screen.</summary>
    public int SimIdx { get; private set; }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (!World.Current.Input.WasPressed(NextKey))
            return;
        SimIdx = (SimIdx + 1) % Sims.Count;
        var (shares, screen) = (Sims[SimIdx], World.Current.Stage.ScreenSize);
        World.Current.Interface.SafeMargins = new(
            shares.Left * screen.X,
            shares.Top * screen.Y,
            shares.Right * screen.X,
            shares.Bottom * screen.Y
        );
    }
}
