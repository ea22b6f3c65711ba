namespace GreyBastion.Domain;

/// <summary>The named colours of messages and buttons.</summary>
public enum ColorType
{
    Lime,
    Green,
    Aqua,
    Blue,
    Navy,
    Purple,
    Pink,
    Red,
    Orange,
    Yellow,
    Brown,
}

/// <summary>The colour group of a skill tree node.</summary>
public enum SkillColorType
{
    Blue,
    Red,
    Purple,
    Green,
}
