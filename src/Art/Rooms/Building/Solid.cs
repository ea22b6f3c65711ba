namespace GreyBastion.Art;

/// <summary>A block or a round post that keeps light from the corners around it.</summary>
internal readonly struct Solid
{
    private readonly Vector3 centre, x, y, z, half;
    private readonly float round;

    public Solid(Matrix4x4 place, Vector3 centre, Vector3 half, float round = 0)
    {
        this.centre = Vector3.Transform(centre, place);
        (x, y, z) = (new(place.M11, place.M12, place.M13), new(place.M21, place.M22, place.M23), new(place.M31, place.M32, place.M33));
        (this.half, this.round) = (half - new Vector3(round), round);
        Reach = half.Length();
    }

    /// <summary>From its middle to its farthest corner.</summary>
    public float Reach { get; }

    public Vector3 Centre => centre;

    /// <summary>How far a point is from its skin; 0 inside.</summary>
    public float Distance(Vector3 point)
    {
        var way = point - centre;
        var beyond = Vector3.Max(Vector3.Abs(new Vector3(Vector3.Dot(way, x), Vector3.Dot(way, y), Vector3.Dot(way, z))) - half, Vector3.Zero);
        return MathF.Max(0, beyond.Length() - round);
    }
}
