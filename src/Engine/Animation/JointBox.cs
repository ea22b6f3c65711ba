using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>A box around the part of a body that moves with one joint, in that joint's space.</summary>
internal readonly record struct JointBox(int Joint, Vector3 Low, Vector3 High)
{
    /// <summary>Measures a mesh in its rest pose.</summary>
    public static JointBox[] Measure(MeshData mesh, Func<int, Vector3> restOf)
    {
        var boxes = new Dictionary<int, JointBox>();
        mesh = mesh.Lods.Length > 0 ? mesh.Lods[^1] : mesh;
        for (var i = 0; i < mesh.Vertices.Length; i++)
        {
            if (mesh.Skin![i] is not { Weights.X: > 0.5f, A: var joint })
                continue;
            var at = mesh.Vertices[i].Position - restOf(joint);
            var box = boxes.GetValueOrDefault(joint, new(joint, at, at));
            boxes[joint] = box with { Low = Vector3.Min(box.Low, at), High = Vector3.Max(box.High, at) };
        }
        return [.. boxes.Values];
    }
}
