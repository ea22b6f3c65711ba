/*
 * Writes basement levels and rewards, followers, follower styles and skins as rows of text, and
 * reads such rows back into objects. An entry of Forms pairs a writer with a reader that picks the
 * fields by position, so a field added, dropped or moved in one must change in the other too. Pack
 * writes the nested parts of basement and skin rows, and the readers take them apart again with
 * Split, Each and Skin.
 */
using static GreyBastion.Domain.TextForm;

namespace GreyBastion.Domain;

/// <summary>The text forms of the basement, followers and skins.</summary>
internal static class HomeTextForms
{
    /// <summary>
    /// Lists of open length stand last in their row, because Rest and Rewards read from a position
    /// to the end. A follower's statuses start at 8, so a new plain field belongs before them and
    /// moves that 8. A basement row nests its levels: "2;1_50_0_0_10_7_3@" reads as shop 2 with
    /// level 1, Hp 50, both effects 0, needReputaion 10 and 3 of item 7. The blank left after the
    /// last "@" is skipped by Each.
    /// </summary>
    public static TextForm[] Forms =>
        [
            Of(
                "StaticUpgradeBasementData",
                Enum.GetValues<BasementShopEnum>().Select(static shop => (Shop: shop, Levels: Levels(shop))),
                static row => row.Shop,
                static row => $"{row.Shop:D};" + string.Concat(row.Levels.Select(static level => Pack(level.Key, level.Value) + "@")),
                static row =>
                    (
                        Shop: (BasementShopEnum)row[0],
                        Levels: row.Split(1, '@')
                            .Each('_')
                            .ToOrdered(
                                static text => text[0],
                                static text => new BasementLevelData(text[1], text.Number(2), text.Number(3), text[4], text.Rewards(5))
                            )
                    )
            ),
            Of(
                "StaticBasementRewardData",
                StaticBasementRewardData.basementDict.Values,
                static row => row.rewardId,
                static row =>
                    Join(';', row.rewardId, row.taskType1, row.task1Value, row.taskType2, row.task2Value, row.rewardType, row.rewardValue),
                static text => new BasementReward(
                    text[0],
                    (BasementHunterTaskType)text[1],
                    text[2],
                    (BasementHunterTaskType)text[3],
                    text[4],
                    (ItemType)text[5],
                    text[6]
                )
            ),
            Keyed(
                "StaicFollowerData",
                StaticFollowerData.followersDataMap,
                static row =>
                    Closed([
                        row.AttackType,
                        row.unlockValue,
                        row.baseAttack,
                        row.baseValue,
                        row.upgradeAttackScaler,
                        row.upgradeEffectScaler,
                        row.careerType,
                        row.defaultWeapon,
                        .. row.followerStatuses,
                    ]),
                static text => new FollowerData
                {
                    AttackType = text[0],
                    unlockValue = text[1],
                    baseAttack = text[2],
                    baseValue = text[3],
                    upgradeAttackScaler = text.Number(4),
                    upgradeEffectScaler = text.Number(5),
                    careerType = text[6],
                    defaultWeapon = text[7],
                    followerStatuses = text.Rest(8).ConvertAll(static status => (FollowerStatus)status),
                }
            ),
            Keyed(
                "StaticFollowerStyleData",
                StaticFollowerStyleData.styleData,
                static row => Closed([row.itemType, .. row.canUseFollower]),
                static text => new FollowerStyleData(text[0], text.Rest(1))
            ),
            Of(
                "MorphSkinLibraryDNA",
                MorphSkinLibraryDNA.skin,
                static row => row.Key,
                static row => $"{row.Key};{Pack(row.Value.skinDNA)}:{row.Value.skinGender}:{Pack(row.Value.addon)}",
                static text => new(text[0], Skin(text.Split(1, ':')))
            ),
        ];

    /// <summary>
    /// Asks for the levels from 1 up to and including HighestLevel, so the rows grow with that
    /// constant and there is no level 0.
    /// </summary>
    private static OrderedDictionary<int, BasementLevelData> Levels(BasementShopEnum shop) =>
        Enumerable
            .Range(1, StaticUpgradeBasementData.HighestLevel)
            .ToOrdered(static level => level, level => StaticUpgradeBasementData.GetLevel(shop, level));

    /// <summary>
    /// The level goes first because the reader takes it as the key. The needed items go last, as
    /// the reader pairs up whatever follows field 4.
    /// </summary>
    private static string Pack(int level, BasementLevelData row) =>
        Closed([level, row.Hp, row.effect1, row.effect2, row.needReputaion, .. Flat(row.needItem)]);

    /// <summary>
    /// Writes the enum key as its number, so that the reader can cast it back. Key 3 with value 2
    /// becomes "3_2=", and an empty dictionary becomes an empty text.
    /// </summary>
    private static string Pack<TKey, TValue>(IReadOnlyDictionary<TKey, TValue> values)
        where TKey : Enum => string.Concat(values.Select(static entry => $"{entry.Key:D}_{entry.Value}="));

    /// <summary>
    /// Expects the three parts that the writer joins with ":". An empty first or last part gives an
    /// empty dictionary, since Each skips the blank field.
    /// </summary>
    private static SkinClass Skin(Fields text) =>
        new(
            text.Split(0, '=').Each('_').ToOrdered(static entry => (CharacterDNAType)entry[0], static entry => entry.Number(1)),
            text[1],
            text.Split(2, '=').Each('_').ToOrdered(static entry => (EffectType)entry[0], static entry => entry[1])
        );
}
