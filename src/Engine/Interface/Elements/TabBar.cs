using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>A row of tabs with an underline that slides to the selected one.</summary>
public class TabBar : Element
{
    private const float CapWidth = 28,
        CapHeight = 20,
        CapPitch = 32,
        CapGap = 20;

    private float left,
        width;

    /// <summary>A tab for each text.</summary>
    public TabBar(params ReadOnlySpan<Text> tabs)
    {
        Layout = Layout.Row(28, Align.Start, Align.Centre);
        Height = 40;
        foreach (var tab in tabs)
        {
            var index = Children.Count;
            Add(new Tab(tab) { Clicked = () => Selected = index });
        }
        HighlightSelected();
    }

    /// <summary>The index of the selected tab.</summary>
    public int Selected
    {
        get;
        set
        {
            if (field == value || value < 0 || value >= Children.Count)
                return;
            field = value;
            HighlightSelected();
            Animate();
            Changed?.Invoke(value);
        }
    }

    /// <summary>Raised when another tab is selected.</summary>
    public Action<int>? Changed { get; set; }

    /// <summary>The button of a tab.</summary>
    public Button this[int index] => (Button)Children[index];

    /// <summary>The usual names of the gamepad's buttons that switch the tabs. They are shown behind the last one while a gamepad is used.</summary>
    public IReadOnlyList<string> PadButtons
    {
        get;
        set => (field, Padding) = (value, Padding with { Right = CapGap + value.Count * CapPitch });
    } = [];

    /// <summary>Whether its tabs are steps, so that the last one doesn't lead back to the first.</summary>
    public bool IsSequence { get; init; }

    /// <summary>Clicks the next usable tab to the right for 1, or to the left for -1, going round at the ends unless it is a sequence.</summary>
    public void SelectNext(int step)
    {
        for (var i = 1; i < Children.Count; i++)
        {
            var next = Selected + i * step;
            if (IsSequence && (next < 0 || next >= Children.Count))
                return;
            var tab = this[(next + Children.Count) % Children.Count];
            if (!tab.IsInteractable || tab.DisabledReason?.Invoke().IsEmpty == false)
                continue;
            tab.Click();
            return;
        }
    }

    /// <inheritdoc/>
    protected internal override bool Step()
    {
        var target = Target;
        left += (target.X - left) * 0.28f;
        width += (target.Y - width) * 0.28f;
        return MathF.Abs(target.X - left) + MathF.Abs(target.Y - width) > 0.3f;
    }

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        if (Children.Count == 0)
            return;
        if (!IsAnimated)
            (left, width) = (Target.X, Target.Y);
        painter.Fill(new(left, Size.Y - 3, width, 3), Style.Accent, null, 1.5f);
        if (PadButtons.Count > 0 && World.Current.Input.UsesPad)
            DrawPadButtons(painter);
    }

    private void DrawPadButtons(Painter painter)
    {
        var end = Children.Count - 1;
        while (end > 0 && !Children[end].IsActive)
            end--;
        if (end == 0)
            return;
        var last = (Element)Children[end];
        var at = FromCanvas(last.ToCanvas(new(last.Size.X, 0))).X + CapGap;
        foreach (var name in PadButtons)
        {
            var box = new Box(at, (Size.Y - CapHeight) / 2, CapWidth, CapHeight);
            painter.Border(box, Style.Dim.Fade(0.6f), 4);
            painter.Write(
                World.Current.Input.Pad.Captions[name],
                new(at + CapWidth / 2, box.Top + 3),
                Style.Tiny,
                Style.Dim,
                isBold: true,
                Align.Centre
            );
            at += CapPitch;
        }
    }

    private Vector2 Target => Children[Selected] is Element tab ? new(FromCanvas(tab.ToCanvas(default)).X, tab.Size.X) : default;

    private void HighlightSelected()
    {
        for (var i = 0; i < Children.Count; i++)
            (Children[i] as Tab)?.SetSelected(i == Selected);
    }

    private sealed class Tab : Button
    {
        private readonly Label label;
        private bool isSelected;

        public Tab(Text text)
        {
            Bounces = false;
            Sound = Style.TabSound;
            Height = 40;
            Layout = Layout.Row(0, Align.Centre, Align.Centre);
            label = Add(new Label(text) { Wraps = false, IsBold = true });
        }

        public void SetSelected(bool isOn) => isSelected = isOn;

        protected override void Draw(Painter painter) =>
            label.Colour =
                isSelected ? Style.TextColour
                : IsHovered ? Style.TextColour.Fade(0.8f)
                : Style.Dim;

        protected override void DrawFocus(Painter painter) =>
            painter.Border(new(-10, 3, Size.X + 20, Size.Y - 6), Style.Accent, Style.Corner, 2);
    }
}
