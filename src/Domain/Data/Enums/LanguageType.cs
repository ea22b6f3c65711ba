namespace GreyBastion.Domain;

/// <summary>The languages of the texts.</summary>
public enum LanguageType
{
    NoSetting = -1,
    English = 0,
    ChineseTraditional = 1,
    ChineseSimplified = 2,
    Portuguese = 3,
    Russian = 4,
    French = 5,
    Spanish = 6,
    Thai = 7,
    Japanese = 8,
    Korean = 9,
    German = 10,
    Italian = 11,
    Persian = 99,
}
