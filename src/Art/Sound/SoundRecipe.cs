namespace GreyBastion.Art;

/// <summary>A group of variants of one sound.</summary>
/// <param name="Name">The name below "Sound/".</param>
/// <param name="Count">The number of variants, numbered from 1; 0 for a single sound without a number.</param>
/// <param name="Make">Synthesises a variant by number; a single sound gets 1.</param>
internal readonly record struct SoundRecipe(string Name, int Count, Func<int, AudioBuffer> Make)
{
    /// <summary>A sound without variants.</summary>
    public SoundRecipe(string name, Func<AudioBuffer> make)
        : this(name, 0, _ => make()) { }

    /// <summary>The full names of all variants.</summary>
    public IEnumerable<string> Names => Count == 0 ? [Name] : Enumerable.Range(1, Count).Select(Numbered);

    private string Numbered(int number) => Name + number;
}
