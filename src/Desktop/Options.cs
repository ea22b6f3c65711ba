using System.Globalization;

namespace GreyBastion.Desktop;

/// <summary>What was asked for on the command line: plain words, and options such as --ticks 300.</summary>
internal sealed class Options
{
    private readonly Dictionary<string, string> named = [];

    public Options(ReadOnlySpan<string> args)
    {
        for (var i = 0; i < args.Length; i++)
            if (!args[i].StartsWith("--", StringComparison.Ordinal))
                Words.Add(args[i]);
            else if (i + 1 < args.Length && !args[i + 1].StartsWith("--", StringComparison.Ordinal))
                named[args[i][2..]] = args[++i];
            else
                named[args[i][2..]] = "";
    }

    public List<string> Words { get; } = [];

    public bool Has(string name) => named.ContainsKey(name);

    public string Text(string name, string fallback) => named.GetValueOrDefault(name, fallback);

    public int Number(string name, int fallback) =>
        named.TryGetValue(name, out var text) && int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : fallback;
}
