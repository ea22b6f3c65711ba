/*
 * Turns compact lists of numbers into the closed outlines that make up each symbol. The table is
 * built once, when the type is first used, by small shape helpers that nearly all end in Polygon
 * or Circle, where hundredths become units. Of looks a symbol up in it, except for the three
 * shields with an emblem, which OnShield puts together anew on each call from entries of the
 * table. Other symbols come back as the stored arrays, so callers must not write to them. A symbol
 * with neither an entry nor a case of its own makes the lookup throw.
 */
namespace GreyBastion.Art;

/// <summary>The outlines of symbols, one unit across. Their numbers are hundredths, x right and y up.</summary>
internal static class SymbolOutlines
{
    /// <summary>
    /// A symbol is a list of parts, which may overlap, as the blade and the guard of the sword do.
    /// The two radii of Star, the written-out vectors and the heart's formula are in whole units,
    /// unlike the other numbers. The heart's formula gives a notch at y 0.21 and a tip at y -0.45.
    /// Full rings run from 0 to 359 degrees, which leaves a narrow slit where the one outline
    /// passes from the outer edge to the inner.
    /// </summary>
    private static readonly Dictionary<Symbol, Vector2[][]> all = new()
    {
        [Symbol.None] = [],
        [Symbol.Arrow] = [Polygon(0, 50, -38, 8, -15, 8, -15, -48, 15, -48, 15, 8, 38, 8)],
        [Symbol.Banner] = [Line(7, -34, -50, -34, 50), Polygon(-26, 46, 44, 46, 24, 23, 44, 0, -26, 0)],
        [Symbol.Bolt] = [Polygon(8, 50, -30, -6, -4, -6, -10, -50, 30, 10, 4, 10)],
        [Symbol.Bomb] = [Disc(-6, -14, 34), Line(16, 14, 12, 22, 22), Line(6, 22, 22, 34, 34), Star(5, 0.16f, 0.07f, 38, 40)],
        [Symbol.Bone] = [Line(14, -24, -24, 24, 24), Disc(-38, -22, 13), Disc(-22, -38, 13), Disc(38, 22, 13), Disc(22, 38, 13)],
        [Symbol.Book] = [Polygon(-47, 36, -4, 27, -4, -38, -47, -29), Polygon(4, 27, 47, 36, 47, -29, 4, -38)],
        [Symbol.Burst] = [Star(9, 0.5f, 0.26f)],
        [Symbol.Card] = [Line(7, -28, -42, 28, -42, 28, 42, -28, 42, -28, -42), Star(5, 0.2f, 0.09f)],
        [Symbol.Chevrons] = [Line(13, -34, 10, 0, 40, 34, 10), Line(13, -34, -18, 0, 12, 34, -18), Line(13, -34, -46, 0, -16, 34, -46)],
        [Symbol.Clover] = [Disc(-17, 22, 20), Disc(17, 22, 20), Disc(-19, -11, 20), Disc(19, -11, 20), Line(9, 0, 0, 8, -48)],
        [Symbol.Coin] = [Arc(9, 0, 0, 43, 0, 359), Polygon(0, 26, -18, 0, 0, -26, 18, 0)],
        [Symbol.Crown] = [Polygon(-42, -34, 42, -34, 48, 30, 22, 4, 0, 42, -22, 4, -48, 30)],
        [Symbol.Cycle] = [Arc(12, 0, 0, 34, 10, 140), Arc(12, 0, 0, 34, 190, 320), Polygon(-46, 22, -10, 18, -36, -6), Polygon(46, -22, 10, -18, 36, 6)],
        [Symbol.Dagger] = [Polygon(0, -50, -13, -24, -11, 12, 11, 12, 13, -24), Line(9, -26, 16, 26, 16), Line(10, 0, 18, 0, 44)],
        [Symbol.Drop] =
        [
            [new(0, 0.5f), .. Circle(0, -18, 30, 150, 390)],
        ],
        [Symbol.Eye] = [Arc(8, 0, -28, 56, 32, 148), Arc(8, 0, 28, 56, 212, 328), Disc(0, 0, 17)],
        [Symbol.Fang] = [Polygon(-27, 42, 0, 50, 27, 42, 26, 14, 12, -20, -14, -50, -4, -18, -20, 10)],
        [Symbol.Feather] =
        [
            .. Turn(
                -24,
                [
                    Polygon(-2, 50, -12, 36, -19, 14, -20, 0, -11, 2, -19, -10, -15, -26, -2, -34),
                    Polygon(2, 50, 11, 38, 17, 20, 9, 16, 19, 8, 19, -12, 13, -26, 2, -34),
                    Line(5, 0, -30, 0, -50),
                ]
            ),
        ],
        [Symbol.Fist] =
        [
            Finger(-42, 36),
            Finger(-21, 46),
            Finger(0, 44),
            Finger(21, 34),
            Polygon(-46, -2, 8, -2, 15, -9, 8, -17, -46, -17),
            Polygon(19, -1, 40, -1, 40, -20, 30, -30, -32, -30, -42, -20, 12, -20),
            Polygon(-27, -33, 27, -33, 25, -50, -25, -50),
        ],
        [Symbol.Flame] = [Polygon(4, 50, 10, 28, 26, 10, 34, -12, 28, -36, 0, -50, -28, -36, -34, -12, -28, 8, -20, 20, -14, 4, -4, 24)],
        [Symbol.Gem] = [Polygon(-24, 36, 24, 36, 47, 9, 0, -44, -47, 9)],
        [Symbol.Hammer] = [.. Turn(-38, [Polygon(-34, 46, 20, 46, 40, 34, 40, 28, 20, 18, -34, 18), Line(13, 0, 16, 0, -50)])],
        [Symbol.Heart] =
        [
            [
                .. Enumerable
                    .Range(0, 24)
                    .Select(static i => i * MathF.Tau / 24)
                    .Select(static t => new Vector2(
                        MathF.Pow(MathF.Sin(t), 3) * 0.48f,
                        (13 * MathF.Cos(t) - 5 * MathF.Cos(2 * t) - 2 * MathF.Cos(3 * t) - MathF.Cos(4 * t)) * 0.03f + 0.06f
                    )),
            ],
        ],
        [Symbol.Key] = [Arc(11, 0, 28, 17, 0, 359), Line(10, 0, 12, 0, -45), Line(9, 0, -42, 18, -42), Line(9, 0, -24, 15, -24)],
        [Symbol.Magnet] =
        [
            Arc(20, 0, 10, 30, 0, 180),
            Polygon(-40, 10, -20, 10, -20, -20, -40, -20),
            Polygon(20, 10, 40, 10, 40, -20, 20, -20),
            Polygon(-40, -27, -20, -27, -20, -46, -40, -46),
            Polygon(20, -27, 40, -27, 40, -46, 20, -46),
        ],
        [Symbol.Moon] =
        [
            [.. Circle(-4, 0, 48, 55, 305), .. Circle(14, 0, 40, 285, 75)],
        ],
        [Symbol.Note] =
        [
            Disc(-25, -34, 15),
            Disc(25, -26, 15),
            Line(7, -14, -34, -14, 40),
            Line(7, 36, -26, 36, 46),
            Polygon(-17, 32, 39, 38, 39, 50, -17, 44),
        ],
        [Symbol.People] =
        [
            Disc(-24, 24, 15),
            Disc(24, 24, 15),
            Polygon(-48, -40, -2, -40, -6, -4, -24, 5, -42, -4),
            Polygon(2, -40, 48, -40, 42, -4, 24, 5, 6, -4),
        ],
        [Symbol.Quill] = [Line(6, -34, -42, 4, 2), Polygon(46, 50, 10, 42, -14, 14, -18, -12, 2, -8, 26, 8, 40, 28), Line(6, -20, -46, 42, -46)],
        [Symbol.Rage] =
        [
            Polygon(-46, 40, -6, 16, -8, 0, -26, -2, -42, 10),
            Polygon(46, 40, 6, 16, 8, 0, 26, -2, 42, 10),
            Line(9, -38, -40, -25, -22, -12, -38, 0, -22, 12, -38, 25, -22, 38, -40),
        ],
        [Symbol.Shell] = [.. Enumerable.Range(0, 5).Select(static i => Petal(i * 32 + 26))],
        [Symbol.Shield] = [Polygon(0, 48, -42, 36, -40, -4, -26, -30, 0, -50, 26, -30, 40, -4, 42, 36)],
        [Symbol.Snowflake] = [.. Enumerable.Range(0, 6).SelectMany(static i => Turn(i * 60, [Line(8, 0, 0, 0, 46), Line(7, -15, 42, 0, 27, 15, 42)]))],
        [Symbol.Spark] = [Star(4, 0.5f, 0.17f)],
        [Symbol.Spur] = [Star(8, 0.24f, 0.12f, -26, 0), Line(8, -12, 0, 10, 0), Arc(9, 34, 0, 24, 80, 280)],
        [Symbol.Star] = [Star(5, 0.5f, 0.22f)],
        [Symbol.Sun] = [Star(12, 0.5f, 0.34f)],
        [Symbol.Sword] = [Polygon(0, 50, -10, 38, -9, -14, 9, -14, 10, 38), Line(10, -28, -18, 28, -18), Line(10, 0, -20, 0, -46)],
        [Symbol.Swords] = [Line(11, -36, -36, 40, 44), Line(11, 36, -36, -40, 44), Line(9, -44, -14, -14, -42), Line(9, 44, -14, 14, -42)],
        [Symbol.Tag] = [Polygon(-14, 48, 14, 48, 26, 36, 26, -36, 14, -48, -14, -48, -26, -36, -26, 36)],
        [Symbol.Target] =
        [
            Arc(9, 0, 0, 34, 0, 359),
            Disc(0, 0, 11),
            Line(8, 0, 30, 0, 47),
            Line(8, 0, -30, 0, -47),
            Line(8, 30, 0, 47, 0),
            Line(8, -30, 0, -47, 0),
        ],
        [Symbol.Tower] =
        [
            Polygon(-28, -50, 28, -50, 22, 12, 32, 18, 32, 48, 16, 48, 16, 32, 8, 32, 8, 48, -8, 48, -8, 32, -16, 32, -16, 48, -32, 48, -32, 18, -22, 12),
        ],
        [Symbol.Vial] = [Polygon(-14, 49, 14, 49, 14, 38, 9, 38, 9, 12, 32, -34, 24, -48, -24, -48, -32, -34, -9, 12, -9, 38, -14, 38)],
        [Symbol.Wind] =
        [
            Line(9, -48, 10, 14, 10, 28, 18, 30, 32, 20, 42, 8, 38),
            Line(9, -40, -8, 44, -8),
            Line(9, -48, -25, 14, -25, 24, -32, 22, -44, 10, -47),
        ],
        [Symbol.Wings] = [Wing(1), Wing(-1)],
        [Symbol.Wrench] = [Line(15, -34, -36, 14, 14), Arc(13, 26, 26, 16, 90, 360)],
    };

