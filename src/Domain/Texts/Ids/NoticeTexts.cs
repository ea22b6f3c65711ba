namespace GreyBastion.Domain;

/// <summary>Text ids of Notices.txt: power banners.</summary>
public static class NoticeTexts
{
    public const int Power = 5013401;
}
