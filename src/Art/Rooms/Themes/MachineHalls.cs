namespace GreyBastion.Art;

/// <summary>Floor 14: the machine halls. Brass wheels taller than houses, pistons in dark green, oil on everything, and a beat that one feels in the teeth.</summary>
internal sealed class MachineHalls : Theme
{
    private static readonly Surface
        green = new(Colour.Hex(0x24443A), 0.4f, 0.3f), brass = new(Colour.Hex(0xB88A3A), 0.28f, 1), bronze = new(Colour.Hex(0x7A5426), 0.35f, 1), iron = new(Colour.Hex(0x2A2C2E), 0.45f, 0.8f), dark = new(Colour.Hex(0x18201E), 0.6f, 0.3f),
        oil = new(Colour.Hex(0x08090A), 0.05f), steel = new(Colour.Hex(0x9AA0A4), 0.2f, 1), brick = new(Colour.Hex(0x4A3A32), 0.9f);

    private static readonly Colour gold = Colour.Hex(0xFFC05A), spark = Colour.Hex(0xFF8A30);

    public override Mood Mood { get; } = new()
    {
        KeyFrom = new(-0.4f, 1, 0.3f),
        Key = Colour.Hex(0xE0C898),
        KeyStrength = 0.38f,
        Sky = Colour.Hex(0x46483C),
        Ground = Colour.Hex(0x2A2218),
        FillStrength = 0.6f,
        Fog = Colour.Hex(0x1A1810),
        FogDensity = 0.8f,
        Rim = Colour.Hex(0xF0D8A0),
    };

    public override Colour Guide => Colour.Hex(0x6AFFC0);

    public override Breath Vents => Breath.Steam;

    public override Surface Floor { get; } = new(Colour.Hex(0x464842), 0.4f, 0.5f);

    public override Ground Ground => Ground.Steel;

    public override string Air => "Works";

    public override Weathering FloorWear => new(0.7f, 0.6f, 0.4f, 1);

    public override Weathering WallWear => new(0.75f, 0.5f, 0, 0.6f);

    public override Fixture WallLamp { get; } = new("globe", Stand.Wall, new(0.4f, 0.6f, 0.5f), static mason =>
    {
        mason.Surface = brass;
        mason.Pipe([new(0, 2.6f, 0.04f), new(0, 2.5f, 0.3f), new(0, 2.75f, 0.4f)], 0.03f, 6);
        mason.Turn(new(0, 2.75f, 0.4f), [(0, 0.06f), (0.04f, 0.1f)], 10);
        mason.Surface = Walls.Light(gold, 5);
        mason.Turn(new(0, 2.79f, 0.4f), [(0, 0.07f), (0.08f, 0.13f), (0.17f, 0.12f), (0.25f, 0.03f)], 10);
    })
    { IsSolid = false, Shines = [new(new(0, 2.8f, 0.75f), gold, 1.1f, 8)] };

    public override Fixture HangingLamp { get; } = new("great wheel", Stand.Ceiling, new(3, 1.6f, 3), static mason =>
    {
        mason.Surface = bronze;
        mason.Pipe([Vector3.Zero, new(0, -1.3f, 0)], 0.09f, 8);
        mason.At(Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(0, -1, 0), () => Gear(mason, 1.4f, 18, 0.2f, brass));
        mason.Surface = Walls.Light(gold, 5);
        mason.Turn(new(0, -1.5f, 0), [(0, 0.08f), (0.1f, 0.17f), (0.22f, 0.1f)], 10);
    })
    { Shines = [new(new(0, -1.8f, 0), gold, 1.7f, 11)] };

    public override Fixture Portal { get; } = new("geared gate", Stand.Wall, new(4.2f, 4, 0.8f), static mason =>
    {
        Walls.Gate(mason, 3.8f, 3.3f, 3.3f, brick, green, 0.45f, 0.8f);
        mason.Surface = iron;
        mason.Box(new(0, 1.65f, 0.04f), new(3, 3.3f, 0.12f), 0.02f, Sides.Hidden);
        mason.At(new(-0.55f, 1.9f, 0.16f), 0, () => Gear(mason, 0.85f, 14, 0.12f, brass));
        mason.At(new(0.72f, 1.1f, 0.16f), 0, () => Gear(mason, 0.55f, 10, 0.12f, bronze));
    });

