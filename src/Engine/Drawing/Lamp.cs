using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>A light that shines in all directions from where its object stands.</summary>
public sealed class Lamp : Behaviour
{
    /// <summary>Its colour.</summary>
    public Colour Colour { get; set; } = Colour.White;

    /// <summary>How bright it is: 1 is a ceiling lamp, 3 an explosion.</summary>
    public float Strength { get; set; } = 1;

    /// <summary>Metres after which nothing is left of it.</summary>
    public float Reach { get; set; } = 8;

    /// <summary>How restless it is: 0 steady, 0.1 a flame, 1 a broken tube.</summary>
    public float Flicker { get; set; }

    /// <summary>Where it shines from, apart from its object's own place.</summary>
    public Vector3 Offset { get; set; }

    /// <inheritdoc/>
    protected internal override void OnEnable() => World.Current.Stage.Lamps.Add(this);

    /// <inheritdoc/>
    protected internal override void OnDisable() => World.Current.Stage.Lamps.Remove(this);
}
