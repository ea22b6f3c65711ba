namespace GreyBastion.Domain;

/// <summary>The medal skills of player-versus-player battles.</summary>
public static class PvpSkillRequirement
{
    /// <summary>The skills in the order of the medals.</summary>
    public static IReadOnlyList<PVP_MedalSkillEffectClass> Pvp_MedalSkillList { get; } = [.. Sheet.Load("Medals").Select(Skill)];

    private static PVP_MedalSkillEffectClass Skill(SheetRow row) =>
        new(
            row.Named<MedalType>("medal"),
            Requirement: [.. row.Text("requires").Split(',').Select(int.Parse)],
            IsAffectedByTime: row["timed"] == 1,
            SkillCD: row.Number("wait"),
            SkillCDPerLevel: row.Number("waitGrowth"),
            AffectArea: row.Number("area"),
            AffectAreaPerLevel: row.Number("areaGrowth"),
            Power: row.Number("power"),
            PowerPerLevel: row.Number("powerGrowth"),
            Duration: row.Number("lasts"),
            DurationPerLevel: row.Number("lastsGrowth")
        );
}
