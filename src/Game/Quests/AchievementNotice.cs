namespace GreyBastion.Game;

/// <summary>Progress of an achievement: it counts up, and a filled level is called complete afterwards.</summary>
internal sealed class AchievementNotice : Column
{
    private readonly Note detail = new() { Wraps = false };
    private readonly Bar bar = new() { Height = 5, Colour = Style.Price };
    private readonly int level,
        before,
        after,
        max;

    public AchievementNotice(AchievementType type, int level, int preProgress, int currentProgress, int maxProgress)
        : base(4)
    {
        this.level = level;
        before = preProgress;
        after = currentProgress;
        max = maxProgress;
        Children =
        [
            new Row(16, across: Align.Centre) { Children = [new Label(QuestTexts.Achievement(type)) { Grow = 1, IsBold = true }, detail] },
            bar,
        ];
    }

    /// <summary>Shows a part of the gain, from 0 to 1.</summary>
    public void Show(float part, bool isOver)
    {
        var count = float.Lerp(before, after, part);
        bar.Fill = count / max;
        detail.Text =
            isOver && after == max ? QuestTexts.AchievementComplete : $"{(Text)CommonTexts.Level} {level}  ·  {count:n0} / {max:n0}";
    }
}
