namespace GreyBastion.Art;

/// <summary>A rounded box that casts ambient occlusion.</summary>
internal readonly struct Occluder
{
    private readonly Vector3 centre,
        x,
        y,
        z,
        half;
    private readonly float round;

    public Occluder(Matrix4x4 transform, Vector3 centre, Vector3 half, float round = 0)
    {
        this.centre = Vector3.Transform(centre, transform);
        (x, y, z) = (
            new(transform.M11, transform.M12, transform.M13),
            new(transform.M21, transform.M22, transform.M23),
            new(transform.M31, transform.M32, transform.M33)
        );
        (this.half, this.round) = (half - new Vector3(round), round);
        Radius = half.Length();
    }

    /// <summary>The distance from its centre to its farthest corner.</summary>
    public float Radius { get; }

    public Vector3 Centre => centre;

    /// <summary>The distance from a point to its surface; 0 inside.</summary>
    public float Distance(Vector3 point)
    {
        var offset = point - centre;
        var beyond = Vector3.Max(Vector3.Abs(new Vector3(Vector3.Dot(offset, x), Vector3.Dot(offset, y), Vector3.Dot(offset, z))) - half, Vector3.Zero);
        return MathF.Max(0, beyond.Length() - round);
    }
}
