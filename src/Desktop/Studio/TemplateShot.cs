/*
 * Photographs preview objects through Studio's window, and tells one object from several. With
 * several paths, Draw hands Lineup a function per path, and Stand makes each object when that
 * function is called. With one path it opens its own window, lets the object run, measures it, and
 * then moves a camera round it, saving an image per view. Both ways rely on the check of all paths
 * at the start of Draw, since the results of PreviewObjects.Make are used without a null check.
 */
using System.Numerics;

namespace GreyBastion.Desktop;

/// <summary>Draws one object on an empty stage from one or several sides, or several objects in a row.</summary>
internal static class TemplateShot
{
    /// <summary>Neutral studio lighting.</summary>
    public static readonly Mood Light = new()
    {
        KeyFrom = new(-0.5f, 0.9f, -0.75f),
        Key = Colour.Hex(0xFFF6EA),
        KeyStrength = 0.7f,
        FogDensity = 0,
        Sky = Colour.Hex(0x8A93A3),
        Ground = Colour.Hex(0x5E5A58),
        FillStrength = 0.9f,
        Rim = Colour.Hex(0x8FA9CC),
    };

    /// <summary>The background colour.</summary>
    public static readonly Colour Backdrop = Colour.Hex(0x4A4F59);

    public static void Draw(string[] path, string file, Options options)
    {
        // Runs before a window opens; Studio.Run catches this exception, prints the message and
        // returns 1.
        if (Array.Find(path, static one => !PreviewObjects.Exists(one)) is { } unknown)
            throw new ArgumentException($"There is no template, enemy or weapon '{unknown}'.");
        if (path.Length > 1)
        {
            Lineup.Draw(
                [.. path.Select(one => (Func<SceneObject>)(() => Stand(one, options)))],
                options.Number("columns", path.Length),
                new(1.6f, 2.9f),
                file,
                options
            );
            return;
        }
        using var host = Studio.Open(
            options,
            () => World.Current.Add(new SceneObject("Light") { Components = [new Sky { Mood = Light }] }),
            1000,
            1000
        );
        var thing = host.World.Add(PreviewObjects.Make(path[0])!);
        host.Run(options.Number("ticks", 2));
        // Measured only after the ticks have run, so the box fits the object as it stands then.
        var (low, high) = PreviewObjects.Bounds([thing]);
        var middle = options.Point("at", (low + high) / 2);
        // Half the box's diagonal is the radius of a sphere round the object. The floor of 0.05
        // keeps a tiny or flat object from pulling the camera into it.
        var reach = MathF.Max(0.05f, (high - low).Length() / 2) / options.Float("zoom", 1);
        var eye = new Camera
        {
            FieldOfView = 28,
            Near = 0.02f,
            Background = Backdrop,
        };
        var camera = host.World.Add(new SceneObject("Camera") { Components = [eye] });
        var views = options.Number("views", 1);
        for (var i = 0; i < views; i++)
        {
            // Four views from 205 give 205, 295, 385 and 475 degrees.
            var heading = options.Number("heading", 205) + i * 360f / views;
            camera.LocalRotation = Angles.Rotation(options.Number("pitch", 10), heading, 0);
            // The key light turns with the camera, so each view is lit from the same side.
            eye.Mood = Light with { KeyFrom = Vector3.Transform(Light.KeyFrom, Angles.Rotation(heading)) };
            // 14 degrees is half the field of view, so the sphere just fits: a reach of 1 puts the
            // camera about 4.13 away.
            camera.Position = middle - camera.Forward * (reach / MathF.Sin(14 * MathF.PI / 180));
            host.Run(1);
            // A series turns gun.png into gun.0.png, gun.1.png and so on, names that Studio.Run's
            // search for new files also matches.
            host.Save(views == 1 ? file : Path.ChangeExtension(file, $"{i}.png"));
        }
    }

    private static SceneObject Stand(string path, Options options)
    {
        var thing = PreviewObjects.Make(path)!;
        (thing.LocalPosition, thing.Heading) = (new(0, -1.22f, 0), -options.Number("heading", 205));
        return thing;
    }
}
