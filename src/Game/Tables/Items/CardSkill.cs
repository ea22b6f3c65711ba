namespace GreyBastion.Game;

/// <summary>The passive skill of every card.</summary>
public sealed class CardSkill
{
    private CardSkill()
    {
    }

    public static CardSkill instance { get; } = new();

    /// <summary>Skills by card id.</summary>
    public IReadOnlyDictionary<int, PreSkill> SkillList { get; } = CardRows.All.ToDictionary(row => row.Id, row => row.Skill);
}
