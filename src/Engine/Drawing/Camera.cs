using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>A camera that looks along its object's +z. The enabled camera with the highest depth fills the screen.</summary>
public sealed class Camera : Behaviour
{
    /// <summary>The frontmost camera that draws to the screen; null when all are off.</summary>
    public static Camera? Main
    {
        get
        {
            Camera? main = null;
            foreach (var camera in World.Current.Stage.Cameras)
                if (camera.Target == null && (main == null || camera.Depth >= main.Depth))
                    main = camera;
            return main;
        }
    }

    /// <summary>The vertical field of view in degrees.</summary>
    public float FieldOfView { get; set; } = 60;

    /// <summary>The near clip distance.</summary>
    public float Near { get; set; } = 0.08f;

    /// <summary>The far clip distance.</summary>
    public float Far { get; set; } = 120;

    /// <summary>The order among cameras.</summary>
    public int Depth { get; set; }

    /// <summary>The mask of layers that it draws.</summary>
    public uint Layers { get; set; } = uint.MaxValue;

    /// <summary>Its render target; null is the screen.</summary>
    public Picture? Target { get; set; }

    /// <summary>The clear colour; null uses the fog colour.</summary>
    public Colour? Background { get; set; }

    /// <summary>Lighting that replaces the room's, for models shown on pages.</summary>
    public Mood? Mood { get; set; }

    /// <summary>Whether it shows faces up close, whose bodies then have their fine mesh at every graphics level.</summary>
    public bool IsCloseUp { get; set; }

    /// <summary>How strongly the room's lamps shine in its picture. Those that hang on the camera keep their strength.</summary>
    public float RoomLight { get; set; } = 1;

    /// <summary>The distance from which on the background is dim and out of focus; null when all of it is sharp.</summary>
    public float? Focus { get; set; }

    /// <summary>The colour effect over the picture.</summary>
    public ScreenEffect Effect { get; set; }

    /// <summary>Whom it shows, and who else is seen with him: the room never hides them.</summary>
    public Sight Sight { get; set; }

    /// <inheritdoc cref="Sight"/>
    public Sight OtherSight { get; set; }

    internal InterpolatedPose Pose;

    internal AutoExposure AutoExposure;

    /// <summary>Width divided by height.</summary>
    public float Aspect => Target is { } target ? target.Width / (float)target.Height : Size.X / Size.Y;

    private Vector2 Size => Target is { } target ? new(target.Width, target.Height) : World.Current.Stage.ScreenSize;

    /// <summary>
    /// Where a point of the world appears: x and y in pixels from the top left, z the metres in front of the camera, below 0 when it lies
    /// behind.
    /// </summary>
    public Vector3 ToScreen(Vector3 point)
    {
        var viewPosition = Vector3.Transform(point, View(Owner.WorldMatrix));
        var reach = MathF.Tan(FieldOfView * MathF.PI / 360) * MathF.Max(1e-4f, MathF.Abs(viewPosition.Z));
        return new((viewPosition.X / (reach * Aspect) + 1) / 2 * Size.X, (1 - viewPosition.Y / reach) / 2 * Size.Y, viewPosition.Z);
    }

    /// <summary>The world position at a screen position and a distance in front of the camera.</summary>
    public Vector3 ToWorld(Vector2 screen, float distance)
    {
        var reach = MathF.Tan(FieldOfView * MathF.PI / 360) * distance;
        return Vector3.Transform(
                new Vector3((screen.X / Size.X * 2 - 1) * reach * Aspect, (1 - screen.Y / Size.Y * 2) * reach, distance),
                Matrix4x4.CreateFromQuaternion(Owner.Rotation)
            ) + Owner.Position;
    }

    /// <summary>The world direction of the ray through a screen position.</summary>
    public Vector3 DirectionThrough(Vector2 screen) => Vector3.Normalize(ToWorld(screen, 1) - Owner.Position);

    /// <summary>Whether a sphere intersects the view frustum.</summary>
    public bool Sees(Vector3 centre, float radius = 0) =>
        new Frustum(View(Owner.WorldMatrix), FieldOfView, Aspect, Near, Far).Intersects(centre, radius);

    /// <summary>Whether what stands at a point of the room is see-through, as it is in the way.</summary>
    public bool SeesThrough(Vector3 point) => Shown(Owner.Position, point) < 0.5f;

    /// <inheritdoc cref="Sight.Shown"/>
    internal float Shown(Vector3 eye, Vector3 point, MeshRenderer? thing = null, float radius = 0) =>
        MathF.Min(Sight.Shown(eye, point, thing, radius), thing?.Inward == null ? OtherSight.Shown(eye, point, thing, radius) : 1);

    /// <inheritdoc/>
    protected internal override void OnEnable()
    {
        Pose.Reset(Owner.WorldMatrix);
        World.Current.Stage.Cameras.Add(this);
    }

    /// <inheritdoc/>
    protected internal override void OnDisable() => World.Current.Stage.Cameras.Remove(this);

    /// <summary>The view matrix of a pose, ignoring its scale.</summary>
    internal static Matrix4x4 View(Matrix4x4 pose)
    {
        var forward = Vector3.Normalize(new(pose.M31, pose.M32, pose.M33));
        var right = Vector3.Normalize(Vector3.Cross(new(pose.M21, pose.M22, pose.M23), forward));
        var up = Vector3.Cross(forward, right);
        var at = pose.Translation;
        return new(
            right.X,
            up.X,
            forward.X,
            0,
            right.Y,
            up.Y,
            forward.Y,
            0,
            right.Z,
            up.Z,
            forward.Z,
            0,
            -Vector3.Dot(right, at),
            -Vector3.Dot(up, at),
            -Vector3.Dot(forward, at),
            1
        );
    }
}
