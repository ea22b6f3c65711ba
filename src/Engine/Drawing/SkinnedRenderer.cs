using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>Draws a skinned mesh: a body with its clothes and cloak.</summary>
public sealed class SkinnedRenderer : Renderer
{
    /// <summary>The most joints that a skinned mesh may have.</summary>
    public const int MaxJoints = 64;

    private readonly Vector4[] rows = new Vector4[MaxJoints * 3];
    private (long Tick, float Part) rowsFor = (-1, 0);

    /// <summary>The animator that drives the joints; by default the nearest one above. Without one the mesh is in its rest pose.</summary>
    public Animator? Animator
    {
        get => field ??= Owner.GetAbove<Animator>();
        set;
    }

    /// <summary>The current world position of a vertex.</summary>
    internal Vector3 VertexPosition(int vertex)
    {
        var point = Mesh!.Vertices[vertex].Position;
        if (Mesh.Skin is { } skin && Animator is { } animator)
            point = Vector3.Transform(point - animator.RestOf(skin[vertex].A), animator.Joints[skin[vertex].A]);
        return Vector3.Transform(point, Owner.WorldMatrix);
    }

    /// <summary>The skinning matrices as three rows per joint, interpolated between the last two ticks.</summary>
    internal ReadOnlySpan<Vector4> SkinningRows(float fraction)
    {
        var animator = Animator;
        if ((World.Current.Ticks, fraction) != rowsFor)
        {
            rowsFor = (World.Current.Ticks, fraction);
            Span<Matrix4x4> joints = stackalloc Matrix4x4[MaxJoints];
            joints.Fill(Matrix4x4.Identity);
            animator?.Skin(joints, fraction);
            for (var i = 0; i < MaxJoints; i++)
            {
                ref readonly var joint = ref joints[i];
                rows[i * 3] = new(joint.M11, joint.M21, joint.M31, joint.M41);
                rows[i * 3 + 1] = new(joint.M12, joint.M22, joint.M32, joint.M42);
                rows[i * 3 + 2] = new(joint.M13, joint.M23, joint.M33, joint.M43);
            }
        }
        return rows.AsSpan(0, (animator?.Joints.Length ?? MaxJoints) * 3);
    }
}
