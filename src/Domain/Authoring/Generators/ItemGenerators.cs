/*
 * Turns design sheets of items, chips and runes into C# source lines and into the game's tables.
 * One item sheet serves four tables: TableOf picks the table of each row, and Items gathers the
 * rows of one table. Chips and runes have a row for each rarity, which Series folds, five at a
 * time, into one row of the game's table. The exports do the reverse, so both directions must
 * agree on columns and numbers. Fields that Catalogue takes must stay above it, as static fields
 * are set from top to bottom.
 */
namespace GreyBastion.Domain;

/// <summary>The generators of the item catalogue and the chips.</summary>
internal static class ItemGenerators
{
    /// <summary>
    /// These are both the names of the game's sheets and the words allowed in the design sheet's
    /// table column. They must be constants, as TableOf uses them as patterns.
    /// </summary>
    private const string Weapons = "Weapons",
        Gear = "Gear",
        Materials = "Materials",
        Supplies = "Supplies";
    /// <summary>
    /// Series cuts its sheet into blocks of this size, so the chip and rune exports must give this
    /// many rows for each kind.
    /// </summary>
    private const int Rarities = 5;

    /// <summary>The design columns of materials and supplies, in the order of the game's sheets.</summary>
    private static readonly Column[] plain = ["id", "kind", "rarity", "value", "amount", "stack", "effect", "name"];

    /// <summary>The same of food, whose price and effect stand elsewhere.</summary>
    private static readonly Column[] food = ["id", "kind", "rarity", "foodPrice", "amount", "stack", "value", "name"];

    /// <summary>
    /// How the ids of gear begin. TableOf asks this only if the row names no table and the game
    /// doesn't know the id.
    /// </summary>
    private static readonly string[] gearIds = ["12", "14", "15", "16", "17", "18", "19", "22", "23"];

    /// <summary>Which sheet has an item.</summary>
    private static readonly Lazy<Dictionary<int, string>> home = new(static () =>
        ((string[])[Weapons, Gear, Materials, Supplies])
            .SelectMany(static table => Sheet.Load(table).Select(row => (row.Key, table)))
            .DistinctBy(static item => item.Key)
            .ToDictionary()
    );

    /// <summary>
    /// ExportItems must yield its cells in the order of these names.
    /// </summary>
    private static readonly DesignSheet items = new(
        "WeaponList",
        "id name rarity kind value amount stack look effect foodPrice table",
        ExportItems
    );

    /// <summary>
    /// Each amount becomes a row of its own: a kind with the key 500 and five amounts gives the ids
    /// 500 to 504 with the rarities 1 to 5. Cost, image and decoration start at 0, as the export
    /// takes nothing for them from the game's table.
    /// </summary>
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

    /// <summary>
    /// The game keeps one step for each kind, and the export multiplies it out: the key 700 and a
    /// step from 3 give the ids 700 to 704 with the values 3, 6, 9, 12 and 15. RuneStep turns this
    /// back.
    /// </summary>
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

