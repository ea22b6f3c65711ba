namespace GreyBastion.Art;

/// <summary>The outline of a living mouth, and how far its lips stand out of the surface of the face.</summary>
internal sealed class MouthShape
{
    private readonly HeadFrame head;

    public MouthShape(HeadFrame head)
    {
        this.head = head;
        var full = 1 + head.By(BodyShape.LipsSize, 0.28f);
        HalfWidth = head.HalfMouth;
        (Upper, Lower) = (head.Female ? (0.0076f * full, 0.0096f * full) : (0.0072f * full, 0.0084f * full));
    }

    /// <summary>How far from the middle the corners are.</summary>
    public float HalfWidth { get; }

    /// <summary>The height of the upper lip.</summary>
    public float Upper { get; }

    /// <summary>The height of the lower lip.</summary>
    public float Lower { get; }

    /// <summary>Where the lips meet; the corners are at -1 and 1.</summary>
    public float Line(float u) => head.Mouth + (0.0016f + head.Face.Smile * 0.0022f) * MathF.Pow(MathF.Abs(u), 2.6f) - 0.0007f * MathF.Exp(-u * u * 24);

    /// <summary>The height of the upper lip's edge, which has two peaks, as a part of the whole.</summary>
    public float Bow(float u)
    {
        var a = MathF.Abs(u);
        return MathF.Max(0, 1 - MathF.Pow(a, head.Female ? 1.3f : 1.8f)) * (1 - 0.3f * MathF.Exp(-u * u * 60)) * 1.1f;
    }

    /// <summary>The same for the lower lip's edge.</summary>
    public static float Round(float u) => MathF.Pow(MathF.Max(0, 1 - u * u), 1.3f);

    /// <summary>How far ahead the surface is at a point of the face.</summary>
    public float Ahead(Vector3 at)
    {
        var u = at.X / HalfWidth;
        if (u > 1.6f || MathF.Abs(at.Y - head.Mouth) > 0.03f)
            return at.Z;
        var (up, thick) = (at.Y - Line(MathF.Min(u, 1)), MathF.Max(0, 1 - u * u));
        var v = up > 0 ? up / (Upper * (0.25f + 0.75f * Bow(u))) : -up / (Lower * (0.25f + 0.75f * Round(u)));
        var bulge = v < 0.5f ? 1 - 4 * (v - 0.5f) * (v - 0.5f) : MathF.Exp(-(v - 0.5f) * (v - 0.5f) * (up > 0 ? 2.6f : 3.4f));
        at.Z += (up > 0 ? 0.0027f : 0.0038f) * (head.Female ? 1.1f : 0.9f) * thick * bulge;
        // The corners lie in a small hollow, and a shallow groove leads up to the nose.
        var (corner, height) = ((u - 1.05f) * HalfWidth / 0.006f, up / 0.0055f);
        at.Z -= 0.0005f * MathF.Exp(-corner * corner - height * height);
        var (aside, above) = (at.X / 0.0028f, Math.Clamp((up - Upper * 0.7f) / 0.004f, 0, 1));
        at.Z -= above * (0.0009f * MathF.Exp(-aside * aside) - 0.0005f * MathF.Exp(-(aside - 1.7f) * (aside - 1.7f) * 1.5f));
        return at.Z;
    }
}
