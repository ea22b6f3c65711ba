namespace GreyBastion.Art;

/// <summary>The rarity and element of each weapon in a range of consecutive item ids.</summary>
internal sealed record WeaponRange(WeaponModelKind Kind, int First, string Rarities, string Elements)
{
    /// <summary>All kinds.</summary>
    public static readonly WeaponRange[] All =
    [
        new(WeaponModelKind.Gun, 11001, "123453445453344555666", "-----FF----ILILFILFIL"),
        new(WeaponModelKind.Dagger, 11051, "123452345453334445556662", "-----------FILFILFILFIL-"),
        new(WeaponModelKind.Sword, 11101, "12345345546334455662", "-----FFF--FILILILILF"),
        new(WeaponModelKind.GreatSword, 11151, "234454556663334455", "-----FLIIFL-ILILFF"),
        new(WeaponModelKind.Axe, 11201, "12356345546334456", "---FFFFL--IILILIL"),
        new(WeaponModelKind.Katar, 11251, "12345345656334456", "-----FFFFIIILILLL"),
        new(WeaponModelKind.HeavyTool, 11301, "2345545166633344551", "-----FF-FILFILILIL-"),
        new(WeaponModelKind.Samurai, 11351, "123452465653334456", "-----LFFFILFILILIL"),
        new(WeaponModelKind.Spear, 11401, "234554556663334455", "-----LF-FILFILFIIL"),
        new(WeaponModelKind.GreatHammer, 11451, "234554566663334455", "-----FFILLFFILILIL"),
        new(WeaponModelKind.GreatAxe, 11501, "2355645656633344456", "--F-IFIL-IFFILIL-LI"),
        new(WeaponModelKind.Rifle, 11551, "12356344556334456", "---IIFF--FLILILFF"),
    ];

    public IEnumerable<int> Ids => Enumerable.Range(First, Rarities.Length);

    /// <summary>The range that contains an id; null if there is none.</summary>
    public static WeaponRange? Of(int id) => All.FirstOrDefault(block => id >= block.First && id < block.First + block.Rarities.Length);

    /// <summary>1 to 6.</summary>
    public int Rarity(int id) => Rarities[id - First] - '0';

    /// <summary>The element of a weapon.</summary>
    public Elemental Element(int id) =>
        Elements[id - First] switch
        {
            'F' => Elemental.Fire,
            'I' => Elemental.Ice,
            'L' => Elemental.Lightning,
            _ => Elemental.None,
        };
}
