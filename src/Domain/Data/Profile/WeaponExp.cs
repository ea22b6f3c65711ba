namespace GreyBastion.Domain;

/// <summary>Experience with one kind of weapon, and what it earned.</summary>
public sealed class WeaponExp : AbstractContent
{
    public int expLevel;
    public int currentExp;
    public Dictionary<EffectType, float> expEffect = [];
}