    /// <summary>The parts of a symbol.</summary>
    public static Vector2[][] Of(Symbol symbol) =>
        symbol switch
        {
            Symbol.ShieldOfFire => OnShield(Symbol.Flame),
            Symbol.ShieldOfIce => OnShield(Symbol.Snowflake),
            Symbol.ShieldOfLightning => OnShield(Symbol.Bolt),
            _ => all[symbol],
        };

    /// <summary>
    /// The rim is a line whose last point repeats its first, so it closes into a band. The emblem
    /// is shrunk about the centre to fit inside: a corner at y 0.5 moves to 0.28. It is read
    /// straight from the table, so an emblem needs an entry there, and new arrays are made so that
    /// the stored ones keep their size.
    /// </summary>
    private static Vector2[][] OnShield(Symbol symbol) =>
        [
            Line(8, 0, 45, -38, 34, -37, -4, -24, -28, 0, -46, 24, -28, 37, -4, 38, 34, 0, 45),
            .. all[symbol].Select(static part => part.Select(static corner => corner * 0.56f).ToArray()),
        ];

    /// <summary>
    /// Reads the numbers as x, y pairs: 0, 50, -38, 8 becomes (0, 0.5) and (-0.38, 0.08). The
    /// outline is not closed by a repeated corner.
    /// </summary>
    private static Vector2[] Polygon(params ReadOnlySpan<int> numbers)
    {
        // Whole-number division ignores a last number that has no partner.
        var corners = new Vector2[numbers.Length / 2];
        for (var i = 0; i < corners.Length; i++)
            corners[i] = new Vector2(numbers[2 * i], numbers[2 * i + 1]) / 100;
        return corners;
    }

