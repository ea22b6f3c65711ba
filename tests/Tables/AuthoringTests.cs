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
        Edit("BossList", "2400101\t7\t2400\t", "2400101\t7\t777\t");
        Assert.True(tools.Generate("BossData"));

        var bosses = Sheet.Read(sheets.ReadText("Bosses.txt")!).ToList();
        Assert.Equal(
            StaticBossData.bossMap.Values.Select(static boss => (boss.id, boss.id == 2400101 ? 777 : boss.hp, boss.alternateModel)),
            bosses.Select(static row => (row.Key, row["hp"], row["model"]))
        );
        Assert.Contains("boss.hp = 777;", folder.ReadText("BossDataOutput.txt"));
    }

    [Theory]
    [InlineData("BossList", "2400201\t14", "2400201\tx", "BossDataOutput.txt", "line 2, column 2")]
    [InlineData("BossList", "\nFire\t2400201", "\n\nFire\t2400201", "BossDataOutput.txt", "line 2, column 1")]
    [InlineData("BossList", "2400201\t14", "2400101\t14", "BossDataOutput.txt", "twice")]
    [InlineData("FloorPlan", "3#2#1", " ", "FloorPlanOutput.txt", "line 2, column 3")]
    [InlineData("ChipList", "10001\tHeart Charm\t1\t0", "10001\tHeart Charm\t1\t#?x", "ChipListOutput.txt", "line 2, column 3")]
    [InlineData("ChipList", "3\t0\tHpUp\t35", "3\t0\tAttackUp\t35", "AccessListOutput.txt", "line 4, column 4")]
    [InlineData("WeaponList", "#id", "20999\tTart\t3\tFood\tHpUp\t5\t9\n#id", "ItemListOutput.txt", "line 1, column 10")]
    [InlineData("QuestList", "\n", "#", "QuestListOutput.txt", "no rows")]
    [InlineData("MapMissionList", "TreasureBox", "Treasure", "MissionMapList.txt", "line 3, column 2")]
    [InlineData("PvpMissionDataList", "LevelUp\t3\t4", "LevelUp\t3\t", "PvpMissionDataOutput.txt", "line 1, column 2")]
    public void ABadRowIsNamedAndLeavesTheEarlierFile(string sheet, string from, string to, string file, string place)
    {
        folder.WriteText(file, "earlier");
        Edit(sheet, from, to);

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
        Edit("BossList", "2400101\t7\t2400\t", "2400101\t7\t777\t");
        tools.Export();
        tools.Export();
        Assert.Contains("\t777\t", folder.ReadText("Tool_Setting/BossList.txt.old"));
        Assert.DoesNotContain("\t777\t", folder.ReadText("Tool_Setting/BossList.txt"));

        Edit("BossList", "2400101\t7\t2400\t", "2400101\t7\t778\t");
        Assert.True(tools.Generate("BossData"));
        tools.Export();
        Assert.Contains("\t778\t", folder.ReadText("Tool_Setting/BossList.txt"));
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
        Assert.True(tools.Generate());
        Assert.Contains(expected, folder.ReadText(file)!.ReplaceLineEndings("\n"));
    }

    [Theory]
    [InlineData("Boss", "#2400101;7;3;2400;58;")]
    [InlineData("Gear", "#14019;2;13;0;20003#")]
    [InlineData("CardSkill", "#24001;1;0;0;0;13;15;50;0;0;0;0;100;100;False;False#")]
    [InlineData("StaticSecretShopData", "#8701;8701_1_0_12000_-1_#")]
    [InlineData("CombatItemHelper", "#103;3_0.2_10_0_500_5#")]
    [InlineData("PvpSkillRequirement", "#1;[2,3,7,13,21,30,37,0]_0_20_0_15_3_0_0_0_5#")]
    [InlineData("PvpMission", "#0_3=1_2=3_2;7001_100=7003_5=7004_50#")]
    public void TextFormsHaveTheirFormatAndNoticeALostRow(string name, string row)
    {
        var form = TextForm.All.Single(form => form.Name == name);
        Assert.Contains(row, form.GenerateStaticData());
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

    private void Edit(string sheet, string from, string to) =>
        folder.WriteText($"Tool_Setting/{sheet}.txt", folder.ReadText($"Tool_Setting/{sheet}.txt")!.Replace(from, to));
}
