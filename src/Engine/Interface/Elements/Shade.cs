namespace GreyBastion.Engine;

/// <summary>Darkens everything behind a box and keeps touches from it. A press on it may close the box.</summary>
public class Shade : Button
{
    /// <summary>Covers what it lies in.</summary>
    public Shade() => (HasFeel, CanBeChosen, Sound) = (false, false, null);

    /// <summary>What lies over the rest.</summary>
    public Colour Colour { get; set; } = Style.Shade;

    /// <inheritdoc/>
    protected override void Draw(Painter painter) => painter.Fill(new(0, 0, Size.X, Size.Y), Colour);
}
