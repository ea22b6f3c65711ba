/*
 * Describes the look of one floor as data and drawing code: its mood, lamps, portal, furnishings
 * and the pieces that line a room. Fixtures hand a static lambda to their constructor, and that
 * lambda draws the model on a Mason; the Build overrides draw straight to the size and variant
 * passed in. Both share the static surfaces at the top, and Carcass serves both the meat rail and
 * the single carcass. A Mason keeps its current Surface between calls, so set it before the shapes
 * it is meant for. Lambdas inside for loops read the live loop variable and rely on being run at
 * once.
 */
namespace GreyBastion.Art;

/// <summary>Floor 6: the cold stores. White panels, frost on everything, plastic strips in the doorways, and meat on hooks that nobody should look at closely.</summary>
internal sealed class ColdStores : Theme
{
    /// <summary>
    /// Shared by the fixtures and the Build methods, so changing one colour here changes it
    /// wherever that surface is used.
    /// </summary>
    private static readonly Surface
        panel = new(Colour.Hex(0xA8B8C0), 0.5f, 0.1f), seam = new(Colour.Hex(0x5E7078), 0.5f, 0.5f), steel = new(Colour.Hex(0x8A98A2), 0.3f, 0.9f), frost = new(Colour.Hex(0xD4E6F0), 0.8f), ice = new(Colour.Hex(0x9CCBE6), 0.1f),
        meat = new(Colour.Hex(0x7A2420), 0.4f), fat = new(Colour.Hex(0xC8A892), 0.5f), plastic = new(Colour.Hex(0xB8D4DC), 0.15f), blue = new(Colour.Hex(0x1E4E78), 0.5f), dark = new(Colour.Hex(0x2A343A), 0.6f, 0.4f);

    private static readonly Colour cold = Colour.Hex(0xB8ECFF), red = Colour.Hex(0xFF2A20);

