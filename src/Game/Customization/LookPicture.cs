namespace GreyBastion.Game;

/// <summary>
/// Shows the look as another choice would make it. It follows the look, and the old picture stays until the new one is drawn.
/// </summary>
internal sealed class LookPicture(WarriorLook look, Action<WarriorLook> choose, LookShot shot) : Element
{
    /// <summary>How much of a bust's width the head takes, which is never cut off.</summary>
    private const float HeadWidth = 0.62f;

    private Picture? picture,
        earlier;

    /// <inheritdoc/>
    protected override void ActiveChanged()
    {
        base.ActiveChanged();
        Animate();
    }

    /// <inheritdoc/>
    protected override bool Step()
    {
        var other = new WarriorLook(look);
        choose(other);
        var wanted = LookPictures.Of(other, shot);
        if (wanted != picture)
            (earlier, picture) = (picture is { IsReady: true } ? picture : earlier, wanted);
        return true;
    }

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        if (picture is { IsReady: false } && earlier != null)
            Draw(painter, earlier);
        if (picture != null)
            Draw(painter, picture);
    }

    /// <summary>A whole body fits into the box; a bust fills it and is cut off at its edges.</summary>
    private void Draw(Painter painter, Picture shown)
    {
        var (across, down) = (Size.X / shown.Width, Size.Y / shown.Height);
        var scale = shot == LookShot.Body ? MathF.Min(across, down) : MathF.Min(MathF.Max(across, down), across / HeadWidth);
        var size = Vector2.Min(Size, new Vector2(shown.Width, shown.Height) * scale);
        var part = size / scale / new Vector2(shown.Width, shown.Height);
        painter.Picture(
            shown,
            new((Size.X - size.X) / 2, Size.Y - size.Y, size.X, size.Y),
            Colour.White,
            isGrey: false,
            new((1 - part.X) / 2, 0),
            new((1 + part.X) / 2, part.Y)
        );
    }
}
