using System.Globalization;

namespace GreyBastion.Domain;

/// <summary>A skill value that grows from its first step to its last.</summary>
public readonly record struct SkillRange(int From, int To)
{
    /// <summary>Whether the value stays the same.</summary>
    public bool IsFlat => From == To;

    /// <summary>
    /// Reads "15..50", or "4" for a value that stays the same. A "w" at the end counts in steps of weapon attack and a "b" in
    /// steps of bomb damage, so that skills keep up with gear.
    /// </summary>
    public static SkillRange Read(string cell)
    {
        var text = cell.TrimEnd('w', 'b', '%');
        var ends = text.Split("..");
        return new(Number(ends[0]), Number(ends[^1]));

        int Number(string end)
        {
            var steps = end.Length > 0 ? int.Parse(end, CultureInfo.InvariantCulture) : 0;
            return cell.Contains('w') ? (int)(2 * EquipGrowth.WeaponScale) * steps / 2
                : cell.Contains('b') ? EquipGrowth.SkillDamageScale * steps
                : steps;
        }
    }

    /// <summary>The value at a step, truncated to an integer.</summary>
    public int Whole(int step, int steps) => IsFlat || steps == 0 ? From : From + (To - From) * step / steps;

    /// <summary>The value at a step.</summary>
    public float At(int step, int steps) => From + step * (To - From) / (float)steps;
}
