namespace GreyBastion.Game;

/// <summary>Which track belongs where.</summary>
public static class BattleMusic
{
    /// <summary>What plays when a boss is dead, when a mission is won, and when the player has lost.</summary>
    public const string AfterBoss = "BGM/scifidemo", Victory = "BGM/Victory", Death = "BGM/Death";

    private static readonly WorldLocal<Place> place = new(() => new Place());

    /// <summary>The floor that the player is on; 0 is home, null is nowhere yet. The scene builder keeps it up to date.</summary>
    public static int? Floor
    {
        get => place.Value.Floor;
        set => place.Value.Floor = value;
    }

    /// <summary>What plays when nobody asked for anything else.</summary>
    public static string? OfPlace() => Floor switch
    {
        null => null,
        < 1 => "BGM/safeshelter",
        _ => "BGM/prisondemo",
    };

    /// <summary>The track of a fight on a floor, and how loud it is.</summary>
    public static (string Track, float Volume) OfFight(int floor) => (floor, floor % 3) switch
    {
        (10, _) => ("BGM/MissionNow", 0.8f),
        ( < 11, 1) => ("BGM/prisondemo", 0.5f),
        (_, 1) => ("BGM/MeaningOfWar", 1),
        ( < 11, 2) => ("BGM/MeaningOfWar", 0.7f),
        (_, 2) => ("BGM/LabTheme", 0.7f),
        _ => ("BGM/BGM_InDoor_Tower", 0.9f),
    };

    /// <summary>The track of the boss of a mission.</summary>
    public static string OfBoss(int missionId) => missionId switch
    {
        100205 or 100505 or 101205 => "BGM/IntenseRisingCinematicPercussionLongMP3",
        101005 => "Boss/bossfight",
        _ => "BGM/Lord_Fight_Battle",
    };

    private sealed class Place
    {
        public int? Floor;
    }
}
