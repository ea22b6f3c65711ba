/*
 * Gives props their moving and switching pieces, as children of the prop's object, so that their
 * positions are relative to it. AddMovingParts builds each moving part in turn: Look makes the
 * visuals, Animate attaches the behaviour for the motion, and Rope ties the part to a fixed point
 * if it hangs from one. It then adds both looks of a switched part and the trigger from Switch,
 * whose collider Zone derives from the prop's size. Screen makes an animated billboard on its own.
 */
using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <content>The parts of props that move, or change when the player comes.</content>
public static partial class RoomFactory
{
    /// <summary>How far around a prop the player, or a blow, switches it.</summary>
    private const float SwitchReach = 1.6f,
        BlowReach = 0.15f;

    private static void AddMovingParts(SceneObject made, RoomProp prop, Theme theme)
    {
        foreach (var part in prop.Moving)
        {
            // The holder takes the part's place, so the moved object below it keeps a local
            // position of zero from which its motion can start.
            var holder = made.Add(new SceneObject("Moving") { LocalPosition = part.Middle });
            var moved = holder.Add(Look(part.Look, theme));
            // Has to come after the part is added to its holder, because some motions are attached
            // to moved.Parent.
            Animate(part, moved);
            if (part.HangsFrom is { } top)
                made.Add(Rope(made.Add(new SceneObject("RopeStart") { LocalPosition = top }), moved));
        }
        if (prop.Switched is { } switched)
        {
            // Both looks share the prop's origin. The off look stays active, so it is what shows
            // until the trigger swaps the two.
            var (off, on) = (made.Add(Look(switched.OffLook, theme)), made.Add(Look(switched.OnLook, theme)));
            // In a picture of the room nothing runs that would hide it.
            on.IsActive = false;
            // Passing and Standing choose their own behaviours and any other cause gets
            // SuperFunGenerator1. Only Blow uses the tight BlowReach; the rest use SwitchReach.
            made.Add(Switch(switched, prop.Size, off, on));
        }
    }

    /// <summary>
    /// Takes the end objects and not their positions, since the lower end is the animated part and
    /// changes place.
    /// </summary>
    private static SceneObject Rope(SceneObject from, SceneObject to)
    {
        // One renderer is both a component and the handler's lineRender, so the handler works on
        // the very line that is drawn.
        var rope = new MeshRenderer { Mesh = Ropes.Taut, IsThin = true };
        return new("Rope")
        {
            Components =
            [
                rope,
                new CollectStaffRopeHandler
                {
                    startPoint = from,
                    endPoint = to,
                    lineRender = rope,
                },
            ],
        };
    }

    private static SceneObject Screen(PropScreen screen) =>
        new("Screen")
        {
            LocalPosition = screen.Middle,
            LocalRotation = Angles.Rotation(screen.Heading + 180),
            Components =
            [
                new Billboard { Size = screen.Size, Tint = screen.Light },
                new TileAnimation { Sheet = screen.Show.Value, billboard = false },
            ],
        };

    private static SceneObject Look(RoomProp look, Theme theme)
    {
        var made = new SceneObject(look.Name);
        // Not static, as these visuals are moved or swapped while the room runs.
        AttachVisuals(made, look, theme, isStatic: false);
        return made;
    }

    /// <summary>
    /// Turn, Sway and Float act on the part itself. Blink and the fallback, which moves the part
    /// from Height, sit on the holder and have the part as their target. In the fallback the times
    /// follow from Seconds: with 2 seconds, moveStartTime is 1.8 and moveEndTime 0.8.
    /// </summary>
    private static Behaviour Animate(MovingPart part, SceneObject moved) =>
        part.Motion switch
        {
            PartMotion.Turn => moved.Attach(new SelfRotateObject { interval = part.Seconds, Axis = part.Axis }),
            PartMotion.Sway => moved.Attach(new Sway { Seconds = part.Seconds, Rise = part.Height }),
            PartMotion.Float => moved.Attach(new SelfFloating3D { period = part.Seconds, floatingY = part.Height }),
            PartMotion.Blink => moved.Parent!.Attach(
                new LoopingAnimationHandler
                {
                    targets = [moved],
                    activeStartTime = part.Seconds,
                    activeEndTime = part.Seconds,
                }
            ),
            _ => moved.Parent!.Attach(
                new LoopingAnimationHandler
                {
                    targets = [moved],
                    loopType = LoopAnimationType.MovePosition,
                    startPosition = new(0, part.Height, 0),
                    activeStartTime = part.Seconds,
                    activeEndTime = part.Seconds,
                    moveStartTime = part.Seconds * 0.9f,
                    moveEndTime = part.Seconds * 0.4f,
                }
            ),
        };

    /// <summary>The place before a prop where the player, or a blow, switches it.</summary>
    private static SceneObject Switch(SwitchedPart part, Vector3 size, SceneObject off, SceneObject on) =>
        new("Switched")
        {
            Components =
            [
                part.Cause switch
                {
                    SwitchCause.Passing => new AutoEnableAndDisableObjectWhenEnter { AutoEnableObject = on, AutoDisableObject = off },
                    SwitchCause.Standing => new AutoEnableAndDisableRepeatable { AutoEnableObject = on, AutoDisableObject = off },
                    _ => new SuperFunGenerator1 { AutoEnableObject = on, AutoDisableObject = off },
                },
                part.Cause == SwitchCause.Blow ? Zone(size, BlowReach) : Zone(size, SwitchReach),
            ],
        };

    /// <summary>
    /// Widens the prop's box by the reach on all four sides but not upwards, and centres it at half
    /// height, as props stand on their origin. A prop of 1 x 2 x 1 with a reach of 1.6 gets a zone
    /// of 4.2 x 2 x 4.2.
    /// </summary>
    private static BoxCollider Zone(Vector3 size, float reach) =>
        new()
        {
            Centre = new(0, size.Y / 2, 0),
            Size = size + new Vector3(reach * 2, 0, reach * 2),
            IsTrigger = true,
        };
}
