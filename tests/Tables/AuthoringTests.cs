using System.Text.RegularExpressions;

namespace GreyBastion.Tests;

/// <summary>A designer exports the tables, edits a sheet, generates and simulates.</summary>
public sealed class AuthoringTests : IDisposable
{
    private readonly World world = new();
    private readonly UserFiles folder = new(null),
        sheets = new(null);
    private readonly List<string> said = [];
    private readonly TableTools tools;

    public AuthoringTests() => (tools = new(folder, sheets, said.Add)).Export();

    public void Dispose() => world.Dispose();

    [Fact]
    public void TheTablesPassTheirChecks() => Assert.True(RunTimeAutoTest.RunTestCase(said.Add), string.Join('\n', said));

    [Fact]
    public void AnEditedBossReachesTheGamesSheet()
    {
        const int hp = 1_234_567;
        Edit("BossList", 1, 3, $"{hp}");
        Assert.True(tools.Generate("BossData"));

        var text = sheets.ReadText("Bosses.txt")!;
        Assert.Equal(1, text.Split('\n').Zip(Sheet.TextOf("Bosses").Split('\n')).Count(static line => line.First != line.Second));
        var bosses = Sheet.Read(text).ToList();
        Assert.Equal(
            StaticBossData.bossMap.Values.Select(static (boss, index) => (boss.id, index == 0 ? hp : boss.hp, boss.alternateModel)),
            bosses.Select(static row => (row.Key, row["hp"], row["model"]))
        );
        Assert.Contains($"boss.hp = {hp};", folder.ReadText("BossDataOutput.txt"));
    }

    [Theory]
    [InlineData("BossList", 2, 2, "x", "BossDataOutput.txt", "line 2, column 2")]
    [InlineData("BossList", 2, 1, "", "BossDataOutput.txt", "line 2, column 1")]
    [InlineData("BossList", 2, 1, "2400101", "BossDataOutput.txt", "twice")]
    [InlineData("FloorPlan", 2, 3, " ", "FloorPlanOutput.txt", "line 2, column 3")]
    [InlineData("ChipList", 2, 3, "#?x", "ChipListOutput.txt", "line 2, column 3")]
    [InlineData("ChipList", 4, 4, "AttackUp", "AccessListOutput.txt", "line 4, column 4")]
    [InlineData("WeaponList", 1, 0, "20999\tTart\t3\tFood\tHpUp\t5\t9\n#id", "ItemListOutput.txt", "line 1, column 10")]
    [InlineData("QuestList", 0, 0, "# a note", "QuestListOutput.txt", "no rows")]
    [InlineData("MapMissionList", 3, 2, "Treasure", "MissionMapList.txt", "line 3, column 2")]
    [InlineData("PvpMissionDataList", 1, 2, "", "PvpMissionDataOutput.txt", "line 1, column 2")]
    public void ABadRowIsNamedAndLeavesTheEarlierFile(string sheet, int line, int column, string cell, string file, string place)
    {
        folder.WriteText(file, "earlier");
        if (line > 0)
            Edit(sheet, line, column, cell);
        else
            folder.WriteText($"Tool_Setting/{sheet}.txt", cell);

        Assert.False(tools.Generate());
        Assert.Contains(said, line => line.StartsWith(sheet, StringComparison.Ordinal) && line.Contains(place));
        Assert.Equal("earlier", folder.ReadText(file));
    }

    [Theory]
    [InlineData("MapMissionList", 12)]
    [InlineData("WeaponList", 8)]
    [InlineData("MedalSkillList", 15)]
    [InlineData("GuildContributionList", 4)]
    [InlineData("GuildDailyMissionList", 7)]
    public void ColumnsThatASheetLacksKeepTheGamesValues(string sheet, int columns)
    {
        var path = $"Tool_Setting/{sheet}.txt";
        var rows = folder
            .ReadText(path)!
            .Split('\n')
            .Select(row => string.Join('\t', (string[])[.. row.Split('\t').Take(columns), .. Note(row), ""]));
        folder.WriteText(path, string.Join("\r\n", rows));

        Assert.True(tools.Generate(), string.Join('\n', said));
        Assert.DoesNotContain(Sheet.Names, name => sheets.Exists(name + ".txt"));

        string[] Note(string row) => row.Split('\t').Length < columns ? ["a note, for us"] : [];
    }

    [Fact]
    public void AnotherExportLosesNoEdits()
    {
        Edit("BossList", 1, 3, "7777777");
        tools.Export();
        tools.Export();
        Assert.Contains("\t7777777\t", folder.ReadText("Tool_Setting/BossList.txt.old"));
        Assert.DoesNotContain("\t7777777\t", folder.ReadText("Tool_Setting/BossList.txt"));

        Edit("BossList", 1, 3, "7777778");
        Assert.True(tools.Generate("BossData"));
        tools.Export();
        Assert.Contains("\t7777778\t", folder.ReadText("Tool_Setting/BossList.txt"));
    }

