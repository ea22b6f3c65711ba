using System.Globalization;
using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The player's name, level, power and record.</summary>
internal sealed class HubPlayerCard : Panel
{
    private readonly Label level = new()
    {
        TextSize = 24,
        IsBold = true,
        Wraps = false,
    };
    private readonly Label displayName = new()
    {
        TextSize = 20,
        IsBold = true,
        Wraps = false,
        MinTextSize = Style.Tiny,
    };
    private readonly Note country = new(size: Style.Tiny) { Wraps = false };
    private readonly Note nextLevel = new(size: Style.Tiny);
    private readonly Bar experience = new() { Height = 5 };
    private readonly CountingLabel power = new()
    {
        TextSize = 26,
        IsBold = true,
        Wraps = false,
        Colour = Style.Price,
    };
    private readonly StatRow kills = new(HubTexts.Kills),
        deaths = new(HubTexts.Deaths),
        winRate = new(HubTexts.WinRate);

    private readonly TextButton tally = new(BattleTexts.BattleResults) { Clicked = UIBattleResultManager.OpenMenu };

    public HubPlayerCard()
    {
        Width = 300;
        Padding = 16;
        Layout = Layout.Column(8);
        Shadow = 16;
        Children =
        [
            new Row(14, across: Align.Centre)
            {
                Children =
                [
                    new Panel
                    {
                        Width = 56,
                        Height = 56,
                        Corner = 28,
                        Colour = Style.Raised,
                        Line = Style.Accent,
                        LineWidth = 2,
                        Tooltip = CommonTexts.Level,
                        Children = [level],
                    },
                    new Column(4) { Grow = 1, Children = [displayName, country, experience, nextLevel] },
                ],
            },
            new Row(across: Align.Centre)
            {
                Children = [new Image(Icons.Sword, Style.Price, 20), new Label(HubTexts.Power) { Grow = 1 }, power],
            },
            kills,
            deaths,
            winRate,
            tally,
        ];
    }

    public void Show(UserProfile profile, UserWarrior warrior)
    {
        var (needed, isMaxLevel) = (CommonUtil.CalNextExp(warrior.warriorLv), warrior.warriorLv >= CommonUtil.MaxLevelWarrior);
        level.Text = $"{warrior.warriorLv}";
        displayName.Text = profile.userDisplayName is { Length: > 0 } name ? (Text)name : CommonTexts.DefaultPlayerName;
        (country.Text, country.IsActive) = (CommonUtil.NameOf(profile.userCountry), profile.userCountry != default);
        experience.Fill = isMaxLevel ? 1 : (float)Math.Min(1, profile.userExp / needed);
        var counted = ExperienceText.Of(profile, warrior);
        nextLevel.Text =
            !isMaxLevel ? $"{(Text)HubTexts.NextLevel}: {counted}"
            : GameUpgradeCenter.HasNextRank(warrior) ? $"{(Text)UpgradeTexts.SavedExperience}: {counted}"
            : counted;
        if (FormulaUtils.CalCurrentCharacterTotalPower() is var total && total != power.Value)
            power.CountTo(total);
        kills.Show(profile.totalKill);
        deaths.Show(profile.totalDeath);
        var rate = 100.0 * Math.Max(0, profile.totalGameWin) / Math.Max(1, profile.totalGameWin + profile.totalDeath);
        tally.IsActive = profile.userBattleResult.Values.Any(static count => count > 0);
        winRate.Value = rate.ToString("0.#'%'", CultureInfo.InvariantCulture);
    }
}
