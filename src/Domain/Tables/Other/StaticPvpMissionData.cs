namespace GreyBastion.Domain;

/// <summary>The tasks of player-versus-player battles, done one after the other.</summary>
public static class StaticPvpMissionData
{
    /// <summary>The missions, in order.</summary>
    public static IReadOnlyList<PvpMissionClass> pvpMission { get; } = [.. Sheet.Load("PvpMissions").Select(Mission)];

    private static PvpMissionClass Mission(SheetRow row) =>
        new(
            [.. row.Amounts<PvpMissionType>("targets").Select(target => new PvpTarget(target.Kind, target.Amount))],
            row.Rewards("rewards")
        );
}

/// <summary>One task: its targets and its rewards.</summary>
public sealed record PvpMissionClass(IReadOnlyList<PvpTarget> missionRequirement, IReadOnlyList<RewardsItemClass> reward);

/// <summary>A goal and its required count.</summary>
public sealed record PvpTarget(PvpMissionType Kind, int Count);
