namespace GreyBastion.Art;

/// <summary>Glowing white markers, to be tinted.</summary>
public static class MarkerMeshes
{
    private static readonly Surface glow = new(Colour.White, 0.4f, 0, 2.5f);

    /// <summary>A dashed ring on the floor, with a radius of 1.</summary>
    public static MeshData Ring =>
        field ??= Model
            .Of(static builder =>
            {
                const int dashes = 6,
                    steps = 5;
                (builder.Surface, builder.Occludes) = (glow, false);
                for (var dash = 0; dash < dashes; dash++)
                {
                    for (var step = 0; step < steps; step++)
                        builder.Beam(Point(dash, step), Point(dash, step + 1), 0.07f, 0.012f, 0);
                }

                static Vector3 Point(int dash, int step) => Angles.Direction((dash + 0.8f * step / steps) * 360 / dashes) + new Vector3(0, 0.04f, 0);
            })
            .Plain!;

    /// <summary>A diamond that points down, with its tip at the origin.</summary>
    public static MeshData Pointer =>
        field ??= Model
            .Of(static builder =>
            {
                (builder.Surface, builder.Occludes) = (glow, false);
                builder.Lathe(Vector3.Zero, [(0, 0.004f), (0.3f, 0.15f), (0.42f, 0.004f)], 4);
            })
            .Plain!;
}
