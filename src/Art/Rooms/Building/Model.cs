namespace GreyBastion.Art;

/// <summary>A finished thing or piece of a room: what is plain, and what is laid in courses or plates whose joints show.</summary>
public sealed record Model(MeshData? Plain, MeshData? Jointed)
{
    /// <summary>Builds one, in peace, on any thread.</summary>
    public static Model Of(Action<Mason> build, bool isBackdrop = false)
    {
        var mason = new Mason { IsBackdrop = isBackdrop };
        build(mason);
        return mason.Finish();
    }
}
