/*
 * Furnishes the home floor with its lighting mood, lamps, lift gate and lived-in furniture, and
 * draws its wall bays, pillars, gates and ceiling panels. Props are descriptions whose static
 * lambdas emit geometry later, while the Build overrides write to the supplied ModelBuilder at
 * once. Both depend on state kept in the builder, such as Surface, Occludes and IsJointed, which
 * applies to the shapes that follow. Glowing meshes do not light the room by themselves: the
 * Lights entries are placed by hand next to them. The paint line at 1.3 is shared by walls and
 * pillars and has to stay equal in both.
 */
namespace GreyBastion.Art;

/// <summary>Floor 0, the home base: warm string lights, rugs, a kitchen and plants under a grow lamp.</summary>
internal sealed class BasementTheme : Theme
{
    private static readonly Surface concrete = new(Colour.Hex(0x7A7268), 0.9f),
        paint = new(Colour.Hex(0x4A6A62), 0.75f),
        wood = new(Colour.Hex(0x7A5434), 0.75f),
        dark = new(Colour.Hex(0x3C2C20), 0.8f),
        steel = new(Colour.Hex(0x565C60), 0.45f, 0.7f),
        cream = new(Colour.Hex(0xC8B890), 0.9f),
        red = new(Colour.Hex(0x9A3828), 0.9f),
        blue = new(Colour.Hex(0x34566E), 0.9f),
        mustard = new(Colour.Hex(0xB8862E), 0.9f),
        leaf = new(Colour.Hex(0x3E7A34), 0.8f),
        soil = new(Colour.Hex(0x2C2018), 0.95f),
        paper = new(Colour.Hex(0xC8BEA0), 0.95f);

    /// <summary>
    /// Used both for glowing surfaces and for the matching Lights entries, so a lamp's mesh and the
    /// light it casts keep the same hue.
    /// </summary>
    private static readonly Colour bulb = Colour.Hex(0xFFC478),
        grow = Colour.Hex(0xD070FF),
        hearth = Colour.Hex(0xFF8A3A);

    public override Mood Mood { get; } =
        new()
        {
            KeyFrom = new(0.3f, 1, -0.3f),
            Key = Colour.Hex(0xB8C8E8),
            KeyStrength = 0.28f,
            Sky = Colour.Hex(0x46526A),
            Ground = Colour.Hex(0x3C2E22),
            FillStrength = 0.5f,
            Fog = Colour.Hex(0x141A26),
            FogDensity = 0.7f,
            Rim = Colour.Hex(0xFFE0B0),
        };

    /// <summary>
    /// The lift's sign and its light repeat this colour as literals, so change the three together
    /// if they are to keep matching.
    /// </summary>
    public override Colour GuideColour => Colour.Hex(0x7AE0A0);

    public override Surface Floor { get; } = new(Colour.Hex(0x544E4A), 0.5f);

    public override string Ambience => "Home";

    public override Weathering FloorWear => new(0.55f, 0.3f, 0.25f, 1.3f);

    public override Weathering WallWear => new(0.5f, 0.4f, 0, 1.8f);

    public override Weathering Wear => new(0.35f, 0.4f, 0);

    public override RoomProp WallLamp { get; } =
        new(
            "lampion",
            PropPlacement.Wall,
            new(0.4f, 0.6f, 0.4f),
            static builder =>
            {
                Walls.Mount(builder, 2.95f, dark);
                // The arm reaches z 0.42, past the lantern's centre at 0.35. The lantern's top is
                // at 2.45 + 0.46 = 2.91, tucked up against the arm.
                builder.Beam(new(0, 2.97f, 0), new(0, 2.97f, 0.42f), 0.05f, 0.14f);
                builder.Surface = Walls.Light(bulb, 3.5f);
                builder.Lathe(new(0, 2.45f, 0.35f), [(0, 0.05f), (0.08f, 0.16f), (0.26f, 0.19f), (0.42f, 0.13f), (0.46f, 0.05f)], 10);
            }
        )
        {
            IsSolid = false,
            Lights = [new(new(0, 2.6f, 0.8f), bulb, 1.1f, 8, 0.03f)],
        };

