using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>A health bar above a head that also shows the damage just taken.</summary>
public sealed class FloatingBar : Behaviour
{
    /// <summary>From 0 to 1.</summary>
    public float Fill { get; set; } = 1;

    /// <summary>The pale trailing fill that shows recent damage.</summary>
    public float LateFill { get; set; } = 1;

    /// <summary>The fill's colour.</summary>
    public Colour Colour { get; set; } = Colour.Hex(0xE8392F);

    /// <summary>Whether it belongs to a friend, whose bar has a light frame: not everybody can tell green from red.</summary>
    public bool IsFriend { get; set; }

    /// <summary>The text above it, such as the level; empty for none.</summary>
    public string Label { get; set; } = "";

    /// <summary>The label's colour.</summary>
    public Colour LabelColour { get; set; } = Style.TextColour;

    /// <summary>A small icon beside it, such as an active buff.</summary>
    public Picture? Icon { get; set; }

    /// <summary>Metres across.</summary>
    public float Width { get; set; } = 0.9f;

    /// <summary>From 0 to 1.</summary>
    public float Opacity { get; set; } = 1;

    /// <summary>Whether it goes before all others where they would overlap.</summary>
    public bool IsFocused { get; set; }

    internal InterpolatedPose Pose;

    // Where it is on the canvas, and how much of it and its name shows between the others.
    internal Vector2 Place;

    internal Vector2 Shift { get; set; }

    internal bool IsInView { get; set; }

    internal float Zoom { get; set; }

    internal float Rank { get; set; }

    internal float Presence { get; set; }

    internal float NamePresence { get; set; }

    /// <inheritdoc/>
    protected internal override void OnEnable()
    {
        Pose.Reset(Owner.WorldMatrix);
        (Presence, NamePresence, Shift) = (0, 0, default);
        World.Current.Stage.Bars.Add(this);
    }

    /// <inheritdoc/>
    protected internal override void OnDisable() => World.Current.Stage.Bars.Remove(this);
}
