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
    public const int Title = 5016601;
    public const int Help = 5016602;
    public const int NeedsPrerequisites = 5016603;
    public const int NotUnlocked = 5016604;
    public const int Unlock = 5016605;
    public const int Upgrade = 5016606;
    public const int EquipInSlot = 5016607;
    public const int Level = 5016608;
    public const int Damage = 5016609;
    public const int Cooldown = 5016610;
    public const int Uses = 5016611;
    public const int Unlimited = 5016612;
    public const int Seconds = 5016613;
    public const int Slot = 5016614;
    public const int EmptySlot = 5016615;
    public const int Requires = 5016616;
    public const int LevelOfCap = 5016617;
    public const int Unlocked = 5016618;
    public const int NoUsesLeft = 5016619;
    public const int NotReady = 5016620;
    public const int RefillNote = 5016621;
    public const int UseHint = 5016622;
}
