/*
 * Builds the boss room around the doorway that leads into the arena: door, stage, exit gate,
 * camera flight, start points and triggers. BossArea measures positions from the doorway's inward
 * direction, so the room works whichever wall the door is in. It makes the objects first, then
 * passes them to BattleBossAnimationManager and BossGameAreaManager, and at last puts the same
 * instances into the returned tree. BossGate supplies the door with its BossDoor component, which
 * the area manager needs.
 */
using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <content>The boss room's doors, stage, trigger and start points.</content>
public static partial class RoomFactory
{
    /// <summary>
    /// The player stands 3.5 metres before the centre and the first boss 3.2 behind it, which puts
    /// 6.7 metres between them.
    /// </summary>
    private const float BossSpacing = 3,
        BossBehindCentre = 3.2f,
        PlayerBeforeCentre = 3.5f,
        TriggerFromDoor = 2.5f,
        DoorInset = 0.7f,
        FlightHeight = 2.5f;

    /// <summary>Where the player stands when the fight behind a boss's door begins.</summary>
    private static Vector3 PlayerStartIn(Doorway doorway) => doorway.Chamber.Centre - doorway.Inward * PlayerBeforeCentre;

    private static SceneObject BossArea(BossEncounter encounter, RoomLayout layout)
    {
        // The layout must have a boss doorway; there is no fallback for null.
        var doorway = layout.BossDoorway!;
        var (arena, inward) = (doorway.Chamber, doorway.Inward);
        var across = Angles.Direction(doorway.Heading + 90);
        // The bosses fan out from the middle by integer division: indices 0, 1, 2, 3 and 4 stand
        // at 0, -3, 3, -6 and 6 metres across. They are turned half round from the player's
        // heading.
        var starts = encounter
            .BossIds.Select(
                (_, i) => arena.Centre + inward * BossBehindCentre + across * (BossSpacing * ((i + 1) / 2) * (i % 2 == 0 ? 1 : -1))
            )
            .Select(position => Point("BossStartPoint", new(position, doorway.Heading + 180)))
            .ToArray();
        var playerStart = Point("BossPlayerStartPoint", new(PlayerStartIn(doorway), doorway.Heading));
        var door = BossGate(doorway);
        var doorZone = new BoxCollider
        {
            Centre = new(0, 1, 0),
            // Whoever stands beside the door frame can open it, too.
            Size = new(doorway.Width + 2, 2, 3),
            IsTrigger = true,
        };
        // The arena's size is given along the world axes, so the dot products pick the side that
        // runs across the doorway. A size of 14 by 20 gives width 14 and depth 20 for a door
        // facing along Z, but 20 and 14 along X. This holds for doorways at right angles to the
        // axes.
        var (width, depth) = (
            MathF.Abs(Vector3.Dot(new(arena.Size.X, 0, arena.Size.Y), across)),
            MathF.Abs(Vector3.Dot(new(arena.Size.X, 0, arena.Size.Y), inward))
        );
        // The zone leaves the first 2.5 metres behind the door free. At depth 20 it is 17.5 long
        // and shifted by 1.25, so it runs from -7.5 to 10 around the centre.
        var fightZone = new BoxCollider
        {
            Centre = new(0, 1, TriggerFromDoor / 2),
            Size = new(width, 2, depth - TriggerFromDoor),
            IsTrigger = true,
        };
        var stage = Point(
            "Stage",
            new(arena.Centre, doorway.Heading),
            new MeshRenderer { Mesh = BossStages.Of(layout.Theme), CastsShadow = false }
        );
        var exitGate = Point(
            "ExitGate",
            layout.ExitPortal with
            {
                Position =
                    layout.ExitPortal.Position + Angles.Direction(layout.ExitPortal.Heading) * (layout.Theme.Portal.Size.Z / 2 + 0.1f),
            },
            new MeshRenderer { Mesh = Gates.Portcullis.Plain }
        );
        exitGate.Layer = Layers.Door;
        // The flight starts 3 metres outside the doorway and ends 1 metre ahead of the player's
        // start.
        SceneObject[] flight =
        [
            Point("FlightStart", new(doorway.Position - inward * 3 + Vector3.UnitY * FlightHeight, 0)),
            Point("FlightEnd", new(playerStart.LocalPosition + inward + Vector3.UnitY * FlightHeight, 0)),
        ];
        var entrance = new BattleBossAnimationManager
        {
            triggerPoint = fightZone,
            playerStartPoint = playerStart,
            stepPoints = flight,
            startDoor = door,
            endDoor = exitGate,
            stage = stage,
        };
        var area = new BossGameAreaManager
        {
            Encounter = encounter,
            bossStartPoints = starts,
            playerStartPoint = playerStart,
            Door = door.Get<BossDoor>()!,
            LongEntrance = entrance,
        };
        var spotlight = new Lamp
        {
            Offset = new(0, 5.5f, 0),
            Colour = Colour.White.Mix(layout.Theme.GuideColour, 0.2f),
            Strength = 1.6f,
            Range = 13,
        };
        return new("BossRoom")
        {
            Children =
            [
                Point("BossArea", new(doorway.Position - inward * (DoorInset + 1), doorway.Heading), area, doorZone),
                Point("BossTrigger", new(arena.Centre, doorway.Heading), new BossGameAreaNode { areaManager = area }, fightZone),
                Point("Entrance", new(arena.Centre, 0), entrance, spotlight),
                stage,
                exitGate,
                .. flight,
                door,
                playerStart,
                .. starts,
            ],
        };
    }

    private static SceneObject BossGate(Doorway doorway)
    {
        var door = Put(AnimatedPropFactory.Make(BossRoomProps.Door), new(doorway.Position - doorway.Inward * DoorInset, doorway.Heading));
        var (blocker, viewBlocker) = (MakeBlocker(), MakeBlocker());
        door.Add(new SceneObject("Blocker") { Components = [blocker] });
        door.SetLayerBelow(Layers.Door);
        // Added after SetLayerBelow, which would otherwise move it to the door layer as well. Two
        // separate blockers let BossDoor handle each by itself.
        door.Add(new SceneObject("ViewBlocker") { Layer = Layers.ShutDoor, Components = [viewBlocker] });
        door.Attach(new BossDoor { Blocker = blocker, ViewBlocker = viewBlocker });
        door.Attach(
            new Lamp
            {
                Offset = new(0, 2.2f, -1.2f),
                Colour = BossRoomProps.Warning,
                Strength = 0.45f,
                Range = 6,
            }
        );
        return door;

        BoxCollider MakeBlocker() => new() { Centre = new(0, doorway.Height / 2, 0), Size = new(doorway.Width, doorway.Height, 0.4f) };
    }
}
