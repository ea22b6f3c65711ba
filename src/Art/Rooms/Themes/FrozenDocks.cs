/*
 * Supplies the materials, lighting values, props and structural meshes of an icy dock level
 * through overrides of Theme. Settings and single fixtures are properties, Furnish yields the
 * loose props, and the Build methods model wall bays, pillars, gates and vault slabs for the sizes
 * passed in. Modelling is a run of calls on a Mason whose Surface is state, so a material has to
 * be set before the pieces that wear it. The static surfaces are shared by props and structure,
 * and Container draws all three container props, which differ in paint and length.
 */
namespace GreyBastion.Art;

/// <summary>Floor 8: the frozen docks. Open to the night: containers in old colours, chains stiff with ice, snow on black planks, and sodium lamps over the water.</summary>
internal sealed class FrozenDocks : Theme
{
    /// <summary>
    /// Changing one of these reaches several places: navy, rust and teal paint both the containers
    /// and the bay walls, and rust also fills the portal and goes to the drums.
    /// </summary>
    private static readonly Surface
        rust = new(Colour.Hex(0x7A3E24), 0.75f, 0.35f), navy = new(Colour.Hex(0x24405E), 0.6f, 0.3f), teal = new(Colour.Hex(0x2C6660), 0.6f, 0.3f), steel = new(Colour.Hex(0x3A444E), 0.5f, 0.7f), yellow = new(Colour.Hex(0xB88A20), 0.6f, 0.2f),
        plank = new(Colour.Hex(0x4A4038), 0.85f), snow = new(Colour.Hex(0xC8DCEA), 0.9f), ice = new(Colour.Hex(0x8FC4E0), 0.08f), rope = new(Colour.Hex(0x9A865E), 0.95f), black = new(Colour.Hex(0x0C1218), 0.15f);

    private static readonly Colour sodium = Colour.Hex(0xFFA838), moon = Colour.Hex(0xA8C8F0);

    public override Mood Mood { get; } = new()
    {
        KeyFrom = new(-0.55f, 1, 0.35f),
        Key = moon,
        KeyStrength = 0.75f,
        Sky = Colour.Hex(0x2E4664),
        Ground = Colour.Hex(0x1C2836),
        FillStrength = 0.7f,
        Fog = Colour.Hex(0x16263A),
        FogDensity = 0.9f,
        Rim = Colour.Hex(0xA0C8F0),
        Motes = new(Colour.Hex(0xE8F2FF), 2400, 0.05f, -0.9f),
    };

    public override Colour Guide => sodium;

    public override bool HasCeiling => false;

    public override Surface Floor { get; } = new(Colour.Hex(0x4E4A48), 0.7f);

    public override Ground Ground => Ground.Snow;

    public override string Air => "Ice";

    public override Weathering FloorWear => new(0.5f, 0.3f, 0.5f, 0.32f, IsPlanked: true);

    public override Weathering WallWear => new(0.8f, 0.7f, 0, 0);

    public override Fixture WallLamp { get; } = new("mast light", Stand.Wall, new(0.5f, 0.6f, 0.8f), static mason =>
    {
        mason.Surface = steel;
        mason.Pipe([new(0, 2.2f, 0.05f), new(0, 3.7f, 0.1f), new(0, 3.9f, 0.6f)], 0.04f, 6);
        mason.Turn(new(0, 3.72f, 0.66f), [(0, 0.26f), (0.08f, 0.2f), (0.2f, 0.08f)], 10);
        mason.Surface = Walls.Light(sodium, 6);
        mason.Turn(new(0, 3.66f, 0.66f), [(0, 0.06f), (0.06f, 0.14f)], 8);
        // Profile pairs are height, then radius. The cap starts at 3.86 with radius 0.14, exactly
        // on the shade: 0.14 above the shade's base at 3.72, its slope from 0.2 to 0.08 has also
        // narrowed to 0.14.
        mason.Surface = snow;
        mason.Turn(new(0, 3.86f, 0.66f), [(0, 0.14f), (0.08f, 0.08f), (0.11f, 0.01f)], 8);
    })
    { IsSolid = false, Shines = [new(new(0, 3.3f, 0.9f), sodium, 1.3f, 10, 0.04f)] };

