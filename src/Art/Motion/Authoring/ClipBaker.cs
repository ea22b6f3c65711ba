namespace GreyBastion.Art;

/// <summary>Bakes stances into the frames of a clip.</summary>
public static class ClipBaker
{
    // Long loops move slowly and need fewer frames.
    private static float FrameRate(float length, bool loops) => loops && length > 1.5f ? 20 : 60;

    /// <summary>A clip whose stances come from a function of time; it is baked when first played.</summary>
    public static Clip Bake(
        string name,
        float length,
        bool loops,
        ClipEvent[] events,
        HeldItem right,
        HeldItem left,
        Func<Func<float, Stance>> createSampler,
        float blade = 0.8f
    ) => new(name, length, () => BakeFrames(length, loops, new StanceSolver(right, left, blade), createSampler())) { Loops = loops, Events = events };

    private static ClipFrames BakeFrames(float length, bool loops, StanceSolver solver, Func<float, Stance> sample)
    {
        var count = Math.Max(1, (int)MathF.Round(length * FrameRate(length, loops) / 2)) * 2 + 1;
        var stances = new Stance[count];
        for (var i = 0; i < count; i++)
            stances[i] = sample(length * i / (count - 1));
        var travels = Array.ConvertAll(stances, static stance => new RootMotion(new(stance.Travel.X, 0, stance.Travel.Y)));
        for (var i = 0; i < count; i++)
            stances[i] = stances[i].Moved(-stances[i].Travel.Y, -stances[i].Travel.X);
        return new ClipFrames(solver.Solve(stances, loops), travels);
    }
}
