namespace GreyBastion.Art;

/// <summary>A mission object with an intact and a wrecked model.</summary>
/// <param name="name">Its name.</param>
/// <param name="size">The size of its collision box.</param>
/// <param name="glow">The colour of its light while it is intact.</param>
/// <param name="build">Builds it, intact or wrecked.</param>
public sealed class BreakableProp(string name, Vector3 size, Colour glow, Action<ModelBuilder, bool> build)
{
    public string Name => name;

    /// <summary>The size of its collision box.</summary>
    public Vector3 Size => size;

    /// <summary>The colour of its light while it is intact.</summary>
    public Colour Glow => glow;

    /// <summary>Its mesh before it breaks.</summary>
    public MeshData Intact => field ??= Model.Of(builder => build(builder, true)).Plain!;

    /// <summary>Its model after it broke.</summary>
    public Model Wreck => field ??= Model.Of(builder => build(builder, false));
}
