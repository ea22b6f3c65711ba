using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>The scene of the hub: the warrior stands in the gatehouse, before the gate to the tower.</summary>
public static class HubStage
{
    private const int Gatehouse = 1,
        Arsenal = 13;
    private const int Corner = 33,
        Width = 8,
        Depth = 11;

    /// <summary>The warrior faces the camera, a little turned.</summary>
    public const float Heading = 206;

    private static readonly HallProp[] props =
    [
        new(Gatehouse, "brazier", -3.3f, 8.6f, 0),
        new(Gatehouse, "brazier", 3.3f, 8.6f, 0),
        new(Gatehouse, "rack", -6.2f, 10.4f, 180),
        new(Gatehouse, "rack", 6.2f, 10.4f, 180),
        new(Gatehouse, "sandbags", -4.2f, 3.6f, 24),
        new(Gatehouse, "drums", 4.9f, 5.4f, 40),
        new(Arsenal, "ammunition", 3.9f, 3, -20),
        new(Gatehouse, "rubble", -2.2f, 4.6f, 0),
    ];

    /// <summary>Where the warrior's face points: beside the camera, to which only his eyes turn.</summary>
    public static Vector3 FaceTowards => Position + Angles.Direction(194) * 4 + new Vector3(0, 1.6f, 0);

    /// <summary>Where the warrior stands.</summary>
    public static Vector3 Position { get; } = new Vector3(Corner + Width / 2f, 0, Corner + Depth / 2f) * RoomPlan.Tile;

    [Template("Scenes/" + MapManager.HubScene)]
    private static SceneObject Make()
    {
        var (plan, theme) = (new RoomPlan(), Themes.Of(Gatehouse));
        var hall = plan.AddChamber(ChamberRole.Hall, Corner, Corner, Width, Depth, 5.5f, isOnMainPath: false);
        var scene = RoomFactory.Make("Hub", plan, theme, HallProp.Furnish(plan, hall, theme, props));
        scene.Attach(
            new Sky
            {
                Mood = theme.Mood with
                {
                    KeyFrom = new(-0.5f, 0.9f, -0.7f),
                    Key = Colour.Hex(0xF0E6D8),
                    KeyStrength = 0.4f,
                    FillStrength = 0.5f,
                    Fog = Colour.Hex(0x10161F),
                    FogDensity = 1.6f,
                },
            }
        );
        scene.Add(Light(new(-1.5f, 1.9f, -1.5f), Colour.Hex(0xFFE2C6), 2.2f, 4));
        scene.Add(Light(new(1.5f, 2.1f, 1.3f), Style.Accent, 0.5f, 5));
        scene.Add(
            new SceneObject("Eye")
            {
                LocalPosition = Position + new Vector3(0, 1.1f, -4.1f),
                LocalRotation = Angles.Rotation(4.4f, 0, 0),
                Components =
                [
                    new Camera
                    {
                        Depth = 1,
                        FieldOfView = 35,
                        IsCloseUp = true,
                    },
                ],
            }
        );
        return scene;
    }

    private static SceneObject Light(Vector3 offset, Colour colour, float strength, float range) =>
        new("Light")
        {
            LocalPosition = Position + offset,
            Components =
            [
                new Lamp
                {
                    Colour = colour,
                    Range = range,
                    Strength = strength,
                },
            ],
        };
}