    public override Fixture HangingLamp { get; } = new("crane hook", Stand.Ceiling, new(1.4f, 3.4f, 1.4f), static mason =>
    {
        mason.Surface = steel;
        // Stepping by 2 gives just -1 and 1, one rope on each side. They end at -1.2, which is 0.1
        // inside the block (its top is at -1.4 + 0.3 = -1.1), so no gap shows.
        for (var i = -1; i <= 1; i += 2)
            mason.Pipe([new(i * 0.12f, 6, 0), new(i * 0.12f, -1.2f, 0)], 0.02f, 5);
        mason.Surface = yellow;
        mason.Box(new(0, -1.4f, 0), new(0.5f, 0.6f, 0.3f), 0.05f);
        mason.Surface = steel;
        mason.Pipe([new(0, -1.7f, 0), new(0, -2, 0), new(0.16f, -2.2f, 0), new(0, -2.4f, 0), new(-0.18f, -2.25f, 0)], 0.05f, 7);
        mason.Surface = Walls.Light(sodium, 5);
        mason.Box(new(0, -1.12f, 0.12f), new(0.2f, 0.08f, 0.1f), 0.02f);
    })
    { Shines = [new(new(0, -1, 0.5f), sodium, 1.1f, 10)] };

    public override Fixture Portal { get; } = new("dock gate", Stand.Wall, new(4.4f, 4, 0.7f), static mason =>
    {
        Walls.Gate(mason, 4, 3.4f, 3.4f, steel, yellow, 0.4f, 0.7f);
        // The ribs rise from the ground to 3.4, the same figure the gate gets as its opening, so
        // the shutter closes the gateway. Change the two together.
        Walls.Ribs(mason, 3.3f, 0, 3.4f, rust, 0.36f);
        mason.Surface = snow;
        mason.Box(new(0, 3.8f, 0.05f), new(4.2f, 0.1f, 0.7f), 0.04f);
    });

