/*
 * Shows three pages of explanation in one clipped area, with a button that slides to the next page
 * and closes the dialog on the last. The shown index and each page's IsActive must agree: one page
 * is active, or two during a slide.
 */
using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>Explains the quest log in a few pages that slide by.</summary>
public sealed class UIMasterQuest_Tutorial : DialogPage
{
    private const float SlideTime = 0.4f,
        SlideDistance = 200;

    private readonly EmptyText[] pages =
    [
        new(QuestTexts.TutorialSteps, Icons.Book),
        new(QuestTexts.TutorialTracking, Icons.Waypoint) { IsActive = false },
        new(QuestTexts.TutorialRewards, Icons.Gift) { IsActive = false },
    ];

    private readonly TextButton next;
    private int shown;

    /// <summary>The first page.</summary>
    public UIMasterQuest_Tutorial()
        : base(QuestTexts.QuestLog)
    {
        Content =
        [
            new Group
            {
                Height = 140,
                Clips = true,
                Children = [.. pages],
            },
        ];
        Buttons = [next = new TextButton(QuestTexts.Next) { IsMain = true, Clicked = OnClickNext }];
    }

    private void OnClickNext()
    {
        // On the last page the button closes the dialog, so the index below cannot run past the
        // array.
        if (shown == pages.Length - 1)
        {
            Close();
            return;
        }
        // Evaluated from left to right: the leaving page is read before the index goes up.
        var (leaving, entering) = (pages[shown], pages[++shown]);
        next.Text = shown == pages.Length - 1 ? CommonTexts.Confirm : QuestTexts.Next;
        (entering.Opacity, entering.IsActive) = (0, true);
        // The old page moves left as the new one comes in from the right. It is switched off after
        // the slide, since it must stay visible until then.
        Tween
            .Value(
                this,
                0,
                1,
                SlideTime,
                part =>
                {
                    (leaving.Opacity, leaving.Offset) = (1 - part, new(-SlideDistance * part, 0));
                    (entering.Opacity, entering.Offset) = (part, new(SlideDistance * (1 - part), 0));
                }
            )
            .Then(() => leaving.IsActive = false);
    }
}
