namespace GreyBastion.Art;

/// <summary>A finished prop or room piece: its plain mesh, and its mesh of bricks or plates with visible joints.</summary>
public sealed record Model(MeshData? Plain, MeshData? Jointed)
{
    /// <summary>The stains that it leaves on what it stands on.</summary>
    public MeshData? Stains { get; init; }

    /// <summary>The fires that burn on it.</summary>
    public IReadOnlyList<Fire> Fires { get; init; } = [];

    /// <summary>Builds a model. Safe on any thread.</summary>
    public static Model Of(Action<ModelBuilder> build, bool isBackdrop = false)
    {
        var builder = new ModelBuilder { IsBackdrop = isBackdrop };
        build(builder);
        return builder.Finish();
    }
}
