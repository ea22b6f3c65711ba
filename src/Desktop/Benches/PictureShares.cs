using System.Numerics;
using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>Follows lines of sight through a room's plan, to tell which share of the picture shows what.</summary>
internal static class PictureShares
{
    private const int Columns = 32,
        Rows = 18;
    private const float Step = 0.2f,
        Farthest = 50;

    /// <summary>The share that lies outside the room, and how much of its middle half standing walls nearer than the player cover.</summary>
    public static (float Outside, float NearWall) Of(Camera camera, RoomPlan plan, float toPlayer)
    {
        var (outside, near) = (0, 0);
        for (var column = 0; column < Columns; column++)
        for (var row = 0; row < Rows; row++)
        {
            var pixel = new Vector2((column + 0.5f) / Columns, (row + 0.5f) / Rows) * World.Current.Stage.ScreenSize;
            var (isOutside, distance) = Follow(camera.Owner.Position, camera.DirectionThrough(pixel), plan);
            if (isOutside)
                outside++;
            else if (distance < toPlayer && column is >= Columns / 4 and < Columns * 3 / 4)
                near++;
        }
        return (outside / (float)(Columns * Rows), near / (float)(Columns / 2 * Rows));
    }

    /// <summary>Goes on until it meets a floor, a ceiling, a standing wall or the rock behind one that has made way.</summary>
    private static (bool IsOutside, float Distance) Follow(Vector3 eye, Vector3 direction, RoomPlan plan)
    {
        var room = ChamberAt(plan, eye);
        for (var distance = Step; distance < Farthest; distance += Step)
        {
            var point = eye + direction * distance;
            var next = ChamberAt(plan, point);
            if (next == null != (room == null))
            {
                // Over the walls of an open room there is only the sky.
                if (point.Y > (next ?? room)!.Height && direction.Y > 0)
                    return (false, Farthest);
                // The backs of walls aren't drawn.
                if (next == null && IsStanding(point, direction))
                    return (false, distance);
            }
            room = next;
            if (point.Y < (room == null ? 0 : plan.FloorAt(point)))
                return (room == null, Farthest);
            if (direction.Y > 0 && point.Y > room?.Height)
                return (false, Farthest);
        }
        return (room == null, Farthest);
    }

    private static bool IsStanding(Vector3 point, Vector3 direction) =>
        Camera.Main is not { } camera
        || !MissionRoom.instance!.HasWallBetween(camera.Owner.Position, camera.Sight.Chest)
        || !camera.SeesThrough(point) && !camera.SeesThrough(point - direction * Step);

    private static Chamber? ChamberAt(RoomPlan plan, Vector3 point) =>
        plan.At(point) is { } chamber && chamber.DistanceToCorner(point) >= 0 ? chamber : null;
}
