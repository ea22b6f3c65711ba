namespace GreyBastion.Engine;

/// <summary>
/// A long list that only has as many rows, or cells in rows, as can be seen; they are used again as it moves.
/// A thousand entries cost as much as ten.
/// </summary>
public class ListView<TRow> : ScrollView where TRow : Element
{
    private readonly List<(TRow Row, int Place)> rows = [];
    private bool isStale = true;

    /// <summary>Makes an empty row.</summary>
    public required Func<TRow> Make { get; init; }

    /// <summary>Has a row show the entry of a place.</summary>
    public required Action<TRow, int> Show { get; init; }

    /// <summary>The height of a row.</summary>
    public required float RowHeight { get; init; }

    /// <summary>Cells side by side in a row.</summary>
    public int Columns { get; set; } = 1;

    /// <summary>Room between rows and between cells.</summary>
    public float Spacing { get; set; } = Style.Space;

    /// <summary>The number of entries. Setting it has all that can be seen show their entries again.</summary>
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

    /// <summary>Has all that can be seen show their entries again.</summary>
    public void Refresh()
    {
        isStale = true;
        Relayout();
    }

    /// <summary>The row that shows an entry now; null when it can't be seen.</summary>
    public TRow? RowOf(int place)
    {
        _ = Size;
        foreach (var (row, shown) in rows)
            if (shown == place)
                return row;
        return null;
    }

    /// <summary>Moves until an entry can be seen.</summary>
    public void ShowEntry(int place)
    {
        _ = Size;
        var top = place / Columns * Pitch;
        if (top < Distance || top + RowHeight > Distance + Size.Y)
            Distance = top - (Size.Y - RowHeight) / 2;
    }

    /// <inheritdoc/>
    protected override void ArrangeChildren()
    {
        Length = Padding.Height + (Count + Columns - 1) / Columns * Pitch - (Count > 0 ? Spacing : 0);
        KeepWithin();
        Fill();
    }

    /// <inheritdoc/>
    protected override void OnScrolled() => Fill();

    /// <summary>Gives the rows that left the view to entries that came into it.</summary>
    private void Fill()
    {
        var first = Math.Max(0, (int)((Distance - Padding.Top) / Pitch) - 1) * Columns;
        var end = Math.Min(Count, ((int)((Distance + Size.Y - Padding.Top) / Pitch) + 2) * Columns);
        for (var place = first; place < end; place++)
        {
            var slot = Slot(place, first, end, out var isNew);
            var row = rows[slot].Row;
            if (isNew || isStale)
            {
                rows[slot] = (row, place);
                row.IsActive = true;
                Show(row, place);
            }
            var room = Size.X - Padding.Width - (HasBar ? 12 : 0);
            var width = (room - Spacing * (Columns - 1)) / Columns;
            row.Arrange(new(Padding.Left + place % Columns * (width + Spacing), Padding.Top + place / Columns * Pitch), new(width, RowHeight));
        }
        for (var i = 0; i < rows.Count; i++)
            if (rows[i].Place < first || rows[i].Place >= end)
            {
                rows[i] = (rows[i].Row, -1);
                rows[i].Row.IsActive = false;
            }
        isStale = false;
    }

    private int Slot(int place, int first, int end, out bool isNew)
    {
        var free = -1;
        for (var i = 0; i < rows.Count; i++)
            if (rows[i].Place == place)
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
