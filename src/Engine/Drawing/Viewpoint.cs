using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>A camera's place and vertical field of view, for a still picture.</summary>
public readonly record struct Viewpoint(Vector3 Position, Quaternion Rotation, float FieldOfView)
{
    /// <summary>Where a point appears in a picture of a width-to-height ratio, in fractions from its top left.</summary>
    public Vector2 Project(Vector3 point, float aspect)
    {
        var seen = Vector3.Transform(point - Position, Quaternion.Inverse(Rotation));
        var reach = MathF.Tan(FieldOfView * MathF.PI / 360) * seen.Z;
        return new((1 + seen.X / (reach * aspect)) / 2, (1 - seen.Y / reach) / 2);
    }
}
