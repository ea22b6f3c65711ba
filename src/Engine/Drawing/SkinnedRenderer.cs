using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>Shows a mesh that hangs on the joints of a skeleton: a body, its clothes, its cloak.</summary>
public sealed class SkinnedRenderer : Renderer
{
    private Matrix4x4[] before = [], now = [];

    /// <summary>
    /// For each joint the way from its rest to where it is now, both in the object's space. The animator writes it, and several
    /// renderers may share one array. Empty shows the body at rest.
    /// </summary>
    public Matrix4x4[] Joints { get; set; } = [];

    /// <summary>Takes in the pose at the end of a tick.</summary>
    internal void Keep()
    {
        if (now.Length != Joints.Length)
        {
            before = [.. Joints];
            now = [.. Joints];
            return;
        }
        (before, now) = (now, before);
        Joints.AsSpan().CopyTo(now);
    }

    /// <summary>Where a corner of the mesh is in the world now.</summary>
    internal Vector3 PointOn(int vertex)
    {
        var point = Mesh!.Vertices[vertex].Position;
        if (Mesh.Skin is { } skin && skin[vertex].A < Joints.Length)
            point = Vector3.Transform(point, Joints[skin[vertex].A]);
        return Vector3.Transform(point, Owner.WorldMatrix);
    }

    /// <summary>Writes three rows for each joint, as the shader wants them, for a moment between the last two ticks.</summary>
    internal int Write(float part, Span<Vector4> rows)
    {
        var count = Math.Min(now.Length, rows.Length / 3);
        for (var i = 0; i < count; i++)
        {
            var joint = Matrix4x4.Lerp(before[i], now[i], part);
            rows[i * 3] = new(joint.M11, joint.M21, joint.M31, joint.M41);
            rows[i * 3 + 1] = new(joint.M12, joint.M22, joint.M32, joint.M42);
            rows[i * 3 + 2] = new(joint.M13, joint.M23, joint.M33, joint.M43);
        }
        return count;
    }
}
