namespace GreyBastion.Game;

/// <summary>
/// Leads through a few presses, with an arrow at one button after the other. It ends with the last one, when the player closes an arrow,
/// or when a button isn't there.
/// </summary>
internal static class ArrowLesson
{
    /// <summary>The time in which a page opens or changes after a press.</summary>
    private const float Pause = 0.5f;

    /// <summary>What was taught in this run: a lesson that was closed must not come back at every opening of a page.</summary>
    private static readonly PlayerLocal<HashSet<Type>> given = new(static () => []);

    /// <summary>Gives a handler's lesson, unless it was given before in this run. One that can't begin now comes another time.</summary>
    public static void Start<T>(params LessonStep[] steps)
    {
        if (!given.Value.Contains(typeof(T)))
            Tween.Delay(BattleManager.instance!.Owner, Pause, Begin);

        void Begin()
        {
            if (TryNext(steps))
                given.Value.Add(typeof(T));
        }
    }

    /// <summary>The topmost page's last button with a text.</summary>
    public static Button? Labelled(int text) =>
        OnTop<Button>().LastOrDefault(button => button.VisibleElements().OfType<Label>().Any(label => label.Text == text));

    /// <summary>The topmost page's cell of an item; null for one that is scrolled out of view.</summary>
    public static Button? CellOf(Func<GameItem, bool> isMeant) =>
        OnTop<UICardUpgrade>().FirstOrDefault(cell => cell.cacheItem is { } item && isMeant(item));

    private static IEnumerable<T> OnTop<T>() => PageStack.Top?.VisibleElements().OfType<T>() ?? [];

    private static bool TryNext(ReadOnlyMemory<LessonStep> steps)
    {
        if (
            steps.IsEmpty
            || TutorialArrow2DPrefab.IsShown
            || steps.Span[0] is var step && step.Target() is not { IsInteractable: true } target
        )
            return false;
        // The focus scrolls it into view.
        World.Current.Interface.Focus(target);
        World.Current.Interface.Focus(null);
        TutorialArrow2DPrefab.CreateTutorialArrow(
            step.Arrow,
            target,
            (Text)step.Text,
            () =>
            {
                target.Click();
                Tween.Delay(BattleManager.instance!.Owner, Pause, () => TryNext(steps[1..]));
            },
            TutorialButton.Hole
        );
        step.Shown?.Invoke();
        return true;
    }
}
