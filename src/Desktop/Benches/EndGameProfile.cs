/*
 * Fills a new player's profile in memory until its bag, mission record and warrior look like those
 * of somebody far into the game. Nothing in it is drawn at random here: Weapon derives an item
 * from its bag number alone, so the same count gives the same weapons.
 */
namespace GreyBastion.Desktop;

/// <summary>Creates an end-game profile for benchmarks and tests.</summary>
public static class EndGameProfile
{
    private const int Missions = 600;

    /// <summary>A profile with the given number of weapons in the bag, each with a rune and three add-ons.</summary>
    public static UserProfile Create(int weapons)
    {
        var profile = UserIntroManager.InitializeNewPlayer(long.MaxValue);
        profile.setPlayerEnergyMax(12);
        profile.userIntroStep = 10;
        profile.userMissionData = Enumerable.Range(1, Missions).ToDictionary(mission => mission, _ => 5);
        profile.mailingGifts.Add(
            new MailingFriendGift
            {
                id = 1,
                t = GiftType.Friends,
                n = "Mara",
                d = "Hold on.",
            }
        );
        profile.events.Add(new SpecialEvent { evid = EventId.NewComer7Days, rd = { [CounterType.BossKilledTotal] = 7 } });
        var warrior = profile.userWarriorMap[1];
        // The float keeps this from being an integer division: a member with the value 0 gets 1, 1
        // gets 0.5 and 3 gets 0.25.
        warrior.warriorMorph = Enum.GetValues<CharacterDNAType>().ToDictionary(key => key, key => 1 / (1f + (int)key));
        // Keys and bagId must agree, so both come from the same number. Zero weapons leave an
        // empty bag, and a negative count throws.
        warrior.warriorGearSlot = Enumerable.Range(1, weapons).ToDictionary(bagId => bagId, bagId => (GameItem)Weapon(bagId));
        return profile;
    }

    /// <summary>
    /// Item ids repeat after 500 weapons and levels after 90: bag number 1 gives item 11002 at
    /// level 2, 500 gives item 11001 at level 51.
    /// </summary>
    private static GameWeapon Weapon(int bagId) =>
        new()
        {
            bagId = bagId,
            itemId = 11001 + bagId % 500,
            itemType = ItemType.Weapon,
            itemMainLevel = 1 + bagId % 90,
            stone =
            {
                [1] = new GameStone { itemId = 20101, addOnEffect = { [EffectType.CritDef] = 2.5f } },
            },
            addOnEffect =
            [
                new()
                {
                    effectType = EffectType.AddIceAtk,
                    effectValue = bagId * 0.1f,
                    locked = false,
                },
                new(),
                new(),
            ],
        };
}
