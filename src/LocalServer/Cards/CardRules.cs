namespace GreyBastion.LocalServer;

/// <summary>Card slots, teams, draws, levels and the exchange of pieces.</summary>
internal static class CardRules
{
    [Rule(ActionType.RequestUnlockCardSlot)]
    private static Reply UnlockSlot(Request request)
    {
        var slot = request.Number();
        return CardSlots.WhyNotUnlock(request.Warrior, slot)
            ?? Payment.Take(request.Profile, CardSlots.getUnlockSlotGemCost(slot))
            ?? Reply.With(
                new UnlockCardSlotDataClass
                {
                    result = 1,
                    slotIndex = slot,
                    warriorCardSlot = slot,
                    profileGem = request.Profile.userGem,
                }
            );
    }

    [Rule(ActionType.RequestUnlockCardPage)]
    private static Reply UnlockTeam(Request request)
    {
        var teams = CardSlots.OpenTeams(request.Warrior) + 1;
        if (teams > StaticCardData.CARD_MAXTEAM)
            return Refusal.Failed;
        return Payment.Take(request.Profile, CardSlots.TeamPrice)
            ?? Reply.With(
                new ResultUnlockCardPageDataClass
                {
                    result = 1,
                    unlockedCardPage = teams,
                    profileGem = request.Profile.userGem,
                }
            );
    }

    /// <summary>A count of 0 asks for the free draw.</summary>
    [Rule(ActionType.RequestDrawCard)]
    private static Reply Draw(Request request)
    {
        var (order, profile, collection) = (request.Read<SendDrawCardDataClass>(), request.Profile, request.Warrior.skillCard);
        if (order is not { drawCount: 0 or 1 or 10, valueType: GameValueType.Coin or GameValueType.Diamond })
            return Refusal.Failed;
        if (order.drawCount == 0 && CardDraws.UntilFree(profile) > TimeSpan.Zero)
            return new Refusal(CardTexts.NotFreeYet);
        if (Payment.Take(profile, CardDraws.PriceOf(order.valueType, order.drawCount)) is { } refusal)
            return refusal;

        var reply = new ResultDrawCardDataClass
        {
            result = 1,
            profileGem = profile.userGem,
            profileCoin = profile.userCoin,
            freeGetCardTime = order.drawCount == 0 ? (Clock.UtcNow + CardDraws.FreeInterval).Ticks : profile.freeGetCardTime,
            ticketCarry = (int)Currency.Item(CardDraws.Ticket).BalanceOf(profile),
            drawResults = [.. Enumerable.Range(0, Math.Max(1, order.drawCount)).Select(static _ => CardDraws.Draw(SeededRandom.Shared))],
        };
        var byCompletion = reply.drawResults.ToLookup(card => collection.GetValueOrDefault(card.cardId) is { HasAllStars: true });
        reply.ticketCarry += byCompletion[true].Sum(card => CardDraws.TicketsFor(card, order));
        foreach (var card in byCompletion[false])
        {
            InventoryDataManager.AddSkillCardToInventory(request.Warrior, card.cardId, 0, card.cardPiece);
            reply.changedCards[card.cardId] = collection[card.cardId];
        }
        return Reply.With(reply);
    }

    [Rule(ActionType.RequestUpgradeCardLevel)]
    private static Reply UpgradeLevel(Request request)
    {
        if (!request.Warrior.skillCard.TryGetValue(request.Number(), out var card))
            return new Refusal(CardTexts.NotOwnedYet);
        if ((CardLevels.WhyNot(card) ?? Payment.Take(request.Profile, CardLevels.getUpgradeLevelCoinCost(card))) is { } refusal)
            return refusal;
        card.level++;
        return Reply.With(
            new ResultUpgradeLevelDataClass
            {
                result = 1,
                profileCoin = request.Profile.userCoin,
                changedCards = { [card.cardId] = card },
            }
        );
    }

    [Rule(ActionType.RequestChangeCurrentTeam, OnlyAcknowledges = true)]
    private static Reply ChangeTeam(Request request) => CardSlots.HasTeam(request.Warrior, request.Number()) ? Reply.Ok : Refusal.Failed;

    [Rule(ActionType.RequestChangeCardSet, OnlyAcknowledges = true)]
    private static Reply ChangeCards(Request request) =>
        CardSlots.HasTeam(request.Warrior, request.Read<SendChangeCardSetDataClass>().currentTeam) ? Reply.Ok : Refusal.Failed;

    [Rule(ActionType.RequestCombinePuzzle)]
    private static Reply Combine(Request request) =>
        Exchange(request.Warrior.skillCard.Values.Where(card => card.cardId == request.Number()));

    [Rule(ActionType.RequestCombineAllPuzzle)]
    private static Reply CombineAll(Request request) => Exchange(request.Warrior.skillCard.Values);

    /// <summary>The reply lists a card once for each set of its pieces that was taken, and the pieces that each card has left.</summary>
    private static Reply Exchange(IEnumerable<QP_CardData> cards)
    {
        var reply = new ResultCombinePuzzleDataClass { result = 1 };
        foreach (var card in cards)
        {
            while (card.CanCombine)
            {
                reply.changedCards[card.cardId] = card.cardPiece -= StaticCardData.PUZZLE_COMBINECARD;
                reply.resultCards.Add(card);
            }
        }
        return reply.resultCards.Count > 0 ? Reply.With(reply) : new Refusal(CardTexts.NotEnoughPieces);
    }
}
