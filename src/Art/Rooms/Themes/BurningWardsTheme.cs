/*
 * Gives a theme its palette, its lighting, its props and the pieces of its walls and ceiling. The
 * properties are read as settings, and the props carry callbacks that draw on a ModelBuilder.
 * CreateProps hands out the movable furniture, and the Build methods shape the room itself to the
 * sizes and variant they are given. Surface and IsJointed are remembered by the builder between
 * shapes, so the order of the statements decides what each shape is made of. Variation comes from
 * noise fed with fixed numbers, loop counters or the variant, not from a random source held here.
 */
namespace GreyBastion.Art;

/// <summary>Floor 7, a burning hospital: green tiles, soot, beds, embers and smoke.</summary>
internal sealed class BurningWardsTheme : Theme
{
    /// <summary>
    /// Two dark surfaces are kept apart: charred covers soot, debris and the ceiling, while the
    /// lighter scorched is used for upper pillars and for gates off the path, so that those still
    /// stand out against the black.
    /// </summary>
    private static readonly Surface tile = new(Colour.Hex(0x7C9C88), 0.35f),
        charred = new(Colour.Hex(0x1C1815), 0.95f),
        scorched = new(Colour.Hex(0x4A4038), 0.95f),
        plaster = new(Colour.Hex(0x6E675A), 0.95f),
        chrome = new(Colour.Hex(0x7A8286), 0.35f, 0.9f),
        mattress = new(Colour.Hex(0x6A5848), 0.95f),
        ember = new(Colour.Hex(0xFF5A14), 0.7f, 0, 4.5f),
        ash = new(Colour.Hex(0x4A4642), 0.98f),
        curtain = new(Colour.Hex(0x5E7A6C), 0.95f);

    /// <summary>
    /// The first colour goes to the lights beside flames, the second to the tubes, the door panes
    /// and the guide colour. The brightness of a glowing surface is given separately in
    /// Walls.Light.
    /// </summary>
    private static readonly Colour fire = Colour.Hex(0xFF7A24),
        sick = Colour.Hex(0xB8F0C8);

    /// <summary>
    /// The initialiser runs once for each theme object, so later reads return the same Mood, unlike
    /// the arrow properties below, which evaluate their expression at each read.
    /// </summary>
    public override Mood Mood { get; } =
        new()
        {
            KeyFrom = new(0.4f, 1, 0.1f),
            Key = Colour.Hex(0xD0A880),
            KeyStrength = 0.36f,
            Sky = Colour.Hex(0x665448),
            Ground = Colour.Hex(0x4A2C1E),
            FillStrength = 0.8f,
            Fog = Colour.Hex(0x2E1C12),
            FogDensity = 1.35f,
            Rim = Colour.Hex(0xF0B080),
            AmbientParticles = new(Colour.Hex(0xFF7A28), 500, 0.03f, 0.9f, Emission: 8),
        };

    public override Colour GuideColour => sick;

    public override VentKind Vents => VentKind.Fire;

    public override ShutterKind Shutter => ShutterKind.Panels;

    public override Surface Floor { get; } = new(Colour.Hex(0x6A7468), 0.45f);

    public override FloorMaterial Ground => FloorMaterial.Tile;

    public override string Ambience => "Fire";

    public override Weathering FloorWear => new(1, 0.2f, 0.05f, 0.6f);

    public override Weathering WallWear => new(1, 0.2f, 0, 0.4f);

    /// <summary>
    /// It is marked as not solid although it has a size, so the size must not be taken for a
    /// barrier.
    /// </summary>
    public override RoomProp WallLamp { get; } =
        new("wall fire", PropPlacement.Wall, new(0.9f, 0.4f, 0.4f), static builder => builder.Fire(new(0, 0, 0.3f), 0.55f))
        {
            IsSolid = false,
            Lights = [new(new(0, 0.9f, 0.9f), fire, 1.25f, 8, 0.3f)],
        };

