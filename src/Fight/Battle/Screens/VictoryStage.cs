using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>The stage of the victory screen, placed far from every room, with its own camera.</summary>
internal static class VictoryStage
{
    private const float Radius = 9;

    private static readonly Mood light = new()
    {
        KeyFrom = new(-0.6f, 0.8f, -0.7f),
        Key = Colour.Hex(0xFFE9CC),
        KeyStrength = 0.75f,
        Sky = Colour.Hex(0x42546E),
        Ground = Colour.Hex(0x2A2622),
        FillStrength = 0.8f,
        Rim = Colour.Hex(0x7FD6FF),
        Fog = Colour.Hex(0x0B1019),
        FogDensity = 0.05f,
    };

    private static readonly Lazy<MeshData> mesh = new(static () =>
    {
        var forge = new HardSurfaceBuilder { Surface = new(Colour.Hex(0x39414F), 0.45f, 0.3f) };
        forge.Lathe([(-0.3f, 0.001f), (-0.3f, 1.75f), (-0.04f, 1.75f), (0, 1.7f), (0, 0.001f)], 48);
        forge.Surface = new(Colour.Hex(0x20262F), 0.7f, 0.1f);
        forge.Box(new(0, -0.4f, 0), new(Radius * 2, 0.2f, Radius * 2), 0.01f);
        forge.Surface = new(Style.Accent, 0.4f, 0, 2.2f);
        forge.Lathe([(-0.2f, 1.752f), (-0.2f, 1.772f), (-0.17f, 1.772f), (-0.17f, 1.752f)], 64);
        for (var i = 0; i < 7; i++)
        {
            var (sin, cos) = MathF.SinCos((i - 3) * 0.34f);
            forge.Surface = new(Colour.Hex(0x2B323E), 0.6f, 0.25f);
            forge.Box(new(sin * 6.4f, 2.2f, cos * 6.4f), new(0.8f, 5.2f, 0.8f), 0.06f);
            forge.Surface = new(i % 2 == 0 ? Style.Price : Style.Accent, 0.4f, 0, 2.4f);
            forge.Box(new(sin * 5.96f, 2.3f, cos * 5.96f), new(0.05f, 1.8f, 0.05f), 0.01f);
        }
        return forge.Build();
    });

    /// <summary>The stage's world position.</summary>
    public static Vector3 Position { get; } = new(0, -300, 0);

    /// <summary>Builds the stage, its lights, and a camera that frames the warrior on the left of the screen.</summary>
    public static SceneObject Make() =>
        new("Set")
        {
            LocalPosition = Position,
            Children =
            [
                new("Stage") { Components = [new MeshRenderer { Mesh = mesh.Value }] },
                new("Warm")
                {
                    LocalPosition = new(-2.6f, 2.8f, -1.6f),
                    Components =
                    [
                        new Lamp
                        {
                            Colour = Colour.Hex(0xFFB060),
                            Range = 7,
                            Strength = 1.1f,
                        },
                    ],
                },
                new("Cold")
                {
                    LocalPosition = new(2.4f, 2.2f, 2.4f),
                    Components =
                    [
                        new Lamp
                        {
                            Colour = Style.Accent,
                            Range = 7,
                            Strength = 1.8f,
                        },
                    ],
                },
                new("Eye")
                {
                    LocalPosition = new(1.15f, 1.25f, -4.4f),
                    LocalRotation = Angles.Rotation(3, 0, 0),
                    Components =
                    [
                        new Camera
                        {
                            Depth = 10,
                            FieldOfView = 36,
                            IsCloseUp = true,
                            Mood = light,
                            Background = Colour.Hex(0x070A10),
                        },
                    ],
                },
            ],
        };
}
