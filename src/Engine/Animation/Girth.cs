using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>How thick a body is around its trunk, hands and feet, so that it can lie on the floor and not in it.</summary>
internal sealed class Girth
{
    private readonly (Vector3 Middle, Vector3 Half)[] shapes = new (Vector3, Vector3)[Humanoid.Count];

    /// <summary>Measures a mesh in its rest pose.</summary>
    public Girth(MeshData mesh, Skeleton skeleton)
    {
        // Spikes and straps that stick out don't carry a body.
        const int Outliers = 30;
        mesh = mesh.Lods.Length > 0 ? mesh.Lods[^1] : mesh;
        var points = new List<float>[3];
        foreach (
            var joint in (ReadOnlySpan<int>)
                [
                    Humanoid.Hips,
                    Humanoid.LowerBack,
                    Humanoid.Spine,
                    Humanoid.Spine1,
                    Humanoid.RightHand,
                    Humanoid.LeftHand,
                    Humanoid.RightFoot,
                    Humanoid.LeftFoot,
                ]
        )
        {
            for (var axis = 0; axis < 3; axis++)
                points[axis] = [];
            for (var i = 0; i < mesh.Vertices.Length; i++)
                if (mesh.Skin![i] is { Weights.X: > 0.5f } skin && skin.A == joint)
                    for (var axis = 0; axis < 3; axis++)
                        points[axis].Add(mesh.Vertices[i].Position[axis] - skeleton.Rest[joint][axis]);
            if (points[0].Count == 0)
                continue;
            var (low, high) = (new Vector3(), new Vector3());
            for (var axis = 0; axis < 3; axis++)
            {
                points[axis].Sort();
                (low[axis], high[axis]) = (points[axis][points[axis].Count / Outliers], points[axis][^(1 + points[axis].Count / Outliers)]);
            }
            shapes[joint] = ((low + high) / 2, (high - low) / 2);
        }
    }

    /// <summary>How far a part reaches below its joint, taken as an ellipsoid.</summary>
    public float Below(int joint, Quaternion rotation)
    {
        var up = Vector3.Transform(Vector3.UnitY, Quaternion.Conjugate(rotation));
        return (up * shapes[joint].Half).Length() - Vector3.Dot(up, shapes[joint].Middle);
    }
}
