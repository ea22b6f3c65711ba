/*
 * Builds the status lines of an item popup from the item's own data and from the current warrior.
 * Sheet takes the first case that matches, so cloaks and skins are settled before the general gear
 * case, which joins main values, add-ons and socket. Comparison instead measures two warrior
 * sheets, one with the candidate in the slot and one without, and adds the differences in add-ons
 * or rune effects. Add-on effects are worded by Describe and rune changes by RuneText in both
 * paths, so an effect reads alike in each.
 */
using GreyBastion.Art;
using static GreyBastion.Domain.EffectType;

namespace GreyBastion.Ui;

/// <summary>Writes what an item does, and what it would change, as stat lines.</summary>
public static class ItemStats
{
    /// <summary>
    /// Added to a skin's item id to get the id of its description text, so item 5 would read text
    /// 2000005.
    /// </summary>
    private const int SkinDescriptions = 2000000;

    public static Text NameOf(EffectType effect) => CommonTexts.Effect(effect);

    /// <summary>An item's own lines: main values, add-ons and rune, or else its description.</summary>
    public static IEnumerable<QP_PopupStatus> Sheet(GameItem item) =>
        item switch
        {
            GameEquip { equipType: EquipmentType.Cloak } => [new((Text)BagTexts.Cosmetic)],
            GameEquip { equipType: EquipmentType.Skin } => [new((Text)(item.itemId + SkinDescriptions)), .. AddOns(item)],
            { IsGear: true } => [.. MainValues(item), .. AddOns(item), .. Socket(item)],
            { itemType: ItemType.EquipRune } => [new(RuneKind(item)), RuneChange(item.effectType, item.itemEffect)],
            _ => [new(ItemLabels.Description(item))],
        };

    /// <summary>The gain or loss of an add-on's effect, such as "+50% Coins from kills".</summary>
    public static string Describe(EffectType effect, int value)
    {
        // Relies on the order of EffectType: whatever lies outside AddFireDef to AddLightAtk is
        // written directly. ApUp and BombDamage are flat amounts and the others percentages, so
        // 1500 becomes "+1,500" for ApUp but "+1,500%" for most. Zero takes the plus sign too.
        if (effect is < AddFireDef or > AddLightAtk)
            return $"{value:+#,0;-#,0}{(effect is ApUp or BombDamage ? "" : "%")} {NameOf(effect)}";
        // Within the elemental range the defences come first, up to AddLightDef, and the rest are
        // attacks. Reordering the enum would pick the wrong template.
        var template = effect <= AddLightDef ? BagTexts.ElementalDefence : BagTexts.ElementalAttack;
        return GameLanguageManager.Format(template, ("<STR>", $"{value:+#,0;-#,0} {NameOf(effect)}"));
    }

    /// <summary>The line of an add-on of a piece.</summary>
    public static QP_PopupStatus AddOn(GameItem item, AddonEffectClass addOn) =>
        addOn.locked
            ? new((Text)BagTexts.LockedAddOn, Style.Dim, Icons.Lock)
            : Change(addOn.effectType, FormulaManagerNew.CalAddOnValue(addOn.effectType, addOn.effectValue));

    /// <summary>What would change with a piece in a slot, or with a rune in that slot's piece.</summary>
    public static IEnumerable<QP_PopupStatus> Comparison(GameItem candidate, GearSlot slot)
    {
        var warrior = StaticHelper.GetCurrentWarrior();
        var (now, then) = (QP_WarriorHelper.SheetWith(warrior, slot, null), QP_WarriorHelper.SheetWith(warrior, slot, candidate));
        // A rune is compared with the rune in the slot's piece, not with the piece. This is null
        // both for an empty slot and for a piece without a rune.
        var old = candidate.IsGear ? slot.ItemOf(warrior) : slot.ItemOf(warrior)?.Rune;
        // Has to come before the comparisons below, which read the old item's effects.
        old?.SetBackStaticContent();
        List<QP_PopupStatus> lines =
        [
            .. Rating.All.Select(rating => RatingChange(rating, now, then)).OfType<QP_PopupStatus>(),
            .. candidate.IsGear
                ? QP_WarriorHelper.CompareAddOns(old, candidate).Select(change => Change(change.Key, change.Value))
                : QP_WarriorHelper.CompareTwoStone(old, candidate).Select(static change => RuneChange(change.Key, change.Value)),
        ];
        // Tested before the heading is put in front, so this line appears only when neither
        // ratings nor effects differ.
        if (lines.Count == 0)
            lines.Add(new((Text)BagTexts.NoChange, Style.Dim));
        string kind = (Text)(candidate.IsGear ? slot.Name : BagTexts.Rune);
        return
        [
            new(
                GameLanguageManager.Format(
                    old == null ? BagTexts.NothingEquipped : BagTexts.ComparedWith,
                    ("<ITEM>", kind.ToLowerInvariant())
                ),
                Style.Dim
            ),
            .. lines,
        ];
    }

