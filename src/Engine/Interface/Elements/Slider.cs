using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>A number between two others, chosen with a knob.</summary>
public class Slider : Element
{
    private const float Knob = 18;

    private bool isHeld, isHovered;

    /// <summary>From 0 to 1 unless told otherwise.</summary>
    public Slider() => (IsSolid, Height) = (true, 28);

    /// <summary>The lowest value.</summary>
    public float Low { get; set; }

    /// <summary>The highest value.</summary>
    public float High { get; set; } = 1;

    /// <summary>The distance of the values that it can take; 0 for any.</summary>
    public float Notch { get; set; }

    /// <summary>The chosen value.</summary>
    public float Value
    {
        get;
        set
        {
            var rounded = Notch > 0 ? Low + MathF.Round((value - Low) / Notch) * Notch : value;
            rounded = Math.Clamp(rounded, Low, High);
            if (field == rounded)
                return;
            field = rounded;
            Changed?.Invoke(rounded);
        }
    }

    /// <summary>Told each new value.</summary>
    public Action<float>? Changed { get; set; }

    /// <summary>Told when the player begins and when he lets go.</summary>
    public Action<bool>? Grasped { get; set; }

    /// <inheritdoc/>
    protected internal override bool TakesPointer => true;

    /// <inheritdoc/>
    protected internal override bool KeepsDrags => true;

    /// <inheritdoc/>
    protected internal override bool TakesFocus => true;

    /// <inheritdoc/>
    protected override float Solidity => TakesInput ? Opacity : Opacity * 0.4f;

    private float Part => High > Low ? (Value - Low) / (High - Low) : 0;

    /// <inheritdoc/>
    protected internal override void PointerDown(Vector2 at)
    {
        if (World.Current.Interface.ShowsFocus)
            return;
        isHeld = true;
        Grasped?.Invoke(true);
        PointerMoved(at, default);
    }

    /// <inheritdoc/>
    protected internal override void PointerMoved(Vector2 at, Vector2 by)
    {
        if (isHeld)
            Value = Low + Math.Clamp((FromCanvas(at).X - Knob / 2) / (Size.X - Knob), 0, 1) * (High - Low);
    }

    /// <inheritdoc/>
    protected internal override void PointerUp(Vector2 at, bool isInside)
    {
        if (isHeld)
            Grasped?.Invoke(false);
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
        Value += (key == Key.Left ? -1 : 1) * MathF.Max(Notch, (High - Low) / 20);
        return true;
    }

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        var (middle, x) = (Size.Y / 2, Knob / 2 + Part * (Size.X - Knob));
        painter.Fill(new(0, middle - 3, Size.X, 6), Style.Sunk, null, 3);
        painter.Border(new(0, middle - 3, Size.X, 6), Style.Line.Fade(0.7f), 3);
        if (x > 4)
            painter.Fill(new(0, middle - 3, x, 6), Style.Accent * 0.8f, Style.Accent * 0.6f, 3);
        var side = Knob + (isHeld ? 2 : isHovered ? 1 : 0);
        var knob = new Box(x - side / 2, middle - side / 2, side, side);
        if (IsFocused)
            painter.Border(new(knob.Left - 4, knob.Top - 4, knob.Width + 8, knob.Height + 8), Style.Accent, Knob, 2);
        painter.Shadow(knob with { Top = knob.Top + 1 }, Colour.Black.Fade(0.5f), side / 2, 4);
        painter.Fill(knob, Colour.Hex(0xF2F7FF), Colour.Hex(0xB9C8DA), side / 2);
    }
}
