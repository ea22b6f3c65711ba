using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>
/// The last street before the tower, laid out by hand. It leads north from a wrecked bus, over a crossing, to a second bus that blocks it,
/// and behind that to the tower's gate. Places are metres from the middle of its southern end.
/// </summary>
public static class StreetStage
{
    /// <summary>Where the second bus stands.</summary>
    public const float BusZ = 57.2f;

    /// <summary>The tower's gate.</summary>
    public const float GateZ = 86;

    /// <summary>The name of its portcullis.</summary>
    internal const string GateName = "TowerGate";

    private const int MiddleTile = 38,
        FirstTile = 8;
    private const float HouseHeight = 9,
        RunOut = 7.6f,
        TowerScale = 1.25f,
        TowerBehindGate = 12.2f;

    private static readonly Vector3 origin = new Vector3(MiddleTile, 0, FirstTile) * RoomPlan.Tile;

    /// <summary>The chambers from south to north: their role, width and depth in tiles.</summary>
    private static readonly (ChamberRole Role, int Width, int Depth, float Height)[] stretches =
    [
        (ChamberRole.Entrance, 6, 13, HouseHeight),
        (ChamberRole.Hall, 10, 9, HouseHeight),
        (ChamberRole.Corridor, 6, 9, HouseHeight),
        (ChamberRole.Arena, 12, 12, HouseHeight),
        // The tower's own wall ends the street.
        (ChamberRole.Exit, 12, 1, 0.5f),
    ];

    /// <summary>A point of the street.</summary>
    internal static Vector3 At(float x, float z, float y = 0) => origin + new Vector3(x, y, z);

    /// <summary>Builds its meshes ahead of time, on another thread.</summary>
    internal static void Prepare() => Parallel.ForEach(Furniture(), static placed => _ = placed.Prop.Model);

    /// <summary>The whole scene, not yet in the world.</summary>
    internal static SceneObject Make(RoomRequest request)
    {
        var plan = new RoomPlan();
        var tile = FirstTile;
        foreach (var (role, width, depth, height) in stretches)
        {
            plan.AddChamber(role, MiddleTile - width / 2, tile, width, depth, height, isOnMainPath: true);
            tile += depth;
        }
        var start = Point("StartPoint", 0.4f, 7.5f, 0);
        var scene = RoomFactory.Make(request, plan, Themes.Street, [.. Furniture()], start);
        var boss = scene.Add(Point("BossSpawnPoint", 0, 81, 180));
        scene.Add(Wall());
        scene.Add(Tower());
        var gate = scene.Add(Point(GateName, 0, GateZ + 0.6f, 180, new MeshRenderer { Mesh = Gates.Portcullis.Plain }));
        (gate.LocalScale, gate.Layer) = (new(1.32f, 1.5f, 1), Layers.Door);
        scene.Attach(
            new MissionRoom
            {
                Request = request,
                Plan = plan,
                playerStartPoint = start,
                exitPoint = scene.Add(Point("ExitPoint", 0, GateZ - 2.5f, 0)),
                bossSpawnPoint = boss,
                spawningPoints = [],
            }
        );
        // A new player may break any of the first crates; the others hold nothing.
        foreach (var (x, z) in new[] { (3.6f, 14.2f), (4.4f, 15.5f) })
        {
            var crate = scene.Add(Crate(x, z));
            crate.Get<BreakableItemController>()!.breakCallback = () => IntroStepPortal.instance!.Targets[0].DropWeapon(crate);
        }
        foreach (var (x, z) in new[] { (-7.6f, 30.5f), (-4.2f, 52) })
            scene.Add(Crate(x, z)).Get<BreakableItemController>()!.breakCallback = static () => { };
        scene.Attach(
            new IntroStepPortal
            {
                Targets =
                [
                    Target(scene, IntroTarget.Break, scene.Add(Crate(0.6f, 15))),
                    Target(scene, IntroTarget.Walk, scene.Add(Point("Crossing", 0, 30, 0))),
                    Target(scene, IntroTarget.Open, scene.Add(Chest())),
                    Target(scene, IntroTarget.Walk, scene.Add(Point("Barricade", 0, 49, 0))),
                    Target(scene, IntroTarget.Climb, scene.Add(Climb(scene))),
                    Target(scene, IntroTarget.Walk, scene.Add(Point("Gate", 0, 71, 0))),
                ],
                Camps =
                [
                    Camp(scene, (-2, 27.5f, 300), (-4.4f, 33.8f, 320), (-1.6f, 37.6f, 250)),
                    Camp(scene, (1.4f, 50.4f, 80), (1.8f, 54, 140), (-2.8f, 53, 60)),
                ],
            }
        );
        scene.Attach(new IntroManager());
        return scene;
    }

