namespace GreyBastion.Ui;

/// <summary>The open pages. While there are any they own the input, and they pause the mission if one of them asks for it.</summary>
public static class PageStack
{
    private static readonly WorldLocal<State> state = new(static () => new State());

    /// <summary>The fight below the pages.</summary>
    public static IFight? Fight
    {
        get => state.Value.Fight;
        set => state.Value.Fight = value;
    }

    /// <summary>The open pages, from the lowest to the topmost.</summary>
    public static IReadOnlyList<Page> Pages => state.Value.Pages;

    /// <summary>The topmost page that is shown; null when there is none.</summary>
    public static Page? Top => state.Value.Pages.FindLast(IsShown);

    /// <summary>Whether notices would cover a page that has no room for them. A page that hides it, such as the bag, has room again.</summary>
    public static bool HidesNotices =>
        state.Value.Pages.FindLast(static page => page.HidesNotices || page.HidesLowerPages && IsShown(page)) is { HidesNotices: true };

    /// <summary>Whether a page with a title bar and the player's purse covers the game.</summary>
    public static bool HasTitleBar => TitlePage != null;

    /// <summary>The topmost page with a title bar; null when there is none.</summary>
    internal static FullPage? TitlePage => (FullPage?)state.Value.Pages.FindLast(static page => page is FullPage && IsShown(page));

    /// <summary>Whether the input belongs to a page. That includes the tick of closing, so that the closing key starts no attack.</summary>
    public static bool OwnsInput => Top != null || HasJustClosed;

    /// <summary>Whether a page closed in this tick.</summary>
    public static bool HasJustClosed => state.Value.LastClosedAt == Clock.Ticks;

    /// <summary>Opens a page by its template path. A missing template is an error.</summary>
    public static void Open(string template)
    {
        if (SceneObject.Create(template) == null)
            Debug.LogError($"There is no page {template}");
    }

    /// <summary>Pauses all tweens below the pages. Pages, toasts and overlays keep moving.</summary>
    public static void PauseTweensBelow() => World.Current.Tweens.PauseAll(static owner => owner is Element { Root.Tier: > Tier.Hud });

    /// <summary>
    /// Brings the battle's pause and the HUD's input in line with the pages that are shown. A fight calls it when it begins, as a page may
    /// have come along from home.
    /// </summary>
    public static void Sync()
    {
        var current = state.Value;
        var wantsPause = current.Pages.Exists(static page => IsShown(page) && page.PausesBattle);
        if (wantsPause && Fight?.TryPause() == true)
            current.HasPaused = true;
        else if (!wantsPause && current.HasPaused)
        {
            current.HasPaused = false;
            Fight?.Resume();
        }
        Fight?.YieldToPages(Top != null);
    }

    /// <summary>The open page of exactly this type, the topmost of several; null when there is none.</summary>
    internal static Page? Find(Type type)
    {
        var pages = state.Value.Pages;
        for (var i = pages.Count - 1; i >= 0; i--)
            if (pages[i].IsOpen && pages[i].GetType() == type)
                return pages[i];
        return null;
    }

    /// <summary>Whether the player can't see an open page, because another one hides it.</summary>
    internal static bool IsHidden(Page page) =>
        !IsShown(page)
        || state.Value.Pages.SkipWhile(other => other != page).Skip(1).Any(static above => above.HidesLowerPages && IsShown(above));

    /// <summary>Puts a page in front of all others of its tier, including those that are still fading out.</summary>
    internal static void Push(Page page)
    {
        // The order between two pages is left free for the list of a drop-down.
        foreach (var other in World.Current.Interface.Pages.ToArray())
            if (other is Page && other != page && other.Tier == page.Tier)
                page.Order = Math.Max(page.Order, other.Order + 2);
        var pages = state.Value.Pages;
        pages.Insert(pages.FindLastIndex(other => other.Tier <= page.Tier) + 1, page);
        Sync();
    }

    /// <summary>Takes a page off; false when it wasn't there.</summary>
    internal static bool Remove(Page page)
    {
        if (!state.Value.Pages.Remove(page))
            return false;
        state.Value.LastClosedAt = Clock.Ticks;
        Sync();
        return true;
    }

    private static bool IsShown(Page page) => page.IsOpen && page.IsActiveInWorld;

    private sealed class State
    {
        public IFight? Fight { get; set; }

        public List<Page> Pages { get; } = [];

        public bool HasPaused { get; set; }

        public long LastClosedAt { get; set; } = -1;
    }
}
