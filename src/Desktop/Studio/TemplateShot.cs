using System.Globalization;
using System.Numerics;

namespace GreyBastion.Desktop;

/// <summary>One thing on an empty stage, from one side or from several.</summary>
internal static class TemplateShot
{
    /// <summary>Light that flatters everything and colours nothing.</summary>
    public static readonly Mood Light = new()
    {
        KeyFrom = new(-0.5f, 0.9f, -0.75f),
        Key = Colour.Hex(0xFFF6EA),
        KeyStrength = 1.35f,
        FogDensity = 0,
        Sky = Colour.Hex(0x8A93A3),
        Ground = Colour.Hex(0x5E5A58),
        FillStrength = 1.2f,
        Rim = Colour.Hex(0x8FA9CC),
    };

    /// <summary>What stands behind things.</summary>
    public static readonly Colour Backdrop = Colour.Hex(0x4A4F59);

    public static void Draw(string path, string file, Options options)
    {
        using var host = Studio.Open(options, () => World.Current.Add(new SceneObject("Light") { Components = [new Sky { Mood = Light }] }), 1000, 1000);
        if (Things.Make(path) is not { } thing)
        {
            Debug.LogError($"There is no template {path}");
            return;
        }
        host.World.Add(thing);
        host.Run(options.Number("ticks", 2));
        var (low, high) = Box(thing);
        var middle = options.Text("at", "").Split(',') is [var x, var y, var z] ? new Vector3(Parse(x), Parse(y), Parse(z)) : (low + high) / 2;
        var reach = MathF.Max(0.05f, (high - low).Length() / 2) / Parse(options.Text("zoom", "1"));
        var camera = new SceneObject("Camera") { Components = [new Camera { FieldOfView = 28, Near = 0.02f, Background = Backdrop }] };
        host.World.Add(camera);
        var views = options.Number("views", 1);
        for (var i = 0; i < views; i++)
        {
            camera.LocalRotation = Angles.Turn(options.Number("pitch", 10), options.Number("heading", 205) + i * 360f / views, 0);
            camera.Position = middle - camera.Forward * (reach / MathF.Sin(14 * MathF.PI / 180));
            host.Run(1);
            host.Save(views == 1 ? file : Path.ChangeExtension(file, $"{i}.png"));
        }
    }

    private static (Vector3 Low, Vector3 High) Box(SceneObject thing)
    {
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var renderer in thing.AllBelow<Renderer>())
            if (renderer.Mesh is { } mesh)
                for (var corner = 0; corner < 8; corner++)
                {
                    var (a, b) = mesh.Bounds;
                    var at = renderer.Owner.ToWorld(new((corner & 1) == 0 ? a.X : b.X, (corner & 2) == 0 ? a.Y : b.Y, (corner & 4) == 0 ? a.Z : b.Z));
                    (low, high) = (Vector3.Min(low, at), Vector3.Max(high, at));
                }
        return low.X > high.X ? (-Vector3.One, Vector3.One) : (low, high);
    }

    private static float Parse(string text) => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) ? value : 0;
}
