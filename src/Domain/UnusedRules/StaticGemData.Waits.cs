namespace GreyBastion.Domain;

/// <content>Gems that end a wait. The game uses <see cref="CommonUtil.CalculateGemForTime"/> for all of them.</content>
public static partial class StaticGemData
{
    /// <summary>A countdown's end.</summary>
    public static int getCountDownTimeToGemValue(int secondsLeft) => Math.Max(60, Rounding.Up(secondsLeft / 120f));

    /// <summary>One more slot in which cubes open; the first is free.</summary>
    public static int getUnlockOpeningCubeSlotGemValue(int slot) => slot * 10;

    /// <summary>A cube that opens at once.</summary>
    public static int getFinishOpeningCubeSlotTimeGemValue(int secondsLeft) => Math.Max(1, Rounding.Up(secondsLeft / 1440f));

    /// <summary>An exploration's end.</summary>
    public static int getFinishExplorationGemValue(int secondsLeft) => Math.Max(1, Rounding.Up(secondsLeft / 300f));
}
