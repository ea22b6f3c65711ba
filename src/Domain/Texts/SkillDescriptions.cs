namespace GreyBastion.Domain;

/// <summary>The title and description of a skill.</summary>
public static class SkillDescriptions
{
    private const int Titles = 6100,
        Descriptions = 6200;

    /// <summary>The text id of a skill item's title.</summary>
    public static int Title(int itemId) => Titles + itemId;

    /// <summary>What a skill does at a level.</summary>
    public static string Describe(SkillTreeType skill, int level)
    {
        var value =
            level
            * skill switch
            {
                SkillTreeType.BulletLimit => 5,
                SkillTreeType.ReloadSpeed => 3,
                SkillTreeType.DodgeEffectiveTime => 1.5f,
                _ => 1,
            };
        return GameLanguageManager.Format(Descriptions + (int)skill, ("<VALUE>", value), ("<MULTI>", 4 * value));
    }
}
