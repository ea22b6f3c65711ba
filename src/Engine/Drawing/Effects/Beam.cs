using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>A glowing line between two world positions: a laser, lightning, a throw's path.</summary>
public sealed class Beam : Behaviour
{
    /// <summary>Where it begins.</summary>
    public Vector3 From { get; set; }

    /// <summary>Where it ends.</summary>
    public Vector3 To { get; set; }

    public Colour Colour { get; set; } = Colour.Hex(0xFF3B30);

    /// <summary>Metres across.</summary>
    public float Width { get; set; } = 0.05f;

    /// <summary>Its random deviation from a straight line in metres; 0 for a laser.</summary>
    public float Jitter { get; set; }

    /// <inheritdoc/>
    protected internal override void OnEnable() => World.Current.Stage.Beams.Add(this);

    /// <inheritdoc/>
    protected internal override void OnDisable() => World.Current.Stage.Beams.Remove(this);
}
