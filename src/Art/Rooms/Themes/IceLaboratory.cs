/*
 * Describes a cold laboratory floor as a Theme: mood, surfaces, wear, lamps, a portal, the
 * fixtures from Furnish, and builders for bays, pillars, gates and vaults. Each Fixture made here
 * holds a static delegate that emits shapes into a Mason, and the Build methods do the same at the
 * sizes they are given. Surface on the mason applies to the shapes that follow it, so assignments
 * and shapes must keep their order. Shard makes the crystals for the core, the ice wall, the frost
 * and Growth, using noise from fixed seeds to vary them.
 */
namespace GreyBastion.Art;

/// <summary>Floor 12: the ice laboratory. White and silent, glass cylinders lit from within, and ice that has grown out of the machines and eaten half the rooms.</summary>
internal sealed class IceLaboratory : Theme
{
    private static readonly Surface
        white = new(Colour.Hex(0xB4C0C8), 0.3f, 0.1f), grey = new(Colour.Hex(0x6A7880), 0.35f, 0.4f), dark = new(Colour.Hex(0x242E36), 0.4f, 0.5f), ice = new(Colour.Hex(0x7CC8F0), 0.06f, 0, 0.25f), snow = new(Colour.Hex(0xD8E8F2), 0.85f), glass = new(Colour.Hex(0x8CB8C8), 0.08f);

    /// <summary>
    /// The lamp and portal colours are used twice, for the glowing shape and for the light beside
    /// it, so the two stay matched.
    /// </summary>
    private static readonly Colour blue = Colour.Hex(0x4AC8FF), pure = Colour.Hex(0xE0F4FF), teal = Colour.Hex(0x3CFFE0);

    public override Mood Mood { get; } = new()
    {
        KeyFrom = new(-0.2f, 1, -0.35f),
        Key = Colour.Hex(0xD8ECFF),
        KeyStrength = 0.4f,
        Sky = Colour.Hex(0x547088),
        Ground = Colour.Hex(0x2C3E4E),
        FillStrength = 0.55f,
        Fog = Colour.Hex(0x1E3444),
        FogDensity = 0.8f,
        Rim = Colour.Hex(0xB0E4FF),
        Motes = new(Colour.Hex(0xD8F0FF), 900, 0.02f, -0.12f),
    };

    public override Colour Guide => teal;

    public override Breath Vents => Breath.Steam;

    public override Surface Floor { get; } = new(Colour.Hex(0x8C9AA4), 0.18f);

    public override Ground Ground => Ground.Tile;

    public override string Air => "Ice";

    public override Weathering FloorWear => new(0.2f, 0.05f, 0.7f, 1.5f);

    public override Weathering WallWear => new(0.2f, 0.1f, 0, 0);

    public override Weathering Wear => new(0.25f, 0.2f, 0);

    public override Fixture WallLamp { get; } = new("light seam", Stand.Wall, new(2.4f, 0.3f, 0.2f), static mason =>
    {
        // The seam is centred at y 2.75, inside the dark strip from 2.6 to 2.9 that BuildBay
        // leaves between its panel rows. Move both together.
        mason.Surface = Walls.Light(pure, 5);
        mason.Box(new(0, 2.75f, 0.08f), new(2.4f, 0.07f, 0.05f), 0.015f, Sides.Back);
    })
    { IsSolid = false, Shines = [new(new(0, 2.7f, 0.6f), pure, 0.8f, 8)] };

    public override Fixture HangingLamp { get; } = new("ring light", Stand.Ceiling, new(2.4f, 0.8f, 2.4f), static mason =>
    {
        // Twenty-one points at 18 degree steps make twenty segments. The last point, at 360
        // degrees, repeats the first and closes the pipe.
        var hoop = new Vector3[21];
        for (var i = 0; i < hoop.Length; i++)
            hoop[i] = Angles.Direction(i * 18) * 1.15f - Vector3.UnitY * 0.7f;
        mason.Surface = Walls.Light(blue, 5);
        mason.Pipe(hoop, 0.05f, 6);
        mason.Surface = grey;
        // Every fifth point is a quarter turn on, so indices 0, 5, 10 and 15 carry four wires
        // straight up to the ceiling at y 0.
        for (var i = 0; i < 4; i++)
            mason.Pipe([hoop[i * 5], hoop[i * 5] with { Y = 0 }], 0.01f, 4);
    })
    { Shines = [new(new(0, -1, 0), blue, 1.6f, 10)] };

