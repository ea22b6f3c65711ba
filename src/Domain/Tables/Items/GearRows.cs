namespace GreyBastion.Domain;

/// <summary>
/// All wearable gear. Draws pick by position, so add new pieces at the end of their slot. The look selects a model variant.
/// </summary>
internal static class GearRows
{
    public const string Sheet = """
        id      slot      rarity     element  defense  look   name

        12001   Helmet    Worn       -        -        -      Stone Cap
        12002   Helmet    Worn       -        -        -      Safety Cap
        12003   Helmet    Worn       -        -        -      Grass Cap
        12004   Helmet    Uncommon   -        -        -      Headphones
        12005   Helmet    Uncommon   -        -        -      Level Cap
        12006   Helmet    Uncommon   Fire     -        -      Fireman Cap
        12007   Helmet    Uncommon   -        -        -      Soldier Cap
        12008   Helmet    Uncommon   -        -        -      Doctor Mask
        12009   Helmet    Superior   -        -        -      Mechanic Mask
        12010   Helmet    Rare       Fire     -        -      Wool Cap
        12011   Helmet    Rare       Fire     -        -      Welder's Mask
        12012   Helmet    Rare       Light    -        -      Lineman's Helmet
        12013   Helmet    Rare       -        -        -      Hockey Mask
        12014   Helmet    Superior   Ice      -        -      Ice Climber Hood
        12015   Helmet    Rare       Ice      -        -      Fur Hat
        12016   Helmet    Legendary  -        -        -      Riot Helmet
        12017   Helmet    Superior   Light    -        -      Insulated Hood
        12018   Helmet    Superior   -        -        -      Gas Mask
        12019   Helmet    Superior   Fire     -        -      Foundry Visor
        12020   Helmet    Legendary  Fire     -        -      Ember Helm
        12021   Helmet    Rare       Light    -        -      Rubber Hood
        12022   Helmet    Superior   Fire     -        -      Furnace Mask
        12023   Helmet    Worn       -        -        -      Paper Hat
        12024   Helmet    Uncommon   -        -        -      Baseball Cap
        12025   Helmet    Uncommon   -        -        -      Bicycle Helmet
        12026   Helmet    Uncommon   Ice      -        -      Earflap Hat
        12027   Helmet    Uncommon   Light    -        -      Electrician's Cap
        12028   Helmet    Rare       -        -        -      Crash Helmet
        12029   Helmet    Superior   Ice      -        -      Polar Visor
        12030   Helmet    Superior   -        -        -      Officer's Helmet
        12031   Helmet    Legendary  -        -        -      Bastion Helm
        12032   Helmet    Rare       Ice      -        -      Diver's Hood
        12033   Helmet    Superior   -        -        -      Marksman's Hood
        12034   Helmet    Legendary  -        -        -      King's Crown
        12035   Helmet    Rare       -        -        -      Biker Helmet
        12036   Helmet    Rare       -        -        -      Fencing Mask
        12037   Helmet    Legendary  Ice      -        -      Winter Warden Helm
        12038   Helmet    Legendary  Light    -        -      Storm Helm
        12039   Helmet    Legendary  -        -        -      Faceless Mask
        12040   Helmet    Superior   -        -        -      Night Visor

        14001   Chest     Worn       -        -        -      Torn Shirt
        14002   Chest     Worn       -        -        -      Work Shirt
        14003   Chest     Worn       -        -        -      Sleeveless Vest
        14004   Chest     Uncommon   -        -        -      Leather Jacket
        14005   Chest     Uncommon   -        -        -      Denim Jacket
        14006   Chest     Uncommon   Ice      -        -      Down Vest
        14007   Chest     Uncommon   -        -        -      Hunting Vest
        14008   Chest     Superior   -        -        -      Ballistic Vest
        14009   Chest     Superior   Ice      -        -      Arctic Parka
        14010   Chest     Rare       Ice      -        -      Fleece Coat
        14011   Chest     Rare       Light    -        -      Rubber Coat
        14012   Chest     Rare       -        -        -      Padded Jacket
        14013   Chest     Rare       Fire     -        -      Fireproof Vest
        14014   Chest     Superior   -        -        -      Riot Plate
        14015   Chest     Legendary  -        -        -      Bastion Plate
        14016   Chest     Superior   Light    -        -      Insulated Plate
        14017   Chest     Legendary  -        -        -      Commander's Coat
        14018   Chest     Superior   Ice      -        -      Frostguard Plate
        14019   Chest     Uncommon   Light    -        20003  Electrician's Vest
        14020   Chest     Superior   Fire     -        20004  Firefighter Coat
        14021   Chest     Uncommon   -        -        -      Tracksuit Top
        14022   Chest     Uncommon   Fire     -        -      Smith's Apron
        14023   Chest     Worn       -        -        -      Hospital Gown
        14024   Chest     Legendary  Ice      -        -      Winter Warden Plate
        14025   Chest     Rare       -        -        -      Biker Jacket
        14026   Chest     Superior   -        -        -      Tactical Rig
        14027   Chest     Legendary  -        -        -      Black Exosuit
        14028   Chest     Rare       -        -        -      Chainmail Hoodie
        14029   Chest     Rare       -        -        -      Stab Vest
        14030   Chest     Legendary  Fire     -        -      Ember Plate
        14031   Chest     Legendary  Light    -        -      Storm Plate
        14032   Chest     Legendary  -        -        -      King's Cuirass
        14033   Chest     Superior   -        -        -      Ranger Coat

        19001   Legs      Worn       -        -        -      Torn Jeans
        19002   Legs      Worn       -        -        -      Shorts
        19003   Legs      Worn       -        -        20001  Pajama Pants
        19004   Legs      Uncommon   -        -        -      Work Pants
        19005   Legs      Uncommon   Ice      -        20010  Thermal Leggings
        19006   Legs      Uncommon   -        -        20006  Cargo Pants
        19007   Legs      Uncommon   -        -        20009  Denim Jeans
        19008   Legs      Uncommon   Fire     -        20008  Welder's Pants
        19009   Legs      Superior   -        -        -      Riot Greaves
        19010   Legs      Rare       -        -        -      Biker Pants
        19011   Legs      Superior   Ice      -        -      Frostguard Greaves
        19012   Legs      Rare       -        -        -      Padded Pants
        19013   Legs      Rare       -        -        -      Hiking Pants
        19014   Legs      Rare       Fire     -        -      Fireproof Pants
        19015   Legs      Superior   -        -        -      Tactical Pants
        19016   Legs      Legendary  -        -        -      Bastion Greaves
        19017   Legs      Legendary  -        -        -      Commander's Breeches
        19018   Legs      Legendary  Ice      -        -      Winter Warden Greaves
        19019   Legs      Superior   Light    -        -      Insulated Greaves
        19020   Legs      Uncommon   Light    -        20002  Rubber Waders
        19021   Legs      Superior   Fire     -        20005  Firefighter Pants
        19022   Legs      Worn       -        -        20007  Hospital Pants
        19023   Legs      Uncommon   -        -        -      Tracksuit Bottoms
        19024   Legs      Legendary  -        -        -      Black Exo Legs
        19025   Legs      Rare       Ice      -        -      Ski Pants
        19026   Legs      Superior   -        -        -      Night Pants
        19027   Legs      Legendary  Light    -        -      Storm Greaves
        19028   Legs      Rare       Light    -        -      Lineman's Pants
        19029   Legs      Rare       -        -        -      Stab-Proof Pants
        19030   Legs      Legendary  -        -        -      King's Greaves
        19031   Legs      Legendary  -        -        -      Faceless Greaves
        19032   Legs      Legendary  Fire     -        -      Ember Greaves
        19033   Legs      Superior   -        -        -      Ranger Pants

        15014   Cloak     Worn       -        -        -      Moth-Eaten Blanket
        15016   Cloak     Worn       -        3        -      Shower Curtain
        15017   Cloak     Worn       -        5        -      Flour Sack
        15003   Cloak     Uncommon   -        -        -      Traveler's Cape
        15015   Cloak     Uncommon   -        5        -      Rain Poncho
        15018   Cloak     Uncommon   -        8        -      Torn Flag
        15001   Cloak     Rare       -        -        -      Scout's Cloak
        15002   Cloak     Rare       -        4        -      Hunter's Cloak
        15011   Cloak     Rare       -        7        -      Grey Mantle
        15012   Cloak     Rare       -        8        -      Ash Mantle
        15013   Cloak     Rare       -        10       -      Moss Mantle
        15004   Cloak     Superior   -        -        -      Officer's Cape
        15006   Cloak     Superior   -        5        -      Raven Cloak
        15009   Cloak     Superior   -        8        -      Night Mantle
        15010   Cloak     Superior   -        10       -      Velvet Curtain
        15005   Cloak     Legendary  -        -        -      Bastion Banner
        15007   Cloak     Legendary  -        10       -      King's Mantle
        15008   Cloak     Legendary  -        15       -      Starless Cloak

        16001   Gloves    Worn       -        -        -      Wool Gloves
        16002   Gloves    Worn       -        6        -      Rubber Gloves
        16003   Gloves    Uncommon   -        -        -      Work Gloves
        16004   Gloves    Uncommon   -        6        -      Boxing Wraps
        16005   Gloves    Rare       -        -        -      Biker Gloves
        16008   Gloves    Rare       -        6        -      Climbing Gloves
        16009   Gloves    Superior   -        -        -      Riot Gauntlets
        16010   Gloves    Superior   -        5        -      Tactical Gloves
        16011   Gloves    Legendary  -        10       -      Hands of the Tower

        17001   Necklace  Worn       -        -        -      Bottle Cap String
        17002   Necklace  Worn       -        10       -      Dog Tag
        17003   Necklace  Worn       -        15       -      Shell Necklace
        17004   Necklace  Uncommon   -        -        -      Copper Chain
        17005   Necklace  Uncommon   -        10       -      Bone Charm
        17006   Necklace  Uncommon   -        15       -      Key on a Cord
        17007   Necklace  Rare       -        -        -      Silver Chain
        17008   Necklace  Rare       -        10       -      Jade Pendant
        17009   Necklace  Rare       -        15       -      Wolf Tooth
        17010   Necklace  Rare       -        20       -      Locket
        17011   Necklace  Superior   -        -        -      Gold Chain
        17012   Necklace  Superior   -        10       -      Sapphire Pendant
        17013   Necklace  Superior   -        20       -      Saint's Medal
        17014   Necklace  Legendary  -        -        -      Ruby Collar
        17015   Necklace  Legendary  -        10       -      Moon Pendant
        17016   Necklace  Legendary  -        20       -      Tower Heart

        18001   Ring      Worn       -        -        -      Key Ring
        18002   Ring      Worn       -        10       -      Hex Nut
        18003   Ring      Uncommon   -        -        -      Copper Band
        18004   Ring      Uncommon   -        -        -      Class Ring
        18005   Ring      Uncommon   -        -        -      Onyx Band
        18006   Ring      Superior   -        -        -      Signet Ring
        18007   Ring      Rare       -        10       -      Silver Band
        18008   Ring      Rare       -        -        -      Jade Ring
        18009   Ring      Rare       -        15       -      Twisted Ring
        18010   Ring      Legendary  -        -        -      Regent's Ring
        18011   Ring      Superior   -        10       -      Gold Band
        18012   Ring      Worn       -        5        -      Can Tab Ring
        18013   Ring      Rare       -        5        -      Bloodstone Ring
        18014   Ring      Superior   -        10       -      Sapphire Ring
        18015   Ring      Legendary  -        10       -      Ruby Ring
        18016   Ring      Legendary  -        10       -      Eclipse Ring
        18017   Ring      Worn       -        4        -      Curtain Ring

        22001   Shoes     Worn       -        -        -      Flip-Flops
        22002   Shoes     Worn       -        10       -      Worn Sneakers
        22003   Shoes     Uncommon   -        -        -      Work Boots
        22004   Shoes     Uncommon   -        15       -      Running Shoes
        22005   Shoes     Rare       -        -        -      Hiking Boots
        22006   Shoes     Rare       -        15       -      Combat Boots
        22007   Shoes     Rare       -        10       -      Biker Boots
        22008   Shoes     Superior   -        -        -      Riot Boots
        22009   Shoes     Legendary  -        8        -      Silent Steps

        23001   Glasses   Worn       -        -        -      Cracked Glasses
        23002   Glasses   Uncommon   -        7        -      Reading Glasses
        23003   Glasses   Worn       -        -        -      Swim Goggles
        23004   Glasses   Uncommon   -        10       -      Sunglasses
        23005   Glasses   Rare       -        -        -      Aviators
        23006   Glasses   Rare       -        15       -      Ski Goggles
        23007   Glasses   Superior   -        -        -      Shooting Glasses
        23008   Glasses   Legendary  -        15       -      Oracle Lenses
        23009   Glasses   Uncommon   -        15       -      Round Glasses
        23010   Glasses   Superior   -        -        -      Night Goggles
        23011   Glasses   Superior   -        10       -      Targeting Monocle
        23012   Glasses   Legendary  -        10       -      Mirror Shades
        23013   Glasses   Rare       -        4        -      Welding Goggles
        23014   Glasses   Uncommon   -        8        -      Safety Goggles
        23015   Glasses   Rare       -        5        -      Brass Goggles
        23016   Glasses   Superior   -        5        -      Tinted Visor
        23017   Glasses   Rare       -        5        -      Eyepatch
        23018   Glasses   Uncommon   -        8        -      Star Glasses
        23019   Glasses   Worn       -        10       -      Cardboard Glasses

        168001  Skin      Rare       -        -        -      The Storm Thief
        168002  Skin      Rare       -        -        -      The Ruthless Warrior
        168004  Skin      Superior   -        -        -      Red Queen
        """;
}
