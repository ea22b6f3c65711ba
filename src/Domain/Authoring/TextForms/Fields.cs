using System.Text.Json;

namespace GreyBastion.Domain;

/// <summary>The fields of a row in a text form. A field that is no number reads as 0.</summary>
internal sealed class Fields(string[] parts)
{
    public int this[int index] => CommonFunctions.ParseIntString2Value(parts[index]);

    /// <summary>The positions of the fields that aren't blank.</summary>
    public IEnumerable<int> Filled => Enumerable.Range(0, parts.Length).Where(index => !string.IsNullOrWhiteSpace(parts[index]));

    public string Text(int index) => parts[index];

    public float Number(int index) => float.TryParse(parts[index], out var number) ? number : 0;

    public Fields Split(int index, char separator) => new(parts[index].Split(separator));

    public T Json<T>(int index) =>
        JsonSerializer.Deserialize<T>(parts[index]) ?? throw new FormatException($"'{parts[index]}' is not a list");

    /// <summary>The whole numbers from a position on.</summary>
    public List<int> Rest(int first = 0) => [.. Filled.Where(index => index >= first).Select(index => this[index])];

    /// <summary>The pairs of id and amount from a position on.</summary>
    public List<RewardsItemClass> Rewards(int first) =>
        [.. Rest(first).Chunk(2).Select(static pair => new RewardsItemClass { ID = pair[0], Value = pair[1] })];

    /// <summary>Each field that isn't blank, split further.</summary>
    public IEnumerable<Fields> Each(char separator) => Filled.Select(index => Split(index, separator));

    /// <summary>Fields that are each a pair of id and amount.</summary>
    public List<RewardsItemClass> Pairs(char separator = '_') => [.. Each(separator).Select(static pair => pair.Rewards(0)[0])];

    /// <summary>A whole field that holds a JSON array of texts, although it was split at "_".</summary>
    public Fields Texts() => new(JsonSerializer.Deserialize<string[]>(string.Join('_', parts)) ?? []);
}
