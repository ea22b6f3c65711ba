namespace GreyBastion.Engine;

/// <summary>A virtualised list or grid: only the visible rows exist, and they are recycled while it scrolls.</summary>
public class ListView<TRow> : ScrollView
    where TRow : Element
{
    private readonly List<(TRow Row, int Place)> rows = [];
    private bool isStale = true;

    /// <summary>Makes an empty row.</summary>
    public required Func<TRow> Make { get; init; }

    /// <summary>Fills a row with the entry at an index.</summary>
    public required Action<TRow, int> Show { get; init; }

    public required float RowHeight { get; init; }

    /// <summary>Cells side by side in a row.</summary>
    public int Columns { get; set; } = 1;

    /// <summary>Space between rows and between cells.</summary>
    public float Spacing { get; set; } = Style.Space;

    /// <summary>The number of entries. Setting it refreshes the visible rows.</summary>
    public int Count
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    private float Pitch => RowHeight + Spacing;

    /// <summary>Refreshes the visible rows.</summary>
    public void Refresh()
    {
        isStale = true;
        Relayout();
    }

    /// <summary>The row that shows an entry now; null when it can't be seen.</summary>
    public TRow? RowOf(int index)
    {
        _ = Size;
        foreach (var (row, shown) in rows)
            if (shown == index)
                return row;
        return null;
    }

    /// <summary>Scrolls an entry into view.</summary>
    public void ShowEntry(int index)
    {
        _ = Size;
        var top = index / Columns * Pitch;
        if (top < Distance || top + RowHeight > Distance + Size.Y)
            Distance = top - (Size.Y - RowHeight) / 2;
    }

    /// <inheritdoc/>
    protected override void ArrangeChildren()
    {
        Length = Padding.Height + (Count + Columns - 1) / Columns * Pitch - (Count > 0 ? Spacing : 0);
        ClampDistance();
        Fill();
    }

    /// <inheritdoc/>
    protected override void OnScrolled() => Fill();

    /// <summary>Recycles the rows that left the view for the entries that entered it.</summary>
    private void Fill()
    {
        var first = Math.Max(0, (int)((Distance - Padding.Top) / Pitch) - 1) * Columns;
        var end = Math.Min(Count, ((int)((Distance + Size.Y - Padding.Top) / Pitch) + 2) * Columns);
        for (var index = first; index < end; index++)
        {
            var slot = Slot(index, first, end, out var isNew);
            var row = rows[slot].Row;
            if (isNew || isStale)
            {
                rows[slot] = (row, index);
                row.IsActive = true;
                Show(row, index);
            }
            var available = Size.X - Padding.Width - BarSpace;
            var width = (available - Spacing * (Columns - 1)) / Columns;
            row.Arrange(
                new(Padding.Left + index % Columns * (width + Spacing), Padding.Top + index / Columns * Pitch),
                new(width, RowHeight)
            );
        }
        for (var i = 0; i < rows.Count; i++)
            if (rows[i].Place < first || rows[i].Place >= end)
            {
                rows[i] = (rows[i].Row, -1);
                rows[i].Row.IsActive = false;
            }
        isStale = false;
    }

    private int Slot(int index, int first, int end, out bool isNew)
    {
        var free = -1;
        for (var i = 0; i < rows.Count; i++)
            if (rows[i].Place == index)
            {
                isNew = false;
                return i;
            }
            else if (rows[i].Place < first || rows[i].Place >= end)
                free = i;
        isNew = true;
        if (free >= 0)
            return free;
        rows.Add((Add(Make()), -1));
        return rows.Count - 1;
    }
}
