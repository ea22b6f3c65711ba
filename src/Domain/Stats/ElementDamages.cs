using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace GreyBastion.Domain;

/// <summary>The fire, ice and lightning damage of a hit, in this order. A struct, so that hits allocate nothing.</summary>
public struct ElementDamages
{
    private Entries entries;

    /// <summary>How many there are.</summary>
    public int Count { get; private set; }

    /// <summary>An entry by index.</summary>
    [UnscopedRef]
    public ref DamageInfo this[int index] => ref entries[index];

    /// <summary>Adds an entry, unless its damage is zero.</summary>
    public void Add(in DamageInfo damage)
    {
        if (damage.damage > 0)
            entries[Count++] = damage;
    }

    [InlineArray(3)]
    private struct Entries
    {
        private DamageInfo first;
    }
}
