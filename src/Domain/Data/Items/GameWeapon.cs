namespace GreyBastion.Domain;

/// <summary>A weapon.</summary>
public sealed class GameWeapon : GameItem
{
    public WeaponType weaponType;

    /// <summary>Attack at the current level and stars.</summary>
    public int weaponAttack;

    /// <summary>Runes by socket; gear has socket 1.</summary>
    public Dictionary<int, GameStone> stone = [];

    public List<AddonEffectClass> addOnEffect = [];

    /// <summary>The attack.</summary>
    /// <inheritdoc cref="GameItem.getEquipFinalValue"/>
    public override int getEquipFinalValue(bool zeroQuality = false) =>
        zeroQuality ? EquipGrowth.CalculateNewAttackForWeapon(itemId, itemMainLevel, 0) : weaponAttack;

    /// <summary>The elemental attack: half the weapon's attack.</summary>
    /// <inheritdoc cref="GameItem.getEquipFinalValue"/>
    public override int getEquipSecondaryValue(bool zeroQuality = false) =>
        StaticWeaponData.instance.effectTypeByEquipId.GetValueOrDefault(itemId) switch
        {
            EffectType.AddFireAtk or EffectType.AddIceAtk or EffectType.AddLightAtk => Rounding.Up(getEquipFinalValue(zeroQuality) * 0.5f),
            _ => 0,
        };

    /// <inheritdoc/>
    public override void SetBackStaticContent()
    {
        base.SetBackStaticContent();
        weaponAttack = EquipGrowth.CalculateNewAttackForWeapon(this);
    }

    /// <inheritdoc/>
    public override void copyFrom(AbstractContent? source)
    {
        if (source is not GameWeapon)
            return;
        stone = [];
        addOnEffect = [];
        base.copyFrom(source);
    }
}
