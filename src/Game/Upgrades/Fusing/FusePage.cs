using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>A page on which pieces of one kind are picked for a fuse, with a tab for each kind.</summary>
public abstract class FusePage : FullPage
{
    private readonly QP_AllInventory items;
    private readonly UICardUpgrade[] slots;
    private FuseEffect? effect;

    /// <param name="title">The page's name.</param>
    /// <param name="about">What the fuse does.</param>
    /// <param name="kind">The first tab.</param>
    /// <param name="pieces">How many pieces it takes.</param>
    protected FusePage(Text title, Text about, FuseKind kind, int pieces)
        : base(title)
    {
        Kind = kind;
        BarItem = new TabBar([.. FuseKind.All.Select(static each => (Text)each.Tab.Name)])
        {
            Selected = (int)kind.Queue,
            Changed = index => Show(FuseKind.All[index]),
        };
        slots = [.. Enumerable.Range(0, pieces).Select(MakeSlot)];
        items = new QP_AllInventory([kind.Tab], ForgeTexts.NothingToFuse) { Clicked = PickListed, Decorate = Decorate };
        Content =
        [
            ListSide = new Column(Style.Gap) { Grow = 1, Children = [items] },
            Summary = new Section
            {
                Width = 430,
                Children = [new Note(about) { Align = Align.Centre }, new Row(14, Align.Centre) { Children = slots }],
            },
        ];
    }

    /// <summary>The kind of gear shown.</summary>
    protected FuseKind Kind { get; private set; }

    /// <summary>Whether equipped pieces head the list.</summary>
    protected bool ListsWornFirst { get; init; }

    /// <summary>The picked pieces, in the order of picking.</summary>
    protected List<GameItem> Picks { get; } = [];

    /// <summary>The column of the grid.</summary>
    protected Element ListSide { get; }

    /// <summary>The right side, which takes the result and the buttons.</summary>
    protected Section Summary { get; }

    /// <inheritdoc/>
    public override void Refresh()
    {
        Picks.RemoveAll(static piece => !InventoryDataManager.Holds(piece));
        items.Grid.Selected = null;
        items.RefreshCurrentPage();
        foreach (var (index, slot) in slots.Index())
        {
            slot.FillInCard(Picks.ElementAtOrDefault(index));
            (slot.IsNew, slot.Mark) = (false, slot.cacheItem == null ? Icons.Plus : null);
        }
    }

    /// <inheritdoc/>
    protected override void OnOpen() => Show(Kind);

    /// <summary>The back key skips a fuse's effect first, so that the player always sees the result.</summary>
    protected override void OnBack()
    {
        if (effect is { IsDestroyed: false })
            effect.Skip();
        else
            base.OnBack();
    }

    /// <summary>Plays a fuse's effect, and then shows its result.</summary>
    protected void ShowFuse(IEnumerable<GameItem> pieces, Action showResult) => effect = Add(new FuseEffect(pieces, WhileOpen(showResult)));

    /// <summary>Whether a piece is listed with the current picks.</summary>
    protected virtual bool Lists(GameItem piece) => true;

    /// <summary>Switches to a kind, with nothing picked.</summary>
    protected virtual void Show(FuseKind kind)
    {
        Kind = kind;
        Picks.Clear();
        items.SelectTap(new(kind.Tab.Name, warrior => kind.Tab.Source(warrior).Where(Lists)) { ListsWornFirst = ListsWornFirst });
        Refresh();
    }

    /// <summary>Why the fuse can't start yet.</summary>
    protected Text WhyNotReady() =>
        Picks.Count < slots.Length ? GameLanguageManager.Format(ForgeTexts.SelectMore, ("<VALUE>", slots.Length - Picks.Count)) : "";

    /// <summary>Gives the page's sample new pieces, already picked.</summary>
    protected void PickSamples(params int[] itemIds) => Array.ForEach(itemIds, id => Pick(SampleGear.Add(id)));

    private UICardUpgrade MakeSlot(int index) =>
        new(null, 96) { DisabledReason = () => index < Picks.Count ? default : WhyNotReady(), Clicked = () => Pick(Picks[index]) };

    /// <summary>A pick may shorten the list or fill it again, so the focus follows the piece. The last one leads on to the fuse.</summary>
    private void PickListed(GameItem piece)
    {
        Pick(piece);
        if (Picks.Count == slots.Length)
            LeadTo(MainButton);
        else
            items.Grid.Focus(piece);
    }

    private void Pick(GameItem piece)
    {
        if (InventoryDataManager.WhyKept(piece) is { } refusal)
            refusal.Show();
        else if (Picks.Count == slots.Length && !Picks.Contains(piece))
            new Refusal(ForgeTexts.NoMorePicks).Show();
        else if (!Picks.Remove(piece))
            Picks.Add(piece);
        Refresh();
    }

    private void Decorate(UICardUpgrade cell)
    {
        (cell.isClickSell, cell.IsSelected, cell.IsFaded) = (Picks.Contains(cell.cacheItem!), false, cell.isEquipped);
        cell.IsAside = InventoryDataManager.WhyKept(cell.cacheItem!) != null;
        if (cell.Held == null)
            cell.Attach(new ShowDetailPopupMyEventTrigger());
    }
}
