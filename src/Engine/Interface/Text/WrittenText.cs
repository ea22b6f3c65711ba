namespace GreyBastion.Engine;

/// <summary>A line of text as a frame shows it, in pixels.</summary>
/// <param name="Place">From the top of the capitals to the baseline.</param>
/// <param name="Seen">What isn't cut off of it.</param>
/// <param name="Capital">The height of its smallest capital.</param>
/// <param name="Element">What wrote it; null for names and numbers in the world.</param>
public readonly record struct WrittenText(string Text, Box Place, Box Seen, float Capital, Colour Colour, Element? Element);
