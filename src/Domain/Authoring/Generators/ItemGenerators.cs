namespace GreyBastion.Domain;

/// <summary>The generators of the item catalogue and the chips.</summary>
internal static class ItemGenerators
{
    private const string Weapons = "Weapons",
        Gear = "Gear",
        Materials = "Materials",
        Supplies = "Supplies";
    private const int Rarities = 5,
        Effect = 8,
        FoodPrice = 9,
        Table = 10;

    /// <summary>The design columns of food, whose price and effect stand elsewhere.</summary>
    private static readonly int[] food = [0, 3, 2, FoodPrice, 5, 6, 4, 1];

    private static readonly string[] gearIds = ["12", "14", "15", "16", "17", "18", "19", "22", "23"];

    /// <summary>Which sheet has an item.</summary>
    private static readonly Lazy<Dictionary<int, string>> home = new(static () =>
        ((string[])[Weapons, Gear, Materials, Supplies])
            .SelectMany(static table => Sheet.Load(table).Select(row => (row.Key, table)))
            .DistinctBy(static item => item.Key)
            .ToDictionary()
    );

    private static readonly DesignSheet items = new(
        "WeaponList",
        "id name rarity kind value amount stack look effect foodPrice table",
        ExportItems
    );

    private static readonly DesignSheet chips = new(
        "ChipList",
        "id name rarity cost effect value image decoration",
        static () =>
            Sheet
                .Load("Accessories")
                .SelectMany(static kind =>
                    kind.Numbers("amounts")
                        .Select(
                            object[] (amount, step) => [kind.Key + step, kind.Text("name"), step + 1, 0, kind.Text("acts"), amount, 0, 0]
                        )
                )
    );

    private static readonly DesignSheet runes = new(
        "RuneList",
        "id name rarity effect value fits",
        static () =>
            Sheet
                .Load("Runes")
                .SelectMany(static kind =>
                    Enumerable
                        .Range(1, Rarities)
                        .Select(
                            object[] (rarity) =>
                                [
                                    kind.Key + rarity - 1,
                                    kind.Text("name"),
                                    rarity,
                                    kind.Text("acts"),
                                    SkillRange.Read(kind.Text("step")).From * rarity,
                                    kind.Text("fits"),
                                ]
                        )
                )
    );

    public static TableGenerator Catalogue { get; } =
        new(
            "Tool_WeaponScriptGenerator",
            new SourceText(
                "WeaponListOutput.txt",
                items,
                static row =>
                    TableOf(row) switch
                    {
                        Weapons => [$"GenerateWeapon({row[0]},RarityType.{Rarity(row)}, WeaponType.{row[3]}, {row[4]});"],
                        Gear => [$"GenerateGear({row[0]},RarityType.{Rarity(row)}, EquipmentType.{row[3]}, {row[4]}, {row.Int(7)});"],
                        _ => [],
                    }
            ),
            new SourceText("ItemListOutput.txt", items, ItemLine),
            new SourceText(
                "AccessListOutput.txt",
                chips,
                static row =>
                    [$"GenerateAccessory({row[0]}, RarityType.{Rarity(row)}, ItemType.Accessory, 0, {row[5]}, 0, EffectType.{row[4]});"]
            ),
            new SourceText(
                "RuneListOutput.txt",
                runes,
                static row => [$"GenerateStone({row[0]}, RarityType.{Rarity(row)}, StoneType.{row[5]}, EffectType.{row[3]}, {row[4]});"]
            )
        )
        {
            Sheets =
            [
                Items(
                    Weapons,
                    [0, 3, 2, Effect, 4, 1],
                    static row => [row.Named<WeaponType>(3), SheetRarity(row), Named<ElementType>(row, Effect), GameSheet.Blank(row.Int(4))]
                ),
                Items(
                    Gear,
                    [0, 3, 2, Effect, 4, 7, 1],
                    static row =>
                        [
                            row.Named<EquipmentType>(3),
                            SheetRarity(row),
                            Named<ElementType>(row, Effect),
                            GameSheet.Blank(row.Int(4)),
                            GameSheet.Blank(row.Int(7)),
                        ]
                ),
                Items(Materials, [0, 3, 2, 4, 5, 6, Effect, 1], ItemCells),
                Items(Supplies, [0, 3, 2, 4, 5, 6, Effect, 1], ItemCells),
                Series(
                    "Accessories",
                    chips,
                    [0, 4, 5, 1],
                    [4],
                    static kind => [kind[0].Named<EffectType>(4), string.Join(',', kind.Select(static row => row.Int(5)))]
                ),
                Series(
                    "Runes",
                    runes,
                    [0, 5, 3, 4, 1],
                    [3, 5],
                    static kind => [kind[0].Named<StoneType>(5), kind[0].Named<EffectType>(3), RuneStep(kind)]
                ),
            ],
        };

