/*
 * Describes the look and furnishing of one floor as values and drawing callbacks. Plain properties
 * give mood, wear and air; each fixture made here pairs a name, a place and a size with a callback
 * that shapes it on a Mason. Furnish lists the loose things, while the Build methods draw bays,
 * pillars, gates and vaults on a Mason handed to them. That Mason carries state: Surface and
 * IsJointed hold for the shapes that follow, so they must be set before the shape they are meant
 * for.
 */
namespace GreyBastion.Art;

/// <summary>Floor 7: the burning wards. A hospital that has been on fire for years: green tiles, black above, beds, embers, and smoke under the ceiling.</summary>
internal sealed class BurningWards : Theme
{
    /// <summary>
    /// These are static because the fixture callbacks are static lambdas, which can capture nothing
    /// and reach shared surfaces only through static fields.
    /// </summary>
    private static readonly Surface
        tile = new(Colour.Hex(0x7C9C88), 0.35f), char_ = new(Colour.Hex(0x1C1815), 0.95f), plaster = new(Colour.Hex(0x6E675A), 0.95f), chrome = new(Colour.Hex(0x7A8286), 0.35f, 0.9f), mattress = new(Colour.Hex(0x6A5848), 0.95f),
        ember = new(Colour.Hex(0xFF5A14), 0.7f, 0, 4.5f), ash = new(Colour.Hex(0x4A4642), 0.98f), curtain = new(Colour.Hex(0x5E7A6C), 0.95f);

    /// <summary>
    /// Each colour serves both glowing shapes or flames and the lamps beside them, so a change here
    /// keeps a lit tube and the light it casts in step. Guide uses sick as well.
    /// </summary>
    private static readonly Colour fire = Colour.Hex(0xFF7A24), sick = Colour.Hex(0xB8F0C8);

    public override Mood Mood { get; } = new()
    {
        KeyFrom = new(0.4f, 1, 0.1f),
        Key = Colour.Hex(0xD0A880),
        KeyStrength = 0.26f,
        Sky = Colour.Hex(0x4A3E36),
        Ground = Colour.Hex(0x40261A),
        FillStrength = 0.6f,
        Fog = Colour.Hex(0x2E1C12),
        FogDensity = 1.35f,
        Rim = Colour.Hex(0xF0B080),
        Motes = new(Colour.Hex(0xFF7A28), 500, 0.03f, 0.9f, Light: 8),
    };

    public override Colour Guide => sick;

    public override Breath Vents => Breath.Fire;

    public override Surface Floor { get; } = new(Colour.Hex(0x6A7468), 0.45f);

    public override Ground Ground => Ground.Tile;

    public override string Air => "Fire";

    public override Weathering FloorWear => new(1, 0.2f, 0.05f, 0.6f);

    public override Weathering WallWear => new(1, 0.2f, 0, 0.4f);

    /// <summary>
    /// The light stands at z 0.9, well in front of the flames at 0.3, so it falls back on the wall
    /// as well as into the room.
    /// </summary>
    public override Fixture WallLamp { get; } = new("wall fire", Stand.Wall, new(0.9f, 0.4f, 0.4f), static mason => Flames.Burn(mason, new(0, 0, 0.3f), 0.55f, 2))
    { IsSolid = false, Shines = [new(new(0, 0.9f, 0.9f), fire, 1.25f, 8, 0.3f)] };

    public override Fixture HangingLamp { get; } = new("broken tubes", Stand.Ceiling, new(2, 1.4f, 0.6f), static mason =>
    {
        mason.Surface = chrome;
        mason.Pipe([new(-0.9f, 0, 0), new(-0.9f, -0.5f, 0)], 0.012f, 5);
        // The turn must come before the drop, or the drop itself would swing sideways. A point at
        // x -0.9 rises by 0.9 * sin 0.5 = 0.43 and ends near y -0.52, just where the pipe stops at
        // -0.5, so the tube seems to hang by that end.
        mason.At(Matrix4x4.CreateRotationZ(-0.5f) * Matrix4x4.CreateTranslation(0, -0.95f, 0), () =>
        {
            mason.Box(Vector3.Zero, new(2, 0.1f, 0.35f), 0.02f);
            mason.Surface = Walls.Light(sick, 5);
            mason.Box(new(0, -0.07f, 0.08f), new(1.8f, 0.05f, 0.06f), 0.015f);
        });
    })
    { Shines = [new(new(0, -1.4f, 0), sick, 1.2f, 9, 0.8f)] };

