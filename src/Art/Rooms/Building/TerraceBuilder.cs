namespace GreyBastion.Art;

/// <summary>Builds the steps and kerbs of terraces.</summary>
internal static class TerraceBuilder
{
    private const float Bevel = 0.03f;

    /// <summary>A terrace's model; its origin is the centre of its foot.</summary>
    public static Model Build(Terrace terrace, Theme theme) =>
        Model.Of(builder =>
        {
            builder.OccludeByPlane(Vector3.UnitY);
            if ((terrace.Steps & Sides.Back) == 0)
                builder.OccludeByPlane(Vector3.UnitZ, -terrace.Top.Y / 2);
            builder.IsJointed = true;
            var count = terrace.StepCount;
            for (var step = 1; step <= count; step++)
            {
                var (low, high) = terrace.Outline(terrace.StepReach(step));
                var (size, centre) = (high - low, (low + high) / 2);
                var top = terrace.Height * step / count;
                builder.Surface = theme.Floor with { Albedo = theme.Floor.Albedo * (step == count ? 1.12f : 0.92f) };
                builder.Box(
                    new(centre.X, top - terrace.Height / count / 2, centre.Y),
                    new(size.X, terrace.Height / count, size.Y),
                    Bevel,
                    step == count ? Sides.Bottom | Sides.Top : Sides.Bottom
                );
                if (step == count)
                    Top(builder, new(centre.X, top, centre.Y), size - new Vector2(Bevel * 2));
            }
        });

    /// <summary>The kerbs of a terrace, apart from it, so that the camera can see through them.</summary>
    public static Model BuildKerbs(Terrace terrace, Theme theme) =>
        Model.Of(builder =>
        {
            builder.OccludeByPlane(Vector3.UnitY, terrace.Height);
            builder.IsJointed = true;
            builder.Surface = theme.Floor with { Albedo = theme.Floor.Albedo * 0.7f };
            foreach (var (centre, size) in terrace.KerbBoxes())
                builder.Box(centre, size, 0.05f, Sides.Bottom);
        });

    // A grid, since the shade of walls and props is baked at its corners.
    private static void Top(ModelBuilder builder, Vector3 centre, Vector2 size) =>
        builder.Patch((int)MathF.Ceiling(size.X), (int)MathF.Ceiling(size.Y), (x, z) => centre + new Vector3((x - 0.5f) * size.X, 0, (z - 0.5f) * size.Y));
}