    private static IntroStepReachTarget Target(SceneObject scene, IntroTarget kind, SceneObject place) =>
        place.Attach(
            new IntroStepReachTarget
            {
                Kind = kind,
                Entry = scene.Add(new SceneObject("Entry") { LocalPosition = place.LocalPosition - Vector3.UnitZ * 2 }),
            }
        );

    /// <summary>Where a group of raiders stands, each with his heading.</summary>
    private static SceneObject[] Camp(SceneObject scene, params (float X, float Z, float Heading)[] places) =>
        [.. places.Select(place => scene.Add(Point("Camp", place.X, place.Z, place.Heading)))];

    private static SceneObject Crate(float x, float z)
    {
        var crate = BreakableItemController.Make();
        (crate.LocalPosition, crate.LocalRotation) = (At(x, z), Angles.Rotation(x * 37));
        return crate;
    }

    private static SceneObject Chest()
    {
        var chest = TreasureBoxHandler.Copper();
        (chest.LocalPosition, chest.LocalRotation) = (At(7.8f, 38), Angles.Rotation(250));
        return chest;
    }

    /// <summary>Where the second bus can be climbed.</summary>
    private static SceneObject Climb(SceneObject scene)
    {
        const float side = BusZ - MapActionTrigger.Depth / 2;
        return Point(
            "Bus",
            0,
            side - 1,
            0,
            new MapActionTrigger
            {
                actionType = ActionButtonMode.ClimbOverBus,
                referenceClimb = scene.Add(Point("ClimbStart", 0, side - MapActionTrigger.Reach, 0)),
                Landing = scene.Add(Point("ClimbEnd", 0, BusZ + RunOut, 0)),
            },
            new BoxCollider
            {
                Centre = Vector3.UnitY,
                Size = new(7, 2, 2.4f),
                IsTrigger = true,
            }
        );
    }

    /// <summary>Stops the player before the tower's wall.</summary>
    private static SceneObject Wall() =>
        Point("TowerWall", 0, GateZ + 1, 0, new BoxCollider { Centre = new(0, 3, 0), Size = new(24, 6, 1) });

    private static SceneObject Tower()
    {
        var tower = Point("Tower", 0, GateZ + TowerBehindGate, 0, new MeshRenderer { Mesh = TowerExterior.Dark, CastsShadow = false });
        tower.LocalScale = new(TowerScale);
        tower.Add(new SceneObject("Moon") { Components = [new MeshRenderer { Mesh = TowerExterior.SmallMoon, CastsShadow = false }] });
        tower.Add(
            new SceneObject("GateLight")
            {
                LocalPosition = new(0, 2.4f, -10.6f),
                Components =
                [
                    new Lamp
                    {
                        Colour = Colour.Hex(0xFF9440),
                        Range = 14,
                        Strength = 2.4f,
                        Flicker = 0.12f,
                    },
                    new Lamp
                    {
                        Offset = new(0.6f, -0.4f, 2),
                        Colour = Colour.Hex(0xFFB468),
                        Range = 6,
                        Strength = 2,
                    },
                ],
            }
        );
        return tower;
    }