    public override Fixture Portal { get; } = new("clean lock", Stand.Wall, new(3.8f, 3.6f, 0.6f), static mason =>
    {
        Walls.Gate(mason, 3.4f, 3, 3, white, white, 0.4f, 0.6f);
        mason.Surface = glass;
        // Each glass leaf covers x 0.03 to 1.27 on its side, leaving a 0.06 gap in the middle that
        // the 0.03 wide light strip sits over.
        for (var side = -1; side <= 1; side += 2)
            mason.Box(new(side * 0.65f, 1.5f, 0.04f), new(1.24f, 2.96f, 0.06f), 0.02f, Sides.Hidden);
        mason.Surface = Walls.Light(teal, 4);
        mason.Box(new(0, 1.5f, 0.08f), new(0.03f, 2.9f, 0.02f), 0, Sides.Back);
    })
    { Shines = [new(new(0, 1.8f, 1), teal, 0.7f, 5)] };

    protected override IEnumerable<Fixture> Furnish()
    {
        yield return Wards.Tank(blue, 0);
        yield return Wards.Tank(teal, 1);
        yield return new("core", Stand.Middle, new(3.4f, 5, 3.4f), static mason =>
        {
            mason.Against(Vector3.UnitY);
            mason.Surface = white;
            // Profile points are (height, radius) pairs. This base ends at y 0.7 and the upper
            // housing starts at 3.6; the glowing post, 2.9 tall, and the struts span exactly that
            // gap, so all four must change together.
            mason.Turn(Vector3.Zero, [(0, 1.6f), (0.3f, 1.5f), (0.4f, 1), (0.7f, 0.9f)], 20);
            mason.Turn(Vector3.Zero, [(3.6f, 0.9f), (3.9f, 1), (4, 1.4f), (5.4f, 1.5f)], 20);
            mason.Surface = Walls.Light(blue, 2.2f);
            mason.Post(new(0, 0.7f, 0), 0.55f, 2.9f, 14);
            mason.Surface = dark;
            for (var i = 0; i < 6; i++)
                mason.At(Vector3.Zero, i * 60, () => mason.Box(new(0, 2.15f, 0.82f), new(0.09f, 2.9f, 0.09f), 0.02f));
            // Ice has burst out of it on one side.
            mason.Surface = ice;
            // Nine crystals fan from -60 to 132 degrees, which keeps the ice to one side of the
            // core. Foot direction and heading use the same angle, so they lean outwards.
            for (var i = 0; i < 9; i++)
                Shard(mason, Angles.Direction(i * 24 - 60) * (0.9f + 0.5f * Noise.Of(i)), 0.9f + 1.7f * Noise.Of(i + 3), i * 24 - 60, i);
        })
        { Shines = [new(new(0, 2, 1.8f), blue, 1.5f, 9), new(new(0, 2, -1.8f), blue, 1.5f, 9)] };
        yield return new("ice growth", Stand.Free, new(2, 1.8f, 2), static mason => Growth(mason, 3)) { Weight = 1.2f, Shines = [new(new(0, 1, 0), blue, 0.5f, 4)] };
        yield return new("wall of ice", Stand.Wall, new(2.8f, 2.4f, 1.1f), static mason =>
        {
            mason.Surface = ice;
            // Crystals stand 0.28 apart from x -1.25 to 1.27. The lambda captures the loop's
            // single i, so Finer has to run it before i advances, here and in the other loops that
            // use i inside it.
            for (var i = 0; i < 10; i++)
                mason.Finer(i > 5 ? 1 : 0, () => Shard(mason, new(i * 0.28f - 1.25f, 0, -0.4f + 0.3f * Noise.Of(i)), 0.7f + 1.9f * Noise.Of(i + 8), Noise.Of(i + 4) * 60 - 30, i + 20));
        })
        { Weight = 0.9f };
        yield return new("bench", Stand.Free, new(2.6f, 1.3f, 1), static mason =>
        {
            mason.Against(Vector3.UnitY);
            mason.Surface = white;
            mason.Box(new(0, 0.45f, 0), new(2.4f, 0.86f, 0.7f), 0.03f, Sides.Bottom);
            mason.Surface = dark;
            mason.Box(new(0, 0.92f, 0), new(2.5f, 0.05f, 0.84f), 0.015f);
            mason.Surface = glass;
            // Flasks stand on the bench top at y 0.945, with z cycling through -0.15, 0 and 0.15.
            // The sixth reaches x 0.75, where the instrument box begins, so a seventh would land
            // inside it.
            for (var i = 0; i < 6; i++)
                mason.Finer(i > 2 ? 1 : 0, () => mason.Turn(new(i * 0.32f - 0.95f, 0.945f, 0.15f * (i % 3 - 1)), [(0, 0.09f), (0.05f, 0.1f), (0.16f, 0.03f), (0.24f, 0.035f)], 9));
            mason.Surface = white;
            mason.Box(new(0.95f, 1.12f, -0.1f), new(0.4f, 0.34f, 0.3f), 0.03f);
            mason.Surface = Walls.Light(teal, 1.8f);
            mason.Box(new(0.95f, 1.14f, 0.055f), new(0.3f, 0.2f, 0.01f), 0, Sides.Back);
        })
        { IsSquare = true };
        yield return Wards.Trolley;
        yield return new("frost", Stand.Floor, new(2, 0.1f, 2), static mason =>
        {
            mason.Surface = snow;
            Remains.Splash(mason, Vector3.Zero, 0.9f, 5);
            mason.Surface = ice;
            for (var i = 0; i < 5; i++)
                mason.Finer(1, () => Shard(mason, Angles.Direction(i * 71) * 0.5f, 0.14f + 0.16f * Noise.Of(i), i * 71, i));
        })
        { Weight = 1.6f };
        yield return Stores.Papers;
        foreach (var thing in Remains.All)
            yield return thing;
    }

