using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>A flat picture in the world: a card on a table, a sign, the icon over a find. It faces along its object's -z, towards who stands before it.</summary>
public sealed class Board : Behaviour
{
    /// <summary>What it shows.</summary>
    public Picture? Picture { get; set; }

    /// <summary>Metres across and up.</summary>
    public Vector2 Size { get; set; } = Vector2.One;

    /// <summary>Multiplies its colours.</summary>
    public Colour Tint { get; set; } = Colour.White;

    /// <summary>Whether it always turns to the camera.</summary>
    public bool FacesCamera { get; set; }

    /// <summary>Whether it shines by itself instead of being lit by the room.</summary>
    public bool IsLight { get; set; } = true;

    internal Moving Pose;

    /// <inheritdoc/>
    protected internal override void OnEnable()
    {
        Pose.Forget();
        World.Current.Stage.Boards.Add(this);
    }

    /// <inheritdoc/>
    protected internal override void OnDisable() => World.Current.Stage.Boards.Remove(this);
}
