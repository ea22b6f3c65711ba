/*
 * Gives names to numeric keys of localised texts, to be resolved by GameLanguageManager. Its
 * GetStringById searches one id space for all these classes, so a number must be unique beyond
 * this class too. An id without a text logs a fault and shows an error marker in place of the
 * words.
 */
namespace GreyBastion.Domain;

/// <summary>The texts of the basement's keepers, objects and HUD.</summary>
public static class BasementTexts
{
    public const int Emotes = 5019031;
    public const int UseEmote = 5019032;
    public const int EmoteLocked = 5019033;
    public const int EmoteInUse = 5019034;
    public const int EmoteKey = 5019035;
    /// <summary>
    /// The ids from 3002 to 3018 are interleaved with those of BattleTexts, such as Climb at 3010
    /// and DoorsOpen at 3012, so check both before taking a number between them.
    /// </summary>
    public const int Weapons = 3002;
    public const int Information = 3003;
    public const int Training = 3004;
    public const int Jewelry = 3005;
    public const int Supplies = 3007;
    public const int Mirror = 3014;
    public const int Armour = 3016;
    public const int LostAndFound = 3018;
    public const int ClaimSupplies = 1031;
    public const int Teleport = 7127;
    public const int BagOverLimit = 201668;
    public const int Leave = 5019001;
    public const int Leader = 5019002;
    /// <summary>
    /// BattleTexts has a DarkZone as well, with id 7353; the class name decides which text appears.
    /// </summary>
    public const int DarkZone = 5019003;
    public const int UnitNine = 5019004;
    public const int AskAboutRivals = 5019005;
    public const int NoRival = 5019006;
    public const int MissionBoard = 5019007;
    public const int HunterBoard = 5019008;
    public const int AboutBoard = 5019009;
    public const int AboutMirror = 5019010;
    public const int AboutSafe = 5019011;
    public const int GiftBoxLocked = 5019012;
    public const int TeleportLocked = 5019013;
    public const int KeeperAway = 5019014;
    public const int AboutTeleport = 5019015;
    public const int Go = 5019016;
    public const int SpecialOffer = 5019017;
    public const int Exchange = 5019018;
    public const int Invasion = 5019019;
    public const int NewbieGoals = 5019020;
    public const int FreePointer = 5019021;
    /// <summary>
    /// Continues the emote ids, which stop at 5019035 above; the list is not in numeric order.
    /// </summary>
    public const int AllPages = 5019036;
    public const int HoldForEmote = 5019037;
    public const int Prestige = 5019022;
    public const int Reputation = 5019023;
    public const int NoLoot = 5019024;
    public const int UsePotion = 220036;
    public const int GoThere = 5019025;
    public const int SafeHint = 6001;
    public const int UpgradeHint = 6002;
    public const int RewardHint = 6007;
    public const int ContractHint = 6008;
    /// <summary>
    /// A title's id can't be computed from its hint's: this one is 100 higher, but RewardHint is
    /// 6007 and its title 6105.
    /// </summary>
    public const int SafeHintTitle = 6101;
    public const int UpgradeHintTitle = 6102;
    public const int RewardHintTitle = 6105;
    public const int FirstComplaint = 5019161;
}