    public override Fixture Portal { get; } = new("ward door", Stand.Wall, new(3.8f, 3.4f, 0.6f), static mason =>
    {
        Walls.Gate(mason, 3.4f, 2.9f, 2.9f, tile, chrome, 0.35f, 0.6f);
        // The step of 2 visits only -1 and 1. Each leaf is 1.3 wide around 0.66, so it runs from
        // 0.01 to 1.31 and leaves a slit of 0.02 between the two.
        for (var side = -1; side <= 1; side += 2)
        {
            mason.Surface = tile;
            mason.Box(new(side * 0.66f, 1.45f, 0.04f), new(1.3f, 2.86f, 0.08f), 0.02f, Sides.Hidden);
            mason.Surface = Walls.Light(sick, 0.8f);
            mason.Box(new(side * 0.5f, 1.95f, 0.09f), new(0.4f, 0.6f, 0.02f), 0, Sides.Back);
            mason.Surface = chrome;
            mason.Box(new(side * 0.66f, 0.3f, 0.09f), new(1.2f, 0.4f, 0.02f), 0, Sides.Back);
        }
    });

    /// <summary>
    /// As an iterator this runs only while it is being enumerated, and the fixtures written out
    /// here are made anew on each pass.
    /// </summary>
    protected override IEnumerable<Fixture> Furnish()
    {
        yield return Wards.Bed(mattress);
        yield return Wards.Drip;
        yield return Wards.Trolley;
        // The blocking box is 2.4 wide inside a footprint of 3.2, so the outer 0.4 on each side
        // stays outside it.
        yield return new("pyre", Stand.Middle, new(3.2f, 1.6f, 3.2f), static mason =>
        {
            mason.Against(Vector3.UnitY);
            mason.Surface = ash;
            // A dome that falls to zero where the squared distance from the middle reaches 1 /
            // 4.4, about 0.48 of the patch or 1.6 from the centre. Beyond that MathF.Max holds it
            // flat at -0.02, which sinks the rim under the floor and hides the patch's square
            // edge.
            mason.Skin(12, 12, static (x, z) => new((x - 0.5f) * 3.4f, -0.02f + MathF.Max(0, 0.5f * (1 - 4.4f * ((x - 0.5f) * (x - 0.5f) + (z - 0.5f) * (z - 0.5f)))) * (0.7f + 0.5f * Noise.Hills(x * 6, z * 6, 6)), (z - 0.5f) * 3.4f));
            mason.Surface = char_;
            // Twelve timbers at 30 degrees make a full ring, each pushed off its place by noise. A
            // timber starts 0.05 from the axis, so the tilt lowers its far end towards the ash,
            // and the lift to 0.55 comes last.
            for (var i = 0; i < 12; i++)
                mason.At(Matrix4x4.CreateRotationX(0.25f + 0.5f * Noise.Of(i)) * Matrix4x4.CreateFromQuaternion(Angles.Turn(i * 30 + 20 * Noise.Of(i + 4))) * Matrix4x4.CreateTranslation(0, 0.55f, 0), () => mason.Box(new(0, 0, 0.7f), new(0.12f + 0.12f * Noise.Of(i + 9), 0.1f, 1.3f), 0.02f));
            mason.Surface = ember;
            // The callback captures the loop variable itself, not a copy, so Finer has to run it
            // before i moves on.
            for (var i = 0; i < 9; i++)
                mason.Finer(i > 4 ? 1 : 0, () => mason.Rock(Angles.Direction(i * 40) * (0.5f + 0.6f * Noise.Of(i)) + Vector3.UnitY * 0.35f, new(0.2f), i, 5));
            Flames.Burn(mason, new(0, 0.5f, 0), 1.5f, 5);
        })
        { Shines = [new(new(0, 1.9f, 0), fire, 2.6f, 11, 0.25f)], Blocks = [(new(0, 0.8f, 0), new(2.4f, 1.6f, 2.4f))] };
        yield return new("screen", Stand.Free, new(2, 1.9f, 0.6f), static mason =>
        {
            mason.Surface = chrome;
            // Squaring x brings both outer poles forward by 0.2 and leaves the middle one at 0,
            // the same bow the cloth follows below.
            for (var x = -1; x <= 1; x++)
                mason.Pipe([new(x * 0.95f, 0.05f, x * x * 0.2f), new(x * 0.95f, 1.85f, x * x * 0.2f)], 0.015f, 5);
            mason.Surface = curtain;
            // The hem hangs at least 1.35 below the top where the noise is not negative. Past x
            // 0.66 it is drawn up again, by 0.6 * 0.34 = 0.2 at the far edge, which leaves that
            // corner torn.
            mason.Skin(16, 6, static (x, y) => new((x - 0.5f) * 1.9f, 1.8f - y * (1.35f + 0.25f * Noise.Hills(x * 5, 1, 5) - (x > 0.66f ? 0.6f * (x - 0.66f) : 0)), 0.8f * (x - 0.5f) * (x - 0.5f) + 0.03f * MathF.Sin(x * 55)), isTwoSided: true);
        });
        yield return new("cabinet", Stand.Wall, new(1.2f, 1.9f, 0.5f), static mason =>
        {
            mason.Against(Vector3.UnitY);
            mason.Surface = tile;
            mason.Box(new(0, 0.95f, -0.03f), new(1.1f, 1.9f, 0.42f), 0.02f, Sides.Hidden);
            mason.Surface = char_;
            mason.Box(new(0, 1.4f, 0.185f), new(0.94f, 0.8f, 0.02f), 0, Sides.Back);
            mason.Surface = chrome;
            // Remainder gives the column and whole-number division the shelf: i = 4 lands at x 0
            // and y 1.44. Dividing after the multiplication would turn the shelves into a slope.
            for (var i = 0; i < 6; i++)
                mason.Finer(1, () => mason.Post(new(i % 3 * 0.28f - 0.28f, 1.06f + i / 3 * 0.38f, 0.16f), 0.05f, 0.16f, 7));
            mason.Box(new(0, 0.5f, 0.19f), new(0.3f, 0.03f, 0.03f), 0.008f);
        })
        { Row = 2 };
        yield return new("fire", Stand.Free, new(1.1f, 1, 1.1f), static mason =>
        {
            mason.Surface = char_;
            // Each log is raised 0.035 and turned 61 degrees from the last, so six of them go
            // about once round, overlapping as they climb.
            for (var i = 0; i < 6; i++)
                mason.At(new(0, 0.1f + i * 0.035f, 0), i * 61, () => mason.Box(new(0.1f, 0, 0.05f), new(0.1f, 0.08f, 0.95f), 0.015f));
            Flames.Burn(mason, new(0, 0.15f, 0), 0.8f, 9);
        })
        { Weight = 0.8f, Shines = [new(new(0, 0.9f, 0), fire, 1.4f, 8, 0.3f)] };
        yield return new("ash", Stand.Floor, new(2, 0.1f, 2), static mason =>
        {
            mason.Surface = char_;
            Remains.Splash(mason, Vector3.Zero, 0.95f, 4);
            mason.Surface = ember;
            // The embers lie 0.002 above the soot so that the two flat shapes do not share a plane
            // and flicker.
            for (var i = 0; i < 6; i++)
                Remains.Splash(mason, Angles.Direction(i * 61) * 0.9f * Noise.Of(i) + Vector3.UnitY * 0.002f, 0.03f + 0.03f * Noise.Of(i + 5), i);
        })
        { Weight = 1.5f };
        yield return Stores.Papers;
        yield return Stores.Rubble(plaster);
        foreach (var thing in Remains.All)
            yield return thing;
    }

