/*
 * Draws one floor in steel, rust and molten metal: its mood, lamps, portal, props and the pieces
 * that line a room. Each RoomProp carries a static lambda that builds its model, with lights,
 * colliders or moving parts set beside it, so those must be kept in step with the geometry by
 * hand. The Build overrides draw to the measurements they receive, and Stripes marks gates,
 * pillars, bays and the portal. ModelBuilder keeps Surface between calls, and nested lambdas read
 * live for-loop variables, so both depend on things being drawn in the order written.
 */
namespace GreyBastion.Art;

/// <summary>Floor 3, the foundry: black steel, yellow stripes, chains and gutters of molten metal.</summary>
internal sealed class FoundryTheme : Theme
{
    /// <summary>
    /// Only melt and glowing pass a fourth argument, the same one that the gutter lowers from
    /// segment to segment as its metal cools.
    /// </summary>
    private static readonly Surface steel = new(Colour.Hex(0x54565E), 0.5f, 0.5f),
        black = new(Colour.Hex(0x3A3C42), 0.6f, 0.35f),
        sheet = new(Colour.Hex(0x4A4B50), 0.45f, 0.7f),
        wall = new(Colour.Hex(0x8C8C92), 0.6f, 0.2f),
        girder = new(Colour.Hex(0x6A6A70), 0.6f, 0.2f),
        rust = new(Colour.Hex(0x6E3A20), 0.8f, 0.4f),
        yellow = new(Colour.Hex(0xC8921C), 0.6f),
        sand = new(Colour.Hex(0x6A5A44), 0.95f),
        ingot = new(Colour.Hex(0x8A8F98), 0.3f, 1),
        melt = new(Colour.Hex(0xFFB050), 0.3f, 0, 7),
        glowing = new(Colour.Hex(0xFF5A18), 0.5f, 0, 4);

    /// <summary>
    /// Hot colours the light of whatever holds molten metal; cold is for the flood light alone.
    /// </summary>
    private static readonly Colour hot = Colour.Hex(0xFF8A2A),
        cold = Colour.Hex(0x8FB8E8);

    public override Mood Mood { get; } =
        new()
        {
            KeyFrom = new(0.5f, 1, 0.2f),
            Key = Colour.Hex(0x90A8D0),
            KeyStrength = 0.5f,
            Sky = Colour.Hex(0x566078),
            Ground = Colour.Hex(0x5E3A22),
            FillStrength = 0.95f,
            Fog = Colour.Hex(0x1C1512),
            FogDensity = 0.9f,
            Rim = Colour.Hex(0x88A8D0),
            AmbientParticles = new(Colour.Hex(0xFF8A30), 200, 0.028f, 0.7f, Emission: 8),
        };

    public override Colour GuideColour => Colour.Hex(0xFFC21E);

    public override VentKind Vents => VentKind.Fire;

    public override ShutterKind Shutter => ShutterKind.Blast;

    public override Surface Floor { get; } = new(Colour.Hex(0x66605C), 0.6f, 0.15f);

    public override FloorMaterial Ground => FloorMaterial.Steel;

    public override string Ambience => "Works";

    public override Weathering FloorWear => new(0.8f, 0.4f, 0.1f, 2);

    public override Weathering WallWear => new(0.8f, 0.7f, 0, 0);

    public override float PillarRadius => 0.4f;

    public override RoomProp WallLamp { get; } =
        new(
            "flood light",
            PropPlacement.Wall,
            new(0.6f, 0.5f, 0.5f),
            static builder =>
            {
                builder.Surface = black;
                // The arm starts 0.1 behind the wall face so that no gap shows where it joins.
                builder.Beam(new(0, 3, -0.1f), new(0, 3.03f, 0.4f), 0.07f, 0.14f);
                // Turning by 0.6 radians about x, roughly 34 degrees, tips the +z face downwards,
                // so the lamp looks at the floor in front of the wall. Head and lens are drawn in
                // the same tilted frame and stay aligned.
                builder.At(
                    Matrix4x4.CreateRotationX(0.6f) * Matrix4x4.CreateTranslation(0, 2.95f, 0.45f),
                    () =>
                    {
                        builder.Box(Vector3.Zero, new(0.5f, 0.32f, 0.18f), 0.03f);
                        builder.Surface = Walls.Light(cold);
                        // The lens stands 0.025 proud of the head's front at 0.09, which keeps the
                        // two faces apart.
                        builder.Box(new(0, 0, 0.1f), new(0.42f, 0.24f, 0.03f), 0.01f);
                    }
                );
            }
        )
        {
            // Not solid, and the light source is lower and further out than the head, roughly
            // along the way it points.
            IsSolid = false,
            Lights = [new(new(0, 2.7f, 0.9f), cold, 1, 9)],
        };

