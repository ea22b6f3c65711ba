namespace GreyBastion.Domain;

/// <summary>The teams and slots that a warrior has unlocked, and what stands in them. Teams count from 0 and slots from 1.</summary>
public static class CardSlots
{
    private const int FreeSlots = 2,
        FreeTeams = 3;

    /// <summary>The price of one more team.</summary>
    public static Cost TeamPrice => Cost.Gems(50);

    /// <summary>The team that the warrior fights with.</summary>
    public static int CurrentTeam(UserWarrior warrior) => getCardSlotValue(warrior, CardSlotType.CurrentCardTeam, 0);

    /// <summary>The number of open teams.</summary>
    public static int OpenTeams(UserWarrior warrior) => getCardSlotValue(warrior, CardSlotType.UnlockedCardPage, FreeTeams);

    /// <summary>Whether an index names an open team.</summary>
    public static bool HasTeam(UserWarrior warrior, int team) => team >= 0 && team < OpenTeams(warrior);

    /// <summary>Whether a slot is open, by the highest level so far or by purchase.</summary>
    public static bool HasUnlockSlot(UserWarrior warrior, int slot) =>
        CommonUtil.HighestLevelOf(warrior) >= getUnlockSlotLevel(slot)
        || getCardSlotValue(warrior, CardSlotType.UnlockedCardSlot, FreeSlots) >= slot;

    /// <summary>The warrior level that opens a slot.</summary>
    public static int getUnlockSlotLevel(int slot) => slot <= FreeSlots ? 0 : 10 * slot - 15;

    /// <summary>
    /// Why a slot can't be bought; null when it can. They are sold in order: one purchase opens all slots up to its own, so the last one
    /// alone would be cheaper than each in turn.
    /// </summary>
    public static Refusal? WhyNotUnlock(UserWarrior warrior, int slot) =>
        slot is < 1 or > CardTeam.Size || HasUnlockSlot(warrior, slot) ? Refusal.Failed
        : HasUnlockSlot(warrior, slot - 1) ? null
        : new(ShopTexts.UnlockPreviousFirst);

    /// <summary>The price of opening a slot early.</summary>
    public static Cost getUnlockSlotGemCost(int slot) => Cost.Gems(20 * slot - 10);

    /// <summary>The key of a team's slot in the warrior's record.</summary>
    public static int KeyOf(int team, int slot) => team * CardTeam.Size + slot;

    /// <summary>The card in a team's slot; null when it is empty or the warrior doesn't hold that card.</summary>
    public static QP_CardData? CardAt(UserWarrior warrior, int team, int slot) =>
        warrior.skillCard.GetValueOrDefault(warrior.skillCardSlot.GetValueOrDefault(KeyOf(team, slot)));

    /// <summary>The slot of the current team that holds a card; 0 for none.</summary>
    public static int SlotOf(UserWarrior warrior, int cardId) =>
        Enumerable.Range(1, CardTeam.Size).FirstOrDefault(slot => CardAt(warrior, CurrentTeam(warrior), slot)?.cardId == cardId);

    /// <summary>A card that waits for a slot of the current team that is open and empty; null for none.</summary>
    public static QP_CardData? CardToPlace(UserWarrior warrior) =>
        Enumerable.Range(1, CardTeam.Size).Any(slot => HasUnlockSlot(warrior, slot) && CardAt(warrior, CurrentTeam(warrior), slot) == null)
            ? warrior.skillCard.Values.FirstOrDefault(card => card.cardStar > 0 && SlotOf(warrior, card.cardId) == 0)
            : null;

    /// <summary>Puts an unlocked card into an open slot of the current team, in place of the one that was there.</summary>
    public static Refusal? Place(UserWarrior warrior, int slot, int cardId)
    {
        if (slot is < 1 or > CardTeam.Size || !HasUnlockSlot(warrior, slot))
            return Refusal.Failed;
        if (warrior.skillCard.GetValueOrDefault(cardId) is not { cardStar: > 0 })
            return new(CardTexts.NotOwnedYet);
        if (SlotOf(warrior, cardId) > 0)
            return new(CardTexts.AlreadyInTeam);
        warrior.skillCardSlot[KeyOf(CurrentTeam(warrior), slot)] = cardId;
        return null;
    }

    /// <summary>Empties a slot of the current team.</summary>
    public static void Clear(UserWarrior warrior, int slot) => warrior.skillCardSlot[KeyOf(CurrentTeam(warrior), slot)] = 0;

    /// <summary>Stores one of the counters.</summary>
    public static void setCardSlotValue(UserWarrior warrior, CardSlotType key, int value) => warrior.skillCardSlot[(int)key] = value;

    private static int getCardSlotValue(UserWarrior warrior, CardSlotType key, int initial)
    {
        warrior.skillCardSlot.TryAdd((int)key, initial);
        return warrior.skillCardSlot[(int)key];
    }
}
