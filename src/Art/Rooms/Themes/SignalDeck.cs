/*
 * Supplies the look and the geometry of one floor: an open deck at night, lit in violet, green and
 * red. The property overrides are settings and single fixtures, Furnish yields the loose fixtures,
 * and the Build methods draw the shell of the room at the sizes they are given. A fixture pairs a
 * name, a stand and a size with a static delegate that draws it into a Mason. The Mason holds a
 * current Surface, so a shape takes the one set last before it and the order of statements
 * matters.
 */
namespace GreyBastion.Art;

/// <summary>Floor 10: the signal deck. High above the clouds: dishes, aerials and dead consoles under a violet night, and something that still answers.</summary>
internal sealed class SignalDeck : Theme
{
    private static readonly Surface
        hull = new(Colour.Hex(0x4C4A5E), 0.45f, 0.5f), dark = new(Colour.Hex(0x22212E), 0.5f, 0.6f), white = new(Colour.Hex(0xA8A6B8), 0.4f, 0.3f), grate = new(Colour.Hex(0x3A3848), 0.5f, 0.7f), cable = new(Colour.Hex(0x121118), 0.8f), orange = new(Colour.Hex(0xC8541E), 0.55f);

    /// <summary>
    /// Guide returns this green too, so changing it moves the guide colour along with the portal
    /// bar, the dish tip and the live console.
    /// </summary>
    private static readonly Colour violet = Colour.Hex(0xB45CFF), green = Colour.Hex(0x3CFFB0), red = Colour.Hex(0xFF2E4A);

    public override Mood Mood { get; } = new()
    {
        KeyFrom = new(0.5f, 1, 0.5f),
        Key = Colour.Hex(0xB0A8E8),
        KeyStrength = 0.65f,
        Sky = Colour.Hex(0x3E3460),
        Ground = Colour.Hex(0x22203A),
        FillStrength = 0.75f,
        Fog = Colour.Hex(0x1E1634),
        FogDensity = 0.85f,
        Rim = Colour.Hex(0xC0A8FF),
    };

    public override Colour Guide => green;

    public override Breath Vents => Breath.Steam;

    public override bool HasCeiling => false;

    public override Surface Floor { get; } = new(Colour.Hex(0x47465A), 0.4f, 0.45f);

    public override Ground Ground => Ground.Steel;

    public override string Air => "Wires";

    public override Weathering FloorWear => new(0.45f, 0.5f, 0.4f, 1);

    public override Weathering WallWear => new(0.5f, 0.6f, 0, 0);

    public override Fixture WallLamp { get; } = new("strip", Stand.Wall, new(0.4f, 2.6f, 0.3f), static mason =>
    {
        mason.Surface = dark;
        mason.Box(new(0, 1.9f, 0.1f), new(0.2f, 2.4f, 0.12f), 0.03f, Sides.Back);
        mason.Surface = Walls.Light(violet, 5);
        // The bar's back lies at 0.155, just inside the housing's front at 0.16, so no gap opens
        // between the two.
        mason.Box(new(0, 1.9f, 0.17f), new(0.07f, 2.2f, 0.03f), 0.01f, Sides.Back);
    })
    { IsSolid = false, Shines = [new(new(0, 2, 0.7f), violet, 1.1f, 8)] };

    public override Fixture HangingLamp { get; } = new("mast", Stand.Ceiling, new(1, 1, 1), static mason =>
    {
        // Over the open deck the lamp hangs on wires between the walls.
        mason.Surface = cable;
        // The wires leave at 45, 135, 225 and 315 degrees from a knot at -1, which the top of the
        // shade, at -1.25 + 0.26 = -0.99, just covers.
        for (var i = 0; i < 4; i++)
            mason.Rope(new(0, -1, 0), Angles.Direction(45 + i * 90) * 8 + Vector3.UnitY * 0.3f, 0.5f, 0.015f, 5);
        mason.Surface = dark;
        mason.Turn(new(0, -1.25f, 0), [(0, 0.26f), (0.1f, 0.3f), (0.26f, 0.1f)], 12);
        mason.Surface = Walls.Light(red, 6);
        mason.Turn(new(0, -1.4f, 0), [(0, 0.06f), (0.08f, 0.16f), (0.16f, 0.14f)], 10);
    })
    { Shines = [new(new(0, -1.8f, 0), red, 1.1f, 10, 0.5f)] };

