namespace GreyBastion.Engine;

/// <summary>A drop-down list for choosing one of several options.</summary>
public class DropDown : Button
{
    private const float EntryHeight = 36,
        MaxVisible = 8;

    private readonly Label label;
    private Element? list;
    private System.Numerics.Vector2 canvasSizeWhenOpened;

    /// <summary>A drop-down without options.</summary>
    public DropDown()
    {
        (Bounces, Height) = (false, Style.ButtonHeight);
        label = Add(
            new Label
            {
                Left = 14,
                Right = 34,
                Top = 0,
                Bottom = 0,
                Wraps = false,
            }
        );
    }

    public IReadOnlyList<Text> Options
    {
        get;
        set
        {
            field = value;
            ShowSelected();
        }
    } = [];

    /// <summary>The index of the selected option.</summary>
    public int Selected
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            ShowSelected();
            Changed?.Invoke(value);
        }
    }

    /// <summary>Raised when the selection changes.</summary>
    public Action<int>? Changed { get; set; }

    /// <summary>Whether the list is open.</summary>
    public bool IsOpen => list.Alive() != null;

    /// <summary>Whether an element is an entry of an open list, which lies in front of its page.</summary>
    public static bool IsEntry(Element? element) => element is OptionButton;

    /// <inheritdoc/>
    protected override void OnClick()
    {
        if (IsOpen)
            Close();
        else
            Open();
    }

    /// <inheritdoc/>
    protected internal override bool Step()
    {
        var pages = World.Current.Interface;
        if (IsOpen && (pages.IsBackPressed || pages.Size != canvasSizeWhenOpened))
        {
            pages.IsBackPressed = false;
            Close();
        }
        return base.Step() || IsOpen;
    }

    /// <inheritdoc/>
    protected override void ActiveChanged()
    {
        base.ActiveChanged();
        if (!IsActiveInWorld)
            Close();
    }

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        var box = new Box(0, 0, Size.X, Size.Y);
        painter.Fill(box, Style.Sunk, null, Style.SmallCorner);
        painter.Border(box, IsOpen ? Style.Accent : Style.Line.Fade(IsHovered ? 2 : 1.2f), Style.SmallCorner);
        var (x, y, direction) = (Size.X - 20, Size.Y / 2, IsOpen ? -1 : 1);
        painter.Stroke(new(x - 5, y - 2.5f * direction), new(x, y + 2.5f * direction), Style.Dim, 2);
        painter.Stroke(new(x, y + 2.5f * direction), new(x + 5, y - 2.5f * direction), Style.Dim, 2);
    }

    private void ShowSelected() => label.Text = Selected >= 0 && Selected < Options.Count ? Options[Selected] : "";

    private void Open()
    {
        var own = Bounds;
        var canvas = canvasSizeWhenOpened = World.Current.Interface.Size;
        var height = MathF.Min(Options.Count, MaxVisible) * EntryHeight + 8;
        var page = this as Element;
        while (page.Container is { } above)
            page = above;
        var entries = new ScrollView
        {
            Left = 4,
            Right = 4,
            Top = 4,
            Bottom = 4,
            Layout = Layout.Column(0),
        };
        for (var i = 0; i < Options.Count; i++)
        {
            var index = i;
            entries.Add(new OptionButton(Options[i], index == Selected) { Clicked = () => Select(index) });
        }
        list = new Backdrop
        {
            Name = Name + " options",
            Tier = page.Tier,
            Order = page.Order + 1,
            Colour = Colour.Clear,
            Clicked = Close,
            Children =
            [
                new Panel
                {
                    Left = own.Left,
                    Top = own.Bottom + 4 + height > canvas.Y ? MathF.Max(0, own.Top - 4 - height) : own.Bottom + 4,
                    Width = own.Width,
                    Height = height,
                    Colour = Style.Glass with { A = 0.98f },
                    Shadow = 16,
                    Children = [entries],
                },
            ],
        };
        World.Current.Add(list);
        Animate();
        if (World.Current.Input.UsesKeys && Selected >= 0 && Selected < Options.Count)
            World.Current.Interface.Focus((Element)entries.Children[Selected]);
    }

    private void Select(int index)
    {
        Close();
        Selected = index;
    }

    private void Close()
    {
        if (list.Alive() is not { } open)
            return;
        open.Destroy();
        if (IsActiveInWorld)
            World.Current.Interface.Focus(this);
    }

    private sealed class OptionButton : Button
    {
        private readonly bool isSelected;

        public OptionButton(Text text, bool isSelected)
        {
            (this.isSelected, Bounces, Height) = (isSelected, false, EntryHeight);
            Add(
                new Label(text)
                {
                    Left = 10,
                    Right = 10,
                    Top = 0,
                    Bottom = 0,
                    Wraps = false,
                    Colour = isSelected ? Style.Accent : Style.TextColour,
                }
            );
        }

        protected override void Draw(Painter painter)
        {
            if (IsHovered || isSelected)
                painter.Fill(new(0, 1, Size.X, Size.Y - 2), Colour.White.Fade(IsHovered ? 0.09f : 0.04f), null, 5);
        }
    }
}
