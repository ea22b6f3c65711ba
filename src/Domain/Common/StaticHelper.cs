namespace GreyBastion.Domain;

/// <summary>Access to the player's warrior.</summary>
public static class StaticHelper
{
    private const int Key = 1;

    /// <summary>Whether a player with a warrior was loaded.</summary>
    public static bool HasWarrior => SaveDataManager.HasProfile && SaveDataManager.GetProfile().userWarriorMap.ContainsKey(Key);

    /// <summary>The player's warrior.</summary>
    public static UserWarrior GetCurrentWarrior() => SaveDataManager.GetProfile().userWarriorMap[Key];
}
