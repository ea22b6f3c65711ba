using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>A page on which items are picked, singly or by rarity, to be given up together. Picks last through changes of tab.</summary>
public abstract class BulkPage : FullPage
{
    private readonly QP_AllInventory items;
    private readonly ItemGrid preview = new(BagTexts.NothingSelected, cellSize: 68) { Grow = 1, Clicked = QP_PopUpDetail.ShowLite };
    private readonly Dictionary<RarityType, TextButton> rarityButtons;

    /// <param name="title">The page's name.</param>
    /// <param name="tabs">What can be picked.</param>
    /// <param name="previewTitle">The heading of the preview.</param>
    protected BulkPage(Text title, IReadOnlyList<ItemTab> tabs, Text previewTitle)
        : base(title)
    {
        rarityButtons = Enum.GetValues<RarityType>().ToDictionary(static rarity => rarity, RarityButton);
        Content =
        [
            items = new QP_AllInventory(tabs)
            {
                Clicked = Pick,
                Changed = Refresh,
                Decorate = Decorate,
            },
            Summary = new Section(BagTexts.SelectByRarity)
            {
                Width = 380,
                Children = [new Grid(2) { Children = [.. rarityButtons.Values] }, new Heading(previewTitle, 18), preview],
            },
        ];
    }

    /// <summary>The picked items, each with its amount.</summary>
    protected Dictionary<GameItem, int> Picks { get; } = [];

    /// <summary>The right side, which takes the page's total and main button.</summary>
    protected Section Summary { get; }

    /// <summary>Switches to the tab of a kind of gear; these come first on every such page.</summary>
    public void ShowTab(FuseKind kind) => items.SwitchTab((int)kind.Queue);

    /// <inheritdoc/>
    public override void Refresh()
    {
        foreach (var item in Picks.Keys.Where(static item => !InventoryDataManager.Holds(item)).ToArray())
            Picks.Remove(item);
        items.Grid.Selected = null;
        items.RefreshCurrentPage(freed: Picks.Keys.Count(IsWhollyPicked));
        (preview.Items, preview.Selected) = (Preview(), null);
        foreach (var (rarity, button) in rarityButtons)
        {
            var offered = Pickable(rarity);
            button.IsOn = offered.Count > 0 && offered.TrueForAll(IsWhollyPicked);
            button.Icon =
                button.IsOn ? Icons.Tick
                : offered.Exists(Picks.ContainsKey) ? Icons.Minus
                : Icons.Unticked;
            button.DisabledReason = offered.Count == 0 ? static () => PageTexts.NoItems : null;
        }
    }

    /// <summary>What the preview shows for the picks.</summary>
    protected abstract IReadOnlyList<GameItem> Preview();

    /// <summary>Why the main button can't be used yet.</summary>
    protected Text WhyNotReady() => Picks.Count == 0 ? BagTexts.SelectFirst : 0;

    private static int WholeOf(GameItem item) => item.IsGear ? 1 : Math.Max(1, item.carryNumber);

    private bool IsWhollyPicked(GameItem item) => Picks.GetValueOrDefault(item) >= WholeOf(item);

    private List<GameItem> Pickable(RarityType rarity) =>
        [.. items.Grid.Items.Where(item => item.itemRarity == rarity && InventoryDataManager.WhyKept(item) == null)];

    private TextButton RarityButton(RarityType rarity) =>
        new(RarityColor.ConvertRarityToString(rarity), Icons.Unticked)
        {
            TextColour = RarityColor.ConvertRarityToColor(rarity).Mix(Colour.White, 0.4f),
            TextSize = Style.Small,
            Clicked = () => PickRarity(rarity),
        };

    private void PickRarity(RarityType rarity)
    {
        var offered = Pickable(rarity);
        var unpicks = offered.TrueForAll(IsWhollyPicked);
        foreach (var item in offered)
            if (unpicks)
                Picks.Remove(item);
            else
                Picks[item] = WholeOf(item);
        Refresh();
    }

    private void Pick(GameItem item)
    {
        if (InventoryDataManager.WhyKept(item) is { } refusal)
            refusal.Show();
        else if (WholeOf(item) > 1)
            new UISellCanvas(item, Picks.GetValueOrDefault(item), least: 0, amount => SetAmount(item, amount)).Open();
        else
            SetAmount(item, Picks.ContainsKey(item) ? 0 : 1);
    }

    private void SetAmount(GameItem item, int amount)
    {
        if (amount > 0)
            Picks[item] = amount;
        else
            Picks.Remove(item);
        Refresh();
    }

    private void Decorate(UICardUpgrade cell)
    {
        cell.isClickSell = Picks.TryGetValue(cell.cacheItem!, out var amount);
        (cell.IsSelected, cell.Count) = (false, cell.isClickSell && !cell.cacheItem!.IsGear ? $"-{amount:n0}" : "");
        cell.IsAside = InventoryDataManager.WhyKept(cell.cacheItem!) != null;
        if (cell.Held == null)
            cell.Attach(new ShowDetailPopupMyEventTrigger());
    }
}