    protected override void BuildBay(Mason mason, float width, float height, int variant)
    {
        mason.Against(Vector3.UnitY);
        // Only the tiles are to be jointed, so the flag is cleared again before the plaster is
        // drawn.
        mason.IsJointed = true;
        Walls.Plain(mason, width, 0, 1.9f, tile);
        mason.IsJointed = false;
        Walls.Plain(mason, width, 1.9f, height, plaster);
        Walls.Band(mason, width, 1.85f, 0.1f, 0.05f, chrome, 0.01f);
        // Soot has climbed the wall in tongues.
        mason.Surface = char_;
        // Here y runs down from the ceiling. With a noise value of 0.5 the soot reaches 0.95 down
        // for variant 0 and 1.95 for variant 2. The variant also shifts the noise, so each has its
        // own outline.
        mason.Skin(30, 4, (x, y) => new((x - 0.5f) * width, height - y * (0.6f + (variant + 0.7f) * Noise.Clouds(x * 5, variant * 3, 5, 2)), 0.062f));
        // The curtain starts at x -1.2, so a bay needs some width to hold it; in narrower ones
        // variant 2 differs only in its soot.
        if (variant == 2 && width > 3)
        {
            mason.Surface = curtain;
            mason.Skin(14, 6, (x, y) => new(-1.2f + x * (0.9f + 0.3f * y), height - 1 - y * (1.9f - 0.8f * Noise.Hills(x * 4, 2, 4)), 0.2f + 0.05f * MathF.Sin(x * 30)), isTwoSided: true);
            mason.Surface = chrome;
            mason.Pipe([new(-width / 2, height - 0.98f, 0.2f), new(width / 2, height - 0.98f, 0.2f)], 0.015f, 5);
        }
    }

