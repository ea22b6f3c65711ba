namespace GreyBastion.Fight;

/// <summary>A box that can stand in the way of the camera.</summary>
/// <param name="ToLocal">From the world into the box's own space.</param>
/// <param name="Low">Its lowest corner there.</param>
/// <param name="High">Its highest corner there.</param>
internal readonly record struct BlockingBox(Matrix4x4 ToLocal, Vector3 Low, Vector3 High)
{
    /// <summary>How far a point is from it; 0 inside.</summary>
    public float DistanceTo(Vector3 point)
    {
        var at = Vector3.Transform(point, ToLocal);
        return Vector3.Distance(at, Vector3.Clamp(at, Low, High));
    }

    /// <summary>Whether it cuts a line of sight. A box that holds the end of the line doesn't hide it.</summary>
    /// <param name="eye">Where the line begins.</param>
    /// <param name="point">Where it ends.</param>
    public bool Hides(Vector3 eye, Vector3 point)
    {
        var (from, to) = (Vector3.Transform(eye, ToLocal), Vector3.Transform(point, ToLocal));
        var (enter, leave) = (0f, 1f);
        for (var axis = 0; axis < 3; axis++)
        {
            var (start, way) = (from[axis], to[axis] - from[axis]);
            if (MathF.Abs(way) < 1e-6f)
            {
                if (start < Low[axis] || start > High[axis])
                    return false;
                continue;
            }
            var (a, b) = ((Low[axis] - start) / way, (High[axis] - start) / way);
            (enter, leave) = (MathF.Max(enter, MathF.Min(a, b)), MathF.Min(leave, MathF.Max(a, b)));
        }
        return enter < leave && leave < 1;
    }
}
