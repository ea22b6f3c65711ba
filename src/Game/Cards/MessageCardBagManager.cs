namespace GreyBastion.Game;

/// <summary>The requests of the card collection. Each callback runs only after a success.</summary>
public static class MessageCardBagManager
{
    private static readonly ReplyCallback<Action<IReadOnlyList<DrawnCard>>> drawn = new();

    /// <summary>Whether a draw waits for its reply.</summary>
    public static bool IsDrawing => drawn.Value != null;

    private static UserProfile Profile => SaveDataManager.GetProfile();
    private static UserWarrior Warrior => StaticHelper.GetCurrentWarrior();

    /// <summary>Buys the next locked slot.</summary>
    public static void SendUnlockCardSlot(int slot, Action done) =>
        MessageManager.GetData(ActionType.RequestUnlockCardSlot, $"{slot}", OnSuccess(done));

    /// <summary>Buys one more team.</summary>
    public static void SendUnlockCardPage(Action done) => MessageManager.GetData(ActionType.RequestUnlockCardPage, "", OnSuccess(done));

    /// <summary>Draws one or ten cards for gems or tickets; a count of 0 is the free draw.</summary>
    public static void SendDrawCard(GameValueType paidWith, int count, Action<IReadOnlyList<DrawnCard>> done)
    {
        drawn.Value = done;
        MessageManager.GetData(
            ActionType.RequestDrawCard,
            new SendDrawCardDataClass { valueType = paidWith, drawCount = count },
            static _ => drawn.Take()
        );
    }

    /// <summary>Buys a card's next level.</summary>
    public static void SendUpgradeLevel(int cardId, Action done) =>
        MessageManager.GetData(ActionType.RequestUpgradeCardLevel, $"{cardId}", OnSuccess(done));

    /// <summary>Reports the chosen team.</summary>
    public static void SendChangeCurrentTeam(int team) =>
        MessageManager.GetData(ActionType.RequestChangeCurrentTeam, $"{Math.Clamp(team, 0, StaticCardData.CARD_MAXTEAM - 1)}");

    /// <summary>Reports what stands in every slot of every team.</summary>
    public static void SendChangeCardSet() =>
        MessageManager.GetData(
            ActionType.RequestChangeCardSet,
            new SendChangeCardSetDataClass
            {
                currentTeam = CardSlots.CurrentTeam(Warrior),
                teamCardIds = Enumerable
                    .Range(1, StaticCardData.CARD_MAXTEAM * CardTeam.Size)
                    .ToDictionary(static key => key, static key => Math.Max(0, Warrior.skillCardSlot.GetValueOrDefault(key))),
            }
        );

    /// <summary>Exchanges the spare pieces of one card for tickets.</summary>
    public static void SendCombinePuzzle(int cardId, Action done) =>
        MessageManager.GetData(ActionType.RequestCombinePuzzle, $"{cardId}", OnSuccess(done));

    /// <summary>Exchanges the spare pieces of all cards for tickets.</summary>
    public static void SendCombineAllPuzzle(Action done) => MessageManager.GetData(ActionType.RequestCombineAllPuzzle, "", OnSuccess(done));

    [ReplyHandler(ActionType.RequestUnlockCardSlot)]
    private static void HandleUnlockCardSlot(UnlockCardSlotDataClass reply)
    {
        RequireSuccess(reply.result);
        Profile.SpendDownTo(Currency.Gems, (long)reply.profileGem);
        CardSlots.setCardSlotValue(Warrior, CardSlotType.UnlockedCardSlot, reply.warriorCardSlot);
        SoundHandler.Play("IvoSound/UpgradeHammer");
    }

    [ReplyHandler(ActionType.RequestUnlockCardPage)]
    private static void HandleUnlockCardPage(ResultUnlockCardPageDataClass reply)
    {
        RequireSuccess(reply.result);
        Profile.SpendDownTo(Currency.Gems, (long)reply.profileGem);
        CardSlots.setCardSlotValue(Warrior, CardSlotType.UnlockedCardPage, reply.unlockedCardPage);
        SoundHandler.Play("IvoSound/UpgradeHammer");
    }

    [ReplyHandler(ActionType.RequestDrawCard)]
    private static void HandleDrawCard(ResultDrawCardDataClass reply, GameActionWithData request)
    {
        RequireSuccess(reply.result);
        var isPaid = reply.profileGem != Profile.userGem || reply.profileCoin != Profile.userCoin;
        Profile.SpendDownTo(Currency.Gems, (long)reply.profileGem);
        Profile.SpendDownTo(Currency.Coins, (long)reply.profileCoin);
        Profile.freeGetCardTime = reply.freeGetCardTime;
        AddTickets(reply.ticketCarry - (int)Currency.Item(CardDraws.Ticket).BalanceOf(Profile));

        var order = MyJsonConverter.Read<SendDrawCardDataClass>(request.data);
        var cards = reply.drawResults.ConvertAll(card => new DrawnCard(
            card,
            Warrior.skillCard.GetValueOrDefault(card.cardId) is { HasAllStars: true } ? CardDraws.TicketsFor(card, order) : 0
        ));
        foreach (var (id, card) in reply.changedCards)
            Warrior.skillCard[id] = card;
        foreach (var card in reply.drawResults)
            Achievements.CountCard(card.cardId, card.cardPiece);
        Loadout.RefreshFromChange();
        CloudAnalyticsManager.DrawItem("Card", cards.Count, isPaid ? 1 : 0);
        drawn.Take()?.Invoke(cards);
    }

    [ReplyHandler(ActionType.RequestUpgradeCardLevel)]
    private static void HandleUpgradeCardLevel(ResultUpgradeLevelDataClass reply)
    {
        RequireSuccess(reply.result);
        Profile.SpendDownTo(Currency.Coins, (long)reply.profileCoin);
        foreach (var (id, card) in reply.changedCards.Where(static entry => Warrior.skillCard.ContainsKey(entry.Key)))
            Warrior.skillCard[id] = card;
        Loadout.RefreshFromChange();
        UIMessageManager.StartMessage((Text)CardTexts.LevelUp);
        SoundHandler.Play("MenuEffect/PickLevelUp");
    }

    [ReplyHandler(ActionType.RequestCombinePuzzle)]
    private static void HandleCombinePuzzle(ResultCombinePuzzleDataClass reply)
    {
        RequireSuccess(reply.result);
        foreach (var (id, pieces) in reply.changedCards)
            Warrior.skillCard.GetValueOrDefault(id)?.cardPiece = (int)pieces;
        var tickets = reply.resultCards.Sum(CardDraws.TicketsFor);
        AddTickets(tickets);
        RewardDisplay.Show(Rewards.Of(CardDraws.Ticket, tickets));
    }

    [ReplyHandler(ActionType.RequestCombineAllPuzzle)]
    private static void HandleCombineAllPuzzle(ResultCombinePuzzleDataClass reply) => HandleCombinePuzzle(reply);

    private static Action<bool> OnSuccess(Action done) =>
        isSuccess =>
        {
            if (isSuccess)
                done();
        };

    private static void RequireSuccess(int result)
    {
        if (result != 1)
            throw new InvalidDataException($"The card request failed with result {result}");
    }

    private static void AddTickets(int amount)
    {
        if (amount > 0)
            InventoryDataManager.AddItemToInventory(Profile, CardDraws.Ticket, amount);
        else if (amount < 0)
            InventoryDataManager.ConsumeItem(CardDraws.Ticket, -amount);
    }
}
