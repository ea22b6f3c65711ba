namespace GreyBastion.Domain;

/// <summary>The add-ons that one kind of gear can have, and how strong they get.</summary>
internal sealed class AddonPool
{
    private const int Sets = 100, EffectsInASet = 7;

    private readonly IReadOnlyList<EffectType> effects;
    private readonly int strength;
    private readonly EffectType[][] sets;

    /// <param name="effects">What an add-on can act on.</param>
    /// <param name="strength">What a point of power is worth.</param>
    /// <param name="chance">Draws the sets that new things choose from, so that no thing has the same effect twice.</param>
    public AddonPool(IReadOnlyList<EffectType> effects, int strength, IChance chance)
    {
        this.effects = effects;
        this.strength = strength;
        sets = [.. Enumerable.Range(0, Sets).Select(_ => Different(chance))];
    }

    /// <summary>The add-ons of a new thing. The last one may wait to be unlocked.</summary>
    public IEnumerable<AddonEffectClass> New(int count, bool lockLast, IChance chance)
    {
        var set = sets[chance.Range(0, Sets)];
        for (var place = 0; place < count; place++)
            yield return lockLast && place == count - 1 ? new AddonEffectClass { effectType = set[place] } : Open(set[place], chance);
    }

    /// <summary>An add-on rolled anew: any effect, even one that the thing has already.</summary>
    public AddonEffectClass Any(IChance chance) => Open(effects[chance.Range(0, effects.Count)], chance);

    private AddonEffectClass Open(EffectType effect, IChance chance)
    {
        var power = chance.Range(0, 100) switch
        {
            < 25 => 1,
            < 50 => 2,
            < 73 => 3,
            < 88 => 4,
            _ => 5,
        };
        return new AddonEffectClass
        {
            effectType = effect,
            effectValue = effect is EffectType.XPPlus or EffectType.PickCoinUp ? power : power * strength,
            locked = false,
        };
    }

    private EffectType[] Different(IChance chance)
    {
        var left = effects.ToList();
        var set = new EffectType[EffectsInASet];
        for (var place = 0; place < set.Length; place++)
        {
            var pick = chance.Range(0, left.Count);
            set[place] = left[pick];
            left.RemoveAt(pick);
        }
        return set;
    }
}
