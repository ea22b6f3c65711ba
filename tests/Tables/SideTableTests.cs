/*
 * Checks the smaller tables: event calendar, shop upgrades, bad words and body skins. Most cases
 * sit on an edge, such as the last second of an event or a level above the maximum. Dates are
 * passed in, so no result hangs on the clock.
 */
namespace GreyBastion.Tests;

public class SideTableTests
{
    /// <summary>
    /// A profile younger than 15 days gets NewHandDay even in a holiday: created 2026-12-09 it is
    /// exactly 15 days old on the 24th and sees Christmas, one second later it doesn't. Days
    /// without an event and creation dates in the future give NewHandDay too. Midnight on 14
    /// February still belongs to LunarNewYear.
    /// </summary>
    [Theory]
    [InlineData("2026-12-20", "2026-12-06", EventWeekType.NewHandDay)]
    [InlineData("2026-12-24", "2026-12-09T00:00:01", EventWeekType.NewHandDay)]
    [InlineData("2026-12-24", "2026-12-09", EventWeekType.Christmax_HappyNewYear)]
    [InlineData("2027-01-05T23:59:59", "2020-01-01", EventWeekType.Christmax_HappyNewYear)]
    [InlineData("2027-01-06", "2020-01-01", EventWeekType.KiteFestival)]
    [InlineData("2027-01-14", "2020-01-01", EventWeekType.OrvenDay)]
    [InlineData("2027-02-14", "2020-01-01", EventWeekType.LunarNewYear)]
    [InlineData("2027-02-14T00:00:01", "2020-01-01", EventWeekType.ValentinesDay)]
    [InlineData("2027-02-02", "2020-01-01", EventWeekType.NewHandDay)]
    [InlineData("2027-01-14", "2030-01-01", EventWeekType.NewHandDay)]
    public void A_day_belongs_to_its_event(string now, string created, EventWeekType expected) =>
        Assert.Equal(expected, StaticEventWeekData.GetCurrentEventWeek(DateTime.Parse(now), DateTime.Parse(created)));

    [Fact]
    public void A_holiday_gives_something_every_day()
    {
        var now = new DateTime(2027, 3, 10);
        // This event runs over the new year, so seen from March 2027 it ends in 2028.
        Assert.Equal(new(2028, 1, 5), StaticEventWeekData.GetEventWeekEndDate(EventWeekType.Christmax_HappyNewYear, now));
        Assert.Equal(now, StaticEventWeekData.GetEventWeekEndDate(EventWeekType.NewHandDay, now));
        // The loop walks the enum by number, so a holiday placed outside these two bounds goes
        // unchecked.
        for (var holiday = EventWeekType.ThanksGiving; holiday <= EventWeekType.MemorialDay; holiday++)
        {
            var days = StaticEventWeekData.EventWeekReward(holiday);
            // Both the first and last day count, hence the + 1: from the 1st to the 3rd is three
            // days.
            var length =
                (StaticEventWeekData.GetEventWeekEndDate(holiday, now) - StaticEventWeekData.GetEventWeekStartDate(holiday, now)).Days + 1;
            Assert.True(days.Count >= length && days.All(day => day.Count == 2 && day.All(gift => gift.Value > 0)));
        }
    }

    /// <summary>
    /// Level 101 counts as 100, and the second effect is a quarter of the level: 10 gives 2.5. Info
    /// at level 0 still has a first effect of 0.25.
    /// </summary>
    [Theory]
    [InlineData(BasementShopEnum.Weapon, 10, 10f, 2.5f)]
    [InlineData(BasementShopEnum.Info, 0, 0.25f, 0f)]
    [InlineData(BasementShopEnum.Accessory, 101, 100f, 25f)]
    public void A_shop_helps_as_much_as_its_level(BasementShopEnum shop, int level, float effect1, float effect2)
    {
        var profile = new UserProfile { basementLevel = { [shop] = level } };
        Assert.Equal(
            (effect1, effect2),
            (StaticUpgradeBasementData.getEffect(shop, 1, profile), StaticUpgradeBasementData.getEffect(shop, 2, profile))
        );
        // The limit applies only to the effect; reading it must not lower the stored level.
        Assert.Equal(level, profile.basementLevel[shop]);
    }

    /// <summary>
    /// Hp follows 500 * level + 1500, and item 7001 follows 20 * level * (level + 1): level 25
    /// needs 14000 and 13000. Unused item places stay in the row as 0:0.
    /// </summary>
    [Theory]
    [InlineData(1, 2000, 0, "7001:40 0:0 0:0 0:0 0:0")]
    [InlineData(25, 14000, 4000, "7001:13000 8006:95 8007:52 8008:21 8009:2")]
    [InlineData(96, 49500, 15500, "7001:186240 8006:450 8007:336 8008:234 8009:144")]
    [InlineData(100, 51500, 16500, "7001:202000 8006:500 8007:400 8008:300 8009:200")]
    public void A_shop_level_has_its_price(int level, int hp, int reputation, string needed)
    {
        var row = StaticUpgradeBasementData.GetLevel(BasementShopEnum.Coop, level);
        Assert.Equal(
            (hp, reputation, needed),
            (row.Hp, row.needReputaion, string.Join(' ', row.needItem.Select(item => $"{item.ID}:{item.Value}")))
        );
    }

    [Fact]
    public void Innocent_names_pass()
    {
        // With an empty list every name would pass, so the list must be filled for the check below
        // to mean anything.
        Assert.True(StaticBadWordsData.badWordsMap.Count > 50);
        string[] names =
        [
            "player",
            "Grassmann",
            "Assassin",
            "Classic Rose",
            "Van Dyke",
            "Badminton",
            "Computador",
            "Reputation",
            "Essex",
            "Hancock",
            "Pussycat",
            "Titan",
            "NightWatch",
            "Saltwater",
            "SummerDay",
            "Yamashita",
            "Yoshitsune",
            "Harshit",
            "Akshita",
            "HammerDark",
            "Therapist",
            "Siriporn",
        ];
        Assert.All(names, static name => Assert.False(CommonUtil.CheckHasBadWords(name)));
    }

    [Fact]
    public void A_skin_shapes_the_whole_body()
    {
        var skin = MorphSkinLibraryDNA.skin[168004];
        Assert.Equal(52, skin.skinDNA.Count);
        // The values use different scales, 50 beside 0.72, and are compared exactly, with no
        // tolerance.
        Assert.Equal(
            (0.72f, 0.5f, 50f, 1f, 0f),
            (
                skin.skinDNA[CharacterDNAType.Other_Height],
                skin.skinDNA[CharacterDNAType.Arm_Length],
                skin.skinDNA[CharacterDNAType.Hair_Color],
                skin.skinDNA[CharacterDNAType.Skin_Color],
                skin.skinDNA[CharacterDNAType.Beard_Color]
            )
        );
    }
}