    private static IEnumerable<PlacedProp> Furniture()
    {
        // The way is lit: a lamp or a fire stands at every place that matters.
        foreach (var (x, z) in new[] { (-1, 10.6f), (1, 13.5f), (-1, 22), (1, 47), (-1, 55) })
            yield return new(Themes.Street.WallLamp, At(x * 5.9f, z), -90 * x);
        foreach (var (x, z) in new[] { (-1, 66f), (1, 66), (-1, 78), (1, 78) })
            yield return new(Themes.Street.WallLamp, At(x * 11.9f, z), -90 * x);
        for (var z = 1.5f; z < 62; z += 4)
            yield return new(StreetProps.LaneMark, At(0, z), 0);

        yield return Prop("bus", -3.4f, 5, 184);
        yield return Prop("bus", 0, BusZ, 90);
        foreach (var side in new[] { -1, 1 })
        {
            yield return new(StreetProps.Fence, At(side * 5.2f, BusZ - 0.6f), 0);
            yield return Prop("concrete block", side * 5, BusZ + 0.5f, 0);
        }
        foreach (var x in new[] { -4.5f, -1.5f, 1.5f, 4.5f })
            yield return new(StreetProps.Fence, At(x, 0.7f), 0);

        yield return Prop("burning drum", 2.4f, 12.6f, 0);
        yield return Prop("bin", 5.3f, 8.2f, 270);
        yield return Prop("dark car", -4.3f, 18.5f, 10);
        yield return Prop("car", 3.75f, 24.5f, 172);
        yield return Prop("weeds", -5, 13, 0);
        yield return Prop("papers", 1.6f, 8.4f, 40);

        yield return new(StreetProps.BurningCar, At(-6.4f, 36.4f), 60);
        yield return Prop("car", -3.2f, 40.6f, 105);
        yield return Prop("dark car", 7.2f, 29.2f, 20);
        yield return Prop("burning drum", 9.3f, 36, 0);
        yield return Prop("concrete block", 3.4f, 33, 70);
        yield return Prop("rubble", -8.6f, 29, 0);
        yield return Prop("pallet", 9, 40.6f, 10);

        yield return new(StreetProps.BurningCar, At(4.6f, 50.5f), 184);
        yield return Prop("concrete block", -2.6f, 47.4f, 12);
        yield return Prop("bin", -5.4f, 56.2f, 90);
        yield return Prop("weeds", 5.2f, 45.6f, 0);

        yield return new(StreetProps.BurningCar, At(-9.6f, 72), 8);
        yield return new(StreetProps.BurningCar, At(9.4f, 76), 200);
        yield return Prop("car", 9.6f, 64.6f, 80);
        yield return Prop("dark car", -9.4f, 64.8f, 100);
        yield return Prop("rubble", -4, 83, 0);
        yield return Prop("rubble", 4.4f, 82.4f, 90);
        yield return Prop("papers", -2, 66, 10);
    }

    private static PlacedProp Prop(string name, float x, float z, float heading) =>
        new(Themes.Street.Props.First(prop => prop.Name == name), At(x, z), heading);

    private static SceneObject Point(string name, float x, float z, float heading, params Behaviour[] components) =>
        new(name)
        {
            LocalPosition = At(x, z),
            LocalRotation = Angles.Rotation(heading),
            Components = components,
        };

    [Places]
    private static Place[] Places() =>
        [
            new(StaticFloorPlanData.tutorBaseRoomId)
            {
                Theme = Themes.Street,
                Make = Make,
                Prepare = Prepare,
                Enter = Enter,
            },
        ];

    private static IEnumerator<Wait> Enter(BattleManager battle)
    {
        var room = MissionRoom.instance!;
        MapManager.ClearMission(battle);
        IntroLoan.TakeBack();
        SoundHandler.PlayBackgroundMusic("BGM/prisondemo", 0.6f);
        var player = PlayerRoot.Enter(room.playerStartPoint.Position, room.playerStartPoint.Heading);
        player.Action.isInvincible = false;
        room.Owner.Attach(new BattleEnemySpawningHandler());
        yield return Wait.For(battle.StartRoutine(room.Owner.Attach(new BattleIntroModeHandler()).InitMission()));
        MapManager.ShowProgress(1, LoadingTexts.Loading);
        yield return Wait.Seconds(0.3f);

        yield return MapManager.HideLoadingScreen();
        MapManager.EnableInterface(InterfaceMode.Battle);
        player.characterJoystickHandler!.onInput = true;
        FirstIntro.StartFirstIntro();
    }
}