    /// <summary>
    /// This is an iterator: each enumeration runs the body again and creates new Fixture objects
    /// for the entries built here, so a caller that needs stable instances has to keep the results.
    /// </summary>
    protected override IEnumerable<Fixture> Furnish()
    {
        yield return new("container", Stand.Middle, new(2.7f, 2.7f, 6.2f), static mason => Container(mason, navy)) { Weight = 1 };
        yield return new("red container", Stand.Middle, new(2.7f, 2.7f, 6.2f), static mason => Container(mason, rust)) { Weight = 1 };
        // Squeezing z by half turns the 6.2 long container into 3.1, which is the depth declared
        // in the footprint. Width and height keep their scale.
        yield return new("short container", Stand.Free, new(2.6f, 2.7f, 3.1f), static mason => mason.At(Matrix4x4.CreateScale(1, 1, 0.5f), () => Container(mason, teal))) { IsSquare = true, Weight = 0.6f, Suits = static role => role is ChamberRole.Hall or ChamberRole.Arena };
        yield return new("bollard", Stand.Free, new(1.1f, 0.9f, 1.1f), static mason =>
        {
            mason.Against(Vector3.UnitY);
            mason.Surface = steel;
            mason.Turn(Vector3.Zero, [(0, 0.34f), (0.1f, 0.26f), (0.5f, 0.22f), (0.62f, 0.34f), (0.74f, 0.34f), (0.8f, 0.2f)], 14);
            mason.Surface = rope;
            // Four rope turns wind up the post. Thirteen points 30 degrees apart run from 0 to
            // 360, so a turn ends above its own start, 12 * 0.004 = 0.048 higher. That stays below
            // the 0.075 step to the next turn, which is also 0.012 wider.
            for (var i = 0; i < 4; i++)
            {
                var turn = new Vector3[13];
                for (var k = 0; k < turn.Length; k++)
                    turn[k] = Angles.Direction(k * 30) * (0.27f + 0.012f * i) + Vector3.UnitY * (0.18f + i * 0.075f + k * 0.004f);
                mason.Pipe(turn, 0.04f, 5);
            }
            mason.Surface = snow;
            mason.Turn(new(0, 0.78f, 0), [(0, 0.26f), (0.06f, 0.2f), (0.1f, 0.02f)], 10);
        })
        { Weight = 0.9f };
        yield return new("nets", Stand.Wall, new(2.2f, 1.4f, 1.1f), static mason =>
        {
            mason.Against(Vector3.UnitY);
            mason.Surface = rope;
            // The heap is 0.85 high in the middle at z = 0, the wall side, and falls to nothing at
            // z = 1. At the left and right edges the factor is 1 - 3.6 * 0.25 = 0.1, so a low rim
            // of 0.085 remains there before the noise is added.
            mason.Skin(10, 8, static (x, z) => new((x - 0.5f) * 2.3f, MathF.Max(0, 0.85f * (1 - 3.6f * (x - 0.5f) * (x - 0.5f)) * (1 - z * z)) + 0.15f * Noise.Hills(x * 6, z * 5, 6), (z - 0.5f) * 1.2f));
            for (var i = 0; i < 6; i++)
            {
                mason.Surface = i % 2 == 0 ? yellow : rust;
                mason.Finer(i > 2 ? 1 : 0, () => mason.Turn(new(Noise.Of(i) * 1.6f - 0.8f, 0.35f + 0.3f * Noise.Of(i + 3), 0.3f * Noise.Of(i + 7)), [(0, 0.02f), (0.05f, 0.13f), (0.17f, 0.13f), (0.22f, 0.02f)], 9));
            }
        });
        yield return new("ice blocks", Stand.Free, new(1.6f, 1.1f, 1.4f), static mason =>
        {
            mason.Against(Vector3.UnitY);
            mason.Surface = ice;
            // Integer division places the blocks: 0 to 3 form a two by two layer at height 0.25,
            // and for block 4 the terms give i / 4 = 1 and i / 2 % 2 = 0, so it lands at 0.75,
            // straight above block 0.
            for (var i = 0; i < 5; i++)
                mason.At(new(i % 2 * 0.7f - 0.35f, 0.25f + i / 4 * 0.5f, i / 2 % 2 * 0.56f - 0.28f), Noise.Of(i) * 14 - 7, () => mason.Box(Vector3.Zero, new(0.66f, 0.48f, 0.52f), 0.06f));
        });
        yield return Stores.Drums(rust, teal);
        yield return Stores.Pallet;
        yield return new("snow drift", Stand.Wall, new(3, 0.5f, 1.4f), static mason =>
        {
            mason.Surface = snow;
            mason.Skin(14, 6, static (x, z) => new((x - 0.5f) * 3.2f, -0.02f + MathF.Max(0, 0.55f * (1 - 4 * (x - 0.5f) * (x - 0.5f)) * (1 - z) * (1 - z)) + 0.05f * Noise.Hills(x * 7, z * 3, 7), -0.75f + z * 1.6f));
        })
        { IsSolid = false, Weight = 1.6f };
        yield return new("snow", Stand.Floor, new(2.4f, 0.2f, 2), static mason =>
        {
            mason.Shades = false;
            mason.Surface = snow;
            // The mound is clipped by Max where the squared distance from the centre passes 1 /
            // 4.4, about 0.48 of the patch. Beyond that only -0.015 and the noise are left, which
            // lets the corners sink instead of dropping steeply.
            mason.Skin(11, 11, static (x, z) => new((x - 0.5f) * 2.6f, -0.015f + MathF.Max(0, 0.2f * (1 - 4.4f * ((x - 0.5f) * (x - 0.5f) + (z - 0.5f) * (z - 0.5f)))) - 0.09f * Noise.Hills(x * 6, z * 6, 6, 5), (z - 0.5f) * 2.2f));
        })
        { Weight = 2 };
        yield return new("frozen water", Stand.Floor, new(2.6f, 0.1f, 2.6f), static mason =>
        {
            mason.Surface = ice;
            Remains.Splash(mason, Vector3.Zero, 1.3f, 6);
        })
        { Weight = 0.8f };
        foreach (var thing in Remains.All)
            yield return thing;
    }

    protected override void BuildBay(Mason mason, float width, float height, int variant)
    {
        mason.Against(Vector3.UnitY);
        var paint = variant switch { 0 => navy, 1 => rust, _ => teal };
        Walls.Ribs(mason, width, 0.2f, 2.6f, paint, 0.36f);
        Walls.Band(mason, width, 0, 0.22f, 0.16f, steel, 0.02f);
        Walls.Band(mason, width, 2.55f, 0.2f, 0.16f, steel, 0.02f);
        // Above 4.5 a second painted tier runs from 2.75 to 5.1. Lower walls get plain steel ribs
        // that stop at the given height.
        if (height > 4.5f)
        {
            // The colours are shifted by one against the lower tier, so the two never match: navy
            // under rust, rust under teal, teal under navy.
            var upper = variant switch { 0 => rust, 1 => teal, _ => navy };
            Walls.Ribs(mason, width, 2.75f, 5.1f, upper, 0.36f);
            Walls.Band(mason, width, 5.05f, 0.16f, 0.16f, steel, 0.02f);
        }
        else
            Walls.Ribs(mason, width, 2.75f, height, steel, 0.36f);
        mason.Surface = snow;
        // Noise is scaled by 1 - z, so the front edge stays level while the back is uneven. The
        // variant serves as the second noise coordinate, giving each variant its own profile.
        mason.Skin(12, 2, (x, z) => new((x - 0.5f) * width, MathF.Max(height, 2.75f) + 0.12f * Noise.Hills(x * 6, variant, 6) * (1 - z), -0.3f + z * 0.55f));
        mason.Surface = ice;
        // Six icicles spread over the width; at 6.5 they stand at -2.5 to 2.5, one unit apart. The
        // negative profile height makes them hang. Multiplying the variant by 7 keeps seeds apart,
        // 0 to 5 and then 7 to 12. The lambda captures the shared loop variable, so it must run
        // before i advances.
        for (var i = 0; i < 6; i++)
            mason.Finer(1, () => mason.Turn(new((i - 2.5f) * width / 6.5f, 2.56f, 0.2f), [(0, 0.035f), (-0.12f - 0.3f * Noise.Of(i + variant * 7), 0.002f)], 5));
    }

