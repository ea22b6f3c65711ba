namespace GreyBastion.Engine;

/// <summary>Runs a game without a window, as fast as it can.</summary>
public sealed class HeadlessHost : IDisposable
{
    /// <summary>Starts a game.</summary>
    /// <param name="begin">Adds the first objects to the world.</param>
    /// <param name="folder">Where it keeps the player's files; null keeps them in memory.</param>
    /// <param name="seed">Makes every run the same; null leaves it to chance.</param>
    public HeadlessHost(Action begin, string? folder = null, int? seed = null)
    {
        World = new World(folder);
        if (seed is { } number)
            SeededRandom.Shared.Seed(number);
        begin();
    }

    /// <summary>The running game.</summary>
    public World World { get; }

    /// <summary>Runs for the given game time.</summary>
    public void Run(float seconds) => RunUntil(static () => false, seconds);

    /// <summary>Runs until a condition holds; false when it does not within the given game time.</summary>
    public bool RunUntil(Func<bool> isDone, float seconds)
    {
        for (var left = (int)MathF.Round(seconds * Clock.Rate); left > 0 && !World.IsQuitting; left--)
        {
            if (isDone())
                return true;
            World.Tick();
        }
        return isDone();
    }

    /// <inheritdoc/>
    public void Dispose() => World.Dispose();
}
