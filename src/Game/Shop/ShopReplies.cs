using System.Text.Json.Nodes;

namespace GreyBastion.Game;

/// <summary>Reads the shops' replies.</summary>
internal static class ShopReplies
{
    /// <summary>A free value as a number; 0 when it is absent or something else.</summary>
    public static int ToInt(this JsonNode? value) => int.TryParse(value?.ToString(), out var number) ? number : 0;

    /// <summary>Whether a free value is true.</summary>
    public static bool IsTrue(this JsonNode? value) => value?.ToString() == "true";

    /// <summary>Takes over a reply's totals, and counts what they fell by as spent.</summary>
    public static void TakeTotals(this MessageReturnContent reply) => TakeTotals(reply.latestGem, reply.latestCoin);

    /// <inheritdoc cref="TakeTotals(MessageReturnContent)"/>
    public static void TakeTotals(int gems, int? coins = null)
    {
        var profile = SaveDataManager.GetProfile();
        var newCoins = coins ?? (int)profile.userCoin;
        profile.AddCounter(CounterType.GemUsedTotal, (int)profile.userGem - gems);
        profile.AddCounter(CounterType.CoinUsedTotal, (int)profile.userCoin - newCoins);
        Purchase_FulFillment.UpdateUIDisplay_Currency(gems, newCoins);
    }

    /// <summary>Puts a reply's items into the bags and shows them.</summary>
    public static void Receive(List<GameItem> items)
    {
        foreach (var item in items)
        {
            item.SetBackStaticContent();
            InventoryDataManager.AddCompleteItemToInventory(item);
        }
        RewardDisplay.Show(items);
    }
}
