/*
 * Gives names to the numeric keys of texts shown around a mission. Most are fixed constants, while
 * Objective computes its key from the quest type. GetMissionTypeDesc in GameLanguageManager passes
 * that key to GetStringById, which looks in the main table, first in the current language and then
 * in English, and after that among the item names. A new constant or quest type therefore needs a
 * text under its id, or the player sees an error marker.
 */
namespace GreyBastion.Domain;

/// <summary>Text ids of Battle.txt: objectives, prompts and messages during a mission.</summary>
public static class BattleTexts
{
    public const int PickUpPistol = 5050101;
    public const int PickUp = 1064;
    public const int Activate = 1065;
    public const int PlantBomb = 1066;
    public const int Collect = 1067;
    public const int Mission = 1068;
    public const int Crew = 1072;
    /// <summary>
    /// The ids from 3010 to 3022 share their range with BasementTexts, where 3014, 3016 and 3018
    /// are taken.
    /// </summary>
    public const int Climb = 3010;
    public const int Coop = 3020;
    public const int Inspect = 3021;
    public const int GoOutside = 3022;
    public const int Talk = 3101;
    public const int Fish = 3102;
    public const int SetTrap = 3125;
    public const int Room = 3129;
    public const int Open = 4216;
    public const int Terminal = 7335;
    public const int SecretShop = 168141;
    public const int Wave = 7337;
    public const int NextWaveIn = 7338;
    public const int FinalWave = 7512;
    public const int EliteIncoming = 7914;
    public const int OpenChests = 33014;
    public const int ClearStreet = 7448;
    public const int ReachBuilding = 7449;
    /// <summary>
    /// The same id that Objective returns for the quest type numbered 3, as 10000000 + 3, so a
    /// change to this text also changes that objective's name.
    /// </summary>
    public const int DefeatEnemies = 10000003;
    public const int MissionEndsIn = 1333;
    public const int MissionComplete = 7058;
    public const int YouDied = 1109;
    public const int AbandonQuestion = 7104;
    public const int ReviveQuestion = 7105;
    public const int Xp = 1521;
    /// <summary>
    /// This and SwitchPowered are consecutive, but SwitchBroken is 7061, so the state of a switch
    /// can't be turned into an id by counting.
    /// </summary>
    public const int DoorsOpen = 3012;
    public const int SwitchPowered = 3013;
    public const int SwitchBroken = 7061;
    public const int NoPotion = 7417;
    public const int OutOfAp = 7458;
    public const int NotEnoughAp = 7477;
    public const int NotEnoughCoins = 33000;
    public const int Block = 7915;
    public const int EnemiesNearby = 27019;
    public const int PistolAmmoFull = 27055;
    public const int RifleAmmoFull = 27056;
    public const int OutOfAmmo = 27057;
    public const int CannotAttackThat = 27086;
    public const int ChestOpened = 33016;
    public const int Miss = 201735;
    public const int BagFullMakeRoom = 7342;
    /// <summary>
    /// Not the id of the DarkZone in BasementTexts, which is 5019003.
    /// </summary>
    public const int DarkZone = 7353;
    public const int BackstabHint = 5012001;
    public const int Tap = 5012002;
    public const int FirstResult = 25100;
    public const int BattleResults = 5018701;
    public const int StillCounting = 5018702;
    public const int CarriedCoins = 5018703;
    public const int CoinsOfLimit = 5018704;
    public const int BossOnGuard = 5046001;
    public const int BossOpen = 5046002;
    public const int BossTransforming = 5100001;
    /// <summary>
    /// Continues the series of BattleResults, which runs from 5018701 to 5018706 with the boss
    /// texts listed in between.
    /// </summary>
    public const int Found = 5018705;
    public const int LostOnLeaving = 5018706;
    public const int FullHealth = 5074001;
    public const int ProtectedLost = 5097001;
    public const int GateNeedsKills = 5154001;
    public const int GateNeedsSwitch = 5154002;
    public const int PotionLimit = 5173001;
    public const int NobodyLeft = 5173002;
    public const int TakeFinds = 5173003;
    public const int GetUpToWin = 5173004;
    public const int SafeBoxKeeps = 5173005;

    /// <summary>The id of a mission type's objective.</summary>
    public static int Objective(QuestType type) => 10000000 + (int)type;
}
