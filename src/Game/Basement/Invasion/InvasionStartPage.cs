using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>Tells what is at stake, and holds the first wave back until the player is ready.</summary>
public sealed class InvasionStartPage : DialogPage
{
    /// <summary>The page; closing it starts the invasion.</summary>
    public InvasionStartPage()
        : base(BasementTexts.Invasion)
    {
        (HasCloseButton, Window.Line) = (false, Style.Error);
        var profile = SaveDataManager.GetProfile();
        var level = profile.invasionLevel;
        Content =
        [
            new Row(0, Align.Centre) { Children = [new Image(Icons.Warning, Style.Error, 64)] },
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
        ];
        Buttons = [new TextButton(HomeBaseTexts.Start, Icons.Sword) { IsMain = true, Clicked = Close }];
    }
}
