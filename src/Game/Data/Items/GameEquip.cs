namespace GreyBastion.Game;

/// <summary>Armour and other things to wear.</summary>
public sealed class GameEquip : GameItem
{
    public EquipmentType equipType;

    /// <summary>Defence at the present level and stars.</summary>
    public float equipDef;

    /// <summary>An extra look of the piece; 0 for none.</summary>
    public int extraMorph;

    /// <summary>Runes by socket; gear has socket 1.</summary>
    public Dictionary<int, GameStone> stone = [];

    public List<AddonEffectClass> addOnEffect = [];

    /// <summary>Skill damage of necklaces and rings.</summary>
    public int equipSkillDamage;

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
