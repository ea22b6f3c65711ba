namespace GreyBastion.Art;

/// <summary>Sounds of one kind.</summary>
/// <param name="Name">Their name below "Sound/".</param>
/// <param name="Count">How many there are, numbered from 1; 0 for a single one without a number.</param>
/// <param name="Make">Makes the one of a number, 1 for the single one.</param>
internal readonly record struct Family(string Name, int Count, Func<int, Signal> Make)
{
    /// <summary>A single one.</summary>
    public Family(string name, Func<Signal> make) : this(name, 0, _ => make()) { }

    /// <summary>The full names of all of them.</summary>
    public IEnumerable<string> Names => Count == 0 ? [Name] : Enumerable.Range(1, Count).Select(Numbered);

    private string Numbered(int number) => Name + number;
}
