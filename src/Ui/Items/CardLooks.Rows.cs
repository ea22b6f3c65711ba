namespace GreyBastion.Ui;

public static partial class CardLooks
{
    /// <summary>A shape is also the id of an item, a piece of gear, a weapon or a boss, or a kind of weapon.</summary>
    private const string Rows = """
        id     shape         metal   colour     symbol     name

        24001  Hide          -       8A8F98     -          Elephant Hide
        24002  Heart         E5202E  -          -          Big Heart
        24003  Heart         iron    -          -          Iron Heart
        24109  2401501       -       -          -          Undying
        24004  Sword         -       -          -          Sharpened Edge
        24005  Gauntlet      iron    -          -          Heavy Hand
        24006  Cannon        -       -          -          Glass Cannon
        24031  Emblem        -       lightning  Bolt       Static Charge
        24032  SparkGap      -       lightning  -          Spark Gap
        24082  Pendant       steel   lightning  Bolt       Chain Lightning
        24107  2400401       -       -          -          Storm Lord
        24025  Ingots        hot     -          -          Warm Steel
        24058  Canister      -       fire       -          Burning Oil
        24083  2400301       -       -          -          Inferno
        24028  11063         -       -          -          Cold Steel
        24061  Crystal       -       1B2636     -          Black Ice
        24063  Emblem        -       ice        Snowflake  Blizzard
        24007  Eyeball       -       2A8AE0     -          Keen Eye
        24008  Target        -       E5303A     -          Weak Point
        24009  Eyeball       -       E5202E     Dagger     Assassin's Eye
        24104  Katar         -       -          -          Deep Cut
        24010  GreatHammer   -       -          -          Bone Breaker
        24011  PiercedHeart  E5202E  -          -          Heartseeker
        24012  GreatAxe      -       -          -          Executioner
        24013  Plates        card    -          -          Cardboard Plate
        24014  14028         -       -          -          Chain Shirt
        24015  14014         -       -          -          Steel Plate
        24103  Rook          -       9AA2AE     -          Fortress
        24016  Emblem        -       ice        Wind       Deep Breath
        24017  22004         -       -          -          Marathon
        24018  Mug           F0EDE4  2E1A10     -          Tireless
        24019  Coins         copper  -          -          Loose Change
        24020  Pouch         -       sand       -          Pickpocket
        24021  Ingots        gold    -          -          Gold Fever
        24022  Notebook      -       -          -          Note Taker
        24023  Book          -       leaf       Bolt       Quick Study
        24024  Painting      -       -          -          Old Master
        24034  14012         -       -          -          Soft Padding
        24035  12028         -       -          -          Hard Target
        24036  Basalt        -       8A909A     -          Unshaken
        24105  Emblem        -       9A5A34     Shield     Scrap Shield
        24037  14017         -       -          -          Doorman
        24038  TowerShield   steel   3F6FA8     -          Bulwark
        24039  2400801       -       -          -          Living Wall
        24119  ChickenSoup   -       -          -          Hot Soup
        24040  Tin           -       6B7350     Star       Field Rations
        24041  RoyalFeast    -       -          -          Full Meal
        24043  Medal         gold    leaf       Clover     Lucky Coin
        24044  Dice          -       -          -          Loaded Dice
        24045  PlayingCards  -       -          -          Royal Flush
        24046  22002         -       -          -          Running Start
        24047  BatteringRam  -       -          -          Battering Ram
        24048  Train         -       -          -          Freight Train
        24128  Comet         -       49B6FF     -          Comet Charge
        24050  12025         -       -          -          Taped Helmet
        24074  Cloth         -       6FA0C8     -          Layered Cloth
        24210  TowerShield   gold    8E2F3A     Tower      Tower Shield
        24051  Emblem        -       sun        Wings      Light Feet
        24070  Emblem        -       49D6FF     Chevrons   Slipstream
        24213  Emblem        -       F0F4FA     Feather    Weightless
        24052  FuseBomb      -       E5303A     -          Short Temper
        24053  Sunglasses    black   FF1E2E     -          Seeing Red
        24054  Axe           -       -          -          Berserker
        24055  22009         -       -          -          Soft Soles
        24056  Slippers      -       B04A5A     -          Felt Slippers
        24091  Dagger        -       -          -          Knife in the Dark
        24067  Keg           -       -          -          Black Powder
        24068  7702          -       -          -          Shrapnel
        24069  Dynamite      -       -          -          Demolition
        24071  OpenTin       -       4EA84A     -          Can Opener
        24072  Drill         -       D0402E     -          Drill Point
        24101  Padlock       -       -          -          Nothing Holds
        24073  BoxingWraps   -       -          -          One-Two
        24075  Drum          -       -          -          Drumbeat
        24102  Emblem        -       fire       Fist       Hundred Hands
        24076  VampireKiss   -       -          -          Vampire's Kiss
        24202  2401502       -       -          -          Soul Harvest
        24078  2400601       -       -          -          Blood Fury
        24079  2400901       -       -          -          Predator
        24080  2400701       -       -          -          Cursed Thirst
        24081  Flask         -       E5202E     Flame      Boiling Blood
        24211  2401001       -       -          -          Perpetual Motion
        24214  Ghost         -       -          -          Ghost Walk
        24084  Thorns        -       6E8A3A     -          Thorns
        24205  Samurai       -       -          -          Finisher
        24086  Rat           -       -          -          Cornered Rat
        24121  2400503       -       -          -          Last Stand
        24087  Snake         -       5FBF3A     -          Viper
        24208  BallAndChain  -       -          -          Heavy Legs
        24089  7706          -       -          -          Flash Freeze
        24090  Gun           -       -          -          Gunslinger
        24209  Emblem        -       leaf       Cycle      Tumbler
        24206  Syringe       -       E5303A     -          Adrenaline
        24212  2400201       -       -          -          Grudge
        24094  Emblem        -       FFE9A8     Wings      Guardian Angel
        24095  Mist          -       E5303A     -          Red Mist
        24096  Bottle        -       3E9A5A     -          Empty Bottle
        24097  Dumbbell      -       -          -          Warm-Up
        24215  Pills         -       -          -          Bitter Medicine
        24099  RubberGlove   -       F0A01E     -          Sticky Fingers
        24100  2401301       -       -          -          Wrath Shield
        24203  Emblem        -       B8C4D4     Wrench     Running Repairs
        24092  15009         -       -          -          Killer's Veil
        24077  Cradle        -       -          -          Momentum
        24123  Spring        -       -          -          Nimble
        24088  15007         -       -          -          Matador
        24085  Ticket        -       E5303A     Note       Encore
        24059  BurningWheel  -       -          -          Burning Wheels
        24126  Siren         -       2A7AFF     -          Hot Pursuit
        24060  Gauntlet      hot     fire       Flame      Forge Hand
        24207  11066         -       -          -          Cold Betrayal
        24062  Owl           -       -          -          Snow Owl
        24065  Emblem        -       lightning  Rage       Thunder Rage
        24066  Emblem        -       lightning  Bolt       Lightning Strike
        24122  2401201       -       -          -          Wrath of Storms
        24026  Salamander    -       FF7A1E     -          Salamander
        24125  Cloth         -       D8281E     -          Fire Blanket
        24201  FuseBomb      -       49A6FF     Shield     Bomb Disposal
        24030  Bear          -       -          -          Polar Bear
        24029  Emblem        -       ice        Shell      Frozen Shell
        24033  Plug          -       -          -          Conductor
        24127  Drill         -       FFC81E     -          Insulated Drill
        24204  22003         -       -          -          Rubber Soles
        24093  PistolRounds  -       -          -          Loose Rounds
        24124  AmmoPouch     -       6B7350     -          Pocket Rounds
        24098  AmmoBelt      -       -          -          Endless Belt
        24110  Coil          copper  -          -          Copper Wire
        24111  Cage          -       lightning  -          Faraday Cage
        24112  Eyeball       -       9A50FF     -          Eye of the Storm
        24113  Matchbox      -       -          -          Matchbox
        24114  Campfire      -       -          -          Bonfire
        24115  FireBowl      -       -          -          Eternal Flame
        24116  IceCube       -       A8E4FF     -          Ice Cube
        24117  Plates        9ADCF8  -          -          Frozen Lake
        24118  Heart         9ADCFF  -          -          Heart of Ice
        """;
}
