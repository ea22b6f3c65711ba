namespace GreyBastion.Desktop;

/// <summary>How a simulated person fights.</summary>
public sealed record Habits(string Name)
{
    /// <summary>Somebody who knows the game a little.</summary>
    public static Habits Average { get; } = new("average");

    /// <summary>Somebody who watches the enemy first.</summary>
    public static Habits Careful { get; } =
        new("careful")
        {
            EscapeChance = 0.8f,
            TimingError = 0.1f,
            DrinksBelow = 0.45f,
            WastedBlows = 0,
        };

    /// <summary>All kinds of people.</summary>
    public static IReadOnlyList<Habits> All { get; } =
    [
        Average,
        Careful,
        Presses("attack", Gamepad.Left),
        Presses("heavy", Gamepad.Upper),
        new("circles") { Circles = true, EscapeChance = 0 },
    ];

    /// <summary>The shortest and the longest time in seconds until an attack is noticed.</summary>
    public (float Shortest, float Longest) Reaction { get; init; } = (0.25f, 0.4f);

    /// <summary>The share of the blows that the person tries to escape.</summary>
    public float EscapeChance { get; init; } = 0.62f;

    /// <summary>The standard deviation of the moment of a roll, in seconds.</summary>
    public float TimingError { get; init; } = 0.15f;

    /// <summary>The share of the health at which the person drinks.</summary>
    public float DrinksBelow { get; init; } = 0.3f;

    /// <summary>The attacks a second that are pressed on the way to the enemy, out of reach.</summary>
    public float WastedBlows { get; init; } = 0.5f;

    /// <summary>Whether the person steps back to recover energy before it has run out.</summary>
    public bool WatchesEnergy { get; init; } = true;

    /// <summary>Whether the person runs around a boss instead of rolling, and strikes only while it is open.</summary>
    public bool Circles { get; init; }

    /// <summary>The one button that the person ever presses in a fight; null for somebody who uses them all.</summary>
    public int? OnlyButton { get; init; }

    private static Habits Presses(string name, int button) => new(name) { OnlyButton = button, DrinksBelow = 0 };
}