    /// <summary>
    /// The radii are in units but the centre is in hundredths. The bomb's Star(5, 0.16f, 0.07f, 38,
    /// 40) therefore has its top corner at (0.38, 0.56). The centre is added after the scaling by
    /// radius, or it would be scaled too.
    /// </summary>
    private static Vector2[] Star(int points, float outer, float inner, float x = 0, float y = 0) =>
        [
            .. Enumerable
                .Range(0, points * 2)
                .Select(i => new Vector2(-MathF.Sin(i * MathF.PI / points), MathF.Cos(i * MathF.PI / points)) * (i % 2 == 0 ? outer : inner))
                .Select(corner => corner + new Vector2(x, y) / 100),
        ];

    /// <summary>
    /// Stops at 345 degrees because 360 would repeat the first corner; this gives 24 corners, 15
    /// degrees apart.
    /// </summary>
    private static Vector2[] Disc(float x, float y, float radius) => Circle(x, y, radius, 0, 345, 15);

    /// <summary>Points on a circle from one angle to another, counterclockwise from the right.</summary>
    private static Vector2[] Circle(float x, float y, float radius, float from, float to, float step = 20)
    {
        // The step is only a wish: it is stretched or shrunk so that a whole number of steps ends
        // exactly at the last angle. From 285 to 75 in steps of 20 is 10.5, which rounds to the
        // even 10, so each step is 21 degrees. At least one step is kept, or the division by the
        // count below would fail for equal angles.
        var count = Math.Max(1, (int)MathF.Round(MathF.Abs(to - from) / step));
        // Both ends are included, hence one point more than there are steps. When the first angle
        // is the larger the points run clockwise, which Arc and the moon use to come back along
        // their inner edge.
        return
        [
            .. Enumerable
                .Range(0, count + 1)
                .Select(i => MathF.SinCos(float.Lerp(from, to, i / (float)count) * MathF.PI / 180))
                .Select(turn => new Vector2(x + turn.Cos * radius, y + turn.Sin * radius) / 100),
        ];
    }

