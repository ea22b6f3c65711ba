namespace GreyBastion.Domain;

/// <summary>One of the game's sheets as a generator would leave it.</summary>
/// <param name="Rows">Its rows, in order.</param>
/// <param name="Columns">Its column names.</param>
/// <param name="Text">The file's new text; null if it holds these values already.</param>
internal sealed record NewSheet(GameSheet Sheet, IReadOnlyList<GameSheetRow> Rows, string[] Columns, string? Text)
{
    /// <summary>A problem of this sheet, told by the place in the design sheet that it comes from.</summary>
    public SheetException Locate(SheetProblem problem)
    {
        if (problem.Row >= Rows.Count)
            return Sheet.From.Error(Rows[^1].From[0].Row.Line, 0, problem.Text);
        var (row, column) = Rows[problem.Row].From[Math.Max(0, Array.IndexOf(Columns, problem.Column))];
        return row.Error(column, problem.Text);
    }
}
