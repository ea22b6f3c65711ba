namespace GreyBastion.Domain;

/// <summary>Text ids of Title.txt: the title screen.</summary>
public static class TitleTexts
{
    public const int NameAbove = 5014051;
    public const int NameBelow = 5014052;
    public const int Tagline = 5014053;
    public const int Start = 5014054;
}
