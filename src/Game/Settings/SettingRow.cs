namespace GreyBastion.Game;

/// <summary>One line of the settings: its name and what it does at the left, its controls at the right.</summary>
public sealed class SettingRow : Row
{
    private const float ControlWidth = 280;

    private Action? follow;

    /// <summary>A line with any controls.</summary>
    public SettingRow(Text name, Text hint, params IReadOnlyList<Element> controls)
        : base(Style.Space, across: Align.Centre)
    {
        (Height, IsFocusRow) = (68, true);
        Add(new Column(2) { Grow = 1, Children = [new Label(name) { IsBold = true }, new Note(hint) { IsActive = !hint.IsEmpty }] });
        AddRange(controls);
    }

    /// <summary>A switch for any state.</summary>
    public static SettingRow Switch(Text name, Text hint, bool isOn, Action<bool> changed)
    {
        var toggle = new Toggle(Caption(isOn)) { Width = 110, IsOn = isOn };
        toggle.Changed = value =>
        {
            toggle.Text = Caption(value);
            changed(value);
        };
        return new(name, hint, toggle);

        static int Caption(bool value) => value ? SettingTexts.On : SettingTexts.Off;
    }

    /// <summary>A switch for a state that also changes by other means, such as a key.</summary>
    public static SettingRow Switch(Text name, Text hint, Func<bool> isOn, Action<bool> changed)
    {
        var row = Switch(name, hint, isOn(), changed);
        var toggle = row.Children.OfType<Toggle>().First();
        row.follow = () => toggle.IsOn = isOn();
        return row;
    }

    /// <summary>A switch for a device setting, with the values that it stores.</summary>
    public static SettingRow Switch(Text name, Text hint, LocalSaveKey key, int on, int off) =>
        Switch(
            name,
            hint,
            off == 0 ? LocalSaveManager.GetInt(key) != off : LocalSaveManager.GetInt(key) == on,
            isOn => StaticGameSettingHandler.Change(key, isOn ? on : off)
        );

    /// <summary>A slider for a device setting.</summary>
    public static SettingRow Slider(Text name, Text hint, LocalSaveKey key)
    {
        var (min, max, _) = LocalSaveManager.RangeOf(key)!.Value;
        var number = new Label($"{LocalSaveManager.GetFloat(key):0.0#}")
        {
            Width = 44,
            Align = Align.End,
            IsBold = true,
        };
        var slider = new Slider
        {
            Width = ControlWidth,
            Min = min,
            Max = max,
            Increment = max > 1 ? 0.5f : 0.05f,
            Value = LocalSaveManager.GetFloat(key),
        };
        slider.Changed = value =>
        {
            number.Text = $"{value:0.0#}";
            StaticGameSettingHandler.Change(key, value);
        };
        return new(name, hint, slider, number);
    }

    /// <inheritdoc/>
    protected override void ActiveChanged()
    {
        base.ActiveChanged();
        if (follow != null)
            Animate();
    }

    /// <inheritdoc/>
    protected override bool Step()
    {
        follow?.Invoke();
        return follow != null;
    }

    /// <inheritdoc/>
    protected override void Draw(Painter painter) => painter.Fill(new(0, 0, Size.X, 1), Style.Line.Fade(0.4f));
}
