namespace GreyBastion.Domain;

/// <summary>The missions that several players fight together, wave after wave.</summary>
public static class StaticCoopMissionNewData
{
    /// <summary>The missions by id, from the easiest grade on.</summary>
    public static IReadOnlyDictionary<int, CoopMissionDataClass_New> coopMission_New { get; } =
        Sheet.Load("CoopMissions").ToOrdered(row => row.Key, Mission);

    private static CoopMissionDataClass_New Mission(SheetRow row) =>
        new(
            row.Key,
            row["map"],
            row.Named<LevelGrade>("grade"),
            row.Named<CoopMissionMap>("kind"),
            row.Named<CoopMissionType>("mode"),
            row["cost"],
            row["level"],
            row["power"],
            row["seconds"],
            [.. row.Text("waves").Split('@').Select(SheetRow.ReadRewards)],
            row.Rewards("drops")
        );
}
