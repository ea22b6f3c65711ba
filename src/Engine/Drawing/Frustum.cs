using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>A camera's view frustum.</summary>
internal readonly struct Frustum(Matrix4x4 view, float fieldOfView, float aspect, float near, float far)
{
    private readonly float slopeY = MathF.Tan(fieldOfView * MathF.PI / 360);

    /// <summary>The tangents of the horizontal and vertical half angles.</summary>
    public Vector2 Slopes => new(slopeY * aspect, slopeY);

    /// <summary>The view-projection matrix.</summary>
    public Matrix4x4 ToClip =>
        view
        * new Matrix4x4(
            1 / (slopeY * aspect),
            0,
            0,
            0,
            0,
            1 / slopeY,
            0,
            0,
            0,
            0,
            (far + near) / (far - near),
            1,
            0,
            0,
            -2 * far * near / (far - near),
            0
        );

    /// <summary>The same, but all seems a 3000th farther away, which is more than shaders differ by rounding.</summary>
    public Matrix4x4 ToClipBehind => ToClip with { M43 = ToClip.M43 + 5e-5f };

    /// <summary>Whether a sphere intersects it.</summary>
    public bool Intersects(Vector3 centre, float radius)
    {
        var viewPosition = Vector3.Transform(centre, view);
        if (viewPosition.Z < near - radius || viewPosition.Z > far + radius)
            return false;
        var slopeX = slopeY * aspect;
        return MathF.Abs(viewPosition.X) - viewPosition.Z * slopeX <= radius * MathF.Sqrt(1 + slopeX * slopeX)
            && MathF.Abs(viewPosition.Y) - viewPosition.Z * slopeY <= radius * MathF.Sqrt(1 + slopeY * slopeY);
    }
}
