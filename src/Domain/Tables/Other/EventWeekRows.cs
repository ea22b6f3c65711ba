namespace GreyBastion.Domain;

/// <summary>
/// The holidays: their first and last day, month first, and what each day gives. C is coins and modify stones; W1 to W3 and A1 to A3 are
/// weapon and armor stones by rarity, with energy bars; G100/8503 is a hundred gems and a box. Any other day names its two gifts.
/// </summary>
internal static class EventWeekRows
{
    public const string Sheet = """
        event                   first  last   days
        ThanksGiving            11-20  11-28  C,W1,C,A1,C,W2,C,A2,G100/8515
        Christmax_HappyNewYear  12-23  01-05  C,W1,C,W2,C,A1,G50/8515,C,A2,C,W3,C,A3,G100/8503
        Anniversary             09-27  10-02  C,C,W1,C,A1,G100/8503
        OrvenDay                01-14  01-21  C,W1,C,A1,C,W2,C,G100/8509
        LunarNewYear            02-03  02-13  C,W1,C,A1,C,G50/8509,C,W2,C,A2,G100/8515
        ValentinesDay           02-14  02-16  C,9912×5+9922×5,G50/8503
        WomensDay               03-01  03-09  C,W1,C,A1,C,W2,C,A2,G100/8503
        WhiteDay                03-10  03-18  C,W1,C,A1,C,W2,C,A2,G100/8509
        AprilFoolsDay           03-30  04-03  C,W1,C,A1,G100/8503
        Easter                  04-04  04-14  C,W1,C,A1,C,G50/8509,C,W2,C,A2,G100/8515
        GoldenWeek              04-29  05-07  C,W1,C,A1,C,W2,C,A2,G100/8515
        MothersDay              05-08  05-10  C,C,G50/8509
        BuddhasDay              05-14  05-21  C,W1,C,C,W2,C,A2,G100/8503
        DragonBoatFestival      06-10  06-17  C,W1,C,C,W2,C,A2,G100/8515
        FathersDay              06-19  06-21  C,C,G50/8503
        HerosGift1              07-01  07-05  C,W1,C,A1,G100/8509
        SummerHoliday1          07-18  07-24  C,W1,C,W2,C,A2,G100/8515
        HerosGift2              08-01  08-05  C,W1,C,A1,G100/8503
        SummerHoliday2          08-25  08-31  C,W1,C,W2,C,A2,G100/8509
        MoonFestival            09-16  09-21  C,C,W1,C,A1,G100/8515
        Halloween               10-25  11-02  C,W1,C,A1,C,W2,C,A2,G100/8509
        HerosGift3              12-09  12-13  C,W1,C,A1,G50/8509
        HerosGift4              12-02  12-05  C,W1,C,G50/8503
        KiteFestival            01-06  01-13  C,W1,C,A1,C,W2,C,G100/8503
        SpecialOffer            01-22  01-31  C,W1,C,A1,G50/8515,C,W2,C,A2,G100/8503
        LanternFestival         02-18  02-28  C,W1,C,A1,C,G50/8509,C,W2,C,A2,G100/8515
        ComedyFestival          03-19  03-28  C,W1,C,A1,C,W2,C,A2,C,A3,G100/8515
        MusicFestival           04-15  04-22  C,W1,C,C,W2,C,A2,G100/8503
        HerosGift5              04-24  04-28  C,W1,C,A1,G100/8509
        MemorialDay             05-26  05-31  C,C,W1,C,A1,G100/8509
        NewHandDay              -      -      7001×500+8500×1,9911×10+8506×1,7001×1000+8512×1,9921×10+8501×1,7001×1000+8507×1,9912×10+8513×1,7001×1500+8502×1,9912×10+8508×1,7001×1500+8514×1,9913×10+9913×10,7001×3000+7003×100,7001×5000+7003×200,8504×1+9915×10,8510×1+9925×10
        """;
}
