namespace GreyBastion.Tests;

public class RoomTests
{
    /// <summary>Uses physics bodies, so that a path through a crate or too narrow a gap fails. The widest body is a giant's.</summary>
    [Theory]
    [MemberData(nameof(Missions))]
    public void Every_room_can_be_walked_from_its_entrance_to_its_exit(int roomId)
    {
        using var host = new HeadlessHost(() => World.Current.Add(RoomFactory.Make(RoomRequest.For(roomId, roomId))));
        host.Run(0.05f);
        BossGameAreaManager.instance?.Door.SetOpen(true);
        var room = MissionRoom.instance!;
        foreach (var gate in room.Owner.AllBelow<BoxCollider>().Where(static box => box.Owner.Name == "Gate").ToArray())
            gate.Owner.Destroy();
        host.Run(0.5f);
        var (map, corners) = (host.World.WalkMap, new List<Vector3>());
        Assert.All(
            [room.exitPoint, .. room.spawningPoints.Select(static point => point.Owner)],
            place => Assert.True(map.Find(room.playerStartPoint.Position, place.Position, corners), place.Name)
        );
        var chests = room.Owner.AllBelow<TreasureBoxHandler>().Where(static chest => chest.IsRunning).Select(static chest => chest.Owner);
        var walkers = chests
            .Select(chest => Send(room, chest, 0.3f))
            .Append(Send(room, room.exitPoint, 0.3f))
            .Append(Send(room, room.exitPoint, 0.7f))
            .ToArray();
        host.World.Physics.IgnoreLayers(Layers.Enemy, Layers.Enemy);
        host.RunUntil(() => Array.TrueForAll(walkers, HasArrived), 90);
        Assert.All(walkers, static walker => Assert.True(HasArrived(walker), $"{walker.Owner.Name} sticks at {walker.Owner.Position}"));

        static bool HasArrived(PathAgent walker) => Vector3.Distance(walker.Owner.Position, walker.Destination!.Position) < 2.5f;
    }

    [Fact]
    public void Rooms_have_enough_enemies_and_chests_for_their_challenges()
    {
        using var host = new HeadlessHost(static () => { });
        foreach (var mission in StaticMapMissionData.mapMission.Values.Where(static mission => mission.floorId < 100))
        foreach (var challenge in new[] { mission.objective2, mission.objective3 })
        {
            var need = BattleQuestCounterManager.GetQuestNeedValue(challenge);
            var room = new Lazy<SceneObject>(() => RoomFactory.Make(RoomRequest.For(mission.roomId, mission.missionId)));
            if ($"{challenge}".StartsWith("KillEnemy", StringComparison.Ordinal))
                Assert.True(room.Value.AllBelow<BattleEnemySpawningPoint>().Count() >= need, $"{mission.missionId} {challenge}");
            if ($"{challenge}".StartsWith("OpenTreasureBox", StringComparison.Ordinal))
                Assert.True(room.Value.AllBelow<TreasureBoxHandler>().Count() >= need, $"{mission.missionId} {challenge}");
        }
    }

    [Fact]
    public void Every_mission_has_a_plan_of_its_own_with_a_landmark_and_raised_floor()
    {
        using var host = new HeadlessHost(static () => { });
        var rooms = StaticMapMissionData
            .mapMission.Values.Where(static mission => mission.floorId < 100)
            .Select(static mission => mission.roomId)
            .Distinct()
            .Select(static id => RoomFactory.Make(RoomRequest.For(id, 1)))
            .ToArray();
        Assert.Equal(
            rooms.Length,
            rooms
                .Select(static room =>
                    string.Join(' ', room.Get<MissionRoom>()!.Plan.Chambers.Select(static part => (part.X, part.Z, part.Width)))
                )
                .Distinct()
                .Count()
        );
        // Bosses need all of their floor.
        Assert.Empty(
            rooms
                .Where(static room =>
                    room.Get<MissionRoom>()!.Plan is { Terraces.Count: 0 } plan
                    && plan.Chambers.All(static part => part.Role != ChamberRole.Arena)
                )
                .Select(static room => $"{room.Name} has no raised floor")
        );
        Assert.Empty(
            rooms
                .Where(static room => !room.AllBelow<BoxCollider>().Any(static box => box.Owner.Name == "landmark"))
                .Select(static room => $"{room.Name} has no landmark")
        );
    }

    [Fact]
    public void Nothing_is_placed_in_the_way_to_a_chest()
    {
        foreach (var seed in Enumerable.Range(180, 15))
        {
            using var host = new HeadlessHost(() => World.Current.Add(RoomFactory.Make(RoomRequest.For(400205, seed))));
            host.Run(0.05f);
            Assert.All(
                MissionRoom
                    .instance!.Owner.AllBelow<TreasureBoxHandler>()
                    .Select(static chest => chest.Owner.Position + chest.Owner.Forward),
                front => Assert.True(Vector3.Distance(host.World.WalkMap.Nearest(front), front) < 0.7f, $"Seed {seed}: {front}")
            );
        }
    }

    public static TheoryData<int> Missions =>
        [.. StaticMapMissionData.mapMission.Values.Where(static mission => mission.floorId < 100).Select(static mission => mission.roomId)];

    private static PathAgent Send(MissionRoom room, SceneObject goal, float radius) =>
        World
            .Current.Add(
                new SceneObject($"{radius} m to {goal.Name}")
                {
                    Tag = "Enemy",
                    Layer = Layers.Enemy,
                    LocalPosition = room.playerStartPoint.Position,
                    Components =
                    [
                        new Body
                        {
                            Mass = 80,
                            Friction = 0,
                            Freeze = Freeze.Rotation,
                        },
                        new CapsuleCollider
                        {
                            Radius = radius,
                            Height = 5 * radius,
                            Centre = new(0, 2.5f * radius, 0),
                        },
                        new PathAgent
                        {
                            Speed = 4,
                            Destination = goal,
                            StopDistance = 0,
                        },
                    ],
                }
            )
            .Get<PathAgent>()!;
}