    [Fact]
    public void TheCheckNamesMissingRowsEvenIfNoTableCanBeBuilt()
    {
        (string Sheet, string Row)[] missing =
        [
            ("Missions", "100103"),
            ("MissionLoot", "100104"),
            ("Bosses", "2400101"),
            ("Supplies", "7001"),
            ("EnemyGroups", "103"),
            ("Weapons", "11351"),
        ];
        var problems = TableTrial.Run(
            missing.ToDictionary(
                static gap => gap.Sheet,
                static gap =>
                    string.Join(
                        '\n',
                        Sheet.TextOf(gap.Sheet).Split('\n').Where(line => !line.StartsWith(gap.Row + " ", StringComparison.Ordinal))
                    )
            )
        );
        Assert.All(missing, gap => Assert.Contains(problems, problem => problem.Contains(gap.Row, StringComparison.Ordinal)));
    }

    [Theory]
    [InlineData("FloorPlanOutput.txt", "exit.exitDesId = 50040102;\nexit.exitDoorId = 50030201;\n")]
    [InlineData("GameExitOutput.txt", "exitMap.Add(404010, exit);\n#endregion\n\n")]
    [InlineData("GeneralLoot.txt", "AddMaterialDropItem(1,9911,9921);\n")]
    [InlineData("MasterQuestOutput.txt", "AddObjective(QuestType.Purchase,(int) ItemType.NormalRune,1,400001);\n")]
    [InlineData("CoopMissionOutput.txt", "tempClass.ProtectHP = 0;\ntempClass.enemyIds.Add(8000003);\n")]
    [InlineData("GuildContributionList.txt", " contributionRewards.Add(dataClass);\n\ndataClass = new")]
    [InlineData("PvpMedalSkillOutput.txt", "tempMedalSkill.PowerPerLevel = 0.5f;\n")]
    public void GeneratorsWriteTheirStatements(string file, string expected)
    {
        Edit("MasterQuest", 2, 9, "Purchase,NormalRune,1,400001");
        Edit("MedalSkillList", 2, 8, "0.5");
        Assert.True(tools.Generate());
        Assert.Contains(expected, folder.ReadText(file)!.ReplaceLineEndings("\n"));
    }

    /// <summary>Every number is written as 0 here.</summary>
    [Theory]
    [InlineData("Boss", "#0;0;0;0;0;0;0;0;0;0;0;0;0;0;")]
    [InlineData("Gear", "#0;0;0;0;0#")]
    [InlineData("CardSkill", "#0;0;0;0;0;0;0;0;0;0;0;0;0;0;False;False#")]
    [InlineData("StaticSecretShopData", "#0;0_0_0_0_-0_#")]
    [InlineData("CombatItemHelper", "#0;0_0_0_0_0_0#")]
    [InlineData("PvpSkillRequirement", "#0;[0,0,0,0,0,0,0,0]_0_0_0_0_0_0_0_0_0#")]
    [InlineData("PvpMission", "#0_0=0_0=0_0;0_0=0_0=0_0#")]
    public void TextFormsHaveTheirFormatAndNoticeALostRow(string name, string row)
    {
        var form = TextForm.All.Single(form => form.Name == name);
        Assert.Contains(row, Regex.Replace(form.GenerateStaticData(), "[0-9.]+", "0"));
        Assert.NotEmpty(form.Compare(form.GenerateStaticData()[1..]));
        Assert.Equal([$"{name}: skipped the bad row '7'"], form.Compare(form.GenerateStaticData() + "#7"));
    }

    [Fact]
    public void SimulationsCoverTheTowerAndLeaveTheProfile()
    {
        var profile = Desktop.SampleProfiles.Rich();
        SaveDataManager.SetProfile(profile);
        var before = MyJsonConverter.ToUtf8(profile).ToArray();
        tools.Simulate();

        Assert.Equal(before, MyJsonConverter.ToUtf8(SaveDataManager.GetProfile()).ToArray());
        foreach (var file in (string[])["Missions.csv", "Coins.csv", "Drops.csv"])
            Assert.Equal(
                Sandbox.Missions.Select(static mission => $"{mission.missionId}"),
                folder.ReadText(file)!.Trim().Split('\n').Skip(1).Select(static row => row.Split(',')[0])
            );
    }

    /// <summary>Writes a cell of a design sheet; lines count from 1 and columns from 0, as in the tools' messages.</summary>
    private void Edit(string sheet, int line, int column, string cell)
    {
        var path = $"Tool_Setting/{sheet}.txt";
        var lines = folder.ReadText(path)!.Split('\n');
        var cells = lines[line - 1].Split('\t');
        cells[column] = cell;
        lines[line - 1] = string.Join('\t', cells);
        folder.WriteText(path, string.Join('\n', lines));
    }
}
