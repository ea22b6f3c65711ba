using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>
/// All pages of the running game, with or without a window. Sizes are in canvas units: 1334 × 750 fill a screen of that
/// shape, and wider or taller ones have more room at the sides or above and below.
/// </summary>
public sealed partial class Interface
{
    /// <summary>The canvas that pages are designed on.</summary>
    public const float ReferenceWidth = 1334,
        ReferenceHeight = 750;

    /// <summary>Seconds that a person needs to see that something has changed. Earlier presses were meant for what was there before.</summary>
    public const float ReactionTime = 0.3f;

    private readonly List<Element> pages = [];
    private readonly List<Element> animated = [];
    private bool isLayingOut;
    private Painter? reader;

    /// <summary>The canvas' size in its own units.</summary>
    public Vector2 Size { get; private set; } = new(ReferenceWidth, ReferenceHeight);

    /// <summary>Pixels in a canvas unit.</summary>
    public float Scale { get; private set; } = 1;

    /// <summary>The screen's unsafe margins in pixels, such as rounded corners and notches.</summary>
    public Edges SafeMargins
    {
        get;
        set
        {
            field = value;
            RelayoutAll();
        }
    }

    /// <summary>Looks up a text id in the player's language.</summary>
    public Func<int, string> TextOf { get; set; } = static id => $"<Er:{id}>";

    /// <summary>Plays a sound of <see cref="Style"/> by its name.</summary>
    public Action<string>? PlaySound { get; set; }

    /// <summary>Shows a short message, such as the reason why a button is disabled.</summary>
    public Action<Text>? ShowMessage { get; set; }

    /// <summary>Lets a player without a keyboard in hand write into a text field.</summary>
    public Action<TextField>? WriteOnScreen { get; set; }

    /// <summary>The pages that are open, from the lowest to the topmost.</summary>
    public IReadOnlyList<Element> Pages => pages;

    internal bool IsStale { get; set; }

    /// <summary>Everything that the player sees, from the lowest page to the topmost.</summary>
    public IEnumerable<Element> VisibleElements()
    {
        UpdateLayout();
        return pages.Where((_, index) => Visibility(index) > 0.01f).SelectMany(static page => page.VisibleElements());
    }

    /// <summary>Every line of text that the player sees, measured on the screen, also where no label wrote it.</summary>
    public IReadOnlyList<WrittenText> WrittenTexts()
    {
        var world = World.Current;
        return (reader ??= new()).ReadTexts(this, Camera.Main is { } eye ? new(world.Stage, eye, 1, Clock.Now) : default);
    }

    /// <summary>How much of the page at an index shows through the pages above it that hide lower ones.</summary>
    internal float Visibility(int index)
    {
        var visibility = 1f;
        for (var i = index + 1; i < pages.Count; i++)
            if (pages[i] is { HidesLowerPages: true, IsShown: true, IsDestroyed: false } cover)
                visibility *= 1 - cover.Opacity;
        return visibility;
    }

    /// <summary>Fits all pages to a screen size in pixels.</summary>
    public void Resize(int width, int height)
    {
        if (width <= 0 || height <= 0)
            return;
        var scale = MathF.Min(width / ReferenceWidth, height / ReferenceHeight);
        var size = new Vector2(width, height) / scale;
        if (scale == Scale && size == Size)
            return;
        (Scale, Size) = (scale, size);
        RelayoutAll();
    }

    /// <summary>A point of the screen, in pixels from its top left, on the canvas, from its top left.</summary>
    public Vector2 FromScreen(Vector2 pixels) => pixels / Scale;

    /// <summary>A point of the canvas on the screen.</summary>
    public Vector2 ToScreen(Vector2 canvas) => canvas * Scale;

    /// <summary>Makes all labels look up their texts again, for example after a language change.</summary>
    public void RefreshTexts()
    {
        foreach (var root in World.Current.Roots)
            RefreshTexts(root);
    }

    internal void Open(Element page)
    {
        pages.Add(page);
        IsStale = true;
        Sort();
    }

    internal void Close(Element page) => pages.Remove(page);

    /// <summary>Fades pages that were shown or hidden in this tick or shortly before.</summary>
    internal void Fade()
    {
        foreach (var page in pages)
            page.Fade();
    }

    internal void Animate(Element element) => animated.Add(element);

    /// <summary>Sorts the pages by layer and order; the sort is stable.</summary>
    internal void Sort()
    {
        for (var i = 1; i < pages.Count; i++)
        for (var j = i; j > 0 && Rank(pages[j - 1]) > Rank(pages[j]); j--)
            (pages[j - 1], pages[j]) = (pages[j], pages[j - 1]);

        static long Rank(Element page) => ((long)page.Tier << 32) + page.Order;
    }

    internal void UpdateLayout()
    {
        // A list fills its rows while it is laid out; what that changes is laid out in the next round.
        if (isLayingOut)
            return;
        isLayingOut = true;
        try
        {
            for (var round = 0; IsStale && round < 8; round++)
            {
                IsStale = false;
                for (var i = 0; i < pages.Count; i++)
                    pages[i].PlaceAnchored(Size);
            }
        }
        finally
        {
            isLayingOut = false;
        }
    }

    internal void Step()
    {
        ReadPointers();
        ReadKeys();
        UpdateTooltip();
        for (var i = animated.Count - 1; i >= 0; i--)
        {
            var element = animated[i];
            if (element is { IsDestroyed: false, IsActiveInWorld: true } && Step(element))
                continue;
            element.IsAnimated = false;
            animated.RemoveAt(i);
        }
    }

    /// <summary>Steps an element; one that fails isn't stepped again until it asks for it.</summary>
    private static bool Step(Element element)
    {
        try
        {
            return element.Step();
        }
        catch (Exception error)
        {
            Debug.LogException(element.Path, error);
            return false;
        }
    }

    private static void RefreshTexts(SceneObject from)
    {
        (from as Label)?.Refresh();
        foreach (var child in from.ChildList)
            RefreshTexts(child);
    }

    /// <summary>Lays out everything anew, also what keeps its size, such as a safe area within a page.</summary>
    private void RelayoutAll()
    {
        IsStale = true;
        foreach (var root in World.Current.Roots)
            Relayout(root);
    }

    private static void Relayout(SceneObject from)
    {
        (from as Element)?.Relayout();
        foreach (var child in from.ChildList)
            Relayout(child);
    }
}
