namespace GreyBastion.Domain;

/// <summary>Ids of the texts that explain refused requests and the state of the server link.</summary>
public static class RequestTexts
{
    public const int Failed = 3701;
    public const int BagFull = 7342;
    public const int NotEnoughCoins = 33000;
    public const int NotEnoughGems = 201561;
    public const int NotEnoughPvpPoints = 5013201;
    public const int NotEnoughEnergy = 7957;
    public const int NotEnoughItems = 7918;
    public const int Busy = 5013202;
    public const int NoAnswer = 50057;
    public const int ConnectionLost = 50066;
    public const int TooManyRequests = 230098;
    public const int AccountMaintenance = 50065;
    public const int ServerMaintenance = 50042;
    public const int DuplicateLogin = 50041;
    public const int PlayerNotFound = 200572;
    public const int FuseFailed = 220041;
    public const int NeedsGems = 33006;
    public const int CannotJoinGuild = 201557;
    public const int AccountChanged = 50030;
    public const int AccountChangeFailed = 50031;
    public const int AccountIdTaken = 50033;
    public const int MessageSent = 230112;
    public const int AlreadyGreeted = 201572;
    public const int GreetingReturned = 3727;
    public const int RaidNeedsTicket = 7483;
    public const int RaidNeedsThreeStars = 5013203;
    public const int NoBattlesLeft = 5013204;
    public const int ResultRefused = 5013205;
    public const int NoRoomForSoMany = 5013206;
}
