/*
 * Runs a small crush experiment with the mouse. OnStart adds the camera, and OnFrame turns clicks
 * into objects wherever PointedFloor finds level ground. A left click adds a Puppet with a trigger
 * capsule and a colliderCheck; a middle click drops a crate whose tag that colliderCheck looks
 * for. On contact colliderCheck calls Puppet again for the corpse.
 */
using System.Numerics;
using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>The crush demo: a left click on the floor places a target, and a middle click drops a weight that crushes it.</summary>
internal sealed class mouseClick : Behaviour
{
    /// <summary>
    /// A unit normal with Y above 0.9 leans less than about 26 degrees, so walls and steep slopes
    /// are refused.
    /// </summary>
    private const float RayLength = 500,
        DropHeight = 3,
        WeightSeconds = 3,
        FloorNormal = 0.9f;
    private const string Zombie = "Prefabs/Enemy/30001";

    /// <summary>A zombie that only plays its clips.</summary>
    public static SceneObject Puppet(string name, Vector3 at, params Behaviour[] parts)
    {
        var figure = Resources.Load<Figure>(Zombie)!;
        return new(name)
        {
            LocalPosition = at,
            Components =
            [
                new Animator(Motions.Machine("Zombie")!, figure.Skeleton) { AppliesRootMotion = false },
                new BodyNode(figure),
                .. parts,
            ],
        };
    }

    /// <inheritdoc/>
    protected override void OnStart() =>
        World.Current.Add(
            new SceneObject("MainCamera")
            {
                LocalPosition = TrainingHall.Centre + new Vector3(0, 3.5f, -6),
                LocalRotation = Angles.Rotation(25, 0, 0),
                Components = [new Camera()],
            }
        );

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        var input = World.Current.Input;
        if (input.WasPressed(MouseButton.Left) && PointedFloor() is { } place)
            World.Current.Add(
                Puppet(
                    "Target",
                    place,
                    new CapsuleCollider
                    {
                        IsTrigger = true,
                        Centre = new(0, 0.9f, 0),
                        Height = 1.8f,
                        Radius = 0.4f,
                    },
                    new colliderCheck(),
                    new mouseClickObjKiller()
                )
            );
        if (input.WasPressed(MouseButton.Middle) && PointedFloor() is { } below)
        {
            // The crate starts 3 above the floor and needs the Crusher tag before it lands, since
            // colliderCheck ignores objects with another tag.
            var weight = World.Current.Add(LooseCrate.Make(below + Vector3.UnitY * DropHeight, 0));
            (weight.Name, weight.Tag) = ("WarHammer", colliderCheck.Crusher);
            weight.Attach(new mouseClickObjKiller());
            weight.Destroy(WeightSeconds);
        }
    }

    /// <summary>
    /// Casts a ray from the main camera through the pointer. The result is null without a camera,
    /// without a hit within 500, or when the surface hit is too steep.
    /// </summary>
    private static Vector3? PointedFloor()
    {
        var world = World.Current;
        return
            Camera.Main is { } camera
            && world.Physics.Cast(camera.Owner.Position, camera.DirectionThrough(world.Input.Pointer), RayLength)
                is { Normal.Y: > FloorNormal } hit
            ? hit.Point
            : null;
    }
}
