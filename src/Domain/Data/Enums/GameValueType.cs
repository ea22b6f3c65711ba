namespace GreyBastion.Domain;

/// <summary>Kinds of value that notices and rewards name.</summary>
public enum GameValueType
{
    Coin = 0,
    PVPPoint = 1,
    Diamond = 2,
    GameItem = 3,
    Experience = 4,
    CurryCoin = 5,
    CurrySoul = 6,
    CurryExperience = 7,
    PunchExperience = 8,
    GunExperience = 9,
    DaggerWeaponExperience = 10,
    SingleHandWeaponExperience = 11,
    TwoHandSwordExperience = 12,
    SingleHandAxeExperience = 13,
    KatarWeaponExperience = 14,
    HeavyToolWeaponExperience = 15,
    SamuraiSwordExperience = 16,
    SpearWeaponExperience = 17,
    TwoHandHammerExperience = 18,
    TwoHandAxeExperience = 19,
    TwoHandRifleExperience = 20,
    Gear = 21,
    Emoji = 22,
    Card = 23,
    CardPiece = 24,
}
