namespace GreyBastion.Domain;

/// <summary>What the basement holds for a player: each thing comes with a step of the story, or with a mission won.</summary>
public static class BasementProgress
{
    private const int TeleporterStep = 8,
        TeleporterMission = 100105,
        GiftBoxStep = 11,
        GiftBoxMission = 100205,
        HunterStep = 9,
        LastRescue = 100303;

    private static readonly Dictionary<NPCType, int> rescuedIn = new()
    {
        [NPCType.ArmourShop] = 100104,
        [NPCType.ChipShop] = 100203,
        [NPCType.InfoShop] = LastRescue,
    };

    /// <summary>Whether a keeper is still in the tower.</summary>
    public static bool IsAway(UserProfile profile, NPCType? keeper) =>
        keeper is { } type && rescuedIn.TryGetValue(type, out var mission) && !profile.userMissionData.ContainsKey(mission);

    /// <summary>Whether the teleporter works.</summary>
    public static bool HasTeleporter(UserProfile profile) =>
        profile.userIntroStep >= TeleporterStep || profile.userMissionData.ContainsKey(TeleporterMission);

    /// <summary>Whether the hunter tasks have begun.</summary>
    public static bool HasHunterTasks(UserProfile profile) => profile.userIntroStep >= HunterStep || HasInvasions(profile);

    /// <summary>Whether the basement is invaded, which begins once all of its stores are open.</summary>
    public static bool HasInvasions(UserProfile profile) => profile.userMissionData.ContainsKey(LastRescue);

    /// <summary>Whether the gift box opens.</summary>
    public static bool HasGiftBox(UserProfile profile) =>
        profile.userIntroStep >= GiftBoxStep || profile.userMissionData.ContainsKey(GiftBoxMission);
}
