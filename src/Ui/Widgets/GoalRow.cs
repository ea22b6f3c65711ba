namespace GreyBastion.Ui;

/// <summary>A goal in a list: what it asks, how far the player is, what it pays, and what can be done about it.</summary>
public sealed class GoalRow : Panel
{
    private const float ActionWidth = 132;

    private readonly RewardState state;
    private readonly bool isReached;

    /// <summary>A row without rewards or a button.</summary>
    public GoalRow(Text title, Text detail, int progress, int target, RewardState state)
    {
        (this.state, isReached) = (state, progress >= target);
        (Height, IsFocusRow) = (84, true);
        Padding = new(20, 0);
        Layout = Layout.Row(24, across: Align.Centre);
        (Colour, Line) =
            state == RewardState.Ready
                ? (Style.Raised.Mix(Style.Accent, 0.09f), Style.Accent.Fade(0.7f))
                : (Style.Raised.Fade(0.6f), Style.Line);
        Add(
            new Column(4)
            {
                Grow = 1,
                Children =
                [
                    new Heading(title, 18) { Colour = state == RewardState.Claimed ? Style.Dim : Style.TextColour },
                    new Note(detail) { IsActive = !detail.IsEmpty },
                ],
            }
        );
        Add(
            new Column(6)
            {
                Width = 200,
                Children =
                [
                    new Label($"{Math.Clamp(progress, 0, target):n0} / {target:n0}", Style.Small) { Align = Align.End, IsBold = true },
                    new Bar { Fill = (float)progress / target, Colour = progress >= target ? Style.Gain : Style.Accent },
                ],
            }
        );
    }

    /// <summary>Adds the rewards, and the claim button while they are ready.</summary>
    /// <param name="rewards">What it pays.</param>
    /// <param name="claim">Claims them.</param>
    /// <param name="go">Leads to where the goal is done; null for no such button.</param>
    public GoalRow Paying(IEnumerable<GameItem> rewards, Action claim, Action? go = null)
    {
        Add(new RewardRow(rewards, 60, Align.End) { Width = 270 });
        Add(
            state == RewardState.Ready
                ? new TextButton(QuestTexts.Claim)
                {
                    IsMain = true,
                    TakesQuickPresses = true, // The next goal moves into its place, and claiming that as well does no harm.
                    Width = ActionWidth,
                    Clicked = claim,
                }
            : state == RewardState.Claimed ? Status(QuestTexts.Claimed, Style.Gain)
            : go != null ? new TextButton(QuestTexts.Go) { Width = ActionWidth, Clicked = go }
            : isReached ? Status(QuestTexts.Done, Style.Gain)
            : (Element)Status(QuestTexts.InProgress, Style.Dim)
        );
        return this;
    }

    private static Label Status(Text text, Colour colour) =>
        new(text)
        {
            Width = ActionWidth,
            Align = Align.Centre,
            Colour = colour,
        };
}
