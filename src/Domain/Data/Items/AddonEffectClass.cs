namespace GreyBastion.Domain;

/// <summary>One add-on slot of gear; closed slots have no effect.</summary>
public sealed class AddonEffectClass
{
    public EffectType effectType;
    public float effectValue;
    public bool locked = true;
}
