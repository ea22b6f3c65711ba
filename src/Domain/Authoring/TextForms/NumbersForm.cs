/*
 * Writes the numbers as one JSON array and checks a given text against them, position by position.
 */
using System.Text.Json;

namespace GreyBastion.Domain;

/// <summary>A list of numbers, one for each level, as a JSON array.</summary>
internal sealed class NumbersForm(string name, IReadOnlyList<int> numbers) : TextForm(name)
{
    /// <inheritdoc/>
    public override string GenerateStaticData() => Json(numbers);

    /// <inheritdoc/>
    public override IEnumerable<string> Compare(string wholeString)
    {
        int[] read;
        try
        {
            read = JsonSerializer.Deserialize<int[]>(wholeString) ?? [];
        }
        catch (JsonException)
        {
            return [$"{Name}: '{wholeString}' is no list of numbers"];
        }
        // A position the text lacks counts as 0, and numbers beyond the expected ones aren't
        // looked at. The query runs only when enumerated.
        return numbers.Index().Where(row => read.ElementAtOrDefault(row.Index) != row.Item).Select(row => Mismatch(row.Index));
    }
}