    /// <summary>A piece of a ring.</summary>
    private static Vector2[] Arc(float width, float x, float y, float radius, float from, float to) =>
        [.. Circle(x, y, radius + width / 2, from, to, 15), .. Circle(x, y, radius - width / 2, to, from, 15)];

    /// <summary>A line of even width through points.</summary>
    private static Vector2[] Line(float width, params ReadOnlySpan<int> numbers)
    {
        // The points are in units from here on, while the width is still in hundredths. At least
        // two points are needed, and neighbours must differ, since a direction of no length cannot
        // be normalized.
        var path = Polygon(numbers);
        // One edge is collected forwards and the other backwards, so that joined together they run
        // once round the strip.
        var (left, right) = (new List<Vector2>(), new List<Vector2>());
        for (var i = 0; i < path.Length; i++)
        {
            // Direction of the piece that leads to this point. The first point has none and takes
            // that of the piece after it.
            var before = Vector2.Normalize(path[Math.Max(i, 1)] - path[Math.Max(i, 1) - 1]);
            // The last point has no piece after it and keeps the direction it arrived with, so
            // both ends are cut square.
            var after = i + 1 < path.Length ? Vector2.Normalize(path[i + 1] - path[i]) : before;
            // Halfway between the two directions. A path that turns straight back on itself would
            // make the sum zero and leave no direction.
            var along = Vector2.Normalize(before + after);
            // Half the width, in units, at a right angle to the path and on its left. Dividing by
            // the cosine of half the bend keeps the line evenly wide round a corner: in the
            // snowflake's right-angled branches, width 7 gives 0.035 / 0.707, about 0.05. The
            // floor of 0.5 limits a sharp corner to twice the half width, so that it does not grow
            // into a long spike.
            var side = new Vector2(-along.Y, along.X) * (width / 200 / MathF.Max(0.5f, Vector2.Dot(along, before)));
            left.Add(path[i] + side);
            // Putting each point at the front is what reverses this edge; adding at the end would
            // make the outline cross itself.
            right.Insert(0, path[i] - side);
        }
        return [.. left, .. right];
    }

    /// <summary>
    /// Turns all the parts about the centre of the symbol, counterclockwise for positive degrees.
    /// With -24 the tip of the feather goes from straight up to the upper right.
    /// </summary>
    private static IEnumerable<Vector2[]> Turn(float degrees, Vector2[][] parts)
    {
        var turn = Matrix3x2.CreateRotation(degrees * MathF.PI / 180);
        // The result is worked out only when it is read; the table spreads it into an array at
        // once. The corners passed in stay as they are.
        return parts.Select(part => part.Select(corner => Vector2.Transform(corner, turn)).ToArray());
    }

    /// <summary>
    /// A finger is 19 wide with its top corners cut by 5. The fist sets them 21 apart, which leaves
    /// gaps of 2 between them.
    /// </summary>
    private static Vector2[] Finger(int left, int top) => Polygon(left, 2, left, top - 5, left + 5, top, left + 14, top, left + 19, top - 5, left + 19, 2);

    /// <summary>
    /// The side is 1 or -1 and mirrors the wing in x, which also reverses the direction its corners
    /// run in. The inner edge lies at x 4, so the pair is 8 apart.
    /// </summary>
    private static Vector2[] Wing(int side) =>
        [
            .. Polygon(4, -30, 4, 8, 14, 30, 32, 44, 50, 47, 47, 31, 36, 28, 44, 14, 32, 11, 37, -3, 24, -5, 25, -18, 13, -17)
                .Select(corner => corner with { X = corner.X * side }),
        ];

    /// <summary>
    /// A wedge of 24 degrees from a point at the bottom, with its arc centred on that same point.
    /// The shell places five of them 32 degrees apart, from 26 to 154, so gaps of 8 degrees show as
    /// its ribs.
    /// </summary>
    private static Vector2[] Petal(float angle) => [new(0, -0.46f), .. Circle(0, -46, 88, angle - 12, angle + 12, 8)];
}
