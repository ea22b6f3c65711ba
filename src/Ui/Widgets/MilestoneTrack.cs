/*
 * Lays a caption with the score beside a track that holds the bar and the milestones. The
 * constructor builds the frame once, and Show fills it and can be called again for a new score.
 * Bar and cells share one scale, points divided by max, so max must be above 0.
 */
namespace GreyBastion.Ui;

/// <summary>A score on a bar, with a reward at each milestone.</summary>
public sealed class MilestoneTrack : Panel
{
    private readonly Label score = new()
    {
        TextSize = Style.Title,
        IsBold = true,
        Colour = Style.Price,
        Wraps = false,
    };
    private readonly Group track = new() { Grow = 1, Height = 104 };

    /// <summary>An empty track.</summary>
    public MilestoneTrack()
    {
        (Height, Padding, Layout) = (136, new(24, 0, 60, 0), Layout.Row(24, across: Align.Centre));
        Children = [new Column(2) { Width = 170, Children = [new Note(QuestTexts.Points), score] }, track];
    }

    /// <summary>Shows the score and each milestone's cell at its place.</summary>
    public void Show(int points, int max, IEnumerable<(int Required, VL_SimpleItemIcon Reward)> milestones)
    {
        score.Text = $"{points:n0} / {max:n0}";
        // Replaces the bar and cells of an earlier call; the new cells are added after it.
        track.SetChildren([
            new Bar
            {
                Left = 0,
                Right = 0,
                Top = 72,
                Fill = (float)points / max,
                Colour = Style.Price,
            },
        ]);
        // With 60 of 200 points the bar fills to 0.3; a milestone at 50 stands at 0.25 with a lit
        // number, one at 100 at 0.5 with a dim one.
        foreach (var (required, reward) in milestones)
            track.Add(
                new Column(24, across: Align.Centre)
                {
                    Area = new((float)required / max, 0, 0, 1),
                    Width = 70,
                    Children =
                    [
                        reward,
                        new Label($"{required:n0}", Style.Small) { IsBold = true, Colour = points >= required ? Style.Price : Style.Dim },
                    ],
                }
            );
    }
}
