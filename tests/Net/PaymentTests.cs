namespace GreyBastion.Tests;

/// <summary>A price is taken whole or not at all.</summary>
public sealed class PaymentTests : RequestFixture
{
    private const int Ticket = MissionRules.RaidTicket;

    [Theory]
    [InlineData(100, 25, 2, 0, null)]
    [InlineData(101, 25, 2, 0, RequestTexts.NotEnoughCoins)]
    [InlineData(100, 26, 2, 0, RequestTexts.NotEnoughGems)]
    [InlineData(100, 25, 3, 0, RequestTexts.NotEnoughItems)]
    [InlineData(100, 25, 2, 1000, RequestTexts.NoRoomForSoMany)]
    [InlineData(-100, 25, 2, 0, RequestTexts.Failed)]
    public void APurchaseIsPaidInFullOrRefused(int coins, int gemsTwice, int tickets, int newItems, int? refusedWith)
    {
        (Profile.userCoin, Profile.userGem) = (100, 50);
        InventoryDataManager.AddItemToInventory(Ticket, 2);

        var refusal = Payment.Take(
            Profile,
            [Cost.Coins(coins), Cost.Gems(gemsTwice), Cost.Gems(gemsTwice), Cost.Item(Ticket, tickets)],
            newItems
        );

        Assert.Equal(refusedWith, refusal?.TextId);
        Assert.Equal(
            refusal == null ? (0, 0, false, 50u) : (100.0, 50.0, true, 0u),
            (
                Profile.userCoin,
                Profile.userGem,
                StaticHelper.GetCurrentWarrior().warriorItemSlot.ContainsKey(Ticket),
                Profile.GetOverallCounter(CounterType.GemUsedTotal)
            )
        );
    }
}
