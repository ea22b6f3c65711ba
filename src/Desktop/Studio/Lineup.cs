using System.Numerics;

namespace GreyBastion.Desktop;

/// <summary>Things in rows on an empty stage, seen from so far that those at the edge look as those in the middle do.</summary>
internal static class Lineup
{
    private const float Distance = 30;

    /// <summary>Draws them from left to right and then downward.</summary>
    /// <param name="things">Each with its origin where the middle of its cell shall be.</param>
    /// <param name="columns">How many stand in a row.</param>
    /// <param name="cell">The room of each, in metres.</param>
    /// <param name="file">Where the picture goes.</param>
    /// <param name="options">What was asked for.</param>
    public static void Draw(IReadOnlyList<Func<SceneObject>> things, int columns, Vector2 cell, string file, Options options)
    {
        var size = cell * new Vector2(columns, (things.Count + columns - 1) / columns);
        var pixels = size * MathF.Min(1800 / size.X, 1080 / size.Y);
        using var host = Studio.Open(options, static () => World.Current.Add(new SceneObject("Light") { Components = [new Sky { Mood = TemplateShot.Light }] }), (int)pixels.X, (int)pixels.Y);
        foreach (var (i, make) in things.Index())
            host.World.Add(new SceneObject("Cell") { LocalPosition = new((i % columns + 0.5f) * cell.X - size.X / 2, size.Y - (i / columns + 0.5f) * cell.Y, 0) }).Add(make());
        host.Run(2);
        // Far as they are, they are seen large.
        foreach (var shown in host.World.Roots.SelectMany(static root => root.AllBelow<Renderer>()))
            if (shown.Mesh is { } mesh)
                shown.Mesh = new() { Vertices = mesh.Vertices, Indices = mesh.Indices, Skin = mesh.Skin };
        var screen = host.World.Stage.ScreenSize;
        var half = MathF.Max(size.Y, size.X * screen.Y / screen.X) / 2;
        host.World.Add(new SceneObject("Camera")
        {
            LocalPosition = new(0, size.Y / 2, -Distance),
            Components = [new Camera { FieldOfView = MathF.Atan(half / Distance) * 360 / MathF.PI, Near = Distance - 5, Far = Distance + 5, Background = TemplateShot.Backdrop }],
        });
        host.Run(options.Number("ticks", 2));
        host.Save(file);
    }
}
