namespace GreyBastion.Art;

/// <summary>Where things are on a head, and how far its sliders and its face preset move them.</summary>
internal sealed class HeadFrame
{
    private readonly ShapeValues shape;

    public HeadFrame(Skeleton skeleton, BodyRecipe recipe)
    {
        (shape, Recipe, Female, Face) = (recipe.Shape, recipe, recipe.Female, FacePreset.Of(recipe.Female, recipe.Head));
        (Origin, Size, Width) = (skeleton.Rest[Humanoid.Head], HeadSculptor.Size(recipe), HeadSculptor.Width(recipe));
    }

    public static ReadOnlySpan<int> Sides => [1, -1];

    public BodyRecipe Recipe { get; }

    public FacePreset Face { get; }

    public bool Female { get; }

    public Vector3 Origin { get; }

    /// <summary>The head's scale.</summary>
    public float Size { get; }

    /// <summary>Its width relative to its height.</summary>
    public float Width { get; }

    /// <summary>The centre of the right eye, seen from the head joint.</summary>
    public static Vector3 Eye(BodyRecipe recipe) =>
        (
            recipe.Decay != null ? new Vector3(0.0303f, 0.1f, 0.0562f)
            : recipe.Female ? new(0.0296f, 0.1f, 0.0536f)
            : new(0.0308f, 0.1f, 0.0546f)
        )
        * new Vector3(HeadSculptor.Width(recipe), 1, 1)
        * HeadSculptor.Size(recipe);

    /// <summary>The height at which the lips meet.</summary>
    public float Mouth => Female ? 0.0485f : 0.0445f;

    /// <summary>How far from the middle the corners of the mouth are.</summary>
    public float HalfMouth => (Female ? 0.02f : 0.0218f) * (1 + By(BodyShape.MouthSize, 0.16f));

    /// <summary>A point relative to the head joint.</summary>
    public Vector3 At(float x, float y, float z) => Origin + new Vector3(x * Width, y, z) * Size;

    /// <summary>The radii of a ball on the head.</summary>
    public Vector3 Radii(float x, float y, float z) => new Vector3(x * Width, y, z) * Size;

    /// <summary>The sum of a slider and the preset's offset.</summary>
    public float By(BodyShape value, float amount) => shape.By(value, amount) + Face.By(value) * amount;
}
