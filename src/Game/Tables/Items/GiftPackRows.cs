using static GreyBastion.Game.GiftID;
using static GreyBastion.Game.StaticWeaponData;

namespace GreyBastion.Game;

/// <summary>What every gift holds but those that are drawn.</summary>
internal static class GiftPackRows
{
    public static IEnumerable<(GiftID Gift, PackData Pack)> All =>
    [
        .. Series(Coin500, COIN_ITEMID, 500, 1000, 3000, 5000, 10000, 30000, 50000, 100000, 300000, 500000),
        .. Series(Gem5, GEM_ITEMID, 5, 10, 15, 20, 25, 30, 50, 100, 500),
        .. Series(PvpPoint100, PVPPOINT_ITEMID, 100, 500, 1000, 2000, 5000, 10000),

        .. Stones(Rarity1WeaponStone5, WEAPONSTONE_RARITY1),
        .. Stones(Rarity1ArmorStone5, ARMORSTONE_RARITY1),

        .. Series(Rarity1ExpBook5, EXPBOOK_RARITY1, 5, 10, 15, 20, 25),
        .. Series(Rarity2ExpBook5, EXPBOOK_RARITY1 + 1, 5, 10, 15, 20, 25),
        .. Series(Rarity3ExpBook5, EXPBOOK_RARITY1 + 2, 5, 10, 15, 20, 25),
        .. Series(Rarity4ExpBook5, EXPBOOK_RARITY1 + 3, 5, 10, 15, 20, 25),
        .. Series(Rarity5ExpBook5, EXPBOOK_RARITY1 + 4, 5),
        .. Series(Rarity5ExpBook10, EXPBOOK_RARITY1 + 4, 10, 15, 20, 25),

        .. Series(HPElixir1, HP_ELIXIR, 1, 2, 3),
        .. Series(StrElixir1, STR_ELIXIR, 1, 2, 3),
        .. Series(StaElixir1, STA_ELIXIR, 1, 2, 3),
        .. Series(ResElixir1, RES_ELIXIR, 1, 2, 3),
        .. Series(AccElixir1, ACC_ELIXIR, 1, 2, 3),
        .. Series(LucElixir1, LUC_ELIXIR, 1, 2, 3),

        .. Week(1, (COIN_ITEMID, 500), (PVPPOINT_ITEMID, 200), (9097, 1), (GEM_ITEMID, 30), (CARDTICKET, 3), (COIN_ITEMID, 2000), (GEM_ITEMID, 30)),
        .. Week(2, (COIN_ITEMID, 2500), (PVPPOINT_ITEMID, 400), (9097, 3), (GEM_ITEMID, 30), (CARDTICKET, 3), (COIN_ITEMID, 3000), (GEM_ITEMID, 30)),
        .. Week(3, (COIN_ITEMID, 3500), (PVPPOINT_ITEMID, 600), (9098, 2), (GEM_ITEMID, 30), (CARDTICKET, 3), (COIN_ITEMID, 4000), (GEM_ITEMID, 150)),
        .. Week(4, (COIN_ITEMID, 3500), (PVPPOINT_ITEMID, 800), (9098, 3), (GEM_ITEMID, 30), (CARDTICKET, 3), (COIN_ITEMID, 5000), (GEM_ITEMID, 50)),

        Several(NewYearGift, Gem500, Coin300000, Gem20),

        Of(DailyGemPack_Gem, GEM_ITEMID, 100),
        Of(DailyGoldPack_Gold, COIN_ITEMID, 5000),
        Several(
            DailySupportPack_PACK, DailySupportPack_ASR3, DailySupportPack_WSR3, DailySupportPack_ASR4,
            DailySupportPack_WSR4, DailySupportPack_ASR5, DailySupportPack_WSR5),
        Of(DailySupportPack_WSR5, 9915, 2),
        Of(DailySupportPack_ASR5, 9925, 2),
        Of(DailySupportPack_WSR4, 9914, 2),
        Of(DailySupportPack_ASR4, 9924, 2),
        Of(DailySupportPack_WSR3, 9913, 2),
        Of(DailySupportPack_ASR3, 9923, 2),
        Several(DailyTrainingPack_PACK, DailyTrainingPack_EBR4, DailyTrainingPack_EBR5),
        Of(DailyTrainingPack_EBR4, 9098, 1),
        Of(DailyTrainingPack_EBR5, 9099, 1),

        Several(ChungChoutGift, Rarity1To3Weapon, Rarity3To5Weapon, Gem500),
        Several(First7Days80Percent, Rarity5Weapon, Gem100, Coin10000),
    ];

    private static (GiftID, PackData) Of(GiftID gift, int item, int amount) => (gift, new(item, amount));

    private static (GiftID, PackData) Several(GiftID gift, params GiftID[] gifts) => (gift, new(0, 0, gifts));

    /// <summary>Gifts that follow one another and hold more and more of one thing.</summary>
    private static IEnumerable<(GiftID, PackData)> Series(GiftID first, int item, params int[] amounts) =>
        amounts.Select((amount, step) => Of(first + step, item, amount));

    /// <summary>Stones of all six rarities, from 5 to 50.</summary>
    private static IEnumerable<(GiftID, PackData)> Stones(GiftID first, int firstStone) =>
        Enumerable.Range(0, 60).Select(step => Of(first + step, firstStone + step / 10, 5 * (step % 10 + 1)));

    /// <summary>The gifts for seven days of the login calendar.</summary>
    private static IEnumerable<(GiftID, PackData)> Week(int week, params (int Item, int Amount)[] days) =>
        days.Select((day, step) => Of(DAILY_GIFT_1 + 7 * (week - 1) + step, day.Item, day.Amount));
}
