/*
 * Describes one floor's look to the room generator: lighting mood, surface wear, lamps, furniture,
 * and the wall, pillar, gate and ceiling pieces. A RoomProp pairs a name, placement and size with
 * a static lambda, and the mesh exists only once that lambda runs against a ModelBuilder. The
 * Build methods draw straight into the builder they are given. In both cases builder.Surface is
 * running state that colours the shapes after it, so the order of assignments matters. Wall pieces
 * grow towards positive z from the wall, floor pieces stand on y 0 and ceiling pieces hang below
 * it.
 */
namespace GreyBastion.Art;

/// <summary>Floor 5, the barracks: olive paint, plank floors, bunks and bare bulbs.</summary>
internal sealed class BarracksTheme : Theme
{
    /// <summary>
    /// Shared by the props and the Build methods. They have to be static, because the prop builders
    /// are static lambdas and cannot reach instance members.
    /// </summary>
    private static readonly Surface plaster = new(Colour.Hex(0x8A8468), 0.95f),
        olive = new(Colour.Hex(0x4A5232), 0.7f),
        board = new(Colour.Hex(0x6B4A2E), 0.8f),
        dark = new(Colour.Hex(0x3E2C1C), 0.85f),
        steel = new(Colour.Hex(0x3C4038), 0.5f, 0.6f),
        canvas = new(Colour.Hex(0x6A6844), 0.95f),
        blanket = new(Colour.Hex(0x54302A), 0.95f),
        pillow = new(Colour.Hex(0xB8B09A), 0.95f),
        gilt = new(Colour.Hex(0xD8A23C), 0.6f);

    private static readonly Colour bulb = Colour.Hex(0xFFC070);

    public override Mood Mood { get; } =
        new()
        {
            KeyFrom = new(-0.4f, 1, -0.3f),
            Key = Colour.Hex(0xD8C8A0),
            KeyStrength = 0.4f,
            Sky = Colour.Hex(0x64644C),
            Ground = Colour.Hex(0x3A2C1E),
            FillStrength = 0.7f,
            Fog = Colour.Hex(0x1C1A12),
            FogDensity = 0.75f,
            Rim = Colour.Hex(0xD8C898),
        };

    public override Colour GuideColour => Colour.Hex(0xFF4A2E);

    public override bool HasHinges => true;

    public override ShutterKind Shutter => ShutterKind.Timber;

    public override Surface Floor { get; } = new(Colour.Hex(0x7C5C3C), 0.75f);

    public override FloorMaterial Ground => FloorMaterial.Wood;

    public override string Ambience => "Wood";

    public override Weathering FloorWear => new(0.7f, 0.4f, 0.05f, 0.24f, IsPlanked: true);

    public override Weathering WallWear => new(0.7f, 0.5f, 0, 0);

    /// <summary>
    /// The shade spans 2.82 to 2.98, so the pipe's end at 2.96 is buried in its neck. The bulb
    /// starts at 2.74 and shows 0.08 below the rim. The light in Lights is separate from the
    /// glowing mesh and sits lower and further out, at y 2.6 and z 0.7, so move both together.
    /// </summary>
    public override RoomProp WallLamp { get; } =
        new(
            "bulb",
            PropPlacement.Wall,
            new(0.4f, 0.4f, 0.5f),
            static builder =>
            {
                Walls.Mount(builder, 3, steel);
                builder.Keep(() => builder.Pipe([new(0, 3, 0), new(0, 3.12f, 0.28f), new(0, 2.96f, 0.42f)], 0.03f, 5));
                // Lathe profiles are (height, radius) pairs measured from the base point: here a
                // rim of radius 0.24 narrows to 0.06 at 0.16 above it.
                builder.Lathe(new(0, 2.82f, 0.42f), [(0, 0.24f), (0.05f, 0.2f), (0.16f, 0.06f)], 12);
                builder.Surface = Walls.Light(bulb);
                builder.Lathe(new(0, 2.74f, 0.42f), [(0, 0.03f), (0.05f, 0.075f), (0.13f, 0.03f)], 8);
            }
        )
        {
            IsSolid = false,
            Lights = [new(new(0, 2.6f, 0.7f), bulb, 1.05f, 8)],
        };

