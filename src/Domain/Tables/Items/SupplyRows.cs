namespace GreyBastion.Domain;

/// <summary>
/// Emotes, currencies, portraits, combat items, tickets, boosters and extensions. An emote's id is 29000 and the number of its
/// <see cref="EmojiType"/>.
/// </summary>
internal static class SupplyRows
{
    public const string Sheet = """
        id          type                  rarity     price  amount  stack     acts  name

        29001       Emoji                 Rare       -      -       -         -     Angry
        29002       Emoji                 Uncommon   -      -       -         -     Rude Gesture
        29003       Emoji                 Uncommon   -      -       -         -     Uprock
        29004       Emoji                 Legendary  -      -       -         -     Blow a Kiss
        29005       Emoji                 Uncommon   -      -       -         -     Card Trick
        29006       Emoji                 Worn       -      -       -         -     Charge!
        29007       Emoji                 Worn       -      -       -         -     Cheer
        29008       Emoji                 Rare       -      -       -         -     Chicken Dance
        29009       Emoji                 Worn       -      -       -         -     Applause
        29010       Emoji                 Superior   -      -       -         -     Cry
        29011       Emoji                 Legendary  -      -       -         -     Electrocuted
        29012       Emoji                 Uncommon   -      -       -         -     Throw Fire
        29013       Emoji                 Worn       -      -       -         -     Hello
        29014       Emoji                 Superior   -      -       -         -     Hip-Hop
        29019       Emoji                 Legendary  -      -       -         -     You're Next
        29020       Emoji                 Rare       -      -       -         -     Look Around
        29021       Emoji                 Worn       -      -       -         -     Loser
        29023       Emoji                 Superior   -      -       -         -     Over There
        29024       Emoji                 Legendary  -      -       -         -     Power Up
        29025       Emoji                 Worn       -      -       -         -     Robot
        29026       Emoji                 Uncommon   -      -       -         -     Shrug
        29027       Emoji                 Rare       -      -       -         -     Salute
        29028       Emoji                 Rare       -      -       -         -     Samba
        29029       Emoji                 Superior   -      -       -         -     Sway
        29030       Emoji                 Uncommon   -      -       -         -     Shake
        29031       Emoji                 Rare       -      -       -         -     Sing
        29033       Emoji                 Rare       -      -       -         -     Chat
        29034       Emoji                 Superior   -      -       -         -     Thank You
        29036       Emoji                 Legendary  -      -       -         -     Victory
        29037       Emoji                 Legendary  -      -       -         -     The Wave

        7001        Coin                  Uncommon   -      -       99999999  -     Coins
        7002        LootXP                Uncommon   -      -       999999    -     Experience
        7003        GameGem               Rare       -      -       999999    -     Gems
        7004        Consumable            Uncommon   -      -       999999    -     PvP Points
        7005        RagePoint             Uncommon   -      -       999999    -     Rage Points
        7006        GuildExp              Uncommon   -      -       999999    -     Guild Experience
        7007        GuildAssets           Uncommon   -      -       999999    -     Guild Assets
        7008        GuildPoint            Uncommon   -      -       999999    -     Guild Points
        7011        GuildContribution     Uncommon   -      -       999999    -     Guild Contribution

        7501..7540  HeadIcon              Uncommon   800    10      -         -     Portrait

        7701        SubActionBomb         Uncommon   800    10      1         -     Combat Potion
        7702        SubActionBomb         Uncommon   800    100     2         -     Grenade
        7703        SubActionBomb         Uncommon   1000   120     3         -     Molotov
        7704        SubActionBomb         Uncommon   1000   50      4         -     Poison Flask
        7705        SubActionBomb         Uncommon   1000   50      5         -     Fireball
        7706        SubActionBomb         Uncommon   1000   50      6         -     Ice Ball
        7707        SubActionBomb         Uncommon   1000   50      7         -     Lightning Ball
        7708        SubActionBomb         Uncommon   1200   100     8         -     Turret

        7803        Material              Superior   300    120     3         -     Fuel Can
        7804        Material              Superior   450    50      4         -     Venom Gland
        7805        Material              Superior   700    50      5         -     Fire Core
        7806        Material              Superior   800    50      6         -     Ice Core
        7807        Material              Superior   900    50      7         -     Lightning Core
        7808        Material              Superior   1000   100     8         -     Turret Parts

        7801        UnlockPropertyStone   Superior   100    -       9999      -     Unlock Stone
        7802        ModifyGearStone       Superior   200    -       9999      -     Reforge Stone

        9100        EnergyBar             Uncommon   300    10      99        -     Energy Bar
        9200        ExtraBackpack         Rare       300    10      99        -     Spare Backpack
        9201        ExtraPotion           Rare       300    10      99        -     Potion Belt
        9202        ExtraHandgunAmmo      Rare       300    10      99        -     Pistol Ammo Pouch
        9203        ExtraRifleAmmo        Rare       300    10      99        -     Rifle Ammo Pouch
        9204        PotionEnhancer        Rare       300    10      99        -     Potion Enhancer

        8600        LootCoin              Uncommon   300    10      99        -     Coin Booster
        8601        LootXP                Uncommon   300    10      99        -     Experience Booster
        8602        LootRareItemUp        Uncommon   300    10      99        -     Rare Loot Booster

        8701        PVPTicket             Uncommon   300    10      99        -     PvP Ticket
        8702        CoopTicket            Uncommon   300    10      99        -     Co-op Ticket
        8703        PVPShopRefreshTicket  Uncommon   300    10      99        -     PvP Shop Refresh Ticket
        8704        CardTicket            Rare       300    10      999       -     Card Ticket
        8711        CardPack              Rare       300    10      99        -     Rare Card Pack
        8712        CardPack              Superior   300    10      99        -     Superior Card Pack
        8713        CardPack              Legendary  300    10      99        -     Legendary Card Pack
        8714        CardPack              Heroic     300    10      99        -     Heroic Card Pack

        8770        ExtraBackpack         Legendary  10     10      999       -     Bag Extension

        8419        Commodity             Uncommon   100    -       99        -     Snow Globe
        8420        Commodity             Uncommon   100    -       99        -     Postcard Album
        """;
}
