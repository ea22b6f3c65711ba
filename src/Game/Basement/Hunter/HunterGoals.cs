using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The two goals of a hunter task, each with its progress and a tick.</summary>
internal sealed class HunterGoals : Column
{
    public HunterGoals(IEnumerable<HunterGoal> goals, float spacing)
        : base(spacing) => AddRange(goals.Select(Line));

    private static Column Line(HunterGoal goal) =>
        new(5)
        {
            Children =
            [
                new Row(8, across: Align.Centre)
                {
                    Children =
                    [
                        new Label(
                            GameLanguageManager.Format(HomeBaseTexts.FirstGoal - 1 + (int)goal.Kind, ("<VALUE>", goal.Target)),
                            Style.Body
                        )
                        {
                            Grow = 1,
                            Colour = goal.IsMet ? Style.Gain : Style.TextColour,
                        },
                        goal.IsMet
                            ? new Image(Icons.Tick, Style.Gain, 18)
                            : new Note($"{goal.Progress:n0}/{goal.Target:n0}") { Wraps = false },
                    ],
                },
                new Bar
                {
                    Height = 5,
                    Fill = MathF.Min(1, (float)goal.Progress / goal.Target),
                    Colour = goal.IsMet ? Style.Gain : Style.Accent,
                },
            ],
        };
}
