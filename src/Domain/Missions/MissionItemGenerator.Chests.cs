namespace GreyBastion.Domain;

/// <content>The contents of locked chests. The fixed order of rolls lets a page preview them.</content>
public static partial class MissionItemGenerator
{
    private const int DarkFloorOffset = 100;

    /// <summary>The gear in one locked chest, still without level and add-ons.</summary>
    public static GameItem GenerateGearForSpecialChest(int floor, int session, IRandom random)
    {
        if (floor >= DarkFloorOffset)
            floor = session + 5 * floor - 475;
        random.Range(0, 1000);
        var rarity = (int)RandomRarityForLockChest(floor, session, random);
        random.Range(0, 1000);

        var catalogue = StaticWeaponData.instance;
        if (random.Range(0, 1000) > 400)
            return StaticWeaponData.Copy((random.Range(0, 1000) > 400 ? catalogue.otherEquip : catalogue.equipByRank).Pick(rarity, random));
        return StaticWeaponData.Copy((floor == 1 ? catalogue.meleeWeaponOnlyByRank : catalogue.weaponByRank).Pick(rarity, random));
    }

    /// <summary>How rare the gear in a locked chest is.</summary>
    public static RarityType RandomRarityForLockChest(int currentFloor, int session, IRandom random)
    {
        var roll = random.Range(0, 1000);
        return currentFloor switch
        {
            <= 1 => roll <= (session <= 1 ? 550 : 400) ? RarityType.Worn : RarityType.Uncommon,
            2 => roll <= 149 ? RarityType.Worn
            : roll <= 400 ? RarityType.Rare
            : RarityType.Uncommon,
            3 => roll <= 400 ? RarityType.Uncommon
            : roll <= 750 ? RarityType.Rare
            : RarityType.Superior,
            <= 5 => roll <= 300 ? RarityType.Uncommon
            : roll <= 700 ? RarityType.Rare
            : RarityType.Superior,
            <= 11 => roll <= 650 ? RarityType.Rare : RarityType.Superior,
            _ => roll <= 600 ? RarityType.Rare : RarityType.Superior,
        };
    }

    /// <summary>The level of the gear in a mission's locked chests.</summary>
    public static int GenerateLvForSpecialChest(int missionId)
    {
        var index = missionId % MissionIds.MISSION_INIT_VAL;
        var floor = index <= 9999 ? index / 100 : (int)(1.5f * (index % 10000 / 100));
        return Math.Clamp(4 * floor + 5, 1, 90);
    }

    /// <summary>The coins in the locked chests.</summary>
    public static int GenerateGold(int diff, int floor, int session)
    {
        var depth = Math.Max(1, floor % DarkFloorOffset) + (floor > DarkFloorOffset ? 9 : 0);
        return (int)((1 + 0.2f * session) * (100 * depth) * (3 * diff + 1));
    }

    internal static int LootLevel(MapMission mission) =>
        ((mission.floorId - (mission.floorId < DarkFloorOffset ? 1 : 90)) * 5 + mission.sessionId) * (3 * mission.suggestedLv + 1);
}