    /// <summary>
    /// Three ropes cross beneath the ceiling, and a single light under the crossing stands in for
    /// all their bulbs.
    /// </summary>
    public override RoomProp HangingLamp { get; } =
        new(
            "string of bulbs",
            PropPlacement.Ceiling,
            new(6, 1.5f, 6),
            static builder =>
            {
                for (var line = 0; line < 3; line++)
                {
                    // Both ends lie on a circle of radius 4.5, half a turn apart. Steps of 60
                    // degrees over three lines spread the six ends evenly, 0.3 below the ceiling.
                    var (from, to) = (
                        Angles.Direction(line * 60) * 4.5f - Vector3.UnitY * 0.3f,
                        Angles.Direction(line * 60 + 180) * 4.5f - Vector3.UnitY * 0.3f
                    );
                    builder.Surface = dark;
                    builder.Rope(from, to, 0.9f, 0.012f, 10);
                    // Runs from 1 to 9, leaving out the rope's two ends.
                    for (var i = 1; i < 10; i++)
                    {
                        var t = i / 10f;
                        // Follows the rope's sag with a parabola: 3.6 is four times the 0.9 passed
                        // to Rope, since t * (1 - t) peaks at 0.25. The further 0.12 hangs the 0.1
                        // tall bulb just under the line. In the middle its base is at -0.3 - 0.9 -
                        // 0.12 = -1.32. Change the sag and this factor together.
                        var at = Vector3.Lerp(from, to, t) - new Vector3(0, 3.6f * t * (1 - t) + 0.12f, 0);
                        // Adding line to i shifts where the warmer bulbs fall on each rope: at i 4
                        // and 8 on the first, at 3 and 7 on the second.
                        builder.Surface = Walls.Light((i + line) % 4 == 0 ? hearth : bulb, 6);
                        builder.Detail(i % 2, () => builder.Lathe(at, [(0, 0.015f), (0.04f, 0.045f), (0.1f, 0.02f)], 6));
                    }
                }
            }
        )
        {
            Lights = [new(new(0, -1.6f, 0), bulb, 1.8f, 11)],
        };

    public override RoomProp Portal { get; } =
        new(
            "home lift",
            PropPlacement.Wall,
            new(4, 3.6f, 0.7f),
            static builder =>
            {
                Walls.Gate(builder, 3.6f, 3, 3, concrete, paint, 0.4f, 0.7f);
                builder.Surface = steel;
                // The leaves span 0.02 to 1.38 on each side, leaving a slit of 0.04. Their front
                // is at z 0.09, exactly where the back of the mustard stripes begins.
                for (var side = -1; side <= 1; side += 2)
                    builder.Box(new(side * 0.7f, 1.5f, 0.04f), new(1.36f, 3, 0.1f), 0.02f, Sides.Hidden);
                builder.Surface = mustard;
                for (var side = -1; side <= 1; side += 2)
                    builder.Box(new(side * 0.7f, 1.5f, 0.1f), new(1.1f, 0.2f, 0.02f), 0, Sides.Back);
                builder.Surface = Walls.Light(Colour.Hex(0x7AE0A0), 4);
                builder.Box(new(0, 3.12f, 0.42f), new(0.8f, 0.16f, 0.05f), 0.02f);
            }
        )
        {
            Lights = [new(new(0, 2.8f, 1), Colour.Hex(0x7AE0A0), 0.8f, 6)],
        };

