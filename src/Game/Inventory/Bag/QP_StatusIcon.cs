using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The cell of an equipment slot. An empty one shows what belongs there, lit when the bag holds such a piece.</summary>
public sealed class QP_StatusIcon : UICardUpgrade
{
    private readonly Image outline,
        upgradeArrow;
    private readonly ItemTab spares;

    /// <summary>The cell of a slot.</summary>
    public QP_StatusIcon(GearSlot slot, float size = 66)
        : base(null, size)
    {
        (Slot, spares, MarksEquipped) = (slot, ItemTab.SparesFor(slot), false);
        outline = Add(new Image(IconOf(slot.Type), size: size * 0.46f));
        upgradeArrow = Add(
            new Image(Icons.Increase, Style.Gain, 16)
            {
                Left = 4,
                Bottom = 20,
                Components = [LoopEffect.Bob(y: 3)],
            }
        );
        Add(new Badge(spares.HasNew));
    }

    public GearSlot Slot { get; }

    /// <summary>The slot's name; weapon slots are numbered.</summary>
    public Text Title => Slot.IsWeapon ? GameLanguageManager.Format(BagTexts.NumberedWeapon, ("<VALUE>", Slot.Hand + 1)) : (Text)Slot.Name;

    /// <summary>Shows what a warrior has in the slot; a newly equipped piece makes the cell jump.</summary>
    public void FillInData(UserWarrior warrior)
    {
        var item = Slot.ItemOf(warrior);
        if (item != null && item != cacheItem && Parent != null && Root.Opacity == 1)
            Tween.Value(this, 1, 1.2f, 0.35f, size => Scale = size).WithEase(Ease.Punch);
        FillInCard(item);
        (outline.IsActive, upgradeArrow.IsActive) = (item == null, item != null && GearLevels.CheckIfGameItemCanUpgrade(item));
        if (item == null)
            (Tooltip, outline.Tint) = (Title, spares.Source(warrior).Any() ? Style.Accent.Fade(0.8f) : Style.Faint.Fade(0.6f));
    }

    private static Icon IconOf(EquipmentType type) =>
        type switch
        {
            EquipmentType.Helmet => Icons.Helmet,
            EquipmentType.Chest => Icons.Chest,
            EquipmentType.Legs => Icons.Legs,
            EquipmentType.Cloak => Icons.Cloak,
            EquipmentType.Shoes => Icons.Shoe,
            EquipmentType.Gloves => Icons.Glove,
            EquipmentType.Glasses => Icons.Glasses,
            EquipmentType.Necklace => Icons.Necklace,
            EquipmentType.Ring => Icons.Ring,
            EquipmentType.Skin => Icons.Person,
            _ => Icons.Sword,
        };
}
