using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>The part of the world that a camera sees.</summary>
internal readonly struct Frustum(Matrix4x4 view, float fieldOfView, float aspect, float near, float far)
{
    private readonly float slopeY = MathF.Tan(fieldOfView * MathF.PI / 360);

    /// <summary>How far the view opens to the side and upwards, for each metre ahead.</summary>
    public Vector2 Slopes => new(slopeY * aspect, slopeY);

    /// <summary>From the world to the clip space of the graphics card.</summary>
    public Matrix4x4 ToClip => view * new Matrix4x4(
        1 / (slopeY * aspect), 0, 0, 0,
        0, 1 / slopeY, 0, 0,
        0, 0, (far + near) / (far - near), 1,
        0, 0, -2 * far * near / (far - near), 0);

    /// <summary>Whether a ball touches it.</summary>
    public bool Touches(Vector3 centre, float radius)
    {
        var seen = Vector3.Transform(centre, view);
        if (seen.Z < near - radius || seen.Z > far + radius)
            return false;
        var slopeX = slopeY * aspect;
        return MathF.Abs(seen.X) - seen.Z * slopeX <= radius * MathF.Sqrt(1 + slopeX * slopeX)
            && MathF.Abs(seen.Y) - seen.Z * slopeY <= radius * MathF.Sqrt(1 + slopeY * slopeY);
    }
}
