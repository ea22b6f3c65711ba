namespace GreyBastion.Domain;

public static partial class FormulaManager
{
    /// <summary>A name that another player might have.</summary>
    public static string GeneratePlayerName() => PersonNames.Nicknames[Chance.Shared.Range(0, PersonNames.Nicknames.Length)];

    /// <summary>A first and a last name; the same ones for the same sequence of chance.</summary>
    public static string GenerateEnemyName(IChance? chance = null)
    {
        chance ??= Chance.Shared;
        var first = PersonNames.First[chance.Range(0, PersonNames.First.Length)];
        return $"{first} {PersonNames.Last[chance.Range(0, PersonNames.Last.Length)]}";
    }

    /// <summary>A key drawn by weight; -1 when there is nothing to draw from. The first key is a little likelier than its weight, the last a little less.</summary>
    public static int RandomIntDictionary(Dictionary<int, int> weights)
    {
        if (weights.Count == 0)
        {
            Debug.LogError("FormulaManager - RandomIntDictionary in_list.Count = 0");
            return -1;
        }
        var roll = Chance.Shared.Range(0, weights.Values.Sum());
        foreach (var (key, weight) in weights)
        {
            roll -= weight;
            if (roll <= 0)
                return key;
        }
        Debug.LogError("FormulaManager - RandomIntDictionary Draw Error");
        return -1;
    }

    /// <summary>The place of an entry drawn by its rate; 0 when there is nothing to draw from.</summary>
    /// <param name="session">From 1 on, the rates move towards their mean: by a tenth at 1, by more than half at 2.</param>
    public static int RandomIndexByRatesList(IReadOnlyList<int> rates, int session = -1)
    {
        float total = 0;
        for (var i = 0; i < rates.Count; i++)
            total += Rate(i);
        var roll = Chance.Shared.Range(0f, total);
        float reached = 0;
        for (var i = 0; i < rates.Count; i++)
            if ((reached += Rate(i)) >= roll)
                return i;
        return 0;

        float Rate(int index)
        {
            float rate = rates[index];
            if (session <= 0)
                return rate;
            var mean = (float)rates.Sum() / rates.Count;
            var kept = 0.9f - 0.5f * (session - 1);
            return Math.Max(1, Whole.Nearest(mean - (kept * (mean - rate) + rate) + rate));
        }
    }
}
