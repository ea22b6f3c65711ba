using GreyBastion.Art;

namespace GreyBastion.Ui;

/// <summary>The cell of a reward that glows while it can be claimed and is ticked off afterwards. Any other click tells what the item is.</summary>
public sealed class VL_SimpleItemIcon : UICardUpgrade
{
    private readonly RewardState state;

    /// <summary>A cell of an item; a click runs <paramref name="claim"/> while it is ready.</summary>
    public VL_SimpleItemIcon(GameItem item, float size, RewardState state = RewardState.Locked, Action? claim = null)
        : base(item, size)
    {
        (this.state, Sound) = (state, null);
        if (!item.IsGear)
            Caption = ItemLabels.Count(item);
        IsAside = state != RewardState.Ready || claim == null;
        Clicked = IsAside ? () => UIItemInfoBox.ShowInfo(item, null, isAcquireEffect: false) : claim;
    }

    /// <summary>A cell of an amount of an item.</summary>
    public VL_SimpleItemIcon(RewardsItemClass reward, float size, RewardState state = RewardState.Locked, Action? claim = null)
        : this(DisplayItems.Of(reward.ID, reward.Value)!, size, state, claim) { }

    /// <summary>Whether it shows a padlock while it is locked.</summary>
    public bool HasLock { get; init; }

    /// <inheritdoc/>
    protected override void DrawOver(Painter painter)
    {
        var box = new Box(0, 0, Size.X, Size.Y);
        if (state == RewardState.Claimed)
        {
            painter.Fill(box, Style.Backdrop.Fade(0.6f), null, Style.SmallCorner);
            painter.Icon(Icons.Tick, box.Inset(Size.X * 0.24f), Style.Gain);
        }
        else if (state == RewardState.Ready)
        {
            if (!IsFocused)
                painter.Border(box.Inset(-3), Style.Price.Fade(0.7f + 0.3f * Clock.Wave(5)), Style.Corner, 3);
            painter.Fill(new(Size.X - 8, -8, 16, 16), Style.Error, null, 8);
        }
        else if (HasLock)
        {
            painter.Fill(box, Style.Backdrop.Fade(0.5f), null, Style.SmallCorner);
            painter.Icon(Icons.Lock, new(Size.X - 22, 5, 17, 17), Style.TextColour);
        }
        base.DrawOver(painter);
    }
}
