using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>A picture or an icon.</summary>
public class Image : Element
{
    /// <summary>The direction of a partial fill.</summary>
    public enum FillMode
    {
        Right,
        Left,
        Up,
        Down,

        /// <summary>Clockwise from the top.</summary>
        Radial,
    }

    /// <summary>How many seconds a picture takes to appear once it is drawn; those of a full page come one after another.</summary>
    private const float FadeTime = 0.2f;

    private Picture? earlier;
    private double readySince;

    /// <summary>An empty one.</summary>
    public Image() { }

    public Image(Icon icon, Colour? tint = null, float size = Icon.Side)
    {
        Icon = icon;
        Tint = tint ?? Style.TextColour;
        Width = size;
        Height = size;
    }

    /// <summary>The picture that it shows. The last one stays until it is ready.</summary>
    public Picture? Picture
    {
        get;
        set
        {
            earlier =
                value == null ? null
                : field is { IsReady: true } ? field
                : earlier;
            SetContent(ref field, value);
        }
    }

    /// <summary>The icon that it shows when it has no picture.</summary>
    public Icon? Icon
    {
        get;
        set => SetContent(ref field, value);
    }

    /// <summary>Whether it draws a plain rectangle in its tint when it has neither picture nor icon.</summary>
    public bool IsPlain { get; init; }

    /// <summary>The colour that it is multiplied with.</summary>
    public Colour Tint { get; set; } = Colour.White;

    /// <summary>How much of it shows, from 0 to 1.</summary>
    public float Fill { get; set; } = 1;

    public FillMode FillDirection { get; set; }

    /// <summary>Whether it is drawn in greyscale, as for locked content.</summary>
    public bool IsGrey { get; set; }

    /// <summary>Whether it is mirrored horizontally.</summary>
    public bool IsFlipped { get; set; }

    /// <summary>Whether it keeps its aspect ratio; otherwise it stretches.</summary>
    public bool KeepsAspect { get; set; } = true;

    /// <inheritdoc/>
    protected internal override bool HasContent => Picture != null || Icon != null;

    /// <inheritdoc/>
    protected override Vector2 Measure(float available) => Picture is { } picture ? new(picture.Width, picture.Height) : new(Icon.Side);

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        if (Picture is { IsReady: false })
            readySince = Clock.Now;
        if (Picture is { IsReady: false } && earlier != null)
            DrawPart(painter, earlier, BoxOf(earlier));
        if (Picture != null)
            DrawPart(painter, Picture, BoxOf(Picture), PicturePresence);
        else if (Icon != null || IsPlain)
            DrawPart(painter, null, new(0, 0, Size.X, Size.Y));
    }

    /// <summary>A picture that takes the place of another doesn't fade in, nor does one in a still.</summary>
    private float PicturePresence =>
        earlier != null || World.Current.Stage.WaitsForMeshes ? 1 : (float)Math.Min(1, (Clock.Now - readySince) / FadeTime);

    private Box BoxOf(Picture picture)
    {
        if (!KeepsAspect || picture.Width * Size.Y == picture.Height * Size.X)
            return new(0, 0, Size.X, Size.Y);
        var size = new Vector2(picture.Width, picture.Height) * MathF.Min(Size.X / picture.Width, Size.Y / picture.Height);
        return new((Size.X - size.X) / 2, (Size.Y - size.Y) / 2, size.X, size.Y);
    }

    private void DrawPart(Painter painter, Picture? picture, Box box, float opacity = 1)
    {
        var tint = IsGrey && picture == null ? Style.Faint.Fade(Tint.A) : Tint.Fade(opacity);
        if (FillDirection == FillMode.Radial && Fill < 1)
        {
            if (picture != null)
                painter.Sector(picture, box, tint, Fill, IsGrey);
            else if (Icon != null)
                painter.Sector(Icon, box, tint, Fill);
            else
                painter.Sector(box, tint, Fill);
            return;
        }
        var fill = Math.Clamp(Fill, 0, 1);
        var (from, to) = FillDirection switch
        {
            FillMode.Right => (Vector2.Zero, new Vector2(fill, 1)),
            FillMode.Left => (new(1 - fill, 0), Vector2.One),
            FillMode.Up => (new(0, 1 - fill), Vector2.One),
            _ => (Vector2.Zero, new(1, fill)),
        };
        var part = new Box(
            box.Left + box.Width * from.X,
            box.Top + box.Height * from.Y,
            box.Width * (to.X - from.X),
            box.Height * (to.Y - from.Y)
        );
        if (picture == null && Icon is { } icon)
            painter.Icon(icon, box, tint, from, to);
        else if (picture == null)
            painter.Fill(part, tint);
        else if (IsFlipped)
            painter.Picture(picture, part, tint, IsGrey, new(1 - from.X, from.Y), new(1 - to.X, to.Y));
        else
            painter.Picture(picture, part, tint, IsGrey, from, to);
    }

    private void SetContent<T>(ref T current, T value)
    {
        if (ReferenceEquals(current, value))
            return;
        current = value;
        if (Width == null || Height == null)
            Relayout();
    }
}
