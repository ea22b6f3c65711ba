using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>A weapon trail that spans from hilt to tip, both in the object's local space.</summary>
public sealed class Trail : Behaviour
{
    /// <summary>Where the edge begins.</summary>
    public Vector3 Hilt { get; set; }

    /// <summary>Where it ends.</summary>
    public Vector3 Tip { get; set; }

    public Colour Colour { get; set; } = Colour.Hex(0xBFE3FF);

    /// <summary>Seconds until its tail is gone.</summary>
    public float Seconds { get; set; } = 0.16f;

    /// <summary>Whether it emits now; existing segments fade by themselves.</summary>
    public bool IsDrawing { get; set; }

    internal List<(float Time, Vector3 Hilt, Vector3 Tip)> Path { get; } = new(32);

    /// <inheritdoc/>
    protected internal override void OnEnable()
    {
        Path.Clear();
        if (!World.Current.Stage.Trails.Contains(this))
            World.Current.Stage.Trails.Add(this);
    }

    /// <summary>Its tail still fades.</summary>
    protected internal override void OnDisable() => IsDrawing = false;

    /// <summary>The time of the last tick, in the path's time base.</summary>
    internal static float Now => Clock.Ticks % 1_000_000 * Clock.Delta;

    internal void Step()
    {
        var now = Now;
        while (Path.Count > 0 && (now - Path[0].Time > Seconds || now < Path[0].Time))
            Path.RemoveAt(0);
        if (IsDrawing)
            Path.Add((now, Owner.ToWorld(Hilt), Owner.ToWorld(Tip)));
    }
}
