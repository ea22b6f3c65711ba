namespace GreyBastion.Engine;

/// <summary>A bar over a head: how much life is left, and what a blow just took.</summary>
public sealed class FloatingBar : Behaviour
{
    /// <summary>From 0 to 1.</summary>
    public float Fill { get; set; } = 1;

    /// <summary>The paler part that follows the fill a little later.</summary>
    public float LateFill { get; set; } = 1;

    /// <summary>The fill's colour.</summary>
    public Colour Colour { get; set; } = Colour.Hex(0xE8392F);

    /// <summary>Words above it, such as the level; empty for none.</summary>
    public string Label { get; set; } = "";

    /// <summary>The colour of those words.</summary>
    public Colour LabelColour { get; set; } = Style.Ink;

    /// <summary>A small sign beside it, such as a running buff.</summary>
    public Picture? Sign { get; set; }

    /// <summary>Metres across.</summary>
    public float Width { get; set; } = 0.9f;

    /// <summary>From 0 to 1.</summary>
    public float Opacity { get; set; } = 1;

    internal Moving Pose;

    /// <inheritdoc/>
    protected internal override void OnEnable()
    {
        Pose.Forget();
        World.Current.Stage.Bars.Add(this);
    }

    /// <inheritdoc/>
    protected internal override void OnDisable() => World.Current.Stage.Bars.Remove(this);
}
