namespace GreyBastion.Domain;

/// <summary>A line of a story.</summary>
/// <param name="gameStoryLine">What is said.</param>
/// <param name="gameStoryChoice">The answers to choose from; none for a plain line.</param>
public sealed record GameStoryLine(string gameStoryLine, IReadOnlyList<string> gameStoryChoice);
