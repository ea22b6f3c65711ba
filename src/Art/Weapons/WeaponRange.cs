namespace GreyBastion.Art;

/// <summary>The item ids of a kind of weapon.</summary>
internal sealed record WeaponRange(WeaponModelKind Kind, int First)
{
    private const int Length = 50;

    /// <summary>All kinds.</summary>
    public static readonly WeaponRange[] All =
    [
        new(WeaponModelKind.Gun, 11001),
        new(WeaponModelKind.Dagger, 11051),
        new(WeaponModelKind.Sword, 11101),
        new(WeaponModelKind.GreatSword, 11151),
        new(WeaponModelKind.Axe, 11201),
        new(WeaponModelKind.Katar, 11251),
        new(WeaponModelKind.HeavyTool, 11301),
        new(WeaponModelKind.Samurai, 11351),
        new(WeaponModelKind.Spear, 11401),
        new(WeaponModelKind.GreatHammer, 11451),
        new(WeaponModelKind.GreatAxe, 11501),
        new(WeaponModelKind.Rifle, 11551),
    ];

    /// <summary>Looks up the traits of a weapon by its id; null for an id without a weapon.</summary>
    public static Func<int, WeaponTraits?> TraitsOf { get; set; } = static _ => null;

    /// <summary>The ids that have a weapon.</summary>
    public IEnumerable<int> Ids => Enumerable.Range(First, Length).Where(static id => TraitsOf(id) != null);

    /// <summary>The range that contains an id; null if there is none.</summary>
    public static WeaponRange? Of(int id) => All.FirstOrDefault(range => id >= range.First && id < range.First + Length);
}
