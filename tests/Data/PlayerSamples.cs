/*
 * Builds a player whose missions, gifts, events, appearance and gear are all filled in, with as
 * many weapons as the caller asks for. It starts from a new player and overwrites or adds to what
 * that one holds, so the starting values of all other fields remain.
 */
namespace GreyBastion.Tests;

/// <summary>Players for tests and figures.</summary>
internal static class PlayerSamples
{
    /// <summary>Somebody who has played everything and holds so much gear.</summary>
    public static UserProfile Full(int gear)
    {
        var profile = UserIntroManager.InitilizeNewPlayer(long.MaxValue);
        profile.setPlayerEnergyMax(12);
        profile.userIntroStep = 10;
        profile.mailingGifts.Add(new MailingFriendGift { id = 1, t = GiftType.Friends, n = "Mara", d = "Hold on." });
        profile.events.Add(new SpecialEvent { evid = EventId.NewComer7Days, rd = { [CounterType.BossKilledTotal] = 7 } });
        for (var mission = 1; mission <= 600; mission++)
            profile.userMissionData[mission] = 5;
        var warrior = profile.userWarriorMap[1];
        // Gives each key its own fraction: 0 becomes 1, 1 becomes 0.5 and 3 becomes 0.25.
        warrior.warriorMorph = Enum.GetValues<CharacterDNAType>().ToDictionary(key => key, key => 1 / (1f + (int)key));
        // Bag ids start at 1, and a slot that is already taken gets the new weapon. Item ids
        // repeat after 500 weapons and levels after 90, so weapon 90 has level 0.
        for (var bagId = 1; bagId <= gear; bagId++)
        {
            warrior.warriorGearSlot[bagId] = new GameWeapon
            {
                bagId = bagId,
                itemId = 11000 + bagId % 500,
                itemType = ItemType.Weapon,
                itemMainLevel = bagId % 90,
                stone = { [1] = new GameStone { itemId = 20101, addOnEffect = { [EffectType.CritDef] = 2.5f } } },
                addOnEffect = [new() { effectType = EffectType.AddIceAtk, effectValue = bagId * 0.1f, locked = false }, new(), new()],
            };
        }
        return profile;
    }
}
