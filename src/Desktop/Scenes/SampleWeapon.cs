using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>A made-up weapon for the sample bag.</summary>
internal sealed record SampleWeapon(int Id, string Name, string Kind, int Rarity, string Element)
{
    private static readonly string[] grades = ["Common", "Uncommon", "Rare", "Epic", "Legendary", "Heroic"];

    public int Level { get; set; }

    public string Grade => grades[Rarity - 1];

    public bool IsRanged => Kind is "handgun" or "rifle";

    public int Attack => 120 + Rarity * 160 + Level * 14 + Id % 7 * 9;

    public int Critical => 4 + Rarity * 3 + Id % 5;

    public float Speed => 0.8f + Id % 6 * 0.14f;

    public int Power => (int)(Attack * (1 + Critical / 100f) * (0.6f + Speed) * 1.9f);

    public Colour Colour => Palette.Rarity[Rarity - 1].Mix(Colour.White, 0.18f);

    public Picture? Picture => Resources.Load<Picture>($"Sprites/Weapon_Icon/{Id}");

    public static SampleWeapon[] Make()
    {
        (int First, int Count, string Kind)[] kinds =
        [
            (11151, 18, "two-hand sword"),
            (11101, 20, "sword"),
            (11351, 18, "long sword"),
            (11051, 24, "dagger"),
            (11201, 17, "axe"),
            (11451, 18, "hammer"),
            (11401, 18, "spear"),
            (11001, 21, "handgun"),
            (11551, 17, "rifle"),
        ];
        string[] first = ["Ember", "Frost", "Storm", "Grave", "Iron", "Hollow", "Night", "Last"],
            last = ["Warden", "Oath", "Bite", "Song", "Promise", "Widow", "Tooth", "Verdict"];
        string[] elements = ["fire", "", "ice", "", "lightning", ""];
        return
        [
            .. Enumerable
                .Range(0, 96)
                .Select(i =>
                {
                    var (start, count, kind) = kinds[i * 5 % kinds.Length];
                    return new SampleWeapon(
                        start + i * 3 % count,
                        $"{first[i * 3 % 8]} {last[(i * 5 + i / 8) % 8]}",
                        kind,
                        Math.Clamp(6 - i / 9 - i % 3 / 2, 1, 6),
                        elements[i % 6]
                    )
                    {
                        Level = Math.Max(1, 41 - i / 2),
                    };
                }),
        ];
    }
}
