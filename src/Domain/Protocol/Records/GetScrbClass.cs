namespace GreyBastion.Domain;

/// <summary>The result of rerolling, keeping or unlocking add-ons.</summary>
public sealed class GetScrbClass
{
    public List<AddonEffectClass> addon = [];
    public int gem;
    public bool isGem;
}
