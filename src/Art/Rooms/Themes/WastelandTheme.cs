/*
 * Supplies the look of an outdoor street theme: its light and wear settings, its furniture, and
 * the geometry of its walls, pillars and gates. The lamps and the portal are created with the
 * theme object, while CreateProps yields the remaining furniture one piece at a time. The props
 * modelled here carry a delegate that shapes them on a builder, and the Build overrides draw on
 * the builder they are handed. That builder keeps its current Surface until the next assignment,
 * so the order of statements decides what each shape is made of.
 */
namespace GreyBastion.Art;

/// <summary>The streets outside the tower: wrecked cars, ruined house fronts and green moonlight.</summary>
internal class WastelandTheme : Theme
{
    private static readonly Surface asphalt = new(Colour.Hex(0x55585A), 0.85f),
        brick = new(Colour.Hex(0x8A6454), 0.9f),
        plaster = new(Colour.Hex(0x908E80), 0.95f),
        kerb = new(Colour.Hex(0x888A8A), 0.85f),
        rust = new(Colour.Hex(0x6A3822), 0.8f, 0.4f),
        steel = new(Colour.Hex(0x5E666A), 0.5f, 0.4f),
        black = new(Colour.Hex(0x0E1012), 0.6f),
        glass = new(Colour.Hex(0x344A50), 0.08f, 0.1f),
        weed = new(Colour.Hex(0x3A4A22), 0.95f),
        wood = new(Colour.Hex(0x74644E), 0.9f),
        yellow = new(Colour.Hex(0xB08A22), 0.7f);

    /// <summary>
    /// The street lamp's panel and light, the guide colour and the burning drum all take sodium, so
    /// they change together.
    /// </summary>
    private static readonly Colour moon = Colour.Hex(0xB0D8B0),
        sodium = Colour.Hex(0xFFA040),
        window = Colour.Hex(0xFFC880);

    /// <summary>
    /// Windows.Of mixes Key into its moonlight, so a new key colour also tints the view and the
    /// light of this theme's windows.
    /// </summary>
    public override Mood Mood { get; } =
        new()
        {
            KeyFrom = new(-0.6f, 1, -0.4f),
            Key = moon,
            KeyStrength = 0.8f,
            Sky = Colour.Hex(0x42584C),
            Ground = Colour.Hex(0x303A2E),
            FillStrength = 0.95f,
            Fog = Colour.Hex(0x202E26),
            FogDensity = 1.1f,
            Rim = Colour.Hex(0xB8E0B8),
            AmbientParticles = new(Colour.Hex(0xC8C8B0), 900, 0.03f, -0.25f),
        };

    public override Colour GuideColour => sodium;

    public override bool HasCeiling => false;

    public override Surface Floor => asphalt;

    public override FloorMaterial Ground => FloorMaterial.Earth;

    public override string Ambience => "Waste";

    public override Weathering FloorWear => new(0.8f, 0.2f, 0.55f);

    public override Weathering WallWear => new(0.85f, 0.5f, 0, 0.5f);

    public override RoomProp WallLamp { get; } =
        new(
            "street lamp",
            PropPlacement.Wall,
            new(0.6f, 4.6f, 1.6f),
            static builder =>
            {
                builder.Surface = steel;
                // The post rises at z 0.5 and then bends away from the wall, to carry the head at
                // z 1.6.
                builder.Pipe([new(0, 0, 0.5f), new(0, 4.2f, 0.5f), new(0, 4.6f, 0.9f), new(0, 4.6f, 1.5f)], 0.06f, 7);
                builder.Lathe(new(0, 0, 0.5f), [(0, 0.16f), (0.4f, 0.1f)], 8);
                builder.Box(new(0, 4.58f, 1.6f), new(0.26f, 0.1f, 0.5f), 0.03f);
                builder.Surface = Walls.Light(sodium, 6);
                // The glowing panel ends at 4.5 and the housing around it at 4.53, so the light
                // shows from below.
                builder.Box(new(0, 4.52f, 1.6f), new(0.18f, 0.04f, 0.38f), 0.01f);
            }
        )
        {
            // The collider covers the post alone, from the wall to z 0.6; the arm and head above
            // it have none.
            IsSolid = false,
            Colliders = [(new(0, 2.1f, 0.3f), new(0.24f, 4.2f, 0.6f))],
            Lights = [new(new(0, 4.1f, 1.6f), sodium, 1.5f, 11, 0.06f)],
        };

