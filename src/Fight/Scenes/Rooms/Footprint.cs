namespace GreyBastion.Fight;

/// <summary>The outline on the floor of something solid: a rectangle, or a circle when it has only a radius.</summary>
/// <param name="Centre">Its centre.</param>
/// <param name="Heading">Which way it faces, in degrees.</param>
/// <param name="Half">Half its width and depth in metres.</param>
/// <param name="Radius">How far it reaches beyond that, in metres.</param>
internal readonly record struct Footprint(Vector3 Centre, float Heading, Vector2 Half, float Radius = 0)
{
    private readonly Vector3 across = Angles.Direction(Heading + 90),
        along = Angles.Direction(Heading);

    /// <summary>The farthest that it reaches from its centre.</summary>
    public float Reach => Half.Length() + Radius;

    /// <summary>The shortest way to another one; zero when they touch.</summary>
    public Vector3 GapTo(Footprint other)
    {
        var shortest = Overlaps(other) ? Vector3.Zero : other.Centre - Centre;
        for (var corner = 0; corner < 4; corner++)
        {
            var (own, others) = (Corner(corner), other.Corner(corner));
            if ((other.Nearest(own) - own) is var there && there.LengthSquared() < shortest.LengthSquared())
                shortest = there;
            if ((others - Nearest(others)) is var back && back.LengthSquared() < shortest.LengthSquared())
                shortest = back;
        }
        var length = shortest.Length();
        return length <= Radius + other.Radius ? Vector3.Zero : shortest * ((length - Radius - other.Radius) / length);
    }

    private Vector3 Corner(int i) => Centre + across * (i % 2 == 0 ? Half.X : -Half.X) + along * (i / 2 == 0 ? Half.Y : -Half.Y);

    private Vector3 Nearest(Vector3 point)
    {
        var offset = point - Centre;
        return Centre
            + across * Math.Clamp(Vector3.Dot(offset, across), -Half.X, Half.X)
            + along * Math.Clamp(Vector3.Dot(offset, along), -Half.Y, Half.Y);
    }

    private bool Overlaps(Footprint other) => !IsApart(other) && !other.IsApart(this);

    /// <summary>Whether one of its own sides lies between the two.</summary>
    private bool IsApart(Footprint other)
    {
        var offset = other.Centre - Centre;
        return MathF.Abs(Vector3.Dot(offset, across)) > Half.X + other.ReachAlong(across)
            || MathF.Abs(Vector3.Dot(offset, along)) > Half.Y + other.ReachAlong(along);
    }

    private float ReachAlong(Vector3 axis) => MathF.Abs(Vector3.Dot(across, axis)) * Half.X + MathF.Abs(Vector3.Dot(along, axis)) * Half.Y;
}
