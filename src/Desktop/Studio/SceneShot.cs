/*
 * Loads one named scene and saves two pictures of it. Draw waits for the scene to become active,
 * adds a camera if there is none or a place was asked for, lets the scene run, hides the interface
 * and saves. DrawAbove then adds a second camera to the same world and saves beside the first
 * file; it comes last so that its camera doesn't affect the first picture.
 */
using System.Numerics;

namespace GreyBastion.Desktop;

/// <summary>Draws a scene after some ticks: from its own camera or at eye height, and from above.</summary>
internal static class SceneShot
{
    private const float EyeHeight = 1.75f;

    public static void Draw(string[] name, string file, Options options)
    {
        using var host = Studio.Open(
            options,
            () =>
            {
                // Seeded before loading, so that what the scene draws from this generator repeats
                // for the same seed.
                SeededRandom.Shared.Seed(options.Number("seed", 1));
                World.Current.Scenes.Load(name[0]);
            }
        );
        // Loading can take many ticks. The wait ends at tick 600 or when the window closes, and
        // drawing goes on either way.
        while (host.IsOpen && host.World.Scenes.Active != name[0] && host.World.Ticks < 600)
            host.Run(1);
        if (Camera.Main == null || options.Has("at"))
        {
            var stand = host.World.Find<MissionRoom>()?.spawningPoints.ElementAtOrDefault(options.Number("stand", 0))?.Owner;
            // Without "at", the eye is 2 behind the chosen spawning point, or 6 before the
            // training hall's centre in Z when there is no such point.
            var from = options.Point(
                "at",
                (stand?.ToWorld(new(0, 0, -2)) ?? TrainingHall.Centre + new Vector3(0, 0, -6)) + new Vector3(0, EyeHeight, 0)
            );
            foreach (var thing in Brawl.WithCamera(from, options.Float("heading", stand?.Heading ?? 0), options.Number("pitch", 6)))
                if (thing.Name == "Eye" || options.Has("brawl"))
                    host.World.Add(thing);
        }
        host.Run(options.Number("ticks", 60));
        if (host.World.Find<InterfaceManager>() is { } hud)
            hud.Owner.IsActive = false;
        // At least one tick must pass after hiding the interface, or the picture would still show
        // it.
        do host.Run(1);
        while (host.IsPainting);
        host.Save(file);
        DrawAbove(host, Path.ChangeExtension(file, "above.png"));
    }

    private static void DrawAbove(WindowHost host, string file)
    {
        var (low, high) = PreviewObjects.Bounds(
            host.World.Roots.SelectMany(static root => root.AllBelow<Renderer>())
                .Where(static thing => thing.IsRunning)
                .Select(static thing => thing.Owner)
        );
        // Only the aim depends on height, so the cap keeps tall things from lifting the middle far
        // above the ground.
        high.Y = MathF.Min(high.Y, 4);
        var (middle, size) = ((low + high) / 2, high - low);
        const float tilt = 62,
            angle = 30;
        var distance =
            MathF.Max(size.X / 2 * host.World.Stage.ScreenSize.Y / host.World.Stage.ScreenSize.X, size.Z / 2)
            / MathF.Tan(angle * MathF.PI / 360)
            * 1.05f;
        var camera = new SceneObject("Above")
        {
            LocalRotation = Angles.Rotation(tilt, 0, 0),
            Components =
            [
                new Camera
                {
                    FieldOfView = angle,
                    Depth = 101,
                    Near = distance * 0.3f,
                    Far = distance * 3,
                    Mood = host.World.Stage.Mood with { FogDensity = 0 },
                },
            ],
        };
        camera.LocalPosition = middle - camera.Forward * distance;
        host.World.Add(camera);
        // The new camera needs a tick to draw before the picture is saved.
        host.Run(1);
        host.Save(file);
    }
}
