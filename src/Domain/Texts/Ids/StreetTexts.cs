namespace GreyBastion.Domain;

/// <summary>Text ids of Street.txt: the street before the tower.</summary>
public static class StreetTexts
{
    public const int Title = 5022701;
    public const int BreakCrate = 5022702;
    public const int TakeWeapon = 5022703;
    public const int OpenChest = 5022704;
    public const int ClimbBus = 5022705;
    public const int Skip = 5022706;
    public const int SkipQuestion = 5022707;
    public const int WeaponFirst = 5022708;
    public const int Walk = 5022711;
    public const int TouchWalk = 5022712;
    public const int Attack = 5022713;
    public const int TouchAttack = 5022714;
    public const int Use = 5022715;
    public const int TouchUse = 5022716;
    public const int Roll = 5022717;
    public const int TouchRoll = 5022718;
    public const int Throw = 5022721;
    public const int TouchThrow = 5022722;
    public const int Strong = 5022725;
    public const int TouchStrong = 5022726;
    public const int Drink = 5022727;
    public const int TouchDrink = 5022728;

    /// <summary>The first of the four lines of the opening.</summary>
    public const int Opening = 5022731;

    public const int GateOpen = 5022741;
    public const int NoBag = 5022742;
    public const int BeginsAgain = 5022743;
}