    /// <summary>
    /// The item sheet is read for two of the texts: the first takes weapons and gear by TableOf,
    /// the second takes what IsPlainItem accepts. Rows that a text has no use for give no lines.
    /// </summary>
    public static TableGenerator Catalogue { get; } =
        new(
            "Tool_WeaponScriptGenerator",
            new SourceText(
                "WeaponListOutput.txt",
                items,
                static row =>
                    TableOf(row) switch
                    {
                        Weapons => [$"GenerateWeapon({row["id"]},RarityType.{Rarity(row)}, WeaponType.{row["kind"]}, {row["value"]});"],
                        Gear =>
                        [
                            $"GenerateGear({row["id"]},RarityType.{Rarity(row)}, EquipmentType.{row["kind"]}, {row["value"]}, {row.Int("look")});",
                        ],
                        _ => [],
                    }
            ),
            new SourceText("ItemListOutput.txt", items, ItemLine),
            new SourceText(
                "AccessListOutput.txt",
                chips,
                static row =>
                    [
                        $"GenerateAccessory({row["id"]}, RarityType.{Rarity(row)}, ItemType.Accessory, 0, {row["value"]}, 0, EffectType.{row["effect"]});",
                    ]
            ),
            new SourceText(
                "RuneListOutput.txt",
                runes,
                static row =>
                    [
                        $"GenerateStone({row["id"]}, RarityType.{Rarity(row)}, StoneType.{row["fits"]}, EffectType.{row["effect"]}, {row["value"]});",
                    ]
            )
        )
        {
            // Each list of columns tells Convert where the cell at the same place comes from, so
            // both must change together. For the first four sheets, Items adds the id in front and
            // the name at the end, which is why the cells here are two fewer than the columns.
            Sheets =
            [
                Items(
                    Weapons,
                    ["id", "kind", "rarity", "effect", "value", "name"],
                    static row =>
                        [
                            row.Named<WeaponType>("kind"),
                            SheetRarity(row),
                            Named<ElementType>(row, "effect"),
                            GameSheet.Blank(row.Int("value")),
                        ]
                ),
                Items(
                    Gear,
                    ["id", "kind", "rarity", "effect", "value", "look", "name"],
                    static row =>
                        [
                            row.Named<EquipmentType>("kind"),
                            SheetRarity(row),
                            Named<ElementType>(row, "effect"),
                            GameSheet.Blank(row.Int("value")),
                            GameSheet.Blank(row.Int("look")),
                        ]
                ),
                Items(Materials, plain, ItemCells),
                Items(Supplies, plain, ItemCells),
                Series(
                    "Accessories",
                    chips,
                    ["id", "effect", "value", "name"],
                    ["effect"],
                    static kind => [kind[0].Named<EffectType>("effect"), string.Join(',', kind.Select(static row => row.Int("value")))]
                ),
                Series(
                    "Runes",
                    runes,
                    ["id", "fits", "effect", "value", "name"],
                    ["effect", "fits"],
                    static kind => [kind[0].Named<StoneType>("fits"), kind[0].Named<EffectType>("effect"), RuneStep(kind)]
                ),
            ],
        };

    /// <summary>
    /// Shares its design sheet with Catalogue, which is the one that rewrites the game's table. The
    /// last lines are assigned from image onwards, so decoration must stay the column right after
    /// it.
    /// </summary>
    public static TableGenerator Chips { get; } =
        new(
            "Tool_ChipScriptGenerator",
            new SourceText(
                "ChipListOutput.txt",
                chips,
                static row =>
                    [
                        "chip = new GameChip();",
                        $"chip.chipRare = {row.Int("rarity")};",
                        $"chipMap.Add({row.Whole("id")}, chip);",
                        $"chipByRank[{row["rarity"]}].Add(chip);",
                        $"chip.chipPurchaseCost = {row.Whole("cost")};",
                        $"chip.chipEffect.Add(EffectType.{row.Named<EffectType>("effect")},{row.Whole("value")});",
                        .. row.Assign("chip", "image", "chipBaseImageId", "chipDecoId"),
                    ]
            )
        );

    private static RarityType Rarity(DesignRow row) => CommonUtil.ConvertIntToRarity(row.Int("rarity"));

    /// <summary>The game has rarities beyond those of the source text.</summary>
    private static RarityType SheetRarity(DesignRow row) =>
        (RarityType)row.Int("rarity") is var rarity && Enum.IsDefined(rarity) ? rarity : Rarity(row);

    /// <summary>
    /// Food puts its effect in the value column and its price in foodPrice, so whatever reads those
    /// columns must ask this first.
    /// </summary>
    private static bool IsFood(DesignRow row) => row.Optional("kind") == "Food";

    private static bool Begins(DesignRow row, params string[] digits) =>
        digits.Any(start => row["id"].StartsWith(start, StringComparison.Ordinal));

    /// <summary>
    /// A blank cell stays blank instead of being refused as an unknown name.
    /// </summary>
    private static object Named<T>(DesignRow row, Column column)
        where T : struct, Enum => row.Optional(column).Length == 0 ? "" : row.NamedOr<T>(column);

