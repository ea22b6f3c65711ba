using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>A row of tabs with an underline that slides to the selected one.</summary>
public class TabBar : Element
{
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
            (Bounces, Sound, Height, ShowsFocus) = (false, Style.TabSound, 40, false);
            Layout = Layout.Row(0, Align.Centre, Align.Centre);
            label = Add(new Label(text) { Wraps = false, IsBold = true });
        }

        public void SetSelected(bool isOn) => isSelected = isOn;

        protected override void Draw(Painter painter) =>
            label.Colour =
                isSelected ? Style.TextColour
                : IsHovered ? Style.TextColour.Fade(0.8f)
                : Style.Dim;

        protected override void DrawOver(Painter painter)
        {
            if (IsFocused)
                painter.Border(new(-10, 3, Size.X + 20, Size.Y - 6), Style.Accent, Style.Corner, 2);
        }
    }
}
