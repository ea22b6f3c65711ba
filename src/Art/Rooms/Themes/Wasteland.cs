/*
 * Dresses an open-air street as a room theme: house fronts serve as wall bays, poles as pillars,
 * and wrecks and rubbish as furniture. Properties supply the mood, the lamps and the portal,
 * Furnish yields the loose pieces, and the Build methods draw the structure at the sizes the
 * caller asks for. Drawing goes through a Mason whose Surface remains set until changed, so
 * materials and shapes must keep their order. Car is shared by two fixtures that differ in paint
 * and weight.
 */
namespace GreyBastion.Art;

/// <summary>Outside the tower: streets that nobody sweeps any more. Wrecked cars, fences, broken fronts with a light left on, and a sick green moon.</summary>
internal sealed class Wasteland : Theme
{
    private static readonly Surface
        asphalt = new(Colour.Hex(0x3A3C3E), 0.85f), brick = new(Colour.Hex(0x5A3E34), 0.9f), plaster = new(Colour.Hex(0x6A685E), 0.95f), kerb = new(Colour.Hex(0x6E7070), 0.85f), rust = new(Colour.Hex(0x6A3822), 0.8f, 0.4f), steel = new(Colour.Hex(0x43484C), 0.5f, 0.7f),
        black = new(Colour.Hex(0x0E1012), 0.6f), glass = new(Colour.Hex(0x1C2A2E), 0.08f, 0.2f), weed = new(Colour.Hex(0x3A4A22), 0.95f), wood = new(Colour.Hex(0x4E4234), 0.9f), yellow = new(Colour.Hex(0xB08A22), 0.7f);

    private static readonly Colour moon = Colour.Hex(0xB0D8B0), sodium = Colour.Hex(0xFFA040), window = Colour.Hex(0xFFC880);

    public override Mood Mood { get; } = new()
    {
        KeyFrom = new(-0.6f, 1, -0.4f),
        Key = moon,
        KeyStrength = 0.7f,
        Sky = Colour.Hex(0x34463C),
        Ground = Colour.Hex(0x20261E),
        FillStrength = 0.7f,
        Fog = Colour.Hex(0x1A2820),
        FogDensity = 1.1f,
        Rim = Colour.Hex(0xB8E0B8),
        Motes = new(Colour.Hex(0xC8C8B0), 900, 0.03f, -0.25f),
    };

    public override Colour Guide => sodium;

    /// <summary>
    /// With no ceiling, walls may rise above the room's height, which BuildBay and BuildGate make
    /// use of.
    /// </summary>
    public override bool HasCeiling => false;

    public override Surface Floor => asphalt;

    public override Ground Ground => Ground.Earth;

    public override string Air => "Waste";

    public override Weathering FloorWear => new(0.8f, 0.2f, 0.55f);

    public override Weathering WallWear => new(0.85f, 0.5f, 0, 0.5f);

    public override Fixture WallLamp { get; } = new("street lamp", Stand.Wall, new(0.6f, 4.6f, 1.6f), static mason =>
    {
        mason.Surface = steel;
        // The pole stands 0.5 out from the wall, then bends forward over the last 0.4 of its rise
        // to carry the lamp head at z 1.6.
        mason.Pipe([new(0, 0, 0.5f), new(0, 4.2f, 0.5f), new(0, 4.6f, 0.9f), new(0, 4.6f, 1.5f)], 0.06f, 7);
        mason.Turn(new(0, 0, 0.5f), [(0, 0.16f), (0.4f, 0.1f)], 8);
        mason.Box(new(0, 4.58f, 1.6f), new(0.26f, 0.1f, 0.5f), 0.03f);
        mason.Surface = Walls.Light(sodium, 6);
        // The glowing pane spans y 4.50 to 4.54 and the head ends at 4.53, so it peeps out below
        // by 0.03.
        mason.Box(new(0, 4.52f, 1.6f), new(0.18f, 0.04f, 0.38f), 0.01f);
    })
    { IsSolid = false, Shines = [new(new(0, 4.1f, 1.6f), sodium, 1.5f, 11, 0.06f)] };

