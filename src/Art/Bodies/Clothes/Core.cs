namespace GreyBastion.Art;

/// <summary>A line inside a part of the body, around which things are fitted.</summary>
/// <param name="From">Its lower end on the trunk, its upper end on a limb.</param>
/// <param name="To">Its other end.</param>
/// <param name="Joint">What carries things there.</param>
/// <param name="Side">1 on the right and in the middle, -1 on the left.</param>
/// <param name="Reach">The most that the surface can be away from it.</param>
internal readonly record struct Core(Vector3 From, Vector3 To, int Joint, int Side, float Reach)
{
    public Vector3 Way { get; } = Vector3.Normalize(To - From);

    /// <summary>A place on the line.</summary>
    public Vector3 At(float part) => Vector3.Lerp(From, To, part);

    /// <summary>The direction away from it: 0 degrees looks ahead, 90 to the outer side.</summary>
    public Vector3 Look(float degrees)
    {
        var front = Vector3.Normalize(Vector3.UnitZ - Way * Way.Z);
        var aside = Vector3.Cross(front, Way);
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return front * cos + aside * (sin * (aside.X * Side > 0 ? 1 : -1));
    }
}
