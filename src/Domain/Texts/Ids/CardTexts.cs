namespace GreyBastion.Domain;

/// <summary>Text ids of the card bag, the card draw and their result pages.</summary>
public static class CardTexts
{
    public const int Max = 168044;
    public const int LevelUp = 2025;
    public const int NeedsStar = 33028;
    public const int EmptySlot = 1522;
    public const int UnlocksAtLevel = 7469;
    public const int NotEnoughPieces = 27078;
    public const int UnlockSlot = 27079;
    public const int UnlockTeam = 27081;
    public const int Team = 27082;
    public const int All = 200531;
    public const int Owned = 201932;
    public const int NotOwned = 201933;
    public const int NotOwnedYet = 201204;
    public const int AlreadyInTeam = 230087;
    public const int ByRarity = 7391;
    public const int ByLevel = 7392;
    public const int DrawLocked = 73134;
    public const int Help = 5016401;
    public const int AddTeam = 5016402;
    public const int Place = 5016403;
    public const int Remove = 5016404;
    public const int Upgrade = 5016405;
    public const int AtMaxLevel = 5016406;
    public const int Pieces = 5016407;
    public const int Preview = 5016408;
    public const int NoCards = 5016409;
    public const int Exchange = 5016410;
    public const int ExchangeAll = 5016411;
    public const int AboutExchange = 5016412;
    public const int DrawTitle = 5016413;
    public const int DrawCards = 5016414;
    public const int DrawOne = 5016415;
    public const int DrawTen = 5016416;
    public const int FreeDraw = 5016417;
    public const int WatchAd = 5016418;
    public const int FreeAgain = 5016419;
    public const int NotFreeYet = 5016420;
    public const int WithTickets = 5016421;
    public const int WithGems = 5016422;
    public const int AboutDraw = 5016423;
    public const int Reveal = 5016424;
    public const int Continue = 5016425;
    public const int Collected = 5016426;
    public const int Unlocked = 5016427;
    public const int StarUp = 5016428;
    public const int ChooseTeam = 5016430;
    public const int ShownAsHeld = 5016431;
    public const int ShownAtMost = 5016432;
    public const int AtFullStrength = 5016433;
}
