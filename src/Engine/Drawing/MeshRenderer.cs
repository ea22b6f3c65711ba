namespace GreyBastion.Engine;

/// <summary>Shows a stiff thing: a weapon, a crate, a piece of a room.</summary>
public sealed class MeshRenderer : Renderer
{
    /// <summary>
    /// Whether it never moves or changes once shown: pieces of a room. Such pieces are melted into few large ones,
    /// which costs far less, and take on the room's dirt.
    /// </summary>
    public bool IsStatic { get; init; }

    /// <summary>What time did to it; counts for static pieces.</summary>
    public Weathering Weathering { get; init; } = Weathering.Indoors;

    /// <summary>Whether it is thin around its own axes, as a blade is. It is then never drawn thinner than a dot, where it would fall apart.</summary>
    public bool IsSlender { get; init; }

    internal StaticCell? Cell { get; set; }

    /// <inheritdoc/>
    protected internal override void OnEnable()
    {
        if (IsStatic)
            World.Current.Stage.Batches.Add(this);
        else
            base.OnEnable();
    }

    /// <inheritdoc/>
    protected internal override void OnDisable()
    {
        if (IsStatic)
            World.Current.Stage.Batches.Remove(this);
        else
            base.OnDisable();
    }
}
