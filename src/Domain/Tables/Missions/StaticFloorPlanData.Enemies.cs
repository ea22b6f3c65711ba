namespace GreyBastion.Domain;

/// <content>The enemies of each floor: higher floors have higher levels and better gear.</content>
public static partial class StaticFloorPlanData
{
    private const int Floors = 90;
    private const int Weapon = 1,
        Helmet = 2,
        Chest = 3,
        Legs = 4;

    /// <summary>Ranks and levels up to a floor; the highest level grows with every floor.</summary>
    private const string Training = """
        floor  rank  toRank  level  perFloor
        4      1     1       1      2
        9      1     1       1      3
        14     2     2       10     3.5
        19     2     3       20     3.5
        22     2     3       30     3.5
        24     3     4       30     3.5
        29     3     4       40     3.5
        34     4     5       50     4
        36     4     5       60     4
        89     5     5       60     4
        """;

    private static readonly SheetRow[] training = [.. Sheet.Read(Training)];

    /// <summary>
    /// A new armed and dressed enemy warrior for a floor; dark floors use the enemies of ten floors higher. A room without a floor gets a
    /// beginner.
    /// </summary>
    public static UserWarrior RandomEnemyByFloor(int floor)
    {
        floor %= Floors;
        var band = training.First(row => floor <= row["floor"]);
        var rank = SeededRandom.Shared.Range(band["rank"], band["toRank"] + 1);
        var level = SeededRandom.Shared.Range(band["level"], (int)(band.Number("perFloor") * floor) + 1);
        var warrior = CharacterDNAUtils.GenerateDNA(rank, level);
        Train(warrior, level - 1);

        warrior.warriorGearSlot[Weapon] = RandomEnemyWeaponByFloor(floor);
        warrior.warriorWeaponSlot[0] = Weapon;
        Dress(EquipmentType.Helmet, Helmet);
        Dress(EquipmentType.Chest, Chest);
        Dress(EquipmentType.Legs, Legs);
        return warrior;

        void Dress(EquipmentType slot, int bagId)
        {
            warrior.warriorGearSlot[bagId] = RandomEnemyEquipByFloor(floor, slot)!;
            warrior.warriorEquipSlot[slot] = bagId;
        }
    }

    /// <summary>A new random enemy weapon for a floor.</summary>
    public static GameWeapon RandomEnemyWeaponByFloor(int floor) =>
        (GameWeapon)StaticWeaponData.Copy(StaticWeaponData.instance.enemyWeaponByRank.Pick(RarityOn(floor), SeededRandom.Shared));

    /// <summary>A new random piece of enemy gear for a floor; null for a slot that enemies wear no gear in.</summary>
    public static GameEquip? RandomEnemyEquipByFloor(int floor, EquipmentType equipType) =>
        equipType != EquipmentType.Skin && StaticWeaponData.instance.ListOf(equipType) is { } gear
            ? (GameEquip)StaticWeaponData.Copy(gear.Pick(RarityOn(floor), SeededRandom.Shared))
            : null;

    private static int RarityOn(int floor) =>
        floor switch
        {
            <= 3 => (int)RarityType.Uncommon,
            <= 6 => (int)RarityType.Rare,
            <= 10 => (int)RarityType.Superior,
            _ => (int)RarityType.Legendary,
        };

    /// <summary>Adds levels, each raising one attribute in turn. Enemies have less health and attack than players of their level.</summary>
    private static void Train(UserWarrior warrior, int levels)
    {
        for (var gained = 1; gained <= levels; gained++)
        {
            warrior.warriorLv++;
            switch (gained % 6)
            {
                case 0:
                    warrior.warriorVigor++;
                    break;
                case 1:
                    warrior.warriorStrength++;
                    break;
                case 2:
                    warrior.warriorResistance++;
                    break;
                case 3:
                    warrior.warriorAccuracy++;
                    break;
                case 4:
                    warrior.warriorIntelligence++;
                    break;
            }
        }
        warrior.warriorVigor = Half(warrior.warriorVigor);
        warrior.warriorStrength = Half(warrior.warriorStrength);
        CommonUtil.RefreshAllAttributeByAbility(warrior);

        static int Half(int value) => Math.Max(1, (int)MathF.Round(value * 0.5f));
    }
}
