namespace GreyBastion.Domain;

public static partial class FormulaManager
{
    /// <summary>A random player nickname.</summary>
    public static string GeneratePlayerName() => PersonNames.Nicknames[SeededRandom.Shared.Range(0, PersonNames.Nicknames.Length)];

    /// <summary>A random first and last name; the same seed gives the same name.</summary>
    public static string GenerateEnemyName(IRandom? random = null)
    {
        random ??= SeededRandom.Shared;
        var first = PersonNames.First[random.Range(0, PersonNames.First.Length)];
        return $"{first} {PersonNames.Last[random.Range(0, PersonNames.Last.Length)]}";
    }

    /// <summary>
    /// A key drawn by weight; -1 when there is nothing to draw from. The first key is a little likelier than its weight, the last a little
    /// less.
    /// </summary>
    public static int RandomIntDictionary(Dictionary<int, int> weights)
    {
        if (weights.Count == 0)
        {
            Debug.LogError("FormulaManager - RandomIntDictionary in_list.Count = 0");
            return -1;
        }
        var roll = SeededRandom.Shared.Range(0, weights.Values.Sum());
        foreach (var (key, weight) in weights)
        {
            roll -= weight;
            if (roll <= 0)
                return key;
        }
        Debug.LogError("FormulaManager - RandomIntDictionary Draw Error");
        return -1;
    }

    /// <summary>The index of an entry picked by weight; 0 for an empty list.</summary>
    /// <param name="session">From 1 on, the rates move towards their mean: by a tenth at 1, by more than half at 2.</param>
    public static int RandomIndexByRatesList(IReadOnlyList<int> rates, int session = -1)
    {
        float total = 0;
        for (var i = 0; i < rates.Count; i++)
            total += Rate(i);
        var roll = SeededRandom.Shared.Range(0f, total);
        float cumulative = 0;
        for (var i = 0; i < rates.Count; i++)
            if ((cumulative += Rate(i)) >= roll)
                return i;
        return 0;

        float Rate(int index)
        {
            float rate = rates[index];
            if (session <= 0)
                return rate;
            var mean = (float)rates.Sum() / rates.Count;
            var kept = 0.9f - 0.5f * (session - 1);
            return Math.Max(1, Rounding.Nearest(mean - (kept * (mean - rate) + rate) + rate));
        }
    }
}