    public override RoomProp HangingLamp { get; } =
        new(
            "broken tubes",
            PropPlacement.Ceiling,
            new(2, 1.4f, 0.6f),
            static builder =>
            {
                // Ceiling props are drawn downwards from y 0, which is why the heights here are
                // negative. The lamp's lowest corner and its light both come near -1.4, matching
                // the declared height.
                builder.Surface = chrome;
                builder.Keep(() => builder.Pipe([new(-0.9f, 0, 0), new(-0.9f, -0.5f, 0)], 0.012f, 5));
                builder.At(
                    Matrix4x4.CreateRotationZ(-0.5f) * Matrix4x4.CreateTranslation(0, -0.95f, 0),
                    () =>
                    {
                        builder.Box(Vector3.Zero, new(2, 0.1f, 0.35f), 0.02f);
                        // The glow is set inside the callback, after the chrome housing is drawn.
                        // Moving this line up would make the housing shine too.
                        builder.Surface = Walls.Light(sick, 5);
                        // Before the tilt, the tube's centre lies 0.07 under the housing's, whose
                        // half height is 0.05. It therefore shows below the underside rather than
                        // vanishing inside.
                        builder.Box(new(0, -0.07f, 0.08f), new(1.8f, 0.05f, 0.06f), 0.015f);
                    }
                );
            }
        )
        {
            Lights = [new(new(0, -1.4f, 0), sick, 1.2f, 9, 0.8f)],
        };

    public override RoomProp Portal { get; } =
        new(
            "ward door",
            PropPlacement.Wall,
            new(3.8f, 3.4f, 0.6f),
            static builder =>
            {
                Walls.Gate(builder, 3.4f, 2.9f, 2.9f, tile, chrome, 0.35f, 0.6f);
                // Multiplying x by side mirrors one half of the door onto the other, so both
                // leaves are changed by editing one set of numbers.
                for (var side = -1; side <= 1; side += 2)
                {
                    builder.Surface = tile;
                    builder.Box(new(side * 0.66f, 1.45f, 0.04f), new(1.3f, 2.86f, 0.08f), 0.02f, Sides.Hidden);
                    builder.Surface = Walls.Light(sick, 0.8f);
                    // The leaf's front is at z 0.08 and the pane spans 0.08 to 0.1. Its back face
                    // lies against the leaf, which is why that side is named.
                    builder.Box(new(side * 0.5f, 1.95f, 0.09f), new(0.4f, 0.6f, 0.02f), 0, Sides.Back);
                    builder.Surface = chrome;
                    builder.Box(new(side * 0.66f, 0.3f, 0.09f), new(1.2f, 0.4f, 0.02f), 0, Sides.Back);
                }
            }
        );

