using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace GreyBastion.Domain;

/// <summary>What fire, ice and lightning add to a hit, in this order. A value: hits leave no garbage.</summary>
public struct ElementDamages
{
    private Places places;

    /// <summary>How many there are.</summary>
    public int Count { get; private set; }

    /// <summary>One of them.</summary>
    [UnscopedRef]
    public ref DamageInfo this[int place] => ref places[place];

    /// <summary>Adds one that hurts; one that doesn't is left out.</summary>
    public void Add(in DamageInfo damage)
    {
        if (damage.damage > 0)
            places[Count++] = damage;
    }

    [InlineArray(3)]
    private struct Places
    {
        private DamageInfo first;
    }
}
