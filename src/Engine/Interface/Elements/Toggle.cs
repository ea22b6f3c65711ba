namespace GreyBastion.Engine;

/// <summary>A switch, with words beside it if it has any.</summary>
public class Toggle : Button
{
    private const float Track = 42, High = 24;

    private readonly Label label;
    private float shown = -1;

    /// <summary>A switch that is off.</summary>
    public Toggle(Text text = default)
    {
        HasFeel = false;
        Height = 32;
        Layout = Layout.Row(0, Align.Start, Align.Centre);
        Padding = new(Track + 12, 0, 4, 0);
        label = Add(new Label(text));
    }

    /// <summary>What it says.</summary>
    public Text Text { get => label.Text; set => label.Text = value; }

    /// <summary>Whether it is on.</summary>
    public bool IsOn
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Animate();
            Changed?.Invoke(value);
        }
    }

    /// <summary>Told when it was switched.</summary>
    public Action<bool>? Changed { get; set; }

    /// <inheritdoc/>
    protected override void OnClick() => IsOn = !IsOn;

    /// <inheritdoc/>
    protected internal override bool Step()
    {
        var (target, last) = (IsOn ? 1 : 0, shown < 0 ? (IsOn ? 0 : 1) : shown);
        shown = last + Math.Clamp(target - last, -0.14f, 0.14f);
        return base.Step() | shown != target;
    }

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        var part = shown < 0 ? (IsOn ? 1 : 0) : Ease.InOutQuad(shown);
        var track = new Box(0, (Size.Y - High) / 2, Track, High);
        painter.Fill(track, Style.Sunk.Mix(Style.Accent * 0.6f, part), null, High / 2);
        painter.Border(track, Style.Line.Mix(Style.Accent, part), High / 2);
        var knob = new Box(track.Left + 3 + part * (Track - High), track.Top + 3, High - 6, High - 6);
        painter.Fill(knob, Style.Dim.Mix(Colour.White, MathF.Max(part, IsHovered ? 0.5f : 0)), null, High / 2);
    }
}