    private static QP_PopupStatus? RatingChange(Rating rating, WarriorInfo now, WarriorInfo then)
    {
        var (from, gain) = (rating.Read(now), rating.Read(then) - rating.Read(now));
        // A smaller gain would round to 0 as a whole number, so it gets no line.
        if (MathF.Abs(gain) < 0.5f)
            return null;
        // The gain is relative to the present rating: from 200 to 230 gives "+15%". A rating of
        // zero or less can't serve as the divisor, so there the plain difference is shown, such as
        // "+30".
        var amount = from > 0 ? $"{gain / from * 100:+#,0.##;-#,0.##}%" : $"{gain:+#,0;-#,0}";
        return new($"{amount} {(Text)rating.Name}", icon: gain > 0 ? Icons.Increase : Icons.Decrease);
    }

    /// <summary>A weapon's range of damage, such as "Attack 90 ~ 110".</summary>
    public static string Attack(GameWeapon weapon)
    {
        var variance = FormulaManagerNew.CalVarianceByWeaponType(weapon.weaponType);
        var (value, plain) = (weapon.getEquipFinalValue(), weapon.getEquipFinalValue(zeroQuality: true));
        return $"{(Text)BagTexts.Attack} {FormulaManager.WeaponQualityText(plain, variance, value, "n0")}";
    }

    /// <summary>The lines of a piece's main and second value.</summary>
    public static IEnumerable<QP_PopupStatus> MainValues(GameItem item)
    {
        var (value, plain) = (item.getEquipFinalValue(), item.getEquipFinalValue(zeroQuality: true));
        if (item is GameWeapon weapon)
        {
            yield return new(Attack(weapon), icon: Icons.Sword);
        }
        else
        {
            // Necklaces and rings get this line ahead of their main value, not in place of it.
            if (item is GameEquip { equipType: EquipmentType.Necklace or EquipmentType.Ring } jewel)
                yield return Main(
                    NameOf(BombDamage),
                    jewel.getEquipSkillDamage(),
                    jewel.getEquipSkillDamage(zeroQuality: true),
                    Icons.Rage
                );
            // A piece with no effect of its own counts as defence, like DefUp; other effects show
            // under their own name.
            yield return item.effectType is None or DefUp
                ? Main(BagTexts.Defence, value, plain, Icons.Shield)
                : Main(NameOf(item.effectType), value, plain, Icons.Heart);
        }
        var hasSecond = item is GameWeapon or GameEquip { equipType: EquipmentType.Helmet or EquipmentType.Chest or EquipmentType.Legs };
        // The second value is asked for only on the kinds above, and the effect is looked up only
        // once that value is at least 1, so other items need no entry in the table.
        if (hasSecond && item.getEquipSecondaryValue() is >= 1 and var second)
            yield return Main(
                NameOf(StaticWeaponData.instance.effectTypeByEquipId[item.itemId]),
                second,
                item.getEquipSecondaryValue(true),
                Icons.Star
            );
    }

    private static QP_PopupStatus Main(Text name, int value, int plain, Icon icon) =>
        new($"{name} {FormulaManager.ExtraQualityText(plain, value)}", icon: icon);

    private static IEnumerable<QP_PopupStatus> AddOns(GameItem item) => item.AddOns.Select(addOn => AddOn(item, addOn));

    private static IEnumerable<QP_PopupStatus> Socket(GameItem item)
    {
        // Without a rune, a piece shows an empty socket only from research level 1; below that it
        // gets no line.
        if (item.Rune is not { } rune)
            return item.itemResearchLv >= 1 ? [new((Text)BagTexts.EmptySocket, Style.Dim, Icons.Unticked)] : [];
        rune.SetBackStaticContent();
        // Percent effects show the rune's number as it is. Others are a share of the piece's final
        // value: 250 with an effect of 5 comes to 12.5 before Rounding.Up.
        var amount = FormulaManagerNew.IsAddOnPercent(rune.effectType)
            ? $"{rune.itemEffect}%"
            : $"{Rounding.Up(item.getEquipFinalValue() * rune.itemEffect * 0.01f):n0}";
        return [new($"+{amount} {NameOf(rune.effectType)}", null, Icons.Gem, RuneColours.Of(rune.effectType))];
    }

    private static QP_PopupStatus Change(EffectType effect, int value) => new(Describe(effect, value));

    private static QP_PopupStatus RuneChange(EffectType effect, int value) => new(RuneText.Describe(effect, value));

    /// <summary>
    /// A rune missing from the map, or of another stone type, is labelled as common.
    /// </summary>
    private static Text RuneKind(GameItem rune) =>
        StaticRuneData.stoneMap.GetValueOrDefault(rune.itemId)?.stoneType switch
        {
            StoneType.Weapon => BagTexts.WeaponRune,
            StoneType.DefArmor => BagTexts.DefenceRune,
            StoneType.HpArmor => BagTexts.HealthRune,
            _ => BagTexts.CommonRune,
        };
}
