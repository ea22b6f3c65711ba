namespace GreyBastion.Domain;

/// <summary>Text ids of EnemyNames.txt.</summary>
public static class EnemyNameTexts
{
    public const int Raider = 5025011;
    public const int Gunman = 5025012;
    public const int Zombie = 5025013;
    public const int Crawler = 5025014;
    public const int Boomer = 5025015;
    public const int Tank = 5025016;
    public const int Robot = 5025017;
    public const int Brute = 5025018;
    public const int Trainer = 5025019;
}
