namespace GreyBastion.Domain;

/// <summary>Text ids of the frames and widgets that all pages share; the new ones are in Pages.txt.</summary>
public static class PageTexts
{
    public const int Experience = 1003;
    public const int RagePoints = 1102;
    public const int Gained = 1103;
    public const int Learned = 1112;
    public const int Card = 2716;
    public const int PvpPoints = 201623;
    public const int Close = 5013001;
    public const int Help = 5013002;
    public const int Energy = 5013003;
    public const int NotEnough = 5013004;
    public const int NoItems = 5013006;
    public const int RaidComplete = 5013007;
    public const int Previous = 5013008;
    public const int AnotherChestFirst = 5013009;
    public const int Bag = 5013010;
    public const int Achievements = 5013011;
    public const int Skills = 5013012;
    public const int Mail = 5013013;
    public const int VipActive = 5013014;
    public const int Hold = 5013017;
    public const int PressTwice = 5013018;
    public const int PressAgain = 5013019;
    public const int CoinPrice = 5013020;
    public const int GemPrice = 5013021;
}
