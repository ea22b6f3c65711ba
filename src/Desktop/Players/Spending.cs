/*
 * Turns the current profile's points, boxes, spare gear and coins into strength by sending the
 * game's own requests. SpendAll fixes the order: boxes and level-ups first, then points, passives
 * and gear, then potions, cards and skills, and gear levels last. The steps hand nothing to each
 * other except through the profile and warrior, so each works with what the earlier ones left. A
 * null answer from a handler counts as success, so many loops end only at the first refusal.
 */
using static GreyBastion.Domain.SkillTreeType;

namespace GreyBastion.Desktop;

/// <summary>Spends what a player has earned, through the game's rules, as one does who plays well and pays no money.</summary>
internal static class Spending
{
    /// <summary>The shares of the coins that combat skills and a card's next level may take.</summary>
    private const float SkillBudget = 0.3f,
        CardBudget = 0.3f;

    private const int PiecesKept = 12;

    private static readonly WarriorAttribute[] points =
    [
        WarriorAttribute.Vigor,
        WarriorAttribute.Strength,
        WarriorAttribute.Strength,
        WarriorAttribute.Resistance,
    ];

    private static readonly SkillTreeType[] passives = [ExtraHP, ExtraATK, HpPotionLimit, ExtraDEF, AttackSpeed, APCharge, RareItem];

    private static UserProfile Profile => SaveDataManager.GetProfile();

    private static UserWarrior Warrior => StaticHelper.GetCurrentWarrior();

    private static IEnumerable<GameItem> Worn =>
        GearSlot.Weapons.Take(1).Concat(GearSlot.Armour).Select(static slot => slot.ItemOf(Warrior)).OfType<GameItem>();

    /// <summary>Spends everything that can be spent well now.</summary>
    /// <param name="takesOffers">Whether free gear is drawn.</param>
    public static void SpendAll(bool takesOffers = true)
    {
        OpenBoxes();
        GameUpgradeCenter.ApplyLevelUps(Profile, Warrior, null);
        SpendPoints();
        // The order is a priority: each passive takes as many levels as it is granted before the
        // next gets a turn.
        foreach (var node in passives)
            while (SkillTreeServerManager.HandlerSkillTreeUpgradeMessage(Profile, node) == null) { }
        if (takesOffers)
            DrawGear();
        // Gear is chosen while every find is still there, and the rest is broken down before the
        // raising below needs its stones.
        ChooseGear();
        SalvageSpareGear();
        // Tries the whole missing amount, then one pack less after each refusal. With 5 missing
        // and coins for 3, it is refused at 5 and 4, buys 3 and stops.
        foreach (var (offer, packs) in SupplyShop.Missing(Profile).Where(static row => row.Offer.ItemId == StaticWeaponData.POTION_ID))
            for (var affordable = packs; affordable > 0 && offer.Buy(Profile, affordable) != null; affordable--) { }
        PlaceCards();
        if (FeatureLocks.IsOpen(Profile, NewFunctionType.CombatSkill))
            BuySkills();
        while (Warrior.combatItemlevel < Warrior.warriorLv && MessageUpgradeHandler.SendPotionUpgradeRequest()) { }
        // Each turn sorts again and stops at the first success, so the lowest piece that can still
        // go up comes first.
        while (Worn.Where(static item => !item.IsCosmetic).OrderBy(static item => item.itemMainLevel).Any(TryRaise)) { }
        Loadout.RefreshFromChange();
    }

    private static void OpenBoxes()
    {
        // The array is a snapshot, since using an item can change the slots. Each item is used
        // until it is refused.
        foreach (var item in Warrior.warriorItemSlot.Values.Where(InventoryUseManager.CanUse).ToArray())
            if (item.itemType != ItemType.EnergyBar)
                while (InventoryUseManager.HandleUseItemRequest(item.itemId, item.carryNumber, out _) == null) { }
    }

    private static void SpendPoints()
    {
        // Counts by attribute, for a single request. With 4 points allocated and 3 free, the
        // indices 7, 6 and 5 give Resistance, Strength and Strength.
        var added = new int[WarriorAttributes.All.Count];
        // Few come at a time, so the order goes on where it stopped.
        for (var left = GameUpgradeCenter.FreePoints(Profile, Warrior); left > 0; left--)
            added[(int)points[(Warrior.allocatedLevelPoint + left) % points.Length]]++;
        if (added.Sum() > 0)
            MessageUpgradeHandler.SendUpgradeRequest(added);
    }

    private static void DrawGear()
    {
        WeaponShopCenter.HandleAdDraw(new(BuyShopType.Armour, DrawKind.DailyFree), out _);
        foreach (var shop in (BuyShopType[])[BuyShopType.Weapon, BuyShopType.Armour])
            if (new DrawOffer(shop, DrawKind.Normal) is var free && free.IntroStepAfter(Profile) != null)
                WeaponShopCenter.HandleDraw(free, 1, out _);
    }

