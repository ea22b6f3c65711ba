namespace GreyBastion.Ui;

/// <summary>Chooses the music track for each place and fight.</summary>
public static class BattleMusic
{
    /// <summary>The tracks after a boss dies, after a victory and after a defeat.</summary>
    public const string AfterBoss = "BGM/scifidemo",
        Victory = "BGM/Victory",
        Death = "BGM/Death";

    /// <summary>The track of a mission's last waves.</summary>
    public const string FinalWave = "BGM/MissionNow";

    private const string Lord = "BGM/Lord_Fight_Battle",
        Drums = "BGM/IntenseRisingCinematicPercussionLongMP3",
        Champion = "Boss/bossfight";

    private static readonly WorldLocal<State> state = new(() => new State());

    /// <summary>The player's floor: 0 is the home base, null is none yet. The scene builder keeps it up to date.</summary>
    public static int? Floor
    {
        get => state.Value.Floor;
        set => state.Value.Floor = value;
    }

    /// <summary>The default track of the current floor.</summary>
    public static string? OfPlace() =>
        Floor switch
        {
            null => null,
            < 1 => "BGM/safeshelter",
            _ => "BGM/prisondemo",
        };

    /// <summary>A track as the current floor plays it: each floor of the tower has its own key and lead.</summary>
    public static string OnThisFloor(string track) => Floor is > 0 and var floor ? $"{track}@{floor % 100}" : track;

    /// <summary>The combat track of a floor, and its volume.</summary>
    public static (string Track, float Volume) OfFight(int floor) =>
        (floor, floor % 3) switch
        {
            (10, _) => ("BGM/MissionNow", 0.8f),
            (< 11, 1) => ("BGM/prisondemo", 0.5f),
            (_, 1) => ("BGM/MeaningOfWar", 1),
            (< 11, 2) => ("BGM/MeaningOfWar", 0.7f),
            (_, 2) => ("BGM/LabTheme", 0.7f),
            _ => ("BGM/BGM_InDoor_Tower", 0.9f),
        };

    /// <summary>The track of the boss of a mission.</summary>
    public static string OfBoss(int missionId) =>
        missionId switch
        {
            100205 or 100505 or 101205 => Drums,
            101005 or 101405 => Champion,
            _ => Lord,
        };

    /// <summary>Whether a track belongs to a boss's fight.</summary>
    public static bool IsForBoss(string track) => track is Lord or Drums or Champion;

    private sealed class State
    {
        public int? Floor;
    }
}
