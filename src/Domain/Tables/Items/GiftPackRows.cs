namespace GreyBastion.Domain;

/// <summary>The contents of all gifts except random ones.</summary>
internal static class GiftPackRows
{
    /// <summary>Gifts of one item. Several amounts stand for gifts with consecutive ids.</summary>
    public const string Items = """
        gift                    item  amounts

        Coin500                 7001  500,1000,3000,5000,10000,30000,50000,100000,300000,500000
        Gem5                    7003  5,10,15,20,25,30,50,100,500
        PvpPoint100             7004  100,500,1000,2000,5000,10000

        Rarity1WeaponStone5     9911  5,10,15,20,25,30,35,40,45,50
        Rarity2WeaponStone5     9912  5,10,15,20,25,30,35,40,45,50
        Rarity3WeaponStone5     9913  5,10,15,20,25,30,35,40,45,50
        Rarity4WeaponStone5     9914  5,10,15,20,25,30,35,40,45,50
        Rarity5WeaponStone5     9915  5,10,15,20,25,30,35,40,45,50
        Rarity6WeaponStone5     9916  5,10,15,20,25,30,35,40,45,50

        Rarity1ArmorStone5      9921  5,10,15,20,25,30,35,40,45,50
        Rarity2ArmorStone5      9922  5,10,15,20,25,30,35,40,45,50
        Rarity3ArmorStone5      9923  5,10,15,20,25,30,35,40,45,50
        Rarity4ArmorStone5      9924  5,10,15,20,25,30,35,40,45,50
        Rarity5ArmorStone5      9925  5,10,15,20,25,30,35,40,45,50
        Rarity6ArmorStone5      9926  5,10,15,20,25,30,35,40,45,50

        Rarity1ExpBook5         9095  5,10,15,20,25
        Rarity2ExpBook5         9096  5,10,15,20,25
        Rarity3ExpBook5         9097  5,10,15,20,25
        Rarity4ExpBook5         9098  5,10,15,20,25
        Rarity5ExpBook5         9099  5
        Rarity5ExpBook10        9099  10,15,20,25

        HPElixir1               9002  1,2,3
        StrElixir1              9003  1,2,3
        StaElixir1              9004  1,2,3
        ResElixir1              9005  1,2,3
        AccElixir1              9006  1,2,3
        LucElixir1              9007  1,2,3

        DAILY_GIFT_1            7001  500
        DAILY_GIFT_2            7004  200
        DAILY_GIFT_3            9097  1
        DAILY_GIFT_4            7003  30
        DAILY_GIFT_5            8704  3
        DAILY_GIFT_6            7001  2000
        DAILY_GIFT_7            7003  30
        DAILY_GIFT_8            7001  2500
        DAILY_GIFT_9            7004  400
        DAILY_GIFT_10           9097  3
        DAILY_GIFT_11           7003  30
        DAILY_GIFT_12           8704  3
        DAILY_GIFT_13           7001  3000
        DAILY_GIFT_14           7003  30
        DAILY_GIFT_15           7001  3500
        DAILY_GIFT_16           7004  600
        DAILY_GIFT_17           9098  2
        DAILY_GIFT_18           7003  30
        DAILY_GIFT_19           8704  3
        DAILY_GIFT_20           7001  4000
        DAILY_GIFT_21           7003  150
        DAILY_GIFT_22           7001  3500
        DAILY_GIFT_23           7004  800
        DAILY_GIFT_24           9098  3
        DAILY_GIFT_25           7003  30
        DAILY_GIFT_26           8704  3
        DAILY_GIFT_27           7001  5000
        DAILY_GIFT_28           7003  50

        DailyGemPack_Gem        7003  100
        DailyGoldPack_Gold      7001  5000
        DailySupportPack_WSR5   9915  2
        DailySupportPack_ASR5   9925  2
        DailySupportPack_WSR4   9914  2
        DailySupportPack_ASR4   9924  2
        DailySupportPack_WSR3   9913  2
        DailySupportPack_ASR3   9923  2
        DailyTrainingPack_EBR4  9098  1
        DailyTrainingPack_EBR5  9099  1
        """;

    /// <summary>Gifts that contain other gifts.</summary>
    public const string Gifts = """
        gift                    holds

        NewYearGift             Gem500,Coin300000,Gem20
        DailySupportPack_PACK   DailySupportPack_ASR3,DailySupportPack_WSR3,DailySupportPack_ASR4,DailySupportPack_WSR4,DailySupportPack_ASR5,DailySupportPack_WSR5
        DailyTrainingPack_PACK  DailyTrainingPack_EBR4,DailyTrainingPack_EBR5
        ChungChoutGift          Rarity1To3Weapon,Rarity3To5Weapon,Gem500
        First7Days80Percent     Rarity5Weapon,Gem100,Coin10000
        """;
}
