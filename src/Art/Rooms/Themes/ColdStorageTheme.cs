/*
 * Gives one floor its look: light and fog settings, lamps, a portal, props and the pieces that
 * clad a room. RoomProp values pair a size and placement with a builder lambda, while the Build
 * overrides draw bays, pipes, pillars, gates and ceiling panels to the dimensions they are given.
 * All of it draws on one set of static surfaces and colours. ModelBuilder holds state: Surface
 * applies to the shapes drawn after it, so the order of statements matters. Several nested lambdas
 * read a for-loop variable, which C# shares between rounds, so they must run before the loop moves
 * on.
 */
namespace GreyBastion.Art;

/// <summary>Floor 6, cold storage: white panels, frost, strip curtains and meat on hooks.</summary>
internal sealed class ColdStorageTheme : Theme
{
    /// <summary>
    /// Static, so that the static builder lambdas can use them without capturing a theme.
    /// </summary>
    private static readonly Surface panel = new(Colour.Hex(0xA8B8C0), 0.5f, 0.1f),
        seam = new(Colour.Hex(0x5E7078), 0.5f, 0.5f),
        steel = new(Colour.Hex(0x8A98A2), 0.3f, 0.9f),
        frost = new(Colour.Hex(0xD4E6F0), 0.8f),
        trodden = new(Colour.Hex(0x9FB2BF), 0.85f),
        ice = new(Colour.Hex(0x9CCBE6), 0.1f),
        meat = new(Colour.Hex(0x7A2420), 0.4f),
        fat = new(Colour.Hex(0xC8A892), 0.5f),
        plastic = new(Colour.Hex(0xB8D4DC), 0.15f),
        blue = new(Colour.Hex(0x1E4E78), 0.5f),
        dark = new(Colour.Hex(0x2A343A), 0.6f, 0.4f);

    /// <summary>
    /// The lamps read these while the instance initialisers run; static fields are already set by
    /// then.
    /// </summary>
    private static readonly Colour cold = Colour.Hex(0xB8ECFF),
        red = Colour.Hex(0xFF2A20);

    public override Mood Mood { get; } =
        new()
        {
            KeyFrom = new(0.2f, 1, -0.4f),
            Key = Colour.Hex(0xC8E8F8),
            KeyStrength = 0.42f,
            Sky = Colour.Hex(0x5C7C8C),
            Ground = Colour.Hex(0x30404A),
            FillStrength = 0.55f,
            Fog = Colour.Hex(0x2A3E4A),
            FogDensity = 1.1f,
            Rim = Colour.Hex(0xB0E0F8),
            AmbientParticles = new(Colour.Hex(0xE0F0FF), 900, 0.02f, -0.12f),
        };

    public override Colour GuideColour => red;

    public override VentKind Vents => VentKind.Steam;

    public override ShutterKind Shutter => ShutterKind.Panels;

    public override Surface Floor { get; } = new(Colour.Hex(0x8898A0), 0.35f);

    public override FloorMaterial Ground => FloorMaterial.Tile;

    public override string Ambience => "Ice";

    public override Weathering FloorWear => new(0.35f, 0.1f, 0.5f, 1);

    public override Weathering WallWear => new(0.35f, 0.2f, 0, 0);

    public override Weathering Wear => new(0.35f, 0.3f, 0);

    /// <summary>
    /// The light source sits 0.2 below the tube and 0.53 further into the room, clear of both tube
    /// and wall.
    /// </summary>
    public override RoomProp WallLamp { get; } =
        new("cold tube", PropPlacement.Wall, new(1.6f, 0.3f, 0.3f), static builder => Walls.Tube(builder, new(0, 3, 0.07f), 1.4f, steel, cold))
        {
            IsSolid = false,
            Lights = [new(new(0, 2.8f, 0.6f), cold, 0.95f, 8, 0.08f)],
        };

