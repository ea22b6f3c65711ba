namespace GreyBastion.Domain;

public static partial class FormulaManager
{
    /// <summary>A random player nickname.</summary>
    public static string GeneratePlayerName() => PersonNames.Nicknames[SeededRandom.Shared.Range(0, PersonNames.Nicknames.Length)];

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
            return Math.Max(1, Rounding.Nearest(mean - kept * (mean - rate)));
        }
    }
}
