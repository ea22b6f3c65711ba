namespace GreyBastion.Domain;

/// <summary>A mission to play: what it asks for, and where.</summary>
public sealed record MapMission
{
    public required int missionId { get; init; }
    public required QuestType missionType { get; init; }

    /// <summary>What the main objective aims at, for the kinds that need to say it.</summary>
    public int reqTargetId { get; init; }

    public int reqNumber { get; init; }

    /// <summary>The challenge for the second star.</summary>
    public QuestCounterType objective2 { get; init; } = QuestCounterType.None;

    /// <summary>The challenge for the third star.</summary>
    public QuestCounterType objective3 { get; init; } = QuestCounterType.None;

    /// <summary>The room it is played in.</summary>
    public required int roomId { get; init; }

    /// <summary>The floor of the tower; from 101 on, the same floors in the dark. Contracts lie on floor 900.</summary>
    public required int floorId { get; init; }

    /// <summary>Its place on the floor, from 1.</summary>
    public required int sessionId { get; init; }

    /// <summary>Raises the levels of what the mission gives, beyond what its floor does.</summary>
    public int suggestedLv { get; init; }

    /// <summary>The item that a contract pays.</summary>
    public int contractReward { get; init; }

    /// <summary>How often it can be fought before its battle count must be reset.</summary>
    public int battleTimes { get; init; }
}
