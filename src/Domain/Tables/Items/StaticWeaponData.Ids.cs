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
        CARDTICKET = 8704,
        EXTRA_BACKPACK_ID = 8770;

    public const int POITION_ID = 9001,
        INSTANT_RETURN = 9008,
        GUN_AMMO = 9009,
        RIFLE_AMMO = 9010;

    public const int HP_ELIXIR = 9002,
        STR_ELIXIR = 9003,
        STA_ELIXIR = 9004,
        RES_ELIXIR = 9005,
        ACC_ELIXIR = 9006,
        LUC_ELIXIR = 9007;

    /// <summary>The first of five, one per rarity.</summary>
    public const int EXPBOOK_RARITY1 = 9095;

    /// <summary>The first of six, one per rarity.</summary>
    public const int WEAPONSTONE_RARITY1 = 9911,
        ARMORSTONE_RARITY1 = 9921;
}
