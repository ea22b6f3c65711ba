using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace GreyBastion.Tests;

public sealed partial class GameTextTests
{
    [Fact]
    public void EveryIdConstantHasAText()
    {
        using var world = new World();
        var constants = GameTypes
            .All.Where(type => type.Name.EndsWith("Texts", StringComparison.Ordinal))
            .SelectMany(type => type.GetFields())
            .Where(field => field.IsLiteral && field.FieldType == typeof(int))
            .Select(field => (Name: $"{field.DeclaringType!.Name}.{field.Name}", Id: (int)field.GetRawConstantValue()!))
            .ToList();
        Assert.NotEmpty(constants);
        Assert.DoesNotContain(constants, constant => !GameLanguageManager.HasThisLine(constant.Id));
    }

    [Fact]
    public void NoIdIsDefinedTwiceInATable()
    {
        var duplicates = Directory
            .EnumerateFiles(Path.Combine(Sources(), "Domain", "Texts"), "*.txt", SearchOption.AllDirectories)
            .SelectMany(file => LineId().Matches(File.ReadAllText(file)).Select(match => (File: file, Id: match.Groups[1].Value)))
            .GroupBy(line => (Path.GetDirectoryName(line.File), line.Id))
            .Where(lines => lines.Count() > 1)
            .Select(lines => $"{lines.Key.Id} in {string.Join(" and ", lines.Select(line => Path.GetFileName(line.File)))}");
        Assert.Equal("", string.Join("\n", duplicates));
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
        Faults.Expect("Text 123456789 is missing");
        Assert.Equal("Gatehouse II", GameLanguageManager.GetAreaNameByFloorNumber(1, 2));
        Assert.Equal(GameLanguageManager.GetStringById(900003), GameLanguageManager.GetAreaNameByFloorNumber(950, 3));
        Assert.All(StaticWeaponData.weaponMap.Keys, id => Assert.True(GameLanguageManager.HasThisLine(id)));
    }

    [Theory]
    [InlineData(1, "Unlocks for 1 gem")]
    [InlineData(21, "Unlocks for 21 gems")]
    [InlineData(0, "Unlocks for 0 gems")]
    [InlineData("1,001", "Unlocks for 1,001 gems")]
    public void NounsAgreeWithTheNumberBeforeThem(object cost, string text)
    {
        using var world = new World();
        Assert.Equal(text, GameLanguageManager.Format(ShopTexts.LaterSlot, ("<COST>", cost)));
    }

    private static string Sources([CallerFilePath] string here = "") => Path.Combine(Path.GetDirectoryName(here)!, "..", "..", "src");

    [GeneratedRegex(@"^\s*(\d+)#", RegexOptions.Multiline)]
    private static partial Regex LineId();
}