    public static TableGenerator Chips { get; } =
        new(
            "Tool_ChipScriptGenerator",
            new SourceText(
                "ChipListOutput.txt",
                chips,
                static row =>
                    [
                        "chip = new GameChip();",
                        $"chip.chipRare = {row.Int(2)};",
                        $"chipMap.Add({row.Whole(0)}, chip);",
                        $"chipByRank[{row[2]}].Add(chip);",
                        $"chip.chipPurchaseCost = {row.Whole(3)};",
                        $"chip.chipEffect.Add(EffectType.{row.Named<EffectType>(4)},{row.Whole(5)});",
                        .. row.Assign("chip", 6, "chipBaseImageId", "chipDecoId"),
                    ]
            )
        );

    private static RarityType Rarity(DesignRow row) => CommonUtil.ConvertIntToRarity(row.Int(2));

    /// <summary>The game has rarities beyond those of the source text.</summary>
    private static RarityType SheetRarity(DesignRow row) => Enum.IsDefined((RarityType)row.Int(2)) ? (RarityType)row.Int(2) : Rarity(row);

    private static bool IsFood(DesignRow row) => row.Optional(3) == "Food";

    private static bool Begins(DesignRow row, params string[] digits) =>
        digits.Any(start => row[0].StartsWith(start, StringComparison.Ordinal));

    private static object Named<T>(DesignRow row, int column)
        where T : struct, Enum => row.Optional(column).Length == 0 ? "" : row.NamedOr<T>(column);

    /// <summary>The sheet that a row names, or else the one that has it, or else the one that follows from how its id begins.</summary>
    private static string TableOf(DesignRow row) =>
        row.Optional(Table) switch
        {
            (Weapons or Gear or Materials or Supplies) and var named => named,
            not "" => throw row.Error(Table, $"the table is one of {Weapons}, {Gear}, {Materials} and {Supplies}"),
            _ when int.TryParse(row[0], out var id) && home.Value.TryGetValue(id, out var known) => known,
            _ when Begins(row, "11") => Weapons,
            _ when Begins(row, gearIds) => Gear,
            _ when IsPlainItem(row) => Materials,
            _ when row.SheetWidth > Table => throw row.Error(Table, "a new item needs the name of its table"),
            _ => "",
        };

    private static bool IsPlainItem(DesignRow row) =>
        Begins(row, "8", "9") && !string.IsNullOrWhiteSpace(row[3]) && !string.IsNullOrWhiteSpace(row[6]);

    private static string[] ItemLine(DesignRow row)
    {
        if (!IsPlainItem(row))
            return [];
        var (cost, effect) = IsFood(row) ? ($"{FoodCost(row)}", $", EffectType.{row[4]}") : (row[4], "");
        return [$"GenerateItem({row[0]}, RarityType.{Rarity(row)}, ItemType.{row[3]}, {cost}, {row[5]}, {row.Int(6)}{effect});"];
    }

    private static int FoodCost(DesignRow row) => 10 * row.Int(2) * row.Int(2);

    private static object[] ItemCells(DesignRow row) =>
        [
            row.Named<ItemType>(3),
            SheetRarity(row),
            GameSheet.Blank(IsFood(row) ? row.IntOr(FoodPrice, FoodCost(row)) : row.Int(4)),
            GameSheet.Blank(row.IntOr(5)),
            GameSheet.Blank(row.IntOr(6)),
            Named<EffectType>(row, IsFood(row) ? 4 : Effect),
        ];

