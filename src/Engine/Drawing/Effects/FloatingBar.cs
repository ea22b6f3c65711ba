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

    internal InterpolatedPose Pose;

    /// <inheritdoc/>
    protected internal override void OnEnable()
    {
        Pose.Reset();
        World.Current.Stage.Bars.Add(this);
    }

    /// <inheritdoc/>
    protected internal override void OnDisable() => World.Current.Stage.Bars.Remove(this);
}