    public override Fixture HangingLamp { get; } = new("traffic light", Stand.Ceiling, new(1, 2, 1), static mason =>
    {
        mason.Surface = black;
        // The factor i * 2 - 1 gives -1 and 1, so the two ropes run 9 out to either side, far
        // beyond the fixture's own width.
        for (var i = 0; i < 2; i++)
            mason.Rope(new(0, -0.8f, 0), new((i * 2 - 1) * 9, 0.4f, 0), 0.6f, 0.018f, 5);
        mason.Surface = yellow;
        mason.Box(new(0, -1.4f, 0), new(0.36f, 1, 0.3f), 0.04f);
        for (var i = 0; i < 3; i++)
        {
            // Only the top lamp glows red; the two below it are black. The fixture's light is red
            // to match.
            mason.Surface = i == 0 ? Walls.Light(Colour.Hex(0xFF2A1A), 6) : black;
            for (var side = -1; side <= 1; side += 2)
                mason.Finer(i, () => mason.Box(new(0, -1.1f - i * 0.3f, side * 0.155f), new(0.2f, 0.2f, 0.02f), 0.02f));
        }
    })
    { Shines = [new(new(0, -1.2f, 0.6f), Colour.Hex(0xFF3A20), 0.9f, 8, 0.4f)] };

    public override Fixture Portal { get; } = new("barrier", Stand.Wall, new(4.4f, 3.6f, 0.8f), static mason =>
    {
        Walls.Gate(mason, 4, 3.2f, 3.2f, plaster, kerb, 0.5f, 0.8f);
        // The ribs have the width and height of the opening, 3.2 by 3.2, and so close it.
        Walls.Ribs(mason, 3.2f, 0, 3.2f, steel, 0.3f);
        mason.Surface = yellow;
        mason.Box(new(0, 1.2f, 0.16f), new(3, 0.24f, 0.04f), 0.01f, Sides.Back);
    });

