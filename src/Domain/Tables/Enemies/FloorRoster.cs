namespace GreyBastion.Domain;

/// <summary>The enemies of a tower floor. Every second enemy is a raider, so that the others stand out.</summary>
/// <param name="Newcomer">The kind that the player first meets here.</param>
/// <param name="Regulars">Further kinds that suit the floor.</param>
/// <param name="MiniBoss">The mini-boss of the floor's final waves.</param>
public sealed record FloorRoster(int Newcomer, IReadOnlyList<int> Regulars, int MiniBoss)
{
    /// <summary>The id that spawns the mission's armed human.</summary>
    public const int Raider = -1;

    /// <summary>From this floor on, rooms mix in enemies that ask for more than blows.</summary>
    public const int FirstMixedFloor = 4;

    /// <summary>From this floor on, somebody carries a shield.</summary>
    public const int FirstShieldFloor = 5;

    private const int ShieldBearerAt = 2,
        MiniBossAt = 5;

    private static readonly Dictionary<int, FloorRoster> all = Sheet
        .Read(FloorRosterRows.Sheet)
        .ToDictionary(row => row.Key, row => new FloorRoster(row["newcomer"], [row["regular"], row["another"]], row["miniBoss"]));

    /// <summary>The roster of a floor; null outside the tower.</summary>
    public static FloorRoster? Of(int floor) => all.GetValueOrDefault(floor);

    /// <summary>
    /// The enemy id for the n-th enemy of a room. From the fourth floor on, one is a mini-boss, and from the fifth on one carries a shield, so
    /// that no single button is enough.
    /// </summary>
    /// <param name="hasMiniBoss">Whether the room suits one.</param>
    public int EnemyInRoom(int floor, int index, bool hasMiniBoss) =>
        index switch
        {
            ShieldBearerAt when floor >= FirstShieldFloor => StaticEnemyData.ShieldBearer,
            MiniBossAt when floor >= FirstMixedFloor && hasMiniBoss => MiniBoss,
            _ => EnemyAt(index),
        };

    /// <summary>The enemy id for the n-th enemy of a room or of its waves, from 0.</summary>
    public int EnemyAt(int index) =>
        (index % 6) switch
        {
            1 => Newcomer,
            3 => Regulars[0],
            5 => Regulars[1],
            _ => Raider,
        };
}
