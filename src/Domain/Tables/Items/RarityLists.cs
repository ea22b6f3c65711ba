namespace GreyBastion.Domain;

/// <summary>Templates by rarity, in the order of their rows: draws pick by position.</summary>
public sealed class RarityLists<T>
    where T : GameItem
{
    private readonly List<T>[] lists =
    [
        [],
        [],
        [],
        [],
        [],
        [],
    ];

    /// <summary>Sorts templates, which keep their order within each rarity.</summary>
    public RarityLists(params IEnumerable<T> templates)
    {
        foreach (var template in templates)
            Add(template);
    }

    /// <summary>The templates of a rarity number, 1 to 6; none for any other.</summary>
    public IReadOnlyList<T> this[int rarity] => rarity is >= 1 and <= 6 ? lists[rarity - 1] : [];

    internal void Add(T template) => lists[(int)template.itemRarity - 1].Add(template);

    /// <summary>
    /// Picks one template of a rarity with a single roll. An empty rarity falls back to the nearest lower one: there are heroic armor boxes
    /// but no heroic armor.
    /// </summary>
    public T Pick(int rarity, IRandom random)
    {
        var upTo = lists.AsSpan(0, Math.Clamp(rarity, 1, 6));
        var entries = upTo[^1];
        for (var below = upTo.Length - 2; entries.Count == 0 && below >= 0; below--)
            entries = upTo[below];
        if (entries.Count == 0)
            entries = lists.First(list => list.Count > 0);
        return entries[random.Range(0, entries.Count)];
    }
}