    /// <summary>
    /// Heights are negative because the origin is the ceiling. The cord ends at -1.7, just inside
    /// the shade's top at -2 + 0.34 = -1.66, which hides the joint; the bulb reaches 0.06 below the
    /// rim and the light hangs lower still, at -2.3.
    /// </summary>
    public override RoomProp HangingLamp { get; } =
        new(
            "shade",
            PropPlacement.Ceiling,
            new(0.9f, 2, 0.9f),
            static builder =>
            {
                builder.Surface = steel;
                builder.Pipe([Vector3.Zero, new(0, -1.7f, 0)], 0.015f, 5);
                builder.Surface = olive;
                builder.Lathe(new(0, -2, 0), [(0, 0.46f), (0.08f, 0.4f), (0.26f, 0.1f), (0.34f, 0.06f)], 16);
                builder.Surface = Walls.Light(bulb, 6);
                builder.Lathe(new(0, -2.06f, 0), [(0, 0.04f), (0.06f, 0.09f), (0.14f, 0.05f)], 8);
            }
        )
        {
            Lights = [new(new(0, -2.3f, 0), bulb, 1.5f, 10, 0.03f)],
        };

    public override RoomProp Portal { get; } =
        new(
            "barrack gate",
            PropPlacement.Wall,
            new(4, 3.6f, 0.6f),
            static builder =>
            {
                Walls.Gate(builder, 3.6f, 3, 3, plaster, olive, 0.4f, 0.7f);
                builder.Surface = steel;
                for (var side = -1; side <= 1; side += 2)
                {
                    // Steel has to be set again on each pass, since the first leaf leaves the
                    // builder on olive.
                    builder.Surface = steel;
                    // Each leaf spans 0.02 to 1.42 from the centre, which leaves a 0.04 slit
                    // between the two and fits inside the opening of 3. Its front is at z 0.1, so
                    // the olive panels, reaching 0.135, stand out from it. The last argument of
                    // Box names the faces to leave out.
                    builder.Box(new(side * 0.72f, 1.5f, 0.04f), new(1.4f, 2.96f, 0.12f), 0.02f, Sides.Hidden);
                    builder.Surface = olive;
                    builder.Box(new(side * 0.72f, 0.8f, 0.11f), new(1.1f, 1, 0.05f), 0.02f, Sides.Back);
                    builder.Box(new(side * 0.72f, 2.1f, 0.11f), new(1.1f, 1.1f, 0.05f), 0.02f, Sides.Back);
                }
            }
        );

