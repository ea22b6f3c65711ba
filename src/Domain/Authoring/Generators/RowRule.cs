namespace GreyBastion.Domain;

/// <summary>Which lines of a design sheet are rows.</summary>
public enum RowRule
{
    /// <summary>All but blank lines and those that begin with "#".</summary>
    SheetRow,

    /// <summary>As <see cref="SheetRow"/>, after trimming each line.</summary>
    TrimmedRow,

    /// <summary>Every line, also the empty one after a final line feed.</summary>
    EveryLine,
}
