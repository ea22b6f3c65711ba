using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>Shows a mesh that hangs on the joints of a skeleton: a body, its clothes, its cloak.</summary>
public sealed class SkinnedRenderer : Renderer
{
    /// <summary>The most joints that a mesh may hang on.</summary>
    public const int MostJoints = 64;

    private readonly Vector4[] rows = new Vector4[MostJoints * 3];
    private (long Tick, float Part) rowsFor = (-1, 0);

    /// <summary>Who moves the joints. Left out, it is the animator of this object or of one above; without any, the body rests.</summary>
    public Animator? Animator
    {
        get => field ??= Owner.GetAbove<Animator>();
        set;
    }

    /// <summary>Where a corner of the mesh is in the world now.</summary>
    internal Vector3 PointOn(int vertex)
    {
        var point = Mesh!.Vertices[vertex].Position;
        if (Mesh.Skin is { } skin && Animator is { } animator)
            point = Vector3.Transform(point - animator.Skeleton.Rest[skin[vertex].A], animator.Joints[skin[vertex].A]);
        return Vector3.Transform(point, Owner.WorldMatrix);
    }

    /// <summary>Three rows for each joint, as the shader wants them, for a moment between the last two ticks.</summary>
    internal ReadOnlySpan<Vector4> RowsAt(float part)
    {
        var animator = Animator;
        if ((World.Current.Ticks, part) != rowsFor)
        {
            rowsFor = (World.Current.Ticks, part);
            Span<Matrix4x4> joints = stackalloc Matrix4x4[MostJoints];
            joints.Fill(Matrix4x4.Identity);
            animator?.Skin(joints, part);
            for (var i = 0; i < MostJoints; i++)
            {
                ref readonly var joint = ref joints[i];
                rows[i * 3] = new(joint.M11, joint.M21, joint.M31, joint.M41);
                rows[i * 3 + 1] = new(joint.M12, joint.M22, joint.M32, joint.M42);
                rows[i * 3 + 2] = new(joint.M13, joint.M23, joint.M33, joint.M43);
            }
        }
        return rows.AsSpan(0, (animator?.Skeleton.Joints.Count ?? MostJoints) * 3);
    }
}
