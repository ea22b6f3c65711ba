/*
 * Writes rate-up draws, the secret shop, the event shop and gift packs as text and reads them back
 * by field position. An entry of Forms keeps writer and reader side by side, and both must agree
 * on order and separators.
 */
using static GreyBastion.Domain.TextForm;

namespace GreyBastion.Domain;

/// <summary>The text forms of shops, gifts and draw periods.</summary>
internal static class ShopTextForms
{
    /// <summary>
    /// The date has no "_" in it, so it stays one field, and its time of day isn't written. An
    /// event page is a JSON array of rows, which Texts restores before the rows are split. For a
    /// gift, field 4 wins when filled. Otherwise field 3 names a single further gift, but only if
    /// the item id isn't positive: "12;0;1;34;" gives gift 34, while "12;5;1;34;" gives none.
    /// </summary>
    public static TextForm[] Forms =>
        [
            Keyed(
                "StaticSpecialDrawData",
                StaticSpecialDrawData.RateUpMap,
                static row => Closed([$"{row.endDate:yyyy-M-d}", row.rateUpScale, .. row.itemIdList]),
                static text => new RateUpClass(DateTime.Parse(text.Text(0)), text[1], [.. text.Rest(2)])
            ),
            Keyed(
                "StaticSecretShopData",
                StaticSecretShopData.shopItem,
                static row => Closed(row.itemId, row.maxValue, row.ReqLv, row.needCash, row.needGem),
                static text => new SecretShopItemClass(text[0], text[1], text[2], text[3], text[4])
            ),
            Keyed(
                "StaticEventChangeShopData",
                StaticEventChangeShopData.shopItem,
                static page =>
                    Json(page.Select(static row => Closed(row.itemId, row.itemLv, row.itemValue, row.itemRequireLv, row.itemCost))),
                static page =>
                    [.. page.Texts().Each('_').Select(static text => new EventItemData(text[0], text[1], text[2], text[3], text[4]))]
            ),
            Of(
                "GiftStaticData",
                GiftStaticData.Gifts.Select(static gift => (Id: (int)gift, Pack: GiftStaticData.GetGiftById(gift)!)),
                static row => row.Id,
                static row => Join(';', row.Id, row.Pack.itemId, row.Pack.quantity, 0, row.Pack.more.Length > 0 ? Json(row.Pack.more) : ""),
                static text =>
                    (
                        Id: text[0],
                        Pack: new PackData(
                            text[1],
                            text[2],
                            text.Filled.Contains(4) ? text.Json<GiftID[]>(4)
                                : text[1] <= 0 && text[3] > 0 ? [(GiftID)text[3]]
                                : []
                        )
                    )
            ),
        ];
}