    public override RoomProp HangingLamp { get; } =
        new(
            "traffic light",
            PropPlacement.Ceiling,
            new(1, 2, 1),
            static builder =>
            {
                builder.Surface = black;
                // i * 2 - 1 gives -1 and 1, so one cable runs 9 out to each side and ends 0.4
                // above the mounting point, while the lights hang below it at negative y.
                for (var i = 0; i < 2; i++)
                    builder.Rope(new(0, -0.8f, 0), new((i * 2 - 1) * 9, 0.4f, 0), 0.6f, 0.018f, 5);
                builder.Surface = yellow;
                builder.Box(new(0, -1.4f, 0), new(0.36f, 1, 0.3f), 0.04f);
                for (var i = 0; i < 3; i++)
                {
                    // Only the top lens glows. The index is also the detail level, so the red lens
                    // is built at level 0 and the dark ones at 1 and 2.
                    builder.Surface = i == 0 ? Walls.Light(Colour.Hex(0xFF2A1A), 6) : black;
                    // One lens for the front and one for the back. At z 0.155 they stand 0.015
                    // proud of the housing, whose faces lie at 0.15.
                    for (var side = -1; side <= 1; side += 2)
                        builder.Detail(i, () => builder.Box(new(0, -1.1f - i * 0.3f, side * 0.155f), new(0.2f, 0.2f, 0.02f), 0.02f));
                }
            }
        )
        {
            Lights = [new(new(0, -1.2f, 0.6f), Colour.Hex(0xFF3A20), 0.9f, 8, 0.4f)],
        };

    public override RoomProp Portal { get; } =
        new(
            "barrier",
            PropPlacement.Wall,
            new(4.4f, 3.6f, 0.8f),
            static builder =>
            {
                Walls.Gate(builder, 4, 3.2f, 3.2f, plaster, kerb, 0.5f, 0.8f);
                // The ribs are as wide and as high as the opening of the gate, 3.2 by 3.2, so the
                // two calls must change together.
                Walls.Ribs(builder, 3.2f, 0, 3.2f, steel, 0.3f);
                builder.Surface = yellow;
                builder.Box(new(0, 1.2f, 0.16f), new(3, 0.24f, 0.04f), 0.01f, Sides.Back);
            }
        );

