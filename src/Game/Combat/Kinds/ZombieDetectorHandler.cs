namespace GreyBastion.Game;

/// <summary>A zombie as a fighter: it strikes with its bare hands.</summary>
public sealed class ZombieDetectorHandler : DetectorHandler
{
    /// <summary>How much room its hands take when they strike.</summary>
    public float clawSize = 0.17f;

    /// <summary>Whom it holds in its teeth.</summary>
    public DetectorHandler? biteTarget { get => field.Alive(); set; }

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        base.OnCreate();
        bodyNode?.GrowClaws(clawSize);
    }
}