    /// <summary>
    /// The props are yielded one by one as the caller asks for them. Weight and MaxInRow are set
    /// only where a prop departs from the default.
    /// </summary>
    protected override IEnumerable<RoomProp> CreateProps()
    {
        yield return HospitalProps.Bed(mattress);
        yield return HospitalProps.Drip;
        yield return HospitalProps.Trolley;
        // Three sizes have to agree when this is changed: the footprint of 3.2, the ash patch of
        // 3.4 and the collider of 2.4, which covers the heap but not its thin rim.
        yield return new(
            "pyre",
            PropPlacement.Centre,
            new(3.2f, 1.6f, 3.2f),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = ash;
                // The patch coordinates run from 0 to 1, so subtracting 0.5 centres them and 3.4
                // scales them. In the middle the height is 0.5 * (0.7 + half the noise) - 0.02, or
                // 0.33 where the noise is 0.
                builder.Patch(
                    12,
                    12,
                    static (x, z) =>
                        new(
                            (x - 0.5f) * 3.4f,
                            -0.02f
                                + MathF.Max(0, 0.5f * (1 - 4.4f * ((x - 0.5f) * (x - 0.5f) + (z - 0.5f) * (z - 0.5f))))
                                    * (0.7f + 0.5f * Noise.Value(x * 6, z * 6, 6)),
                            (z - 0.5f) * 3.4f
                        )
                );
                builder.Surface = charred;
                // Tilt, turn and lift are multiplied in the order they act. At the least tilt of
                // 0.25, a timber's far end, 1.35 from the axis, sinks by about 0.33 and rests near
                // 0.22; steeper ones dig into the ash.
                for (var i = 0; i < 12; i++)
                    builder.At(
                        Matrix4x4.CreateRotationX(0.25f + 0.5f * Noise.Hash(i))
                            * Matrix4x4.CreateFromQuaternion(Angles.Rotation(i * 30 + 20 * Noise.Hash(i + 4)))
                            * Matrix4x4.CreateTranslation(0, 0.55f, 0),
                        () => builder.Box(new(0, 0, 0.7f), new(0.12f + 0.12f * Noise.Hash(i + 9), 0.1f, 1.3f), 0.02f)
                    );
                builder.Surface = ember;
                // Nine rocks at 40 degrees close the circle. The first five get detail 0 and the
                // last four detail 1, while the noise spreads them over distances from 0.5
                // outwards.
                for (var i = 0; i < 9; i++)
                    builder.Detail(
                        i > 4 ? 1 : 0,
                        () => builder.Rock(Angles.Direction(i * 40) * (0.5f + 0.6f * Noise.Hash(i)) + Vector3.UnitY * 0.35f, new(0.2f), i, 5)
                    );
                builder.Fire(new(0, 0.5f, 0), 1.5f);
            }
        )
        {
            Lights = [new(new(0, 1.9f, 0), fire, 2.6f, 11, 0.25f)],
            Colliders = [(new(0, 0.8f, 0), new(2.4f, 1.6f, 2.4f))],
        };
        yield return new(
            "screen",
            PropPlacement.Free,
            new(2, 1.9f, 0.6f),
            static builder =>
            {
                builder.Surface = chrome;
                // Integer x takes -1, 0 and 1, so the posts stand at -0.95, 0 and 0.95. The outer
                // pair comes forward by 0.2, which folds the screen.
                for (var x = -1; x <= 1; x++)
                    builder.Pipe([new(x * 0.95f, 0.05f, x * x * 0.2f), new(x * 0.95f, 1.85f, x * x * 0.2f)], 0.015f, 5);
                builder.Surface = curtain;
                // The term 0.8 * (x - 0.5)² is 0.2 at both edges and 0 in the middle, so the cloth
                // meets all three posts; the sine only adds folds of 0.03. It is drawn two-sided
                // because a free-standing screen can be seen from behind.
                builder.Patch(
                    16,
                    6,
                    static (x, y) =>
                        new(
                            (x - 0.5f) * 1.9f,
                            1.8f - y * (1.35f + 0.25f * Noise.Value(x * 5, 1, 5) - (x > 0.66f ? 0.6f * (x - 0.66f) : 0)),
                            0.8f * (x - 0.5f) * (x - 0.5f) + 0.03f * MathF.Sin(x * 55)
                        ),
                    isTwoSided: true
                );
            }
        );
        yield return new(
            "cabinet",
            PropPlacement.Wall,
            new(1.2f, 1.9f, 0.5f),
            static builder =>
            {
                // The floor plane is given as an occluder before any shape is added, as in the
                // other props that rest on the ground.
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = tile;
                builder.Box(new(0, 0.95f, -0.03f), new(1.1f, 1.9f, 0.42f), 0.02f, Sides.Hidden);
                builder.Surface = charred;
                // The cabinet's front is at 0.18. The dark panel reaches from 0.175 to 0.195, so
                // it is sunk slightly into the tile and still stands proud of it.
                builder.Box(new(0, 1.4f, 0.185f), new(0.94f, 0.8f, 0.02f), 0, Sides.Back);
                builder.Surface = chrome;
                // Two shelves of three bottles: i = 5 gives x 0.28 and y 1.44. The division of i
                // by 3 must stay in whole numbers for the bottles to line up.
                for (var i = 0; i < 6; i++)
                    builder.Detail(1, () => builder.Cylinder(new(i % 3 * 0.28f - 0.28f, 1.06f + i / 3 * 0.38f, 0.16f), 0.05f, 0.16f, 7));
                builder.Box(new(0, 0.5f, 0.19f), new(0.3f, 0.03f, 0.03f), 0.008f);
            }
        )
        {
            MaxInRow = 2,
        };
        yield return new(
            "fire",
            PropPlacement.Free,
            new(1.1f, 1, 1.1f),
            static builder =>
            {
                builder.Surface = charred;
                // The logs are shifted by 0.1 and 0.05 from the axis they turn about, so they
                // cross beside the centre and not all through one point. At runs its callback
                // within the step, since the callback reads nothing but constants yet the height
                // and angle come from i.
                for (var i = 0; i < 6; i++)
                    builder.At(new(0, 0.1f + i * 0.035f, 0), i * 61, () => builder.Box(new(0.1f, 0, 0.05f), new(0.1f, 0.08f, 0.95f), 0.015f));
                builder.Fire(new(0, 0.15f, 0), 0.8f);
            }
        )
        {
            Weight = 0.8f,
            Lights = [new(new(0, 0.9f, 0), fire, 1.4f, 8, 0.3f)],
        };
        yield return new(
            "ash",
            PropPlacement.Floor,
            new(2, 0.1f, 2),
            static builder =>
            {
                builder.Surface = charred;
                builder.Stain(Vector3.Zero, 0.95f, 4);
                builder.Surface = ember;
                // Noise sets both how far out an ember lies, up to 0.9 times its value, and how
                // large it is. The hash for size uses i + 5, so the two do not follow each other.
                for (var i = 0; i < 6; i++)
                    builder.Stain(Angles.Direction(i * 61) * 0.9f * Noise.Hash(i) + Vector3.UnitY * 0.002f, 0.03f + 0.03f * Noise.Hash(i + 5), i);
            }
        )
        {
            Weight = 1.5f,
        };
        yield return StorageProps.Papers;
        yield return StorageProps.Rubble(plaster);
        // These come last and are passed on unchanged, so their weights and places are decided in
        // Remains.
        foreach (var fixture in Remains.Burnt)
            yield return fixture;
    }

    protected override void BuildBay(ModelBuilder builder, float width, float height, int variant)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        builder.IsJointed = true;
        Walls.Plain(builder, width, 0, 1.9f, tile);
        builder.IsJointed = false;
        Walls.Plain(builder, width, 1.9f, height, plaster);
        // The rail begins at 1.85, just under the line at 1.9 where tile meets plaster, so it
        // covers that seam.
        Walls.Band(builder, width, 1.85f, 0.1f, 0.05f, chrome, 0.01f);
        // Soot stains below the ceiling.
        builder.Surface = charred;
        // The top row stays at the ceiling because y is 0 there; only the lower rows take on the
        // ragged edge. The depth of 0.062 is constant and keeps the soot in front of the plaster.
        builder.Patch(30, 4, (x, y) => new((x - 0.5f) * width, height - y * (0.6f + (variant + 0.7f) * Noise.Fractal(x * 5, variant * 3, 5, 2)), 0.062f));
        if (variant == 2 && width > 3)
        {
            builder.Surface = curtain;
            // The cloth hangs from 1 below the ceiling and widens from 0.9 at the top to 1.2 at
            // the hem, so it ends at x 0 at most. The rail lies 0.02 above its upper edge and
            // crosses the whole bay.
            builder.Patch(
                14,
                6,
                (x, y) => new(-1.2f + x * (0.9f + 0.3f * y), height - 1 - y * (1.9f - 0.8f * Noise.Value(x * 4, 2, 4)), 0.2f + 0.05f * MathF.Sin(x * 30)),
                isTwoSided: true
            );
            builder.Surface = chrome;
            builder.Pipe([new(-width / 2, height - 0.98f, 0.2f), new(width / 2, height - 0.98f, 0.2f)], 0.015f, 5);
        }
    }

    protected override void BuildPillar(ModelBuilder builder, float height)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        builder.IsJointed = true;
        builder.Surface = tile;
        builder.Box(new(0, 0.95f, 0.08f), new(0.5f, 1.9f, 0.44f), 0.02f, Sides.Bottom | Sides.Top);
        builder.IsJointed = false;
        builder.Surface = scorched;
        // The upper part is a little slimmer than the tiled foot, 0.48 against 0.5, which leaves a
        // small ledge at 1.9. For a height of 4 it is centred at 2.95 and is 2.1 tall.
        builder.Box(new(0, height / 2 + 0.95f, 0.08f), new(0.48f, height - 1.9f, 0.42f), 0.03f, Sides.Top | Sides.Bottom);
    }

    protected override void BuildGate(ModelBuilder builder, float width, float opening, float height, bool isOnPath)
    {
        builder.OccludeByPlane(Vector3.UnitY);
        // The surface of the frame tells the player's path apart: clean tile on it, scorched wall
        // off it. The sizes are the same in both cases.
        Walls.Gate(builder, width, opening, height, plaster, isOnPath ? tile : scorched, 0.39f, 0.68f);
    }

    protected override void BuildCeilingPanel(ModelBuilder builder, float width, float depth, int variant)
    {
        Walls.Slab(builder, width, depth, charred);
        builder.Surface = chrome;
        builder.Detail(
            1,
            () =>
            {
                // The division is done in floating point because width is a float, so for a width
                // of 6 the ribs stand at -2, 0 and 2.
                for (var i = 0; i < 3; i++)
                    builder.Box(new((i - 1) * width / 3, -0.03f, 0), new(0.05f, 0.06f, depth), 0.01f, Sides.Top | Sides.Front | Sides.Back);
            }
        );
        // The ribs are drawn for each variant, and only the ember strip is skipped for 0. Anything
        // meant for all panels belongs above this return.
        if (variant == 0)
            return;
        builder.Surface = ember;
        builder.Detail(1, () => builder.Box(new(width * 0.2f, -0.015f, depth * 0.1f), new(0.9f, 0.03f, 0.06f), 0, Sides.Top));
    }
}
