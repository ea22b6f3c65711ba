namespace GreyBastion.Domain;

/// <summary>Text ids of Attribute.txt: the six attributes.</summary>
public static class AttributeTexts
{
    public const int Health = 30001;
    public const int Attack = 30002;
    public const int CriticalChance = 30003;
    public const int CriticalDamage = 30004;
    public const int Defense = 30005;
    public const int Ap = 30006;
    public const int CriticalDefense = 30042;

    /// <summary>The id of an attribute's name.</summary>
    public static int NameOf(WarriorAttribute attribute) => 5016600 + (int)attribute;

    /// <summary>The id of what an attribute does.</summary>
    public static int DescriptionOf(WarriorAttribute attribute) => 5016610 + (int)attribute;
}
