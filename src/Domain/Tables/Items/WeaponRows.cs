namespace GreyBastion.Domain;

/// <summary>Every weapon. Draws pick by position: new ones go to the end of their kind.</summary>
internal static class WeaponRows
{
    public const string Sheet = """
        id     kind              rarity     element  name

        11001  Gun               Worn       -        Pawnshop Snub
        11002  Gun               Uncommon   -        Night Guard
        11003  Gun               Rare       -        Sergeant's Sidearm
        11004  Gun               Superior   -        Long Goodbye
        11005  Gun               Legendary  -        RedHawk
        11006  Gun               Rare       Fire     Matchstrike
        11007  Gun               Superior   Fire     Flarecaster
        11008  Gun               Superior   -        Quiet Neighbor
        11009  Gun               Legendary  -        Last Appeal
        11010  Gun               Superior   -        Warden's Word
        11011  Gun               Legendary  -        Widow's Pension
        11012  Gun               Rare       Ice      Cold Caller
        11013  Gun               Rare       Light    Static Snap
        11014  Gun               Superior   Ice      Frostbite Nine
        11015  Gun               Superior   Light    Live Wire
        11016  Gun               Legendary  Fire     Cremator
        11017  Gun               Legendary  Ice      Morgue Keeper
        11018  Gun               Legendary  Light    Stormwarden
        11019  Gun               Heroic     Fire     Phoenix Verdict
        11020  Gun               Heroic     Ice      Absolute Zero
        11021  Gun               Heroic     Light    Thunderhead

        11051  DaggerWeapon      Worn       -        Kitchen Knife
        11052  DaggerWeapon      Uncommon   -        Boot Knife
        11053  DaggerWeapon      Rare       -        Ration Opener
        11054  DaggerWeapon      Superior   -        Alley Doctor
        11055  DaggerWeapon      Legendary  -        Electronic Sword
        11056  DaggerWeapon      Uncommon   -        Box Cutter
        11057  DaggerWeapon      Rare       -        Surgeon's Regret
        11058  DaggerWeapon      Superior   -        Whisper
        11059  DaggerWeapon      Legendary  -        Nightjar
        11060  DaggerWeapon      Superior   -        Gutterfang
        11061  DaggerWeapon      Legendary  -        Black Receipt
        11062  DaggerWeapon      Rare       Fire     Cinder Kiss
        11063  DaggerWeapon      Rare       Ice      Icepick
        11064  DaggerWeapon      Rare       Light    Spark Plug
        11065  DaggerWeapon      Superior   Fire     Emberfang
        11066  DaggerWeapon      Superior   Ice      Winter's Tooth
        11067  DaggerWeapon      Superior   Light    Fuse Cutter
        11068  DaggerWeapon      Legendary  Fire     Pyre Needle
        11069  DaggerWeapon      Legendary  Ice      Glacier Thorn
        11070  DaggerWeapon      Legendary  Light    Arc Fang
        11071  DaggerWeapon      Heroic     Fire     Sunsplinter
        11072  DaggerWeapon      Heroic     Ice      Winterheart
        11073  DaggerWeapon      Heroic     Light    Storm's Whisper
        11074  DaggerWeapon      Uncommon   -        Letter Opener

        11101  SingleHandWeapon  Worn       -        Rebar
        11102  SingleHandWeapon  Uncommon   -        Machete
        11103  SingleHandWeapon  Rare       -        Riot Baton
        11104  SingleHandWeapon  Superior   -        Officer's Saber
        11105  SingleHandWeapon  Legendary  -        Radioactive Sword
        11106  SingleHandWeapon  Rare       Fire     Kindler
        11107  SingleHandWeapon  Superior   Fire     Furnace Poker
        11108  SingleHandWeapon  Legendary  Fire     Oath of Embers
        11109  SingleHandWeapon  Legendary  -        Tower Knight
        11110  SingleHandWeapon  Superior   -        Gatekeeper
        11111  SingleHandWeapon  Heroic     Fire     First Light
        11112  SingleHandWeapon  Rare       Ice      Cold Snap
        11113  SingleHandWeapon  Rare       Light    Cattle Prod
        11114  SingleHandWeapon  Superior   Ice      Hoarfrost
        11115  SingleHandWeapon  Superior   Light    Third Rail
        11116  SingleHandWeapon  Legendary  Ice      Pale Regent
        11117  SingleHandWeapon  Legendary  Light    Thunder's Debt
        11118  SingleHandWeapon  Heroic     Ice      Longest Night
        11119  SingleHandWeapon  Heroic     Light    Heaven's Edge
        11120  SingleHandWeapon  Uncommon   Fire     Torchblade

        11151  TwoHandSword      Uncommon   -        Scrap Claymore
        11152  TwoHandSword      Rare       -        Girder Blade
        11153  TwoHandSword      Superior   -        Glow Greatsword
        11154  TwoHandSword      Superior   -        Two-Hand Sword
        11155  TwoHandSword      Legendary  -        Sci-Fi Greatsword
        11156  TwoHandSword      Superior   Fire     Slagcleaver
        11157  TwoHandSword      Legendary  Light    Skyhook
        11158  TwoHandSword      Legendary  Ice      Icebreaker
        11159  TwoHandSword      Heroic     Ice      Glacier King
        11160  TwoHandSword      Heroic     Fire     Pyre of Kings
        11161  TwoHandSword      Heroic     Light    Judgment Bolt
        11162  TwoHandSword      Rare       -        The Sexton
        11163  TwoHandSword      Rare       Ice      Snowplow
        11164  TwoHandSword      Rare       Light    Pylon
        11165  TwoHandSword      Superior   Ice      Frozen Vow
        11166  TwoHandSword      Superior   Light    Voltspan
        11167  TwoHandSword      Legendary  Fire     Red Horizon
        11168  TwoHandSword      Legendary  Fire     Cathedral Fire

        11201  SingleHandAxe     Worn       -        Camp Hatchet
        11202  SingleHandAxe     Uncommon   -        Rescue Axe
        11203  SingleHandAxe     Rare       -        Roofer's Friend
        11204  SingleHandAxe     Legendary  Fire     Coalbiter
        11205  SingleHandAxe     Heroic     Fire     Dark Demon Axe
        11206  SingleHandAxe     Rare       Fire     Singe
        11207  SingleHandAxe     Superior   Fire     Kiln Cleaver
        11208  SingleHandAxe     Legendary  Light    Thunderclap
        11209  SingleHandAxe     Legendary  -        Old Faithful
        11210  SingleHandAxe     Superior   -        Butcher's Bill
        11211  SingleHandAxe     Heroic     Ice      Rime Tyrant
        11212  SingleHandAxe     Rare       Ice      Ice Chopper
        11213  SingleHandAxe     Rare       Light    Breaker Switch
        11214  SingleHandAxe     Superior   Ice      Sleet
        11215  SingleHandAxe     Superior   Light    Overload
        11216  SingleHandAxe     Legendary  Ice      Cold Shoulder
        11217  SingleHandAxe     Heroic     Light    Storm Tithe

        11251  KatarWeapon       Worn       -        Tin Claws
        11252  KatarWeapon       Uncommon   -        Brawler's Spikes
        11253  KatarWeapon       Rare       -        Alley Cats
        11254  KatarWeapon       Superior   -        Tonfa Blade
        11255  KatarWeapon       Legendary  -        Twin Sorrows
        11256  KatarWeapon       Rare       Fire     Hot Hands
        11257  KatarWeapon       Superior   Fire     Scorch Sisters
        11258  KatarWeapon       Legendary  Fire     Wildfire Pair
        11259  KatarWeapon       Heroic     Fire     Hell's Handshake
        11260  KatarWeapon       Legendary  Ice      Frozen Twins
        11261  KatarWeapon       Heroic     Ice      Mercy and Winter
        11262  KatarWeapon       Rare       Ice      Chilblains
        11263  KatarWeapon       Rare       Light    Jumper Cables
        11264  KatarWeapon       Superior   Ice      Sleetclaws
        11265  KatarWeapon       Superior   Light    Shock Therapy
        11266  KatarWeapon       Legendary  Light    Crossed Wires
        11267  KatarWeapon       Heroic     Light    Thunder Twins

        11301  HeavyToolWeapon   Uncommon   -        Stop Sign
        11302  HeavyToolWeapon   Rare       -        Locker Door
        11303  HeavyToolWeapon   Superior   -        Pallet
        11304  HeavyToolWeapon   Legendary  -        Safe Box
        11305  HeavyToolWeapon   Legendary  -        Heavy Saw
        11306  HeavyToolWeapon   Superior   Fire     Oven Door
        11307  HeavyToolWeapon   Legendary  Fire     Boiler
        11308  HeavyToolWeapon   Worn       -        Loose Plank
        11309  HeavyToolWeapon   Heroic     Fire     Blast Furnace
        11310  HeavyToolWeapon   Heroic     Ice      Cryo Tank
        11311  HeavyToolWeapon   Heroic     Light    Generator
        11312  HeavyToolWeapon   Rare       Fire     Barbecue
        11313  HeavyToolWeapon   Rare       Ice      Ice Box
        11314  HeavyToolWeapon   Rare       Light    Car Battery
        11315  HeavyToolWeapon   Superior   Ice      Freezer Door
        11316  HeavyToolWeapon   Superior   Light    Fuse Box
        11317  HeavyToolWeapon   Legendary  Ice      Cold Store
        11318  HeavyToolWeapon   Legendary  Light    Transformer
        11319  HeavyToolWeapon   Worn       -        Street Bin

        11351  SamuraiSword      Worn       -        Blunt Katana
        11352  SamuraiSword      Uncommon   -        Dojo Blade
        11353  SamuraiSword      Rare       -        Ronin
        11354  SamuraiSword      Superior   -        Nine Autumns
        11355  SamuraiSword      Legendary  -        Samurai Sword
        11356  SamuraiSword      Uncommon   Light    Humming Blade
        11357  SamuraiSword      Superior   Fire     Red Maple
        11358  SamuraiSword      Heroic     Fire     Burning Emperor
        11359  SamuraiSword      Legendary  Fire     Ember Moon
        11360  SamuraiSword      Heroic     Ice      White Silence
        11361  SamuraiSword      Legendary  Light    Heron's Thunder
        11362  SamuraiSword      Rare       Fire     Lantern Cut
        11363  SamuraiSword      Rare       Ice      First Frost
        11364  SamuraiSword      Rare       Light    Summer Storm
        11365  SamuraiSword      Superior   Ice      Snow Crane
        11366  SamuraiSword      Superior   Light    Thunder Crane
        11367  SamuraiSword      Legendary  Ice      Frozen Pond
        11368  SamuraiSword      Heroic     Light    Sky Without End

        11401  SpearWeapon       Uncommon   -        Railing Spike
        11402  SpearWeapon       Rare       -        Boar Spear
        11403  SpearWeapon       Superior   -        Epic Hero Spear
        11404  SpearWeapon       Legendary  -        Long Memory
        11405  SpearWeapon       Legendary  -        Picket Line
        11406  SpearWeapon       Superior   Light    Antenna
        11407  SpearWeapon       Legendary  Fire     Firebrand
        11408  SpearWeapon       Legendary  -        Saint's Reach
        11409  SpearWeapon       Heroic     Fire     Comet
        11410  SpearWeapon       Heroic     Ice      Northern Star
        11411  SpearWeapon       Heroic     Light    Lightning's Root
        11412  SpearWeapon       Rare       Fire     Fire Hook
        11413  SpearWeapon       Rare       Ice      Icicle
        11414  SpearWeapon       Rare       Light    Grounding Rod
        11415  SpearWeapon       Superior   Fire     Burning Question
        11416  SpearWeapon       Superior   Ice      Winter Pike
        11417  SpearWeapon       Legendary  Ice      Arctic Line
        11418  SpearWeapon       Legendary  Light    Overhead Line

        11451  TwoHandHammer     Uncommon   -        Sledgehammer
        11452  TwoHandHammer     Rare       -        Road Breaker
        11453  TwoHandHammer     Superior   -        Homemade Hammer
        11454  TwoHandHammer     Legendary  -        The Gavel
        11455  TwoHandHammer     Legendary  -        Doorbell
        11456  TwoHandHammer     Superior   Fire     Anvil Song
        11457  TwoHandHammer     Legendary  Fire     Forgefist
        11458  TwoHandHammer     Heroic     Ice      Avalanche
        11459  TwoHandHammer     Heroic     Light    Hammer of Storms
        11460  TwoHandHammer     Heroic     Light    Power Station
        11461  TwoHandHammer     Heroic     Fire     Volcano's Heart
        11462  TwoHandHammer     Rare       Fire     Hot Rivet
        11463  TwoHandHammer     Rare       Ice      Ice Crusher
        11464  TwoHandHammer     Rare       Light    Circuit Breaker
        11465  TwoHandHammer     Superior   Ice      Frost Heave
        11466  TwoHandHammer     Superior   Light    Short Circuit
        11467  TwoHandHammer     Legendary  Ice      Permafrost
        11468  TwoHandHammer     Legendary  Light    Big Bang

        11501  TwoHandAxe        Uncommon   -        Woodcutter
        11502  TwoHandAxe        Rare       -        Headsman
        11503  TwoHandAxe        Legendary  Fire     Great Morningstar
        11504  TwoHandAxe        Legendary  -        Timberwolf
        11505  TwoHandAxe        Heroic     Ice      Glacier's Edge
        11506  TwoHandAxe        Superior   Fire     Forest Fire
        11507  TwoHandAxe        Legendary  Ice      Hard Winter
        11508  TwoHandAxe        Heroic     Light    Sky Cleaver
        11509  TwoHandAxe        Legendary  -        Gravedigger
        11510  TwoHandAxe        Heroic     Ice      White Executioner
        11511  TwoHandAxe        Heroic     Fire     Red Executioner
        11512  TwoHandAxe        Rare       Fire     Hot Timber
        11513  TwoHandAxe        Rare       Ice      Frost Feller
        11514  TwoHandAxe        Rare       Light    Split Current
        11515  TwoHandAxe        Superior   Ice      Cold Harvest
        11516  TwoHandAxe        Superior   Light    Storm Feller
        11517  TwoHandAxe        Superior   -        Old Growth
        11518  TwoHandAxe        Legendary  Light    Thunder Oak
        11519  TwoHandAxe        Heroic     Ice      Last Snow

        11551  TwoHandRifle      Worn       -        Rusty Carbine
        11552  TwoHandRifle      Uncommon   -        Deer Rifle
        11553  TwoHandRifle      Rare       -        Border Patrol
        11554  TwoHandRifle      Legendary  Ice      Snow Fox
        11555  TwoHandRifle      Heroic     Ice      White Wolf
        11556  TwoHandRifle      Rare       Fire     Tracer
        11557  TwoHandRifle      Superior   Fire     Campfire Story
        11558  TwoHandRifle      Superior   -        Rooftop
        11559  TwoHandRifle      Legendary  -        Second Opinion
        11560  TwoHandRifle      Legendary  Fire     Dragon's Breath
        11561  TwoHandRifle      Heroic     Light    Storm Front
        11562  TwoHandRifle      Rare       Ice      Cold Bore
        11563  TwoHandRifle      Rare       Light    Rail Spike
        11564  TwoHandRifle      Superior   Ice      Frostline
        11565  TwoHandRifle      Superior   Light    Arc Carbine
        11566  TwoHandRifle      Legendary  Fire     Scorched Earth
        11567  TwoHandRifle      Heroic     Fire     Day of Ash
        """;
}
