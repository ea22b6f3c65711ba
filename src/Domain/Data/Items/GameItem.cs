namespace GreyBastion.Domain;

/// <summary>An item. Weapons are always <see cref="GameWeapon"/> and armour is always <see cref="GameEquip"/>.</summary>
public class GameItem : AbstractContent
{
    /// <summary>Key in the gear or accessory bag.</summary>
    public int bagId;

    public int itemId;
    public ItemType itemType;
    public MaterialType materialType;

    /// <summary>The item level. Set it through <see cref="setItemMainLevel"/>, which clamps it.</summary>
    public int itemMainLevel;

    /// <summary>From 1 on, the rune socket of gear is open.</summary>
    public int itemResearchLv;

    public RarityType itemRarity;
    public int itemPurchaseCost;

    /// <summary>How many this stack holds.</summary>
    public int carryNumber;

    public int maxCarryNumber;
    public float weight;
    public int itemEffect;

    /// <summary>What the effect acts on; on armour, <see cref="EffectType.HpUp"/> marks health gear.</summary>
    public EffectType effectType;

    public int maxLevelCap;

    /// <summary>The stars, raised by fusing.</summary>
    public int quality;

    public bool isLocked;

    [KeptByCopies]
    public bool isNewItem;

    /// <summary>Creates an empty item of the class that matches an item type.</summary>
    public static GameItem OfKind(ItemType kind) =>
        kind switch
        {
            ItemType.Equipment => new GameEquip(),
            ItemType.Weapon => new GameWeapon(),
            _ => new GameItem(),
        };

    /// <summary>A plain stack.</summary>
    public static GameItem CreateItem(int itemId, int carryNumber) => new() { itemId = itemId, carryNumber = carryNumber };

    /// <summary>Sets the level, between 1 and the highest a warrior can reach.</summary>
    public void setItemMainLevel(int value) => itemMainLevel = Math.Clamp(value, 1, CommonUtil.MaxLevelWarrior);

    /// <summary>Sets the item's level cap, at most the warrior level cap.</summary>
    public void setMaxLevelCap(int value) => maxLevelCap = Math.Min(value, CommonUtil.MaxLevelWarrior);

    /// <summary>The main stat of gear: attack, defence or health. 0 for other items.</summary>
    /// <param name="zeroQuality">Whether to ask for the value the same item would have without stars.</param>
    public virtual int getEquipFinalValue(bool zeroQuality = false) => 0;

    /// <summary>The value of the second effect that some gear has.</summary>
    /// <inheritdoc cref="getEquipFinalValue"/>
    public virtual int getEquipSecondaryValue(bool zeroQuality = false) => 0;

    /// <summary>
    /// Reloads the item's table values and recomputes its stats from level and stars. Call it after loading and after either changes. Does
    /// nothing for cards.
    /// </summary>
    public virtual void SetBackStaticContent()
    {
        if (itemType == ItemType.Card)
            return;
        var tableValues = GameItemStaticData.Of(itemId);
        itemRarity = tableValues.itemRarity;
        itemPurchaseCost = tableValues.itemPurchaseCost;
        itemEffect = tableValues.itemEffect;
        effectType = tableValues.effectType;
        maxCarryNumber = tableValues.maxCarryNumber;
    }

    /// <inheritdoc/>
    public override void copyFrom(AbstractContent? source)
    {
        if (source is not GameItem)
            return;
        base.copyFrom(source);
        setItemMainLevel(itemMainLevel);
        setMaxLevelCap(maxLevelCap);
    }
}