    protected override IEnumerable<Fixture> Furnish()
    {
        yield return new("engine", Stand.Middle, new(3.6f, 4.4f, 5.4f), static mason =>
        {
            mason.Against(Vector3.UnitY);
            mason.Surface = iron;
            mason.Box(new(0, 0.25f, 0), new(2.8f, 0.5f, 5), 0.05f, Sides.Bottom);
            mason.Surface = green;
            mason.Box(new(0, 1, -1.2f), new(1.8f, 1, 2.2f), 0.06f);
            for (var i = 0; i < 2; i++)
            {
                mason.Turn(new(0, 1.5f, -1.8f + i * 1.2f), [(0, 0.5f), (0.1f, 0.42f), (1.2f, 0.42f), (1.3f, 0.52f), (1.4f, 0.52f)], 16);
                mason.Surface = steel;
                mason.Post(new(0, 2.9f, -1.8f + i * 1.2f), 0.1f, 0.5f + i * 0.5f, 8);
                mason.Surface = brass;
                mason.Turn(new(0, 1.5f, -1.8f + i * 1.2f), [(0.5f, 0.45f), (0.62f, 0.45f)], 16);
                mason.Surface = green;
            }
            mason.At(new(-0.75f, 2.1f, 1.3f), 90, () => Gear(mason, 1.9f, 26, 0.3f, bronze));
            mason.At(new(0.75f, 1.5f, 1.1f), 90, () => Gear(mason, 1.2f, 18, 0.22f, brass));
            mason.Surface = steel;
            mason.Pipe([new(-1.2f, 2.1f, 1.3f), new(1.2f, 2.1f, 1.3f)], 0.14f, 10, isClosed: true);
            mason.Beam(new(0.3f, 3.3f, -1.8f), new(0.3f, 2.5f, 1.2f), 0.14f, 0.2f, 0.03f);
        })
        { Shines = [new(new(0, 2.4f, 2.6f), gold, 0.9f, 7), new(new(2.2f, 1.5f, 0), spark, 0.8f, 6, 0.2f)], Blocks = [(new(0, 2, 0), new(2.8f, 4, 5))] };
        yield return new("wheels", Stand.Wall, new(2.6f, 3, 0.8f), static mason =>
        {
            mason.Surface = iron;
            mason.Box(new(0, 0.2f, 0), new(2.4f, 0.4f, 0.7f), 0.03f, Sides.Hidden);
            mason.At(new(-0.4f, 1.55f, 0.05f), 0, () => Gear(mason, 1.15f, 18, 0.2f, brass));
            mason.At(new(0.9f, 0.85f, 0.05f), 0, () => Gear(mason, 0.62f, 11, 0.2f, bronze));
            mason.At(new(0.75f, 2.5f, -0.1f), 0, () => Gear(mason, 0.5f, 10, 0.16f, steel));
        })
        { Row = 2, Weight = 1.5f };
        yield return new("pistons", Stand.Wall, new(2.2f, 2.8f, 0.9f), static mason =>
        {
            mason.Against(Vector3.UnitY);
            for (var i = 0; i < 3; i++)
            {
                var x = i * 0.7f - 0.7f;
                mason.Surface = green;
                mason.Turn(new(x, 0, 0), [(0, 0.32f), (0.1f, 0.26f), (1.1f, 0.26f), (1.16f, 0.32f), (1.26f, 0.32f)], 12);
                mason.Surface = steel;
                mason.Post(new(x, 1.26f, 0), 0.08f, 0.4f + 0.45f * Noise.Of(i + 3), 8);
                mason.Surface = brass;
                mason.Turn(new(x, 0.5f, 0), [(0, 0.29f), (0.1f, 0.29f)], 12);
                mason.Box(new(x, 1.72f + 0.45f * Noise.Of(i + 3), 0), new(0.3f, 0.16f, 0.3f), 0.03f);
            }
            mason.Surface = iron;
            mason.Box(new(0, 2.6f, -0.1f), new(2.2f, 0.2f, 0.4f), 0.03f);
        });
        yield return new("fallen gear", Stand.Free, new(2, 0.9f, 2), static mason =>
        {
            mason.Against(Vector3.UnitY);
            mason.At(Matrix4x4.CreateRotationX(MathF.PI / 2 - 0.35f) * Matrix4x4.CreateTranslation(0, 0.4f, 0), () => Gear(mason, 0.95f, 15, 0.2f, bronze));
            mason.Surface = iron;
            mason.Box(new(0.2f, 0.2f, -0.6f), new(0.7f, 0.4f, 0.4f), 0.03f, Sides.Bottom);
        });
        yield return new("tool bench", Stand.Wall, new(2.2f, 1.8f, 0.8f), static mason =>
        {
            mason.Against(Vector3.UnitY);
            mason.Surface = green;
            mason.Box(new(-0.65f, 0.42f, 0), new(0.7f, 0.84f, 0.66f), 0.02f, Sides.Hidden);
            mason.Surface = iron;
            mason.Box(new(0, 0.88f, 0), new(2.1f, 0.08f, 0.76f), 0.015f, Sides.Back);
            mason.Box(new(0.9f, 0.42f, 0), new(0.1f, 0.84f, 0.6f), 0.01f, Sides.Bottom);
            mason.Surface = dark;
            mason.Box(new(0, 1.45f, -0.35f), new(2.1f, 0.9f, 0.05f), 0.01f, Sides.Back);
            for (var i = 0; i < 7; i++)
            {
                mason.Surface = i % 2 == 0 ? steel : brass;
                mason.Finer(1, () => mason.Beam(new(i * 0.26f - 0.8f, 1.7f, -0.3f), new(i * 0.26f - 0.8f, 1.3f - 0.12f * Noise.Of(i), -0.3f), 0.03f + 0.02f * Noise.Of(i + 5), 0.02f, 0.005f));
            }
            mason.At(Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(0.4f, 0.96f, 0), () => Gear(mason, 0.2f, 9, 0.06f, brass));
        });
        yield return new("oil", Stand.Floor, new(1.8f, 0.1f, 1.8f), static mason =>
        {
            mason.Surface = oil;
            Remains.Splash(mason, Vector3.Zero, 0.8f, 8);
            Remains.Splash(mason, new(0.7f, 0, -0.6f), 0.18f, 2);
        })
        { Weight = 1.4f };
        yield return Stores.Drums(green, iron);
        yield return Stores.Rubble(brick);
        foreach (var thing in Remains.All)
            yield return thing;
    }

