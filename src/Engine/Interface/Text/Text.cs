namespace GreyBastion.Engine;

/// <summary>What a label says: words as they are, or the id of a text that follows the player's language.</summary>
public readonly record struct Text
{
    private readonly string? words;
    private readonly int id;

    private Text(string? words, int id) => (this.words, this.id) = (words, id);

    /// <summary>Whether it is the id of a text.</summary>
    public bool IsId => words == null && id != 0;

    /// <summary>The words as players read them now.</summary>
    public override string ToString() => IsId ? World.Current.Interface.TextOf(id) : words ?? "";

    /// <summary>Words as they are.</summary>
    public static implicit operator Text(string? words) => new(words ?? "", 0);

    /// <summary>A text by its id.</summary>
    public static implicit operator Text(int id) => new(null, id);

    /// <summary>The words as players read them now.</summary>
    public static implicit operator string(Text text) => text.ToString();
}
