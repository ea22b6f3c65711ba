namespace GreyBastion.Domain;

/// <summary>One thing the player owns, finds, buys or is shown. Weapons are always <see cref="GameWeapon"/>, armour always <see cref="GameEquip"/>.</summary>
public class GameItem : AbstractContent
{
    /// <summary>Key in the gear or accessory bag.</summary>
    public int bagId;

    public int itemId;
    public ItemType itemType;
    public MaterialType materialType;

    /// <summary>Changed by rules through <see cref="setItemMainLevel"/>, which keeps it possible.</summary>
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
    [KeptByCopies] public bool isNewItem;

    /// <summary>An empty record of the class that a kind calls for.</summary>
    public static GameItem OfKind(ItemType kind) => kind switch
    {
        ItemType.Equipment => new GameEquip(),
        ItemType.Weapon => new GameWeapon(),
        _ => new GameItem(),
    };

    /// <summary>A plain stack.</summary>
    public static GameItem CreateItem(int itemId, int carryNumber) => new() { itemId = itemId, carryNumber = carryNumber };

    /// <summary>Sets the level, between 1 and the highest a warrior can reach.</summary>
    public void setItemMainLevel(int value) => itemMainLevel = Math.Clamp(value, 1, CommonUtil.MaxLevelWarrior);

    /// <summary>Sets the level the item may reach now, at most that of a warrior.</summary>
    public void setMaxLevelCap(int value) => maxLevelCap = Math.Min(value, CommonUtil.MaxLevelWarrior);

    /// <summary>The main value of gear: attack, defence or health. Other things have none.</summary>
    /// <param name="zeroQuality">Whether to ask for the value the same item would have without stars.</param>
    public virtual int getEquipFinalValue(bool zeroQuality = false) => 0;

    /// <summary>The value of the second effect that some gear has.</summary>
    /// <inheritdoc cref="getEquipFinalValue"/>
    public virtual int getEquipSecondaryValue(bool zeroQuality = false) => 0;

    /// <summary>
    /// Takes up again what the tables fix for this item, and works out what follows from its level and stars.
    /// To be called after loading and after every change to either. Cards have nothing of the kind.
    /// </summary>
    public virtual void SetBackStaticContent()
    {
        if (itemType == ItemType.Card)
            return;
        var fixedValues = GameItemStaticData.Of(itemId);
        itemRarity = fixedValues.itemRarity;
        itemPurchaseCost = fixedValues.itemPurchaseCost;
        itemEffect = fixedValues.itemEffect;
        effectType = fixedValues.effectType;
        maxCarryNumber = fixedValues.maxCarryNumber;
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
