namespace GreyBastion.Domain;

/// <summary>Access to the player's warrior.</summary>
public static class StaticHelper
{
    /// <summary>The warrior's key in the profile.</summary>
    public const int WarriorKey = 1;

    /// <summary>Whether a player with a warrior was loaded.</summary>
    public static bool HasWarrior => SaveDataManager.HasProfile && SaveDataManager.GetProfile().userWarriorMap.ContainsKey(WarriorKey);

    /// <summary>The player's warrior.</summary>
    public static UserWarrior GetCurrentWarrior() => SaveDataManager.GetProfile().userWarriorMap[WarriorKey];
}
