namespace GreyBastion.Art;

/// <summary>The weapons of one kind, whose ids follow one another: for each its rarity and its element, as far as they show.</summary>
internal sealed record WeaponBlock(WeaponKind Kind, int First, string Rarities, string Elements)
{
    /// <summary>All kinds.</summary>
    public static readonly WeaponBlock[] All =
    [
        new(WeaponKind.Gun, 11001, "123453445453344555666", "-----FF----ILILFILFIL"),
        new(WeaponKind.Dagger, 11051, "123452345453334445556662", "-----------FILFILFILFIL-"),
        new(WeaponKind.Sword, 11101, "12345345546334455662", "-----FFF--FILILILILF"),
        new(WeaponKind.GreatSword, 11151, "234454556663334455", "-----FLIIFL-ILILFF"),
        new(WeaponKind.Axe, 11201, "12356345546334456", "---FFFFL--IILILIL"),
        new(WeaponKind.Katar, 11251, "12345345656334456", "-----FFFFIIILILLL"),
        new(WeaponKind.HeavyTool, 11301, "2345545166633344551", "-----FF-FILFILILIL-"),
        new(WeaponKind.Samurai, 11351, "123452465653334456", "-----LFFFILFILILIL"),
        new(WeaponKind.Spear, 11401, "234554556663334455", "-----LF-FILFILFIIL"),
        new(WeaponKind.GreatHammer, 11451, "234554566663334455", "-----FFILLFFILILIL"),
        new(WeaponKind.GreatAxe, 11501, "2355645656633344456", "--F-IFIL-IFFILIL-LI"),
        new(WeaponKind.Rifle, 11551, "12356344556334456", "---IIFF--FLILILFF"),
    ];

    /// <summary>Its ids.</summary>
    public IEnumerable<int> Ids => Enumerable.Range(First, Rarities.Length);

    /// <summary>The block of an id; none when no weapon has it.</summary>
    public static WeaponBlock? Of(int id) => All.FirstOrDefault(block => id >= block.First && id < block.First + block.Rarities.Length);

    /// <summary>1 to 6.</summary>
    public int Rarity(int id) => Rarities[id - First] - '0';

    /// <summary>What burns, freezes or crackles along its edge.</summary>
    public Elemental Element(int id) => Elements[id - First] switch { 'F' => Elemental.Fire, 'I' => Elemental.Ice, 'L' => Elemental.Lightning, _ => Elemental.None };
}
