namespace GreyBastion.Domain;

/// <summary>Text ids of Loading.txt: the loading screen: tips and progress messages.</summary>
public static class LoadingTexts
{
    public const int FirstTip = 1401;
    public const int Loading = 1600;
    public const int LeavingArea = 1601;
    public const int BuildingRooms = 1603;
    public const int SettingUpLights = 1604;
    public const int PlacingChests = 1606;

    /// <summary>The number of tips, whose ids follow <see cref="FirstTip"/>.</summary>
    public static int TipCount => 15;

    /// <summary>The id of a random tip.</summary>
    public static int RandomTip() => FirstTip + SeededRandom.Shared.Range(0, TipCount);
}
