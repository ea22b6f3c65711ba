using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>A room that a feature declares by its number. Whatever it leaves out is as in any room of the tower.</summary>
public sealed record Place(int RoomId)
{
    private static readonly Dictionary<int, Place> all = AttributedMethods
        .With<PlacesAttribute>()
        .SelectMany(static feature => (IEnumerable<Place>)feature.Method.Invoke(null, null)!)
        .ToDictionary(static place => place.RoomId);

    /// <summary>All declared places.</summary>
    public static IReadOnlyCollection<Place> All => all.Values;

    public Theme? Theme { get; init; }

    /// <summary>The type of its mission.</summary>
    public QuestType Kind { get; init; } = QuestType.Kill;

    /// <summary>How many enemies it needs at least.</summary>
    public int Enemies { get; init; }

    /// <summary>The mission whose enemy stats all its fighters have.</summary>
    public int? StatsMission { get; init; }

    /// <summary>Makes a room that is laid out by hand.</summary>
    public Func<RoomRequest, SceneObject>? Make { get; init; }

    /// <summary>Builds the meshes of such a room ahead of time, on another thread.</summary>
    public Action? Prepare { get; init; }

    /// <summary>Creates its mission, in place of the usual mode of that type.</summary>
    public Func<BattleBase>? Mission { get; init; }

    /// <summary>Receives the player where there is no mission.</summary>
    public Func<BattleManager, IEnumerator<Wait>>? Enter { get; init; }

    /// <summary>The declared place of a room number; null for a room like any other.</summary>
    public static Place? Of(int roomId) => all.GetValueOrDefault(roomId);
}
