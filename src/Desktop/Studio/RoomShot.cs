/*
 * Builds tower rooms by number and saves a picture of each. For one room it opens a host, puts a
 * model at the spawning points, lets two ticks pass and then adds one of two cameras: one above
 * the floor, or one following a model of the player. More ticks run after that, so the picture
 * shows the room as the new camera sees it. The options choose the seed, the view and the waiting
 * time.
 */
using System.Globalization;
using System.Numerics;
using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>Draws a tower room from the player's camera somewhere along the main path, or from above without ceilings.</summary>
internal static class RoomShot
{
    /// <summary>
    /// Both are in degrees: how far the camera above looks down, and its field of view.
    /// </summary>
    private const float Tilt = 60,
        Angle = 30;

    public static void Draw(string[] names, string file, Options options)
    {
        // Several rooms can't share one file, so the number goes before the extension: "shot.png"
        // becomes "shot.5.png" for room 5.
        foreach (var name in names)
            DrawRoom(name, names.Length == 1 ? file : Path.ChangeExtension(file, $"{name}.png"), options);
    }

    private static void DrawRoom(string name, string file, Options options)
    {
        // Set inside the callback, which must have run by the time Studio.Open returns, because
        // the room is used straight afterwards.
        SceneObject? room = null;
        using var host = Studio.Open(
            options,
            () =>
                room = World.Current.Add(
                    RoomFactory.Make(RoomRequest.For(int.Parse(name, CultureInfo.InvariantCulture), options.Number("seed", 1)))
                )
        );
        var places = room!.Get<MissionRoom>()!;
        // Figures repeat after five points, with ids 30001 to 30005.
        foreach (var (i, point) in places.spawningPoints.Index())
            Stand(point.Owner, Figures.Enemy(30001 + i % 5), "Zombie");
        host.Run(2);
        if (options.Has("above"))
            LookFromAbove(room, options.Number("heading", 0), options.Number("from", 0), host.World.Stage.ScreenSize);
        else
        {
            // They open for fighters, and those here are only models.
            foreach (var door in room.AllBelow<DoorBase>())
                door.OpenDoor();
            foreach (var door in room.AllBelow<BossDoor>())
                door.SetOpen(true);
            LookAhead(places, options);
        }
        host.Run(options.Number("ticks", 30));
        host.Save(file);
    }

    private static void LookFromAbove(SceneObject room, float heading, float from, Vector2 screen)
    {
        foreach (
            var piece in room.AllBelow<MeshRenderer>()
                .Select(static piece => piece.Owner)
                .Where(static piece => piece.Parent is { Name: "Ceiling" })
                .ToArray()
        )
            piece.IsActive = false;
        var (low, high) = PreviewObjects.Bounds(
            room.AllBelow<MeshRenderer>().Select(static piece => piece.Owner).Where(static piece => piece.Name == "Floor")
        );
        // Turns the view a quarter when the floor is longer in Z than in X, so that its long side
        // runs across the picture.
        heading += high.Z - low.Z > high.X - low.X ? 90 : 0;
        var size = Vector3.Transform(high - low, Angles.Rotation(-heading));
        // Backs off until the floor fits the vertical field of view, unless "from" gives the
        // distance. A 20 by 10 floor on a 16:9 screen needs max(20 * 9 / 16, 10 * 0.95) = 11.25 of
        // height; half of that over tan 15° is 21, and the margin makes it 22.7.
        var distance =
            from > 0
                ? from
                : MathF.Max(MathF.Abs(size.X) * screen.Y / screen.X, MathF.Abs(size.Z) * 0.95f)
                    / 2
                    / MathF.Tan(Angle * MathF.PI / 360)
                    * 1.08f;
        var camera = new SceneObject("Above")
        {
            LocalRotation = Angles.Rotation(Tilt, heading, 0),
            Components =
            [
                new Camera
                {
                    FieldOfView = Angle,
                    Near = distance * 0.3f,
                    Far = distance * 3,
                    Mood = World.Current.Stage.Mood with { FogDensity = 0 },
                },
            ],
        };
        camera.LocalPosition = (low + high) / 2 - camera.Forward * distance;
        World.Current.Add(camera);
    }

    // Looks from the player's start, from a doorway of the main path, or at a named object.
    private static void LookAhead(MissionRoom room, Options options)
    {
        // This is the room's own start object, not a copy, so the assignments below move it.
        // "step" counts doorways from 1; its default 0 asks for index -1, which finds none and
        // leaves the start as it is. "near" is applied last and wins over "step".
        var from = room.playerStartPoint;
        if (
            room
                .Plan.Doorways.Where(static doorway => doorway is { IsOnMainPath: true, LeadsToExit: false })
                .ElementAtOrDefault(options.Number("step", 0) - 1) is
            { } doorway
        )
            (from.Position, from.Heading) = (doorway.Position + doorway.Inward * options.Number("inside", 2), doorway.Heading);
        if (
            options.Has("near")
            && room.Owner.AllBelow<Behaviour>().FirstOrDefault(thing => thing.Owner.Name == options.Text("near", ""))?.Owner is { } thing
        )
            (from.Position, from.Heading) = options.Has("inside")
                ? (thing.Position + thing.Forward * options.Number("inside", 2) + thing.Right * 2, thing.Heading + 180)
                : (thing.Position + new Vector3(-1.3f, 0, -2.2f), 0);
        var view = new v3rdPersonCamera();
        World.Current.Add(new SceneObject("Eye") { Components = [new Camera { FieldOfView = 40 }, view] });
        view.Follow(Stand(from, Figures.Of(new()), "Character"));
        view.mouseX += options.Number("heading", 0);
    }

    private static SceneObject Stand(SceneObject at, Figure figure, string machine)
    {
        var body = World.Current.Add(PreviewObjects.Of(figure, Motions.Machine(machine)));
        (body.Position, body.Rotation) = (at.Position, at.Rotation);
        return body;
    }
}
