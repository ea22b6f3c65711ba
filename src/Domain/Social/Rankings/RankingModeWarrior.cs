namespace GreyBastion.Domain;

/// <summary>The three best warriors of a mode.</summary>
public sealed class RankingModeWarrior : AbstractContent
{
    private const int Places = 3;

    public UserProfile?[] warriors = new UserProfile?[Places];

    /// <summary>The profile in a place from 0 to 2; null for any other.</summary>
    public UserProfile? getWarriors(int index) => index < Places ? warriors.ElementAtOrDefault(index) : null;
}
