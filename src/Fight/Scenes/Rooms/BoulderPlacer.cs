using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Lays out the boulders of a death run: two in each corridor, zigzagging from wall to wall towards the player.</summary>
internal static class BoulderPlacer
{
    private const float LegLength = 8,
        WallGap = 0.35f,
        SafeEntry = 5,
        StartGap = 2;

    /// <summary>Adds the paths to a layout and keeps props off them.</summary>
    public static void Place(RoomLayout layout, PlacementGrid grid)
    {
        foreach (var corridor in layout.Plan.Chambers.Where(static chamber => chamber.Role == ChamberRole.Corridor))
        {
            var entry = layout.Plan.Doorways.First(doorway => doorway.Chamber == corridor);
            foreach (var side in (ReadOnlySpan<int>)[1, -1])
            {
                var path = Zigzag(corridor, entry.Inward, side);
                layout.BoulderPaths.Add(path);
                foreach (var (from, to) in path.Zip(path.Skip(1)))
                    grid.ReserveLine(from, to, MissionProps.BoulderRadius);
            }
        }
    }

    private static Vector3[] Zigzag(Chamber corridor, Vector3 forward, int firstSide)
    {
        var (length, width) = (MathF.Max(corridor.Size.X, corridor.Size.Y), MathF.Min(corridor.Size.X, corridor.Size.Y));
        var (start, end) = (corridor.Centre + forward * (length / 2 - StartGap), corridor.Centre - forward * (length / 2 - SafeEntry));
        var aside = Vector3.Cross(Vector3.UnitY, forward) * (firstSide * (width / 2 - MissionProps.BoulderRadius - WallGap));
        var legs = (int)MathF.Round(Vector3.Distance(start, end) / LegLength);
        return
        [
            .. Enumerable
                .Range(0, legs + 1)
                .Select(node => Vector3.Lerp(start, end, node / (float)legs) + (node % 2 == 0 ? aside : -aside)),
        ];
    }
}