    protected override void BuildBay(Mason mason, float width, float height, int variant)
    {
        mason.Against(Vector3.UnitY);
        Walls.Panels(mason, width, 0.25f, 2.6f, white, grey, 1);
        // The upper panel row runs from 2.9 to the ceiling, so height must be greater than 2.9.
        Walls.Panels(mason, width, 2.9f, height, white, grey, 1);
        Walls.Plain(mason, width, 2.6f, 2.9f, dark, -0.04f);
        Walls.Band(mason, width, 0, 0.25f, 0.05f, dark, 0.01f);
        if (variant == 1 && width > 3)
        {
            mason.Surface = new(Colour.Hex(0x0E2A3A), 0.05f, 0.2f, 0.3f);
            mason.Box(new(0, 1.5f, 0.1f), new(2.2f, 1.1f, 0.05f), 0.01f, Sides.Back);
        }
        if (variant == 2)
        {
            mason.Surface = ice;
            // Icicles scale with the bay and so need no width check: a width of 4 spaces them 0.5
            // apart, from x -1.5 to 1.5. The profile runs to negative heights, so they point down
            // from the ceiling.
            for (var i = 0; i < 7; i++)
                mason.Finer(i > 3 ? 1 : 0, () => mason.Turn(new((i - 3) * width / 8, height, 0.18f), [(0, 0.1f + 0.06f * Noise.Of(i)), (-0.4f - 0.9f * Noise.Of(i + 4), 0.004f)], 6));
        }
    }

    protected override void BuildPillar(Mason mason, float height)
    {
        mason.Against(Vector3.UnitY);
        mason.Surface = grey;
        mason.Box(new(0, height / 2, 0.1f), new(0.36f, height, 0.4f), 0.08f, Sides.Top | Sides.Bottom);
        mason.Surface = Walls.Light(blue, 3);
        // The strip starts at z 0.3, exactly at the pillar's front face, and stops 0.5 short of
        // each end, so height must exceed 1.
        mason.Box(new(0, height / 2, 0.305f), new(0.03f, height - 1, 0.01f), 0, Sides.Back | Sides.Top | Sides.Bottom);
    }

    protected override void BuildGate(Mason mason, float width, float opening, float height, bool isOnWay)
    {
        mason.Against(Vector3.UnitY);
        Walls.Gate(mason, width, opening, height, white, isOnWay ? white : grey, 0.36f, 0.68f);
    }

    protected override void BuildVault(Mason mason, float width, float depth, int variant)
    {
        Walls.Slab(mason, width, depth, grey);
        mason.Surface = white;
        // A border of 0.15 on each side leaves the grey slab showing around the white panel.
        mason.Box(new(0, -0.05f, 0), new(width - 0.3f, 0.1f, depth - 0.3f), 0.03f, Sides.Top);
    }

    private static void Growth(Mason mason, int seed)
    {
        mason.Against(Vector3.UnitY);
        mason.Surface = ice;
        // Steps of 33 degrees put eleven crystals at 0 to 330, with no two in the same direction.
        // Shard tilts a crystal first, then turns it to its heading, then moves it to its foot;
        // turning before tilting would make them lean the same way. Its profile starts at -0.1,
        // which sinks the tilted base below the floor.
        for (var i = 0; i < 11; i++)
            mason.Finer(i > 6 ? 1 : 0, () => Shard(mason, Angles.Direction(i * 33) * (0.25f + 0.5f * Noise.Of(i + seed)), 0.5f + 1.5f * Noise.Of(i + seed * 2), i * 33, i));
        mason.Surface = snow;
        Remains.Splash(mason, Vector3.Zero, 1, seed);
    }

    // A crystal that leans away from where it grew.
    private static void Shard(Mason mason, Vector3 foot, float length, float heading, int seed) =>
        mason.At(Matrix4x4.CreateRotationX(0.25f + 0.5f * Noise.Of(seed)) * Matrix4x4.CreateFromQuaternion(Angles.Turn(heading)) * Matrix4x4.CreateTranslation(foot), () =>
            mason.Turn(Vector3.Zero, [(-0.1f, length * 0.11f), (length * 0.7f, length * 0.14f), (length, 0.004f)], 5 + seed % 2));
}
