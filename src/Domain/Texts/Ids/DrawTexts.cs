namespace GreyBastion.Domain;

/// <summary>Text ids of the gear stores and their draws.</summary>
public static class DrawTexts
{
    public const int ChallengeRefused = 60181;
    public const int ChallengeAccepted = 60191;
    public const int ChallengeQuestion = 60192;
    public const int ChallengeDeclined = 60193;
    public const int Invitation = 60851;
    public const int InvitationQuestion = 60854;
    public const int FirstAnswer = 60855;
    public const int SecondAnswer = 60856;
    public const int InvitationAccepted = 60857;
    public const int AskAboutArena = 5019534;
    public const int AfterFirstArmour = 70311;
    public const int AfterFirstRune = 71601;
    public const int AfterFirstWeapon = 83231;
    public const int TimeLeft = 200559;
    public const int RateUp = 230160;

    /// <summary>The first of the titles, in the order of <see cref="BuyShopType"/>.</summary>
    public const int WeaponStore = 5019501;

    /// <summary>The first of the names, in the order of <see cref="DrawKind"/>.</summary>
    public const int NormalDraw = 5019510;
    public const int Draw = 5019520;
    public const int DrawCount = 5019521;
    public const int GivesAnything = 5019522;
    public const int GivesPoolWeapon = 5019523;
    public const int GivesRune = 5019524;
    public const int Guarantee = 5019525;
    public const int PoolGuarantee = 5019536;
    public const int FirstIsFree = 5019526;
    public const int SeePrizes = 5019527;
    public const int NextFreeDraw = 5019528;
    public const int FreeDrawNotReady = 5019529;
    public const int Skip = 5019530;
    public const int Reveal = 5019531;
    public const int Challenge = 5019532;
    public const int Help = 5019533;
    public const int GivesJewelry = 5019535;
}
