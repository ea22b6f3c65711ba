using System.Numerics;
using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>A lit hall full of props, where fighters, blows and cameras are tried out.</summary>
internal static class TrainingHall
{
    internal static readonly Surface
        Plate = new(Colour.Hex(0x5A606C), 0.34f, 0.25f), Dark = new(Colour.Hex(0x2A2F3A), 0.5f, 0.45f), Panel = new(Colour.Hex(0x4C566B), 0.55f, 0.3f),
        Wood = new(Colour.Hex(0x9A7B4F), 0.8f), Rust = new(Colour.Hex(0x8C4A26), 0.75f, 0.3f), Yellow = new(Colour.Hex(0xD99A1E), 0.6f),
        Red = new(Colour.Hex(0xA5321F), 0.5f, 0.3f), Blue = new(Colour.Hex(0x2B5E80), 0.5f, 0.3f);

    /// <summary>The empty hall, with what brings it to life.</summary>
    /// <param name="life">What happens in it.</param>
    public static SceneObject Make(params Behaviour[] life)
    {
        var hall = new SceneObject("Hall")
        {
            Components = [new Sky { Mood = new() { KeyFrom = new(0.4f, 1, -0.45f), KeyStrength = 0.5f, FillStrength = 0.7f } }, .. life],
        };
        Floor(hall);
        for (var i = 0; i < 3; i++)
            Wall(hall, i * 90);
        Wall(hall, 270, gate: 4);
        TrainingCorridor.Add(hall, new(-8.2f, 0, 1));
        Lamp(hall, new(-4, 2.85f, 7.65f), 0x3CC8FF);
        Lamp(hall, new(4, 2.85f, 7.65f), 0x3CC8FF);
        Lamp(hall, new(0, 3.3f, 7.65f), 0xFF3B20);
        Lamp(hall, new(-7.65f, 2.85f, 0), 0xFFB45A, 90);
        Lamp(hall, new(7.65f, 2.85f, -1), 0xFFB45A, 90);
        Lamp(hall, new(0, 2.85f, -7.65f), 0x9FD0FF);
        Crate(hall, new(-5.2f, 0, 5.1f), 1, 12);
        Crate(hall, new(-6.4f, 0, 4.6f), 1, -8);
        Crate(hall, new(-5.7f, 1, 4.9f), 0.84f, 30);
        Crate(hall, new(5.9f, 0, 5.3f), 1.1f, 6);
        Crate(hall, new(6.2f, 0, -4.1f), 1, -20);
        Barrel(hall, new(4.4f, 0, 6.1f), Red);
        Barrel(hall, new(3.7f, 0, 6.5f), Blue);
        Barrel(hall, new(-6.5f, 0, -3.2f), Red);
        for (var i = 0; i < 34; i++)
            Rubble(hall, i);
        return hall;
    }

    private static void Floor(SceneObject hall)
    {
        Add(hall, static forge => { forge.Surface = Plate; forge.Box(new(0, -0.1f, 0), new(16, 0.2f, 16), 0.001f); }, Vector3.Zero, 0, new(0.55f, 0.3f, 0.35f, 2), false);
        Add(hall, forge =>
        {
            forge.Surface = Dark;
            forge.Box(new(0, 0.004f, 3), new(16, 0.01f, 0.5f), 0.001f);
            forge.Box(new(0, 0.004f, -3), new(16, 0.01f, 0.5f), 0.001f);
        }, Vector3.Zero, 0, new(0.6f, 0.5f, 0.1f), false);
        hall.Add(new SceneObject("Floor") { LocalPosition = new(0, -0.5f, 0), Components = [new BoxCollider { Size = new(16, 1, 16) }] });
    }

    /// <param name="gate">The panel that is left out; none if below 0.</param>
    private static void Wall(SceneObject hall, float heading, int gate = -1)
    {
        var (left, right) = (gate < 0 ? 8 : gate * 2 - 7.83f, gate < 0 ? 8 : gate * 2 - 6.17f);
        Add(hall, forge =>
        {
            for (var i = 0; i < 8; i++)
            {
                var x = i * 2 - 7f;
                forge.Surface = Dark;
                forge.Box(new(x - 1, 1.9f, 7.72f), new(0.34f, 3.8f, 0.5f), 0.05f);
                if (i == gate)
                    continue;
                forge.Box(new(x, 0.55f, 7.9f), new(1.9f, 1.1f, 0.3f), 0.04f);
                forge.Surface = Panel;
                forge.Box(new(x, 2, 7.92f), new(1.66f, 1.5f, 0.22f), 0.05f);
                forge.Box(new(x, 3.2f, 7.92f), new(1.66f, 0.7f, 0.22f), 0.05f);
            }
            forge.Surface = Dark;
            forge.Box(new(0, 3.85f, 7.6f), new(16, 0.5f, 0.8f), 0.06f);
            forge.Box(new((left - 8) / 2, 2.1f, 8.1f), new(left + 8, 4.2f, 0.2f), 0.01f);
            if (gate >= 0)
            {
                forge.Box(new((right + 8) / 2, 2.1f, 8.1f), new(8 - right, 4.2f, 0.2f), 0.01f);
                forge.Box(new((left + right) / 2, 3.4f, 8.1f), new(right - left, 1.6f, 0.2f), 0.01f);
            }
            forge.Surface = Rust;
            forge.Box(new(0, 3.5f, 7.45f), new(16, 0.12f, 0.12f), 0.03f);
            forge.Surface = Yellow;
            for (var i = 0; i < 4; i++)
                forge.Box(new(i * 0.5f - 0.75f, 2.7f, 7.78f), new(0.13f, 0.16f, 0.05f), 0.01f);
        }, Vector3.Zero, heading, new(0.7f, 0.8f, 0), heading is 0 or 90);
        var solid = new SceneObject("Wall") { LocalRotation = Angles.Turn(heading), Components = [new BoxCollider { Centre = new((left - 8) / 2, 2, 8.1f), Size = new(left + 8, 4, 1) }] };
        if (gate >= 0)
            solid.Add(new SceneObject("Wall") { Components = [new BoxCollider { Centre = new((right + 8) / 2, 2, 8.1f), Size = new(8 - right, 4, 1) }] });
        hall.Add(solid);
    }

