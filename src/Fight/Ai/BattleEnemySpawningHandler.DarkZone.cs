namespace GreyBastion.Fight;

/// <content>The strength of zombies on the floors of the dark zone.</content>
public sealed partial class BattleEnemySpawningHandler
{
    private static readonly int[] missions = [100303, 100401, 100403, 100501, 100504, 100905, 101005];

    /// <summary>The mission whose enemy stats the zombies of a floor use.</summary>
    public static int GetZombieRefMission(int floor) => floor >= 1 && floor <= missions.Length ? missions[floor - 1] : missions[^1];
}
