using System.Text.RegularExpressions;

namespace GreyBastion.Tests;

/// <summary>A designer damages an exported sheet. The tools refuse it and name the place, or the game can live with it.</summary>
public sealed partial class BrokenSheetTests : IDisposable
{
    /// <summary>ROUNDS=400 ./test BrokenSheet damages that many sheets, and starts a game with every accepted one.</summary>
    private static readonly int asked = int.TryParse(Environment.GetEnvironmentVariable("ROUNDS"), out var rounds) ? rounds : 0;

    private readonly World world = new();

    public void Dispose() => world.Dispose();

    [Fact]
    public void NoDamagedSheetBreaksTheGame()
    {
        var exported = new UserFiles(null);
        var tools = new TableTools(exported, new(null), static _ => { });
        tools.Export();
        var names = tools.DesignFiles.ToArray();
        var random = new Random(SeededRandom.Shared.Range(0, int.MaxValue));
        List<string> wrong = [];
        var (rounds, trials) = asked > 0 ? (asked, asked) : (30, 1);

        for (var round = 0; round < rounds; round++)
        {
            var (folder, sheets, said, late) = (new UserFiles(null), new UserFiles(null), new List<string>(), new List<string>());
            foreach (var name in names)
                folder.WriteText(name, exported.ReadText(name)!);
            var chosen = names[random.Next(names.Length)];
            var (damage, text) = Damage(exported.ReadText(chosen)!, random);
            if (text == null)
                folder.Delete(chosen);
            else
                folder.WriteText(chosen, text);

            var isDone = false;
            try
            {
                isDone = new TableTools(folder, sheets, said.Add) { Trial = Try }.Generate();
            }
            catch (Exception error)
            {
                late.Add($"{error}");
            }
            if (
                late.Count > 0
                || !isDone && (!said.Exists(line => Place().IsMatch(line)) || Sheet.Names.Any(name => sheets.Exists(name + ".txt")))
            )
                wrong.Add($"{chosen}: {damage}\n  {string.Join("\n  ", said.Concat(late).Take(6))}");

            IReadOnlyList<string> Try(IReadOnlyDictionary<string, string> changed)
            {
                if (trials-- > 0)
                    late.AddRange(TableTrial.Run(changed));
                return late;
            }
        }
        Assert.True(wrong.Count == 0, $"{wrong.Count} of {rounds}:\n{string.Join('\n', wrong)}");
    }

    /// <summary>Deletes, empties or garbles a cell, row or column, or the whole file.</summary>
    private static (string Name, string? Text) Damage(string text, Random random)
    {
        var rows = text.Split('\n').Select(static line => line.Split('\t').ToList()).ToList();
        var first = text.StartsWith('#') ? 1 : 0;
        var row = random.Next(first, rows.Count);
        var column = random.Next(rows[row].Count);
        var other = rows[random.Next(first, rows.Count)];
        string[] words =
        [
            "",
            "x",
            "0",
            "-1",
            "99999999999",
            "7001,",
            "-",
            " ",
            "Kill",
            "1.5",
            "#",
            "12001×3",
            "555",
            rows[row][column] + "0",
            other[Math.Min(column, other.Count - 1)],
            other[random.Next(other.Count)],
        ];
        var word = words[random.Next(words.Length)];
        var kind = random.Next(12);
        switch (kind)
        {
            case 0:
                rows.RemoveAt(row);
                break;
            case 1:
                rows[row] = [.. rows[row].Select(static _ => "")];
                break;
            case 2:
                rows[row] = rows[row][..column];
                break;
            case 3:
                rows.ForEach(cells => cells.RemoveAt(Math.Min(column, cells.Count - 1)));
                break;
            case 4:
                rows.ForEach(cells => cells[Math.Min(column, cells.Count - 1)] = word);
                break;
            case 5:
                rows.Add([.. rows[row]]);
                break;
            case 6:
                (rows[row], rows[^1]) = (rows[^1], rows[row]);
                break;
            case 7:
                return random.Next(2) == 0 ? ("no file", null) : ("an empty file", "");
            case 8:
                var end = random.Next(text.Length);
                return ($"cut off at {end}", text[..end]);
            default:
                rows[row][column] = word;
                break;
        }
        return (
            $"damage {kind} at line {row + 1}, column {column}, '{word}'",
            string.Join('\n', rows.Select(static cells => string.Join('\t', cells)))
        );
    }

    [GeneratedRegex(@"^\w+, line [0-9]+, column [0-9]+: |^Tool_Setting/\w+\.txt is missing")]
    private static partial Regex Place();
}
