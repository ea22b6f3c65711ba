using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>One of a team's five slots: its card, an empty place, or a lock with its price.</summary>
public sealed class QP_CardPad : QP_CardItem
{
    private readonly Image sign = new(Icons.Plus, Style.Dim, 28);
    private readonly Note caption = new(size: Style.Tiny) { Align = Align.Centre };
    private readonly Price unlockCost = new();
    private readonly Column emptyPart;

    /// <summary>The pad of a slot, counted from 1.</summary>
    public QP_CardPad(int slot, float width)
        : base(width)
    {
        Slot = slot;
        emptyPart = Add(
            new Column(8, Align.Centre, Align.Centre)
            {
                Left = 8,
                Right = 8,
                Top = 0,
                Bottom = 0,
                BlocksTouches = false,
                Children = [sign, caption, unlockCost],
            }
        );
    }

    public int Slot { get; }

    /// <summary>Shows what stands in this slot of a team.</summary>
    public QP_CardPad Show(UserWarrior warrior, int team)
    {
        FillInData(CardSlots.CardAt(warrior, team, Slot));
        var isOpen = CardSlots.HasUnlockSlot(warrior, Slot);
        (emptyPart.IsActive, unlockCost.IsActive, unlockCost.Cost) = (
            cacheData == null,
            !isOpen && BlocksTouches,
            CardSlots.getUnlockSlotGemCost(Slot)
        );
        sign.Icon = isOpen ? Icons.Plus : Icons.Lock;
        caption.Text = isOpen
            ? CardTexts.EmptySlot
            : (Text)GameLanguageManager.Format(CardTexts.UnlocksAtLevel, ("<LEVEL>", CardSlots.getUnlockSlotLevel(Slot)));
        return this;
    }
}
