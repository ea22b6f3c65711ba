namespace GreyBastion.Engine;

/// <summary>A literal string, or the id of a localised text.</summary>
public readonly record struct Text
{
    private readonly string? literal;
    private readonly int id;

    private Text(string? words, int id) => (this.literal, this.id) = (words, id);

    /// <summary>Whether it is the id of a text.</summary>
    public bool IsId => literal == null && id != 0;

    /// <summary>Whether it is neither an id nor a string with characters.</summary>
    public bool IsEmpty => !IsId && string.IsNullOrEmpty(literal);

    /// <summary>The string in the current language.</summary>
    public override string ToString() => IsId ? World.Current.Interface.TextOf(id) : literal ?? "";

    /// <summary>A literal string.</summary>
    public static implicit operator Text(string? words) => new(words ?? "", 0);

    /// <summary>A text by its id.</summary>
    public static implicit operator Text(int id) => new(null, id);

    /// <summary>The string in the current language.</summary>
    public static implicit operator string(Text text) => text.ToString();
}
