namespace GreyBastion.Domain;

/// <summary>Gem prices of revives and of skipping waits.</summary>
public static class StaticGemData
{
    /// <summary>A revive in a mission: 30 gems more for each death after the first.</summary>
    public static int getRespawnTotalGem(int deaths) => Math.Max(0, deaths - 1) * 30 + 50;

    /// <summary>Ending a countdown at once.</summary>
    public static int getCountDownTimeToGemValue(int secondsLeft) => Math.Max(60, Rounding.Up(secondsLeft / 120f));

    /// <summary>Unlocking another slot in which a cube opens.</summary>
    public static int getUnlockOpeningCubeSlotGemValue(int slot) => slot * 10;

    /// <summary>Opening a cube at once.</summary>
    public static int getFinishOpeningCubeSlotTimeGemValue(int secondsLeft) => Math.Max(1, Rounding.Up(secondsLeft / 1440f));

    /// <summary>Ending an exploration at once.</summary>
    public static int getFinishExplorationGemValue(int secondsLeft) => Math.Max(1, Rounding.Up(secondsLeft / 300f));
}
