namespace GreyBastion.Domain;

/// <summary>Turns design sheets into source text and, where the game has the table, into the game's own sheets.</summary>
internal sealed record TableGenerator(string Name, params SourceText[] Texts)
{
    public GameSheet[] Sheets { get; init; } = [];

    /// <summary>A conversion that runs before this one, and whose files stay if this one fails.</summary>
    public TableGenerator? First { get; init; }

    public IEnumerable<DesignSheet> Inputs => (First?.Inputs ?? []).Concat(Texts.Select(static text => text.From).OfType<DesignSheet>());

    /// <summary>The source files by name. Nothing is written yet.</summary>
    public List<(string File, string Text)> WriteTexts(UserFiles designs) =>
        [.. Texts.GroupBy(static text => text.File, text => text.Write(designs)).Select(static file => (file.Key, string.Concat(file)))];

    /// <summary>The game's sheets as they will be. Nothing is written yet.</summary>
    public List<NewSheet> WriteSheets(UserFiles designs, UserFiles gameSheets) =>
        [.. Sheets.Select(sheet => sheet.Convert(designs, gameSheets))];
}
