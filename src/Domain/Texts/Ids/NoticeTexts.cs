namespace GreyBastion.Domain;

/// <summary>Text ids of Notices.txt: gain notices and power banners.</summary>
public static class NoticeTexts
{
    public const int Power = 5013401;
    public const int WeaponSkillLevelUp = 5013402;
    public const int Souls = 5013403;
    public const int Gear = 5013404;
    public const int CardPieces = 5013405;
    public const int Received = 5013406;
}
