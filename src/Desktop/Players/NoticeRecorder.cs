namespace GreyBastion.Desktop;

/// <summary>Looks at all messages and labels of the HUD ten times a second, and records which lie on each other and which appear.</summary>
public sealed class NoticeRecorder : Behaviour
{
    private const int Interval = Clock.Rate / 10;

    // Of two that fade into each other, only one counts.
    private const float Readable = 0.5f,
        Tolerance = 2;

    private readonly List<Notice> notices = [];
    private readonly Dictionary<(Element, string), string> shown = [];

    /// <summary>A recorder that also watches while a page pauses the game.</summary>
    public NoticeRecorder() => IgnoresPause = true;

    /// <summary>Whether the player uses touch, whatever the bot holds.</summary>
    public bool HoldsTouch { get; init; }

    /// <summary>The seconds for which two kinds lay on each other, with an example.</summary>
    public Dictionary<(string, string), (float Seconds, string Example)> Overlaps { get; } = [];

    /// <summary>How often each kind appeared.</summary>
    public Dictionary<string, int> Said { get; } = [];

    /// <summary>The seconds that were watched.</summary>
    public float Watched { get; private set; }

    /// <inheritdoc/>
    protected override void OnLate()
    {
        // A finger that was never put down presses nothing, and comes after all that the bot has pressed.
        if (HoldsTouch)
            World.Current.Input.TouchMove(int.MaxValue, default);
        if (Clock.Ticks % Interval != 0 || MapManager.onLoading)
            return;
        Watched += Interval * Clock.Delta;
        notices.Clear();
        foreach (var element in World.Current.Interface.VisibleElements())
            if (element is Label { Shown.Length: > 0 } label && !IsOnPage(label) && OpacityOf(label) > Readable)
                notices.Add(new(label));
        CountNew();
        for (var i = 0; i < notices.Count; i++)
        for (var j = 0; j < i; j++)
            if (notices[i].Block != notices[j].Block && Overlap(notices[i].Box, notices[j].Box))
                Count(notices[j], notices[i]);
    }

    private void CountNew()
    {
        // Letters only: a message that counts up is still the same.
        var now = notices
            .GroupBy(static notice => notice.Block)
            .ToDictionary(
                static block => (block.Key, string.Concat(block.SelectMany(static notice => notice.Text.Where(char.IsLetter)))),
                static block => block.First().Kind
            );
        foreach (var (block, kind) in now)
            if (!shown.ContainsKey(block))
                Said[kind] = Said.GetValueOrDefault(kind) + 1;
        shown.Clear();
        foreach (var (block, kind) in now)
            shown[block] = kind;
    }

    private void Count(Notice below, Notice above)
    {
        var pair = string.CompareOrdinal(below.Kind, above.Kind) < 0 ? (below.Kind, above.Kind) : (above.Kind, below.Kind);
        var (seconds, example) = Overlaps.GetValueOrDefault(pair, (0, $"\"{above.Text}\" on \"{below.Text}\" at {Clock.Now:0} s"));
        Overlaps[pair] = (seconds + Interval * Clock.Delta, example);
    }

    private static bool IsOnPage(Label label) =>
        label.Root is Page or { Tier: Tier.Cover } || label.Root is NoticeLayer && PageStack.HidesNotices;

    private static float OpacityOf(Element? element) => element == null ? 1 : element.Opacity * OpacityOf(element.Container);

    private static bool Overlap(Box one, Box other) =>
        one.Left + Tolerance < other.Right
        && other.Left + Tolerance < one.Right
        && one.Top + Tolerance < other.Bottom
        && other.Top + Tolerance < one.Bottom;

    /// <summary>A text with the panel that it stands on, and the part of the screen that shows and hides with it.</summary>
    private readonly struct Notice
    {
        public Notice(Label label)
        {
            Element block = label;
            Text = label.Shown;
            Box = label.TextBounds;
            for (; block.Container is { IsRoot: false } and not SafeArea; block = block.Container)
                if (block.Container is Panel { Colour.A: > 0.3f } panel)
                    Box = panel.Bounds;
            Block = block;
            Kind =
                block.Name.Length > 0 ? block.Name
                : IsOurs(label.Root) && label.Root is not NoticeLayer ? label.Root.GetType().Name
                : IsOurs(block) ? block.GetType().Name
                : IsOurs(label.Root) ? label.Root.GetType().Name
                : label.Root.Name.Length > 0 ? $"{label.Root.Name}: {Text}"
                : Text;
        }

        private static bool IsOurs(Element element) => element.GetType().Assembly != typeof(Element).Assembly;

        public Element Block { get; }

        public string Kind { get; }

        public string Text { get; }

        public Box Box { get; }
    }
}