    public override RoomProp HangingLamp { get; } =
        new(
            "ladle",
            PropPlacement.Ceiling,
            new(1.4f, 2.4f, 1.4f),
            static builder =>
            {
                builder.Surface = black;
                // Two straps spread from one point on the ceiling to either side of the bowl,
                // ending below its rim at -1.1.
                for (var side = -1; side <= 1; side += 2)
                    builder.Pipe([new(0, 0, 0), new(side * 0.55f, -0.9f, 0), new(side * 0.6f, -1.3f, 0)], 0.03f, 5);
                builder.Surface = rust;
                // The (height, radius) profile climbs the outside, crosses the rim at 0.8 and
                // turns down inside to 0.7, where it stops. There is no inner wall below that.
                builder.Lathe(new(0, -1.9f, 0), [(0, 0.34f), (0.08f, 0.42f), (0.72f, 0.58f), (0.8f, 0.62f), (0.8f, 0.52f), (0.7f, 0.5f)], 14);
                builder.Surface = melt;
                // This disc has the same radius of 0.5 as the end of the inner lip and lies just
                // under it, so it closes the bowl and hides the missing inside.
                builder.Cylinder(new(0, -1.28f, 0), 0.5f, 0.05f, 12);
            }
        )
        {
            // One light above the melt and one below the bowl, whose bottom is at -1.9, so that
            // both the ceiling and the floor are lit.
            Lights = [new(new(0, -0.7f, 0), hot, 1.8f, 12, 0.06f), new(new(0, -2.4f, 0), hot, 1.1f, 9)],
        };

    public override RoomProp Portal { get; } =
        new(
            "freight lift",
            PropPlacement.Wall,
            new(4.2f, 3.8f, 0.7f),
            static builder =>
            {
                Walls.Gate(builder, 3.8f, 3.2f, 3.2f, steel, black, 0.5f, 0.8f);
                builder.Surface = sheet;
                // Eight slats, 0.36 tall on a pitch of 0.4, leave gaps of 0.04 and run from 0.02
                // to 3.18, just within the opening of 3.2.
                for (var i = 0; i < 8; i++)
                    builder.Box(new(0, 0.2f + i * 0.4f, 0.03f), new(3, 0.36f, 0.1f), 0.03f, Sides.Hidden);
                Stripes(builder, new(0, 3.3f, 0.45f), 3.6f, 0.26f);
            }
        );

