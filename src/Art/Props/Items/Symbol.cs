/*
 * Keeps twelve flat outlines in a fixed table and hands them out by number. The table is filled
 * once, when the type is first used, partly from written corners and partly by Star. At brings the
 * number into range first, so 13 gives entry 1 and -1 gives entry 11. It returns the stored array
 * itself, so a caller that changed a corner would change that symbol for everyone.
 */
namespace GreyBastion.Art;

/// <summary>Outlines of the symbols on medals, charms, runes and cards.</summary>
public static class Symbol
{
    /// <summary>Indices of the symbols that have a meaning.</summary>
    public const int Bolt = 1,
        Heart = 2,
        Shield = 4,
        Eye = 5,
        Blade = 6,
        Arrow = 10;

    /// <summary>
    /// The order is part of the contract: the constants above are positions in this table, so a new
    /// outline belongs at the end. Adding one also changes what numbers outside the table wrap to.
    /// </summary>
    private static readonly Vector2[][] all =
    [
        Star(5, 0.5f, 0.22f),
        [new(0.08f, 0.5f), new(-0.3f, -0.06f), new(-0.04f, -0.06f), new(-0.1f, -0.5f), new(0.3f, 0.1f), new(0.04f, 0.1f)],
        [new(0, -0.46f), new(-0.42f, 0.06f), new(-0.4f, 0.32f), new(-0.2f, 0.42f), new(0, 0.26f), new(0.2f, 0.42f), new(0.4f, 0.32f), new(0.42f, 0.06f)],
        [new(0, 0.5f), new(-0.28f, -0.02f), new(-0.28f, -0.26f), new(-0.12f, -0.46f), new(0.12f, -0.46f), new(0.28f, -0.26f), new(0.28f, -0.02f)],
        [new(0, 0.46f), new(-0.4f, 0.3f), new(-0.36f, -0.12f), new(0, -0.5f), new(0.36f, -0.12f), new(0.4f, 0.3f)],
        [new(-0.5f, 0), new(-0.2f, 0.26f), new(0.2f, 0.26f), new(0.5f, 0), new(0.2f, -0.26f), new(-0.2f, -0.26f)],
        [
            new(0.08f, 0.5f),
            new(-0.08f, 0.5f),
            new(-0.12f, -0.1f),
            new(-0.32f, -0.1f),
            new(-0.32f, -0.22f),
            new(-0.07f, -0.22f),
            new(-0.07f, -0.5f),
            new(0.07f, -0.5f),
            new(0.07f, -0.22f),
            new(0.32f, -0.22f),
            new(0.32f, -0.1f),
            new(0.12f, -0.1f),
        ],
        Star(4, 0.5f, 0.17f),
        [
            new(0.16f, 0.5f),
            new(-0.16f, 0.5f),
            new(-0.16f, 0.16f),
            new(-0.5f, 0.16f),
            new(-0.5f, -0.16f),
            new(-0.16f, -0.16f),
            new(-0.16f, -0.5f),
            new(0.16f, -0.5f),
            new(0.16f, -0.16f),
            new(0.5f, -0.16f),
            new(0.5f, 0.16f),
            new(0.16f, 0.16f),
        ],
        Star(8, 0.5f, 0.32f),
        [new(0, 0.5f), new(-0.16f, 0.12f), new(-0.5f, -0.38f), new(0, -0.16f), new(0.5f, -0.38f), new(0.16f, 0.12f)],
        Star(3, 0.52f, 0.16f),
    ];

    /// <summary>The outline of a symbol, one unit across; the index wraps around.</summary>
    internal static Vector2[] At(int index) => all[(index % all.Length + all.Length) % all.Length];

    /// <summary>
    /// Corners alternate between the outer and the inner radius, starting at the top and going
    /// counterclockwise. Star(5, 0.5f, 0.22f) gives ten corners 36 degrees apart: (0, 0.5), then
    /// about (-0.13, 0.18).
    /// </summary>
    private static Vector2[] Star(int points, float outer, float inner) =>
        [
            .. Enumerable
                .Range(0, points * 2)
                .Select(i => new Vector2(-MathF.Sin(i * MathF.PI / points), MathF.Cos(i * MathF.PI / points)) * (i % 2 == 0 ? outer : inner)),
        ];
}