    /// <summary>Wears what gives the highest rating, slot by slot. The bot fights hand to hand, so its weapon is no gun.</summary>
    private static void ChooseGear()
    {
        Loadout.EquipBest();
        foreach (var slot in GearSlot.Armour.Prepend(GearSlot.Weapons[0]))
        {
            // Each candidate is rated on the whole sheet with the other slots as they stand, so
            // earlier choices affect later ones.
            var best = Warrior
                .warriorGearSlot.Values.Where(item =>
                    slot.Fits(item) && item is not GameWeapon { weaponType: WeaponType.Gun or WeaponType.TwoHandRifle }
                )
                .MaxBy(item => QP_WarriorHelper.SheetWith(Warrior, slot, item).power);
            if (best != null)
                slot.Put(Warrior, best.bagId);
        }
        Warrior.warriorCurrentWeapon = 0;
    }

    /// <summary>Breaks down what isn't worn, for its upgrade stones. A few of the best pieces stay.</summary>
    private static void SalvageSpareGear()
    {
        // Pieces that are kept for another reason don't count towards the 12. Of 15 that may go,
        // the 3 weakest are broken down.
        var spare = Warrior
            .warriorGearSlot.Values.Where(static item => InventoryUseManager.CanSalvage(item) && InventoryDataManager.WhyKept(item) == null)
            .OrderByDescending(QP_WarriorHelper.GetGameItemPower)
            .Skip(PiecesKept);
        foreach (var piece in spare.ToArray())
            InventoryUseManager.HandleDecomposeItem([piece], out _);
    }

    private static void PlaceCards()
    {
        var best = Warrior
            .skillCard.Values.Where(static card => card.cardStar > 0)
            .OrderByDescending(static card => (int)card.rarity + card.cardStar)
            .Take(CardTeam.Size)
            .ToArray();
        // Open slots are emptied first, so that a card that changes its place is not in two at
        // once.
        for (var slot = 1; slot <= CardTeam.Size; slot++)
            if (CardSlots.HasUnlockSlot(Warrior, slot))
                CardSlots.Clear(Warrior, slot);
        foreach (var (index, card) in best.Index())
            CardSlots.Place(Warrior, index + 1, card.cardId);
        // At most one card gains one level per call: the lowest of the team that may rise, if its
        // price is under the card share.
        if (best.Where(static card => CardLevels.WhyNot(card) == null).MinBy(static card => card.level) is { } weakest)
            if (CardLevels.getUpgradeLevelCoinCost(weakest).Amount < Profile.userCoin * CardBudget)
                MessageCardBagManager.SendUpgradeLevel(weakest.cardId, static () => { });
    }

    private static void BuySkills()
    {
        // Taken once, after the card is paid for: 1000 coins less 200 for a card leave a budget of
        // 240.
        var budget = Profile.userCoin * SkillBudget;
        foreach (var skill in TypicalLoadout.SkillOrder.Where(static skill => QP_CombatTreeRule.LevelOf(Profile, skill) < 1))
            if (!TryBuy(skill))
                break;
        // The default of 0 means that no usable skill is learned yet. Otherwise the last match is
        // the strongest, as the list starts with the weakest.
        if (
            TypicalLoadout.UsableSkills.LastOrDefault(static skill => QP_CombatTreeRule.LevelOf(Profile, skill) > 0)
            is not (> 0 and var best)
        )
            return;
        while (TryBuy(best)) { }
        CombatSkillManager.HandleEquipCombatSkill(best, 0);

        bool TryBuy(SkillTreeType skill)
        {
            var price = QP_CombatTreeRule.DetermineUnlockCost(skill, QP_CombatTreeRule.LevelOf(Profile, skill)).Amount;
            if (price > budget || CombatSkillManager.HandleUnlockCombatTree(skill) != null)
                return false;
            budget -= price;
            return true;
        }
    }

    /// <summary>Raises a piece by one level, and its cap where that is in the way.</summary>
    private static bool TryRaise(GameItem item)
    {
        // Lifting the cap counts as success without a level; the caller's next turn can then raise
        // the piece.
        if (item.itemMainLevel >= item.maxLevelCap)
            return LevelCaps.HandleMaxUpGear(item, 1, withGems: false) == null;
        var stones = GearLevels.UpgradeStoneCost(item.itemMainLevel);
        return CombineUpTo(GearLevels.getUpgradeStoneItemId(item), stones)
            && GearLevels.HandleUpgradeGameItemLevel(item, 1, withGems: false) == null;
    }

    /// <summary>Combines lesser stones until there are enough of a kind.</summary>
    private static bool CombineUpTo(int stone, int wanted)
    {
        // Wanting 10 and holding 4, it asks for 6 times StonesPerProduct of the stone whose id is
        // one less, then combines them into 6. The recursion ends at tier 0, and a shortage there
        // shows before anything is combined.
        var missing = wanted - InventoryDataManager.GetNumberOfCarry(stone);
        return missing <= 0
            || UpgradeMaterialManager.TierOf(stone) > 0
                && CombineUpTo(stone - 1, UpgradeMaterialManager.StonesPerProduct * missing)
                && UpgradeMaterialManager.HandleUpgradeMaterial(stone - 1, missing) == null;
    }
}
