namespace GreyBastion.Ui;

/// <summary>Rewards side by side, each as a small cell with its count.</summary>
public sealed class RewardRow : Row
{
    private readonly float cellSize;

    public RewardRow(IEnumerable<GameItem>? items = null, float cellSize = 64, Align align = Align.Start)
        : base(Style.Space, align, Align.Centre)
    {
        this.cellSize = cellSize;
        Show(items ?? []);
    }

    /// <summary>A row of item ids with amounts.</summary>
    public RewardRow(IEnumerable<RewardsItemClass> rewards, float cellSize = 64, Align align = Align.Start)
        : this(DisplayItems.Of(rewards), cellSize, align) { }

    /// <summary>Shows other items.</summary>
    public void Show(IEnumerable<GameItem> items) => SetChildren(items.Select(item => new QP_LiteIcon(item, cellSize)));
}
