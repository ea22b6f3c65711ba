/*
 * Supplies the look of one floor as a Theme: light and surface values, lamps, a portal, props, and
 * builders for wall bays, pillars, gates and ceiling panels. A RoomProp pairs a placement and a
 * size with a static delegate that emits shapes into a ModelBuilder, while the Build methods emit
 * pieces sized by their arguments. The builder carries state, so Surface and IsJointed must be set
 * before the shapes they apply to and hold until set again. Y points up; wall pieces start at y 0
 * and face +Z, and ceiling pieces hang below y 0.
 */
namespace GreyBastion.Art;

/// <summary>Floor 1, the gatehouse: grey stone, iron gates, sandbags and lanterns.</summary>
internal sealed class GatehouseTheme : Theme
{
    /// <summary>
    /// The prop delegates are static lambdas, which cannot capture an instance, so the surfaces
    /// they assign have to be static fields.
    /// </summary>
    private static readonly Surface stone = new(Colour.Hex(0x6E6F74), 0.85f),
        dark = new(Colour.Hex(0x45474D), 0.85f),
        pale = new(Colour.Hex(0x85858A), 0.8f),
        iron = new(Colour.Hex(0x2B2D33), 0.45f, 0.8f),
        wood = new(Colour.Hex(0x5B4330), 0.85f),
        plank = new(Colour.Hex(0x6E5238), 0.85f),
        sack = new(Colour.Hex(0x8B7A5A), 0.95f),
        red = new(Colour.Hex(0x7A1A18), 0.9f),
        flame = new(Colour.Hex(0xFFB45A), 0.5f, 0, 5);

    /// <summary>
    /// Shared by the guide colour and the lights of both lamps and the brazier, so a change here
    /// retints them together.
    /// </summary>
    private static readonly Colour warm = Colour.Hex(0xFFA54A);

    public override Mood Mood { get; } =
        new()
        {
            KeyFrom = new(0.35f, 1, -0.3f),
            Key = Colour.Hex(0x8FA6D8),
            KeyStrength = 0.4f,
            Sky = Colour.Hex(0x47546E),
            Ground = Colour.Hex(0x2A2624),
            FillStrength = 0.64f,
            Fog = Colour.Hex(0x1A2029),
            FogDensity = 0.8f,
            Rim = Colour.Hex(0x7FA0D8),
        };

    public override Colour GuideColour => warm;

    public override bool HasHinges => true;

    /// <summary>
    /// Lies between the half-widths that BuildPillar draws, 0.4 for the shaft and 0.5 for the foot
    /// and head, so keep it in step with that method.
    /// </summary>
    public override float PillarRadius => 0.45f;

    public override ShutterKind Shutter => ShutterKind.Bars;

    public override Surface Floor { get; } = new(Colour.Hex(0x5E5D5F), 0.75f);

    public override Weathering FloorWear => new(0.75f, 0.3f, 0.35f, 1.6f);

    public override RoomProp WallLamp { get; } =
        new(
            "lantern",
            PropPlacement.Wall,
            new(0.4f, 0.7f, 0.5f),
            static builder =>
            {
                builder.Surface = iron;
                builder.Beam(new(0, 2.95f, -0.1f), new(0, 2.95f, 0.55f), 0.06f, 0.1f);
                builder.Box(new(0, 2.85f, -0.03f), new(0.16f, 0.5f, 0.15f));
                builder.Box(new(0, 2.88f, 0.42f), new(0.26f, 0.05f, 0.26f));
                builder.Box(new(0, 2.48f, 0.42f), new(0.24f, 0.05f, 0.24f));
                // The flame spans y 2.52 to 2.84 and so fits between the iron plates, whose inner
                // faces are at 2.505 and 2.855. Moving a plate means resizing the flame.
                builder.Surface = flame;
                builder.Box(new(0, 2.68f, 0.42f), new(0.17f, 0.32f, 0.17f), 0.03f);
            }
        )
        {
            IsSolid = false,
            Lights = [new(new(0, 2.6f, 0.75f), warm, 1.25f, 9, 0.12f)],
        };