    protected override IEnumerable<RoomProp> CreateProps()
    {
        yield return new(
            "hearth",
            PropPlacement.Centre,
            new(3.6f, 1.2f, 3.6f),
            static builder =>
            {
                // A fire in half a drum, with seats around it.
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = steel;
                // The profile climbs the outside, crosses the rim at 0.66 and comes back down
                // inside to 0.5, so the drum has a visible inner wall. The embers at 0.52 fill the
                // opening.
                builder.Lathe(Vector3.Zero, [(0.12f, 0.4f), (0.16f, 0.46f), (0.62f, 0.48f), (0.66f, 0.5f), (0.66f, 0.43f), (0.5f, 0.42f)], 16);
                builder.Surface = new(Colour.Hex(0xFF7A2A), 0.7f, 0, 4);
                for (var i = 0; i < 6; i++)
                    builder.Detail(i > 2 ? 1 : 0, () => builder.Rock(Angles.Direction(i * 60) * 0.2f + Vector3.UnitY * 0.52f, new(0.22f), i, 5));
                builder.Fire(new(0, 0.5f, 0), 0.7f);
                // Five seats, 72 degrees apart at radius 1.5. The same angle sets position and
                // turn, so each keeps the same side towards the fire. Even ones are wooden boxes,
                // odd ones round blue cushions, giving three and two.
                for (var i = 0; i < 5; i++)
                    builder.At(
                        Angles.Direction(i * 72 + 20) * 1.5f,
                        i * 72 + 20,
                        () =>
                        {
                            builder.Surface = i % 2 == 0 ? wood : blue;
                            if (i % 2 == 0)
                                builder.Box(new(0, 0.22f, 0), new(0.62f, 0.44f, 0.4f), 0.03f, Sides.Bottom);
                            else
                                builder.Lathe(Vector3.Zero, [(0, 0.26f), (0.1f, 0.3f), (0.26f, 0.3f), (0.36f, 0.22f)], 12);
                        }
                    );
            }
        )
        {
            // The listed collider is 1 wide and so covers the drum, whose rim has radius 0.5, but
            // not the seats around it.
            Lights = [new(new(0, 1.1f, 0), hearth, 1.7f, 8, 0.15f)],
            Colliders = [(new(0, 0.4f, 0), new(1, 0.8f, 1))],
        };
        yield return new(
            "garden",
            PropPlacement.Wall,
            new(2.4f, 2.1f, 0.8f),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                for (var row = 0; row < 2; row++)
                {
                    // Trays sit at 0.3 and 1.25. The lower lamp, at y + 0.78 = 1.08, just fits
                    // beneath the upper tray, whose underside is at 1.12.
                    var y = 0.3f + row * 0.95f;
                    builder.Surface = wood;
                    builder.Box(new(0, y, 0), new(2.3f, 0.26f, 0.66f), 0.02f);
                    builder.Surface = soil;
                    // Only the top face is drawn. It lies at y + 0.14, 0.01 above the tray's top
                    // so the wood does not cover it, and the plants are rooted at that same
                    // height.
                    builder.Box(new(0, y + 0.13f, 0), new(2.2f, 0.02f, 0.56f), 0, Sides.All & ~Sides.Top);
                    for (var i = 0; i < 7; i++)
                    {
                        var foot = new Vector3(i * 0.32f - 0.96f, y + 0.14f, 0.1f * (i % 3 - 1));
                        // Multiplying row by 9 keeps the hash keys of the two rows apart, 0 to 6
                        // and 9 to 15, so the upper plants do not repeat the lower ones' tints.
                        builder.Surface = leaf with { Albedo = leaf.Albedo * (0.8f + 0.5f * Noise.Hash(i + row * 9)) };
                        builder.Detail(i % 2, () => builder.Rock(foot + Vector3.UnitY * 0.2f, new(0.3f, 0.38f + 0.2f * Noise.Hash(i), 0.3f), i + row, 6));
                        builder.Surface = red;
                        builder.Detail(1, () => builder.Lathe(foot + new Vector3(0.1f, 0.14f, 0.13f), [(0, 0.01f), (0.03f, 0.035f), (0.07f, 0.01f)], 6));
                    }
                    builder.Surface = Walls.Light(grow, 5);
                    builder.Box(new(0, y + 0.78f, 0.05f), new(2, 0.04f, 0.08f), 0.01f);
                }
                builder.Surface = steel;
                for (var x = -1; x <= 1; x += 2)
                    builder.Box(new(x * 1.16f, 1.05f, -0.2f), new(0.05f, 2.1f, 0.05f), 0.01f, Sides.Bottom);
            }
        )
        {
            Weight = 1.2f,
            Lights = [new(new(0, 1.2f, 0.9f), grow, 0.8f, 5)],
        };
        yield return new(
            "workbench",
            PropPlacement.Wall,
            new(2.4f, 2, 0.9f),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = wood;
                builder.Box(new(0, 0.88f, 0), new(2.3f, 0.1f, 0.8f), 0.02f, Sides.Back);
                for (var x = -1; x <= 1; x += 2)
                    builder.Box(new(x * 1, 0.42f, 0), new(0.12f, 0.84f, 0.7f), 0.02f, Sides.Bottom);
                builder.Surface = paint;
                builder.Box(new(0, 1.45f, -0.38f), new(2.2f, 1.1f, 0.05f), 0.01f, Sides.Back);
                // Tools hang from a common line at 1.8 and differ only in how far down they reach.
                // Their z of -0.33 is just in front of the board's face at -0.355.
                for (var i = 0; i < 8; i++)
                {
                    builder.Surface = i % 3 == 0 ? red : steel;
                    builder.Detail(
                        i % 2,
                        () =>
                            builder.Beam(
                                new(i * 0.26f - 0.9f, 1.8f, -0.33f),
                                new(i * 0.26f - 0.9f, 1.4f - 0.15f * Noise.Hash(i), -0.33f),
                                0.04f,
                                0.025f,
                                0.006f
                            )
                    );
                }
                builder.Surface = steel;
                builder.Box(new(0.7f, 1.02f, 0.1f), new(0.34f, 0.18f, 0.2f), 0.02f);
                builder.Surface = Walls.Light(bulb, 5);
                builder.Lathe(new(-0.6f, 1.35f, 0), [(0, 0.03f), (0.05f, 0.06f), (0.1f, 0.03f)], 7);
            }
        )
        {
            Lights = [new(new(-0.6f, 1.5f, 0.4f), bulb, 0.8f, 5)],
        };
        yield return new(
            "kitchen",
            PropPlacement.Wall,
            new(2.6f, 2, 0.8f),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = paint;
                builder.Box(new(0, 0.44f, 0), new(2.5f, 0.88f, 0.7f), 0.02f, Sides.Hidden);
                builder.Surface = steel;
                builder.Box(new(0, 0.91f, 0.01f), new(2.54f, 0.05f, 0.74f), 0.01f, Sides.Back);
                // The pot's profile turns over the rim at 0.26 and goes back down inside to 0.1,
                // so it looks hollow from above. Its base at 0.94 rests just above the worktop's
                // 0.935.
                builder.Lathe(new(-0.7f, 0.94f, 0), [(0, 0.2f), (0.02f, 0.22f), (0.26f, 0.22f), (0.26f, 0.19f), (0.1f, 0.18f)], 14);
                builder.Lathe(new(-0.1f, 0.94f, 0.05f), [(0, 0.1f), (0.16f, 0.12f), (0.24f, 0.05f)], 10);
                builder.Surface = red;
                // i % 3 picks the column and i / 3 the row, giving two rows of three.
                for (var i = 0; i < 6; i++)
                    builder.Detail(1, () => builder.Cylinder(new(0.4f + i % 3 * 0.22f, 0.94f, i / 3 * 0.2f - 0.15f), 0.05f, 0.13f + 0.05f * Noise.Hash(i), 7));
                builder.Surface = wood;
                builder.Box(new(0, 1.65f, -0.2f), new(2.4f, 0.05f, 0.3f), 0.01f);
                for (var i = 0; i < 8; i++)
                {
                    builder.Surface = i % 2 == 0 ? cream : blue;
                    builder.Detail(i % 2, () => builder.Lathe(new(i * 0.29f - 1, 1.68f, -0.2f), [(0, 0.07f), (0.14f, 0.08f), (0.16f, 0.06f)], 8));
                }
                builder.Surface = new(Colour.Hex(0x4AA0FF), 0.3f, 0, 4);
                builder.Detail(1, () => builder.Lathe(new(-0.7f, 0.9f, 0), [(0.03f, 0.14f), (0.05f, 0.14f)], 10));
                // A fan, without its blades.
                builder.Surface = mustard;
                builder.Lathe(new(1.05f, 0.94f, 0.05f), [(0, 0.11f), (0.03f, 0.1f), (0.05f, 0.025f), (0.14f, 0.02f)], 10);
                // The guard ring and the stem share the hub at x 1.05, y 1.27 with the Moving part
                // below; shift one and the blades leave their cage.
                builder.Ring(new(1.05f, 1.27f, 0.12f), 0.2f, 0.014f, 14);
                builder.Beam(new(1.05f, 1.07f, 0.05f), new(1.05f, 1.27f, 0.04f), 0.04f, 0.04f);
            }
        )
        {
            // The blades are a separate part so that they can turn while the kitchen stays still.
            // Their coordinates are relative to the hub given here, and Axis is z because the fan
            // faces out from the wall. Each blade ends at 0.1 + 0.08 = 0.18 from the hub, inside
            // the ring's radius of 0.2.
            Moving =
            [
                new(
                    PartMotion.Turn,
                    new(1.05f, 1.27f, 0.1f),
                    0.7f,
                    static builder =>
                    {
                        builder.Surface = cream;
                        for (var i = 0; i < 3; i++)
                            builder.At(Matrix4x4.CreateRotationZ(i * MathF.Tau / 3), () => builder.Box(new(0, 0.1f, 0), new(0.11f, 0.16f, 0.012f), 0.004f));
                    }
                )
                {
                    Axis = Vector3.UnitZ,
                },
            ],
        };
        yield return new(
            "sofa",
            PropPlacement.Wall,
            new(2.2f, 0.95f, 1),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = red;
                builder.Box(new(0, 0.24f, 0.02f), new(2.1f, 0.36f, 0.86f), 0.08f);
                builder.Box(new(0, 0.62f, -0.33f), new(2.1f, 0.6f, 0.24f), 0.1f);
                for (var side = -1; side <= 1; side += 2)
                    builder.Box(new(side * 0.98f, 0.45f, 0), new(0.22f, 0.5f, 0.9f), 0.09f);
                builder.Surface = mustard;
                builder.At(new(0.55f, 0.6f, -0.08f), 20, () => builder.Box(Vector3.Zero, new(0.42f, 0.38f, 0.16f), 0.07f));
                builder.Surface = cream;
                // A throw draped from backrest to seat. At z 0 it lies at 0.45 + 0.45 * 1.1 =
                // 0.945, just over the backrest's top of 0.92. Max stops the slope at z 0.45, and
                // from there it lies flat above the seat, whose top is 0.42, and runs past the
                // front edge.
                builder.Patch(
                    8,
                    8,
                    static (x, z) => new(-0.8f + x * 0.75f, 0.45f + MathF.Max(0, 0.45f - z) * 1.1f + 0.02f * Noise.Value(x * 4, z * 4, 4), -0.3f + z * 0.85f)
                );
            }
        );
        yield return new(
            "books",
            PropPlacement.Wall,
            new(1.6f, 2.1f, 0.45f),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = dark;
                builder.Box(new(0, 1.05f, -0.17f), new(1.5f, 2.1f, 0.05f), 0.01f, Sides.Hidden);
                for (var x = -1; x <= 1; x += 2)
                    builder.Box(new(x * 0.76f, 1.05f, 0), new(0.05f, 2.1f, 0.38f), 0.01f, Sides.Bottom);
                // Five boards but four rows of books: the inner loop's row < 4 test leaves the
                // topmost board empty.
                for (var row = 0; row < 5; row++)
                {
                    builder.Surface = dark;
                    builder.Box(new(0, 0.1f + row * 0.48f, 0), new(1.5f, 0.04f, 0.38f), 0.008f);
                    for (var i = 0; i < 13 && row < 4; i++)
                    {
                        // Stepping by 7 modulo 5 moves two colours on per book, so neighbours
                        // never match: the bottom row runs 0, 2, 4, 1, 3 and repeats. The row term
                        // starts each shelf at a different colour.
                        var colour = (i * 7 + row * 3) % 5;
                        builder.Surface = colour switch
                        {
                            0 => red,
                            1 => blue,
                            2 => mustard,
                            3 => cream,
                            _ => paint,
                        };
                        // Skips a book when its hash is low, leaving gaps in the row. In the box
                        // below, height and centre must use the same hash key: the centre rises by
                        // 0.04 of the hash and half the height grows by 0.04 of it too, so every
                        // book's foot stays at 0.12 + row * 0.48, the shelf's upper face.
                        if (Noise.Hash(i + row * 17) > 0.15f)
                            builder.Detail(
                                i % 3 == 0 ? 0 : 1,
                                () =>
                                    builder.Box(
                                        new(i * 0.112f - 0.67f, 0.12f + row * 0.48f + 0.15f + 0.04f * Noise.Hash(i + row), 0.02f),
                                        new(0.07f + 0.035f * Noise.Hash(i * 3 + row), 0.3f + 0.08f * Noise.Hash(i + row), 0.24f),
                                        0.006f,
                                        Sides.Bottom | Sides.Back
                                    )
                            );
                    }
                }
            }
        )
        {
            MaxInRow = 2,
        };
        yield return new(
            "plan",
            PropPlacement.Wall,
            new(2.4f, 2.6f, 0.2f),
            static builder =>
            {
                // A pinboard with a plan of the tower, notes and red thread.
                builder.Surface = wood;
                builder.Box(new(0, 1.8f, -0.02f), new(2.3f, 1.5f, 0.06f), 0.015f, Sides.Back);
                builder.Surface = paper;
                builder.Box(new(-0.3f, 1.8f, 0.02f), new(0.6f, 1.3f, 0.01f), 0, Sides.Back);
                // i % 2 * 2 - 1 turns even and odd into -1 and 1, so notes alternate between left
                // and right while climbing from 1.3 to 2.26. Each is tilted about its own centre
                // before being moved into place.
                for (var i = 0; i < 9; i++)
                    builder.Detail(
                        1,
                        () =>
                            builder.At(
                                Matrix4x4.CreateRotationZ(Noise.Hash(i) * 0.4f - 0.2f)
                                    * Matrix4x4.CreateTranslation((i % 2 * 2 - 1) * (0.55f + 0.35f * Noise.Hash(i + 3)), 1.3f + 0.12f * i, 0.025f),
                                () => builder.Box(Vector3.Zero, new(0.2f, 0.16f, 0.008f), 0, Sides.Back)
                            )
                    );
                builder.Surface = red;
                // Threads run from the plan out to alternating sides. Their z of 0.035 puts them
                // in front of the notes, whose faces are at 0.029.
                for (var i = 0; i < 5; i++)
                    builder.Detail(
                        1,
                        () =>
                            builder.Beam(
                                new(-0.3f + 0.1f * Noise.Hash(i), 1.4f + i * 0.18f, 0.035f),
                                new((i % 2 * 2 - 1) * 0.7f, 1.35f + 0.2f * i, 0.035f),
                                0.006f,
                                0.006f,
                                0
                            )
                    );
            }
        )
        {
            IsSolid = false,
            Weight = 0.7f,
        };
        yield return new(
            "rug",
            PropPlacement.Floor,
            new(3, 0.1f, 2),
            static builder =>
            {
                // The rug is nearly flat on the floor, so it is kept from casting occlusion.
                builder.Occludes = false;
                builder.Surface = mustard;
                // The layers are stacked by tiny steps so they do not flicker against each other:
                // this one's top is at 0.011, the red at 0.015 and the blue diamonds at 0.018.
                // Only top faces are kept.
                builder.Box(new(0, 0.005f, 0), new(3, 0.012f, 2), 0, Sides.All & ~Sides.Top);
                builder.Surface = red;
                builder.Box(new(0, 0.008f, 0), new(2.8f, 0.014f, 1.8f), 0, Sides.All & ~Sides.Top);
                builder.Surface = blue;
                // A plate is drawn upright, so a quarter turn about x lays it down. Its outline
                // then spreads over the floor and its front depth of 0.018 becomes its height.
                for (var i = -1; i <= 1; i++)
                    builder.At(
                        Matrix4x4.CreateRotationX(-MathF.PI / 2) * Matrix4x4.CreateTranslation(i * 0.85f, 0, 0),
                        () => builder.Plate([new(0, 0.6f), new(0.35f, 0), new(0, -0.6f), new(-0.35f, 0)], 0.018f, 0)
                    );
            }
        )
        {
            IsAligned = true,
        };
        yield return new(
            "table",
            PropPlacement.Free,
            new(2, 0.9f, 1.4f),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = wood;
                builder.Lathe(Vector3.Zero, [(0.7f, 0.68f), (0.76f, 0.68f)], 18);
                builder.Cylinder(Vector3.Zero, 0.08f, 0.7f, 8);
                builder.Cylinder(Vector3.Zero, 0.3f, 0.06f, 12);
                // The two chairs stand on opposite sides, turned to 100 and 280 degrees. A quarter
                // turn would face the table squarely; the extra 10 leaves them slightly askew.
                for (var i = 0; i < 2; i++)
                    builder.At(
                        new((i * 2 - 1) * 0.8f, 0, 0.1f),
                        i * 180 + 100,
                        () =>
                        {
                            builder.Surface = i == 0 ? dark : blue;
                            builder.Box(new(0, 0.45f, 0), new(0.42f, 0.05f, 0.42f), 0.015f);
                            builder.Box(new(0, 0.75f, -0.2f), new(0.42f, 0.5f, 0.05f), 0.015f);
                            // One leg per corner, with the two under the backrest at detail level
                            // 1. The lambda uses x, z and i at once, so Detail and At must run it
                            // before the loops move on.
                            for (var x = -1; x <= 1; x += 2)
                            for (var z = -1; z <= 1; z += 2)
                                builder.Detail(
                                    z > 0 ? 0 : 1,
                                    () => builder.Box(new(x * 0.17f, 0.22f, z * 0.17f), new(0.04f, 0.44f, 0.04f), 0.008f, Sides.Bottom)
                                );
                        }
                    );
                builder.Surface = cream;
                builder.Detail(1, () => builder.Lathe(new(0.2f, 0.76f, 0.1f), [(0, 0.03f), (0.09f, 0.045f), (0.09f, 0.035f)], 8));
            }
        );
        yield return StorageProps.Shelf(dark);
        yield return StorageProps.Drums(blue, mustard);
    }

    /// <summary>
    /// Draws concrete above 1.3 and paint below, with trim and a pipe. Bays with variant 0 or
    /// narrower than 3 stop there; the rest also get bunting.
    /// </summary>
    protected override void BuildBay(ModelBuilder builder, float width, float height, int variant)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        // Joints are wanted in the bare concrete only. The flag stays on in the builder, so it has
        // to be cleared before the painted part and the trim are drawn.
        builder.IsJointed = true;
        Walls.Plain(builder, width, 1.3f, height, concrete);
        builder.IsJointed = false;
        Walls.Plain(builder, width, 0, 1.3f, paint);
        // This trim covers the seam at 1.3 where concrete meets paint.
        Walls.Band(builder, width, 1.28f, 0.06f, 0.03f, cream, 0.01f);
        Walls.Band(builder, width, 0, 0.12f, 0.04f, dark, 0.01f);
        Walls.Pipe(builder, width, height - 0.5f, 0.09f, steel, dark);
        if (variant == 0 || width < 3)
            return;
        // Bunting on a line.
        builder.Surface = dark;
        builder.Rope(new(-width / 2, height - 1, 0.25f), new(width / 2, height - 1, 0.25f), 0.25f, 0.008f, 8);
        // Eight flags at the inner ninths of the line, so none hangs at the ends. In a bay 3 wide
        // they are 0.33 apart, enough for flags 0.26 wide.
        for (var i = 1; i < 9; i++)
        {
            var t = i / 9f;
            // Matches the rope's sag of 0.25: t * (1 - t) itself peaks at 0.25, so no factor is
            // needed. Change the sag above and the flags would leave the line.
            var (x, y) = ((t - 0.5f) * width, height - 1 - t * (1 - t));
            builder.Surface = (i % 4) switch
            {
                0 => red,
                1 => mustard,
                2 => blue,
                _ => cream,
            };
            // The flag's depths, 0.245 and 0.255, enclose the line at z 0.25. It hangs clear of
            // the wall, so it gets a back face as well.
            builder.Detail(1, () => builder.Plate([new(x - 0.13f, y), new(x + 0.13f, y), new(x, y - 0.3f)], 0.255f, 0.245f, hasBack: true));
        }
    }

    protected override void BuildPillar(ModelBuilder builder, float height)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        builder.Surface = concrete;
        builder.Box(new(0, height / 2, 0.1f), new(0.55f, height, 0.55f), 0.06f, Sides.Top | Sides.Bottom);
        builder.Surface = paint;
        // A painted sleeve 0.02 wider than the column, so it shows 0.01 on each side instead of
        // fighting with the concrete. It ends at 1.3 like the wall paint, and keeps its top face
        // because that small ledge is visible.
        builder.Box(new(0, 0.65f, 0.1f), new(0.57f, 1.3f, 0.57f), 0.05f, Sides.Bottom);
    }

    protected override void BuildGate(ModelBuilder builder, float width, float opening, float height, bool isOnPath)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        // Gates on the path are painted like the lift's frame; the others are plain wood.
        Walls.Gate(builder, width, opening, height, concrete, isOnPath ? paint : wood, 0.36f, 0.6f);
    }

    protected override void BuildCeilingPanel(ModelBuilder builder, float width, float depth, int variant)
    {
        Walls.Slab(builder, width, depth, concrete);
        builder.Surface = wood;
        // Hangs below the slab, centred on the panel's edge at depth / 2. The top is against the
        // slab and the ends lie at the panel's sides, so those faces are left out.
        builder.Box(new(0, -0.14f, depth / 2), new(width, 0.28f, 0.22f), 0.03f, Sides.Top | Sides.Left | Sides.Right);
    }
}
