namespace GreyBastion.Fight;

/// <summary>The root object of a room; everything below it is destroyed with it.</summary>
public sealed class MapGroupRef : Behaviour
{
    /// <summary>The distance in metres beyond which enemies, crates and chests are culled.</summary>
    public const float visibleDist = 35;

    private static readonly Singleton<MapGroupRef> singleton = new();

    /// <summary>The room that the player is in; null while there is none.</summary>
    public static MapGroupRef? instance => singleton.Value;

    /// <summary>Whether enemies here may drop the item of a running event.</summary>
    public static bool eventDropping => Clock.UtcNow < StaticSpecialDrawData.RateUpMap[DrawRateUpEndDate.EventDrop].endDate;

    /// <inheritdoc/>
    protected override void OnCreate() => singleton.Value = this;
}