    protected override void BuildBay(Mason mason, float width, float height, int variant)
    {
        mason.Against(Vector3.UnitY);
        mason.IsJointed = true;
        Walls.Plain(mason, width, 1.3f, height, brick);
        mason.IsJointed = false;
        Walls.Panels(mason, width, 0, 1.3f, green, iron, 3);
        Walls.Band(mason, width, 1.25f, 0.12f, 0.12f, brass, 0.025f);
        Walls.Band(mason, width, height - 0.5f, 0.4f, 0.2f, green, 0.04f);
        if (variant == 1 && width > 3)
        {
            mason.At(new(-0.5f, 2.7f, 0.2f), 0, () => Gear(mason, 0.85f, 15, 0.12f, bronze));
            mason.At(new(0.8f, 2.2f, 0.2f), 0, () => Gear(mason, 0.52f, 10, 0.12f, brass));
        }
        else if (variant == 2)
            Walls.Pipe(mason, width, height - 0.85f, 0.14f, brass, iron);
    }

    protected override void BuildPillar(Mason mason, float height)
    {
        mason.Against(Vector3.UnitY);
        mason.Surface = green;
        mason.Turn(new(0, 0, 0.15f), [(0, 0.4f), (0.2f, 0.4f), (0.3f, 0.27f), (height - 0.6f, 0.23f), (height - 0.4f, 0.36f), (height, 0.4f)], 12);
        mason.Surface = brass;
        mason.Turn(new(0, 0, 0.15f), [(0.9f, 0.29f), (1.02f, 0.29f)], 12);
    }

    protected override void BuildGate(Mason mason, float width, float opening, float height, bool isOnWay)
    {
        mason.Against(Vector3.UnitY);
        Walls.Gate(mason, width, opening, height, brick, isOnWay ? green : iron, 0.42f, 0.75f);
        mason.Surface = brass;
        mason.Box(new(0, opening + 0.38f, 0.3f), new(width + 0.34f, 0.08f, 0.2f), 0.02f);
    }

    protected override void BuildVault(Mason mason, float width, float depth, int variant)
    {
        Walls.Slab(mason, width, depth, dark);
        mason.Surface = green;
        mason.Box(new(0, -0.2f, depth / 2), new(width, 0.4f, 0.2f), 0.03f, Sides.Top | Sides.Left | Sides.Right);
        mason.Surface = brass;
        mason.Finer(1, () => mason.Box(new(0, -0.42f, depth / 2), new(width, 0.05f, 0.3f), 0.01f, Sides.Left | Sides.Right));
        mason.Surface = steel;
        mason.Pipe([new(variant - 0.5f, -0.5f, -depth / 2), new(variant - 0.5f, -0.5f, depth / 2)], 0.07f, 7, isClosed: true);
    }

    /// <summary>A toothed wheel with spokes that looks along z.</summary>
    private static void Gear(Mason mason, float radius, int teeth, float thickness, Surface metal)
    {
        mason.Surface = metal;
        var rim = new Vector2[teeth * 4];
        for (var i = 0; i < rim.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * (i + (i % 4 is 1 or 3 ? 0.12f : 0)) / rim.Length);
            rim[i] = new Vector2(sin, cos) * (i % 4 is 1 or 2 ? radius : radius * (1 - 1.6f / teeth));
        }
        mason.Plate(rim, thickness / 2, -thickness / 2, hasBack: true);
        mason.Surface = dark;
        mason.Finer(1, () =>
        {
            for (var i = 0; i < 5; i++)
            {
                var angle = MathF.Tau * i / 5;
                var at = new Vector3(MathF.Sin(angle), MathF.Cos(angle), 0) * radius * 0.5f;
                for (var side = -1; side <= 1; side += 2)
                    mason.At(Matrix4x4.CreateRotationX(side * MathF.PI / 2) * Matrix4x4.CreateTranslation(at + new Vector3(0, 0, side * thickness / 2)), () => mason.Turn(Vector3.Zero, [(-0.01f, radius * 0.19f), (0.006f, radius * 0.19f)], 9));
            }
        });
        mason.Surface = iron;
        mason.At(Matrix4x4.CreateRotationX(MathF.PI / 2), () => mason.Turn(Vector3.Zero, [(-thickness * 0.8f, radius * 0.14f), (thickness * 0.8f, radius * 0.14f)], 10));
    }
}
