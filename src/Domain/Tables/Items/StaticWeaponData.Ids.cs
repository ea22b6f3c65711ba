namespace GreyBastion.Domain;

/// <content>Named item ids.</content>
public sealed partial class StaticWeaponData
{
    public const int COIN_ITEMID = 7001,
        EXP_ITEMID = 7002,
        GEM_ITEMID = 7003,
        PVPPOINT_ITEMID = 7004;

    public const int PVPTICKET = 8701,
        COOPTICKET = 8702,
        CARDTICKET = 8704;

    public const int POTION_ID = 9001,
        GUN_AMMO = 9009,
        RIFLE_AMMO = 9010,
        ENERGY_BAR = 9100;

    /// <summary>The first of six, one per attribute.</summary>
    public const int HP_ELIXIR = 9002;

    /// <summary>The first of six, one per rarity.</summary>
    public const int WEAPONSTONE_RARITY1 = 9911,
        ARMORSTONE_RARITY1 = 9921;
}