    /// <summary>The sheet that a row names, or else the one that has it, or else the one that follows from how its id begins.</summary>
    private static string TableOf(DesignRow row) =>
        row.Optional("table") switch
        {
            (Weapons or Gear or Materials or Supplies) and var named => named,
            not "" => throw row.Error("table", $"the table is one of {Weapons}, {Gear}, {Materials} and {Supplies}"),
            _ when int.TryParse(row["id"], out var id) && home.Value.TryGetValue(id, out var known) => known,
            _ when Begins(row, "11") => Weapons,
            _ when Begins(row, gearIds) => Gear,
            _ when IsPlainItem(row) => Materials,
            _ when row.Has("table") => throw row.Error("table", "a new item needs the name of its table"),
            _ => "",
        };

    /// <summary>
    /// Weapons and gear share the sheet, so the id alone doesn't admit a row: kind and stack must
    /// be filled too.
    /// </summary>
    private static bool IsPlainItem(DesignRow row) =>
        Begins(row, "8", "9") && !string.IsNullOrWhiteSpace(row["kind"]) && !string.IsNullOrWhiteSpace(row["stack"]);

    /// <summary>
    /// Goes by IsPlainItem and not by TableOf, so the table column has no say in this text.
    /// </summary>
    private static string[] ItemLine(DesignRow row)
    {
        if (!IsPlainItem(row))
            return [];
        // Food of rarity 3 costs 90 and passes its value as an effect; its foodPrice counts only
        // for the game's table. Other items pass their value as the price and get no effect.
        var (cost, effect) = IsFood(row) ? ($"{FoodCost(row)}", $", EffectType.{row["value"]}") : (row["value"], "");
        return
        [
            $"GenerateItem({row["id"]}, RarityType.{Rarity(row)}, ItemType.{row["kind"]}, {cost}, {row["amount"]}, {row.Int("stack")}{effect});",
        ];
    }

    /// <summary>
    /// Rises with the square of the rarity: 10 for rarity 1, 40 for 2, 250 for 5.
    /// </summary>
    private static int FoodCost(DesignRow row) => 10 * row.Int("rarity") * row.Int("rarity");

    /// <summary>
    /// The cells between id and name, in the order of both plain and food. Those two lists differ
    /// just where food is treated differently here, in price and effect.
    /// </summary>
    private static object[] ItemCells(DesignRow row) =>
        [
            row.Named<ItemType>("kind"),
            SheetRarity(row),
            GameSheet.Blank(IsFood(row) ? row.IntOr("foodPrice", FoodCost(row)) : row.Int("value")),
            GameSheet.Blank(row.IntOr("amount")),
            GameSheet.Blank(row.IntOr("stack")),
            Named<EffectType>(row, IsFood(row) ? "value" : "effect"),
        ];

    /// <summary>
    /// The columns are chosen row by row, so that an error in a food's price or effect points at
    /// the cell it was read from.
    /// </summary>
    private static GameSheet Items(string table, Column[] columns, Func<DesignRow, object[]> cells) =>
        new(
            table,
            items,
            rows =>
                WithUntold(
                    table,
                    rows,
                    rows.Where(row => TableOf(row) == table)
                        .Select(row => new GameSheetRow(row, IsFood(row) ? food : columns, [row.Int("id"), .. cells(row), row["name"]]))
                )
        )
        {
            // The id and the kind of a known item must stay. An item moved to another table counts
            // as missing from its old one, so the sheet is refused.
            FixedCells = 2,
        };

