namespace GreyBastion.Domain;

/// <summary>The passive skill of every card.</summary>
public sealed class CardSkill
{
    private readonly Dictionary<int, PreSkill> skills = [];

    private CardSkill()
    {
        foreach (var row in Sheet.Read(CardRows.Sheet))
        {
            skills.Add(row.Key, Read(row));
            Names.Add(row.Key, row.Text("name"));
        }
    }

    public static CardSkill instance { get; } = new();

    /// <summary>Skills by card id, in the order of the collection.</summary>
    public IReadOnlyDictionary<int, PreSkill> SkillList => skills;

    /// <summary>The cards' English names.</summary>
    internal Dictionary<int, string> Names { get; } = [];

    /// <summary>The skill that a row describes.</summary>
    public static PreSkill Read(SheetRow row) =>
        new(
            row.Named<RarityType>("rarity"),
            row.Named<ConditionType>("when"),
            row.Named<SkillEffectType>("effect"),
            SkillRange.Read(row.Text("value")),
            SkillRange.Read(row.Text("value2")),
            SkillRange.Read(row.Text("health")),
            SkillRange.Read(row.Text("time")),
            row.Text("chance") is { Length: > 0 } chance ? SkillRange.Read(chance) : new(100, 100),
            row.Text("value").EndsWith('%'),
            row.Text("value2").EndsWith('%')
        );
}
