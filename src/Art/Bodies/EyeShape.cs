namespace GreyBastion.Art;

/// <summary>The measures of an eye, and where its lids meet the ball.</summary>
internal sealed class EyeShape
{
    private readonly HeadFrame head;

    public EyeShape(HeadFrame head)
    {
        this.head = head;
        var (female, face) = (head.Female, head.Face);
        // Narrow heads have room for smaller eyes only.
        var big = (1 + head.By(BodyShape.EyeSize, 0.13f)) * (0.45f + 0.576f * head.Width) * head.Size;
        var (radius, halfWidth, iris, upper, lower) = Measures(head.Recipe);
        (Radius, HalfWidth, Iris, Upper, Lower) = (radius * big, halfWidth * big, iris * big, upper * big, lower * big);
        Tilt = head.By(BodyShape.EyeRotation, 0.16f) + (female ? 0.14f : 0.08f);
        Fold = (female ? 0.0046f : 0.0034f) * (1 - face.Hooded * 0.6f) * big;
    }

    /// <summary>The radius of the ball.</summary>
    public float Radius { get; }

    /// <summary>The radius of the iris.</summary>
    public float Iris { get; }

    /// <summary>From the middle of the eye to its corners.</summary>
    public float HalfWidth { get; }

    /// <summary>How far the eye is open above its middle.</summary>
    public float Upper { get; }

    /// <summary>How far the eye is open below its middle.</summary>
    public float Lower { get; }

    /// <summary>How far above the edge of the upper lid its fold is.</summary>
    public float Fold { get; }

    /// <summary>How much higher the outer corner is than the inner one, as an angle.</summary>
    public float Tilt { get; }

    /// <summary>The middle of a ball.</summary>
    public Vector3 Centre(int side) => head.Origin + HeadFrame.Eye(head.Recipe) * new Vector3(side, 1, 1);

    /// <summary>From the level of a head to that of an eye.</summary>
    public Quaternion Turn(int side) => Quaternion.CreateFromAxisAngle(Vector3.UnitZ, Tilt * side);

    /// <summary>The height of the upper lid's edge between the inner corner at -1 and the outer one at 1. It is highest beside the iris, towards the nose.</summary>
    public float UpperEdge(float u) => Upper * Arch(u, 0.12f, 2.2f, 2.2f);

    /// <summary>The height of the lower lid's edge. It hangs deepest on the other side, and runs out in a point beside the nose.</summary>
    public float LowerEdge(float u) => -Lower * Arch(u, -0.12f, 1.9f, 2.4f);

    /// <summary>A point on a ball around the eye, at a height along its surface from the middle.</summary>
    public Vector3 OnBall(int side, float across, float up, float above)
    {
        var r = Radius + above;
        across = Math.Clamp(across, -r * 0.995f, r * 0.995f);
        var ring = MathF.Sqrt(r * r - across * across);
        var (sin, cos) = MathF.SinCos(up / r);
        return new(across * side, ring * sin, ring * cos);
    }

    /// <summary>How many degrees around the ball the lids of a face are apart.</summary>
    public static float Opening(BodyRecipe recipe)
    {
        var (radius, _, _, upper, lower) = Measures(recipe);
        return (upper + lower) / radius * 180 / MathF.PI;
    }

    // The upper lid covers a part of the iris, and the lower one touches it.
    private static (float Radius, float HalfWidth, float Iris, float Upper, float Lower) Measures(BodyRecipe recipe)
    {
        var open = 1 - 0.2f * FacePreset.Of(recipe.Female, recipe.Head).Hooded;
        return recipe.Decay != null ? (0.02f, 0.0188f, 0.0086f, 0.0068f * open, 0.007f)
            : recipe.Female ? (0.0208f, 0.0168f, 0.0081f, 0.0071f * open, 0.0071f)
            : (0.0208f, 0.0173f, 0.0084f, 0.0061f * open, 0.0066f);
    }

    private static float Arch(float u, float aside, float inner, float outer)
    {
        u += aside;
        return MathF.Max(0, 1 - (u < 0 ? MathF.Pow(-u / (1 - aside), inner) : MathF.Pow(u / (1 + aside), outer)));
    }
}
