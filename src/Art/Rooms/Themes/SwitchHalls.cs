/*
 * Models one floor's scenery in code: mood and wear settings, lamps, a portal, furniture and the
 * wall, pillar, gate and vault pieces of its rooms. A Fixture pairs a name, a stand and a size
 * with a callback that draws it on a Mason, and can list lights to go with the glowing parts. The
 * Mason carries state: a Surface stays in force for the shapes after it, so the order of lines
 * decides what is painted with what. Furnish hands out the furniture, while the Build methods take
 * their measures from the caller. Boxes are given by centre and size, with y pointing up.
 */
namespace GreyBastion.Art;

/// <summary>Floor 4: the switch halls. Rows of cabinets that hum and blink, cables as thick as arms, and blue light that never holds still.</summary>
internal sealed class SwitchHalls : Theme
{
    /// <summary>
    /// These are static because the modelling callbacks are static lambdas and the fixtures are
    /// made in property initialisers; neither may read an instance field.
    /// </summary>
    private static readonly Surface
        tile = new(Colour.Hex(0x5D6E70), 0.4f), enamel = new(Colour.Hex(0x3E6468), 0.45f, 0.25f), dark = new(Colour.Hex(0x1D2429), 0.5f, 0.5f), grey = new(Colour.Hex(0x5A646B), 0.5f, 0.4f),
        rubber = new(Colour.Hex(0x111418), 0.75f), yellow = new(Colour.Hex(0xD2A21E), 0.55f), copper = new(Colour.Hex(0xC27A42), 0.3f, 1), china = new(Colour.Hex(0xC9CFCB), 0.25f);

    private static readonly Colour blue = Colour.Hex(0x5FD8FF), green = Colour.Hex(0x4AFF8A), amber = Colour.Hex(0xFFB030), red = Colour.Hex(0xFF3A2A);

    public override Mood Mood { get; } = new()
    {
        KeyFrom = new(0.3f, 1, 0.4f),
        Key = Colour.Hex(0xA8D8E0),
        KeyStrength = 0.35f,
        Sky = Colour.Hex(0x34505C),
        Ground = Colour.Hex(0x1E2A30),
        FillStrength = 0.6f,
        Fog = Colour.Hex(0x0E1C22),
        FogDensity = 0.85f,
        Rim = Colour.Hex(0x70D0E8),
    };

    public override Colour Guide => amber;

    public override Breath Vents => Breath.Steam;

    public override Surface Floor { get; } = new(Colour.Hex(0x4E5A5C), 0.35f);

    public override Ground Ground => Ground.Tile;

    public override string Air => "Wires";

    public override Weathering FloorWear => new(0.55f, 0.2f, 0.3f, 0.6f);

    public override Weathering WallWear => new(0.5f, 0.3f, 0, 0.4f);

    /// <summary>
    /// The light stands 0.2 below and 0.4 in front of the tube's position, clear of the mesh, and
    /// shares its blue so that glow and light agree.
    /// </summary>
    public override Fixture WallLamp { get; } = new("tube", Stand.Wall, new(1.4f, 0.3f, 0.3f), static mason => Walls.Tube(mason, new(0, 3.1f, 0.2f), 1.2f, dark, blue))
    { IsSolid = false, Shines = [new(new(0, 2.9f, 0.6f), blue, 1, 8, 0.05f)] };

    public override Fixture HangingLamp { get; } = new("tubes", Stand.Ceiling, new(2.6f, 1, 0.6f), static mason =>
    {
        mason.Surface = dark;
        // The wires end at y -0.9, just where the housing begins: centre -0.95 and height 0.1 span
        // -1.0 to -0.9. Move one and the other must follow.
        for (var side = -1; side <= 1; side += 2)
            mason.Pipe([new(side, 0, 0), new(side, -0.9f, 0)], 0.012f, 5);
        mason.Box(new(0, -0.95f, 0), new(2.4f, 0.1f, 0.5f), 0.02f);
        mason.Surface = Walls.Light(blue);
        // The tubes span y -1.05 to -0.99, so they sink 0.01 into the housing and no gap shows
        // between them.
        for (var side = -1; side <= 1; side += 2)
            mason.Box(new(0, -1.02f, side * 0.13f), new(2.2f, 0.06f, 0.07f), 0.02f);
    })
    { Shines = [new(new(0, -1.4f, 0), blue, 1.3f, 10, 0.35f)] };

