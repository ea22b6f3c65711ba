namespace GreyBastion.Fight;

/// <summary>A box that can stand in the way of the camera.</summary>
/// <param name="ToLocal">From the world into the box's own space.</param>
/// <param name="Low">Its lowest corner there.</param>
/// <param name="High">Its highest corner there.</param>
internal readonly record struct CutawayBox(Matrix4x4 ToLocal, Vector3 Low, Vector3 High)
{
    /// <summary>A box by the centre of its foot.</summary>
    public static CutawayBox Standing(Vector3 foot, float heading, Vector3 size) =>
        new(
            Matrix4x4.CreateTranslation(-foot) * Matrix4x4.CreateFromQuaternion(Angles.Rotation(-heading)),
            new(-size.X / 2, 0, -size.Z / 2),
            new(size.X / 2, size.Y, size.Z / 2)
        );

    /// <summary>Whether a point lies in it or almost touches it.</summary>
    public bool Holds(Vector3 point, float reach = 0.15f)
    {
        var (at, margin) = (Vector3.Transform(point, ToLocal), new Vector3(reach));
        return Vector3.Clamp(at, Low - margin, High + margin) == at;
    }

    /// <summary>How far a point is from it; 0 inside.</summary>
    public float DistanceTo(Vector3 point)
    {
        var at = Vector3.Transform(point, ToLocal);
        return Vector3.Distance(at, Vector3.Clamp(at, Low, High));
    }

    /// <summary>Whether it cuts a line of sight. A box that holds the end of the line doesn't hide it, unless most of it lies before that.</summary>
    /// <param name="eye">Where the line begins.</param>
    /// <param name="point">Where it ends.</param>
    /// <param name="deepest">How far into the box the line may end and still be seen.</param>
    public bool Hides(Vector3 eye, Vector3 point, float deepest = float.MaxValue)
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
        return enter < leave && (leave < 1 || (1 - enter) * Vector3.Distance(eye, point) > deepest);
    }
}
