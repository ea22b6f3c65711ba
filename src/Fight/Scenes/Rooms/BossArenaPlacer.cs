using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Furnishes the arena of a boss room: a landmark at the back, and nothing to get stuck on.</summary>
internal static class BossArenaPlacer
{
    private const float WallStrip = 1.6f,
        LandmarkGap = 0.6f;

    /// <summary>Places the landmark, and reserves the floor so that no other props follow.</summary>
    public static void Place(RoomLayout layout, PlacementGrid grid, Doorway door)
    {
        var arena = door.Chamber;
        PlaceLandmark(layout, grid, door);
        grid.Reserve(arena.Centre, MathF.Min(arena.Size.X, arena.Size.Y) / 2 - WallStrip);
    }

    // It stands before one of the two diagonal walls that the player faces on entering.
    private static void PlaceLandmark(RoomLayout layout, PlacementGrid grid, Doorway door)
    {
        var landmark = Landmarks.Of(layout.Theme);
        var walls = layout.Walls[door.Chamber].Where(run => Vector3.Dot(run.Inward, door.Inward) is < -0.5f and > -0.9f);
        foreach (var wall in walls)
            for (var gap = LandmarkGap; gap < 4; gap += LandmarkGap)
            {
                var position = (wall.From + wall.To) / 2 + wall.Inward * (landmark.Size.Z / 2 + gap);
                if (grid.TryPlace(new(position, wall.Heading), landmark.Size, landmark.Colliders) is not { } place)
                    continue;
                layout.Props.Add(new(landmark, place.Position, place.Heading));
                return;
            }
    }
}