    /// <summary>
    /// An iterator, so a prop is created only when the caller reaches it, and enumerating again
    /// makes new RoomProp objects for those constructed here.
    /// </summary>
    protected override IEnumerable<RoomProp> CreateProps()
    {
        yield return new("bunk", PropPlacement.Wall, new(2.1f, 2, 1), static builder => Bunk(builder, 0)) { MaxInRow = 3, Weight = 1.8f };
        // Lays the standing bunk on its side. The rotation comes first and turns height into
        // negative z and depth into y; the translation then centres the 1.9 length with 0.95 and
        // lifts the posts by 0.445, their 0.42 offset plus half their 0.05 thickness, so that they
        // rest on the floor. Seed 4 gives blanket folds different from those of the upright bunk.
        yield return new(
            "torn bunk",
            PropPlacement.Free,
            new(2.2f, 0.9f, 2),
            static builder => builder.At(Matrix4x4.CreateRotationX(-MathF.PI / 2) * Matrix4x4.CreateTranslation(0, 0.445f, 0.95f), () => Bunk(builder, 4))
        )
        {
            Weight = 0.6f,
        };
        yield return new(
            "lockers",
            PropPlacement.Wall,
            new(1.9f, 2, 0.55f),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                for (var i = 0; i < 4; i++)
                {
                    // Tints each locker by its index, so neighbours differ while the shared olive
                    // surface stays untouched.
                    builder.Surface = olive with { Albedo = olive.Albedo * (0.85f + 0.3f * Noise.Hash(i)) };
                    builder.Box(new(i * 0.46f - 0.69f, 1, -0.02f), new(0.45f, 2, 0.48f), 0.015f, Sides.Hidden);
                    builder.Surface = steel;
                    // The lambda captures the loop's single i, and Surface changes again right
                    // after the call. This works only while Detail runs its action before
                    // returning; a deferred call would see the final i and the wrong surface.
                    builder.Detail(
                        1,
                        () =>
                        {
                            for (var slit = 0; slit < 3; slit++)
                                builder.Box(new(i * 0.46f - 0.69f, 1.7f + slit * 0.07f, 0.225f), new(0.24f, 0.02f, 0.02f), 0.004f, Sides.Back);
                            builder.Box(new(i * 0.46f - 0.54f, 1, 0.235f), new(0.03f, 0.14f, 0.04f), 0.008f);
                        }
                    );
                }
                builder.Surface = dark;
                // The door box is shifted by half its 0.42 width, so the -70 degree turn pivots on
                // its edge rather than its middle. That edge is at x 0.45, beside the fourth
                // locker, whose body starts at 0.69 - 0.225 = 0.465, so that door stands ajar.
                builder.At(new(0.22f + 0.23f, 1, 0.21f), -70, () => builder.Box(new(0.21f, 0, 0), new(0.42f, 1.9f, 0.03f), 0.008f));
            }
        )
        {
            MaxInRow = 2,
        };
        yield return new(
            "mess table",
            PropPlacement.Centre,
            new(3.4f, 0.9f, 2.4f),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = board;
                // Planks 0.22 wide at a pitch of 0.24 leave gaps of 0.02. Their top is at 0.8 +
                // 0.03 = 0.83, the height at which the tableware and the candle below are placed.
                for (var i = 0; i < 4; i++)
                    builder.Box(new(0, 0.8f, i * 0.24f - 0.36f), new(3.2f, 0.06f, 0.22f), 0.012f);
                // The sign also shifts each bench 0.1 along x, in opposite directions, so the two
                // do not line up exactly.
                for (var bench = -1; bench <= 1; bench += 2)
                    builder.Box(new(bench * 0.1f, 0.46f, bench * 0.95f), new(3, 0.06f, 0.32f), 0.012f);
                builder.Surface = dark;
                for (var end = -1; end <= 1; end += 2)
                {
                    builder.Box(new(end * 1.2f, 0.4f, 0), new(0.1f, 0.8f, 0.7f), 0.015f, Sides.Bottom);
                    builder.Box(new(end * 1.2f, 0.22f, 0.95f), new(0.08f, 0.44f, 0.3f), 0.012f, Sides.Bottom);
                    builder.Box(new(end * 1.2f, 0.22f, -0.95f), new(0.08f, 0.44f, 0.3f), 0.012f, Sides.Bottom);
                }
                // The remainder binds before the product, so odd items jump to the other side of
                // the table: the cylinders alternate between z 0.2 and -0.25. The first three
                // cylinders use detail level 0, the rest and the dishes level 1.
                for (var i = 0; i < 5; i++)
                {
                    builder.Surface = steel;
                    builder.Detail(i > 2 ? 1 : 0, () => builder.Cylinder(new(i * 0.62f - 1.25f, 0.83f, 0.2f - i % 2 * 0.45f), 0.045f, 0.12f, 8));
                    builder.Surface = pillow;
                    builder.Detail(1, () => builder.Lathe(new(i * 0.62f - 1, 0.83f, 0.22f - i % 2 * 0.4f), [(0, 0.07f), (0.02f, 0.12f)], 10));
                }
                builder.Surface = Walls.Light(bulb, 4);
                builder.Cylinder(new(0.1f, 0.83f, 0), 0.05f, 0.2f, 8);
            }
        )
        {
            Lights = [new(new(0.1f, 1.3f, 0), bulb, 0.7f, 5, 0.15f)],
        };
        yield return new(
            "stove",
            PropPlacement.Wall,
            new(1, 2, 1),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = steel;
                // The body starts 0.1 above the floor; the three splayed legs below reach up to
                // 0.14 and so overlap it.
                builder.Lathe(Vector3.Zero, [(0.1f, 0.3f), (0.2f, 0.38f), (0.9f, 0.36f), (1, 0.4f), (1.06f, 0.34f)], 14);
                for (var i = 0; i < 3; i++)
                    builder.Beam(Angles.Direction(i * 120) * 0.25f + Vector3.UnitY * 0.14f, Angles.Direction(i * 120) * 0.34f, 0.05f, 0.05f);
                // Starts at 1.05, just under the stove's top of 1.06, so no gap shows, then bends
                // back to z -0.5, the rear edge of the 1 deep footprint.
                builder.Pipe([new(0, 1.05f, -0.1f), new(0, 3, -0.1f), new(0, 3.2f, -0.5f)], 0.08f, 8);
                builder.Surface = Walls.Light(Colour.Hex(0xFF7A28), 5);
                builder.Box(new(0, 0.45f, 0.36f), new(0.22f, 0.12f, 0.03f), 0.01f);
            }
        )
        {
            Weight = 0.7f,
            Lights = [new(new(0, 0.5f, 0.9f), Colour.Hex(0xFF7A28), 0.8f, 5, 0.2f)],
        };
        yield return new(
            "field crates",
            PropPlacement.Free,
            new(1.7f, 1.1f, 1.2f),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                // Integer arithmetic places the crates: i % 2 picks the left or right column and i
                // / 3 is 1 only for the last. Crate 3 therefore lands at x 0.37, y 0.73, on top of
                // crate 1, whose upper face is at 0.47.
                for (var i = 0; i < 4; i++)
                    builder.At(
                        new(i % 2 * 0.74f - 0.37f, 0.24f + i / 3 * 0.49f, i == 2 ? 0.06f : 0),
                        Noise.Hash(i) * 10 - 5,
                        () =>
                        {
                            builder.Surface = olive;
                            builder.Box(Vector3.Zero, new(i == 2 ? 0.01f : 0.7f, 0.46f, 1), 0.015f);
                            builder.Surface = steel;
                            builder.Detail(1, () => builder.Box(new(0, 0.1f, 0.5f), new(0.16f, 0.12f, 0.03f), 0.01f));
                            builder.Surface = pillow;
                            builder.Detail(1, () => builder.Box(new(0, -0.08f, 0.502f), new(0.4f, 0.06f, 0.008f), 0, Sides.Back));
                        }
                    );
            }
        );
        yield return new(
            "footlocker",
            PropPlacement.Free,
            new(1.1f, 0.6f, 0.7f),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = olive;
                builder.Box(new(0, 0.22f, 0), new(1, 0.44f, 0.55f), 0.02f, Sides.Bottom);
                // The lid box lies in front of its own origin, so rotating first swings it up
                // about its back edge. The translation then puts that hinge at the top rear of the
                // body, at y 0.46 and z -0.27. Swapping the two matrices would swing the lid round
                // the room origin instead.
                builder.At(
                    Matrix4x4.CreateRotationX(-1.2f) * Matrix4x4.CreateTranslation(0, 0.46f, -0.27f),
                    () => builder.Box(new(0, 0.04f, 0.27f), new(1.02f, 0.08f, 0.56f), 0.02f)
                );
                builder.Surface = canvas;
                // Cloth spilling over the edges. The sag begins where x is 0.42 from the middle,
                // about 0.48 in space and just inside the body's half width of 0.5. At x = 1 the
                // cloth reaches 0.575 and has dropped by 0.5 * 0.08 = 0.04.
                builder.Patch(
                    7,
                    6,
                    static (x, z) =>
                        new(
                            (x - 0.5f) * 1.15f,
                            0.42f + 0.16f * Noise.Value(x * 4, z * 3, 4) - 0.5f * MathF.Max(0, MathF.Abs(x - 0.5f) - 0.42f),
                            (z - 0.4f) * 0.6f
                        )
                );
            }
        )
        {
            Weight = 0.7f,
        };
        yield return StorageProps.Papers;
        yield return StorageProps.Rubble(plaster);
        foreach (var fixture in Remains.Soldiers)
            yield return fixture;
    }

    /// <summary>
    /// Draws one wall section: plaster above 1.5, olive boarding below it, and a decoration chosen
    /// by variant. Variants other than 1 and 2, and bays no wider than 3, stay plain.
    /// </summary>
    protected override void BuildBay(ModelBuilder builder, float width, float height, int variant)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        Walls.Plain(builder, width, 1.5f, height, plaster);
        builder.Surface = olive;
        // Rounds to whole boards and then stretches them to fill the width: 4 gives 10 boards at a
        // pitch of 0.4. Max keeps one board where a very narrow bay would round to none.
        var boards = Math.Max(1, (int)MathF.Round(width / 0.4f));
        // Only the front face is kept, at z 0.08. It stays outside Detail so the lower wall has a
        // surface without the boards, and it shows through their 0.02 gaps, as they stand out to
        // 0.115.
        builder.Box(new(0, 0.75f, -0.02f), new(width, 1.5f, 0.2f), 0, Sides.All & ~Sides.Front);
        builder.Detail(
            1,
            () =>
            {
                for (var i = 0; i < boards; i++)
                    builder.Box(
                        new((i + 0.5f) * width / boards - width / 2, 0.78f, 0.09f),
                        new(width / boards - 0.02f, 1.42f, 0.05f),
                        0.012f,
                        Sides.Back | Sides.Bottom | Sides.Top
                    );
            }
        );
        // The two bands cover the board ends, at 1.49 and 0.07, which is why the boards are drawn
        // without top and bottom faces.
        Walls.Band(builder, width, 1.48f, 0.1f, 0.12f, dark, 0.02f);
        Walls.Band(builder, width, 0, 0.14f, 0.12f, dark, 0.02f);
        if (variant == 1 && width > 3)
        {
            // A barred window with boards nailed over it.
            builder.Surface = new(Colour.Hex(0x0C1016), 0.3f);
            builder.Box(new(0, 2.7f, 0.04f), new(1.3f, 1.1f, 0.06f), 0, Sides.Back);
            builder.Surface = dark;
            builder.Box(new(0, 2.12f, 0.1f), new(1.6f, 0.12f, 0.2f), 0.02f, Sides.Back);
            builder.Box(new(0, 3.28f, 0.08f), new(1.5f, 0.12f, 0.12f), 0.02f, Sides.Back);
            builder.Surface = board;
            // Each board tilts about its own centre before being raised to 2.4, 2.72 or 3.04, so
            // the tilt does not shift it sideways.
            for (var i = 0; i < 3; i++)
                builder.At(
                    Matrix4x4.CreateRotationZ(Noise.Hash(i + 2) * 0.3f - 0.15f) * Matrix4x4.CreateTranslation(0, 2.4f + i * 0.32f, 0.13f),
                    () => builder.Box(Vector3.Zero, new(1.6f, 0.17f, 0.035f), 0.01f)
                );
        }
        else if (variant == 2 && width > 3)
        {
            builder.Surface = olive;
            builder.Box(new(0, 2.6f, 0.06f), new(0.9f, 1.2f, 0.015f), 0, Sides.Back);
            // The tower.
            builder.Surface = gilt;
            // The outline is mirrored about x 0 and runs clockwise as seen from the front, the
            // same winding as the basement's plates; keep it when editing. The depths 0.08 and
            // 0.06 straddle the cloth's front at 0.0675, so the emblem sits in the cloth without a
            // gap.
            builder.Plate(
                [
                    new(-0.2f, 2.2f),
                    new(-0.14f, 2.72f),
                    new(-0.22f, 2.78f),
                    new(-0.22f, 3),
                    new(-0.11f, 3),
                    new(-0.11f, 2.89f),
                    new(-0.055f, 2.89f),
                    new(-0.055f, 3),
                    new(0.055f, 3),
                    new(0.055f, 2.89f),
                    new(0.11f, 2.89f),
                    new(0.11f, 3),
                    new(0.22f, 3),
                    new(0.22f, 2.78f),
                    new(0.14f, 2.72f),
                    new(0.2f, 2.2f),
                ],
                0.08f,
                0.06f
            );
        }
    }

    /// <summary>
    /// Top and bottom faces are left out because the post fills the full height. The braces climb
    /// from 1 below the top to 0.1 below it, spreading to 0.75 on each side.
    /// </summary>
    protected override void BuildPillar(ModelBuilder builder, float height)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        builder.Surface = dark;
        builder.Box(new(0, height / 2, 0.08f), new(0.34f, height, 0.34f), 0.03f, Sides.Top | Sides.Bottom);
        for (var side = -1; side <= 1; side += 2)
            builder.Detail(1, () => builder.Beam(new(side * 0.1f, height - 1, 0.1f), new(side * 0.75f, height - 0.1f, 0.1f), 0.14f, 0.14f));
    }

    protected override void BuildGate(ModelBuilder builder, float width, float opening, float height, bool isOnPath)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        // A gate on the path gets the same olive as the portal, and others get dark wood, so the
        // colour tells the player which way leads on.
        Walls.Gate(builder, width, opening, height, plaster, isOnPath ? olive : dark, 0.36f, 0.6f);
    }

    protected override void BuildCeilingPanel(ModelBuilder builder, float width, float depth, int variant)
    {
        Walls.Slab(builder, width, depth, dark);
        builder.Surface = board;
        // Centred on the panel's edge at depth / 2, so half of its 0.24 thickness lies beyond the
        // panel. It hangs 0.28 down, deeper than the 0.12 joist, which runs into it.
        builder.Box(new(0, -0.14f, depth / 2), new(width, 0.28f, 0.24f), 0.03f, Sides.Top | Sides.Left | Sides.Right);
        builder.Surface = dark;
        builder.Box(new(variant == 0 ? 0 : width / 4, -0.06f, 0), new(0.16f, 0.12f, depth), 0.02f, Sides.Top | Sides.Front | Sides.Back);
    }

    /// <summary>
    /// Builds a two-level bunk standing on y 0, centred on x and z. The seed affects only the
    /// blankets. The torn bunk reuses this under a rotation, so changes to the post offsets or
    /// height must be matched in its matrix.
    /// </summary>
    private static void Bunk(ModelBuilder builder, int seed)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        builder.Surface = steel;
        for (var x = -1; x <= 1; x += 2)
        for (var z = -1; z <= 1; z += 2)
            builder.Box(new(x * 0.98f, 0.95f, z * 0.42f), new(0.05f, 1.9f, 0.05f), 0.01f, Sides.Bottom);
        for (var level = 0; level < 2; level++)
        {
            // The levels come out at 0.45 and 1.4; the rails, mattress, pillow and blanket are all
            // placed relative to this.
            var y = 0.45f + level * 0.95f;
            builder.Surface = steel;
            builder.Box(new(0, y, 0.42f), new(1.95f, 0.06f, 0.04f), 0.01f);
            builder.Box(new(0, y, -0.42f), new(1.95f, 0.06f, 0.04f), 0.01f);
            builder.Surface = canvas;
            builder.Box(new(0, y + 0.08f, 0), new(1.9f, 0.15f, 0.8f), 0.05f);
            builder.Surface = pillow;
            builder.Box(new(0.72f, y + 0.2f, 0), new(0.36f, 0.12f, 0.56f), 0.05f, Sides.Bottom);
            builder.Surface = blanket;
            // Offsets the noise so no two blankets match: seeds 0 and 4 yield 0 and 3, then 4 and
            // 7.
            var shift = seed + level * 3;
            // The blanket ends at x 0.4, short of the pillow, which starts at 0.54. Past z 0.85 it
            // folds down over the front: the drop begins at zero, so there is no step, and reaches
            // at least 0.15 * 1.6 = 0.24 at the edge if the noise is not negative. It is two-sided
            // because the hanging part can be seen from behind.
            builder.Patch(
                9,
                9,
                (x, z) =>
                    new(
                        -0.95f + x * 1.35f,
                        y + 0.17f + 0.05f * Noise.Value(x * 5, z * 4 + shift, 8) - (z > 0.85f ? (z - 0.85f) * (1.6f + Noise.Value(x * 3, shift, 4)) : 0),
                        -0.42f + z * 0.9f
                    ),
                isTwoSided: true
            );
        }
    }
}
