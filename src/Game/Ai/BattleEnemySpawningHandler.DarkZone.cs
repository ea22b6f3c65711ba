namespace GreyBastion.Game;

/// <content>The strength of zombies on the floors of the dark zone.</content>
public sealed partial class BattleEnemySpawningHandler
{
    private static readonly int[] missions = [100303, 100401, 100403, 100501, 100504, 100905, 101005];
    private static readonly int[] levels = [15, 20, 25, 30, 35, 55, 65, 80, 90, 110];

    /// <summary>The mission whose enemy stats the zombies of a floor use.</summary>
    public static int GetZombieRefMission(int floor) => floor >= 1 && floor <= missions.Length ? missions[floor - 1] : missions[^1];

    /// <summary>The level that the map shows for an area; 0 for none.</summary>
    public static int GetZombieIncreaseLevel(int floor) => floor >= 1 && floor <= levels.Length ? levels[floor - 1] : 0;
}