    /// <summary>
    /// Lazy iterator: each prop is created as the caller steps to it, and the burnt remains follow
    /// the foundry's own.
    /// </summary>
    protected override IEnumerable<RoomProp> CreateProps()
    {
        yield return new(
            "furnace",
            PropPlacement.Centre,
            new(4, 4.6f, 4),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = black;
                // The profile reads upwards as (height, radius): a wide foot, a shaft of 1.5 to
                // 1.65, a collar at 2.5 and a narrowing stack up to 5.4.
                builder.Lathe(
                    Vector3.Zero,
                    [
                        (0, 1.85f),
                        (0.35f, 1.85f),
                        (0.45f, 1.6f),
                        (1.1f, 1.5f),
                        (2.4f, 1.65f),
                        (2.5f, 1.75f),
                        (2.7f, 1.75f),
                        (2.8f, 1.5f),
                        (4, 0.85f),
                        (5.4f, 0.8f),
                    ],
                    20
                );
                builder.Surface = rust;
                // The extra 22.5 degrees puts the eight ribs between the multiples of 45, so none
                // crosses a furnace mouth at 0, 90, 180 or 270.
                for (var i = 0; i < 8; i++)
                    builder.At(Vector3.Zero, i * 45 + 22.5f, () => builder.Beam(new(0, 0.3f, 1.75f), new(0, 2.5f, 1.78f), 0.16f, 0.16f));
                for (var i = 0; i < 4; i++)
                    builder.At(
                        Vector3.Zero,
                        i * 90,
                        () =>
                        {
                            // Surface is set again in each round, because the previous mouth ended
                            // on black.
                            builder.Surface = steel;
                            builder.Box(new(0, 1.3f, 1.55f), new(0.95f, 0.95f, 0.3f), 0.05f);
                            builder.Surface = melt;
                            // The melt shows 0.025 in front of the steel frame, whose face is at z
                            // 1.7, and the bars stand in front of that again.
                            builder.Box(new(0, 1.3f, 1.71f), new(0.62f, 0.6f, 0.03f), 0.01f, Sides.Back);
                            builder.Surface = black;
                            for (var bar = -1; bar <= 1; bar++)
                                builder.Box(new(bar * 0.2f, 1.3f, 1.73f), new(0.05f, 0.66f, 0.05f), 0.01f);
                        }
                    );
            }
        )
        {
            // Four mouths but only two lights, on the +z and -z sides, each about a unit in front
            // of the melt.
            Lights = [new(new(0, 1.6f, 2.7f), hot, 1.7f, 9, 0.1f), new(new(0, 1.6f, -2.7f), hot, 1.7f, 9, 0.1f)],
            Colliders = [(new(0, 2.3f, 0), new(3.2f, 4.6f, 3.2f))],
        };
        yield return new(
            "gutter",
            PropPlacement.Floor,
            new(0.9f, 0.1f, 5),
            static builder =>
            {
                // The melt cools from one end to the other, under plates of slag.
                builder.Occludes = false;
                // Seven segments of 0.7 join without gaps from z -2.45 to 2.45, with the hot end
                // at -z. Dividing by 6f gives a mix from 0 to 1; integer division would stay at 0
                // until the last one. The fourth Surface argument falls from 3.2 to 1.1.
                for (var i = 0; i < 7; i++)
                {
                    builder.Surface = new(hot.Mix(Colour.Hex(0xC02808), i / 6f), 0.5f, 0, 3.2f - 0.35f * i);
                    // Only the top is drawn, as the curbs and end stones hide the sides.
                    builder.Box(new(0, 0.01f, i * 0.7f - 2.1f), new(0.42f, 0.05f, 0.7f), 0, Sides.All & ~Sides.Top);
                }
                builder.Surface = black;
                // The power of 1.5 crowds the slag at the cool end: the first two plates are under
                // 0.07 apart, the last two about 0.4. Plates 0 to 9 all lie beyond z 0.5, so the
                // hot end stays mostly open.
                for (var i = 0; i < 18; i++)
                    builder.Rock(
                        new((Noise.Hash(i) - 0.5f) * 0.34f, 0.03f, 2.3f - 4.6f * MathF.Pow(i / 17f, 1.5f)),
                        new(0.14f + 0.14f * Noise.Hash(i + 30), 0.04f, 0.16f + 0.2f * Noise.Hash(i + 60)),
                        i,
                        5
                    );
                // Switched back on for the curbs; the melt and slag above are drawn with it off.
                builder.Occludes = true;
                // Curb stones start at x ±0.21, exactly where the melt ends. Four of 1.22 on a
                // pitch of 1.25 leave thin joints, and the hash varies their height a little.
                for (var side = -1; side <= 1; side += 2)
                for (var i = 0; i < 4; i++)
                    builder.Box(new(side * 0.33f, 0.05f, i * 1.25f - 1.875f), new(0.24f, 0.12f + 0.03f * Noise.Hash(i + side), 1.22f), 0.03f, Sides.Bottom);
                for (var end = -1; end <= 1; end += 2)
                    builder.Box(new(0, 0.06f, end * 2.45f), new(0.9f, 0.16f, 0.24f), 0.03f, Sides.Bottom);
            }
        )
        {
            // The channel has a direction and a length of 5, hence the alignment and the limit to
            // halls, arenas and exits.
            IsAligned = true,
            Weight = 1.3f,
            Lights = [new(new(0, 0.6f, -1.2f), hot, 0.9f, 6), new(new(0, 0.6f, 1.2f), hot, 0.9f, 6)],
            Suits = static role => role is ChamberRole.Hall or ChamberRole.Arena or ChamberRole.Exit,
        };
        yield return new(
            "moulds",
            PropPlacement.Free,
            new(2.4f, 0.8f, 1.5f),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = sand;
                builder.Box(new(0, 0.3f, 0), new(2.3f, 0.6f, 1.4f), 0.05f, Sides.Bottom);
                builder.Surface = steel;
                for (var side = -1; side <= 1; side += 2)
                {
                    builder.Box(new(0, 0.36f, side * 0.72f), new(2.44f, 0.72f, 0.08f), 0.02f, Sides.Bottom);
                    builder.Box(new(side * 1.18f, 0.36f, 0), new(0.08f, 0.72f, 1.4f), 0.02f, Sides.Bottom);
                }
                // Two rows of three. The middle one of each row, i = 1 and i = 4, is still
                // glowing. Ingots sink 0.03 into the sand, whose top is at 0.6, and stay below the
                // frame's edge at 0.72.
                for (var i = 0; i < 6; i++)
                {
                    builder.Surface = i % 3 == 1 ? glowing : ingot;
                    builder.Box(new(i % 3 * 0.7f - 0.7f, 0.62f, i / 3 * 0.6f - 0.3f), new(0.5f, 0.1f, 0.28f), 0.03f);
                }
            }
        )
        {
            IsAligned = true,
            Lights = [new(new(0, 1.2f, 0), hot, 1.1f, 7)],
        };
        yield return new(
            "ingots",
            PropPlacement.Free,
            new(1.6f, 1, 1.3f),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = ingot;
                // Rows hold 4, 4, 3, 3 and 2 ingots, 16 in all, and alternate rows are turned by
                // 90 degrees so that the stack is crosswise.
                for (var row = 0; row < 5; row++)
                for (var i = 0; i < 4 - row / 2; i++)
                    builder.At(
                        new(0, 0.1f + row * 0.19f, 0),
                        row % 2 * 90,
                        () =>
                            builder.Box(
                                new((i - (3 - row / 2) / 2f) * 0.34f, 0, 0),
                                new(0.28f, 0.17f, 1.15f - row * 0.04f),
                                0.04f,
                                row == 0 ? Sides.Bottom : Sides.None
                            )
                    );
            }
        )
        {
            Weight = 0.7f,
        };
        yield return new(
            "winch",
            PropPlacement.Wall,
            new(1.8f, 1.9f, 1.1f),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = yellow;
                for (var side = -1; side <= 1; side += 2)
                    builder.Box(new(side * 0.75f, 0.65f, 0), new(0.12f, 1.3f, 0.9f), 0.03f, Sides.Bottom);
                builder.Surface = rust;
                // Lays the lathe's axis along x. The profile is the same at both ends, so the
                // direction of the turn does not matter; the flanges end just inside the side
                // plates at ±0.75.
                builder.At(
                    Matrix4x4.CreateRotationZ(MathF.PI / 2) * Matrix4x4.CreateTranslation(0, 0.85f, 0),
                    () => builder.Lathe(Vector3.Zero, [(-0.7f, 0.46f), (-0.62f, 0.46f), (-0.6f, 0.3f), (0.6f, 0.3f), (0.62f, 0.46f), (0.7f, 0.46f)], 14)
                );
                builder.Surface = black;
                // The cable leaves the drum 0.29 from its axis, just within the barrel's radius of
                // 0.3, and runs up and back towards the wall.
                builder.Pipe([new(0.1f, 1.1f, 0.15f), new(0.1f, 3.6f, -0.3f)], 0.03f, 5);
            }
        )
        {
            Moving =
            [
                new(
                    PartMotion.Turn,
                    new(0.86f, 0.85f, 0),
                    7,
                    static builder =>
                    {
                        builder.Surface = black;
                        // Two bars crossed at right angles through the pivot. They are drawn about
                        // the part's own origin and lie in the plane across Axis, so they spin in
                        // place. At 0.62 long, an arm passes 0.23 above the floor.
                        for (var i = 0; i < 2; i++)
                            builder.At(
                                Matrix4x4.CreateRotationX(i * MathF.PI / 2),
                                () => builder.Beam(new(0, -0.62f, 0), new(0, 0.62f, 0), 0.07f, 0.07f, 0.02f)
                            );
                    }
                )
                {
                    Axis = Vector3.UnitX,
                },
            ],
        };
        yield return StorageProps.Drums(black, yellow);
        yield return StorageProps.Rubble(black);
        foreach (var fixture in Remains.Burnt)
            yield return fixture;
    }

    protected override void BuildBay(ModelBuilder builder, float width, float height, int variant)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        // The ribs begin at 1.2, where the girder band below them ends.
        Walls.Ribs(builder, width, 1.2f, height, wall, 0.5f);
        Walls.Band(builder, width, 0, 1.2f, 0.18f, girder);
        // From 1.02 to 1.18, so the stripes run along the top of the lower band. This leaves
        // Surface black, which does no harm as Band takes its own surface.
        if (variant == 0)
            Stripes(builder, new(0, 1.1f, 0.24f), width, 0.16f);
        Walls.Band(builder, width, height - 0.5f, 0.3f, 0.22f, girder);
        // Three ropes, each leaning 0.3 to the right, reach from x -0.9 to 1.2, so a narrow bay
        // would not hold them. The hash lets them end at different heights.
        if (variant == 2 && width > 3)
        {
            builder.Surface = rust;
            for (var i = -1; i <= 1; i++)
                builder.Rope(new(i * 0.9f, height - 0.4f, 0.22f), new(i * 0.9f + 0.3f, 1.5f + 0.5f * Noise.Hash(i + 4), 0.24f), 0, 0.035f, 2);
        }
    }

    protected override void BuildPillar(ModelBuilder builder, float height)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        builder.Surface = girder;
        // Two flanges and a web make an I-beam; the web runs 0.01 into each flange, so no crack
        // shows between them.
        builder.Box(new(0, height / 2, 0.04f), new(0.5f, height, 0.08f), 0.015f, Sides.Top | Sides.Bottom);
        builder.Box(new(0, height / 2, 0.5f), new(0.5f, height, 0.08f), 0.015f, Sides.Top | Sides.Bottom);
        builder.Box(new(0, height / 2, 0.27f), new(0.1f, height, 0.4f), 0, Sides.Top | Sides.Bottom);
        // The plate's back lies flush on the front flange at z 0.54. It is taller than wide, so
        // Stripes stacks the bands upwards.
        Stripes(builder, new(0, 0.7f, 0.55f), 0.5f, 1.1f);
    }

    protected override void BuildGate(ModelBuilder builder, float width, float opening, float height, bool isOnPath)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        Walls.Gate(builder, width, opening, height, steel, black, 0.45f, 0.75f);
        // Hazard stripes on both posts are the only difference for a gate on the path.
        if (isOnPath)
            for (var side = -1; side <= 1; side += 2)
                Stripes(builder, new(side * (width / 2 - 0.1f), 1.2f, 0.38f), 0.4f, 1.8f);
    }

    protected override void BuildCeilingPanel(ModelBuilder builder, float width, float depth, int variant)
    {
        Walls.Slab(builder, width, depth, black);
        builder.Surface = steel;
        // The cross beam hangs to -0.5 on the +z edge alone, one per joint between panels in a
        // row.
        builder.Box(new(0, -0.25f, depth / 2), new(width, 0.5f, 0.2f), 0.03f, Sides.Top | Sides.Left | Sides.Right);
        // The yellow rail of variant 0 spans the full depth, so it continues where such panels
        // follow each other, and its underside at -0.47 stays just above the beam's.
        if (variant == 0)
        {
            builder.Surface = yellow;
            builder.Box(new(0, -0.32f, 0), new(0.26f, 0.3f, depth), 0.03f, Sides.Top | Sides.Front | Sides.Back);
        }
    }

    /// <summary>Diagonal hazard stripes on a plate that faces +z.</summary>
    private static void Stripes(ModelBuilder builder, Vector3 centre, float width, float height)
    {
        // Overwrites Surface and leaves it black, so a caller that goes on drawing has to set its
        // own again.
        builder.Surface = yellow;
        builder.Box(centre, new(width, height, 0.02f), 0, Sides.Back);
        builder.Surface = black;
        // Slant is how far a band shifts from one edge to the other. It is capped at half the
        // height so that the bands on a low plate do not lean too far: 0.13 for a height of 0.26.
        var (step, slant) = (0.3f, MathF.Min(0.16f, height * 0.5f));
        builder.Detail(
            1,
            () =>
            {
                // Bands repeat along the longer side; a square plate takes the second branch. The
                // loop stops before a band would leave the plate. At 0.5 by 1.1 they start at y
                // -0.4, -0.1 and 0.2, while a plate of 3.6 by 0.26 gets eleven.
                if (height > width)
                    for (var y = -height / 2 + step / 2; y + slant + 0.12f < height / 2; y += step)
                        builder.At(
                            Matrix4x4.CreateTranslation(centre + new Vector3(0, y, 0)),
                            () => builder.Plate([new(-width / 2, 0), new(width / 2, slant), new(width / 2, slant + 0.13f), new(-width / 2, 0.13f)], 0.015f, 0)
                        );
                else
                    for (var x = -width / 2 + step / 2; x + slant + 0.12f < width / 2; x += step)
                        builder.At(
                            Matrix4x4.CreateTranslation(centre + new Vector3(x, 0, 0)),
                            () =>
                                builder.Plate([new(0, -height / 2), new(slant, height / 2), new(slant + 0.13f, height / 2), new(0.13f, -height / 2)], 0.015f, 0)
                        );
            }
        );
    }
}
