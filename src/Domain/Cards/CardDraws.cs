namespace GreyBastion.Domain;

/// <summary>The prices and odds of card draws.</summary>
public static class CardDraws
{
    /// <summary>The item that pays for one draw.</summary>
    public const int Ticket = StaticWeaponData.CARDTICKET;

    /// <summary>The pieces that a drawn card is worth.</summary>
    public const int PiecesPerCard = 10;

    private const int GemsPerCard = 50,
        OpeningMission = 100205;

    private static readonly RarityLists<GameItem> pool = new(
        StaticCardData.cardIdList.Select(static id => StaticCardData.GetCardById(id)!)
    );

    /// <summary>The time between two free draws.</summary>
    public static TimeSpan FreeInterval => TimeSpan.FromHours(8);

    /// <summary>The chance of each rarity in percent, from the lowest.</summary>
    public static IReadOnlyList<int> Odds { get; } = [34, 30, 24, 9, 3];

    /// <summary>Whether the player has come far enough to draw.</summary>
    public static bool IsOpen(UserProfile profile) => profile.userMissionData.ContainsKey(OpeningMission);

    /// <summary>The time until the next free draw; zero or less while one is ready.</summary>
    public static TimeSpan UntilFree(UserProfile profile) => TimeSpan.FromTicks(profile.freeGetCardTime - Clock.UtcNow.Ticks);

    /// <summary>The price of some draws: gems, or else tickets.</summary>
    public static Cost PriceOf(GameValueType paidWith, int count) =>
        paidWith == GameValueType.Diamond ? Cost.Gems(GemsPerCard * count) : Cost.Item(Ticket, count);

    /// <summary>The tickets for one set of exchanged pieces.</summary>
    public static int TicketsFor(QP_CardData card) => (int)card.rarity;

    /// <summary>
    /// The tickets for a drawn card that has all its stars. A draw that took a ticket gives only that one back, or tickets would multiply.
    /// </summary>
    public static int TicketsFor(QP_CardData card, SendDrawCardDataClass draw) =>
        draw is { valueType: GameValueType.Coin, drawCount: > 0 } ? 1 : TicketsFor(card);

    /// <summary>Draws one card.</summary>
    public static QP_CardData Draw(IRandom random)
    {
        var (rarity, roll) = (1, random.Range(0, 100));
        while ((roll -= Odds[rarity - 1]) >= 0)
            rarity++;
        return new()
        {
            cardId = Pick(rarity, random),
            level = 1,
            cardPiece = PiecesPerCard,
        };
    }

    /// <summary>The id of a random card of a rarity.</summary>
    public static int Pick(int rarity, IRandom random) => pool.Pick(rarity, random).itemId;
}
