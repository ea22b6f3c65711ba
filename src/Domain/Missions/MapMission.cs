namespace GreyBastion.Domain;

/// <summary>A mission's objectives and location.</summary>
public sealed record MapMission
{
    public required int missionId { get; init; }
    public required QuestType missionType { get; init; }

    /// <summary>The main objective's target, for mission types that have one.</summary>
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

    /// <summary>The mission's number on its floor, from 1.</summary>
    public required int sessionId { get; init; }

    /// <summary>Raises reward levels above the floor's own.</summary>
    public int suggestedLv { get; init; }

    /// <summary>The item that a contract pays.</summary>
    public int contractReward { get; init; }

    /// <summary>How often it can be fought before its battle count must be reset.</summary>
    public int battleTimes { get; init; }
}
