/*
 * Pairs each table of weapons, gear, items, stones, card skills and card pools with one function
 * that packs a row into text and one that rebuilds the row from it. `TextForm.All` gathers these
 * forms; `GenerateStaticData` runs the packing side, and `Compare` runs the unpacking side and
 * checks the result against the game's table as JSON. The two functions of a form agree only by
 * column position, so a column added, removed or moved in one must change in the other too.
 */
using static GreyBastion.Domain.TextForm;

namespace GreyBastion.Domain;

/// <summary>The text forms of the item catalogue and the cards.</summary>
internal static class StaticWeaponSerializer
{
    /// <summary>
    /// Columns that are the same for a whole table aren't written but set again on reading, such as
    /// `itemMainLevel = 1` for weapons and gear; a table row with another value would be reported
    /// as a mismatch, since `Compare` looks at the whole row. Gear's `effectType` is likewise
    /// worked out from the id. Items do write their `itemType`, because it varies by row. A card
    /// pool is its key, then the array as JSON, which holds no "#", ";" or "_" that would split it.
    /// </summary>
    public static TextForm[] Forms =>
        [
            Of(
                "Weapon",
                StaticWeaponData.weaponMap.Values,
                static row => row.itemId,
                static row => Join(';', row.itemId, row.itemRarity, row.weaponType, row.weaponAttack),
                static text => new GameWeapon
                {
                    itemId = text[0],
                    itemType = ItemType.Weapon,
                    itemMainLevel = 1,
                    itemRarity = (RarityType)text[1],
                    weaponType = (WeaponType)text[2],
                    weaponAttack = text[3],
                }
            ),
            Of(
                "Gear",
                StaticWeaponData.equipMap.Values,
                static row => row.itemId,
                static row => Join(';', row.itemId, row.itemRarity, row.equipType, row.equipDef, row.extraMorph),
                static text => new GameEquip
                {
                    itemId = text[0],
                    itemType = ItemType.Equipment,
                    itemMainLevel = 1,
                    itemRarity = (RarityType)text[1],
                    equipType = (EquipmentType)text[2],
                    equipDef = text[3],
                    extraMorph = text[4],
                    effectType = StaticWeaponData.GivesHealth(text[0]) ? EffectType.HpUp : EffectType.None,
                }
            ),
            Of(
                "Item",
                StaticWeaponData.itemMap.Values,
                static row => row.itemId,
                static row =>
                    Join(
                        ';',
                        row.itemId,
                        row.itemRarity,
                        row.itemType,
                        row.itemPurchaseCost,
                        row.itemEffect,
                        row.maxCarryNumber,
                        row.effectType
                    ),
                static text => new GameItem
                {
                    itemId = text[0],
                    itemRarity = (RarityType)text[1],
                    itemType = (ItemType)text[2],
                    itemPurchaseCost = text[3],
                    itemEffect = text[4],
                    maxCarryNumber = text[5],
                    effectType = (EffectType)text[6],
                }
            ),
            Of(
                "Stone",
                StaticRuneData.stoneMap.Values,
                static row => row.itemId,
                static row => Join(';', row.itemId, row.itemRarity, row.stoneType, row.effectType, row.itemEffect),
                static text => new GameStone
                {
                    itemId = text[0],
                    itemType = ItemType.EquipRune,
                    itemRarity = (RarityType)text[1],
                    stoneType = (StoneType)text[2],
                    effectType = (EffectType)text[3],
                    itemEffect = text[4],
                }
            ),
            Of(
                "CardSkill",
                CardSkill.instance.SkillList,
                static row => row.Key,
                static row => Pack(row.Key, row.Value),
                static text =>
                    new(
                        text[0],
                        new PreSkill(
                            (RarityType)text[1],
                            (ConditionType)text[2],
                            (SkillEffectType)text[5],
                            Range(text, 6),
                            Range(text, 8),
                            Range(text, 3),
                            Range(text, 10),
                            Range(text, 12),
                            bool.Parse(text.Text(14)),
                            bool.Parse(text.Text(15))
                        )
                    )
            ),
            Keyed("CardPool", StaticCardPoolData.CardPoolByMissionId, Json, static text => text.Json<int[]>(0)),
        ];

    /// <summary>
    /// Takes two neighbouring columns as From and To: `Range(text, 6)` reads columns 6 and 7, where
    /// `Pack` puts `effect1`.
    /// </summary>
    private static SkillRange Range(Fields text, int first) => new(text[first], text[first + 1]);

    /// <summary>
    /// Fixes the column numbers that the "CardSkill" reader uses: 0 is the id, 3 and 4 are `MinHp`,
    /// 5 is the effect type, 14 and 15 are the flags. This order isn't that of the `PreSkill`
    /// constructor, which takes `MinHp` after both effects. The flags become "True" or "False",
    /// which `bool.Parse` reads back.
    /// </summary>
    private static string Pack(int id, PreSkill card) =>
        Join(
            ';',
            id,
            card.rarity,
            card.conditionType,
            card.MinHp.From,
            card.MinHp.To,
            card.skillEffectType,
            card.effect1.From,
            card.effect1.To,
            card.effect2.From,
            card.effect2.To,
            card.time.From,
            card.time.To,
            card.chance.From,
            card.chance.To,
            card.isPercent1,
            card.isPercent2
        );
}
