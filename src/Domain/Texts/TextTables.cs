using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;

namespace GreyBastion.Domain;

/// <summary>The text tables inside the program, read once each: one folder for a language, one for each table in it.</summary>
public static class TextTables
{
    private static readonly ConcurrentDictionary<(string Language, string Table), IReadOnlyDictionary<int, string>> read = new();

    /// <summary>All texts of one table, from every file in its folder; empty when there is none.</summary>
    public static IReadOnlyDictionary<int, string> Of(string language, string table) => read.GetOrAdd((language, table), static key => Read($"Texts/{key.Language}/{key.Table}/"));

    /// <summary>Whether there are texts in a language.</summary>
    public static bool Has(string language) => Of(language, GameLanguageManager.MainTable).Count > 0;

    /// <summary>Adds the lines "id#text" of a table; what an id said first stays, and lines without an id are notes.</summary>
    public static void AddLines(Dictionary<int, string> table, TextReader lines)
    {
        while (lines.ReadLine() is { } line)
        {
            var cut = line.IndexOf('#');
            if (cut > 0 && int.TryParse(line.AsSpan(0, cut), NumberStyles.Integer, CultureInfo.InvariantCulture, out var id))
                table.TryAdd(id, line[(cut + 1)..]);
        }
    }

    private static Dictionary<int, string> Read(string folder)
    {
        var table = new Dictionary<int, string>();
        var assembly = Assembly.GetExecutingAssembly();
        foreach (var file in assembly.GetManifestResourceNames().Where(name => name.StartsWith(folder, StringComparison.Ordinal)).Order(StringComparer.Ordinal))
        {
            using var lines = new StreamReader(assembly.GetManifestResourceStream(file)!);
            AddLines(table, lines);
        }
        return table;
    }
}
