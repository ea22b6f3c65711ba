namespace GreyBastion.Domain;

/// <content>A draw from a map, and numbers with their signs.</content>
public static partial class FormulaManager
{
    /// <summary>
    /// A key drawn by its weight; the first one if all weigh nothing, and -1, with a logged error, if there is none. The game draws from
    /// lists: <see cref="RandomIndexByRatesList"/>.
    /// </summary>
    public static int RandomIntDictionary(IReadOnlyDictionary<int, int> weights)
    {
        if (weights.Count == 0)
        {
            Debug.LogError("FormulaManager - RandomIntDictionary in_list.Count = 0");
            return -1;
        }
        var total = weights.Values.Sum();
        var roll = SeededRandom.Shared.Range(0, total);
        foreach (var (key, weight) in weights)
            if ((roll -= weight) < 0 || total == 0)
                return key;
        Debug.LogError("FormulaManager - RandomIntDictionary Draw Error");
        return -1;
    }

    /// <summary>A change with its sign; nothing for no change.</summary>
    public static string UINumberValueToString(int value) =>
        value == 0 ? ""
        : value > 0 ? $"+{value}"
        : $"{value}";

    /// <summary>The sign to write before a value. Between -1 and 1 there is none. The game's notices only write "+".</summary>
    public static string getValueSymbol(float value) =>
        value >= 1 ? "+"
        : value <= -1 ? "-"
        : "";
}
