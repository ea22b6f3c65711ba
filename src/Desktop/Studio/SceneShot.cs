using System.Numerics;

namespace GreyBastion.Desktop;

/// <summary>A scene after some time: from its own camera or a player's eye, and from above.</summary>
internal static class SceneShot
{
    private const float EyeHeight = 1.75f;

    public static void Draw(string[] name, string file, Options options)
    {
        using var host = Studio.Open(options, () => World.Current.Scenes.Load(name[0]));
        while (host.IsOpen && host.World.Scenes.Active != name[0] && host.World.Ticks < 600)
            host.Run(1);
        if (Camera.Main == null || options.Has("at"))
            host.World.Add(new SceneObject("Eye")
            {
                LocalPosition = options.Point("at", new(1.2f, EyeHeight, -4.6f)),
                LocalRotation = Angles.Turn(options.Number("pitch", 8), options.Number("heading", -6), 0),
                Components = [new Camera { FieldOfView = 60, Depth = 100 }],
            });
        host.Run(options.Number("ticks", 60));
        host.Save(file);
        DrawAbove(host, Path.ChangeExtension(file, "above.png"));
    }

    private static void DrawAbove(WindowHost host, string file)
    {
        var (low, high) = Things.Box(host.World.Roots);
        high.Y = MathF.Min(high.Y, 4);
        var (middle, size) = ((low + high) / 2, high - low);
        const float tilt = 62, angle = 30;
        var distance = MathF.Max(size.X * 0.5f, size.Z * 0.95f) / MathF.Tan(angle * MathF.PI / 360) * 1.1f;
        var camera = new SceneObject("Above") { LocalRotation = Angles.Turn(tilt, 0, 0), Components = [new Camera { FieldOfView = angle, Depth = 101, Near = distance * 0.3f, Far = distance * 3, Mood = host.World.Stage.Mood with { FogDensity = 0 } }] };
        camera.LocalPosition = middle - camera.Forward * distance;
        host.World.Add(camera);
        host.Run(1);
        host.Save(file);
    }
}
