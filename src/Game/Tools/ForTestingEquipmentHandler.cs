/*
 * Dresses a figure from a single recipe of gear, hair, head and gender, which the commands change.
 * Each command hands a changed copy of the recipe to Dress, which shows the figure and then keeps
 * the copy. Ids decides which ids belong to a slot, and serves NextId, the check in EquipButton
 * and the scan alike. ScanAllEquip is a routine that shows one piece per step, so its caller has
 * to keep stepping it.
 */
using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>A figure to try gear, hair and faces on. It never touches the profile.</summary>
internal sealed class ForTestingEquipmentHandler(Action<string> report) : WarriorView("Character", stage: 9)
{
    private const float SecondsPerPiece = 0.3f;

    private BodyRecipe recipe = new() { Female = true };

    public static IReadOnlyList<EquipmentType> Slots { get; } =
    [EquipmentType.Helmet, EquipmentType.Chest, EquipmentType.Legs, EquipmentType.Cloak, EquipmentType.Hair, EquipmentType.AlternateHead];

    /// <summary>The slot's next id; the first follows the last.</summary>
    public static int NextId(EquipmentType slot, int id) => Ids(slot).FirstOrDefault(next => next > id, Ids(slot).First());

    /// <summary>Dresses the figure; an id that doesn't belong to the slot is skipped.</summary>
    public void EquipButton(EquipmentType slot, int id)
    {
        if (!Ids(slot).Contains(id))
        {
            report($"{id} doesn't fit the slot {slot}");
            return;
        }
        Dress(
            slot switch
            {
                EquipmentType.Helmet => recipe with { Helmet = id },
                EquipmentType.Chest => recipe with { Chest = id },
                EquipmentType.Legs => recipe with { Legs = id },
                EquipmentType.Cloak => recipe with { Cloak = id },
                EquipmentType.Hair => recipe with { Hair = id },
                _ => recipe with { Head = id },
            }
        );
    }

    /// <summary>
    /// Only the gender is carried over; gear, hair, hair colour and head return to the recipe's
    /// defaults.
    /// </summary>
    public void ClearButton() => Dress(new() { Female = recipe.Female });

    public void SwitchGender() => Dress(recipe with { Female = !recipe.Female });

    public void RandomHairButton() =>
        Dress(
            recipe with
            {
                Hair = MorphDataLibrary.RandomHairId(),
                HairColour = LookColours.Hair[SeededRandom.Shared.Range(0, LookColours.Hair.Count)],
            }
        );

    public void RandomFaceButton() => Dress(recipe with { Head = MorphDataLibrary.RandomHeadId() });

    /// <summary>Wears every helmet, leg piece and chest piece in turn, and reports those that fail to build.</summary>
    public IEnumerator<Wait> ScanAllEquip()
    {
        foreach (var slot in (EquipmentType[])[EquipmentType.Helmet, EquipmentType.Legs, EquipmentType.Chest])
        {
            // Pieces stay on when the slot changes, so leg pieces are tried together with the last
            // helmet that could be shown. IsActiveInWorld is read before each piece, which lets a
            // hidden figure end the scan early.
            foreach (var id in Ids(slot).TakeWhile(_ => IsActiveInWorld))
            {
                try
                {
                    EquipButton(slot, id);
                    report($"{id} {GameLanguageManager.GetStringById(id)}");
                }
                catch (Exception error)
                {
                    Debug.LogFault($"{id} - {error.Message}");
                }
                // The wait stands after the try, since C# allows no yield return inside a try that
                // has a catch. A piece that fails is therefore followed by the same pause.
                yield return Wait.Seconds(SecondsPerPiece);
            }
        }
    }

    /// <summary>
    /// The ids ascend, and NextId relies on that: with 3, 5 and 9 it gives 5 after 3, and 3 after
    /// 9. For a slot without ids its call of First throws.
    /// </summary>
    private static IEnumerable<int> Ids(EquipmentType slot) =>
        slot switch
        {
            EquipmentType.Hair => Enumerable.Range(MorphDataLibrary.MIN_HAIR_ID, WarriorLook.Choices),
            EquipmentType.AlternateHead => Enumerable.Range(MorphDataLibrary.MIN_HEAD_ID, WarriorLook.Choices),
            _ => StaticWeaponData.equipMap.Values.Where(gear => gear.equipType == slot).Select(static gear => gear.itemId).Order(),
        };

    private void Dress(BodyRecipe next)
    {
        // Show comes before the assignment, so a recipe that throws is not kept and the next
        // change starts from the last one that worked.
        Show(Figures.Of(next), 0);
        recipe = next;
    }
}