    /// <summary>
    /// As an iterator this runs only while it is enumerated, and a new enumeration constructs the
    /// props written out here again.
    /// </summary>
    protected override IEnumerable<RoomProp> CreateProps()
    {
        yield return new("bus", PropPlacement.Centre, new(3, 3, 8.4f), static builder => Vehicles.Bus(builder, new(Colour.Hex(0x7E2C22), 0.4f, 0.1f)))
        {
            // The bus is 3 wide, so x -2 puts the light half a unit outside its flank, where it
            // can reach the street.
            Lights = [new(new(-2, 1.8f, 1.6f), window, 0.8f, 6, 0.5f)],
        };
        yield return new("car", PropPlacement.Free, new(2, 1.5f, 4.3f), static builder => Vehicles.Car(builder, new(Colour.Hex(0x8A4A2C), 0.5f, 0.2f)))
        {
            Weight = 1.1f,
            Suits = static role => role is ChamberRole.Hall or ChamberRole.Arena,
        };
        yield return new("dark car", PropPlacement.Free, new(2, 1.5f, 4.3f), static builder => Vehicles.Car(builder, new(Colour.Hex(0x3C5A70), 0.35f, 0.2f)))
        {
            Weight = 0.8f,
            Suits = static role => role is ChamberRole.Hall or ChamberRole.Arena,
        };
        yield return new(
            "concrete block",
            PropPlacement.Free,
            new(2.4f, 0.9f, 0.7f),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = kerb;
                builder.Box(new(0, 0.2f, 0), new(2.3f, 0.4f, 0.6f), 0.06f, Sides.Bottom);
                // The foot ends at 0.4 and this upper part starts at 0.37, so they overlap and
                // leave no gap.
                builder.Box(new(0, 0.62f, 0), new(2.3f, 0.5f, 0.3f), 0.06f);
            }
        )
        {
            Weight = 1.1f,
        };
        yield return StorageProps.BurningDrum(rust, sodium);
        yield return new(
            "bin",
            PropPlacement.Wall,
            new(1.7f, 1.4f, 1),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = new(Colour.Hex(0x2A4634), 0.6f, 0.2f);
                builder.Box(new(0, 0.62f, 0), new(1.6f, 1, 0.85f), 0.05f);
                // The rotation is applied before the translation, so the lid turns about its rear
                // edge at z -0.4. The box lies almost wholly ahead of that hinge, and the angle
                // lifts its front edge by about 0.34, which leaves the bin open.
                builder.At(
                    Matrix4x4.CreateRotationX(-0.4f) * Matrix4x4.CreateTranslation(0, 1.15f, -0.4f),
                    () => builder.Box(new(0, 0, 0.42f), new(1.64f, 0.07f, 0.9f), 0.02f)
                );
                builder.Surface = black;
                // The bags are centred on the rim at 1.12, so their upper halves stick out under
                // the lid.
                for (var i = 0; i < 3; i++)
                    builder.Rock(new(i * 0.45f - 0.45f, 1.12f, 0.1f), new(0.5f, 0.35f, 0.5f), i, 7);
            }
        );
        yield return new(
            "weeds",
            PropPlacement.Floor,
            new(1, 0.4f, 1),
            static builder =>
            {
                builder.Surface = weed;
                // Foot and tip use the same hashes with different factors, so each blade leans
                // away from the middle: a hash of 0.9 puts the foot at 0.2 and the tip at 0.44.
                // Every third blade is built at level 0, the other eight at level 1. The delegate
                // reads the loop's shared i, so it has to run before the next step.
                for (var i = 0; i < 12; i++)
                    builder.Detail(
                        i % 3 == 0 ? 0 : 1,
                        () =>
                            builder.Beam(
                                new((Noise.Hash(i) - 0.5f) * 0.5f, 0, (Noise.Hash(i + 9) - 0.5f) * 0.5f),
                                new((Noise.Hash(i) - 0.5f) * 1.1f, 0.2f + 0.3f * Noise.Hash(i + 5), (Noise.Hash(i + 9) - 0.5f) * 1.1f),
                                0.03f,
                                0.008f,
                                0
                            )
                    );
            }
        )
        {
            Weight = 2,
        };
        yield return StorageProps.Papers;
        yield return StorageProps.Pallet;
        yield return StorageProps.Rubble(brick);
        foreach (var fixture in Remains.All)
            yield return fixture;
    }

    /// <summary>
    /// Variant 0 gets a shutter and the others a door with a window beside it; variant 1 is of
    /// brick, and variant 2 has one lit window upstairs. Anything that varies comes from the
    /// variant, so equal arguments give equal bays.
    /// </summary>
    protected override void BuildBay(ModelBuilder builder, float width, float height, int variant)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        // House fronts: a shutter or a door below, windows above, most of them boarded up.
        var top = MathF.Max(height, 4) + 1.2f + 1.5f * Noise.Hash(variant * 7 + 3);
        builder.IsJointed = true;
        // The wall is at least 4 + 1.2 = 5.2 high even in a low bay, which clears the upper
        // windows, whose tops are at 4.15 + 0.6 = 4.75.
        Walls.Plain(builder, width, 0, top, variant == 1 ? brick : plaster);
        // The setting stays on the builder, so it is switched off before the bands and fittings
        // are added.
        builder.IsJointed = false;
        Walls.Band(builder, width, 0, 0.2f, 0.3f, kerb, 0.03f);
        Walls.Band(builder, width, 3.2f, 0.16f, 0.16f, kerb, 0.03f);
        // The door reaches x -1.25 and the window beside it 1.45, so they just fit a bay 3 wide.
        // Narrower ones keep the bare wall and its bands.
        if (width < 3)
            return;
        if (variant == 0)
        {
            builder.At(new(0, 0, 0.02f), 0, () => Walls.Ribs(builder, 2.4f, 0.2f, 2.6f, steel, 0.24f));
        }
        else
        {
            builder.Surface = wood;
            builder.Box(new(-0.7f, 1.25f, 0.07f), new(1.1f, 2.1f, 0.08f), 0.02f, Sides.Back);
            builder.Surface = glass;
            builder.Box(new(0.85f, 1.6f, 0.06f), new(1.2f, 1.2f, 0.05f), 0.01f, Sides.Back);
        }
        for (var i = -1; i <= 1; i += 2)
        {
            // Only the right-hand window of variant 2 is lit, and it is the one that gets no
            // board.
            var isLit = variant == 2 && i > 0;
            builder.Surface = isLit ? Walls.Light(window, 1.8f) : glass;
            builder.Box(new(i * width / 4, 4.15f, 0.055f), new(0.9f, 1.2f, 0.03f), 0, Sides.Back);
            builder.Surface = kerb;
            builder.Box(new(i * width / 4, 3.5f, 0.12f), new(1.1f, 0.1f, 0.2f), 0.02f, Sides.Back);
            builder.Surface = wood;
            // The sign of i tilts the two boards in opposite directions. Turning comes before
            // moving, so a board spins about its own centre, and at z 0.09 its back just clears
            // the glass, which ends at 0.07.
            if (!isLit)
                builder.Detail(
                    1,
                    () =>
                        builder.At(
                            Matrix4x4.CreateRotationZ(0.3f * i) * Matrix4x4.CreateTranslation(i * width / 4, 4.15f, 0.09f),
                            () => builder.Box(Vector3.Zero, new(1.2f, 0.16f, 0.03f), 0.01f)
                        )
                );
        }
    }

    protected override void BuildPillar(ModelBuilder builder, float height)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        builder.Surface = steel;
        builder.Pipe([new(0, 0, 0.1f), new(0, 5, 0.1f)], 0.05f, 6);
    }

    protected override void BuildGate(ModelBuilder builder, float width, float opening, float height, bool isOnPath)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        // The gate is given a height of at least 4.8, which stays below the house fronts beside
        // it, and yellow trim marks the one on the path.
        Walls.Gate(builder, width, opening, MathF.Max(height, 4.8f), plaster, isOnPath ? yellow : kerb, 0.4f, 0.7f);
    }

    protected override void BuildCeilingPanel(ModelBuilder builder, float width, float depth, int variant) => Walls.Slab(builder, width, depth, steel);
}
