using System.Diagnostics;
using System.Numerics;

namespace GreyBastion.Desktop;

/// <summary>Measures the build time of a tower room and the frame rate of a camera flight through it.</summary>
internal static class RoomBench
{
    private const int Rooms = 7,
        Views = 8;

    /// <summary>Prints both for each floor, at the lowest graphics level by default.</summary>
    public static void Run(Options options)
    {
        var level = options.Number("level", 0);
        using var host = new WindowHost("Bench", static () => { }, null, 1280, 720, isSilent: true);
        if (!host.IsOpen)
            return;
        (host.World.Stage.Level, host.World.Stage.FrameRate) = (level, 0);
        for (var floor = options.Number("floor", 1); floor <= options.Number("floor", 15); floor++)
        {
            var id = StaticFloorPlanData.RoomOf(floor, 1);
            var watch = Stopwatch.StartNew();
            Resources.Load<ScenePreparation>($"Scenes/{id}")!();
            var preparation = watch.ElapsedMilliseconds;
            var times = new List<double>();
            SceneObject? room = null;
            for (var seed = 0; seed < Rooms; seed++)
            {
                room?.Destroy();
                host.World.Tick();
                watch.Restart();
                room = host.World.Add(RoomFactory.Make(RoomRequest.For(id, seed)));
                host.World.Tick();
                times.Add(watch.Elapsed.TotalMilliseconds);
            }
            times.Sort();
            Console.WriteLine(
                FormattableString.Invariant(
                    $"floor {floor}: parts made ahead in {preparation} ms, a room built in {times[Rooms / 2]:0} ms (at most {times[^1]:0}); {Walk(host, room!.Get<MissionRoom>()!):0} frames a second at 1280 x 720, level {level}"
                )
            );
            room.Destroy();
        }
    }

    private static double Walk(WindowHost host, MissionRoom room)
    {
        var eye = host.World.Add(new SceneObject("Eye") { Components = [new Camera()] });
        var corners = room.pathNodes.Select(static node => node.Position).Prepend(room.playerStartPoint.Position).ToArray();
        // The first round warms up, the second is measured.
        var watch = new Stopwatch();
        for (var round = 0; round < 2; round++)
        {
            watch.Restart();
            for (var i = 0; i < (corners.Length - 1) * Views; i++)
            {
                var (from, to) = (corners[i / Views], corners[i / Views + 1]);
                eye.Position = Vector3.Lerp(from, to, i % Views / (float)Views) + Vector3.UnitY * 2.6f;
                eye.Rotation = Angles.Rotation(10, Angles.Of(to - from), 0);
                host.Run(1);
            }
        }
        eye.Destroy();
        return (corners.Length - 1) * Views / watch.Elapsed.TotalSeconds;
    }
}
