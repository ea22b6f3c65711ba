namespace GreyBastion.Art;

/// <summary>Turns a flow of stances into the frames of a clip.</summary>
public static class Baking
{
    // Loops that last are slow, and need fewer frames.
    private static float Rate(float length, bool loops) => loops && length > 1.5f ? 20 : 60;

    /// <summary>A clip whose stance at each moment comes from a function; it is asked when the clip is first played.</summary>
    public static Clip Clip(string name, float length, bool loops, ClipEvent[] events, Held right, Held left, Func<Func<float, Stance>> write, float blade = 0.8f) =>
        new(name, length, () => Frames(length, loops, new StanceSolver(right, left, blade), write())) { Loops = loops, Events = events };

    private static ClipFrames Frames(float length, bool loops, StanceSolver solver, Func<float, Stance> at)
    {
        var count = Math.Max(1, (int)MathF.Round(length * Rate(length, loops) / 2)) * 2 + 1;
        var stances = new Stance[count];
        for (var i = 0; i < count; i++)
            stances[i] = at(length * i / (count - 1));
        var travels = Array.ConvertAll(stances, static stance => new Travel(new(stance.Travel.X, 0, stance.Travel.Y)));
        for (var i = 0; i < count; i++)
            stances[i] = stances[i].Moved(-stances[i].Travel.Y, -stances[i].Travel.X);
        return new ClipFrames(solver.Solve(stances, loops), travels);
    }
}
