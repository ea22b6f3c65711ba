using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>A flat picture in the world, such as a screen. It shines by itself, and faces along its object's -z.</summary>
public sealed class Billboard : Behaviour
{
    /// <summary>What it shows.</summary>
    public Picture? Picture { get; set; }

    /// <summary>Width and height in metres.</summary>
    public Vector2 Size { get; set; } = Vector2.One;

    /// <summary>Multiplies its colours.</summary>
    public Colour Tint { get; set; } = Colour.White;

    /// <summary>Whether it always turns to the camera.</summary>
    public bool FacesCamera { get; set; }

    internal InterpolatedPose Pose;

    /// <inheritdoc/>
    protected internal override void OnEnable()
    {
        Pose.Reset(Owner.WorldMatrix);
        World.Current.Stage.Billboards.Add(this);
    }

    /// <inheritdoc/>
    protected internal override void OnDisable() => World.Current.Stage.Billboards.Remove(this);
}
