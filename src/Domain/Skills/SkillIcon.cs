namespace GreyBastion.Domain;

/// <summary>The icons of passive skills and moves; <c>ItemSprites</c> draws them.</summary>
public enum SkillIcon
{
    Blade,
    Shield,
    Heart,
    Bolt,
    Arrow,
    Eye,
    Rounds,
    Flask,
    Pouch,
    Gem,
}