    protected override IEnumerable<Fixture> Furnish()
    {
        yield return new("bus", Stand.Middle, new(3, 3, 8.4f), static mason =>
        {
            mason.Against(Vector3.UnitY);
            mason.Surface = rust;
            mason.Box(new(0, 0.95f, 0), new(2.5f, 1.1f, 8), 0.14f);
            mason.Box(new(0, 2.75f, 0), new(2.5f, 0.35f, 8), 0.14f);
            mason.Surface = glass;
            // The glass spans y 1.475 to 2.625 and reaches into both the body, which ends at 1.5,
            // and the roof, which starts at 2.575.
            mason.Box(new(0, 2.05f, 0), new(2.36f, 1.15f, 7.8f), 0.03f);
            mason.Surface = rust;
            // Eight posts a side, 1.1 apart from z -3.85 to 3.85, stand out past the glass and
            // divide it into windows.
            for (var i = 0; i < 8; i++)
                for (var side = -1; side <= 1; side += 2)
                    mason.Box(new(side * 1.2f, 2.05f, i * 1.1f - 3.85f), new(0.1f, 1.2f, 0.14f), 0.02f);
            mason.Surface = black;
            // The quarter turn about z lays each wheel's axis along x before it is moved into
            // place. With radius 0.46 at height 0.42 the tyres dip 0.04 into the ground.
            for (var z = -1; z <= 1; z += 2)
                for (var side = -1; side <= 1; side += 2)
                    mason.At(Matrix4x4.CreateRotationZ(MathF.PI / 2) * Matrix4x4.CreateTranslation(side * 1.15f, 0.42f, z * 2.6f), () => mason.Turn(Vector3.Zero, [(-0.16f, 0.46f), (0.16f, 0.46f)], 14));
            mason.Surface = Walls.Light(window, 2.5f);
            // The lit pane lies at x -1.2, just outside the glass that ends at -1.18, and the
            // light stands on that same side at x -2.
            mason.Box(new(-1.2f, 2.05f, 1.65f), new(0.02f, 0.9f, 0.9f), 0, Sides.Right);
        })
        { Shines = [new(new(-2, 1.8f, 1.6f), window, 0.8f, 6, 0.5f)] };
        // Suits limits the car to halls and arenas; the other roles get false.
        yield return new("car", Stand.Free, new(2, 1.5f, 4.3f), static mason => Car(mason, rust)) { Weight = 1.1f, Suits = static role => role is ChamberRole.Hall or ChamberRole.Arena };
        yield return new("dark car", Stand.Free, new(2, 1.5f, 4.3f), static mason => Car(mason, new(Colour.Hex(0x2C3E4A), 0.5f, 0.3f))) { Weight = 0.8f, Suits = static role => role is ChamberRole.Hall or ChamberRole.Arena };
        yield return new("concrete block", Stand.Free, new(2.4f, 0.9f, 0.7f), static mason =>
        {
            mason.Against(Vector3.UnitY);
            mason.Surface = kerb;
            mason.Box(new(0, 0.2f, 0), new(2.3f, 0.4f, 0.6f), 0.06f, Sides.Bottom);
            mason.Box(new(0, 0.62f, 0), new(2.3f, 0.5f, 0.3f), 0.06f);
        })
        { Weight = 1.1f };
        yield return new("burning drum", Stand.Free, new(0.9f, 1.2f, 0.9f), static mason =>
        {
            Stores.Drum(mason, Vector3.Zero, rust);
            Flames.Burn(mason, new(0, 0.85f, 0), 0.6f, 4, 5);
        })
        { Weight = 0.9f, Shines = [new(new(0, 1.4f, 0), sodium, 1.2f, 7, 0.25f)] };
        yield return new("bin", Stand.Wall, new(1.7f, 1.4f, 1), static mason =>
        {
            mason.Against(Vector3.UnitY);
            mason.Surface = new(Colour.Hex(0x2A4634), 0.6f, 0.2f);
            mason.Box(new(0, 0.62f, 0), new(1.6f, 1, 0.85f), 0.05f);
            // The lid's back edge is near its local origin, so the turn opens it there like a
            // hinge. The negative angle lifts the front, to about y 1.49.
            mason.At(Matrix4x4.CreateRotationX(-0.4f) * Matrix4x4.CreateTranslation(0, 1.15f, -0.4f), () => mason.Box(new(0, 0, 0.42f), new(1.64f, 0.07f, 0.9f), 0.02f));
            mason.Surface = black;
            for (var i = 0; i < 3; i++)
                mason.Rock(new(i * 0.45f - 0.45f, 1.12f, 0.1f), new(0.5f, 0.35f, 0.5f), i, 7);
        });
        yield return new("weeds", Stand.Floor, new(1, 0.4f, 1), static mason =>
        {
            mason.Surface = weed;
            // Root and tip use the same noise with factors 0.5 and 1.1, so a blade leans away from
            // the middle: noise 0.9 puts the root at 0.2 and the tip at 0.44.
            for (var i = 0; i < 12; i++)
                mason.Finer(i % 3 == 0 ? 0 : 1, () => mason.Beam(new((Noise.Of(i) - 0.5f) * 0.5f, 0, (Noise.Of(i + 9) - 0.5f) * 0.5f), new((Noise.Of(i) - 0.5f) * 1.1f, 0.2f + 0.3f * Noise.Of(i + 5), (Noise.Of(i + 9) - 0.5f) * 1.1f), 0.03f, 0.008f, 0));
        })
        { Weight = 2 };
        yield return Stores.Papers;
        yield return Stores.Pallet;
        yield return Stores.Rubble(brick);
        foreach (var thing in Remains.All)
            yield return thing;
    }

