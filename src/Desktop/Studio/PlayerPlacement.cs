using System.Globalization;
using System.Numerics;
using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>The steps of a play script that put the player somewhere.</summary>
internal static class PlayerPlacement
{
    /// <summary>In how many ways one can run out of a chamber through one doorway.</summary>
    public const int WaysThroughDoor = 6;

    private const float ShortestWall = 5,
        WallGap = 0.6f,
        DoorGap = 3,
        BossDoorGap = 1.4f,
        ArenaGap = 5;

    private static RoomPlan Plan => MissionRoom.instance!.Plan;

    public static void MoveTo(DetectorHandler player, string place)
    {
        var numbers = place.Split(',').Select(int.Parse).ToArray();
        PlayerRoot.Place(player, new(numbers[0], 0, numbers[1]), numbers[2]);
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
        PlayerRoot.Place(player, place, Angles.Of(found.Position - place));
    }

    /// <summary>Puts the player with the back to a long wall of the mission's room.</summary>
    public static void StandAtWall(DetectorHandler player, int index)
    {
        var wall = LongWall(index);
        PlayerRoot.Place(player, OnFloor((wall.From + wall.To) / 2 + wall.Inward * WallGap), wall.Heading);
    }

    /// <summary>Puts the player with the back to the corner at the start of a long wall.</summary>
    public static void StandInCorner(DetectorHandler player, int index)
    {
        var wall = LongWall(index);
        PlayerRoot.Place(player, OnFloor(wall.From + (wall.Inward + wall.Along) * WallGap), wall.Heading - 45);
    }

    public static void StandAtDoor(DetectorHandler player, int index)
    {
        var door = Plan.Doorways[index % Plan.Doorways.Count];
        PlayerRoot.Place(player, OnFloor(door.Position + door.Inward * DoorGap), door.Heading + 180);
    }

    /// <summary>Puts the player where running on leads close past one side of a doorway, straight or at an angle.</summary>
    public static void StartThroughDoor(DetectorHandler player, int way)
    {
        const float FromSide = 0.6f,
            Before = 2,
            Angle = 25;
        var door = Plan.Doorways[way / WaysThroughDoor % Plan.Doorways.Count];
        var (side, turn) = (way % 2 * 2 - 1, way % WaysThroughDoor / 2 - 1);
        var heading = door.Heading + 180 + turn * Angle;
        var post = door.Position + Angles.Direction(door.Heading + 90) * (side * (door.Width / 2 - FromSide));
        PlayerRoot.Place(player, OnFloor(post - Angles.Direction(heading) * Before), heading);
    }

    public static void StandAtSpot(DetectorHandler player, string name)
    {
        var spot = Enum.Parse<BasementSpot>(name);
        PlayerRoot.Place(player, BasementStage.StandPoint(spot), BasementStage.PlaceOf(spot).Heading + 180);
    }

    /// <summary>Puts living enemies before the player, side by side.</summary>
    public static void BringEnemies(DetectorHandler player, int count)
    {
        const float Ahead = 2.2f,
            Apart = 1.4f;
        var living = BattleManager.instance!.enemys.Where(static enemy => !enemy.IsDestroyed && !enemy.IsDead()).Take(count).ToArray();
        for (var i = 0; i < living.Length; i++)
            living[i].Owner.Position = OnFloor(player.Owner.ToWorld(new((i - (living.Length - 1) / 2f) * Apart, 0, Ahead)));
    }

    /// <summary>Removes all enemies and puts the player before the boss's door, or before the boss where there is none.</summary>
    public static void SkipToBoss(DetectorHandler player, string _)
    {
        BattleManager.instance!.enemys.ForEach(static enemy => enemy.Owner.Destroy());
        if (BossGameAreaManager.instance is not { Owner: var door })
        {
            var boss = MissionRoom.instance!.bossSpawnPoint;
            PlayerRoot.Place(player, OnFloor(boss.Position + boss.Forward * ArenaGap), boss.Heading + 180);
            return;
        }
        PlayerRoot.Place(player, door.Position - door.Forward * BossDoorGap, door.Heading);
    }

    private static WallRun LongWall(int index)
    {
        var walls = Plan.Walls().Where(static wall => wall.Chamber.Role != ChamberRole.Passage && wall.Length > ShortestWall).ToArray();
        return walls[index % walls.Length];
    }

    private static Vector3 OnFloor(Vector3 place) => World.Current.WalkMap.Nearest(place);
}
