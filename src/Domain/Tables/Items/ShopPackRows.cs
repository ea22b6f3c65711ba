namespace GreyBastion.Domain;

/// <summary>The packs of the in-game shop. The id range gives the kind of pack.</summary>
internal static class ShopPackRows
{
    /// <summary>Single packs: the name and, after a bar, the description.</summary>
    public const string Packs = """
        id      price  currency  item   amount  name

        100001  10     gem       -      -       Ad Cost 1
        100002  20     gem       -      -       Ad Cost 2
        100003  30     gem       -      -       Ad Cost 3
        100004  40     gem       -      -       Ad Cost 4
        100005  50     gem       -      -       Ad Cost 5

        120001  -      free      7003   10      FreeAdwatch
        120003  -      free      7003   100     LevelPackSmall
        120004  -      free      7003   200     LevelPackMedium
        120005  -      free      7003   300     LevelPackLarge
        120006  -      free      7003   1000    Invitation Reward6

        210001  10     point     12001  -       Stone Cap | +100 Defense
        210002  20     point     12002  -       Safety Cap | +200 Defense
        210003  30     point     12003  -       Grass Cap | +300 Defense
        210004  40     point     12004  -       headphone | +400 Defense
        210005  50     point     12005  -       Level Cap | +500 Defense
        210006  60     point     12006  -       Fireman Cap | +600 Defense
        210007  70     point     12007  -       Soldier Cap | +700 Defense
        210008  80     point     12008  -       Doctor Mask | +800 Defense
        210009  90     point     12009  -       Mechanic Mask | +900 Defense
        210010  100    point     12010  -       Wool Cap | +1000 Defense

        310001  100    coin      8051   5       Tin Plate | Cheap smithing item
        310002  200    coin      8052   4       Bronze Plate | Essential smithing item
        310003  400    coin      8053   3       Iron Plate | Good smithing item
        310004  1000   coin      8054   2       Gold Plate | Qualified smithing item
        310005  2000   coin      8055   1       Titanium Plate | Excellent smithing item
        310006  5000   coin      8101   5       Krpytonie Ore | A fantastic ore for blacksmithing
        310007  10000  coin      8102   4       Krpytonie Crystal | Crystal for blacksmithing
        310008  20000  coin      8103   3       Krpytonie Bar | An efficent form for blacksmithing
        310009  5000   coin      8104   2       Silver Bar | For sell
        310010  10000  coin      8105   1       Gold Bar | For sell

        400001  10000  gem       7001   620000  620000 Coins | A Small Amount of Coins
        400002  5000   gem       7001   300000  300000 Coins | A Medium Amount of Coins
        400003  2000   gem       7001   118000  118000 Coins | A Large Amount of Coins
        400004  1000   gem       7001   58000   58000 Coins | Many Gold
        400005  500    gem       7001   28000   28000 Coins | Very Many Gold
        400006  200    gem       7001   10000   10000 Coins | GOOOOOOLD

        410001  -      gem       20101  -       WaterRune(Small) | Water Resist + 30
        410002  2000   gem       20102  -       WaterRune(Medium) | Water Resist +50
        410003  3000   gem       20103  -       WaterRune(Large) | Water Resist +70
        410004  4000   gem       20104  -       WaterRune(Super) | Water Resist +85
        410005  5000   gem       20105  -       WaterRune(Mega) | Water Resist +100
        410006  1000   gem       20106  -       FireRune(Small) | Fire Resist + 30
        410007  2000   gem       20107  -       FireRune(Medium) | Fire Resist +50
        410008  3000   gem       20108  -       FireRune(Large) | Fire Resist +70
        410009  4000   gem       20109  -       FireRune(Super) | Fire Resist +85
        410010  5000   gem       20110  -       FireRune(Mega) | Fire Resist +100

        440001  200    gem       11153  5       Glow GreatSword | Rarity 4
        440002  200    gem       11254  5       Tonfa blade | Rarity 4
        440003  200    gem       11303  5       Pallet | Rarity 4
        440004  200    gem       11403  5       Epic Hero Spear | Rarity 4
        440005  200    gem       11453  5       Homemode Hammer | Rarity 4
        440006  200    gem       11503  5       Great Morningstar | Rarity 4

        450001  250    gem       11005  5       RedHawk | Rarity 5
        450002  250    gem       11055  5       Electronic Sword | Rarity 5
        450003  250    gem       11105  5       Radioactive Sword | Rarity 5
        450004  250    gem       11154  5       Two Hand Sword | Rarity 5
        450005  250    gem       11155  5       Scifi Great Sword | Rarity 5
        450006  250    gem       11205  5       Dark Demon Axe | Rarity 5
        450007  250    gem       11205  5       KatarWeapon | Rarity 5
        450008  250    gem       11304  5       Safe Box | Rarity 5
        450009  250    gem       11305  5       Heavy Saw | Rarity 5
        450010  250    gem       11355  5       Samurai Sword | Rarity 5

        460001  300    gem       11551  3       RedHawk | 5 pieces puzzles of the equipment
        460002  300    gem       11551  3       Electronic Sword | 5 pieces puzzles of the equipment
        460003  300    gem       11551  3       Radioactive Sword | 5 pieces puzzles of the equipment
        460004  300    gem       11551  3       Two Hand Sword | 5 pieces puzzles of the equipment
        460005  300    gem       11551  3       Scifi Great Sword | 5 pieces puzzles of the equipment
        460006  300    gem       11551  3       Dark Demon Axe | 5 pieces puzzles of the equipment
        460007  300    gem       11551  3       KatarWeapon | 5 pieces puzzles of the equipment
        460008  300    gem       11551  3       Safe Box | 5 pieces puzzles of the equipment
        460009  300    gem       11551  3       Heavy Saw | 5 pieces puzzles of the equipment
        460010  300    gem       11551  3       Samurai Sword | 5 pieces puzzles of the equipment
        """;

    /// <summary>Runes from level 1 to 5: the first rune, the value shown for each level, the name and, after a bar, the stat.</summary>
    public const string Runes = """
        first  values         name

        20101  3,6,10,15,20   Ice Power | Ice Attack
        20106  3,6,10,15,20   Fire Power | Fire Attack
        20111  3,6,10,15,20   Lightning Power | Lightning Attack
        20116  5,10,15,20,25  Strength Power | Attack
        20121  1,3,5,7,10     Bleeding Attack | bleed Attack Chance
        20126  1,3,5,7,10     Poison Attack | Poison Attack Chance
        20131  1,3,5,7,10     Critical Chance | Critical Chance
        20136  5,10,15,20,25  Critical Damage | Critical Damage
        21101  3,6,10,15,20   Ice Shield | Ice Defense
        21106  3,6,10,15,20   Fire Shield | Fire Defense
        21111  3,6,10,15,20   Lightning Shield | Lightning Defense
        21116  5,10,15,20,25  Defense | Defense
        21121  1,3,5,7,10     Bleed Resistance | Bleed Attack Defense
        21126  1,3,5,7,10     Poison Resistance | Poison Attack Defense
        21131  1,3,5,7,10     All Elemental Defense | All Elemental Defense
        """;
}
