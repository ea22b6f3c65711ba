namespace GreyBastion.Domain;

/// <summary>The characters of the base, by their id.</summary>
public enum NPCType
{
    IntroNPC = 500001,
    UpgradeShop = 500002,
    WeaponShop = 500003,
    InfoShop = 500004,
    ChipShop = 500005,
    EnergyDrink = 500006,
    Story = 500007,
    NPC = 500008,
    BodyManager = 500009,
    Fishing = 500010,
    ArmourShop = 500011,
    MythBox = 500012,
    Network = 500013,
    SafeBox = 500014,
    Coop = 500015,
    ItemShop = 500016,
    ExploreOutside = 500017,
    SecretShop = 500018,
}