    public override Fixture Portal { get; } = new("lift", Stand.Wall, new(3.8f, 3.6f, 0.6f), static mason =>
    {
        Walls.Gate(mason, 3.4f, 3, 3, tile, dark, 0.4f, 0.7f);
        mason.Surface = grey;
        // A leaf 1.26 wide around x 0.65 runs from 0.02 to 1.28, which leaves a slit of 0.04
        // between the two.
        for (var side = -1; side <= 1; side += 2)
            mason.Box(new(side * 0.65f, 1.5f, 0.03f), new(1.26f, 3, 0.1f), 0.02f, Sides.Hidden);
        mason.Surface = yellow;
        // The strip is 0.1 wide and so covers the slit. Its back lies at z 0.08, right on the
        // front of the leaves, and that is the face Sides.Back names.
        mason.Box(new(0, 1.5f, 0.09f), new(0.1f, 3, 0.02f), 0, Sides.Back);
        mason.Surface = Walls.Light(green);
        mason.Box(new(0, 3.12f, 0.4f), new(0.5f, 0.14f, 0.05f), 0.02f);
    })
    { Shines = [new(new(0, 2.9f, 0.9f), green, 0.9f, 6)] };

    /// <summary>
    /// This is an iterator: nothing runs until the caller enumerates it, and enumerating again
    /// makes the fixtures built here anew.
    /// </summary>
    protected override IEnumerable<Fixture> Furnish()
    {
        yield return new("transformer", Stand.Middle, new(3.6f, 3.4f, 3), static mason =>
        {
            mason.Against(Vector3.UnitY);
            mason.Surface = grey;
            mason.Box(new(0, 0.15f, 0), new(3.4f, 0.3f, 2.8f), 0.04f, Sides.Bottom);
            mason.Surface = enamel;
            // The tank spans y 0.3 to 2.1. It rests on the plinth below, and its top is where the
            // insulators start, so a new height means moving those too.
            mason.Box(new(0, 1.2f, 0), new(2, 1.8f, 1.5f), 0.06f, Sides.Bottom);
            // Seven fins stand on each long side, from x -0.9 to 0.9. They start at z 0.74 while
            // the tank ends at 0.75, so they are rooted 0.01 inside it.
            for (var side = -1; side <= 1; side += 2)
                for (var i = 0; i < 7; i++)
                    mason.Box(new(i * 0.3f - 0.9f, 1.15f, side * 1.05f), new(0.07f, 1.5f, 0.62f), 0.015f);
            for (var i = -1; i <= 1; i++)
            {
                mason.Surface = china;
                // Each pair is a distance along the axis and a radius. The profile ends at 0.64,
                // which puts the top at y 2.74, where the glowing cap begins.
                mason.Turn(new(i * 0.62f, 2.1f, 0), [(0, 0.16f), (0.1f, 0.2f), (0.16f, 0.1f), (0.26f, 0.18f), (0.32f, 0.09f), (0.42f, 0.16f), (0.48f, 0.08f), (0.58f, 0.14f), (0.64f, 0.05f)], 12);
                mason.Surface = Walls.Light(blue, 5);
                mason.Turn(new(i * 0.62f, 2.74f, 0), [(0, 0.06f), (0.07f, 0.1f), (0.14f, 0.05f)], 8);
                mason.Surface = rubber;
                // The cable starts at y 2.85, inside the cap that ends at 2.88, and climbs to 5.6,
                // well above the fixture's stated height of 3.4.
                mason.Pipe([new(i * 0.62f, 2.85f, 0), new(i * 0.7f, 3.7f, 0.2f), new(i * 0.8f, 5.6f, 0.3f)], 0.05f, 6);
            }
            mason.Surface = yellow;
            mason.Box(new(0, 1.35f, 0.77f), new(0.5f, 0.4f, 0.02f), 0, Sides.Back);
        })
        { Shines = [new(new(0, 3, 0), blue, 1.6f, 9, 0.7f)] };
        yield return new("cabinet", Stand.Wall, new(1.1f, 2.3f, 0.7f), static mason => Cabinet(mason, enamel, 1)) { Row = 5, Weight = 1.6f, Shines = [new(new(0, 1.9f, 0.9f), green, 0.16f, 2.5f)] };
        yield return new("open cabinet", Stand.Wall, new(1.1f, 2.3f, 0.7f), static mason =>
        {
            mason.Against(Vector3.UnitY);
            mason.Surface = dark;
            mason.Box(new(0, 1.15f, -0.28f), new(1, 2.3f, 0.06f), 0.01f, Sides.Hidden);
            mason.Surface = enamel;
            for (var side = -1; side <= 1; side += 2)
                mason.Box(new(side * 0.5f, 1.15f, 0), new(0.05f, 2.3f, 0.62f), 0.01f, Sides.Bottom);
            mason.Box(new(0, 2.27f, 0), new(1.04f, 0.06f, 0.62f), 0.01f);
            // The door spans local x 0 to 0.96, so its edge is the origin of the turn and it
            // swings on the cabinet's side like a hinge instead of spinning about its middle.
            mason.At(new(0.52f, 1.15f, 0.3f), -62, () => mason.Box(new(0.48f, 0, 0), new(0.96f, 2.2f, 0.04f), 0.01f));
            for (var i = 0; i < 9; i++)
            {
                mason.Surface = (i % 3) switch { 0 => copper, 1 => rubber, _ => new(Colour.Hex(0x8A1F1A), 0.6f) };
                // The offsets 9, 5 and 3 give each wire different noise for its end's x, height
                // and depth. With noise from 0 to 1 the tops spread over x -0.4 to 0.4.
                mason.Rope(new(Noise.Of(i) * 0.8f - 0.4f, 2, -0.2f), new(Noise.Of(i + 9) * 0.9f - 0.45f, 0.3f + Noise.Of(i + 5), 0.05f + Noise.Of(i + 3) * 0.3f), 0.25f, 0.014f, 5);
            }
            mason.Surface = Walls.Light(blue, 6);
            mason.Box(new(0.1f, 1.2f, -0.1f), new(0.04f, 0.12f, 0.04f), 0.01f);
        })
        { Weight = 0.5f, Shines = [new(new(0.1f, 1.2f, 0.4f), blue, 1, 5, 1)] };
        yield return new("reel", Stand.Free, new(1.6f, 1.5f, 1.2f), static mason =>
        {
            mason.Against(Vector3.UnitY);
            // The left matrix applies first: the upright axis of the turned shapes is laid along
            // z, then lifted by 0.74. That equals the flange radius, so the rims just touch the
            // floor. Swapping the factors would turn the lift into a shift along z.
            mason.At(Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(0, 0.74f, 0), () =>
            {
                mason.Surface = new(Colour.Hex(0x7A6040), 0.85f);
                mason.Turn(Vector3.Zero, [(-0.5f, 0.74f), (-0.42f, 0.74f)], 18);
                mason.Turn(Vector3.Zero, [(0.42f, 0.74f), (0.5f, 0.74f)], 18);
                mason.Surface = rubber;
                mason.Turn(Vector3.Zero, [(-0.42f, 0.55f), (-0.21f, 0.57f), (0, 0.55f), (0.21f, 0.57f), (0.42f, 0.55f)], 16);
            });
        });
        yield return new("desk", Stand.Free, new(2.4f, 1.3f, 1.1f), static mason =>
        {
            mason.Against(Vector3.UnitY);
            mason.Surface = enamel;
            mason.Box(new(0, 0.42f, -0.1f), new(2.3f, 0.84f, 0.7f), 0.03f, Sides.Bottom);
            // The tilt lowers the front edge: 0.4 of depth times sin 0.45 is about 0.17, so the
            // panel falls from roughly y 1.10 at the back to 0.76 at the front.
            mason.At(Matrix4x4.CreateRotationX(0.45f) * Matrix4x4.CreateTranslation(0, 0.93f, 0.02f), () =>
            {
                mason.Surface = grey;
                mason.Box(Vector3.Zero, new(2.3f, 0.08f, 0.8f), 0.02f);
                for (var i = 0; i < 18; i++)
                {
                    // The remainder repeats every five lamps: i = 0 gives 0 (red), 3 gives 21 % 5
                    // = 1 (amber), and 1, 2 and 4 give green. The 18 lamps come out as 4 red, 3
                    // amber and 11 green.
                    mason.Surface = Walls.Light((i * 7 % 5) switch { 0 => red, 1 => amber, _ => green }, 3);
                    // Integer division picks the row and the remainder the column: i = 11 lands in
                    // row 1, column 2. The callback reads the shared loop variable, so placement
                    // relies on Finer running it before i moves on.
                    mason.Finer(i % 3 == 0 ? 0 : 1, () => mason.Box(new(i % 9 * 0.24f - 0.96f, 0.05f, i / 9 * 0.26f - 0.12f), new(0.07f, 0.03f, 0.07f), 0.008f));
                }
            });
            mason.Surface = dark;
            mason.Box(new(0, 1.15f, -0.35f), new(2.3f, 0.5f, 0.16f), 0.03f);
            mason.Surface = Walls.Light(green, 1.6f);
            for (var i = -1; i <= 1; i++)
                mason.Box(new(i * 0.72f, 1.17f, -0.265f), new(0.56f, 0.34f, 0.02f), 0, Sides.Back);
        })
        { IsSquare = true, Shines = [new(new(0, 1.3f, 0.5f), green, 0.7f, 4)] };
        yield return new("cables", Stand.Floor, new(1.2f, 0.2f, 4.4f), static mason =>
        {
            // Each cable follows the same sine, 0.13 further along x and 0.4 later in phase.
            // Neighbours draw as near as about 0.01 between centre lines but don't change order.
            for (var i = 0; i < 4; i++)
            {
                mason.Surface = i == 2 ? yellow : rubber;
                var line = new Vector3[10];
                for (var k = 0; k < line.Length; k++)
                    line[k] = new(i * 0.13f - 0.2f + 0.3f * MathF.Sin(k * 0.8f + i * 0.4f), 0.04f, k * 0.5f - 2.2f);
                mason.Pipe(line, 0.035f, 6);
            }
        })
        { Weight = 1.2f };
        yield return Stores.Papers;
        yield return Stores.Rubble(tile);
        foreach (var thing in Remains.All)
            yield return thing;
    }