    public override Mood Mood { get; } = new()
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
        Motes = new(Colour.Hex(0xE0F0FF), 900, 0.02f, -0.12f),
    };

    public override Colour Guide => red;

    public override Breath Vents => Breath.Steam;

    public override Surface Floor { get; } = new(Colour.Hex(0x8898A0), 0.35f);

    public override Ground Ground => Ground.Tile;

    public override string Air => "Ice";

    public override Weathering FloorWear => new(0.35f, 0.1f, 0.5f, 1);

    public override Weathering WallWear => new(0.35f, 0.2f, 0, 0);

    public override Weathering Wear => new(0.35f, 0.3f, 0);

    /// <summary>
    /// The tube hangs 0.2 from the wall at height 3, and its light shines from a point slightly
    /// lower and 0.4 further out.
    /// </summary>
    public override Fixture WallLamp { get; } = new("cold tube", Stand.Wall, new(1.6f, 0.3f, 0.3f), static mason => Walls.Tube(mason, new(0, 3, 0.2f), 1.4f, steel, cold))
    { IsSolid = false, Shines = [new(new(0, 2.8f, 0.6f), cold, 0.95f, 8, 0.08f)] };

    public override Fixture HangingLamp { get; } = new("cooler", Stand.Ceiling, new(2.4f, 1, 1.2f), static mason =>
    {
        // Measured down from the ceiling: this casing spans -0.2 to -0.8, and the later parts are
        // fitted to those two heights.
        mason.Surface = panel;
        mason.Box(new(0, -0.5f, 0), new(2.2f, 0.6f, 0.9f), 0.05f);
        mason.Surface = dark;
        for (var side = -1; side <= 1; side += 2)
        {
            // Turn spins its (height, radius) profile about y; rotating by 90 degrees first makes
            // the ring face +z, and the translation then sets it into the casing's front.
            mason.At(Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(side * 0.52f, -0.5f, 0.44f), () => mason.Turn(Vector3.Zero, [(0, 0.26f), (0.05f, 0.26f), (0.05f, 0.2f), (0.02f, 0.18f)], 14));
            mason.Surface = frost;
            for (var i = 0; i < 4; i++)
                mason.Finer(1, () => mason.Turn(new(side * (0.25f + i * 0.22f), -0.8f, 0.3f - i % 2 * 0.5f), [(0, 0.03f), (-0.12f - 0.16f * Noise.Of(i + side), 0.002f)], 5));
        }
        mason.Surface = Walls.Light(cold);
        mason.Box(new(0, -0.83f, 0), new(1.8f, 0.06f, 0.12f), 0.02f);
    })
    { Shines = [new(new(0, -1.2f, 0), cold, 1.4f, 10)] };

    public override Fixture Portal { get; } = new("cold door", Stand.Wall, new(4, 3.6f, 0.7f), static mason =>
    {
        Walls.Gate(mason, 3.6f, 3.1f, 3.1f, panel, steel, 0.4f, 0.7f);
        mason.Surface = panel;
        // The leaf reaches from the floor to 3.1, the same as the gate's opening, and closes it
        // completely.
        mason.Box(new(0, 1.55f, 0.1f), new(2.8f, 3.1f, 0.26f), 0.06f, Sides.Hidden);
        mason.Surface = steel;
        mason.Box(new(0.95f, 1.4f, 0.3f), new(0.1f, 0.7f, 0.12f), 0.03f);
        mason.Box(new(-1.25f, 0.7f, 0.24f), new(0.4f, 0.16f, 0.1f), 0.02f);
        mason.Box(new(-1.25f, 2.4f, 0.24f), new(0.4f, 0.16f, 0.1f), 0.02f);
    });

    /// <summary>
    /// Runs lazily, one fixture per step of the caller's enumeration.
    /// </summary>
    protected override IEnumerable<Fixture> Furnish()
    {
        yield return new("meat rail", Stand.Middle, new(5, 3.4f, 2.6f), static mason =>
        {
            mason.Against(Vector3.UnitY);
            mason.Surface = steel;
            for (var x = -1; x <= 1; x += 2)
                for (var z = -1; z <= 1; z += 2)
                    mason.Box(new(x * 2.3f, 1.6f, z * 1.1f), new(0.1f, 3.2f, 0.1f), 0.02f, Sides.Bottom);
            for (var z = -1; z <= 1; z += 2)
                mason.Box(new(0, 3.2f, z * 0.8f), new(4.8f, 0.12f, 0.1f), 0.02f);
            // These beams tie the posts at z ±1.1 together and carry the rails at ±0.8, which
            // would otherwise hang free.
            for (var x = -1; x <= 1; x += 2)
                mason.Box(new(x * 2.3f, 3.2f, 0), new(0.1f, 0.12f, 2.3f), 0.02f);
            for (var i = 0; i < 8; i++)
                Carcass(mason, new(i % 4 * 1.1f - 1.65f, 3.1f, (i / 4 * 2 - 1) * 0.8f), i);
        })
        { Blocks = [(new(0, 1.6f, 0.8f), new(4.2f, 3, 0.7f)), (new(0, 1.6f, -0.8f), new(4.2f, 3, 0.7f))] };
        yield return new("carcass", Stand.Free, new(1, 3, 1), static mason =>
        {
            mason.Surface = steel;
            mason.Pipe([new(0, 5.6f, 0), new(0, 2.9f, 0)], 0.012f, 5);
            // The flesh ends 2.07 below the hook, so from 2.9 the carcass clears the floor by
            // 0.83.
            Carcass(mason, new(0, 2.9f, 0), 3);
        })
        { Weight = 1.2f, Suits = static role => role is ChamberRole.Hall or ChamberRole.Arena };
        yield return Stores.Shelf(steel);
        yield return new("chest freezer", Stand.Wall, new(1.9f, 1, 0.85f), static mason =>
        {
            mason.Against(Vector3.UnitY);
            mason.Surface = panel;
            mason.Box(new(0, 0.42f, 0), new(1.8f, 0.84f, 0.75f), 0.05f, Sides.Bottom);
            // The lid leaves a gap of 0.01 over the body, which reads as a seam, and juts out past
            // it at the front.
            mason.Box(new(0, 0.91f, 0.01f), new(1.84f, 0.12f, 0.8f), 0.05f);
            mason.Surface = blue;
            mason.Box(new(0, 0.7f, 0.385f), new(1.5f, 0.08f, 0.02f), 0, Sides.Back);
            mason.Surface = Walls.Light(red, 4);
            mason.Box(new(0.75f, 0.2f, 0.385f), new(0.06f, 0.04f, 0.02f), 0, Sides.Back);
        })
        { Row = 3 };
        yield return new("frozen crates", Stand.Free, new(1.9f, 1.3f, 1.5f), static mason =>
        {
            mason.Against(Vector3.UnitY);
            // Integer division does the stacking: four crates fill a two by two layer, and i = 4
            // wraps back to the first place, one level of 0.58 higher.
            for (var i = 0; i < 5; i++)
                mason.At(new(i % 2 * 0.82f - 0.41f, 0.3f + i / 4 * 0.58f, i / 2 % 2 * 0.66f - 0.33f), Noise.Of(i) * 8 - 4, () =>
                {
                    mason.Surface = i % 2 == 0 ? blue : plastic;
                    mason.Box(Vector3.Zero, new(0.78f, 0.56f, 0.62f), 0.03f, i < 4 ? Sides.Bottom : Sides.None);
                    mason.Surface = frost;
                    // A thin bumpy sheet, just above the crate's top at 0.28. The i in the noise
                    // position keeps the crates from having identical frost.
                    mason.Skin(5, 5, (x, z) => new((x - 0.5f) * 0.8f, 0.285f + 0.05f * Noise.Hills(x * 3, z * 3 + i, 4), (z - 0.5f) * 0.64f));
                });
        });
        yield return new("ice", Stand.Free, new(1.5f, 1, 1.4f), static mason =>
        {
            mason.Against(Vector3.UnitY);
            mason.Surface = ice;
            // Five lumps, each tilted by a hash value less 0.5 radians in x and z and then moved
            // into place; their low centres leave the undersides below the floor.
            for (var i = 0; i < 5; i++)
                mason.At(Matrix4x4.CreateRotationX(Noise.Of(i) - 0.5f) * Matrix4x4.CreateRotationZ(Noise.Of(i + 7) - 0.5f) * Matrix4x4.CreateTranslation(Noise.Of(i + 3) - 0.5f, 0.25f, Noise.Of(i + 5) - 0.5f), () => mason.Rock(Vector3.Zero, new(0.5f, 0.7f + 0.8f * Noise.Of(i + 9), 0.45f), i, 6));
        })
        { Weight = 0.6f };
        yield return new("snow", Stand.Floor, new(2, 0.2f, 1.8f), static mason =>
        {
            mason.Shades = false;
            mason.Surface = frost;
            // A dome that reaches zero 0.477 from the centre of the sheet, just inside its edge at
            // 0.5. Max stops the corners from plunging, where the formula would give -0.24. The
            // remaining -0.01, less the fine noise, keeps the rim under the floor, so the square
            // outline does not show.
            mason.Skin(10, 10, static (x, z) => new((x - 0.5f) * 2.2f, -0.01f + MathF.Max(0, 0.2f * (1 - 4.4f * ((x - 0.5f) * (x - 0.5f) + (z - 0.5f) * (z - 0.5f)))) * (0.6f + 0.6f * Noise.Hills(x * 4, z * 4, 4)) - 0.09f * Noise.Hills(x * 6, z * 6, 6, 3), (z - 0.5f) * 2));
        })
        { Weight = 1.5f };
        foreach (var thing in Remains.All)
            yield return thing;
    }

    protected override void BuildBay(Mason mason, float width, float height, int variant)
    {
        mason.Against(Vector3.UnitY);
        // One panel per 1.35 of width, rounded, but at least one: 0.6 wide would otherwise give
        // none.
        Walls.Panels(mason, width, 0.3f, height - 0.3f, panel, seam, Math.Max(1, (int)MathF.Round(width / 1.35f)));
        Walls.Band(mason, width, 0, 0.35f, 0.14f, steel, 0.03f);
        Walls.Band(mason, width, 1, 0.14f, 0.1f, steel, 0.03f);
        if (variant != 0)
        {
            mason.Surface = frost;
            // The upper edge stays straight at the wall's top, where y is 0; noise only moves the
            // lower edge. Variant picks the noise row, so variants 1 and 2 are frosted
            // differently.
            mason.Skin(12, 3, (x, y) => new((x - 0.5f) * width, height - y * (0.25f + 0.5f * Noise.Hills(x * 9, variant, 9)), 0.11f + 0.06f * (1 - y)));
        }
        // Nested conditions are not needed: variant 2 gets the frost above as well as this pipe,
        // provided the bay is wider than 3.
        if (variant == 2 && width > 3)
        {
            Walls.Pipe(mason, width, height - 1.1f, 0.08f, steel, dark);
            mason.Surface = frost;
            // Positions run from -0.4 to 0.4 of the width, so the icicles stay away from the bay's
            // ends whatever its size.
            for (var i = 0; i < 9; i++)
                mason.Finer(1, () => mason.Turn(new((i - 4) * width / 10 + 0.1f * Noise.Of(i), height - 1.16f, 0.25f), [(0, 0.03f), (-0.1f - 0.3f * Noise.Of(i + 9), 0.002f)], 5));
        }
    }

    protected override void BuildPillar(Mason mason, float height)
    {
        mason.Against(Vector3.UnitY);
        mason.Surface = steel;
        // Top and bottom are flagged because the column meets the ceiling and the floor.
        mason.Box(new(0, height / 2, 0.06f), new(0.3f, height, 0.3f), 0.03f, Sides.Top | Sides.Bottom);
        mason.Surface = frost;
        mason.Turn(new(0, 0, 0.1f), [(0, 0.42f), (0.1f, 0.3f), (0.35f, 0.2f), (0.5f, 0.16f)], 9);
    }

    protected override void BuildGate(Mason mason, float width, float opening, float height, bool isOnWay)
    {
        mason.Against(Vector3.UnitY);
        Walls.Gate(mason, width, opening, height, panel, isOnWay ? blue : steel, 0.36f, 0.6f);
        // Strips that hang in the doorway, pushed aside by whoever came last.
        mason.Surface = plastic;
        for (var i = 0; i < 5; i++)
            for (var side = -1; side <= 1; side += 2)
            {
                // The outermost strip hangs almost to the floor and each one further in is 0.4
                // shorter before the hash is taken off, so the middle stays clear. With an opening
                // of 2.5 the fifth is at most 0.75 long.
                var (x, drop) = (side * (width / 2 - 0.3f - i * 0.13f), opening - 0.15f - i * 0.4f - 0.3f * Noise.Of(i + side));
                // Sine of v bends the strip, and i shifts the phase so that neighbours do not bend
                // alike. Two-sided, as the sheet has no thickness.
                mason.Finer(i > 2 ? 1 : 0, () => mason.Skin(1, 4, (u, v) => new(x + (u - 0.5f) * 0.17f, opening - v * drop, 0.1f * MathF.Sin(v * 2 + i)), isTwoSided: true));
            }
    }

    protected override void BuildVault(Mason mason, float width, float depth, int variant)
    {
        Walls.Slab(mason, width, depth, panel);
        mason.Surface = steel;
        // Drawn on one edge only, so that adjoining panels do not both put a beam on the same
        // joint.
        mason.Box(new(0, -0.08f, depth / 2), new(width, 0.16f, 0.12f), 0.02f, Sides.Top | Sides.Left | Sides.Right);
        mason.Box(new(0, -0.25f, 0), new(0.08f, 0.1f, depth), 0.015f, Sides.Front | Sides.Back);
    }

    // Half a beast on its hook; the seed turns it.
    private static void Carcass(Mason mason, Vector3 hook, int seed) => mason.At(hook, seed * 67, () =>
    {
        mason.Surface = steel;
        mason.Pipe([Vector3.Zero, new(0, -0.2f, 0), new(0.06f, -0.3f, 0), new(0, -0.36f, 0)], 0.014f, 5);
        mason.Surface = meat;
        // Skin calls Flesh with turn going round the body and along going down it.
        mason.Skin(12, 16, static (turn, along) => Flesh(turn, along, 1));
        mason.Surface = fat;
        mason.Finer(1, () =>
        {
            for (var rib = 0; rib < 6; rib++)
                mason.Pipe([Flesh(0.08f, 0.4f + rib * 0.07f, 1.01f), Flesh(0.17f, 0.42f + rib * 0.07f, 1.04f), Flesh(0.26f, 0.43f + rib * 0.07f, 1.01f)], 0.014f, 5);
        });
    });

    /// <summary>
    /// Returns a point on the body below the hook: along 0 is at -0.32 and along 1 at -2.07.
    /// </summary>
    private static Vector3 Flesh(float turn, float along, float thick)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
        // The swell levels off from along 0.67, where Min clamps it, and the bulge at 0.62 adds up
        // to 0.17 on top. The last factor pinches the lower end nearly shut.
        var girth = thick * (0.05f + 0.13f * MathF.Sin(MathF.Min(1, along * 1.5f) * MathF.PI * 0.8f) + 0.17f * MathF.Exp(-(along - 0.62f) * (along - 0.62f) * 22)) * (along > 0.96f ? 0.3f : 1);
        return new(cos * girth * 0.75f, -0.32f - along * 1.75f, sin * girth * (sin > 0 ? 0.8f : 1.25f));
    }
}
