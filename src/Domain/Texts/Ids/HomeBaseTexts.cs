namespace GreyBastion.Domain;

/// <summary>The texts of base upgrades, hunter tasks, invasions and the supply shop.</summary>
public static class HomeBaseTexts
{
    public const int BaseUpgrades = 5019301;
    public const int Upgrade = 5019302;
    public const int HitPoints = 5019303;
    public const int ReputationNeeded = 5019304;
    public const int AboutReputation = 5019305;
    public const int HunterTasks = 5019306;
    public const int Stage = 5019307;
    public const int Claim = 5019308;
    public const int Claimed = 5019309;
    public const int GoalsNotMet = 5019310;
    public const int StageLocked = 5019311;
    public const int InvasionLevel = 5019312;
    public const int StoresStanding = 5019313;
    public const int EnemiesDefeated = 5019314;
    public const int NextLevel = 5019315;
    public const int BackToBasement = 5019316;
    public const int Start = 5019317;
    public const int InvasionRules = 5019318;
    public const int BestRewards = 5019319;
    public const int SupplyShop = 5019320;
    public const int Supplies = 5019321;
    public const int Boosters = 5019322;
    public const int Equipment = 5019323;
    public const int RefillAll = 5019324;
    public const int Owned = 5019325;
    public const int ReturnToBase = 5019326;
    public const int ReturnForCoins = 5019327;
    public const int ReturnForGems = 5019328;
    public const int Level = 5019329;
    public const int TaskComplete = 1101;
    public const int RefillQuestion = 4231;
    public const int NothingToRefill = 4232;
    public const int CarryLimit = 7326;
    public const int FirstGoal = 31001;
    public const int AutoEquipHint = 230115;
    public const int FirstShop = 230171;
    public const int LowReputation = 230176;
    public const int MaxLevel = 230177;
    public const int InfoEffect = 230179;
    public const int WeaponTime = 230180;
    public const int WeaponCost = 230181;
    public const int JewelryTime = 230182;
    public const int JewelryCost = 230183;
    public const int Wave = 230184;
    public const int NextWave = 230185;
    public const int UnderAttack = 230188;
    public const int ReputationPerStore = 230189;
    public const int Defend = 230190;
    public const int Later = 230191;
    public const int Defended = 230192;
    public const int DefenseFailed = 230193;
    public const int NoInvasion = 230207;
    public const int InvasionLocked = 230208;
}