    protected override void BuildBay(Mason mason, float width, float height, int variant)
    {
        mason.Against(Vector3.UnitY);
        // Joints are for the tiled part only. The flag stays on until cleared, so it must go off
        // before the upper wall is drawn.
        mason.IsJointed = true;
        Walls.Plain(mason, width, 0, 2.2f, tile);
        mason.IsJointed = false;
        Walls.Plain(mason, width, 2.2f, height, grey);
        Walls.Band(mason, width, 2.2f, 0.1f, 0.06f, yellow, 0.01f);
        Walls.Band(mason, width, 0, 0.16f, 0.06f, dark, 0.01f);
        mason.Surface = dark;
        // The tray's top is at height - 0.875 and the pipes' undersides at height - 0.865, so they
        // lie just above it. Both run the full width, letting adjoining bays connect.
        mason.Box(new(0, height - 0.9f, 0.32f), new(width, 0.05f, 0.5f), 0.01f, Sides.Left | Sides.Right);
        for (var i = 0; i < 4; i++)
        {
            mason.Surface = i == 1 ? copper : rubber;
            mason.Finer(i > 1 ? 1 : 0, () => mason.Pipe([new(-width / 2, height - 0.82f, 0.16f + i * 0.11f), new(width / 2, height - 0.82f, 0.16f + i * 0.11f)], 0.045f, 6));
        }
        // A bay exactly 3 wide gets no box, since the test is strict.
        if (variant == 1 && width > 3)
        {
            mason.Surface = enamel;
            mason.Box(new(0, 1.5f, 0.12f), new(0.8f, 1, 0.2f), 0.02f, Sides.Back);
            mason.Surface = yellow;
            // The box front is at z 0.22. The sign reaches from 0.2, inside it, to 0.23, so it
            // stands out by 0.01.
            mason.Plate([new(-0.13f, 1.5f), new(0.13f, 1.5f), new(0, 1.74f)], 0.23f, 0.2f);
        }
    }

