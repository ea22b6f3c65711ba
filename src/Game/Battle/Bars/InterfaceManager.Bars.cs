namespace GreyBastion.Game;

/// <content>The great bars at the top: bosses, and whom the player protects.</content>
public sealed partial class InterfaceManager
{
    private const int MostBosses = 4;

    private readonly Column greatBars = new(10) { Width = 460, Top = 78, BlocksTouches = false, Children = [.. Enumerable.Range(0, MostBosses).Select(static _ => BossHpBarHandler.Make()), TargetHpBarHandler.Make()] };

    /// <summary>Great bars for bosses; one without an owner is free.</summary>
    public IEnumerable<BossHpBarHandler> bossHpBars => greatBars.Children.Select(static bar => bar.Get<BossHpBarHandler>()).OfType<BossHpBarHandler>();

    /// <summary>The bar of whom the player protects.</summary>
    public TargetHpBarHandler targetHpBar => greatBars.GetBelow<TargetHpBarHandler>()!;

    /// <summary>How far down the bars reach that are shown now.</summary>
    internal float BarsEnd => greatBars.Top!.Value + greatBars.Size.Y;
}
