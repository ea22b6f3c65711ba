using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>A point light at its object.</summary>
public sealed class Lamp : Behaviour
{
    public Colour Colour { get; set; } = Colour.White;

    /// <summary>Its intensity: 1 is a ceiling lamp, 3 an explosion.</summary>
    public float Strength { get; set; } = 1;

    /// <summary>Its range in metres.</summary>
    public float Range { get; set; } = 8;

    /// <summary>How much it flickers: 0 steady, 0.1 a flame, 1 a broken tube.</summary>
    public float Flicker { get; set; }

    /// <summary>Its local offset from the object.</summary>
    public Vector3 Offset { get; set; }

    /// <summary>The middle of what is seen to shine, as a local offset: the air glows around it. Null for a light without a source.</summary>
    public Vector3? Halo { get; set; }

    /// <summary>The thing that it belongs to.</summary>
    internal MeshRenderer? Thing { get; private set; }

    /// <inheritdoc/>
    protected internal override void OnEnable()
    {
        Thing = MeshRenderer.Of(Owner);
        World.Current.Stage.Lamps.Add(this);
    }

    /// <inheritdoc/>
    protected internal override void OnDisable() => World.Current.Stage.Lamps.Remove(this);
}