    protected override void BuildPillar(Mason mason, float height)
    {
        mason.Against(Vector3.UnitY);
        mason.Surface = grey;
        mason.Box(new(0, height / 2, 0.1f), new(0.55f, height, 0.5f), 0.03f, Sides.Top | Sides.Bottom);
        mason.Surface = yellow;
        // The band is 0.02 larger than the pillar in width and depth, so its faces stand 0.01
        // proud and don't share a plane with it.
        mason.Box(new(0, 0.5f, 0.1f), new(0.57f, 0.22f, 0.52f), 0.02f);
        mason.Surface = rubber;
        mason.Finer(1, () => mason.Pipe([new(0.16f, 0.1f, 0.4f), new(0.16f, height, 0.4f)], 0.04f, 6));
    }

    protected override void BuildGate(Mason mason, float width, float opening, float height, bool isOnWay)
    {
        mason.Against(Vector3.UnitY);
        Walls.Gate(mason, width, opening, height, grey, isOnWay ? yellow : dark, 0.35f, 0.6f);
    }

    protected override void BuildVault(Mason mason, float width, float depth, int variant)
    {
        Walls.Slab(mason, width, depth, dark);
        mason.Surface = grey;
        // The beam is centred on the panel's far edge, so half of its 0.3 depth reaches beyond the
        // panel.
        mason.Box(new(0, -0.12f, depth / 2), new(width, 0.24f, 0.3f), 0.02f, Sides.Top | Sides.Left | Sides.Right);
        mason.Surface = rubber;
        // Here the loop index doubles as the Finer level, giving the three pipes levels 0, 1 and
        // 2.
        for (var i = 0; i < 3; i++)
            mason.Finer(i, () => mason.Pipe([new(i * 0.14f - 0.8f, -0.2f, -depth / 2), new(i * 0.14f - 0.8f, -0.2f, depth / 2)], 0.05f, 6));
    }

