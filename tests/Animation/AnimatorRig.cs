namespace GreyBastion.Tests;

/// <summary>An animator with a small state machine in its own world, which records its clip events.</summary>
internal sealed class AnimatorRig : IDisposable
{
    private readonly World world = new();

    public AnimatorRig(StateMachine machine)
    {
        Animator = new Animator(machine);
        world.Add(new SceneObject("Puppet") { Components = [Animator, Events] });
    }

    public Animator Animator { get; }

    public Listener Events { get; } = new();

    public static Clip Clip(string name, float length = 0.5f, bool loops = false, params ClipEvent[] events) =>
        new(name, length, static () => new ClipFrames([new Pose(Humanoid.Count)])) { Loops = loops, Events = events };

    public void Tick(int times = 1)
    {
        while (times-- > 0)
            world.Tick();
    }

    public void Dispose() => world.Dispose();

    /// <summary>Has a method for each kind of argument that an event can bring.</summary>
    internal sealed class Listener : Behaviour
    {
        public List<string> Received { get; } = [];

        [On(Told.Plain)]
        public void Plain() => Received.Add("plain");

        [On(Told.Whole)]
        public void Whole(int number) => Received.Add($"whole {number}");

        [On(Told.Broken)]
        public void Broken(float number) => Received.Add($"broken {number}");

        [On(Told.Said)]
        public void Said(string text) => Received.Add($"said {text}");

        [On(Told.Fails)]
        public void Fails() => throw new InvalidOperationException("on purpose");
    }

    /// <summary>The events of the tests' clips.</summary>
    internal enum Told
    {
        Plain,
        Whole,
        Broken,
        Said,
        Fails,
        Nobody,
    }

    private sealed class OnAttribute(Told told) : ClipEventAttribute(told);
}