    /// <summary>A design sheet without a table column can't tell of every item: the game's further ones stay, at their places.</summary>
    private static IEnumerable<GameSheetRow> WithUntold(string table, List<DesignRow> rows, IEnumerable<GameSheetRow> told)
    {
        // With a table column the sheet must tell of every item, so nothing is filled in and
        // DemandFixedCells can report what is missing.
        if (rows.Count == 0 || rows[0].Has("table"))
            return told;
        var places = Sheet.Load(table).Select(static row => row.Key).Index().ToDictionary(static row => row.Item, static row => row.Index);
        // Takes the ids of all rows, not just this table's, so an item that the sheet assigns
        // elsewhere isn't brought back here.
        var ids = rows.Select(static row => row.Int("id")).ToHashSet();
        // Kept rows have no design cell, so they point at column 0 of the last row. That column is
        // within any sheet's width, so Convert leaves their cells alone. New items have no place
        // and sort to the end, in the order of the design sheet. The cast needs the first cell to
        // be an int, hence row.Key in place of the cell's text.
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
    private static GameSheet Series(string table, DesignSheet from, Column[] columns, Column[] shared, Func<DesignRow[], object[]> cells) =>
        new(
            table,
            from,
            rows =>
                rows.Chunk(Rarities)
                    .Select(kind =>
                    {
                        // A missing row shifts all that follow: 700, 701, 703 fails at 703, where
                        // 702 was due. If the number of rows is no multiple of five, the last
                        // block is short and fails at its first row.
                        foreach (var (step, row) in kind.Index())
                            if (kind.Length < Rarities || row.Int("id") != kind[0].Int("id") + step || row.Int("rarity") != step + 1)
                                throw row.Error(
                                    "id",
                                    $"each kind needs {Rarities} rows with consecutive ids and the rarities 1 to {Rarities}"
                                );
                        // Only one value can be written for the five rows, so a differing one
                        // would be lost without this check.
                        foreach (var column in shared)
                            if (Array.Find(kind, row => row[column].Trim() != kind[0][column].Trim()) is { } odd)
                                throw odd.Error(column, $"the {Rarities} rarities of a kind share their {kind[0][column]}");
                        // Id, name and the places for errors come from the first row, the one with
                        // rarity 1.
                        return new GameSheetRow(kind[0], columns, [kind[0].Int("id"), .. cells(kind), kind[0]["name"]]);
                    })
        )
        {
            // Only the ids must stay; a known kind may change its effect.
            FixedCells = 1,
        };

    /// <summary>An unchanged step keeps its notation, which may follow the weapon scale.</summary>
    private static object RuneStep(DesignRow[] kind)
    {
        // Series has already checked the rarities, so the first row has rarity 1 and its value is
        // the step itself.
        var step = kind[0].Int("value");
        // The game's table has room for the step alone, so values such as 3, 6, 10 can't be
        // written and are refused at the third row.
        if (Array.Find(kind, row => row.Int("value") != step * row.Int("rarity")) is { } odd)
            throw odd.Error("value", $"a rune's value is its rarity times that of the first, {step}");
        // Null for a rune that the game doesn't have yet; its step is then written as a plain
        // number.
        var written = Sheet.Load("Runes").FirstOrDefault(row => row.Key == kind[0].Int("id"))?.Text("step");
        return written != null && SkillRange.Read(written).From == step ? written : step;
    }

    /// <summary>
    /// Yields eleven cells for each item, in the order of the item sheet's columns, with blanks
    /// where a table has nothing to tell. The last cell names the table, so TableOf needn't work it
    /// out when the sheet is read back.
    /// </summary>
    private static IEnumerable<object[]> ExportItems()
    {
        foreach (var row in Sheet.Load(Weapons))
            yield return [.. Start(row, "kind"), row["attack"], "", "", "", row.Text("element"), "", Weapons];
        foreach (var row in Sheet.Load(Gear))
            yield return [.. Start(row, "slot"), row["defense"], "", "", row["look"], row.Text("element"), "", Gear];
        foreach (var table in (string[])[Materials, Supplies])
        {
            // Food has its effect where others have their price, and its price goes to foodPrice,
            // as IsFood expects on the way back.
            foreach (var row in Sheet.Load(table))
                yield return row.Text("type") == "Food"
                    ? [.. Start(row, "type"), row.Named<EffectType>("acts"), row["amount"], row["stack"], "", "", row["price"], table]
                    : [.. Start(row, "type"), row["price"], row["amount"], row["stack"], "", row.Text("acts"), "", table];
        }

        // The first four cells, which all tables share. The kind stands under another name in
        // each: kind, slot or type. The rarity goes out as a number, since the sheet is read back
        // with Int.
        static object[] Start(SheetRow row, string kind) =>
            [row.Key, row.Text("name"), (int)row.Named<RarityType>("rarity"), row.Text(kind)];
    }
}
