using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>Pages or lists side by side, one of them chosen; a line below slides to it.</summary>
public class TabBar : Element
{
    private float left, width;

    /// <summary>Tabs without a gap of their own.</summary>
    public TabBar(params ReadOnlySpan<Text> tabs)
    {
        Layout = Layout.Row(28, Align.Start, Align.Centre);
        Height = 40;
        foreach (var tab in tabs)
        {
            var place = Children.Count;
            Add(new Tab(tab) { Clicked = () => Chosen = place });
        }
        Mark();
    }

    /// <summary>The place of the chosen one, from 0.</summary>
    public int Chosen
    {
        get;
        set
        {
            if (field == value || value < 0 || value >= Children.Count)
                return;
            field = value;
            Mark();
            Animate();
            Changed?.Invoke(value);
        }
    }

    /// <summary>Told when another one was chosen.</summary>
    public Action<int>? Changed { get; set; }

    /// <summary>The button of a tab.</summary>
    public Button this[int place] => (Button)Children[place];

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

    private Vector2 Target => Children[Chosen] is Element tab ? new(FromCanvas(tab.ToCanvas(default)).X, tab.Size.X) : default;

    private void Mark()
    {
        for (var i = 0; i < Children.Count; i++)
            (Children[i] as Tab)?.Mark(i == Chosen);
    }

    private sealed class Tab : Button
    {
        private readonly Label label;
        private bool isChosen;

        public Tab(Text text)
        {
            (HasFeel, Sound, Height) = (false, Style.TabSound, 40);
            Layout = Layout.Row(0, Align.Centre, Align.Centre);
            label = Add(new Label(text) { Wraps = false, IsBold = true });
        }

        public void Mark(bool isOn) => isChosen = isOn;

        protected override void Draw(Painter painter) => label.Colour = isChosen ? Style.Ink : IsHovered ? Style.Ink.Fade(0.8f) : Style.Dim;
    }
}