    /// <summary>
    /// The origin is at the ceiling, so heights are negative: the casing fills -0.8 to -0.2.
    /// </summary>
    public override RoomProp HangingLamp { get; } =
        new(
            "cooler",
            PropPlacement.Ceiling,
            new(2.4f, 1, 1.2f),
            static builder =>
            {
                builder.Surface = panel;
                builder.Box(new(0, -0.5f, 0), new(2.2f, 0.6f, 0.9f), 0.05f);
                builder.Surface = dark;
                for (var side = -1; side <= 1; side += 2)
                {
                    // A bracket runs from 0.02 above the ceiling line to 0.02 inside the casing,
                    // which buries the two ends flagged here.
                    builder.Box(new(side * 0.9f, -0.1f, 0), new(0.1f, 0.24f, 0.7f), 0.01f, Sides.Top | Sides.Bottom);
                    // Lathe turns a profile of (height, radius) pairs about the y axis. The
                    // quarter turn about x points that axis at +z, so the ring starts 0.01 inside
                    // the casing front at 0.45 and stands out to 0.49. Rotation has to come before
                    // translation, or the ring would swing round the prop's origin.
                    builder.At(
                        Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(side * 0.52f, -0.5f, 0.44f),
                        () => builder.Lathe(Vector3.Zero, [(0, 0.26f), (0.05f, 0.26f), (0.05f, 0.2f), (0.02f, 0.18f)], 14)
                    );
                    builder.Surface = frost;
                    // Four icicles hang from the casing's underside at -0.8, spaced 0.22 apart in
                    // x and alternating between z 0.3 and -0.2. The profile runs downwards, from
                    // radius 0.03 to almost a point.
                    for (var i = 0; i < 4; i++)
                        builder.Detail(
                            1,
                            () =>
                                builder.Lathe(
                                    new(side * (0.25f + i * 0.22f), -0.8f, 0.3f - i % 2 * 0.5f),
                                    [(0, 0.03f), (-0.12f - 0.16f * Noise.Hash(i + side), 0.002f)],
                                    5
                                )
                        );
                }
                builder.Surface = Walls.Light(cold);
                // The strip's top touches the underside of the casing at -0.8; the light source
                // below sits 0.34 under the strip, so the casing is not between it and the room.
                builder.Box(new(0, -0.83f, 0), new(1.8f, 0.06f, 0.12f), 0.02f);
            }
        )
        {
            Lights = [new(new(0, -1.2f, 0), cold, 1.4f, 10)],
        };

    public override RoomProp Portal { get; } =
        new(
            "cold door",
            PropPlacement.Wall,
            new(4, 3.6f, 0.7f),
            static builder =>
            {
                // Opening and height are both 3.1 here, and the door leaf below is just as tall,
                // so it fills the gate from floor to top.
                Walls.Gate(builder, 3.6f, 3.1f, 3.1f, panel, steel, 0.4f, 0.7f);
                builder.Surface = panel;
                builder.Box(new(0, 1.55f, 0.1f), new(2.8f, 3.1f, 0.26f), 0.06f, Sides.Hidden);
                builder.Surface = steel;
                // The handle starts 0.01 in front of the leaf, whose face is at z 0.23. It is on
                // the right because the two hinge plates below straddle the leaf's left edge at x
                // -1.4.
                builder.Box(new(0.95f, 1.4f, 0.3f), new(0.1f, 0.7f, 0.12f), 0.03f);
                builder.Box(new(-1.25f, 0.7f, 0.24f), new(0.4f, 0.16f, 0.1f), 0.02f);
                builder.Box(new(-1.25f, 2.4f, 0.24f), new(0.4f, 0.16f, 0.1f), 0.02f);
            }
        );

