using System.Globalization;

namespace GreyBastion.Fight;

/// <summary>The current room, and travel between rooms.</summary>
public static partial class MapManager
{
    /// <summary>The home base.</summary>
    public const int Basement = StaticFloorPlanData.basementRoomId;

    /// <summary>The street before the tower, where a new player begins.</summary>
    public const int Street = StaticFloorPlanData.tutorBaseRoomId;

    /// <summary>Stands for the hub where a room's id is asked for.</summary>
    public const int Hub = -1;

    /// <summary>The name of the hub's scene.</summary>
    public const string HubScene = "BaseUIPage";

    /// <summary>Whether the player is in the hub.</summary>
    public static bool IsInHub => World.Current.Scenes.Active == HubScene;

    /// <summary>The number of the present scene; 0 for one that has none, such as a page.</summary>
    public static int Scene =>
        int.TryParse(World.Current.Scenes.Active, NumberStyles.None, CultureInfo.InvariantCulture, out var id) ? id : 0;

    /// <summary>Whether the player is in the basement or the hub, where nothing costs energy.</summary>
    public static bool IsAtHome => Scene == Basement || IsInHub;

    /// <summary>Whether this is the street before the tower, where new players learn to fight.</summary>
    public static bool IsInStreet => Scene == Street;

    /// <summary>Whether this is a room of the tower.</summary>
    public static bool IsNormalScene => Scene is >= 400000 and < 500000;

    /// <summary>Whether this is a map of the dark zone.</summary>
    public static bool IsDarkZoneScene => Scene is >= 800000 and < 820000;
}
