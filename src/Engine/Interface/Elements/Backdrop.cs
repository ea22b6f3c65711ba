namespace GreyBastion.Engine;

/// <summary>A backdrop that dims and blocks everything behind a dialog. A click on it may close the dialog.</summary>
public class Backdrop : Button
{
    /// <summary>Fills its parent.</summary>
    public Backdrop() => (Bounces, IsFocusable, Sound) = (false, false, null);

    /// <summary>The colour of the backdrop.</summary>
    public Colour Colour { get; set; } = Style.Backdrop;

    /// <inheritdoc/>
    protected override void Draw(Painter painter) => painter.Fill(new(0, 0, Size.X, Size.Y), Colour);
}
