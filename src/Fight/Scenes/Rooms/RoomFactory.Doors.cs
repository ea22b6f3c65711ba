/*
 * Makes the doors that open when someone comes near. Doors goes through the plan's doorways, picks
 * hinged wings, a sliding door, a shutter or nothing, and passes the finished door through Fit,
 * which must come last because it scales and layers the whole object. The builders pair a moving
 * part with its collider, a controller and the trigger from DoorTrigger. Doors is an iterator, so
 * nothing is built until the caller enumerates it.
 */
using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <content>Doors that open by themselves.</content>
public static partial class RoomFactory
{
    /// <summary>
    /// DoorReach also sets how far inside a doorway the steps of trapped areas lie, so a change
    /// moves both.
    /// </summary>
    private const float LeafWidth = Gates.Width / 2,
        DoorReach = 2.4f;

    private static IEnumerable<SceneObject> Doors(RoomLayout layout)
    {
        foreach (var doorway in layout.Plan.Doorways)
        {
            // An entrance open to the sky gets neither door nor shutter, whatever the opening's
            // gate is.
            var isEntrance = doorway is { Chamber.Role: ChamberRole.Entrance, LeadsToExit: true } && layout.Theme.HasCeiling;
            // A side room that an area claims as its own gets no door here, because Area takes
            // care of its way in. A hinged door yields two objects, a sliding door one.
            if (
                doorway is { Chamber.Role: ChamberRole.SideRoom } && !layout.Areas.Exists(area => area.SideRoom == doorway.Chamber)
                || isEntrance && layout.Opening.Gate == OpeningGate.Door
            )
                foreach (
                    var door in layout.Theme.HasHinges ? [HingedDoor(doorway, 1), HingedDoor(doorway, -1)] : new[] { SlidingDoor(doorway) }
                )
                    yield return Fit(door, doorway);
            else if (isEntrance && layout.Opening.Gate == OpeningGate.Shutter)
                yield return Fit(Shutter(doorway, layout.Theme.Shutter), doorway);
        }
    }

    /// <summary>The heavy door of the entrance chamber; it rises when the player comes near.</summary>
    private static SceneObject Shutter(Doorway doorway, ShutterKind kind)
    {
        var door = Put(AnimatedPropFactory.Make(Gates.Shutter(kind)), new(doorway.Position - doorway.Inward * 0.8f, doorway.Heading));
        // The blocker is a child with its own collider, apart from the trigger on the door itself,
        // so that the controller can be given just the part that bars the way.
        var blocker = door.Add(
            new SceneObject("Blocker")
            {
                Layer = Layers.Door,
                Components = [new BoxCollider { Centre = new(0, 1.75f, 0), Size = new(doorway.Width, 3.5f, 0.3f) }],
            }
        );
        door.Attach(new DoorAutoAnimationController { doorAnimator = door.Get<Animator>()!, doorCollider = blocker.Get<BoxCollider>()! });
        door.Attach(DoorTrigger(doorway));
        return door;
    }

    /// <summary>One wing of a hinged door; the other has the side -1.</summary>
    private static SceneObject HingedDoor(Doorway doorway, int side)
    {
        // The wing's origin is its hinge, half a gate's width from the middle. The side -1 is the
        // same door turned by 180 degrees, and its angle has the opposite sign so that both wings
        // swing to the same side of the wall.
        var wing = new SceneObject("Wing")
        {
            LocalPosition = new(-LeafWidth, 0, 0),
            Components = [new MeshRenderer { Mesh = Gates.HingedDoor.Plain }],
        };
        // It bars one half of the doorway: at width 3 it spans -1.5 to 0, and the turned wing
        // covers the other half. It hangs beside the wing, not under it, so it does not swing
        // along.
        var blocker = new SceneObject("Blocker")
        {
            Layer = Layers.Door,
            Components = [new BoxCollider { Centre = new(-doorway.Width / 4, 1.6f, 0), Size = new(doorway.Width / 2, 3.2f, 0.25f) }],
        };
        return Point(
                "Door",
                new(doorway.Position - doorway.Inward * 0.9f, doorway.Heading + (side < 0 ? 180 : 0)),
                new DoorSingleRotateController
                {
                    door = wing,
                    doorCollider = blocker.Get<BoxCollider>()!,
                    rotateAngle = -90 * side,
                },
                DoorTrigger(doorway)
            )
            .With(wing, blocker);
    }

    /// <summary>A door of two panels that slide into the wall.</summary>
    private static SceneObject SlidingDoor(Doorway doorway)
    {
        var (left, right) = (Leaf(1), Leaf(-1));
        return Point(
                "Door",
                new(doorway.Position - doorway.Inward * 0.9f, doorway.Heading),
                new DoorAutoController
                {
                    leftDoor = left,
                    rightDoor = right,
                    openSpace = LeafWidth,
                },
                DoorTrigger(doorway)
            )
            .With(left, right);

        static SceneObject Leaf(int side) =>
            new("Leaf")
            {
                Layer = Layers.Door,
                Children =
                [
                    new("Panel")
                    {
                        // The leaf stays at the door's middle and only the panel is offset, so
                        // side 1 covers 0 to LeafWidth and side -1 the mirrored half. Sliding by
                        // openSpace, one LeafWidth, clears a panel's whole half.
                        Layer = Layers.Door,
                        LocalPosition = new(side * LeafWidth / 2, 0, 0),
                        Components =
                        [
                            new MeshRenderer { Mesh = Gates.SlidingPanel.Plain },
                            new BoxCollider { Centre = new(0, 1.75f, 0), Size = new(LeafWidth, 3.5f, 0.2f) },
                        ],
                    },
                ],
            };
    }

    /// <summary>
    /// It reaches DoorReach to both sides, 4.8 metres in all, so the door opens from within and
    /// from without.
    /// </summary>
    private static BoxCollider DoorTrigger(Doorway doorway) =>
        new()
        {
            Centre = new(0, 1, 0),
            Size = new(doorway.Width, 2, DoorReach * 2),
            IsTrigger = true,
        };

    private static SceneObject With(this SceneObject owner, params SceneObject[] children)
    {
        foreach (var child in children)
            owner.Add(child);
        return owner;
    }

    /// <summary>Stretches a door to the height of its doorway and puts it on the layer that the camera sees through.</summary>
    private static SceneObject Fit(SceneObject door, Doorway doorway)
    {
        // The 0.1 keeps the door just below the lintel: a doorway 0.1 higher than Gates.Height
        // gives a scale of exactly 1. Colliders under the door are stretched with it.
        door.LocalScale = new(1, (doorway.Height - 0.1f) / Gates.Height, 1);
        door.SetLayerBelow(Layers.Door);
        return door;
    }
}
