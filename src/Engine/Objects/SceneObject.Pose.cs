using System.Numerics;

namespace GreyBastion.Engine;

public partial class SceneObject
{
    private Vector3 localPosition;
    private Quaternion localRotation = Quaternion.Identity;
    private Vector3 localScale = Vector3.One;
    private Matrix4x4 worldMatrix = Matrix4x4.Identity;
    private Quaternion worldRotation = Quaternion.Identity;
    private bool isDirty = true;

    /// <summary>The position in the parent's space, in metres.</summary>
    public Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            localPosition = value;
            MarkDirty();
        }
    }

    /// <summary>The rotation in the parent's space.</summary>
    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            localRotation = value;
            MarkDirty();
        }
    }

    /// <summary>The scale in the parent's space.</summary>
    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            localScale = value;
            MarkDirty();
        }
    }

    /// <summary>The position in world space.</summary>
    public Vector3 Position
    {
        get => WorldMatrix.Translation;
        set => LocalPosition = (TransformParent?.ToLocal(value) ?? value) - Origin;
    }

    /// <summary>The rotation in world space.</summary>
    public Quaternion Rotation
    {
        get
        {
            UpdateWorldTransform();
            return worldRotation;
        }
        set => LocalRotation = TransformParent == null ? value : Quaternion.Normalize(Quaternion.Inverse(TransformParent.Rotation) * value);
    }

    /// <summary>The yaw in degrees: 0 faces +z, 90 faces +x. Setting it makes the object upright.</summary>
    public float Heading
    {
        get => Angles.Of(Forward);
        set => Rotation = Angles.Rotation(value);
    }

    /// <summary>Its own +z in the world.</summary>
    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    /// <summary>Its own +x in the world.</summary>
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    /// <summary>Its own +y in the world.</summary>
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    /// <summary>The local-to-world matrix.</summary>
    public Matrix4x4 WorldMatrix
    {
        get
        {
            UpdateWorldTransform();
            return worldMatrix;
        }
    }

    /// <summary>Increases whenever the transform changes.</summary>
    public int PoseVersion { get; private set; }

    /// <summary>Transforms a point from local to world space.</summary>
    public Vector3 ToWorld(Vector3 local) => Vector3.Transform(local, WorldMatrix);

    /// <summary>Transforms a point from world to local space.</summary>
    public Vector3 ToLocal(Vector3 world) => Matrix4x4.Invert(WorldMatrix, out var inverse) ? Vector3.Transform(world, inverse) : world;

    /// <summary>Turns it, upright, to look at a point; a point straight above or below changes nothing.</summary>
    public void LookAt(Vector3 point)
    {
        var direction = point - Position;
        if (direction.X * direction.X + direction.Z * direction.Z > 1e-8f)
            Heading = Angles.Of(direction);
    }

    /// <summary>The object whose space the local transform is relative to. What a page shows of the world doesn't move with the page.</summary>
    protected virtual SceneObject? TransformParent => Parent is Element ? null : Parent;

    /// <summary>The point in that space that the local position is relative to.</summary>
    protected virtual Vector3 Origin => Vector3.Zero;

    /// <summary>Marks the world transform for recalculation.</summary>
    protected void MarkDirty()
    {
        PoseVersion++;
        if (isDirty)
            return;
        isDirty = true;
        foreach (var child in children)
            child.MarkDirty();
    }

    private void UpdateWorldTransform()
    {
        if (!isDirty)
            return;
        isDirty = false;
        worldMatrix =
            Matrix4x4.CreateScale(localScale)
            * Matrix4x4.CreateFromQuaternion(localRotation)
            * Matrix4x4.CreateTranslation(localPosition + Origin);
        worldRotation = localRotation;
        if (TransformParent is not { } frame)
            return;
        worldMatrix *= frame.WorldMatrix;
        worldRotation = Quaternion.Normalize(frame.worldRotation * localRotation);
    }
}
