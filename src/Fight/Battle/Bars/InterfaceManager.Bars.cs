namespace GreyBastion.Fight;

/// <content>The large health bars at the top: bosses, and the protected target. Small ones stand over all other units.</content>
public sealed partial class InterfaceManager
{
    private const int MaxBossBars = 4;

    private readonly Column topBars = new(10)
    {
        Name = "HealthBars",
        Width = 460,
        Top = 78,
        BlocksTouches = false,
        Children = [.. Enumerable.Range(0, MaxBossBars).Select(static _ => BossHpBarHandler.Make()), TargetHpBarHandler.Make()],
    };

    /// <summary>The boss bars; one without an owner is free.</summary>
    public IEnumerable<BossHpBarHandler> bossHpBars =>
        topBars.Children.Select(static bar => bar.Get<BossHpBarHandler>()).OfType<BossHpBarHandler>();

    /// <summary>The bar of the protected target.</summary>
    public TargetHpBarHandler targetHpBar => topBars.GetBelow<TargetHpBarHandler>()!;

    /// <summary>Whether the small bars over units are shown.</summary>
    public bool AreUnitBarsShown { get; set; } = true;

    /// <summary>The bottom edge of the visible bars.</summary>
    internal float BarsBottom => topBars.Top!.Value + topBars.Size.Y;
}