    public override RoomProp HangingLamp { get; } =
        new(
            "chandelier",
            PropPlacement.Ceiling,
            new(1.6f, 1.5f, 1.6f),
            static builder =>
            {
                builder.Surface = iron;
                builder.Pipe([new(0, 0, 0), new(0, -1.2f, 0)], 0.025f, 5);
                // Eight beams join points 45 degrees apart on a circle of radius 0.75, and the
                // last runs from 315 to 360 degrees to close the ring. Even steps also get a stay
                // up to the stem at y -0.8, which puts stays at 0, 90, 180 and 270 degrees, the
                // same corners where the flames stand.
                for (var i = 0; i < 8; i++)
                {
                    var (a, b) = (Angles.Direction(i * 45) * 0.75f, Angles.Direction(i * 45 + 45) * 0.75f);
                    builder.Beam(a - Vector3.UnitY * 1.35f, b - Vector3.UnitY * 1.35f, 0.07f, 0.09f);
                    if (i % 2 == 0)
                        builder.Beam(a - Vector3.UnitY * 1.35f, new(0, -0.8f, 0), 0.03f, 0.03f);
                }
                builder.Surface = flame;
                for (var i = 0; i < 4; i++)
                    builder.Cylinder(Angles.Direction(i * 90) * 0.75f - Vector3.UnitY * 1.3f, 0.05f, 0.16f, 6);
            }
        )
        {
            Lights = [new(new(0, -1.5f, 0), warm, 1.5f, 10, 0.08f)],
        };

    public override RoomProp Portal { get; } =
        new(
            "portcullis",
            PropPlacement.Wall,
            new(4, 3.8f, 0.7f),
            static builder =>
            {
                builder.Surface = pale;
                builder.Box(new(-1.75f, 1.8f, 0.25f), new(0.5f, 3.6f, 0.7f), 0.05f, Sides.Hidden);
                builder.Box(new(1.75f, 1.8f, 0.25f), new(0.5f, 3.6f, 0.7f), 0.05f, Sides.Hidden);
                builder.Box(new(0, 3.7f, 0.25f), new(4.2f, 0.5f, 0.75f), 0.05f, Sides.Back);
                builder.Surface = new(Colour.Hex(0x08090B), 0.9f);
                builder.Box(new(0, 1.75f, 0.02f), new(3, 3.5f, 0.04f), 0, Sides.Hidden);
                builder.Surface = iron;
                // Seven bars run from x -1.32 to 1.32 in steps of 0.44, inside the 3 wide opening
                // between the posts. Their backs are at z 0.16, clear of the near-black panel that
                // ends at z 0.04, so the gate shows dark depth behind it.
                for (var i = 0; i < 7; i++)
                    builder.Box(new(i * 0.44f - 1.32f, 1.75f, 0.2f), new(0.08f, 3.4f, 0.08f), 0.01f, Sides.Bottom);
                for (var i = 0; i < 4; i++)
                    builder.Box(new(0, 0.5f + i * 0.9f, 0.24f), new(3, 0.1f, 0.05f), 0.01f);
            }
        );

