namespace GreyBastion.Engine;

/// <summary>One choice out of several; the others show when it is pressed.</summary>
public class DropDown : Button
{
    private const float Entry = 36, MostShown = 8;

    private readonly Label label;
    private Element? list;
    private System.Numerics.Vector2 openedOn;

    /// <summary>A choice without options yet.</summary>
    public DropDown()
    {
        (HasFeel, Height) = (false, Style.ButtonHeight);
        label = Add(new Label { Left = 14, Right = 34, Top = 0, Bottom = 0, Wraps = false });
    }

    /// <summary>What can be chosen.</summary>
    public IReadOnlyList<Text> Options
    {
        get;
        set
        {
            field = value;
            ShowChosen();
        }
    } = [];

    /// <summary>The place of the chosen one, from 0.</summary>
    public int Chosen
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            ShowChosen();
            Changed?.Invoke(value);
        }
    }

    /// <summary>Told when another one was chosen.</summary>
    public Action<int>? Changed { get; set; }

    /// <summary>Whether its options show.</summary>
    public bool IsOpen => list.Alive() != null;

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
        if (IsOpen && (pages.IsBackPressed || pages.Size != openedOn))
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
        var (x, y, way) = (Size.X - 20, Size.Y / 2, IsOpen ? -1 : 1);
        painter.Stroke(new(x - 5, y - 2.5f * way), new(x, y + 2.5f * way), Style.Dim, 2);
        painter.Stroke(new(x, y + 2.5f * way), new(x + 5, y - 2.5f * way), Style.Dim, 2);
    }

    private void ShowChosen() => label.Text = Chosen >= 0 && Chosen < Options.Count ? Options[Chosen] : "";

    private void Open()
    {
        var own = Bounds;
        var canvas = openedOn = World.Current.Interface.Size;
        var height = MathF.Min(Options.Count, MostShown) * Entry + 8;
        var page = this as Element;
        while (page.Container is { } above)
            page = above;
        var entries = new ScrollView { Left = 4, Right = 4, Top = 4, Bottom = 4, Layout = Layout.Column(0) };
        for (var i = 0; i < Options.Count; i++)
        {
            var place = i;
            entries.Add(new Choice(Options[i], place == Chosen) { Clicked = () => Choose(place) });
        }
        list = new Shade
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
        if (World.Current.Input.UsesKeys && Chosen >= 0 && Chosen < Options.Count)
            World.Current.Interface.Focus((Element)entries.Children[Chosen]);
    }

    private void Choose(int place)
    {
        Close();
        Chosen = place;
    }

    private void Close()
    {
        if (list.Alive() is not { } open)
            return;
        open.Destroy();
        if (IsActiveInWorld)
            World.Current.Interface.Focus(this);
    }

    private sealed class Choice : Button
    {
        private readonly bool isChosen;

        public Choice(Text text, bool isChosen)
        {
            (this.isChosen, HasFeel, Height) = (isChosen, false, Entry);
            Add(new Label(text) { Left = 10, Right = 10, Top = 0, Bottom = 0, Wraps = false, Colour = isChosen ? Style.Accent : Style.Ink });
        }

        protected override void Draw(Painter painter)
        {
            if (IsHovered || isChosen)
                painter.Fill(new(0, 1, Size.X, Size.Y - 2), Colour.White.Fade(IsHovered ? 0.09f : 0.04f), null, 5);
        }
    }
}