    private static GameSheet Items(string table, int[] columns, Func<DesignRow, object[]> cells) =>
        new(
            table,
            items,
            rows =>
                WithUntold(
                    table,
                    rows,
                    rows.Where(row => TableOf(row) == table)
                        .Select(row => new GameSheetRow(row, IsFood(row) ? food : columns, [row.Int(0), .. cells(row), row[1]]))
                )
        )
        {
            FixedCells = 2,
        };

    /// <summary>A design sheet without a table column can't tell of every item: the game's further ones stay, at their places.</summary>
    private static IEnumerable<GameSheetRow> WithUntold(string table, List<DesignRow> rows, IEnumerable<GameSheetRow> told)
    {
        if (rows.Count == 0 || rows[0].SheetWidth > Table)
            return told;
        var places = Sheet.Load(table).Select(static row => row.Key).Index().ToDictionary(static row => row.Item, static row => row.Index);
        var ids = rows.Select(static row => row.Int(0)).ToHashSet();
        return told.Concat(
                Sheet
                    .Load(table)
                    .Where(row => !ids.Contains(row.Key))
                    .Select(row => (object[])[row.Key, .. row.Cells.Skip(1)])
                    .Select(cells => new GameSheetRow(cells, Array.ConvertAll(cells, _ => (rows[^1], 0))))
            )
            .OrderBy(row => places.GetValueOrDefault((int)row.Cells[0], int.MaxValue));
    }

    /// <summary>A sheet with one row for the five rarities of a kind.</summary>
    /// <param name="shared">The design columns that are the same for all five.</param>
    private static GameSheet Series(string table, DesignSheet from, int[] columns, int[] shared, Func<DesignRow[], object[]> cells) =>
        new(
            table,
            from,
            rows =>
                rows.Chunk(Rarities)
                    .Select(kind =>
                    {
                        foreach (var (step, row) in kind.Index())
                            if (kind.Length < Rarities || row.Int(0) != kind[0].Int(0) + step || row.Int(2) != step + 1)
                                throw row.Error(
                                    0,
                                    $"each kind needs {Rarities} rows with consecutive ids and the rarities 1 to {Rarities}"
                                );
                        foreach (var column in shared)
                            if (Array.Find(kind, row => row[column].Trim() != kind[0][column].Trim()) is { } odd)
                                throw odd.Error(column, $"the {Rarities} rarities of a kind share their {kind[0][column]}");
                        return new GameSheetRow(kind[0], columns, [kind[0].Int(0), .. cells(kind), kind[0][1]]);
                    })
        )
        {
            FixedCells = 1,
        };

    /// <summary>An unchanged step keeps its notation, which may follow the weapon scale.</summary>
    private static object RuneStep(DesignRow[] kind)
    {
        var step = kind[0].Int(4);
        if (Array.Find(kind, row => row.Int(4) != step * row.Int(2)) is { } odd)
            throw odd.Error(4, $"a rune's value is its rarity times that of the first, {step}");
        var written = Sheet.Load("Runes").FirstOrDefault(row => row.Key == kind[0].Int(0))?.Text("step");
        return written != null && SkillRange.Read(written).From == step ? written : step;
    }

    private static IEnumerable<object[]> ExportItems()
    {
        foreach (var row in Sheet.Load(Weapons))
            yield return [.. Start(row, "kind"), row["attack"], "", "", "", row.Text("element"), "", Weapons];
        foreach (var row in Sheet.Load(Gear))
            yield return [.. Start(row, "slot"), row["defense"], "", "", row["look"], row.Text("element"), "", Gear];
        foreach (var table in (string[])[Materials, Supplies])
        {
            foreach (var row in Sheet.Load(table))
                yield return row.Text("type") == "Food"
                    ? [.. Start(row, "type"), row.Named<EffectType>("acts"), row["amount"], row["stack"], "", "", row["price"], table]
                    : [.. Start(row, "type"), row["price"], row["amount"], row["stack"], "", row.Text("acts"), "", table];
        }

        static object[] Start(SheetRow row, string kind) =>
            [row.Key, row.Text("name"), (int)row.Named<RarityType>("rarity"), row.Text(kind)];
    }
}
