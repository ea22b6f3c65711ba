namespace GreyBastion.Game;

/// <summary>What is at stake in the next invasion: its level, the reputation and the rewards.</summary>
internal sealed class InvasionBriefing : Column
{
    /// <param name="news">Whether the basement is under attack, in words.</param>
    public InvasionBriefing(Text news)
        : base(14)
    {
        var profile = SaveDataManager.GetProfile();
        var level = profile.invasionLevel;
        AddRange([
            new Label(news, 19),
            new StatRow(HomeBaseTexts.InvasionLevel, $"{level} / {Invasions.MaxInvasionLevel}"),
            new StatRow(BasementTexts.Reputation, $"{profile.basementReputation:n0}"),
            new Label(
                GameLanguageManager.Format(HomeBaseTexts.ReputationPerStore, ("<VALUE>", Invasions.getRewardReputationByLevel(level)))
            )
            {
                Colour = Style.Gain,
            },
            new Note(HomeBaseTexts.BestRewards),
            new RewardRow(Invasions.Counted(Invasions.Rewards(level, Invasions.Stores))),
        ]);
    }
}
