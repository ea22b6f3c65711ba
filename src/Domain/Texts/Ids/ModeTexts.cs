namespace GreyBastion.Domain;

/// <summary>The texts of the mission modes.</summary>
public static class ModeTexts
{
    public const int Dodged = 4417;
    public const int DodgeAttacks = 4418;
    public const int Backstabbed = 4419;
    public const int Countered = 4420;
    public const int AttackFromBehind = 4421;
    public const int CounterAttacks = 4422;
    public const int StayWithAlly = 6009;
    public const int RunForExit = 7226;
    public const int DestroyTargets = 7336;
    public const int DefeatMarkedEnemy = 7339;
    public const int Generator = 5017501;
    public const int TimeLeft = 5017502;
    public const int Fruit = 5017503;
    public const int ShieldBearer = 5017504;
    public const int DrawMeleeWeapon = 5017505;
}
