using System.Numerics;

namespace GreyBastion.Ui;

/// <summary>The icon of what something costs. It is crossed out while that is missing, as not everybody can tell red from gold.</summary>
public class CrossableIcon : Image
{
    private static readonly Colour edge = Colour.Hex(0x0A0F17);

    /// <summary>An empty one.</summary>
    public CrossableIcon() { }

    public CrossableIcon(Icon icon, Colour tint, float size)
        : base(icon, tint, size) { }

    /// <summary>Whether the player lacks what it stands for.</summary>
    public bool IsMissing { get; set; }

    /// <inheritdoc/>
    protected override void DrawOver(Painter painter)
    {
        if (!IsMissing)
            return;
        // Pictures are drawn enlarged, and the stroke isn't.
        var inset = Size * (1 - 1 / Scale) / 2;
        var (from, to) = (new Vector2(Size.X - inset.X, inset.Y), new Vector2(inset.X, Size.Y - inset.Y));
        painter.Stroke(from, to, edge, 6 / Scale);
        painter.Stroke(from, to, Colour.White, 2.5f / Scale);
    }
}
