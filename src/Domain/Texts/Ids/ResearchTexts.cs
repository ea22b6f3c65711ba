namespace GreyBastion.Domain;

/// <summary>Text ids of Research.txt: prices of research at the weapon store.</summary>
public static class ResearchTexts
{
    public const int Title = 5050001;
    public const int Purchase = 5050002;
    public const int Unlock = 5050003;
    public const int UnlockTime = 5050004;
    public const int Blueprints = 5050005;
    public const int UnlockNow = 5050006;
    public const int NextLevel = 5050007;
    public const int ResearchTime = 5050008;
    public const int Weapons = 5050009;
    public const int PickWeapon = 5050010;

    /// <summary>The id of a material's name.</summary>
    public static int Material(MaterialType material) => 5050020 + (int)material;
}
