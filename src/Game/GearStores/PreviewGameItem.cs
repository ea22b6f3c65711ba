namespace GreyBastion.Game;

/// <summary>Lists what a draw can give at one rarity.</summary>
public sealed class PreviewGameItem : DialogPage
{
    /// <summary>The list of a rarity.</summary>
    public PreviewGameItem(DrawOffer offer, RarityType rarity)
        : base($"{RarityColor.ConvertRarityToString(rarity)}  {offer.CountDrawChance(rarity):0.0}%", width: 760)
    {
        const int perRow = 7,
            maxRows = 4,
            rowHeight = 98;
        List<GameItem> prizes = [.. offer.Prizes(rarity).Select(static prize => DisplayItems.Of(prize.itemId)!)];
        (TitleLabel.Colour, ButtonRow.IsActive) = (RarityColor.ConvertRarityToColor(rarity).Mix(Colour.White, 0.2f), false);
        Content =
        [
            new ItemGrid
            {
                Height = Math.Min(maxRows, (prizes.Count + perRow - 1) / perRow) * rowHeight,
                Decorate = static cell => (cell.Caption, cell.IsAside) = ("", true),
                Items = prizes,
                Clicked = QP_PopUpDetail.ShowLite,
            },
        ];
    }

    [PageSample]
    private static void Sample() => new PreviewGameItem(new(BuyShopType.Weapon, DrawKind.Premium), RarityType.Legendary).Open();
}
