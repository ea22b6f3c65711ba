using System.Numerics;

namespace GreyBastion.Engine;

public partial class SceneObject
{
    private Vector3 localPosition;
    private Quaternion localRotation = Quaternion.Identity;
    private Vector3 localScale = Vector3.One;
    private Matrix4x4 worldMatrix = Matrix4x4.Identity;
    private Quaternion worldRotation = Quaternion.Identity;
    private bool isStale = true;

    /// <summary>Its place in its parent's space, in metres.</summary>
    public Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            localPosition = value;
            Moved();
        }
    }

    /// <summary>Its turn in its parent's space.</summary>
    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            localRotation = value;
            Moved();
        }
    }

    /// <summary>Its size in its parent's space.</summary>
    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            localScale = value;
            Moved();
        }
    }

    /// <summary>Its place in the world.</summary>
    public Vector3 Position
    {
        get => WorldMatrix.Translation;
        set => LocalPosition = (Frame?.ToLocal(value) ?? value) - Origin;
    }

    /// <summary>Its turn in the world.</summary>
    public Quaternion Rotation
    {
        get
        {
            Resolve();
            return worldRotation;
        }
        set => LocalRotation = Frame == null ? value : Quaternion.Normalize(Quaternion.Inverse(Frame.Rotation) * value);
    }

    /// <summary>Where it looks, in degrees: 0 faces +z, and it grows towards +x. Setting it keeps the object upright.</summary>
    public float Heading
    {
        get => Angles.Of(Forward);
        set => Rotation = Angles.Turn(value);
    }

    /// <summary>Its own +z in the world.</summary>
    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    /// <summary>Its own +x in the world.</summary>
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    /// <summary>Its own +y in the world.</summary>
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    /// <summary>From its own space to the world's.</summary>
    public Matrix4x4 WorldMatrix
    {
        get
        {
            Resolve();
            return worldMatrix;
        }
    }

    /// <summary>Grows with every change of its pose, so that others can tell whether it moved.</summary>
    public int PoseVersion { get; private set; }

    /// <summary>A point of its own space in the world.</summary>
    public Vector3 ToWorld(Vector3 local) => Vector3.Transform(local, WorldMatrix);

    /// <summary>A point of the world in its own space.</summary>
    public Vector3 ToLocal(Vector3 world) => Matrix4x4.Invert(WorldMatrix, out var inverse) ? Vector3.Transform(world, inverse) : world;

    /// <summary>Turns it, upright, to look at a point; a point straight above or below changes nothing.</summary>
    public void LookAt(Vector3 point)
    {
        var way = point - Position;
        if (way.X * way.X + way.Z * way.Z > 1e-8f)
            Heading = Angles.Of(way);
    }

    /// <summary>The object in whose space it is placed.</summary>
    protected virtual SceneObject? Frame => Parent;

    /// <summary>The point of that space from which its local position counts.</summary>
    protected virtual Vector3 Origin => Vector3.Zero;

    /// <summary>Has its pose worked out anew when somebody next asks for it.</summary>
    protected void Moved()
    {
        PoseVersion++;
        if (isStale)
            return;
        isStale = true;
        foreach (var child in children)
            child.Moved();
    }

    private void Resolve()
    {
        if (!isStale)
            return;
        isStale = false;
        worldMatrix = Matrix4x4.CreateScale(localScale) * Matrix4x4.CreateFromQuaternion(localRotation) * Matrix4x4.CreateTranslation(localPosition + Origin);
        worldRotation = localRotation;
        if (Frame is not { } frame)
            return;
        worldMatrix *= frame.WorldMatrix;
        worldRotation = Quaternion.Normalize(frame.worldRotation * localRotation);
    }
}
