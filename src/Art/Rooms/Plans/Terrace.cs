namespace GreyBastion.Art;

/// <summary>A raised piece of floor: a dais, a stage, a gallery or a flight of steps. Its front faces its heading.</summary>
/// <param name="Centre">The centre of its top, seen from above.</param>
/// <param name="Heading">Where its front faces, in degrees.</param>
/// <param name="Top">The width and depth of its top in metres.</param>
/// <param name="Height">How high it is in metres.</param>
/// <param name="Steps">The sides with steps down to the floor; the others are upright.</param>
public sealed record Terrace(Vector3 Centre, float Heading, Vector2 Top, float Height, Sides Steps)
{
    /// <summary>How steep steps are.</summary>
    private const float Slope = 0.5f;

    private const float StepHeight = 0.2f,
        KerbHeight = 0.5f,
        KerbWidth = 0.24f;

    /// <summary>The upright sides with a kerb, which keeps fighters from walking off the edge.</summary>
    public Sides Kerbs { get; init; }

    /// <summary>How far the steps reach out.</summary>
    public float Reach => Height / Slope;

    /// <summary>Its corners on the floor, steps included, and those of its top, in its own space.</summary>
    public (Vector2 Low, Vector2 High) Foot => Outline(Reach);

    /// <summary>The outline of its top, wider by so much on each side with steps.</summary>
    public (Vector2 Low, Vector2 High) Outline(float wider) =>
        (
            new(-Top.X / 2 - (Has(Sides.Left) ? wider : 0), -Top.Y / 2 - (Has(Sides.Back) ? wider : 0)),
            new(Top.X / 2 + (Has(Sides.Right) ? wider : 0), Top.Y / 2 + (Has(Sides.Front) ? wider : 0))
        );

    /// <summary>The height of its surface at a point; 0 beside it.</summary>
    public float At(Vector3 point)
    {
        var (low, high) = Foot;
        var local = Vector3.Transform((point - Centre) with { Y = 0 }, Angles.Rotation(-Heading));
        if (local.X < low.X || local.Z < low.Y || local.X > high.X || local.Z > high.Y)
            return 0;
        var beyond = MathF.Max(MathF.Abs(local.X) - Top.X / 2, MathF.Abs(local.Z) - Top.Y / 2);
        return MathF.Max(0, Height - MathF.Max(0, beyond) * Slope);
    }

    /// <summary>How many steps lead up to its top.</summary>
    public int StepCount => Math.Max(1, (int)MathF.Round(Height / StepHeight));

    /// <summary>How far a step reaches beyond the top: half its depth over the slope that fighters walk on.</summary>
    public float StepReach(int step) => Reach * (StepCount - step + 0.5f) / StepCount;

    /// <summary>The height of its steps at a point in its own space.</summary>
    public float StepAt(Vector3 local)
    {
        var beyond = MathF.Max(0, MathF.Max(MathF.Abs(local.X) - Top.X / 2, MathF.Abs(local.Z) - Top.Y / 2));
        var step = StepCount;
        while (step > 0 && StepReach(step) < beyond)
            step--;
        return Height * step / StepCount;
    }

    /// <summary>The corners of its solid, in its own space. It goes deep, so that a fighter inside is pushed out at the top.</summary>
    public IEnumerable<Vector3> Corners()
    {
        const float Depth = 3;
        foreach (var (outline, y) in new[] { (Foot, -Depth), (Foot, 0), (Outline(0), Height) })
        foreach (var x in new[] { outline.Low.X, outline.High.X })
        foreach (var z in new[] { outline.Low.Y, outline.High.Y })
            yield return new(x, y, z);
    }

    /// <summary>Its kerbs, as boxes in its own space.</summary>
    public IEnumerable<(Vector3 Centre, Vector3 Size)> KerbBoxes()
    {
        var (half, y) = (Top / 2, Height + KerbHeight / 2);
        foreach (var (side, x, z) in new[] { (Sides.Right, 1, 0), (Sides.Left, -1, 0), (Sides.Front, 0, 1), (Sides.Back, 0, -1) })
            if ((Kerbs & side) != 0)
                yield return (
                    new(x * (half.X - KerbWidth / 2), y, z * (half.Y - KerbWidth / 2)),
                    x == 0 ? new(Top.X, KerbHeight, KerbWidth) : new(KerbWidth, KerbHeight, Top.Y)
                );
    }

    /// <summary>The sides without steps, as boxes in its own space: whoever stands below can't pass them.</summary>
    public IEnumerable<(Vector3 Centre, Vector3 Size)> UprightEdges()
    {
        var (low, high) = Foot;
        var (middle, size) = ((low + high) / 2, high - low);
        if (!Has(Sides.Right))
            yield return (new(high.X - KerbWidth / 2, 0, middle.Y), new(KerbWidth, Height, size.Y));
        if (!Has(Sides.Left))
            yield return (new(low.X + KerbWidth / 2, 0, middle.Y), new(KerbWidth, Height, size.Y));
        if (!Has(Sides.Front))
            yield return (new(middle.X, 0, high.Y - KerbWidth / 2), new(size.X, Height, KerbWidth));
        if (!Has(Sides.Back))
            yield return (new(middle.X, 0, low.Y + KerbWidth / 2), new(size.X, Height, KerbWidth));
    }

    private bool Has(Sides side) => (Steps & side) != 0;
}
