namespace GreyBastion.Domain;

/// <summary>The add-ons that one kind of gear can roll, and their strength.</summary>
internal sealed class AddonPool
{
    private const int Sets = 100,
        EffectsPerSet = 7,
        HighestPower = 5;

    private readonly IReadOnlyList<EffectType> effects;
    private readonly int strength;
    private readonly EffectType[][] sets;

    /// <param name="effects">What an add-on can act on.</param>
    /// <param name="strength">What a point of power is worth.</param>
    /// <param name="random">Generates the effect sets that new items pick from, so that no item gets an effect twice.</param>
    public AddonPool(IReadOnlyList<EffectType> effects, int strength, IRandom random)
    {
        this.effects = effects;
        this.strength = strength;
        sets = [.. Enumerable.Range(0, Sets).Select(_ => DistinctEffects(random))];
    }

    /// <summary>Rolls the add-ons of a new item. The last one may start locked.</summary>
    public IEnumerable<AddonEffectClass> Roll(int count, bool lockLast, IRandom random)
    {
        var set = sets[random.Range(0, Sets)];
        for (var index = 0; index < count; index++)
            yield return lockLast && index == count - 1
                ? new AddonEffectClass { effectType = set[index] }
                : RollUnlocked(set[index], random);
    }

    /// <summary>Rerolls one add-on: any effect, even one that the item already has.</summary>
    public AddonEffectClass Reroll(IRandom random) => RollUnlocked(effects[random.Range(0, effects.Count)], random);

    /// <summary>The value of an add-on with a power; by default the highest.</summary>
    public int ValueOf(EffectType effect, int power = HighestPower) =>
        effect is EffectType.XPPlus or EffectType.PickCoinUp ? power : power * strength;

    /// <summary>Rolls the power of an add-on.</summary>
    public static int RollPower(IRandom random) =>
        random.Range(0, 100) switch
        {
            < 25 => 1,
            < 50 => 2,
            < 73 => 3,
            < 88 => 4,
            _ => HighestPower,
        };

    private AddonEffectClass RollUnlocked(EffectType effect, IRandom random) =>
        new()
        {
            effectType = effect,
            effectValue = ValueOf(effect, RollPower(random)),
            locked = false,
        };

    private EffectType[] DistinctEffects(IRandom random)
    {
        var left = effects.ToList();
        var set = new EffectType[EffectsPerSet];
        for (var index = 0; index < set.Length; index++)
        {
            var pick = random.Range(0, left.Count);
            set[index] = left[pick];
            left.RemoveAt(pick);
        }
        return set;
    }
}
