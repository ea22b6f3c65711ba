namespace GreyBastion.Art;

/// <summary>
/// A thing that furnishes rooms, and everything that a room needs to know to find a place for it. It is built around the middle
/// of its own foot; its back looks towards -z.
/// </summary>
public sealed class Fixture(string name, Stand stand, Vector3 size, Action<Mason> build)
{
    private readonly Lazy<Model> model = new(() => Model.Of(build));

    /// <summary>What it is.</summary>
    public string Name => name;

    /// <summary>Where it belongs.</summary>
    public Stand Stand => stand;

    /// <summary>Its width, height and depth in metres.</summary>
    public Vector3 Size => size;

    /// <summary>How often it is taken, compared with others.</summary>
    public float Weight { get; init; } = 1;

    /// <summary>Whether it always stands square to the walls.</summary>
    public bool IsSquare { get; init; } = stand == Stand.Middle;

    /// <summary>How many of a kind like to stand in a row.</summary>
    public int Row { get; init; } = 1;

    /// <summary>Whether it stops fighters and shots. Litter, stains and what hangs high don't.</summary>
    public bool IsSolid { get; init; } = stand is Stand.Wall or Stand.Free or Stand.Middle;

    /// <summary>The blocks that others run into, by middle and size; none takes one as large as the thing.</summary>
    public IReadOnlyList<(Vector3 Middle, Vector3 Size)> Blocks { get; init; } = [];

    /// <summary>The lights on it.</summary>
    public IReadOnlyList<Shine> Shines { get; init; } = [];

    /// <summary>The chambers that it suits; null for all.</summary>
    public Func<ChamberRole, bool>? Suits { get; init; }

    /// <summary>Its look, made when it is first needed.</summary>
    public Model Model => model.Value;
}
