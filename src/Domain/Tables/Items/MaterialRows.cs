/*
 * Holds a fixed-layout text table that defines the stackable goods of the game, one item per row,
 * as a single constant with no code to read it. Each word in the type column is also an ItemType
 * that ItemNames describes, so a row's type decides the sentence a player sees, and for boxes the
 * rarity decides the contents quoted there. Rows are grouped by type with blank lines between the
 * groups. The order of the rows is part of the data: adding, removing or sorting rows changes the
 * position of those that follow.
 */
namespace GreyBastion.Domain;

/// <summary>Materials, food, goods to sell, elixirs, ammunition and boxes. Random supplies are picked by row position.</summary>
internal static class MaterialRows
{
    /// <summary>
    /// All text between the quotes is data, so a remark typed there would become part of the table.
    /// The indentation of the closing quotes is cut from each line, and the blank lines stay in. A
    /// dash marks a column without a value; only food fills in acts, with the EffectType it raises.
    /// The name stands last and may contain spaces: row 8301 is Worn food at price 300, amount 20,
    /// stack 99, HpUp, "Stale Bread". Ids are unique but not ascending, since 8500 to 8523 follow
    /// 9099. Elixirs 9002 to 9007 must stay consecutive, because ItemNames derives their attribute
    /// from the id.
    /// </summary>
    public const string Sheet = """
        id    type              rarity     price   amount  stack  acts            name

        2101  FollowerGift      Rare       10      -       999    -               Music Box
        2102  FollowerGift      Superior   20      -       999    -               Pocket Watch
        2103  FollowerGift      Legendary  30      -       999    -               Old Photograph
        2104  FollowerGift      Worn       40      -       999    -               Tin Soldier
        2105  FollowerGift      Uncommon   50      -       999    -               Chocolate Bar
        2106  FollowerGift      Uncommon   60      -       999    -               Paperback Novel
        2107  FollowerGift      Rare       50      -       999    -               Harmonica
        2108  FollowerGift      Superior   60      -       999    -               Porcelain Doll

        2200  EventDropItem     Rare       10      -       9999   -               Festival Token

        2401  UpgradeFollower   Worn       10      -       999    -               Scuffed Manual
        2402  UpgradeFollower   Uncommon   20      -       999    -               Field Manual
        2403  UpgradeFollower   Rare       30      -       999    -               Sergeant's Manual
        2404  UpgradeFollower   Superior   40      -       999    -               Officer's Manual
        2405  UpgradeFollower   Legendary  50      -       999    -               General's Manual
        2406  UpgradeFollower   Heroic     60      -       999    -               Founder's Manual

        8006  SewingGear        Worn       10      -       999    -               Bent Needle
        8007  SewingGear        Uncommon   20      -       999    -               Sewing Kit
        8008  SewingGear        Rare       30      -       999    -               Leather Awl
        8009  SewingGear        Superior   40      -       999    -               Tailor's Shears
        8010  SewingGear        Legendary  50      -       999    -               Silver Thimble

        8026  WovenFiber        Worn       5000    -       10     -               Hemp Cloth
        8027  WovenFiber        Uncommon   8000    -       10     -               Cotton Cloth
        8028  WovenFiber        Rare       14000   -       10     -               Wool Cloth
        8029  WovenFiber        Superior   20000   -       10     -               Silk Cloth
        8030  WovenFiber        Legendary  26000   -       10     -               Carbon Weave

        8036  ForgeStone        Worn       10000   -       99     -               Clay Forge Stone
        8037  ForgeStone        Uncommon   20000   -       99     -               Granite Forge Stone
        8038  ForgeStone        Rare       30000   -       99     -               Basalt Forge Stone
        8039  ForgeStone        Superior   40000   -       99     -               Obsidian Forge Stone
        8040  ForgeStone        Legendary  50000   -       99     -               Meteor Forge Stone

        8046  EnergyStone       Worn       10000   -       99     -               Faint Energy Stone
        8047  EnergyStone       Uncommon   20000   -       99     -               Dim Energy Stone
        8048  EnergyStone       Rare       30000   -       99     -               Steady Energy Stone
        8049  EnergyStone       Superior   40000   -       99     -               Bright Energy Stone
        8050  EnergyStone       Legendary  50000   -       99     -               Blazing Energy Stone

        8051  MetalPlate        Worn       100     -       99     -               Tin Plate
        8052  MetalPlate        Uncommon   300     -       99     -               Bronze Plate
        8053  MetalPlate        Rare       500     -       99     -               Iron Plate
        8054  MetalPlate        Superior   1000    -       99     -               Gold Plate
        8055  MetalPlate        Legendary  2000    -       99     -               Titanium Plate

        8101  MaxLevelMaterial  Worn       10000   200     999    -               Grey Ore
        8102  MaxLevelMaterial  Uncommon   20000   800     999    -               Grey Crystal
        8103  MaxLevelMaterial  Rare       30000   2000    999    -               Grey Bar
        8104  MaxLevelMaterial  Superior   40000   5000    999    -               Silver Bar
        8105  MaxLevelMaterial  Legendary  50000   10000   999    -               Gold Bar
        8106  MaxLevelMaterial  Heroic     100000  50000   999    -               Platinum Bar
        8107  MaxLevelMaterial  Heroic     150000  80000   999    -               Star Metal Bar

        8201  EquipMaterial     Worn       10000   200     99     -               Scrap Leather
        8202  EquipMaterial     Worn       20000   500     99     -               Scrap Metal
        8203  EquipMaterial     Uncommon   30000   1500    99     -               Cured Leather
        8204  EquipMaterial     Rare       40000   3500    99     -               Steel Scales
        8205  EquipMaterial     Superior   50000   8000    99     -               Ceramic Tiles
        8206  EquipMaterial     Legendary  100000  30000   99     -               Carbon Shell
        8207  EquipMaterial     Heroic     150000  70000   99     -               Living Metal

        8301  Food              Worn       300     20      99     HpUp            Stale Bread
        8302  Food              Worn       350     20      99     AttackUp        Jerky
        8303  Food              Worn       350     20      99     DefUp           Boiled Potato
        8304  Food              Worn       400     20      99     CriticalChance  Raw Carrot
        8305  Food              Worn       400     20      99     CriticalDamage  Chili Pepper
        8306  Food              Worn       300     20      99     XPPlus          Canned Sardines
        8307  Food              Worn       300     20      99     PickCoinUp      Fortune Cookie
        8308  Food              Uncommon   40      40      99     HpUp            Fresh Bread
        8309  Food              Uncommon   40      40      99     AttackUp        Steak
        8310  Food              Uncommon   40      40      99     DefUp           Baked Potato
        8311  Food              Uncommon   40      40      99     CriticalChance  Carrot Cake
        8312  Food              Uncommon   40      40      99     CriticalDamage  Chili con Carne
        8313  Food              Uncommon   40      40      99     XPPlus          Grilled Salmon
        8314  Food              Uncommon   40      40      99     PickCoinUp      Honey Cake
        8315  Food              Worn       10      20      99     AddFireDef      Iced Tea
        8316  Food              Worn       10      20      99     AddIceDef       Chicken Soup
        8317  Food              Worn       10      20      99     AddLightDef     Salted Peanuts
        8318  Food              Uncommon   40      40      99     AddFireDef      Ice Cream
        8319  Food              Uncommon   40      40      99     AddIceDef       Hot Cocoa
        8320  Food              Uncommon   40      40      99     AddLightDef     Lemon Pie
        8321  Food              Legendary  250     1       99     SkillDamageUp   Royal Feast
        8322  Food              Uncommon   40      10      99     PotionEffectUp  Herbal Tea
        8323  Food              Rare       90      30      99     PotionEffectUp  Ginseng Tea

        8401  Commodity         Uncommon   150     -       99     -               Silver Spoon
        8402  Commodity         Rare       400     -       99     -               Mantel Clock
        8403  Commodity         Uncommon   120     -       99     -               Desk Lamp
        8404  Commodity         Rare       250     -       99     -               Typewriter
        8405  Commodity         Worn       20      -       99     -               Glass Bottle
        8406  Commodity         Uncommon   200     -       99     -               Record Player
        8407  Commodity         Rare       350     -       99     -               Oil Painting
        8408  Commodity         Worn       50      -       99     -               Umbrella
        8409  Commodity         Uncommon   120     -       99     -               Chess Set
        8410  Commodity         Worn       30      -       99     -               Old Newspaper
        8411  Commodity         Uncommon   240     -       99     -               Pocket Radio
        8412  Commodity         Rare       480     -       99     -               Violin
        8413  Commodity         Worn       20      -       99     -               Candle Stub
        8414  Commodity         Uncommon   50      -       99     -               Playing Cards
        8415  Commodity         Rare       100     -       99     -               Crystal Vase
        8416  Commodity         Superior   250     -       99     -               Jeweled Egg
        8417  Commodity         Legendary  500     -       99     -               Crown Jewel
        8418  Commodity         Worn       25      -       99     -               Rubber Duck

        9911  WeaponMaterial    Worn       30      100     999    -               Rough Weapon Stone
        9912  WeaponMaterial    Uncommon   50      300     999    -               Smooth Weapon Stone
        9913  WeaponMaterial    Rare       150     1000    999    -               Fine Weapon Stone
        9914  WeaponMaterial    Superior   300     3000    999    -               Gleaming Weapon Stone
        9915  WeaponMaterial    Legendary  500     5000    999    -               Flawless Weapon Stone
        9916  WeaponMaterial    Heroic     500     5000    999    -               Star Weapon Stone

        9921  EquipMaterial     Worn       30      100     999    -               Rough Armor Stone
        9922  EquipMaterial     Uncommon   50      300     999    -               Smooth Armor Stone
        9923  EquipMaterial     Rare       150     1000    999    -               Fine Armor Stone
        9924  EquipMaterial     Superior   300     3000    999    -               Gleaming Armor Stone
        9925  EquipMaterial     Legendary  500     5000    999    -               Flawless Armor Stone
        9926  EquipMaterial     Heroic     500     5000    999    -               Star Armor Stone

        9001  Potion            Worn       200     1       99     -               Health Potion
        9002  Egg               Rare       1       1       99     -               Health Elixir
        9003  Egg               Rare       1       2       99     -               Strength Elixir
        9004  Egg               Rare       1       3       99     -               Stamina Elixir
        9005  Egg               Rare       1       4       99     -               Resistance Elixir
        9006  Egg               Rare       1       5       99     -               Accuracy Elixir
        9007  Egg               Rare       1       6       99     -               Luck Elixir
        9008  InstantReturn     Worn       1000    1       99     -               Recall Flare
        9009  GunAmmo           Worn       10      1       30     -               Pistol Rounds
        9010  RifleAmmo         Worn       5       1       50     -               Rifle Rounds
        9011  RaidCommand       Rare       2000    1       99     -               Raid Order

        9091  GoldBox           Uncommon   1       2000    99     -               Coin Pouch
        9092  GoldBox           Rare       1       5000    99     -               Coin Box
        9093  GoldBox           Superior   1       10000   99     -               Coin Chest
        9094  GoldBox           Legendary  1       20000   99     -               Royal Coin Chest
        9095  ExpBox            Worn       1       100     99     -               Survivor's Notes
        9096  ExpBox            Uncommon   1       500     99     -               Fighter's Handbook
        9097  ExpBox            Rare       1       1500    99     -               Hunter's Journal
        9098  ExpBox            Superior   1       5000    99     -               Veteran's Memoirs
        9099  ExpBox            Legendary  1       10000   99     -               Founder's Testament

        8500  BoxOfWeapon       Worn       25      -       99     -               Worn Weapon Box
        8501  BoxOfWeapon       Uncommon   25      -       99     -               Uncommon Weapon Box
        8502  BoxOfWeapon       Rare       25      -       99     -               Rare Weapon Box
        8503  BoxOfWeapon       Superior   25      -       99     -               Superior Weapon Box
        8504  BoxOfWeapon       Legendary  25      -       99     -               Legendary Weapon Box
        8505  BoxOfWeapon       Heroic     25      -       99     -               Heroic Weapon Box

        8506  BoxOfArmor        Worn       25      -       99     -               Worn Armor Box
        8507  BoxOfArmor        Uncommon   25      -       99     -               Uncommon Armor Box
        8508  BoxOfArmor        Rare       25      -       99     -               Rare Armor Box
        8509  BoxOfArmor        Superior   25      -       99     -               Superior Armor Box
        8510  BoxOfArmor        Legendary  25      -       99     -               Legendary Armor Box
        8511  BoxOfArmor        Heroic     25      -       99     -               Heroic Armor Box

        8512  BoxOfAccessory    Worn       25      -       99     -               Worn Jewelry Box
        8513  BoxOfAccessory    Uncommon   25      -       99     -               Uncommon Jewelry Box
        8514  BoxOfAccessory    Rare       25      -       99     -               Rare Jewelry Box
        8515  BoxOfAccessory    Superior   25      -       99     -               Superior Jewelry Box
        8516  BoxOfAccessory    Legendary  25      -       99     -               Legendary Jewelry Box
        8517  BoxOfAccessory    Heroic     25      -       99     -               Heroic Jewelry Box

        8518  SupplyBox         Worn       25      -       99     -               Worn Supply Box
        8519  SupplyBox         Uncommon   25      -       99     -               Uncommon Supply Box
        8520  SupplyBox         Rare       25      -       99     -               Rare Supply Box
        8521  SupplyBox         Superior   25      -       99     -               Superior Supply Box
        8522  SupplyBox         Legendary  25      -       99     -               Legendary Supply Box
        8523  SupplyBox         Heroic     25      -       99     -               Heroic Supply Box
        """;
}
