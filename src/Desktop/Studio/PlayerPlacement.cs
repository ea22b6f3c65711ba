using System.Globalization;
using System.Numerics;
using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>The steps of a play script that put the player somewhere.</summary>
internal static class PlayerPlacement
{
    private const float ShortestWall = 5,
        WallGap = 0.6f,
        DoorGap = 3,
        BossDoorGap = 1.4f;

    private static RoomPlan Plan => MissionRoom.instance!.Plan;

    public static void MoveTo(DetectorHandler player, string place)
    {
        var numbers = place.Split(',').Select(int.Parse).ToArray();
        Place(player, new(numbers[0], 0, numbers[1]), numbers[2]);
    }

    /// <summary>Puts the player in front of the first object of the room whose name contains a word.</summary>
    public static void StepUpTo(DetectorHandler player, string nameAndMetres)
    {
        var (name, metres) = (
            nameAndMetres.Split(',')[0].Replace('_', ' '),
            float.Parse(nameAndMetres.Split(',')[1], CultureInfo.InvariantCulture)
        );
        if (
            MapGroupRef
                .instance?.Owner.AllBelow<Behaviour>()
                .FirstOrDefault(part => part.Owner.Name.Contains(name, StringComparison.Ordinal))
            is not { Owner: var found }
        )
        {
            Debug.LogFault($"The room has no {name}");
            return;
        }
        var place = OnFloor((found.Position + found.Forward * metres) with { Y = 0 });
        Place(player, place, Angles.Of(found.Position - place));
    }

    /// <summary>Puts the player with the back to a long wall of the mission's room.</summary>
    public static void StandAtWall(DetectorHandler player, int index)
    {
        var wall = LongWall(index);
        Place(player, OnFloor((wall.From + wall.To) / 2 + wall.Inward * WallGap), wall.Heading);
    }

    /// <summary>Puts the player with the back to the corner at the start of a long wall.</summary>
    public static void StandInCorner(DetectorHandler player, int index)
    {
        var wall = LongWall(index);
        Place(player, OnFloor(wall.From + (wall.Inward + wall.Along) * WallGap), wall.Heading - 45);
    }

    public static void StandAtDoor(DetectorHandler player, int index)
    {
        var door = Plan.Doorways[index % Plan.Doorways.Count];
        Place(player, OnFloor(door.Position + door.Inward * DoorGap), door.Heading + 180);
    }

    public static void StandAtSpot(DetectorHandler player, string name)
    {
        var spot = Enum.Parse<BasementSpot>(name);
        Place(player, BasementStage.StandPoint(spot), BasementStage.PlaceOf(spot).Heading + 180);
    }

    /// <summary>Removes all enemies and puts the player before the boss's door.</summary>
    public static void SkipToBoss(DetectorHandler player, string _)
    {
        if (BossGameAreaManager.instance is not { Owner: var door })
        {
            Debug.LogFault("The room has no boss");
            return;
        }
        BattleManager.instance!.enemys.ForEach(static enemy => enemy.Owner.Destroy());
        Place(player, door.Position - door.Forward * BossDoorGap, door.Heading);
    }

    private static WallRun LongWall(int index)
    {
        var walls = Plan.Walls().Where(static wall => wall.Chamber.Role != ChamberRole.Passage && wall.Length > ShortestWall).ToArray();
        return walls[index % walls.Length];
    }

    private static Vector3 OnFloor(Vector3 place) => World.Current.WalkMap.Nearest(place);

    private static void Place(DetectorHandler player, Vector3 position, float heading)
    {
        (player.Owner.Position, player.Owner.Heading) = (position, heading);
        v3rdPersonCamera.instance?.Follow(player.Owner);
    }
}