    public override Fixture Portal { get; } = new("airlock", Stand.Wall, new(4, 3.8f, 0.7f), static mason =>
    {
        // Both plates are outlined around their own centre, then raised by the depth of their
        // lowest points, 1.9 and 1.65, so that each stands exactly on the floor.
        mason.Surface = hull;
        mason.At(Matrix4x4.CreateTranslation(0, 1.9f, 0), () => mason.Plate([new(-1.9f, -1.9f), new(1.9f, -1.9f), new(1.9f, 1.1f), new(1.1f, 1.9f), new(-1.1f, 1.9f), new(-1.9f, 1.1f)], 0.3f, -0.2f));
        mason.Surface = white;
        mason.At(Matrix4x4.CreateTranslation(0, 1.65f, 0), () => mason.Plate([new(-1.4f, -1.65f), new(1.4f, -1.65f), new(1.4f, 0.9f), new(0.9f, 1.4f), new(-0.9f, 1.4f), new(-1.4f, 0.9f)], 0.36f, 0.2f));
        mason.Surface = dark;
        mason.Box(new(0, 1.6f, 0.36f), new(0.05f, 3.1f, 0.03f), 0, Sides.Back);
        mason.Surface = Walls.Light(green, 5);
        // At 3.35 the bar falls between the top of the door, 1.65 + 1.4 = 3.05, and the top of the
        // frame at 3.8.
        mason.Box(new(0, 3.35f, 0.33f), new(0.9f, 0.1f, 0.04f), 0.02f, Sides.Back);
    });

