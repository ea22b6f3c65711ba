using System.Numerics;

namespace GreyBastion.Desktop;

/// <summary>Draws objects in a grid on an empty stage, from far enough away that perspective barely distorts them.</summary>
internal static class Lineup
{
    private const float Distance = 30;

    /// <summary>Draws the objects from left to right and top to bottom.</summary>
    /// <param name="objects">Creates each object, with its origin at the centre of its cell.</param>
    /// <param name="columns">Objects per row.</param>
    /// <param name="cell">The size of a cell, in metres.</param>
    /// <param name="file">The output file.</param>
    /// <param name="options">The command line.</param>
    public static void Draw(IReadOnlyList<Func<SceneObject>> objects, int columns, Vector2 cell, string file, Options options)
    {
        var size = cell * new Vector2(columns, (objects.Count + columns - 1) / columns);
        var pixels = size * MathF.Min(1800 / size.X, 1080 / size.Y);
        using var host = Studio.Open(
            options,
            static () => World.Current.Add(new SceneObject("Light") { Components = [new Sky { Mood = TemplateShot.Light }] }),
            (int)pixels.X,
            (int)pixels.Y
        );
        foreach (var (i, make) in objects.Index())
            host.World.Add(
                    new SceneObject("Cell")
                    {
                        LocalPosition = new((i % columns + 0.5f) * cell.X - size.X / 2, size.Y - (i / columns + 0.5f) * cell.Y, 0),
                    }
                )
                .Add(make());
        host.Run(2);
        // Drops the lower levels of detail: the objects are far away but large on screen.
        foreach (var shown in host.World.Roots.SelectMany(static root => root.AllBelow<Renderer>()))
            if (shown.Mesh is { } mesh)
                shown.Mesh = new()
                {
                    Vertices = mesh.Vertices,
                    Indices = mesh.Indices,
                    SoftIndices = mesh.SoftIndices,
                    Skin = mesh.Skin,
                    Pattern = mesh.Pattern,
                };
        var screen = host.World.Stage.ScreenSize;
        var half = MathF.Max(size.Y, size.X * screen.Y / screen.X) / 2;
        host.World.Add(
            new SceneObject("Camera")
            {
                LocalPosition = new(0, size.Y / 2, -Distance),
                Components =
                [
                    new Camera
                    {
                        FieldOfView = MathF.Atan(half / Distance) * 360 / MathF.PI,
                        Near = Distance - 5,
                        Far = Distance + 5,
                        Background = TemplateShot.Backdrop,
                    },
                ],
            }
        );
        host.Run(options.Number("ticks", 2));
        host.Save(file);
    }
}
