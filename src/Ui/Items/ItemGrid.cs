namespace GreyBastion.Ui;

/// <summary>A scrolling grid of item cells that fills its space. It recycles its cells, keeps a selection, and says when it is empty.</summary>
public sealed class ItemGrid : Group
{
    private const float Spacing = 10;

    private readonly ListView<UICardUpgrade> list;
    private readonly EmptyText empty;
    private readonly float cellSize;

    /// <summary>An empty grid with as many columns as fit.</summary>
    public ItemGrid(Text emptyText = default, float cellSize = UICardUpgrade.DefaultSize)
    {
        this.cellSize = cellSize;
        list = Add(
            new ListView<UICardUpgrade>
            {
                RowHeight = cellSize,
                Spacing = Spacing,
                Padding = 4,
                Make = MakeCell,
                Show = FillCell,
            }
        );
        empty = Add(new EmptyText(emptyText.IsEmpty ? PageTexts.NoItems : emptyText));
    }

    /// <summary>The items. Setting them refills the visible cells.</summary>
    public IReadOnlyList<GameItem> Items
    {
        get;
        set => (field, list.Count, empty.IsActive) = (value, value.Count, value.Count == 0);
    } = [];

    /// <summary>The highlighted item.</summary>
    public GameItem? Selected
    {
        get;
        set
        {
            field = value;
            list.Refresh();
        }
    }

    /// <summary>Raised when an item was clicked and so became the selected one.</summary>
    public Action<GameItem>? Clicked { get; set; }

    /// <summary>Raised when an item was double-clicked.</summary>
    public Action<GameItem>? DoubleClicked { get; set; }

    /// <summary>Runs after a cell was filled, for the page's own marks.</summary>
    public Action<UICardUpgrade>? Decorate { get; set; }

    /// <summary>Scrolls back to the first row.</summary>
    public void ScrollToTop() => list.Distance = 0;

    /// <summary>Leads the focus to an item, wherever it stands in the list now.</summary>
    public void Focus(GameItem item)
    {
        var index = Items.TakeWhile(other => other != item).Count();
        if (index == Items.Count)
            return;
        list.ShowEntry(index);
        Page.LeadTo(list.RowOf(index));
    }

    /// <inheritdoc/>
    protected override void ArrangeChildren()
    {
        list.Columns = Math.Max(1, (int)MathF.Round((Size.X - Spacing) / (cellSize + Spacing)));
        base.ArrangeChildren();
    }

    private UICardUpgrade MakeCell() =>
        new(null, cellSize) { clickCardCallback = Select, onDoubleClick = DoubleClicked is { } use ? cell => use(cell.cacheItem!) : null };

    private void Select(UICardUpgrade cell)
    {
        var item = Selected = cell.cacheItem!;
        Clicked?.Invoke(item);
    }

    private void FillCell(UICardUpgrade cell, int index)
    {
        cell.FillInCard(Items[index]);
        cell.IsSelected = ReferenceEquals(Items[index], Selected);
        Decorate?.Invoke(cell);
    }
}
