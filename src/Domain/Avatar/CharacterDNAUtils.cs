/*
 * Builds a warrior in a fixed order: class values first, then random points on top, then looks,
 * and last the stats derived from the attributes.
 */
namespace GreyBastion.Domain;

/// <summary>Generates random warriors for enemies and for the NPCs of the base.</summary>
public static partial class CharacterDNAUtils
{
    /// <summary>Creates a warrior with a random face, body and attributes.</summary>
    /// <param name="rarity">From 1 to 6; each step adds more attribute points than the previous one.</param>
    public static UserWarrior GenerateDNA(int rarity, int level)
    {
        var random = SeededRandom.Shared;
        var gender = random.Range(0, 2);
        var warrior = new UserWarrior
        {
            warriorRank = rarity,
            warriorLv = level,
            gender = gender,
        };
        // Must precede the points, as it overwrites the attributes. The upper bound is excluded,
        // so Scholar isn't drawn.
        UserCustomizationHelper.AssignWarriorBasicAbility(warrior, (CharacterType)random.Range(0, (int)CharacterType.Scholar));
        for (var points = FreePoints(rarity, level); points > 0; points--)
            AddAttributePoint(warrior, random.Range(0, 101));
        warrior.warriorMorph = MorphDataLibrary.BodyDNA(gender);
        warrior.warriorEquipSlot[EquipmentType.AlternateHead] = MorphDataLibrary.RandomHeadId();
        warrior.warriorEquipSlot[EquipmentType.Hair] = MorphDataLibrary.RandomHairId();
        // Comes last so that the derived stats include the points added above.
        CommonUtil.RefreshAllAttributeByAbility(warrior);
        return warrior;
    }

    /// <summary>
    /// Rarity 3 at level 10 gives 10 + 15 + 25 = 50 points; rarity 1 gives just the level.
    /// </summary>
    private static int FreePoints(int rarity, int level) =>
        rarity < 1 ? 0 : level + Enumerable.Range(0, rarity - 1).Sum(step => 15 + 10 * step);

    /// <summary>
    /// Of the 101 rolls from 0 to 100, 36 raise vigor, 10 stamina, 30 strength, 20 resistance and 5
    /// accuracy. Intelligence keeps its class value.
    /// </summary>
    private static void AddAttributePoint(UserWarrior warrior, int roll)
    {
        switch (roll)
        {
            case <= 35:
                warrior.warriorVigor++;
                break;
            case <= 45:
                warrior.warriorStamina++;
                break;
            case <= 75:
                warrior.warriorStrength++;
                break;
            case <= 95:
                warrior.warriorResistance++;
                break;
            default:
                warrior.warriorAccuracy++;
                break;
        }
    }
}
