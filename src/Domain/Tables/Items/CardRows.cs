/*
 * Defines the cards as one text table, a line for each card, with its rarity, effect, strength,
 * trigger and name. The effect and when columns use the names that CardDescriptions switches on,
 * so the two must be changed together: an effect without an arm there would get no wording. The
 * line order carries meaning of its own and differs from the id order, as 24109 stands between
 * 24003 and 24004. Sorting the lines by id would therefore change the order of the collection.
 */
namespace GreyBastion.Domain;

/// <summary>Every card, in the order in which the collection shows them.</summary>
internal static class CardRows
{
    /// <summary>
    /// A dash marks an empty cell, and two dots join the ends of a range, which may fall: Viper's
    /// time is 15..8. Only names contain spaces, so the name stands last and the other cells can be
    /// told apart by whitespace. Fill the columns that the description mentions: time for Poison
    /// and Freezing, health for LowHpSelf and for Ammo with UseItem, value2 wherever the text has
    /// &lt;VALUE2&gt;. The 100 in the health column of other rows never shows in their text. No
    /// line may be indented less than the closing quotes, or the string won't compile.
    /// </summary>
    public const string Sheet = """
        id     rarity     effect              value     value2     when         health  time   chance  name

        24001  Worn       HpUp                15..50    -          -            -       -      -       Elephant Hide
        24002  Uncommon   HpUp                30..100   -          -            -       -      -       Big Heart
        24003  Rare       HpUp                60..200   -          -            -       -      -       Iron Heart
        24109  Legendary  HpUp                200..400  -          -            -       -      -       Undying
        24004  Worn       Atk                 8..23w    2%         -            -       -      -       Sharpened Edge
        24005  Uncommon   Atk                 15..45w   4%         -            -       -      -       Heavy Hand
        24006  Rare       Atk                 30..90w   6%         -            -       -      -       Glass Cannon
        24031  Worn       AddLightAtk         6..18w    -          -            -       -      -       Static Charge
        24032  Uncommon   AddLightAtk         12..36w   -          -            -       -      -       Spark Gap
        24082  Rare       AddLightAtk         24..68w   -          -            -       -      -       Chain Lightning
        24107  Legendary  AddLightAtk         45..135w  -          -            -       -      -       Storm Lord
        24025  Worn       AddFireAtk          6..18w    -          -            -       -      -       Warm Steel
        24058  Uncommon   AddFireAtk          12..36w   -          -            -       -      -       Burning Oil
        24083  Rare       AddFireAtk          24..68w   -          -            -       -      -       Inferno
        24028  Worn       AddIceAtk           6..18w    -          -            -       -      -       Cold Steel
        24061  Uncommon   AddIceAtk           12..36w   -          -            -       -      -       Black Ice
        24063  Rare       AddIceAtk           24..68w   -          -            -       -      -       Blizzard
        24007  Worn       CriticalChance      5..10     -          -            -       -      -       Keen Eye
        24008  Uncommon   CriticalChance      8..16     -          -            -       -      -       Weak Point
        24009  Rare       CriticalChance      10..20    -          -            -       -      -       Assassin's Eye
        24104  Worn       CriticalDamage      5..10%    -          -            -       -      -       Deep Cut
        24010  Uncommon   CriticalDamage      8..16%    -          -            -       -      -       Bone Breaker
        24011  Rare       CriticalDamage      10..20%   -          -            -       -      -       Heartseeker
        24012  Superior   CriticalDamage      15..30%   -          -            -       -      -       Executioner
        24013  Worn       DefUp               15..50    -          -            -       -      -       Cardboard Plate
        24014  Uncommon   DefUp               30..100   -          -            -       -      -       Chain Shirt
        24015  Rare       DefUp               50..150   -          -            -       -      -       Steel Plate
        24103  Superior   DefUp               80..180   -          -            -       -      -       Fortress
        24016  Uncommon   ApUp                10..20    -          -            -       -      -       Deep Breath
        24017  Rare       ApUp                15..30    -          -            -       -      -       Marathon
        24018  Superior   ApUp                20..40    -          -            -       -      -       Tireless
        24019  Worn       PickCoinUp          5..10%    -          -            -       -      -       Loose Change
        24020  Uncommon   PickCoinUp          10..20%   -          -            -       -      -       Pickpocket
        24021  Rare       PickCoinUp          15..30%   -          -            -       -      -       Gold Fever
        24022  Worn       XPPlus              3..6%     -          -            -       -      -       Note Taker
        24023  Uncommon   XPPlus              4..8%     -          -            -       -      -       Quick Study
        24024  Rare       XPPlus              5..10%    -          -            -       -      -       Old Master
        24034  Worn       AntiCritical        5..10     -          -            -       -      -       Soft Padding
        24035  Uncommon   AntiCritical        8..16     -          -            -       -      -       Hard Target
        24036  Rare       AntiCritical        10..20    -          -            -       -      -       Unshaken
        24105  Worn       HPandDef            8..25     6..12      -            -       -      -       Scrap Shield
        24037  Uncommon   HPandDef            15..50    8..25      -            -       -      -       Doorman
        24038  Rare       HPandDef            30..100   15..50     -            -       -      -       Bulwark
        24039  Superior   HPandDef            50..150   25..75     -            -       -      -       Living Wall
        24119  Worn       HPandAP             8..25     2..8       -            -       -      -       Hot Soup
        24040  Uncommon   HPandAP             15..50    5..10      -            -       -      -       Field Rations
        24041  Rare       HPandAP             30..100   8..15      -            -       -      -       Full Meal
        24043  Worn       DoubleCritical      1..3      1..3%      -            -       -      -       Lucky Coin
        24044  Uncommon   DoubleCritical      2..4      2..6%      -            -       -      -       Loaded Dice
        24045  Rare       DoubleCritical      3..5      4..12%     -            -       -      -       Royal Flush
        24046  Worn       DashAttackUp        3..6%     -          -            -       -      -       Running Start
        24047  Uncommon   DashAttackUp        6..12%    -          -            -       -      -       Battering Ram
        24048  Rare       DashAttackUp        9..18%    -          -            -       -      -       Freight Train
        24128  Superior   DashAttackUp        12..24%   -          -            -       -      -       Comet Charge
        24050  Worn       DoubleDef           8..25     1..3       -            -       -      -       Taped Helmet
        24074  Uncommon   DoubleDef           15..50    2..6       -            -       -      -       Layered Cloth
        24210  Rare       DoubleDef           30..100   4..12      -            -       -      -       Tower Shield
        24051  Worn       DashCostDown        4..10%    -          -            -       -      -       Light Feet
        24070  Uncommon   DashCostDown        8..20%    -          -            -       -      -       Slipstream
        24213  Rare       DashCostDown        12..30%   -          -            -       -      -       Weightless
        24052  Worn       RageDamageUp        5..10%    -          -            -       -      -       Short Temper
        24053  Uncommon   RageDamageUp        8..16%    -          -            -       -      -       Seeing Red
        24054  Rare       RageDamageUp        10..20%   -          -            -       -      -       Berserker
        24055  Worn       BackstabAttackUp    5..10%    -          -            -       -      -       Soft Soles
        24056  Uncommon   BackstabAttackUp    8..16%    -          -            -       -      -       Felt Slippers
        24091  Rare       BackstabAttackUp    10..20%   -          -            -       -      -       Knife in the Dark
        24067  Worn       BombDamage          10..20b   -          -            -       -      -       Black Powder
        24068  Uncommon   BombDamage          15..30b   -          -            -       -      -       Shrapnel
        24069  Rare       BombDamage          20..40b   -          -            -       -      -       Demolition
        24071  Uncommon   DefPenetration      1..3%     -          -            -       -      -       Can Opener
        24072  Rare       DefPenetration      2..6%     -          -            -       -      -       Drill Point
        24101  Superior   DefPenetration      4..12%    -          -            -       -      -       Nothing Holds
        24073  Worn       ComboAtk            1..2%     -          -            -       -      -       One-Two
        24075  Uncommon   ComboAtk            2..4%     -          -            -       -      -       Drumbeat
        24102  Rare       ComboAtk            3..7%     -          -            -       -      -       Hundred Hands
        24076  Superior   HpUp                8..20%    -          BackStab     -       -      -       Vampire's Kiss
        24202  Legendary  HpUp                3..8%     -          SkillAttack  -       -      -       Soul Harvest
        24078  Legendary  HpUp                3..8%     -          Rage         -       -      -       Blood Fury
        24079  Legendary  HpUp                3..8%     -          Dash         -       -      -       Predator
        24080  Legendary  HpUp                1..3%     -20..-50%  Normal       -       -      -       Cursed Thirst
        24081  Rare       SPSpeedUp           8..20%    -          -            -       -      -       Boiling Blood
        24211  Legendary  APCharge            8..25%    -          -            -       -      -       Perpetual Motion
        24214  Superior   DodgeUp             1..5%     -          -            -       -      -       Ghost Walk
        24084  Superior   ReactiveArmor       50..300w  -          OnGetHit     -       -      20..40  Thorns
        24205  Superior   Atk                 8..18w%   -          LowHpEnemy   -       -      -       Finisher
        24086  Superior   Atk                 10..20w%  -          LowHpSelf    25      -      -       Cornered Rat
        24121  Legendary  Atk                 20..45w%  -          LowHpSelf    25      -      -       Last Stand
        24087  Legendary  Poison              5..15%    -          Normal       -       15..8  20..40  Viper
        24208  Superior   FpDeduct            10..30%   -          Normal       -       -      20..40  Heavy Legs
        24089  Superior   Freezing            16..40%   -          Normal       -       2..5   -       Flash Freeze
        24090  Superior   GunUp               5..20%    -          GunUp        -       -      -       Gunslinger
        24209  Superior   FpUp                30..50    -          Roll         -       -      30..50  Tumbler
        24206  Superior   SpUp                50..100   -          LowHpSelf    25      -      -       Adrenaline
        24212  Superior   SpRestore           30..50    -          OnGetHit     -       -      10..30  Grudge
        24094  Superior   Shield              50..100%  -          LowHpSelf    25      -      -       Guardian Angel
        24095  Superior   HpUp                50..100%  -          Rage         -       -      -       Red Mist
        24096  Rare       SpUp                50..100   -          UseUp        -       -      -       Empty Bottle
        24097  Superior   SpRestore           50..100   -          -            -       -      -       Warm-Up
        24215  Superior   SpUp                20..40    -          UseItem      -       -      -       Bitter Medicine
        24099  Superior   GetItem             2..5%     -          BackStab     -       -      -       Sticky Fingers
        24100  Legendary  Shield              30..70%   -          Rage         100     -      -       Wrath Shield
        24203  Rare       HpUp                20..50%   -          Dash         100     -      -       Running Repairs
        24092  Superior   Shield              30..70%   -          BackStab     100     -      -       Killer's Veil
        24077  Rare       SpUp                8..20     -          Dash         100     -      20..40  Momentum
        24123  Uncommon   SpUpOnce            20..50    -          Roll         100     -      -       Nimble
        24088  Rare       SpUpOnce            40..100   -          Roll         100     -      -       Matador
        24085  Rare       SpUpOnce            40..100   -          SkillAttack  100     -      -       Encore
        24059  Rare       DashAttackUpFA      5..10%    15..30w    -            100     -      -       Burning Wheels
        24126  Uncommon   DashAttackUpFA      2..5%     10..20w    -            100     -      -       Hot Pursuit
        24060  Rare       AtkFA               10..20w   15..30w    -            100     -      -       Forge Hand
        24207  Rare       BackstabAttackUpIA  5..15%    15..30w    -            100     -      -       Cold Betrayal
        24062  Rare       CriticalChanceIA    4..12     15..30w    -            100     -      -       Snow Owl
        24065  Rare       RageDamageUpLA      5..15%    15..30w    -            100     -      -       Thunder Rage
        24066  Rare       CriticalDamageLA    4..10%    15..30     -            100     -      -       Lightning Strike
        24122  Legendary  CriticalDamageLA    4..10%    23..70     -            100     -      -       Wrath of Storms
        24026  Rare       HpUpFD              50..150   60..200    -            100     -      -       Salamander
        24125  Uncommon   BombDamageFD        10..20b   50..100    -            100     -      -       Fire Blanket
        24201  Rare       BombDamageFD        10..20b   60..200    -            100     -      -       Bomb Disposal
        24030  Rare       DefUpID             23..70    60..200    -            100     -      -       Polar Bear
        24029  Rare       AntiCriticalID      4..12     60..200    -            100     -      -       Frozen Shell
        24033  Rare       DefPenetrationLD    3..10%    60..200    -            100     -      -       Conductor
        24127  Uncommon   DefPenetrationLD    1..3%     50..100    -            100     -      -       Insulated Drill
        24204  Rare       ApUpLD              8..20     60..200    -            100     -      -       Rubber Soles
        24093  Worn       Ammo                5         -          UseItem      20..50  -      -       Loose Rounds
        24124  Uncommon   Refill              10..30%   -          LowHpSelf    50      -      -       Pocket Rounds
        24098  Rare       Refill              50..100%  -          LowHpSelf    25      -      -       Endless Belt
        24110  Worn       AddLightAtkAndDef   5..15w    5..15      -            100     -      -       Copper Wire
        24111  Uncommon   AddLightAtkAndDef   10..30w   10..30     -            100     -      -       Faraday Cage
        24112  Rare       AddLightAtkAndDef   20..60w   20..60     -            -       -      -       Eye of the Storm
        24113  Worn       AddFireAtkAndDef    5..15w    5..15      -            -       -      -       Matchbox
        24114  Uncommon   AddFireAtkAndDef    10..30w   10..30     -            -       -      -       Bonfire
        24115  Rare       AddFireAtkAndDef    20..60w   20..60     -            -       -      -       Eternal Flame
        24116  Worn       AddIceAtkAndDef     5..15w    5..15      -            -       -      -       Ice Cube
        24117  Uncommon   AddIceAtkAndDef     10..30w   10..30     -            -       -      -       Frozen Lake
        24118  Rare       AddIceAtkAndDef     20..60w   20..60     -            -       -      -       Heart of Ice
        """;
}