    /// <summary>
    /// The wall's top ignores heights below 4 and adds a part that depends on the variant, for an
    /// uneven skyline. With height 3 and noise 0.5 it is 4 + 1.2 + 0.75 = 5.95. With noise from 0
    /// up it is at least 5.2, which leaves room for the upper windows that end at 4.75.
    /// </summary>
    protected override void BuildBay(Mason mason, float width, float height, int variant)
    {
        mason.Against(Vector3.UnitY);
        // The fronts of houses: a shutter or a door below, windows above, most of them blind.
        var top = MathF.Max(height, 4) + 1.2f + 1.5f * Noise.Of(variant * 7 + 3);
        mason.IsJointed = true;
        Walls.Plain(mason, width, 0, top, variant == 1 ? brick : plaster);
        mason.IsJointed = false;
        Walls.Band(mason, width, 0, 0.2f, 0.3f, kerb, 0.03f);
        Walls.Band(mason, width, 3.2f, 0.16f, 0.16f, kerb, 0.03f);
        // Narrow bays stop here with wall and bands only, as the door and windows below are laid
        // out for a width of 3 or more.
        if (width < 3)
            return;
        if (variant == 0)
        {
            mason.At(new(0, 0, 0.02f), 0, () => Walls.Ribs(mason, 2.4f, 0.2f, 2.6f, steel, 0.24f));
        }
        else
        {
            // The door starts at y 0.2, on top of the kerb band, and together with the window
            // spans x -1.25 to 1.45, which fits a half width of 1.5.
            mason.Surface = wood;
            mason.Box(new(-0.7f, 1.25f, 0.07f), new(1.1f, 2.1f, 0.08f), 0.02f, Sides.Back);
            mason.Surface = glass;
            mason.Box(new(0.85f, 1.6f, 0.06f), new(1.2f, 1.2f, 0.05f), 0.01f, Sides.Back);
        }
        // The step of 2 skips the middle, so i is -1 and 1 and the windows sit a quarter of the
        // width to either side.
        for (var i = -1; i <= 1; i += 2)
        {
            // Just one window is lit: the right one in variant 2.
            var isLit = variant == 2 && i > 0;
            mason.Surface = isLit ? Walls.Light(window, 1.8f) : glass;
            mason.Box(new(i * width / 4, 4.15f, 0.055f), new(0.9f, 1.2f, 0.03f), 0, Sides.Back);
            mason.Surface = kerb;
            mason.Box(new(i * width / 4, 3.5f, 0.12f), new(1.1f, 0.1f, 0.2f), 0.02f, Sides.Back);
            mason.Surface = wood;
            // Dark windows are boarded. Multiplying the angle by i tilts the two boards in
            // opposite directions.
            if (!isLit)
                mason.Finer(1, () => mason.At(Matrix4x4.CreateRotationZ(0.3f * i) * Matrix4x4.CreateTranslation(i * width / 4, 4.15f, 0.09f), () => mason.Box(Vector3.Zero, new(1.2f, 0.16f, 0.03f), 0.01f)));
        }
    }

    protected override void BuildPillar(Mason mason, float height)
    {
        mason.Against(Vector3.UnitY);
        mason.Surface = steel;
        mason.Pipe([new(0, 0, 0.1f), new(0, 5, 0.1f)], 0.05f, 6);
    }

    protected override void BuildGate(Mason mason, float width, float opening, float height, bool isOnWay)
    {
        mason.Against(Vector3.UnitY);
        // The gate is at least 4.8 high: a height of 3 becomes 4.8, while 6 stays 6.
        Walls.Gate(mason, width, opening, MathF.Max(height, 4.8f), plaster, isOnWay ? yellow : kerb, 0.4f, 0.7f);
    }

    protected override void BuildVault(Mason mason, float width, float depth, int variant) => Walls.Slab(mason, width, depth, steel);

    private static void Car(Mason mason, Surface paint)
    {
        mason.Against(Vector3.UnitY);
        mason.Surface = paint;
        mason.Box(new(0, 0.62f, 0), new(1.8f, 0.6f, 4.1f), 0.14f);
        mason.Surface = glass;
        // The cabin starts at y 0.9, just inside the body that ends at 0.92, and the painted roof
        // plate covers its top.
        mason.Loaf(new(0, 0.9f, -0.15f), new(1.6f, 0.52f, 2.2f), 0.3f);
        mason.Surface = paint;
        mason.Box(new(0, 1.43f, -0.15f), new(1.24f, 0.06f, 1.4f), 0.03f);
        mason.Surface = black;
        // Both signs of z and side give the four wheels. They reach x 0.94, a little past the
        // body's 0.9, so they show from the side.
        for (var z = -1; z <= 1; z += 2)
            for (var side = -1; side <= 1; side += 2)
                mason.Finer(0, () => mason.At(Matrix4x4.CreateRotationZ(MathF.PI / 2) * Matrix4x4.CreateTranslation(side * 0.82f, 0.32f, z * 1.3f), () => mason.Turn(Vector3.Zero, [(-0.12f, 0.33f), (0.12f, 0.33f)], 12)));
        mason.Surface = steel;
        // The bumpers start at z 2.01, inside the body that ends at 2.05, so they look attached at
        // both ends.
        mason.Box(new(0, 0.42f, 2.06f), new(1.7f, 0.16f, 0.1f), 0.03f);
        mason.Box(new(0, 0.42f, -2.06f), new(1.7f, 0.16f, 0.1f), 0.03f);
    }
}
