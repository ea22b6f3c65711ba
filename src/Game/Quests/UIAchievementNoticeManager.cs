using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>Shows achievement progress over the game, one notice at a time: a strip that counts up, and another when a level is filled.</summary>
public sealed class UIAchievementNoticeManager : NoticeLayer
{
    private const float Fade = 0.5f,
        ProgressLength = 3,
        LevelUpLength = 2;

    private static readonly Singleton<UIAchievementNoticeManager> singleton = new();

    private readonly Queue<(AchievementType Type, int Level, int Before, int After, int Max)> notices = [];
    private readonly Heading title = new(default, Style.Body);
    private readonly Note detail = new();
    private readonly Bar bar = new() { Colour = Style.Price, TrailColour = Colour.Clear };
    private readonly Panel strip;
    private float age;

    private UIAchievementNoticeManager() =>
        strip = Add(
            new Panel
            {
                Top = 90,
                Width = 380,
                Padding = 14,
                Opacity = 0,
                Layout = Layout.Row(14, across: Align.Centre),
                Children = [new Image(Icons.Trophy, Style.Price, 36), new Column(4) { Grow = 1, Children = [title, detail, bar] }],
            }
        );

    /// <summary>The layer, created on first use.</summary>
    public static UIAchievementNoticeManager instance => singleton.Value ??= World.Current.Add(new UIAchievementNoticeManager());

    /// <summary>Queues the notice of a filled level, once the player knows achievements.</summary>
    public static void Announce(AchievementType type, int before)
    {
        if (OpenNewFunction.HasPassedThisFunction(NewFunctionType.Archievement))
            instance.AddNotice(type, Achievements.LevelOf(type), before, Achievements.Required(type), Achievements.Required(type));
    }

    /// <summary>Queues a notice.</summary>
    public void AddNotice(AchievementType type, int level, int preProgress, int currentProgress, int maxProgress)
    {
        notices.Enqueue((type, level, preProgress, currentProgress, maxProgress));
        Animate();
    }

    /// <summary>A notice waits until the player is home, nothing covers it, and no quest is celebrated in its place.</summary>
    protected override bool Step()
    {
        IsShown = MapManager.IsAtHome && InterfaceManager.IsMiddleFree && !UIQuestResultHandler.IsCelebrating;
        if (!IsShown)
            return notices.Count > 0;
        if (!(strip.IsActive = notices.TryPeek(out var notice)))
            return false;
        var wasBeforeEffect = age < ProgressLength + Fade;
        age += Clock.Delta;
        if (wasBeforeEffect && age >= ProgressLength + Fade)
            BattleManager.instance?.player?.bodyNode?.PlaySuccessEffect();
        var isLevelUp = age > ProgressLength;
        var (time, length) = isLevelUp ? (age - ProgressLength, LevelUpLength) : (age, ProgressLength);
        var count = float.Lerp(notice.Before, notice.After, Math.Clamp(age - Fade, 0, 1));
        title.Text = QuestTexts.Achievement(notice.Type);
        detail.Text = isLevelUp ? QuestTexts.AchievementComplete : $"{(Text)CommonTexts.Level} {notice.Level}  ·  {count:0} / {notice.Max}";
        (bar.Fill, strip.Opacity) = (count / notice.Max, Ease.OutQuad(Math.Clamp(MathF.Min(time, length - time) / Fade, 0, 1)));
        if (age >= ProgressLength + (notice.After == notice.Max ? LevelUpLength : 0))
        {
            notices.Dequeue();
            age = 0;
        }
        return true;
    }
}
