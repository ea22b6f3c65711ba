namespace GreyBastion.Domain;

/// <summary>Statements that a generator writes from the rows of one sheet. Texts for the same file follow one another.</summary>
internal sealed record SourceText(string File, DesignSheet? From = null, Func<DesignRow, IEnumerable<string>>? Row = null)
{
    public IEnumerable<string> Head { get; init; } = [];

    public IEnumerable<string> Tail { get; init; } = [];

    public bool HasFinalLineEnd { get; init; } = true;

    public string Write(UserFiles files)
    {
        List<string> lines = [.. Head, .. From?.Read(files).SelectMany(Row!) ?? [], .. Tail];
        return string.Join(Environment.NewLine, lines) + (HasFinalLineEnd && lines.Count > 0 ? Environment.NewLine : "");
    }
}
