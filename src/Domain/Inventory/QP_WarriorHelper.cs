namespace GreyBastion.Domain;

/// <summary>Compares gear, and chooses the best.</summary>
public static class QP_WarriorHelper
{
    private static readonly float[] powerByRarity = [1, 1.6f, 3, 6, 10, 16];

    /// <summary>A warrior's stat sheet with its three ratings.</summary>
    public static WarriorInfo SheetOf(UserWarrior warrior)
    {
        var sheet = FormulaManagerNew.CalculatePlayerAbilitiesValue(warrior);
        FormulaManagerNew.CalculateTotalPower(ref sheet, warrior);
        return sheet;
    }

    /// <summary>
    /// The sheet that a warrior would have with a piece in a slot, or with a rune in that slot's piece. A weapon counts as if that hand
    /// fought.
    /// </summary>
    /// <param name="candidate">The piece or the rune; null for what is there now.</param>
    public static WarriorInfo SheetWith(UserWarrior warrior, GearSlot slot, GameItem? candidate)
    {
        const int trialBagId = -1;
        var trial = warrior.CopyForTrial();
        if (slot.IsWeapon)
            trial.warriorCurrentWeapon = slot.Hand;
        if ((candidate is { IsGear: true } ? candidate : slot.ItemOf(warrior)) is not { } source)
            return SheetOf(trial);
        var piece = GameItem.OfKind(source.itemType);
        piece.copyFrom(source);
        piece.SetBackStaticContent();
        if (candidate is { IsGear: false })
            piece.Rune = StaticRuneData.CloneItem(candidate.itemId);
        trial.warriorGearSlot[trialBagId] = piece;
        slot.Put(trial, trialBagId);
        return SheetOf(trial);
    }

    /// <summary>What each effect gains or loses when one piece replaces another. Locked add-ons stay secret.</summary>
    public static IEnumerable<KeyValuePair<EffectType, int>> CompareAddOns(GameItem? worn, GameItem candidate) =>
        Differences(AddOnValues(candidate, 1).Concat(AddOnValues(worn, -1)));

    /// <summary>What each effect gains or loses when one rune replaces another.</summary>
    public static IEnumerable<KeyValuePair<EffectType, int>> CompareTwoStone(GameItem? inserted, GameItem candidate) =>
        Differences([(candidate.effectType, candidate.itemEffect), (inserted?.effectType ?? EffectType.None, -inserted?.itemEffect ?? 0)]);

    /// <summary>A rough measure of a piece, from its rarity and level.</summary>
    public static float GetGameItemPower(GameItem item) =>
        powerByRarity[CommonUtil.ConvertRarityToInt(item.itemRarity) - 1] * item.itemMainLevel;

    /// <summary>The power that a warrior would have with a piece of his bag; a cosmetic one counts by its rarity.</summary>
    public static float PowerWith(UserWarrior warrior, GameItem piece) =>
        piece.IsCosmetic ? (int)piece.itemRarity : SheetWith(warrior, piece).power;

    private static WarriorInfo SheetWith(UserWarrior warrior, GameItem piece)
    {
        var trial = warrior.CopyForTrial();
        trial.warriorCurrentWeapon = 0;
        trial.warriorGearSlot[piece.bagId] = piece;
        (piece is GameEquip gear ? new(gear.equipType) : GearSlot.Weapons[0]).Put(trial, piece.bagId);
        return SheetOf(trial);
    }

    /// <summary>
    /// Equips the weapon and the armour that give the most power, the rarest cloak, and as further weapons those that deal the most damage.
    /// What is worn already gives way only to something better. A warrior who owns both keeps a gun and a melee weapon, and holds the melee
    /// weapon, which needs no ammunition.
    /// </summary>
    public static void EquipBest(UserWarrior warrior)
    {
        ChooseBest(warrior);
        foreach (var piece in GearSlot.Worn(warrior))
            InventoryDataManager.MarkAsSeen(piece);
    }