    /// <summary>
    /// An iterator: nothing here runs until the result is enumerated, and a second enumeration
    /// makes new RoomProp objects.
    /// </summary>
    protected override IEnumerable<RoomProp> CreateProps()
    {
        yield return new(
            "meat rail",
            PropPlacement.Centre,
            new(5, 3.4f, 2.6f),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = steel;
                for (var x = -1; x <= 1; x += 2)
                for (var z = -1; z <= 1; z += 2)
                    builder.Box(new(x * 2.3f, 1.6f, z * 1.1f), new(0.1f, 3.2f, 0.1f), 0.02f, Sides.Bottom);
                // The two rails run along x at z ±0.8, inside the posts at ±1.1, so they do not
                // meet the posts themselves. The cross beams below join both.
                for (var z = -1; z <= 1; z += 2)
                    builder.Box(new(0, 3.2f, z * 0.8f), new(4.8f, 0.12f, 0.1f), 0.02f);
                for (var x = -1; x <= 1; x += 2)
                    builder.Box(new(x * 2.3f, 3.2f, 0), new(0.1f, 0.12f, 2.3f), 0.02f);
                // Four to a rail: i % 4 picks the place along x, from -1.65 to 1.65, and i / 4 the
                // rail. For i = 5 that gives x -0.55 and z 0.8. The index is also the seed, so
                // neighbours face different ways.
                for (var i = 0; i < 8; i++)
                    Carcass(builder, new(i % 4 * 1.1f - 1.65f, 3.1f, (i / 4 * 2 - 1) * 0.8f), i);
            }
        )
        {
            // One box for each row of carcasses, from z 0.45 to 1.15 on either side, which leaves
            // an aisle 0.9 wide down the middle.
            Colliders = [(new(0, 1.6f, 0.8f), new(4.2f, 3, 0.7f)), (new(0, 1.6f, -0.8f), new(4.2f, 3, 0.7f))],
        };
        yield return new(
            "carcass",
            PropPlacement.Free,
            new(1, 3, 1),
            static builder =>
            {
                builder.Surface = steel;
                // The cable goes up to 5.6, well beyond the declared height of 3, so the prop
                // needs a tall room; Suits below admits only halls and arenas.
                builder.Pipe([new(0, 5.6f, 0), new(0, 2.9f, 0)], 0.012f, 5);
                Carcass(builder, new(0, 2.9f, 0), 3);
            }
        )
        {
            Weight = 1.2f,
            Suits = static role => role is ChamberRole.Hall or ChamberRole.Arena,
        };
        yield return StorageProps.Shelf(steel);
        yield return new(
            "chest freezer",
            PropPlacement.Wall,
            new(1.9f, 1, 0.85f),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = panel;
                builder.Box(new(0, 0.42f, 0), new(1.8f, 0.84f, 0.75f), 0.05f, Sides.Bottom);
                // The lid is slightly wider and deeper than the body and sits 0.01 forward, so it
                // overhangs the front by 0.035.
                builder.Box(new(0, 0.91f, 0.01f), new(1.84f, 0.12f, 0.8f), 0.05f);
                builder.Surface = blue;
                // Stripe and lamp start exactly at the body's front face, z 0.375, so their backs
                // are never seen.
                builder.Box(new(0, 0.7f, 0.385f), new(1.5f, 0.08f, 0.02f), 0, Sides.Back);
                builder.Surface = Walls.Light(red, 4);
                builder.Box(new(0.75f, 0.2f, 0.385f), new(0.06f, 0.04f, 0.02f), 0, Sides.Back);
            }
        )
        {
            MaxInRow = 3,
        };
        yield return new(
            "frozen crates",
            PropPlacement.Free,
            new(1.9f, 1.3f, 1.5f),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                // Crates 0 to 3 form a two by two layer. For i = 4 the integer divisions give x
                // -0.41, z -0.33 and a height of 0.88, which puts the fifth on top of crate 0. The
                // angle, in degrees, sets each slightly askew.
                for (var i = 0; i < 5; i++)
                    builder.At(
                        new(i % 2 * 0.82f - 0.41f, 0.3f + i / 4 * 0.58f, i / 2 % 2 * 0.66f - 0.33f),
                        Noise.Hash(i) * 8 - 4,
                        () =>
                        {
                            builder.Surface = i % 2 == 0 ? blue : plastic;
                            // The fifth crate keeps its bottom face, since it rests 0.02 above the
                            // crate below and is turned differently, so that face can show.
                            builder.Box(Vector3.Zero, new(0.78f, 0.56f, 0.62f), 0.03f, i < 4 ? Sides.Bottom : Sides.None);
                            builder.Surface = frost;
                            // The crate's top is at 0.28, so the frost starts just above it and
                            // the two do not flicker through each other. Adding i shifts the
                            // noise, giving each crate its own frost.
                            builder.Patch(5, 5, (x, z) => new((x - 0.5f) * 0.8f, 0.285f + 0.05f * Noise.Value(x * 3, z * 3 + i, 4), (z - 0.5f) * 0.64f));
                        }
                    );
            }
        );
        yield return new(
            "ice",
            PropPlacement.Free,
            new(1.5f, 1, 1.4f),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = ice;
                // Each lump is tilted about its own centre, then moved. The different offsets
                // added to i keep one lump's tilt, position and height from all taking the same
                // hash value. A centre only 0.25 up sinks the lower part into the floor.
                for (var i = 0; i < 5; i++)
                    builder.At(
                        Matrix4x4.CreateRotationX(Noise.Hash(i) - 0.5f)
                            * Matrix4x4.CreateRotationZ(Noise.Hash(i + 7) - 0.5f)
                            * Matrix4x4.CreateTranslation(Noise.Hash(i + 3) - 0.5f, 0.25f, Noise.Hash(i + 5) - 0.5f),
                        () => builder.Rock(Vector3.Zero, new(0.5f, 0.7f + 0.8f * Noise.Hash(i + 9), 0.45f), i, 6)
                    );
            }
        )
        {
            Weight = 0.6f,
        };
        yield return new(
            "snow",
            PropPlacement.Floor,
            new(2, 0.2f, 1.8f),
            static builder =>
            {
                builder.Surface = trodden;
                builder.Stain(new(-0.1f, 0, 0), 0.85f, 3, 0.08f);
                builder.Stain(new(0.6f, 0, 0.5f), 0.5f, 4);
            }
        )
        {
            Weight = 1.5f,
        };
        foreach (var fixture in Remains.Frozen)
            yield return fixture;
    }

    protected override void BuildBay(ModelBuilder builder, float width, float height, int variant)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        // A backing in the seam colour over the full height, because the panels only start at 0.3.
        // The steel band from 0 to 0.35 then covers their lower edge.
        Walls.Plain(builder, width, 0, height, seam, -0.04f);
        // Panels are about 1.35 wide: a width of 4 gives 2.96, so three. A very narrow bay would
        // round to zero, hence the minimum of one.
        Walls.Panels(builder, width, 0.3f, height - 0.3f, panel, seam, Math.Max(1, (int)MathF.Round(width / 1.35f)));
        Walls.Band(builder, width, 0, 0.35f, 0.14f, steel, 0.03f);
        Walls.Band(builder, width, 1, 0.14f, 0.1f, steel, 0.03f);
        if (variant != 0)
        {
            builder.Surface = frost;
            // Here y is 0 along the top edge and grows downwards, so the frost starts level with
            // the wall top and ends in a ragged edge. It is also thickest at the top, 0.17 against
            // 0.11. Variant selects the row of noise, so variants differ in outline.
            builder.Patch(12, 3, (x, y) => new((x - 0.5f) * width, height - y * (0.25f + 0.5f * Noise.Value(x * 9, variant, 9)), 0.11f + 0.06f * (1 - y)));
        }
    }

    protected override void BuildPipes(ModelBuilder builder, float width, float height, int variant)
    {
        // Only variant 2 of a bay wider than 3 has a pipe; otherwise nothing is drawn.
        if (variant == 2 && width > 3)
        {
            Walls.Pipe(builder, width, height - 1.1f, 0.08f, steel, dark);
            builder.Surface = frost;
            // Nine icicles spread over the middle four fifths of the width: for a width of 5 they
            // stand 0.5 apart from -2 to 2, before the small hash offset. They start a little
            // below the pipe's centre line.
            for (var i = 0; i < 9; i++)
                builder.Detail(
                    1,
                    () =>
                        builder.Lathe(
                            new((i - 4) * width / 10 + 0.1f * Noise.Hash(i), height - 1.16f, 0.25f),
                            [(0, 0.03f), (-0.1f - 0.3f * Noise.Hash(i + 9), 0.002f)],
                            5
                        )
                );
        }
    }

    protected override void BuildPillar(ModelBuilder builder, float height)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        builder.Surface = steel;
        builder.Box(new(0, height / 2, 0.06f), new(0.3f, height, 0.3f), 0.03f, Sides.Top | Sides.Bottom);
        builder.Surface = frost;
        // A collar of frost, widest on the floor at 0.42 and closing in to 0.16 at half a unit up,
        // close to the column's half width of 0.15.
        builder.Lathe(new(0, 0, 0.1f), [(0, 0.42f), (0.1f, 0.3f), (0.35f, 0.2f), (0.5f, 0.16f)], 9);
    }

    protected override void BuildGate(ModelBuilder builder, float width, float opening, float height, bool isOnPath)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        // Blue trim is what marks a gate on the path.
        Walls.Gate(builder, width, opening, height, panel, isOnPath ? blue : steel, 0.36f, 0.6f);
        // A strip curtain, pushed to both sides of the doorway.
        builder.Surface = plastic;
        for (var i = 0; i < 5; i++)
        for (var side = -1; side <= 1; side += 2)
        {
            // Strips get shorter towards the middle, which leaves the way through open: with an
            // opening of 3.1 the base length falls from 2.95 to 1.35. The innermost loses 1.75
            // plus the hash part, so the opening must stay higher than that. Spacing of 0.13 for
            // strips 0.17 wide makes them overlap.
            var (x, drop) = (side * (width / 2 - 0.3f - i * 0.13f), opening - 0.15f - i * 0.4f - 0.3f * Noise.Hash(i + side));
            builder.Detail(
                i > 2 ? 1 : 0,
                () => builder.Patch(1, 4, (u, v) => new(x + (u - 0.5f) * 0.17f, opening - v * drop, 0.1f * MathF.Sin(v * 2 + i)), isTwoSided: true)
            );
        }
    }

    protected override void BuildCeilingPanel(ModelBuilder builder, float width, float depth, int variant)
    {
        Walls.Slab(builder, width, depth, panel);
        builder.Surface = steel;
        // The beam lies on the +z edge alone, so panels laid end to end get one beam per joint.
        // Its flagged faces meet the slab and the neighbouring panels.
        builder.Box(new(0, -0.08f, depth / 2), new(width, 0.16f, 0.12f), 0.02f, Sides.Top | Sides.Left | Sides.Right);
        builder.Box(new(0, -0.25f, 0), new(0.08f, 0.1f, depth), 0.015f, Sides.Front | Sides.Back);
    }

    // A carcass on a hook; the seed sets its rotation.
    private static void Carcass(ModelBuilder builder, Vector3 hook, int seed) =>
        builder.At(
            hook,
            seed * 67,
            () =>
            {
                builder.Surface = steel;
                // The hook ends at -0.36, while the flesh begins at -0.32, so its tip is buried in
                // the meat.
                builder.Pipe([Vector3.Zero, new(0, -0.2f, 0), new(0.06f, -0.3f, 0), new(0, -0.36f, 0)], 0.014f, 5);
                builder.Surface = meat;
                builder.Patch(12, 16, static (turn, along) => CarcassPoint(turn, along, 1));
                builder.Surface = fat;
                builder.Detail(
                    1,
                    () =>
                    {
                        // The ribs follow the same surface function as the skin, at 1.01 to 1.04
                        // times its girth, so they lie just on it. They cover turns 0.08 to 0.26,
                        // on the +z side, and go lower by 0.07 each time.
                        for (var rib = 0; rib < 6; rib++)
                            builder.Pipe(
                                [
                                    CarcassPoint(0.08f, 0.4f + rib * 0.07f, 1.01f),
                                    CarcassPoint(0.17f, 0.42f + rib * 0.07f, 1.04f),
                                    CarcassPoint(0.26f, 0.43f + rib * 0.07f, 1.01f),
                                ],
                                0.014f,
                                5
                            );
                    }
                );
            }
        );

    /// <summary>
    /// Maps turn (0 to 1, once round) and along (0 at the top, 1 at the bottom) to a point relative
    /// to the hook.
    /// </summary>
    private static Vector3 CarcassPoint(float turn, float along, float thickness)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
        // A base of 0.05, a long swell and a bulge centred on 0.62. At thickness 1 this gives 0.05
        // at the top and about 0.31 at 0.62. Past 0.96 the girth drops to 0.3 of its value, which
        // draws the end in to about 0.04.
        var girth =
            thickness
            * (0.05f + 0.13f * MathF.Sin(MathF.Min(1, along * 1.5f) * MathF.PI * 0.8f) + 0.17f * MathF.Exp(-(along - 0.62f) * (along - 0.62f) * 22))
            * (along > 0.96f ? 0.3f : 1);
        // The body is flattened in x and deeper towards -z than +z. The factor changes where sin
        // is 0, so the two halves meet without a step.
        return new(cos * girth * 0.75f, -0.32f - along * 1.75f, sin * girth * (sin > 0 ? 0.8f : 1.25f));
    }
}
