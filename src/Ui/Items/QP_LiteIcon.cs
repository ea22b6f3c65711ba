using GreyBastion.Art;

namespace GreyBastion.Ui;

/// <summary>The cell of a reward. A click tells what the item is.</summary>
public sealed class QP_LiteIcon : UICardUpgrade
{
    /// <summary>A cell of an item.</summary>
    public QP_LiteIcon(GameItem item, float size = 64)
        : base(null, size)
    {
        (Sound, IsAside) = (null, true);
        Clicked = () => UIItemInfoBox.ShowInfo(cacheItem!, null, isAcquireEffect: false);
        FillIcon(item);
    }

    /// <summary>Shows another item.</summary>
    public void FillIcon(GameItem item)
    {
        FillInCard(item);
        if (item is not (GameWeapon or GameEquip))
            Caption = ItemLabels.Count(item);
    }

    /// <summary>Marks the item as one that an ad unlocks.</summary>
    public void ShowSeeAdsLockGroup() =>
        Add(
            new Panel
            {
                Corner = Style.SmallCorner,
                Colour = Style.Backdrop.Fade(0.6f),
                Line = Colour.Clear,
                IsSolid = false,
                Children = [new Image(Icons.Play, Style.Price, 26) { Components = [LoopEffect.Pulse(1.2f, 0.5f)] }],
            }
        );
}
