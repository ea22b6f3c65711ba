using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>A slider for a number within a range.</summary>
public class Slider : Element
{
    private const float KnobSize = 18;

    private bool isHeld,
        isHovered;

    /// <summary>A slider from 0 to 1.</summary>
    public Slider() => (IsSolid, Height) = (true, 28);

    /// <summary>The lowest value.</summary>
    public float Min { get; set; }

    /// <summary>The highest value.</summary>
    public float Max { get; set; } = 1;

    /// <summary>The step between values; 0 for continuous.</summary>
    public float Increment { get; set; }

    /// <summary>The chosen value.</summary>
    public float Value
    {
        get;
        set
        {
            var rounded = Increment > 0 ? Min + MathF.Round((value - Min) / Increment) * Increment : value;
            rounded = Math.Clamp(rounded, Min, Max);
            if (field == rounded)
                return;
            field = rounded;
            Changed?.Invoke(rounded);
        }
    }

    /// <summary>Raised with each new value.</summary>
    public Action<float>? Changed { get; set; }

    /// <summary>Raised with true when the player grabs the knob and with false on release.</summary>
    public Action<bool>? Grabbed { get; set; }

    /// <inheritdoc/>
    protected internal override bool TakesPointer => true;

    /// <inheritdoc/>
    protected internal override bool KeepsDrags => true;

    /// <inheritdoc/>
    protected internal override bool TakesFocus => true;

    /// <inheritdoc/>
    protected override float DrawOpacity => TakesInput ? Opacity : Opacity * Style.DisabledSurface;

    private float Fraction => Max > Min ? (Value - Min) / (Max - Min) : 0;

    /// <inheritdoc/>
    protected internal override void PointerDown(Vector2 at)
    {
        if (World.Current.Interface.ShowsFocus)
            return;
        isHeld = true;
        Grabbed?.Invoke(true);
        PointerMoved(at, default);
    }

    /// <inheritdoc/>
    protected internal override void PointerMoved(Vector2 at, Vector2 by)
    {
        if (isHeld)
            Value = Min + Math.Clamp((FromCanvas(at).X - KnobSize / 2) / (Size.X - KnobSize), 0, 1) * (Max - Min);
    }

    /// <inheritdoc/>
    protected internal override void PointerUp(Vector2 at, bool isInside)
    {
        if (isHeld)
            Grabbed?.Invoke(false);
        isHeld = false;
    }

    /// <inheritdoc/>
    protected internal override void PointerLost() => PointerUp(default, false);

    /// <inheritdoc/>
    protected internal override void Hover(bool isOver) => isHovered = isOver;

    /// <inheritdoc/>
    protected internal override bool KeyPressed(Key key)
    {
        if (key is not (Key.Left or Key.Right))
            return false;
        Value += (key == Key.Left ? -1 : 1) * MathF.Max(Increment, (Max - Min) / 20);
        return true;
    }

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        var (middle, x) = (Size.Y / 2, KnobSize / 2 + Fraction * (Size.X - KnobSize));
        painter.Fill(new(0, middle - 3, Size.X, 6), Style.Sunk, null, 3);
        painter.Border(new(0, middle - 3, Size.X, 6), Style.Line.Fade(0.7f), 3);
        if (x > 4)
            painter.Fill(new(0, middle - 3, x, 6), Style.Accent * 0.8f, Style.Accent * 0.6f, 3);
        var side =
            KnobSize
            + (
                isHeld ? 2
                : isHovered ? 1
                : 0
            );
        var knob = new Box(x - side / 2, middle - side / 2, side, side);
        if (IsFocused)
            painter.Border(new(knob.Left - 4, knob.Top - 4, knob.Width + 8, knob.Height + 8), Style.Accent, KnobSize, 2);
        painter.Shadow(knob with { Top = knob.Top + 1 }, Colour.Black.Fade(0.5f), side / 2, 4);
        painter.Fill(knob, Colour.Hex(0xF2F7FF), Colour.Hex(0xB9C8DA), side / 2);
    }
}
