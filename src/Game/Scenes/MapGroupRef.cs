namespace GreyBastion.Game;

/// <summary>The root of a room: everything that came with it hangs below, and goes with it.</summary>
public sealed class MapGroupRef : Behaviour
{
    private static readonly Sole<MapGroupRef> sole = new();

    /// <summary>The room that the player is in; null while there is none.</summary>
    public static MapGroupRef? instance => sole.Value;

    /// <summary>Whether enemies here may drop the thing of a running event.</summary>
    public bool eventDroping { get; set; }

    /// <inheritdoc/>
    protected override void OnCreate() => sole.Value = this;
}
