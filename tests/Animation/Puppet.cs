namespace GreyBastion.Tests;

/// <summary>A body with a small state machine, in a world of its own, that writes down what its clips call.</summary>
internal sealed class Puppet : IDisposable
{
    private readonly World world = new();

    public Puppet(StateMachine machine)
    {
        Animator = new Animator(machine);
        world.Add(new SceneObject("Puppet") { Components = [Animator, Ears] });
    }

    public Animator Animator { get; }

    public Listener Ears { get; } = new();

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
        public List<string> Heard { get; } = [];

        public void Plain() => Heard.Add("plain");

        public void Whole(int number) => Heard.Add($"whole {number}");

        public void Broken(float number) => Heard.Add($"broken {number}");

        public void Said(string text) => Heard.Add($"said {text}");

        public void Fails() => throw new InvalidOperationException("on purpose");
    }
}
