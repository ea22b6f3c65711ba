/*
 * Builds the areas of a room where a trap or a locked vault waits. Area puts the chest, the
 * vault's gate and the lever under one root, and for an area with a trap it adds gates, steps and
 * spawning points and hands them to a GameAreaManager. The controllers refer to the same objects
 * that stand in the scene, so those are made first. Gate makes the portcullis for vaults, trapped
 * doorways and the gates that a mission adds.
 */
using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <content>Areas and vaults, with their gates, switches and chests.</content>
public static partial class RoomFactory
{
    /// <summary>
    /// Levers, trap gates and the moving vault gate share this height, so that they rise alike; the
    /// shut height is 0, where Gate places them.
    /// </summary>
    private const float RaisedGate = 4.3f,
        GateTime = 0.45f,
        AmbushDelay = 0.6f;
    private const int BossSession = 5;

    /// <param name="spawns">The spawn points of the mission's own enemies.</param>
    private static SceneObject Area(AreaPlan area, RoomPlan plan, RoomRequest request, SceneObject[] spawns)
    {
        var root = new SceneObject("Area");
        var chest = area.Chest is { } chestSpot ? root.Add(Put(TreasureBoxHandler.Copper(), chestSpot)).Get<TreasureBoxHandler>() : null;
        chest?.IsAlwaysThere = true;
        // A vault is gated only if the area has both a side room and a lever, since a gate without
        // a lever could not be opened from here.
        var way = area is { SideRoom: { } vault, Lever: not null } ? plan.WayInto(vault) : null;
        var vaultGate = way == null ? null : root.Add(Gate(way));
        // In a switch trap the manager moves the vault gate through platformObjects, so the lever
        // gets no gate of its own.
        var lever = area.Lever is { } leverSpot ? Lever(leverSpot, area.Kind == TrapType.TriggerSwitchTrap ? null : vaultGate) : null;
        if (area.Kind is not { } kind)
            return root;

        // The vault's way is left out because it already has its gate. A broken switch shuts no
        // doorway, and KillEnemyByDefault shuts only those that lead to the exit.
        var doorways = plan
            .Doorways.Where(doorway => doorway.Chamber == area.Chamber && doorway != way && kind != TrapType.BrokenSwitch)
            .Where(doorway => doorway.LeadsToExit || kind != TrapType.KillEnemyByDefault)
            .ToArray();
        // This query is lazy and adds points to the root as it runs, so it must be enumerated just
        // once, as requireEnemies does. KillEnemyByDefault reuses the mission's spawn points that
        // lie in this chamber.
        var points =
            kind == TrapType.KillEnemyByDefault
                ? spawns.Where(point => plan.At(point.LocalPosition) == area.Chamber)
                : area.Enemies.Select(spot => root.Add(Point("SpawningPoint", spot)));
        var isSwitchTrap = kind == TrapType.TriggerSwitchTrap;
        root.Attach(
            new GameAreaManager
            {
                trapType = kind,
                doorObjects = [.. doorways.Select(doorway => root.Add(Gate(doorway)))],
                defaultDoorOpen_Y = RaisedGate,
                defaultDoorClose_Y = 0,
                doorMovingTime = GateTime,
                requireEnemies = [.. points.Select(static point => point.Attach(new EnemySpawningPoint()))],
                delayEnemySpawnTime = AmbushDelay,
                triggerPassArea = kind == TrapType.PassThroughAreaTrap ? [.. doorways.Select(Step)] : [],
                triggerTreasureBox = kind == TrapType.OpenTreasureTrap ? chest : null,
                trapSwitchController = isSwitchTrap ? lever : null,
                openDoorSwitchControl = isSwitchTrap ? null : lever,
                platformObjects = isSwitchTrap ? [vaultGate!] : [],
                movingY_Platform_After = RaisedGate,
                isLockedMovingPlatform = true,
                CameraTarget = isSwitchTrap ? vaultGate : null,
                fixSwitchQuestId = MissionIds.MakeMissionId(1, request.Floor, BossSession),
            }
        );
        return root;

        SwitchController Lever(Spot spot, SceneObject? gate)
        {
            var control = new SwitchController
            {
                correspondingDoors = gate == null ? [] : [gate],
                doorUp_y = RaisedGate,
                CameraTarget = gate,
                defaultActivated = area.Kind == null,
            };
            root.Add(Put(SwitchController.Make(control), spot)).Name = way == null ? "Switch" : "VaultSwitch";
            return control;
        }

        // It lies well inside, so that no gate falls on the player.
        GenericAreaEvent Step(Doorway doorway)
        {
            // The trigger is 0.6 deep around DoorReach, so it spans 2.1 to 2.7 metres inside the
            // doorway.
            var step = new GenericAreaEvent();
            var trigger = new BoxCollider
            {
                Centre = new(0, 1, 0),
                Size = new(doorway.Width + 2, 2, 0.6f),
                IsTrigger = true,
            };
            root.Add(Point("Step", new(doorway.Position + doorway.Inward * DoorReach, doorway.Heading), step, trigger));
            return step;
        }
    }

    /// <summary>A shut portcullis.</summary>
    private static SceneObject Gate(Doorway doorway)
    {
        var gate = Point(
            "Gate",
            new(doorway.Position - doorway.Inward * 0.55f, doorway.Heading),
            new MeshRenderer { Mesh = Gates.WidePortcullis.Plain },
            new BoxCollider { Centre = new(0, Gates.Height / 2, 0), Size = new(doorway.Width, Gates.Height, 0.25f) }
        );
        // Fit puts the gate on the door layer, so the prop layer has to be set afterwards.
        Fit(gate, doorway).Layer = Layers.Prop;
        return gate;
    }
}
