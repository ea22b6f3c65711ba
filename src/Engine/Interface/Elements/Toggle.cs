namespace GreyBastion.Engine;

/// <summary>An on/off switch with an optional label.</summary>
public class Toggle : Button
{
    private const float TrackWidth = 42,
        TrackHeight = 24;

    private readonly Label label;
    private float shown = -1;

    /// <summary>A switch that is off.</summary>
    public Toggle(Text text = default)
    {
        Bounces = false;
        Height = 32;
        Layout = Layout.Row(0, Align.Start, Align.Centre);
        Padding = new(TrackWidth + 12, 0, 4, 0);
        label = Add(new Label(text));
    }

    /// <summary>The label's text.</summary>
    public Text Text
    {
        get => label.Text;
        set => label.Text = value;
    }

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

    /// <summary>Raised when it is switched.</summary>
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
        var track = new Box(0, (Size.Y - TrackHeight) / 2, TrackWidth, TrackHeight);
        painter.Fill(track, Style.Sunk.Mix(Style.Accent * 0.6f, part), null, TrackHeight / 2);
        painter.Border(track, Style.Line.Mix(Style.Accent, part), TrackHeight / 2);
        var knob = new Box(track.Left + 3 + part * (TrackWidth - TrackHeight), track.Top + 3, TrackHeight - 6, TrackHeight - 6);
        painter.Fill(knob, Style.Dim.Mix(Colour.White, MathF.Max(part, IsHovered ? 0.5f : 0)), null, TrackHeight / 2);
    }
}