    /// <summary>
    /// Runs lazily as an iterator, so each enumeration makes new objects for the props constructed
    /// here.
    /// </summary>
    protected override IEnumerable<RoomProp> CreateProps()
    {
        yield return new(
            "sandbags",
            PropPlacement.Free,
            new(2.6f, 1.05f, 0.8f),
            static builder =>
            {
                builder.Surface = sack;
                // Even rows hold five bags and odd rows four, shifted by half a bag so that joints
                // are staggered: row 0 sits at x -1 to 1 and row 1 at -0.75 to 0.75. Bags are 0.54
                // wide at a spacing of 0.5 and 0.27 high at a spacing of 0.24, so neighbours
                // overlap and leave no gaps. The noise seed differs for each bag because i stays
                // below 7.
                for (var row = 0; row < 4; row++)
                for (var i = 0; i < 5 - row % 2; i++)
                    builder.Box(
                        new((i - 2 + row % 2 * 0.5f) * 0.5f, 0.13f + row * 0.24f, Noise.Hash(row * 7 + i) * 0.08f - 0.04f),
                        new(0.54f, 0.27f, 0.62f - row * 0.05f),
                        0.1f,
                        row == 0 ? Sides.Bottom : Sides.None
                    );
            }
        );
        yield return new(
            "brazier",
            PropPlacement.Centre,
            new(2.4f, 2, 2.4f),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.IsJointed = true;
                builder.Surface = pale;
                builder.Lathe(Vector3.Zero, [(0, 1.15f), (0.25f, 1.15f)], 8);
                builder.Lathe(Vector3.Zero, [(0.25f, 0.85f), (0.5f, 0.85f)], 8);
                // Cleared here so that only the two stone steps are built as jointed, not the
                // ironwork and coals.
                builder.IsJointed = false;
                builder.Surface = iron;
                for (var i = 0; i < 4; i++)
                    builder.Beam(
                        Angles.Direction(45 + i * 90) * 0.7f + Vector3.UnitY * 0.5f,
                        Angles.Direction(45 + i * 90) * 0.5f + Vector3.UnitY * 1.3f,
                        0.09f,
                        0.09f
                    );
                // Profile points are (height, radius) pairs. The first four climb the outside of
                // the bowl to the rim at 1.5, and the last two turn inwards and down to 1.25,
                // giving the rim its thickness and the bowl an inner wall.
                builder.Lathe(Vector3.Zero, [(1, 0.3f), (1.15f, 0.62f), (1.45f, 0.8f), (1.5f, 0.84f), (1.5f, 0.74f), (1.25f, 0.55f)], 16);
                builder.Surface = new(Colour.Hex(0xFF7A24), 0.7f, 0, 5);
                // The first four coals go in at detail level 0 and the rest at level 1. The lambda
                // captures i itself, which a for loop shares between its passes, so Detail has to
                // run it before i advances.
                for (var i = 0; i < 8; i++)
                    builder.Detail(
                        i > 3 ? 1 : 0,
                        () => builder.Rock(Angles.Direction(i * 45) * (0.18f + 0.3f * Noise.Hash(i)) + Vector3.UnitY * 1.38f, new(0.26f), i, 5)
                    );
                builder.Fire(new(0, 1.35f, 0), 1.1f);
            }
        )
        {
            Lights = [new(new(0, 2.3f, 0), warm, 2.4f, 11, 0.16f)],
        };
        yield return new(
            "stakes",
            PropPlacement.Free,
            new(2.8f, 1.3f, 1.3f),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = wood;
                builder.Beam(new(-1.35f, 0.62f, 0), new(1.35f, 0.62f, 0), 0.2f, 0.2f, 0.03f);
                builder.Surface = plank;
                for (var i = 0; i < 8; i++)
                {
                    // Stakes alternate sides: i = 0 gives side -1, with its foot at z 0.5 and its
                    // head at z -0.45, and i = 1 mirrors that. Both kinds cross z 0 at about y
                    // 0.56, inside the rail that spans y 0.52 to 0.72, so they look driven through
                    // it.
                    var (x, side) = (i * 0.34f - 1.2f, i % 2 * 2 - 1);
                    builder.Beam(new(x, 0.02f, side * -0.5f), new(x, 1.05f, side * 0.45f), 0.1f, 0.1f, 0.02f);
                    builder.Surface = iron;
                    builder.Detail(1, () => builder.Beam(new(x, 1.05f, side * 0.45f), new(x, 1.26f, side * 0.64f), 0.05f, 0.05f, 0.02f));
                    // Restores the surface that the next stake's shaft relies on, since the tip
                    // has just switched it to iron.
                    builder.Surface = plank;
                }
            }
        )
        {
            Weight = 1.2f,
        };
        yield return StorageProps.Drums(wood, plank);
        yield return new(
            "cart",
            PropPlacement.Free,
            new(1.7f, 1.3f, 2.6f),
            static builder =>
            {
                builder.Surface = wood;
                builder.Box(new(0, 0.75f, 0), new(1.3f, 0.1f, 2.2f));
                builder.Box(new(-0.65f, 1, 0), new(0.07f, 0.45f, 2.2f));
                builder.Box(new(0.65f, 1, 0), new(0.07f, 0.45f, 2.2f));
                builder.Surface = plank;
                builder.Box(new(0, 1, -1.08f), new(1.3f, 0.4f, 0.07f));
                builder.Beam(new(-0.5f, 0.7f, 1), new(-0.45f, 0.1f, 2), 0.08f, 0.08f);
                builder.Beam(new(0.5f, 0.7f, 1), new(0.45f, 0.1f, 2), 0.08f, 0.08f);
                // A lathe turns about Y, so the wheel is first rotated to lie along X and then
                // moved into place. The order matters: translating first would swing the right
                // wheel's centre from (0.8, 0.5) to (-0.5, 0.8). The centre height equals the tyre
                // radius of 0.5, so the wheel touches the floor.
                for (var side = -1; side <= 1; side += 2)
                    builder.At(
                        Matrix4x4.CreateRotationZ(MathF.PI / 2) * Matrix4x4.CreateTranslation(side * 0.8f, 0.5f, -0.2f),
                        () =>
                        {
                            builder.Surface = iron;
                            builder.Lathe(Vector3.Zero, [(-0.045f, 0.5f), (0.045f, 0.5f)], 20);
                            builder.Surface = plank;
                            builder.Lathe(Vector3.Zero, [(-0.055f, 0.43f), (0.055f, 0.43f)], 20);
                            builder.Surface = iron;
                            builder.Lathe(Vector3.Zero, [(-0.1f, 0.09f), (0.1f, 0.09f)], 8);
                        }
                    );
            }
        )
        {
            Weight = 0.5f,
        };
        yield return new(
            "rack",
            PropPlacement.Wall,
            new(1.8f, 1.9f, 0.5f),
            static builder =>
            {
                builder.Surface = wood;
                builder.Box(new(-0.85f, 0.95f, 0), new(0.1f, 1.9f, 0.4f), 0.02f, Sides.Bottom);
                builder.Box(new(0.85f, 0.95f, 0), new(0.1f, 1.9f, 0.4f), 0.02f, Sides.Bottom);
                builder.Box(new(0, 1.5f, -0.1f), new(1.8f, 0.1f, 0.1f));
                builder.Box(new(0, 0.4f, 0), new(1.8f, 0.1f, 0.35f));
                builder.Surface = iron;
                // Shafts start on top of the lower shelf at y 0.45 and lean back from z 0.1 to
                // -0.1 to meet the upper rail. Odd ones end at y 2.1 and even ones at 1.8.
                for (var i = 0; i < 5; i++)
                    builder.Beam(new(i * 0.32f - 0.64f, 0.45f, 0.1f), new(i * 0.32f - 0.62f, 1.8f + i % 2 * 0.3f, -0.1f), 0.04f, 0.04f);
            }
        );
        yield return StorageProps.Rubble(stone);
        foreach (var fixture in Remains.All)
            yield return fixture;
    }

    protected override void BuildBay(ModelBuilder builder, float width, float height, int variant)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        builder.IsJointed = true;
        builder.Surface = dark;
        builder.Box(new(0, 0.45f, 0), new(width, 0.9f, 0.5f), 0.05f, Sides.Hidden | Sides.Left | Sides.Right);
        builder.Surface = stone;
        // The last argument names faces to leave out, so only the front of this slab is drawn, at
        // z 0.05. Anything fixed to the wall has to lie in front of that.
        builder.Box(new(0, height / 2, -0.1f), new(width, height, 0.3f), 0, Sides.All & ~Sides.Front);
        builder.Surface = pale;
        builder.Box(new(0, height - 0.35f, 0), new(width, 0.4f, 0.44f), 0.06f, Sides.Back | Sides.Left | Sides.Right);
        builder.IsJointed = false;
        // Decoration needs a bay wider than 3; narrower bays and other variants stay plain.
        if (variant == 2 && width > 3)
        {
            // An arrow slit with moonlight behind it.
            builder.Surface = dark;
            builder.Box(new(0, 2.6f, 0.06f), new(0.8f, 1.8f, 0.1f), 0.05f, Sides.Back);
            builder.Surface = new(Colour.Hex(0x4A70C0), 0.3f, 0, 0.8f);
            // Spans z 0.11 to 0.12, resting exactly on the front of the dark frame, so the glowing
            // strip is not buried in it.
            builder.Box(new(0, 2.6f, 0.115f), new(0.13f, 1.4f, 0.01f), 0, Sides.Back);
        }
        else if (variant == 1 && width > 3)
        {
            builder.Surface = red;
            // The cloth narrows from 1.3 at the top to 1.17 at the hem. Past y 0.9 the sides are
            // lifted by up to 0.25, which leaves a point in the middle: at height 4.5 the centre
            // ends at 1.1 and the corners at 1.35. The ripple keeps z between 0.08 and 0.16, clear
            // of the wall face at 0.05.
            builder.Patch(
                4,
                8,
                (x, y) =>
                    new(
                        (x - 0.5f) * 1.3f * (1 - 0.1f * y),
                        height - 1 - y * 2.4f + (y > 0.9f ? MathF.Abs(x - 0.5f) * 0.5f : 0),
                        0.12f + 0.04f * MathF.Sin(x * 12 + y * 2)
                    ),
                true
            );
        }
    }

    protected override void BuildPillar(ModelBuilder builder, float height)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        builder.IsJointed = true;
        builder.Surface = stone;
        builder.Box(new(0, height / 2, 0.1f), new(0.8f, height, 0.8f), 0.06f, Sides.Top | Sides.Bottom);
        builder.Surface = dark;
        builder.Box(new(0, 0.55f, 0.1f), new(1, 1.1f, 1), 0.08f, Sides.Bottom);
        builder.Box(new(0, height - 0.4f, 0.1f), new(1, 0.5f, 1), 0.08f, Sides.Top);
    }

    protected override void BuildGate(ModelBuilder builder, float width, float opening, float height, bool isOnPath)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        builder.IsJointed = true;
        builder.Surface = stone;
        // Fills the wall above the opening, so height must exceed opening. With height 4.5 and
        // opening 3 it is 1.5 tall, centred at 3.75.
        builder.Box(new(0, (height + opening) / 2, -0.1f), new(width, height - opening, 0.3f), 0, Sides.All & ~Sides.Front);
        builder.Surface = isOnPath ? pale : dark;
        // Posts reach 0.45 into the gate and 0.15 beyond it on each side, so a width of 4 leaves
        // 3.1 clear.
        for (var side = -1; side <= 1; side += 2)
            builder.Box(new(side * (width / 2 - 0.15f), opening / 2, 0), new(0.6f, opening, 0.9f), 0.06f, Sides.Bottom);
        builder.Box(new(0, opening + 0.15f, 0), new(width + 0.4f, 0.5f, 0.9f), 0.06f);
        // The keystone hangs to 0.15 below the opening height, lower than the lintel's 0.1, and so
        // sets the real headroom.
        builder.Box(new(0, opening + 0.25f, 0.05f), new(0.6f, 0.8f, 1), 0.06f);
    }

    protected override void BuildCeilingPanel(ModelBuilder builder, float width, float depth, int variant)
    {
        builder.Surface = new(Colour.Hex(0x33322F), 0.9f);
        // The underside is at y 0 and is the only face drawn, as the slab is seen from below.
        builder.Box(new(0, 0.1f, 0), new(width, 0.2f, depth), 0, Sides.All & ~Sides.Bottom);
        builder.Surface = wood;
        builder.Box(new(0, -0.2f, 0), new(0.35f, 0.4f, depth), 0.03f, Sides.Top | Sides.Front | Sides.Back);
        // Centred on the panel's +Z edge, so half of this cross beam reaches 0.125 past the given
        // depth.
        builder.Box(new(0, -0.1f, depth / 2), new(width, 0.2f, 0.25f), 0.03f, Sides.Top | Sides.Left | Sides.Right);
    }
}