    protected override IEnumerable<Fixture> Furnish()
    {
        yield return new("dish", Stand.Middle, new(3, 4.4f, 3), static mason =>
        {
            mason.Against(Vector3.UnitY);
            mason.Surface = dark;
            // The pairs read as height and radius: the foot shrinks from 1.3 at the floor to 0.42
            // at 1.7, then widens to 0.6 under the bowl.
            mason.Turn(Vector3.Zero, [(0, 1.3f), (0.25f, 1.2f), (0.35f, 0.7f), (1.7f, 0.42f), (1.8f, 0.6f), (2.1f, 0.6f)], 14);
            // The tilt comes first and the move second; swapped, the bowl would swing around the
            // fixture's foot. At 0.75 radians, about 43 degrees, its axis leans towards +Z and
            // brings the tip near (0, 3.7, 1.2), just behind the green light.
            mason.At(Matrix4x4.CreateRotationX(0.75f) * Matrix4x4.CreateTranslation(0, 2.5f, 0.1f), () =>
            {
                mason.Surface = white;
                // The profile climbs the outside to the rim at 0.56, steps in by 0.07 and returns
                // down the inside, so the bowl has thickness and both faces.
                mason.Turn(Vector3.Zero, [(-0.1f, 0.3f), (0.05f, 0.9f), (0.5f, 1.9f), (0.56f, 1.95f), (0.56f, 1.88f), (0.16f, 0.9f), (0.05f, 0.05f)], 22);
                mason.Surface = dark;
                for (var i = 0; i < 3; i++)
                    mason.Beam(Angles.Direction(i * 120) * 1.7f + Vector3.UnitY * 0.5f, new(0, 1.7f, 0), 0.05f, 0.05f);
                mason.Surface = Walls.Light(green, 6);
                mason.Turn(new(0, 1.6f, 0), [(0, 0.1f), (0.12f, 0.14f), (0.24f, 0.05f)], 8);
            });
        })
        { Shines = [new(new(0, 3.6f, 1.6f), green, 1.5f, 9, 0.2f)], Blocks = [(new(0, 1.2f, 0), new(2, 2.4f, 2))] };
        yield return new("console", Stand.Wall, new(1.9f, 1.5f, 0.9f), static mason => Console(mason, green, 3)) { Row = 3, Weight = 1.5f, Shines = [new(new(0, 1.2f, 0.9f), green, 0.55f, 4, 0.1f)] };
        yield return new("dead console", Stand.Free, new(1.9f, 1.5f, 0.9f), static mason => Console(mason, violet, 7)) { IsSquare = true, Weight = 0.7f, Shines = [new(new(0, 1.2f, 0.9f), violet, 0.45f, 4, 0.9f)] };
        yield return new("aerial", Stand.Free, new(1.2f, 5, 1.2f), static mason =>
        {
            mason.Against(Vector3.UnitY);
            mason.Surface = grate;
            for (var i = 0; i < 3; i++)
                mason.Pipe([Angles.Direction(i * 120) * 0.5f, Angles.Direction(i * 120) * 0.16f + Vector3.UnitY * 6.5f], 0.035f, 5);
            // Each strut climbs one row while passing to the next leg, so the bracing winds around
            // the mast. For i = 2 the target is leg 3, at 360 degrees, which is leg 0 again.
            for (var row = 0; row < 9; row++)
                for (var i = 0; i < 3; i++)
                    mason.Finer(row % 2, () => mason.Beam(Rung(i, row), Rung(i + 1, row + 1), 0.025f, 0.025f));
            mason.Surface = Walls.Light(red, 7);
            mason.Turn(new(0, 6.5f, 0), [(0, 0.05f), (0.08f, 0.1f), (0.18f, 0.03f)], 8);

            // Follows the lean of the legs: row 0 gives radius 0.5 at the floor, row 9 gives 0.16
            // at 6.48, just under the leg tops at 6.5. The float factor comes before the division,
            // so nothing is truncated.
            static Vector3 Rung(int leg, int row) => Angles.Direction(leg * 120) * (0.5f - 0.34f * row / 9) + Vector3.UnitY * (row * 0.72f);
        })
        { Weight = 0.9f, Shines = [new(new(0, 4.5f, 0), red, 0.6f, 7, 0.6f)], Suits = static role => role is ChamberRole.Hall or ChamberRole.Arena or ChamberRole.Exit };
        yield return new("vent", Stand.Free, new(1.5f, 1.2f, 1.5f), static mason =>
        {
            mason.Against(Vector3.UnitY);
            mason.Surface = hull;
            mason.Box(new(0, 0.5f, 0), new(1.4f, 1, 1.4f), 0.05f, Sides.Bottom);
            mason.Surface = dark;
            // Whole-number division picks the row and the remainder picks the side: i = 0 to 3 put
            // a slat at 0.25 on each side, while 4 and 5 add a second at 0.65 on the sides at 0
            // and 90 degrees.
            for (var i = 0; i < 6; i++)
                mason.At(Vector3.Zero, i % 4 * 90, () => mason.Finer(1, () => mason.Box(new(0, 0.25f + i / 4 * 0.4f, 0.7f), new(1, 0.06f, 0.04f), 0.01f, Sides.Back)));
            mason.Turn(new(0, 1, 0), [(0, 0.6f), (0.1f, 0.6f), (0.1f, 0.5f), (0.03f, 0.48f)], 16);
        });
        yield return new("cables", Stand.Floor, new(1.2f, 0.2f, 4), static mason =>
        {
            for (var i = 0; i < 3; i++)
            {
                mason.Surface = i == 1 ? orange : cable;
                var line = new Vector3[9];
                // Nine points cover z from -2 to 2 in steps of 0.5. The phase i * 0.5 keeps the
                // three cables from running parallel, and a height of 0.035 with a radius of 0.032
                // keeps them just off the floor.
                for (var k = 0; k < line.Length; k++)
                    line[k] = new(i * 0.14f - 0.15f + 0.3f * MathF.Sin(k * 0.9f + i * 0.5f), 0.035f, k * 0.5f - 2);
                mason.Pipe(line, 0.032f, 6);
            }
        });
        yield return Stores.Papers;
        foreach (var thing in Remains.All)
            yield return thing;
    }

    protected override void BuildBay(Mason mason, float width, float height, int variant)
    {
        mason.Against(Vector3.UnitY);
        // A low parapet with glass above: the night is part of the room.
        Walls.Panels(mason, width, 0.2f, 1.5f, hull, dark, 2);
        Walls.Band(mason, width, 0, 0.2f, 0.14f, dark, 0.02f);
        // Covers the seam between the parapet, which ends at 1.5, and the glass or panels that
        // start at 1.6.
        Walls.Band(mason, width, 1.45f, 0.16f, 0.24f, white, 0.03f);
        if (variant == 1)
            Walls.Panels(mason, width, 1.6f, height, hull, dark, 1);
        else
        {
            mason.Surface = new(Colour.Hex(0x1C1838), 0.05f, 0.3f);
            // The last argument names the faces to leave out, so only the front is drawn. The pane
            // fills 1.6 to height and therefore needs a height above 1.6.
            mason.Box(new(0, (1.6f + height) / 2, -0.02f), new(width, height - 1.6f, 0.04f), 0, Sides.All & ~Sides.Front);
            mason.Surface = dark;
            for (var i = -1; i <= 1; i++)
                mason.Box(new(i * width / 3.2f, (1.6f + height) / 2, 0.04f), new(0.06f, height - 1.6f, 0.08f), 0.01f, Sides.Top | Sides.Bottom | Sides.Back);
            mason.Surface = Walls.Light(Colour.Hex(0x8A7AFF), 1.5f);
            // The variant shifts only the sideways position of the specks; their heights repeat
            // from bay to bay. Steps of 20 keep the nine seeds of one variant apart from those of
            // the next.
            for (var i = 0; i < 9; i++)
                mason.Finer(1, () => mason.Box(new((Noise.Of(i + variant * 20) - 0.5f) * width * 0.94f, 2 + Noise.Of(i + 40) * (height - 2.3f), 0.003f), new(0.02f, 0.02f, 0.004f), 0, Sides.Back));
        }
        Walls.Band(mason, width, height - 0.14f, 0.2f, 0.16f, dark, 0.02f);
    }

