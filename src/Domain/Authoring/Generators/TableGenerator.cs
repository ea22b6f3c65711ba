namespace GreyBastion.Domain;

/// <summary>Turns design sheets into source text and, where the game has the table, into the game's own sheets.</summary>
internal sealed record TableGenerator(string Name, params SourceText[] Texts)
{
    public GameSheet[] Sheets { get; init; } = [];

    /// <summary>A conversion that runs before this one, and whose files stay if this one fails.</summary>
    public TableGenerator? First { get; init; }

    public IEnumerable<DesignSheet> Inputs => (First?.Inputs ?? []).Concat(Texts.Select(static text => text.From).OfType<DesignSheet>());

    /// <summary>Converts everything before it writes anything, and returns the game's sheets that changed.</summary>
    public List<string> Generate(UserFiles folder, UserFiles gameSheets)
    {
        First?.Generate(folder, gameSheets);
        var texts = Texts
            .GroupBy(static text => text.File, text => text.Write(folder))
            .Select(static file => (File: file.Key, Text: string.Concat(file)))
            .ToList();
        var changed = Sheets
            .Select(sheet => (sheet.File, Text: sheet.Write(folder, gameSheets)))
            .Where(static sheet => sheet.Text != null)
            .ToList();
        foreach (var (file, text) in texts)
            TableTools.Save(folder, file, text);
        foreach (var (file, text) in changed)
            TableTools.Save(gameSheets, file, text!);
        return changed.ConvertAll(static sheet => sheet.File);
    }
}
