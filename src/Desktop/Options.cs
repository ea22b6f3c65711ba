using System.Globalization;
using System.Numerics;

namespace GreyBastion.Desktop;

/// <summary>The parsed command line: positional arguments, and options such as --ticks 300.</summary>
internal sealed class Options
{
    private readonly Dictionary<string, string> named = [];

    public Options(ReadOnlySpan<string> args)
    {
        for (var i = 0; i < args.Length; i++)
            if (!args[i].StartsWith("--", StringComparison.Ordinal))
                Arguments.Add(args[i]);
            else if (i + 1 < args.Length && !args[i + 1].StartsWith("--", StringComparison.Ordinal))
                named[args[i][2..]] = args[++i];
            else
                named[args[i][2..]] = "";
    }

    public List<string> Arguments { get; } = [];

    public bool Has(string name) => named.ContainsKey(name);

    public string Text(string name, string fallback) => named.GetValueOrDefault(name, fallback);

    public int Number(string name, int fallback) =>
        named.TryGetValue(name, out var text) && int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value)
            ? value
            : fallback;

    public float Float(string name, float fallback) =>
        named.TryGetValue(name, out var text) && float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value)
            ? value
            : fallback;

    /// <summary>Reads three comma-separated numbers.</summary>
    public Vector3 Point(string name, Vector3 fallback)
    {
        var numbers = Text(name, "")
            .Split(',')
            .Select(static part =>
                float.TryParse(part, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : float.NaN
            )
            .ToArray();
        return numbers is [>= float.MinValue and var x, >= float.MinValue and var y, >= float.MinValue and var z] ? new(x, y, z) : fallback;
    }
}
