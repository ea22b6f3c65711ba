/*
 * Collects achievement notices and shows them as a headline while the player is at home. AddNotice
 * stores a function that makes the notice and, for the first one waiting, queues a headline; later
 * ones join it until it is shown. Show then takes up to four, queues another headline for the
 * rest, and starts the animation. Step runs it from age: first the progress, then the level-up.
 */
using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>Shows at home how achievements went on: those that came together share one strip, which counts up.</summary>
public sealed class UIAchievementNoticeManager : NoticeLayer
{
    private const float Fade = 0.5f,
        ProgressLength = 3,
        LevelUpLength = 2;
    private const int MostInStrip = 4;

    private static readonly Singleton<UIAchievementNoticeManager> singleton = new();

    /// <summary>
    /// While this list holds anything, one headline is waiting for it. Show keeps that rule by
    /// removing what it takes and announcing again if some remain: six notices make a strip of four
    /// and then one of two.
    /// </summary>
    private readonly List<Func<AchievementNotice>> notices = [];
    private readonly Column rows = new(10) { Grow = 1 };
    private readonly Panel strip;
    private float age;

    private UIAchievementNoticeManager() =>
        strip = Add(
            new Panel
            {
                Width = 460,
                Padding = 14,
                IsActive = false,
                Layout = Layout.Row(14, across: Align.Centre),
                Children = [new Image(Icons.Trophy, Style.Price, 36), rows],
            }
        );

    /// <summary>The layer, created on first use.</summary>
    public static UIAchievementNoticeManager instance => singleton.Value ??= World.Current.Add(new UIAchievementNoticeManager());

    /// <summary>Queues the notice of a filled level, once the player knows achievements.</summary>
    public static void Announce(AchievementType type, int before)
    {
        // The level has just been filled, so the required value serves as both current and maximum
        // progress.
        if (OpenNewFunction.HasPassedThisFunction(NewFunctionType.Archievement))
            instance.AddNotice(type, Achievements.LevelOf(type), before, Achievements.Required(type), Achievements.Required(type));
    }

    /// <summary>Queues a notice.</summary>
    public void AddNotice(AchievementType type, int level, int preProgress, int currentProgress, int maxProgress)
    {
        notices.Add(() => new(type, level, preProgress, currentProgress, maxProgress));
        if (notices.Count == 1)
            Announce();
    }

    /// <inheritdoc/>
    protected override bool Step()
    {
        // Remembers the side of 3.5 seconds before age moves on, so the effect plays in the one
        // step that crosses it.
        var wasBeforeEffect = age < ProgressLength + Fade;
        age += Clock.Delta;
        if (wasBeforeEffect && age >= ProgressLength + Fade)
            BattleManager.instance?.player?.bodyNode?.PlaySuccessEffect();
        var isLevelUp = age > ProgressLength;
        var (time, length) = isLevelUp ? (age - ProgressLength, LevelUpLength) : (age, ProgressLength);
        // Both phases fade in and out over half a second. At age 2.75, 0.25 seconds remain and the
        // value before easing is 0.5; at age 3 the strip is invisible, which hides the switch to
        // the level-up.
        strip.Opacity = Ease.OutQuad(Math.Clamp(MathF.Min(time, length - time) / Fade, 0, 1));
        // Progress counts up from 0.5 to 1.5 seconds, after the strip has faded in.
        foreach (var notice in rows.Children.OfType<AchievementNotice>())
            notice.Show(Math.Clamp(age - Fade, 0, 1), isLevelUp);
        return strip.IsActive;
    }

    /// <summary>Shows what has come together by then, in one strip.</summary>
    private void Announce()
    {
        Func<AchievementNotice>[]? shown = null;
        Headlines.Say(new(Show, () => strip.IsActive = false, ProgressLength + LevelUpLength) { When = static () => MapManager.IsAtHome });

        void Show()
        {
            // Notices are taken on the first run only. If the headline is shown again, the same
            // ones are made anew and no others are removed from the queue.
            if (shown == null)
            {
                shown = [.. notices.Take(MostInStrip)];
                notices.RemoveRange(0, shown.Length);
                if (notices.Count > 0)
                    Announce();
            }
            rows.SetChildren(shown.Select(static make => make()));
            age = 0;
            strip.Opacity = 0;
            strip.IsActive = true;
            strip.Top = ScreenPlaces.Headline;
            Animate();
        }
    }
}
