/*
 * Turns a quest's coin, gem and soul rewards into icons with a number, dropping other item types,
 * and lets an animation count the number up through ShowPart.
 */
using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>A quest's coins, gems or attribute points.</summary>
internal sealed class QuestRewardBox : Row
{
    private readonly Heading number = new() { Wraps = false, Outline = 1.5f };
    /// <summary>
    /// The full amount, from which ShowPart takes a part and cuts off the fraction: 250 at 0.5
    /// shows 125, and at 0.999 it shows 249.
    /// </summary>
    private readonly int amount;

    private QuestRewardBox(Icon icon, Colour tint, Text name, int amount)
        : base(8, across: Align.Centre)
    {
        (this.amount, Tooltip, Children) = (amount, name, [new Image(icon, tint, 28), number]);
        // Starts at the full amount, so a box reads correctly without an animation. It must follow
        // the assignment of amount.
        ShowPart(1);
    }

    /// <summary>A box for each reward that has one.</summary>
    public static IEnumerable<QuestRewardBox> Of(IEnumerable<GameItem> rewards) =>
        rewards
            .Select(static reward =>
                reward.itemType switch
                {
                    ItemType.Coin => new(Icons.Coin, Style.Price, CommonTexts.Coins, reward.itemPurchaseCost),
                    ItemType.GameGem => new(Icons.Gem, Style.Accent, CommonTexts.Gems, reward.itemPurchaseCost),
                    ItemType.Soul => new QuestRewardBox(Icons.Soul, Style.Accent, QuestTexts.AttributePoints, reward.itemPurchaseCost),
                    _ => null,
                }
            )
            .OfType<QuestRewardBox>();

    /// <summary>Shows a part of the amount, from 0 to 1.</summary>
    public void ShowPart(float part) => number.Text = $"{(int)(amount * (double)part):n0}";
}
