namespace GreyBastion.Engine;

/// <summary>Fills its parent except for the screen's unsafe margins, such as a notch.</summary>
public class SafeArea : Element
{
    /// <inheritdoc/>
    protected override void ArrangeChildren()
    {
        var all = World.Current.Interface;
        var margins = all.SafeMargins;
        Padding = new(margins.Left / all.Scale, margins.Top / all.Scale, margins.Right / all.Scale, margins.Bottom / all.Scale);
        var inner = new Box(0, 0, Size.X, Size.Y).Inset(Padding);
        foreach (var child in ChildList)
            if (child is Element { IsActive: true } element)
                element.PlaceAnchored(new(inner.Left, inner.Top), new(inner.Width, inner.Height));
    }
}