    /// <summary>The weapons of the bag that <see cref="EquipBest"/> wouldn't take in hand either.</summary>
    public static IEnumerable<GameItem> SpareWeapons(UserWarrior warrior)
    {
        var trial = warrior.CopyForTrial();
        trial.warriorGearSlot = warrior.warriorGearSlot;
        ChooseBest(trial);
        return warrior.warriorGearSlot.Values.Where(item =>
            item is GameWeapon && !InventoryDataManager.CheckIfEquip(item, warrior) && !InventoryDataManager.CheckIfEquip(item, trial)
        );
    }

    /// <summary>
    /// A worn piece, and a spare that looks better than it by the value on its cell but isn't: a slower weapon with more attack, or armour that
    /// gives less power; null for none.
    /// </summary>
    public static (GameItem Worn, GameItem Spare)? FindUnderrated(UserWarrior warrior)
    {
        var spares = warrior.warriorGearSlot.Values.Where(item => !InventoryDataManager.CheckIfEquip(item, warrior)).ToList();
        foreach (var worn in GearSlot.Worn(warrior).Where(static item => !item.IsCosmetic))
            if (
                spares.Where(spare => IsLike(spare, worn)).MaxBy(static spare => spare.getEquipFinalValue()) is { } spare
                && spare.getEquipFinalValue() > worn.getEquipFinalValue()
                && Worth(spare) < Worth(worn)
            )
                return (worn, spare);
        return null;

        float Worth(GameItem piece) => piece is GameWeapon ? SheetWith(warrior, piece).damageDPS : PowerWith(warrior, piece);

        static bool IsLike(GameItem spare, GameItem worn) =>
            spare.itemId != worn.itemId
            && (spare, worn) switch
            {
                (GameWeapon a, GameWeapon b) => IsGun(a) == IsGun(b),
                (GameEquip a, GameEquip b) => a.equipType == b.equipType && a.effectType == b.effectType,
                _ => false,
            };
    }

    private static void ChooseBest(UserWarrior warrior)
    {
        // What a piece adds depends on the others, so the second choice corrects the first.
        ChooseOnce(warrior);
        ChooseOnce(warrior);
    }

    private static void ChooseOnce(UserWarrior warrior)
    {
        var ranked = warrior
            .warriorGearSlot.Values.OrderByDescending(item => PowerWith(warrior, item))
            .ThenByDescending(item => InventoryDataManager.CheckIfEquip(item, warrior))
            .ThenByDescending(GetGameItemPower)
            .ToList();
        var inHand = ranked.OfType<GameWeapon>().OrderBy(IsGun).FirstOrDefault();
        // Bonuses such as more coins count only while a weapon is held, so the others are there to fight with.
        var others = ranked
            .OfType<GameWeapon>()
            .Where(weapon => weapon != inHand)
            .OrderByDescending(weapon => SheetWith(warrior, weapon).damageDPS)
            .ToList();
        var weapons = others.Take(GearSlot.Weapons.Count - 1).Prepend(inHand).OfType<GameWeapon>().ToList();
        if (!weapons.Exists(IsGun) && others.Find(IsGun) is { } gun)
            weapons[^1] = gun;
        weapons = [.. weapons.OrderBy(IsGun)];
        foreach (var slot in GearSlot.Weapons.Concat(GearSlot.Armour))
            slot.Put(warrior, (slot.IsWeapon ? weapons.ElementAtOrDefault(slot.Hand) : ranked.Find(slot.Fits))?.bagId ?? 0);
        warrior.warriorCurrentWeapon = 0;
    }

    private static bool IsGun(GameWeapon weapon) => !FormulaManager.IsMeleeWeapon(weapon.weaponType);

    private static IEnumerable<(EffectType, int)> AddOnValues(GameItem? item, int sign) =>
        from addOn in item?.AddOns ?? []
        where !addOn.locked
        select (addOn.effectType, sign * FormulaManagerNew.CalAddOnValue(addOn.effectType, addOn.effectValue));

    private static IEnumerable<KeyValuePair<EffectType, int>> Differences(IEnumerable<(EffectType Effect, int Value)> changes) =>
        changes
            .AggregateBy(static change => change.Effect, 0, static (sum, change) => sum + change.Value)
            .Where(static sum => sum.Value != 0);
}
