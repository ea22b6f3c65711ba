namespace GreyBastion.Domain;

/// <summary>One learned node of a skill tree.</summary>
public sealed class SkillTreeData
{
    public int level;
    public bool isResearching;
    public long researchTime;
}