    internal static void Lamp(SceneObject hall, Vector3 at, int colour, float heading = 0)
    {
        Add(hall, forge =>
        {
            forge.Surface = new(Colour.Hex(colour).Mix(Colour.White, 0.35f), 0.4f, 0, 5);
            forge.Box(Vector3.Zero, new(1.2f, 0.09f, 0.07f), 0.02f);
            forge.Surface = Dark;
            forge.Box(new(0, 0.07f, 0.03f), new(1.34f, 0.06f, 0.16f), 0.015f);
        }, at, heading, default, false);
        var inward = Vector3.Normalize(new Vector3(-at.X, 0, -at.Z)) * 0.35f;
        hall.Add(new SceneObject("Lamp") { LocalPosition = at + inward - new Vector3(0, 0.1f, 0), Components = [new Lamp { Colour = Colour.Hex(colour), Reach = 8, Strength = 1.2f }] });
    }

    private static void Crate(SceneObject hall, Vector3 at, float size, float heading)
    {
        Add(hall, forge =>
        {
            var (s, h) = (size, size / 2);
            forge.Surface = Wood;
            forge.Box(new(0, h, 0), new(s * 0.94f, s * 0.94f, s * 0.94f), 0.01f);
            forge.Surface = new(Colour.Hex(0x7D6139), 0.8f);
            for (var i = 0; i < 4; i++)
            {
                var (x, z) = ((i & 1) * 2 - 1, (i >> 1) * 2 - 1);
                forge.Box(new(x * h * 0.93f, h, z * h * 0.93f), new(s * 0.1f, s, s * 0.1f), 0.012f);
                foreach (var y in (ReadOnlySpan<float>)[0.05f, 0.95f])
                {
                    forge.Box(new(0, s * y, z * h * 0.94f), new(s * 0.9f, s * 0.1f, s * 0.08f), 0.012f);
                    forge.Box(new(x * h * 0.94f, s * y, 0), new(s * 0.08f, s * 0.1f, s * 0.9f), 0.012f);
                }
            }
        }, at, heading, new(0.6f, 0.6f, 0), true);
        hall.Add(new SceneObject("Crate") { LocalPosition = at, LocalRotation = Angles.Turn(heading), Components = [new BoxCollider { Centre = new(0, size / 2, 0), Size = new(size) }] });
    }

    private static void Barrel(SceneObject hall, Vector3 at, Surface paint) => Add(hall, forge =>
    {
        forge.Surface = paint;
        forge.Turn([(0, 0.27f), (0.02f, 0.3f), (0.28f, 0.29f), (0.3f, 0.31f), (0.33f, 0.29f), (0.58f, 0.29f), (0.6f, 0.31f), (0.63f, 0.29f), (0.88f, 0.3f), (0.9f, 0.28f), (0.9f, 0.24f), (0.87f, 0.23f)], 18);
    }, at, 0, new(0.8f, 1, 0), true);

    private static void Rubble(SceneObject hall, int i)
    {
        var size = new Vector3(0.05f + Noise.Of(i * 7) * 0.13f, 0.02f + Noise.Of(i * 7 + 1) * 0.04f, 0.04f + Noise.Of(i * 7 + 2) * 0.08f);
        Add(hall, forge =>
        {
            forge.Surface = i % 3 == 0 ? Rust : i % 3 == 1 ? Dark : Panel;
            forge.Box(new(0, size.Y / 2, 0), size, 0.008f);
        }, new(Noise.Of(i * 7 + 3) * 14 - 7, 0, Noise.Of(i * 7 + 4) * 14 - 7), Noise.Of(i * 7 + 5) * 360, new(0.4f, 0.8f, 0), true);
    }

    internal static void Add(SceneObject hall, Action<Forge> build, Vector3 at, float heading, Weathering weathering, bool castsShadow)
    {
        var forge = new Forge();
        build(forge);
        hall.Add(new SceneObject
        {
            LocalPosition = at,
            LocalRotation = Angles.Turn(heading),
            Components = [new MeshRenderer { Mesh = forge.Build(), IsStatic = true, Weathering = weathering, CastsShadow = castsShadow }],
        });
    }
}