    private static void Cabinet(Mason mason, Surface paint, int seed)
    {
        mason.Against(Vector3.UnitY);
        mason.Surface = paint;
        mason.Box(new(0, 1.15f, 0), new(1.08f, 2.3f, 0.6f), 0.025f, Sides.Hidden);
        mason.Surface = dark;
        mason.Box(new(0, 1.9f, 0.3f), new(0.86f, 0.5f, 0.03f), 0.01f, Sides.Back);
        for (var i = 0; i < 6; i++)
            mason.Finer(1, () => mason.Box(new(0, 0.3f + i * 0.07f, 0.305f), new(0.8f, 0.03f, 0.02f), 0.004f, Sides.Back));
        for (var i = 0; i < 15; i++)
        {
            // The first matching arm wins: 0.3 fails the test for red and becomes amber. Seed
            // shifts the noise index, so another seed gives another pattern of lamps.
            var colour = Noise.Of(i * 3 + seed) switch { < 0.12f => red, < 0.4f => amber, < 0.8f => green, _ => blue };
            mason.Surface = Walls.Light(colour, Noise.Of(i + seed * 5) > 0.35f ? 4 : 0.4f);
            // Fifteen lamps fill three rows of five: i = 7 gives x 0 and y 1.90. Those with i = 0,
            // 4, 8 and 12 get level 0, the others level 1.
            mason.Finer(i % 4 == 0 ? 0 : 1, () => mason.Box(new(i % 5 * 0.15f - 0.3f, 1.76f + i / 5 * 0.14f, 0.32f), new(0.05f, 0.05f, 0.02f), 0.006f, Sides.Back));
        }
        mason.Surface = grey;
        mason.Box(new(0.42f, 1.1f, 0.33f), new(0.04f, 0.24f, 0.05f), 0.01f);
        mason.Surface = yellow;
        mason.Finer(1, () => mason.Plate([new(-0.1f, 1.15f), new(0.1f, 1.15f), new(0, 1.33f)], 0.31f, 0.29f));
    }
}