    protected override void BuildPillar(Mason mason, float height)
    {
        mason.Against(Vector3.UnitY);
        mason.Surface = steel;
        mason.Box(new(0, height / 2, 0.06f), new(0.26f, height, 0.3f), 0.02f, Sides.Bottom);
        mason.Surface = yellow;
        // The yellow band is 0.02 wider and deeper than the post, so its faces stand 0.01 proud
        // instead of coinciding with the steel.
        mason.Finer(1, () => mason.Box(new(0, 0.4f, 0.06f), new(0.28f, 0.3f, 0.32f), 0.02f));
    }

    protected override void BuildGate(Mason mason, float width, float opening, float height, bool isOnWay)
    {
        mason.Against(Vector3.UnitY);
        Walls.Gate(mason, width, opening, height, steel, isOnWay ? yellow : steel, 0.32f, 0.6f);
        mason.Surface = snow;
        // The snow follows the opening and not the full height: for an opening of 3 it spans 3.31
        // to 3.41, and it overhangs the gate by 0.1 at each end.
        mason.Box(new(0, opening + 0.36f, 0), new(width + 0.2f, 0.1f, 0.6f), 0.04f);
    }

    protected override void BuildVault(Mason mason, float width, float depth, int variant) => Walls.Slab(mason, width, depth, steel);

    private static void Container(Mason mason, Surface paint)
    {
        mason.Against(Vector3.UnitY);
        // The outer frame turns to 90 or 270 and the inner one then moves 1.2 along the turned
        // axis, so one offset serves both long sides.
        for (var side = 0; side < 2; side++)
            mason.At(Vector3.Zero, 90 + side * 180, () => mason.At(new(0, 0, 1.2f), 0, () => Walls.Ribs(mason, 6, 0.15f, 2.5f, paint, 0.36f)));
        for (var end = 0; end < 2; end++)
            mason.At(Vector3.Zero, end * 180, () => mason.At(new(0, 0, 2.98f), 0, () =>
            {
                mason.Surface = paint;
                for (var leaf = -1; leaf <= 1; leaf += 2)
                    mason.Box(new(leaf * 0.58f, 1.3f, 0), new(1.12f, 2.3f, 0.1f), 0.02f, Sides.Back);
                mason.Surface = steel;
                for (var bar = -1; bar <= 1; bar += 2)
                    mason.Finer(1, () => mason.Pipe([new(bar * 0.35f, 0.2f, 0.08f), new(bar * 0.35f, 2.4f, 0.08f)], 0.025f, 5));
            }));
        mason.Surface = steel;
        for (var x = -1; x <= 1; x += 2)
        {
            for (var z = -1; z <= 1; z += 2)
                mason.Box(new(x * 1.22f, 1.3f, z * 3), new(0.14f, 2.6f, 0.14f), 0.02f, Sides.Bottom);
            mason.Box(new(x * 1.22f, 0.1f, 0), new(0.14f, 0.2f, 6), 0.02f, Sides.Bottom);
            mason.Box(new(x * 1.22f, 2.55f, 0), new(0.14f, 0.14f, 6), 0.02f);
        }
        mason.Surface = snow;
        // The roof snow is centred on 2.6, the top of the corner posts, and its 2.5 by 6.1 sheet
        // stays inside the 2.7 by 6.2 footprint.
        mason.Skin(6, 14, static (x, z) => new((x - 0.5f) * 2.5f, 2.6f + 0.16f * Noise.Hills(x * 4, z * 9, 9), (z - 0.5f) * 6.1f));
    }
}
