using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace GreyBastion.Tests;

public sealed partial class GameTextTests
{
    [Fact]
    public void EveryTextThatCodeAsksForIsThere()
    {
        using var world = new World();
        var missing = Directory
            .EnumerateFiles(Path.Combine(Sources(), "Game"), "*.cs", SearchOption.AllDirectories)
            .SelectMany(file =>
                TextId()
                    .Matches(File.ReadAllText(file))
                    .Select(match => (Id: int.Parse(match.Groups[1].Value), File: Path.GetFileName(file)))
            )
            .Where(use => !GameLanguageManager.HasThisLine(use.Id));
        Assert.Empty(missing);
    }

    [Theory]
    [InlineData("100#Hello", 100, "Hello")]
    [InlineData("A note\n\n 7#first\n7#second", 7, "first")]
    [InlineData("8#", 8, "")]
    [InlineData("9#<color=#FF0000>red</color>", 9, "<color=#FF0000>red</color>")]
    public void ALineIsAnIdAndItsText(string lines, int id, string text)
    {
        var table = new Dictionary<int, string>();
        TextTables.AddLines(table, new StringReader(lines));
        Assert.Equal(text, table[id]);
    }

    [Fact]
    public void NamesArePutTogether()
    {
        using var world = new World();
        Assert.Equal("<Er:123456789>", GameLanguageManager.GetStringById(123456789));
        Assert.Equal("Gatehouse II", GameLanguageManager.GetAreaNameByFloorNumber(1, 2));
        Assert.Equal(GameLanguageManager.GetStringById(900003), GameLanguageManager.GetAreaNameByFloorNumber(950, 3));
        Assert.All(StaticWeaponData.weaponMap.Keys, id => Assert.True(GameLanguageManager.HasThisLine(id)));
    }

    private static string Sources([CallerFilePath] string here = "") => Path.Combine(Path.GetDirectoryName(here)!, "..", "..", "src");

    [GeneratedRegex(@"(?:GetStringById\(|\bText = |StartMessage\(|ActionMessage\(|TextButton\()(\d+)[,);]")]
    private static partial Regex TextId();
}
