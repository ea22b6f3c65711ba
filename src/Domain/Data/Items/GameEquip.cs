namespace GreyBastion.Domain;

/// <summary>Armour and other wearable gear.</summary>
public sealed class GameEquip : GameItem
{
    public EquipmentType equipType;

    /// <summary>Defence at the current level and stars.</summary>
    public float equipDef;

    /// <summary>An extra look of the piece; 0 for none.</summary>
    public int extraMorph;

    /// <summary>Runes by socket; gear has socket 1.</summary>
    public Dictionary<int, GameStone> stone = [];

    public List<AddonEffectClass> addOnEffect = [];

    /// <summary>Skill damage of necklaces and rings.</summary>
    public int equipSkillDamage;

    /// <summary>The defence, truncated to an integer.</summary>
    /// <inheritdoc cref="GameItem.getEquipFinalValue"/>
    public int getEquipDef(bool zeroQuality = false) =>
        (int)(zeroQuality ? EquipGrowth.CalculateNewDefForEquip(itemId, itemMainLevel, 0) : equipDef);

    /// <summary>The skill damage of necklaces and rings.</summary>
    /// <inheritdoc cref="GameItem.getEquipFinalValue"/>
    public int getEquipSkillDamage(bool zeroQuality = false) =>
        zeroQuality ? EquipGrowth.CalculateNewSkillDamageForEquip(itemId, itemMainLevel, 0) : equipSkillDamage;

    /// <summary>The defence, or the health that health gear gives instead.</summary>
    /// <inheritdoc cref="GameItem.getEquipFinalValue"/>
    public override int getEquipFinalValue(bool zeroQuality = false)
    {
        var defence = getEquipDef(zeroQuality);
        return effectType == EffectType.HpUp ? Rounding.Nearest(CommonUtil.DEF_TO_HP_RATIO * defence) : defence;
    }

    /// <inheritdoc/>
    public override int getEquipSecondaryValue(bool zeroQuality = false) =>
        StaticWeaponData.instance.effectTypeByEquipId.GetValueOrDefault(itemId) switch
        {
            EffectType.AddFireDef or EffectType.AddIceDef or EffectType.AddLightDef => getEquipDef(zeroQuality),
            EffectType.ApUp => Rounding.Up(getEquipDef(zeroQuality) * CommonUtil.StaminaToAP_ForPoint * 0.2f / 3),
            EffectType.BombDamage or EffectType.CritDef => Rounding.Up(getEquipDef(zeroQuality) * 0.4f / 3),
            _ => 0,
        };

    /// <inheritdoc/>
    public override void SetBackStaticContent()
    {
        base.SetBackStaticContent();
        equipDef = EquipGrowth.CalculateNewDefForEquip(this);
        if ((equipType is EquipmentType.Necklace or EquipmentType.Ring) && StaticWeaponData.equipMap.ContainsKey(itemId))
            equipSkillDamage = EquipGrowth.CalculateNewSkillDamageForEquip(itemId, itemMainLevel, quality);
    }

    /// <inheritdoc/>
    public override void copyFrom(AbstractContent? source)
    {
        if (source is not GameEquip)
            return;
        stone = [];
        addOnEffect = [];
        base.copyFrom(source);
        equipDef = (int)equipDef;
    }
}