    protected override void BuildPillar(Mason mason, float height)
    {
        mason.Against(Vector3.UnitY);
        mason.Surface = white;
        // The beam leans back as it rises, from 0.35 in front of the wall to 0.02, and ends 0.3
        // above the given height.
        mason.Beam(new(0, 0, 0.35f), new(0, height + 0.3f, 0.02f), 0.3f, 0.24f, 0.03f);
        mason.Surface = dark;
        mason.Box(new(0, 0.15f, 0.2f), new(0.5f, 0.3f, 0.6f), 0.03f, Sides.Bottom);
    }

    protected override void BuildGate(Mason mason, float width, float opening, float height, bool isOnWay)
    {
        mason.Against(Vector3.UnitY);
        Walls.Gate(mason, width, opening, height, hull, isOnWay ? white : dark, 0.34f, 0.6f);
    }

    protected override void BuildVault(Mason mason, float width, float depth, int variant) => Walls.Slab(mason, width, depth, dark);

    /// <summary>
    /// Draws the cabinet, the sloping desk and three screens. The seed shifts which buttons are lit
    /// and how bright the screens are; the colour of a lit button depends on its index and on
    /// light.
    /// </summary>
    private static void Console(Mason mason, Colour light, int seed)
    {
        mason.Against(Vector3.UnitY);
        mason.Surface = hull;
        mason.Box(new(0, 0.4f, -0.12f), new(1.8f, 0.8f, 0.6f), 0.03f, Sides.Bottom);
        mason.Surface = dark;
        mason.At(Matrix4x4.CreateRotationX(0.3f) * Matrix4x4.CreateTranslation(0, 0.86f, 0.14f), () =>
        {
            mason.Box(Vector3.Zero, new(1.8f, 0.06f, 0.6f), 0.015f);
            for (var i = 0; i < 16; i++)
            {
                // The surface is chosen afresh for each button, because the one before may have
                // left a glowing one set.
                mason.Surface = Noise.Of(i + seed) > 0.6f ? Walls.Light(Noise.Of(i * 3) > 0.5f ? light : red, 3) : white;
                // Eight columns by two rows: i = 11 is column 3 of row 1, at x = -0.1 and z = 0.1.
                mason.Finer(1, () => mason.Box(new(i % 8 * 0.2f - 0.7f, 0.04f, i / 8 * 0.2f - 0.1f), new(0.08f, 0.02f, 0.08f), 0.005f));
            }
        });
        // The outer screens stand 0.08 further forward than the middle one and turn 16 degrees in
        // opposite directions; i * i gives both the same offset.
        for (var i = -1; i <= 1; i++)
            mason.At(new(i * 0.6f, 1.28f, -0.2f + i * i * 0.08f), -i * 16, () =>
            {
                mason.Surface = dark;
                mason.Box(Vector3.Zero, new(0.58f, 0.44f, 0.1f), 0.025f);
                mason.Surface = Walls.Light(light, Noise.Of(i + seed) > 0.3f ? 1.4f : 0.2f);
                mason.Box(new(0, 0, 0.052f), new(0.5f, 0.36f, 0.01f), 0, Sides.Back);
                mason.Surface = Walls.Light(light, 4);
                // The lines sit at 0.11, 0.04, -0.03 and -0.1, with their fronts 0.004 ahead of
                // the glass. For the left screen the first noise input is -1, so the noise must
                // accept negative numbers.
                for (var line = 0; line < 4; line++)
                    mason.Finer(1, () => mason.Box(new(0.05f * Noise.Of(line + i) - 0.08f, 0.11f - line * 0.07f, 0.059f), new(0.18f + 0.2f * Noise.Of(line * 5 + i + seed), 0.02f, 0.004f), 0, Sides.Back));
            });
    }
}
