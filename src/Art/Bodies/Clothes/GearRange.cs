namespace GreyBastion.Art;

/// <summary>The rarity and element of each wearable in a range of consecutive item ids.</summary>
internal sealed record GearRange(int First, string Rarities, string Elements)
{
    public static readonly GearRange Helmets = new(12001, "1112222243333435444534122223445345335554", "-----F---FFL-II-L-FFLF---IL-I--I----IL--"),
        Chests = new(14001, "111222244333345454242215345335554", "-----I--IIL-F--L-ILF-F-I-----FL--"),
        Legs = new(19001, "111222224343334555424125345335554", "----I--F--I--F---ILLF---I-LL---F-"),
        Cloaks = new(15001, "332454554433312112", "------------------");

    /// <summary>Whether an id lies in the range.</summary>
    public bool Has(int id) => id >= First && id < First + Rarities.Length;

    /// <summary>The trim materials of an item.</summary>
    public Trim Trim(int id) =>
        new(
            Rarities[id - First] - '0',
            Elements[id - First] switch
            {
                'F' => Elemental.Fire,
                'I' => Elemental.Ice,
                'L' => Elemental.Lightning,
                _ => Elemental.None,
            }
        );
}
