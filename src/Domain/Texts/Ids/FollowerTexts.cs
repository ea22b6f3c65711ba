namespace GreyBastion.Domain;

/// <summary>Text ids of the follower page and the first follower's introduction.</summary>
public static class FollowerTexts
{
    public const int Loyalty = 1143;
    public const int Melee = 7408;
    public const int Ranged = 7409;
    public const int NoneLeft = 27043;
    public const int LevelUp = 230142;
    public const int MaxLoyalty = 230143;
    public const int LevelTooLow = 230144;
    public const int AskRecruit = 230215;
    public const int FirstIntroLine = 83731;
    public const int Joined = 83735;
    public const int Help = 5019801;
    public const int Title = 5019802;
    public const int Training = 5019803;
    public const int Change = 5019804;
    public const int Styles = 5019805;
    public const int Attack = 5019806;
    public const int SkillEffect = 5019807;
    public const int EmptySlot = 5019808;
    public const int ChooseFirst = 5019809;
    public const int InUse = 5019810;
    public const int Recruit = 5019811;
    public const int Take = 5019812;
    public const int NoSkill = 5019813;
    public const int InExchange = 5019814;
    public const int NoGifts = 5019815;

    /// <summary>The id of a career's name.</summary>
    public static int Career(int careerType) => 5000 + careerType;

    /// <summary>The id of an ability's name.</summary>
    public static int SkillName(FollowerStatus skill) => 238000 + (int)skill;

    /// <summary>The id of an ability's description.</summary>
    public static int SkillDescription(FollowerStatus skill) => 239000 + (int)skill;
}