    protected override void BuildPillar(Mason mason, float height)
    {
        mason.Against(Vector3.UnitY);
        mason.IsJointed = true;
        mason.Surface = tile;
        mason.Box(new(0, 0.95f, 0.08f), new(0.5f, 1.9f, 0.44f), 0.02f, Sides.Bottom | Sides.Top);
        mason.IsJointed = false;
        mason.Surface = char_;
        // Centre and size are chosen so that the box starts at 1.9, where the tiles end, and stops
        // at the ceiling. For a height of 5 the centre is 3.45 and the size 3.1, giving 1.9 to 5.
        // The height must exceed 1.9.
        mason.Box(new(0, height / 2 + 0.95f, 0.08f), new(0.48f, height - 1.9f, 0.42f), 0.03f, Sides.Top | Sides.Bottom);
    }

    protected override void BuildGate(Mason mason, float width, float opening, float height, bool isOnWay)
    {
        mason.Against(Vector3.UnitY);
        Walls.Gate(mason, width, opening, height, plaster, isOnWay ? tile : char_, 0.39f, 0.68f);
    }

    protected override void BuildVault(Mason mason, float width, float depth, int variant)
    {
        Walls.Slab(mason, width, depth, char_);
        mason.Surface = chrome;
        mason.Finer(1, () =>
        {
            // The ribs lie at a third of the width to the left, in the middle and a third to the
            // right, and hang from 0 down to -0.06.
            for (var i = 0; i < 3; i++)
                mason.Box(new((i - 1) * width / 3, -0.03f, 0), new(0.05f, 0.06f, depth), 0.01f, Sides.Top | Sides.Front | Sides.Back);
        });
        // Variant 0 stays dark; the others gain a glowing crack placed in proportion to the panel.
        if (variant == 0)
            return;
        mason.Surface = ember;
        mason.Finer(1, () => mason.Box(new(width * 0.2f, -0.015f, depth * 0.1f), new(0.9f, 0.03f, 0.06f), 0, Sides.Top));
    }
}
