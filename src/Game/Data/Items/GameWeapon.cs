namespace GreyBastion.Game;

/// <summary>A weapon.</summary>
public sealed class GameWeapon : GameItem
{
    public WeaponType weaponType;

    /// <summary>Attack at the present level and stars.</summary>
    public int weaponAttack;

    /// <summary>Runes by socket; gear has socket 1.</summary>
    public Dictionary<int, GameStone> stone = [];

    public List<AddonEffectClass> addOnEffect = [];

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
