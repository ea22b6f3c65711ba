namespace GreyBastion.Domain;

/// <summary>Something in one of the game's sheets that the game can't live with.</summary>
/// <param name="Sheet">The sheet's name.</param>
/// <param name="Row">The row, from 0; one past the last if it is about a row that is missing.</param>
/// <param name="Line">Its line in the file; 0 if it has none.</param>
/// <param name="Column">The column's name; empty if it is about the whole row.</param>
/// <param name="Text">What is wrong.</param>
public sealed record SheetProblem(string Sheet, int Row, int Line, string Column, string Text)
{
    public override string ToString() =>
        $"{Sheet}{(Line > 0 ? $", line {Line}" : "")}{(Column.Length > 0 ? $", column {Column}" : "")}: {Text}.";
}
