using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>An upright block without top or bottom, as a rectangle seen from above.</summary>
/// <param name="Centre">Its centre: x and z.</param>
/// <param name="Ahead">The direction of its depth, one metre long.</param>
/// <param name="HalfSize">Half its width and depth.</param>
public readonly record struct Footprint(Vector2 Centre, Vector2 Ahead, Vector2 HalfSize)
{
    /// <summary>How far a point is from its sides; below 0 inside.</summary>
    public float DistanceTo(Vector3 point) => DistanceTo(point, Vector3.Zero);

    /// <summary>How far a box is from its sides, at most; below 0 where they overlap.</summary>
    internal float DistanceTo(Vector3 centre, Vector3 halfSize)
    {
        var (offset, extent, ahead) = (new Vector2(centre.X, centre.Z) - Centre, new Vector2(halfSize.X, halfSize.Z), Vector2.Abs(Ahead));
        var (across, along) = (Vector2.Dot(offset, new(Ahead.Y, -Ahead.X)), Vector2.Dot(offset, Ahead));
        return MathF.Max(
            MathF.Abs(across) - Vector2.Dot(extent, new(ahead.Y, ahead.X)) - HalfSize.X,
            MathF.Abs(along) - Vector2.Dot(extent, ahead) - HalfSize.Y
        );
    }
}
