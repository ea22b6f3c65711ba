namespace GreyBastion.Domain;

/// <summary>Makes warriors whom nobody has made: enemies, and the people of the home base.</summary>
public static partial class CharacterDNAUtils
{
    /// <summary>A new warrior with a face, a build and attributes of their own.</summary>
    /// <param name="rarity">From 1 to 6; each step brings more points than the one before.</param>
    public static UserWarrior GenerateDNA(int rarity, int level)
    {
        var chance = Chance.Shared;
        var gender = chance.Range(0, 2);
        var warrior = new UserWarrior { warriorRank = rarity, warriorLv = level, gender = gender };
        UserCustomizationHelper.AssignWarriorBasicAbility(warrior, (CharacterType)chance.Range(0, (int)CharacterType.Scholar));
        for (var points = FreePoints(rarity, level); points > 0; points--)
            Improve(warrior, chance.Range(0, 101));
        warrior.warriorMorph = MorphDataLibrary.BodyDNA(gender);
        warrior.warriorEquipSlot[EquipmentType.AlternateHead] = MorphDataLibrary.RandomHeadId();
        warrior.warriorEquipSlot[EquipmentType.Hair] = MorphDataLibrary.RandomHairId();
        CommonUtil.RefreshAllAttributeByAbility(warrior);
        return warrior;
    }

    private static int FreePoints(int rarity, int level) => rarity < 1 ? 0 : level + Enumerable.Range(0, rarity - 1).Sum(step => 15 + 10 * step);

    private static void Improve(UserWarrior warrior, int roll)
    {
        switch (roll)
        {
            case <= 35: warrior.warriorVigor++; break;
            case <= 45: warrior.warriorStamina++; break;
            case <= 75: warrior.warriorStrength++; break;
            case <= 95: warrior.warriorResistance++; break;
            default: warrior.warriorAccuracy++; break;
        }
    }
}
