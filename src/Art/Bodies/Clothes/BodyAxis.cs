namespace GreyBastion.Art;

/// <summary>An axis through a body part, around which gear is fitted.</summary>
/// <param name="From">Its lower end on the trunk, its upper end on a limb.</param>
/// <param name="To">Its other end.</param>
/// <param name="Joint">The joint that gear on this axis is attached to.</param>
/// <param name="Side">1 on the right and in the middle, -1 on the left.</param>
/// <param name="MaxRadius">The maximum distance from the axis to the body's surface.</param>
internal readonly record struct BodyAxis(Vector3 From, Vector3 To, int Joint, int Side, float MaxRadius)
{
    public Vector3 Direction { get; } = Vector3.Normalize(To - From);

    /// <summary>A point on the axis, from 0 to 1.</summary>
    public Vector3 At(float part) => Vector3.Lerp(From, To, part);

    /// <summary>The outward direction at an angle: 0 degrees is forward, 90 the outer side.</summary>
    public Vector3 Outward(float degrees)
    {
        var front = Vector3.Normalize(Vector3.UnitZ - Direction * Direction.Z);
        var aside = Vector3.Cross(front, Direction);
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return front * cos + aside * (sin * (aside.X * Side > 0 ? 1 : -1));
    }
}
