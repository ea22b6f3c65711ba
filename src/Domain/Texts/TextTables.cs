using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;

namespace GreyBastion.Domain;

/// <summary>Loads and caches the embedded text tables: one folder per language, with one subfolder per table.</summary>
public static class TextTables
{
    private static readonly ConcurrentDictionary<(string Language, string Table), IReadOnlyDictionary<int, string>> cache = new();

    /// <summary>All texts of one table, from every file in its folder; empty when there is none.</summary>
    public static IReadOnlyDictionary<int, string> Of(string language, string table) =>
        cache.GetOrAdd((language, table), static key => Read($"Texts/{key.Language}/{key.Table}/"));

    /// <summary>Whether there are texts in a language.</summary>
    public static bool Has(string language) => Of(language, GameLanguageManager.MainTable).Count > 0;

    /// <summary>Adds "id#text" lines to a table. The first entry of an id wins; lines without an id are comments.</summary>
    public static void AddLines(Dictionary<int, string> table, TextReader lines)
    {
        while (lines.ReadLine() is { } line)
        {
            var separator = line.IndexOf('#');
            if (separator > 0 && int.TryParse(line.AsSpan(0, separator), NumberStyles.Integer, CultureInfo.InvariantCulture, out var id))
                table.TryAdd(id, line[(separator + 1)..]);
        }
    }

    private static Dictionary<int, string> Read(string folder)
    {
        var table = new Dictionary<int, string>();
        var assembly = Assembly.GetExecutingAssembly();
        foreach (
            var file in assembly
                .GetManifestResourceNames()
                .Where(name => name.StartsWith(folder, StringComparison.Ordinal))
                .Order(StringComparer.Ordinal)
        )
        {
            using var lines = new StreamReader(assembly.GetManifestResourceStream(file)!);
            AddLines(table, lines);
        }
        return table;
    }
}
