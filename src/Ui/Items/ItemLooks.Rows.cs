namespace GreyBastion.Ui;

public static partial class ItemLooks
{
    /// <summary>Metals and colours are names of <see cref="Art.ItemMaterials"/> or numbers; those left out follow the rarity.</summary>
    private const string Rows = """
        id            shape             metal     colour     symbol             name

        2101          MusicBox          -         -          -                  Music Box
        2102          PocketWatch       gold      -          -                  Pocket Watch
        2103          Photograph        -         -          -                  Old Photograph
        2104          TinSoldier        -         -          -                  Tin Soldier
        2105          Chocolate         -         -          -                  Chocolate Bar
        2106          Paperback         -         2F5FA8     Heart              Paperback Novel
        2107          Harmonica         silver    -          -                  Harmonica
        2108          Doll              -         -          -                  Porcelain Doll
        2200          Medal             gold      A050D8     Burst              Festival Token

        2401          Book              -         card       -                  Scuffed Manual
        2402          Book              -         leaf       Tower              Field Manual
        2403          Book              -         sea        Chevrons           Sergeant's Manual
        2404          Book              -         A050D8     Star               Officer's Manual
        2405          Book              -         B8862A     Wings              General's Manual
        2406          Book              gold      D8281E     Crown              Founder's Manual

        8006          Needle            iron      -          -                  Bent Needle
        8007          SewingKit         -         -          -                  Sewing Kit
        8008          Awl               -         -          -                  Leather Awl
        8009          Shears            -         -          -                  Tailor's Shears
        8010          Thimble           silver    -          -                  Silver Thimble

        8026          Cloth             -         B59A62     -                  Hemp Cloth
        8027          Cloth             -         F4F1E8     -                  Cotton Cloth
        8028          Cloth             -         7C8FA8     -                  Wool Cloth
        8029          Cloth             -         E58AD0     -                  Silk Cloth
        8030          Cloth             -         33373F     -                  Carbon Weave

        8036          Ore               D98A5E    A8552F     -                  Clay Forge Stone
        8037          Ore               E0B8A8    8E8A8C     -                  Granite Forge Stone
        8038          Basalt            -         6A7078     -                  Basalt Forge Stone
        8039          Crystal           -         241C33     -                  Obsidian Forge Stone
        8040          Ore               hot       3A2E2C     -                  Meteor Forge Stone

        8046          Crystal           -         2C4A5C     -                  Faint Energy Stone
        8047          Crystal           -         2A6A8E     -                  Dim Energy Stone
        8048          Crystal           -         2A9AD8     -                  Steady Energy Stone
        8049          Crystal           -         6FE0FF     -                  Bright Energy Stone
        8050          Crystal           -         FFB02E     -                  Blazing Energy Stone

        8051          Plates            tin       -          -                  Tin Plate
        8052          Plates            bronze    -          -                  Bronze Plate
        8053          Plates            iron      -          -                  Iron Plate
        8054          Plates            gold      -          -                  Gold Plate
        8055          Plates            titanium  -          -                  Titanium Plate

        8101          Ore               A4AAB4    6A6D74     -                  Grey Ore
        8102          Crystal           -         9AA2AE     -                  Grey Crystal
        8103          Ingots            iron      -          -                  Grey Bar
        8104          Ingots            silver    -          -                  Silver Bar
        8105          Ingots            gold      -          -                  Gold Bar
        8106          Ingots            platinum  -          -                  Platinum Bar
        8107          Ingots            star      -          -                  Star Metal Bar

        8201          Hide              -         8E6038     -                  Scrap Leather
        8202          ScrapMetal        -         -          -                  Scrap Metal
        8203          LeatherRoll       -         8A4A24     -                  Cured Leather
        8204          SteelScales       steel     -          -                  Steel Scales
        8205          Tiles             -         -          -                  Ceramic Tiles
        8206          CarbonShell       -         -          -                  Carbon Shell
        8207          LivingMetal       -         -          -                  Living Metal

        8301          StaleBread        -         -          -                  Stale Bread
        8302          Jerky             -         -          -                  Jerky
        8303          BoiledPotato      -         -          -                  Boiled Potato
        8304          Carrot            -         -          -                  Raw Carrot
        8305          ChiliPepper       -         -          -                  Chili Pepper
        8306          Sardines          -         -          -                  Canned Sardines
        8307          FortuneCookie     -         -          -                  Fortune Cookie
        8308          Loaf              -         D8923E     -                  Fresh Bread
        8309          Steak             -         -          -                  Steak
        8310          BakedPotato       -         -          -                  Baked Potato
        8311          CarrotCake        -         B8682E     -                  Carrot Cake
        8312          ChiliConCarne     -         -          -                  Chili con Carne
        8313          Salmon            -         -          -                  Grilled Salmon
        8314          HoneyCake         -         E0A04A     -                  Honey Cake
        8315          IcedTea           -         -          -                  Iced Tea
        8316          ChickenSoup       -         -          -                  Chicken Soup
        8317          Peanuts           -         -          -                  Salted Peanuts
        8318          IceCream          -         -          -                  Ice Cream
        8319          HotCocoa          C8402E    5A2E1A     -                  Hot Cocoa
        8320          LemonPie          -         -          -                  Lemon Pie
        8321          RoyalFeast        -         -          -                  Royal Feast
        8322          HerbalTea         -         9CB83A     -                  Herbal Tea
        8323          GinsengTea        -         D89A2E     -                  Ginseng Tea

        8401          Spoon             silver    -          -                  Silver Spoon
        8402          MantelClock       -         -          -                  Mantel Clock
        8403          DeskLamp          -         -          -                  Desk Lamp
        8404          Typewriter        -         -          -                  Typewriter
        8405          Bottle            -         3E9A5A     -                  Glass Bottle
        8406          RecordPlayer      -         -          -                  Record Player
        8407          Painting          -         -          -                  Oil Painting
        8408          Umbrella          -         -          -                  Umbrella
        8409          ChessSet          -         -          -                  Chess Set
        8410          Newspaper         -         -          -                  Old Newspaper
        8411          Radio             -         D0583A     -                  Pocket Radio
        8412          Violin            -         -          -                  Violin
        8413          Candle            -         -          -                  Candle Stub
        8414          PlayingCards      -         -          -                  Playing Cards
        8415          CrystalVase       -         -          -                  Crystal Vase
        8416          JeweledEgg        -         -          -                  Jeweled Egg
        8417          CrownJewel        -         -          -                  Crown Jewel
        8418          RubberDuck        -         -          -                  Rubber Duck
        8419          SnowGlobe         -         -          -                  Snow Globe
        8420          PostcardAlbum     -         -          -                  Postcard Album

        9911..9916    Stone             -         -          Sword              Weapon Stone
        9921..9926    Stone             -         -          Shield             Armor Stone

        9001          Flask             -         blood      Heart              Health Potion
        9002          Elixir            -         leaf       Heart              Vigor Elixir
        9003          Elixir            -         sun        Bolt               Stamina Elixir
        9004          Elixir            -         fire       Fist               Strength Elixir
        9005          Elixir            -         sea        Shield             Resistance Elixir
        9006          Elixir            -         ice        Target             Accuracy Elixir
        9007          Elixir            -         lightning  Book               Intelligence Elixir
        9008          Flare             -         -          -                  Recall Flare
        9009          PistolRounds      -         -          -                  Pistol Rounds
        9010          RifleRounds       -         -          -                  Rifle Rounds
        9011          Scroll            -         -          Swords             Raid Order

        9091          Pouch             -         sand       -                  Coin Pouch
        9092          CoinChest         -         wood       Coin               Coin Box
        9093          CoinChest         -         -          Coin               Coin Chest
        9094          CoinChest         gold      D8281E     Crown              Royal Coin Chest
        9095          Notebook          -         -          -                  Survivor's Notes
        9096          Book              -         leaf       Fist               Fighter's Handbook
        9097          Book              -         sea        Target             Hunter's Journal
        9098          Book              -         A050D8     Swords             Veteran's Memoirs
        9099          Book              -         B8862A     Tower              Founder's Testament

        8500..8505    Box               -         -          Sword              Weapon Box
        8506..8511    Box               -         -          Shield             Armor Box
        8512..8517    Box               -         -          Gem                Jewelry Box
        8518..8523    Box               -         -          Vial               Supply Box

        7001          Coins             gold      -          -                  Coins
        7002          Spark             -         49D6FF     -                  Experience
        7003          Gem               -         49D6FF     -                  Gems
        7004          Medal             -         blood      Swords             PvP Points
        7005          Medal             -         FF3B3B     Rage               Rage Points
        7006          Medal             -         sea        Banner             Guild Experience
        7007          Medal             -         sun        Coin               Guild Assets
        7008          Medal             -         leaf       People             Guild Points
        7011          Medal             -         lightning  Star               Guild Contribution

        7701          Elixir            -         blood      Swords             Combat Potion
        7801          Stone             -         lightning  Key                Unlock Stone
        7802          Stone             -         fire       Hammer             Reforge Stone
        7803          Canister          -         blood      -                  Fuel Can
        7804          VenomGland        -         -          -                  Venom Gland
        7805          Core              -         fire       Flame              Fire Core
        7806          Core              -         ice        Snowflake          Ice Core
        7807          Core              -         lightning  Bolt               Lightning Core
        7808          Parts             -         -          -                  Turret Parts

        9100          Bar               -         sun        -                  Energy Bar
        9200          Backpack          -         7A8A4A     -                  Spare Backpack
        9201          PotionBelt        -         -          -                  Potion Belt
        9202          AmmoPouch         -         6B7350     -                  Pistol Ammo Pouch
        9203          AmmoPouch         -         8E6A3E     Arrow              Rifle Ammo Pouch
        9204          Elixir            -         leaf       Arrow              Potion Enhancer

        8600          Booster           -         sun        Coin               Coin Booster
        8601          Booster           -         49A6FF     Spark              Experience Booster
        8602          Booster           -         lightning  Gem                Rare Loot Booster

        8701          Ticket            -         blood      Swords             PvP Ticket
        8702          Ticket            -         3F8FD0     People             Co-op Ticket
        8703          Ticket            -         4EA84A     Cycle              PvP Shop Refresh Ticket
        8704          Ticket            -         9A5AD8     Card               Card Ticket
        8711..8714    Cards             -         -          Star               Card Pack
        8770          Backpack          -         4E7AA8     Arrow              Bag Extension

        10001..10005  Charm             -         blood      Heart              Heart Charm
        10006..10010  Charm             -         fire       Fist               Fist Charm
        10011..10015  Charm             -         49D6FF     Eye                Eye Charm
        10016..10020  Charm             -         paper      Fang               Fang Charm
        10021..10025  Charm             -         sea        Shield             Shield Charm
        10026..10030  Charm             -         ice        Wind               Breath Charm
        10031..10035  Charm             -         blood      Magnet             Magnet Charm
        10036..10040  Charm             -         white      Quill              Quill Charm
        10051..10055  Charm             -         sun        Star               Star Charm
        10056..10060  Charm             -         leaf       Vial               Vial Charm
        10061..10065  Charm             -         ice        Feather            Feather Charm
        10066..10070  Charm             -         sun        Spur               Spur Charm

        20101..20105  Rune              -         ice        Snowflake          Ice Power
        20106..20110  Rune              -         fire       Flame              Fire Power
        20111..20115  Rune              -         lightning  Bolt               Lightning Power
        20116..20120  Rune              -         blood      Fist               Strength Power
        20121..20125  Rune              -         blood      Burst              Critical Damage
        20126..20130  Rune              -         sun        Bomb               Bomb Damage
        20131..20135  Rune              -         FF3B5C     Rage               Rage Damage
        20136..20140  Rune              -         white      Tower              Critical Defense
        21101..21105  Rune              -         ice        ShieldOfIce        Ice Shield
        21106..21110  Rune              -         fire       ShieldOfFire       Fire Shield
        21111..21115  Rune              -         lightning  ShieldOfLightning  Lightning Shield
        21116..21120  Rune              -         B8C4D4     Shield             Defense
        21121..21125  Rune              -         49D6FF     Target             Critical Chance
        21126..21130  Rune              -         A0A8FF     Dagger             Backstab
        21131..21135  Rune              -         leaf       Heart              Health

        16001         WoolGlove         -         C8483C     -                  Wool Gloves
        16002         RubberGlove       -         FFD23F     -                  Rubber Gloves
        16003         LeatherGlove      -         D8B070     -                  Work Gloves
        16004         BoxingWraps       -         -          -                  Boxing Wraps
        16005         FingerlessGlove   steel     2A2B30     -                  Biker Gloves
        16008         FingerlessGlove   E8A03A    2F8C93     -                  Climbing Gloves
        16009         Gauntlet          steel     -          -                  Riot Gauntlets
        16010         TacticalGlove     -         7A8258     -                  Tactical Gloves
        16011         Gauntlet          gold      sun        Tower              Hands of the Tower

        17001         BottleCaps        cord      -          -                  Bottle Cap String
        17002         Pendant           tin       tin        Tag                Dog Tag
        17003         Pendant           cord      FFC8B0     Shell              Shell Necklace
        17004         NeckChain         copper    -          -                  Copper Chain
        17005         Pendant           cord      F0E6CC     Bone               Bone Charm
        17006         Pendant           cord      brass      Key                Key on a Cord
        17007         NeckChain         silver    -          -                  Silver Chain
        17008         GemPendant        silver    jade       -                  Jade Pendant
        17009         Pendant           leather   F4EEDC     Fang               Wolf Tooth
        17010         Locket            gold      -          -                  Locket
        17011         NeckChain         gold      -          -                  Gold Chain
        17012         GemPendant        silver    sapphire   -                  Sapphire Pendant
        17013         Medallion         silver    gold       Wings              Saint's Medal
        17014         Collar            gold      ruby       -                  Ruby Collar
        17015         Pendant           silver    E6F0FF     Moon               Moon Pendant
        17016         TowerHeart        gold      ruby       -                  Tower Heart

        18001         KeyRing           steel     -          -                  Key Ring
        18002         HexNut            iron      -          -                  Hex Nut
        18003         Band              copper    -          -                  Copper Band
        18004         SignetRing        gold      2356A8     Book               Class Ring
        18005         Band              black     -          -                  Onyx Band
        18006         SignetRing        silver    silver     Crown              Signet Ring
        18007         Band              silver    -          -                  Silver Band
        18008         Band              jade      -          -                  Jade Ring
        18009         TwistedRing       silver    copper     -                  Twisted Ring
        18010         GemRing           gold      9A3AE0     -                  Regent's Ring
        18011         Band              gold      -          -                  Gold Band
        18012         CanTab            tin       -          -                  Can Tab Ring
        18013         StoneRing         silver    E02030     -                  Bloodstone Ring
        18014         GemRing           silver    sapphire   -                  Sapphire Ring
        18015         GemRing           gold      ruby       -                  Ruby Ring
        18016         EclipseRing       black     -          -                  Eclipse Ring
        18017         CurtainRing       wood      -          -                  Curtain Ring

        22001         FlipFlops         -         3FA9C0     -                  Flip-Flops

        23001         CrackedGlasses    iron      8FB0C0     -                  Cracked Glasses
        23002         ReadingGlasses    brass     A8C4D0     -                  Reading Glasses
        23003         SwimGoggles       -         3FA9E0     -                  Swim Goggles
        23004         Sunglasses        black     15171C     -                  Sunglasses
        23005         Aviators          gold      5A4A2A     -                  Aviators
        23006         SkiGoggles        white     FF8A2B     -                  Ski Goggles
        23007         Sunglasses        black     FFD23F     -                  Shooting Glasses
        23008         OracleLenses      gold      6A3AC8     Eye                Oracle Lenses
        23009         RoundGlasses      black     A8C4D0     -                  Round Glasses
        23010         NightGoggles      6B7350    5FFF6A     -                  Night Goggles
        23011         Monocle           steel     8FB8C8     Target             Targeting Monocle
        23012         Aviators          silver    8FA6C0     -                  Mirror Shades
        23013         Goggles           iron      1F4A34     -                  Welding Goggles
        23014         SafetyGoggles     -         8CCBE0     -                  Safety Goggles
        23015         Goggles           brass     2A7A78     -                  Brass Goggles
        23016         Visor             black     FF4A6A     -                  Tinted Visor
        23017         Eyepatch          -         26211F     -                  Eyepatch
        23018         StarGlasses       FF5AA8    FFD23F     -                  Star Glasses
        23019         CardboardGlasses  card      -          -                  Cardboard Glasses
        """;
}
