namespace GreyBastion.Domain;

/// <summary>Text ids of the combat tree and the combat skill buttons.</summary>
public static class CombatSkillTexts
{
    public const int Special = 1017;
    public const int Max = 4003;
    public const int Upgraded = 34000;
    public const int Attack = 200588;
    public const int Passive = 200589;
    public const int AlreadyInSlot = 201679;
    public const int AtMaxLevel = 201680;
    public const int ChooseGrenade = 202111;
    public const int UnlockGrenade = 202112;
    public const int EquipGrenade = 202200;
    public const int Title = 5016901;
    public const int Help = 5016902;
    public const int NeedsPrerequisites = 5016903;
    public const int NotUnlocked = 5016904;
    public const int Unlock = 5016905;
    public const int Upgrade = 5016906;
    public const int EquipInSlot = 5016907;
    public const int Level = 5016908;
    public const int Damage = 5016909;
    public const int Cooldown = 5016910;
    public const int Uses = 5016911;
    public const int Unlimited = 5016912;
    public const int Seconds = 5016913;
    public const int Slot = 5016914;
    public const int EmptySlot = 5016915;
    public const int Requires = 5016916;
    public const int LevelOfCap = 5016917;
    public const int Unlocked = 5016918;
    public const int NoUsesLeft = 5016919;
    public const int NotReady = 5016920;
    public const int RefillNote = 5016921;
    public const int UseHint = 5016922;
    public const int UseOnlyHint = 5016923;
}
