namespace GreyBastion.Domain;

/// <summary>The three best warriors of a mode.</summary>
public sealed class RankingModeWarrior : AbstractContent
{
    public UserProfile?[] warriors = new UserProfile?[3];

    /// <summary>The profile in a place from 0 to 2; null for any other.</summary>
    public UserProfile? getWarriors(int index) => warriors.ElementAtOrDefault(index);
}
