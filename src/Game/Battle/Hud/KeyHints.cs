namespace GreyBastion.Game;

/// <summary>The keys that a new player needs. Each hint goes once its key was used a few times.</summary>
public sealed class KeyHints : Row
{
    private const int Enough = 3;

    private readonly Dictionary<PlayerAction, (Element Hint, Label Key, int Used)> hints = [];

    public KeyHints() : base(18, Align.Centre, Align.Centre)
    {
        BlocksTouches = false;
        foreach (var (action, words) in new[]
        {
            (PlayerAction.Attack, "Strike"), (PlayerAction.Strong, "Strike hard"), (PlayerAction.Roll, "Roll"), (PlayerAction.Sprint, "Sprint"),
            (PlayerAction.Counter, "Turn a blow back"), (PlayerAction.Potion, "Drink"), (PlayerAction.Lock, "Lock on"),
        })
        {
            var key = new Label("", Style.Small) { IsBold = true, Wraps = false, Align = Align.Centre };
            var hint = new Row(6, across: Align.Centre)
            {
                Children = [new Panel { Padding = new(7, 2), Corner = 5, Layout = Layout.Row(), Children = [key] }, new Label(words, Style.Small) { Colour = Style.Ink, Outline = 1.5f, Wraps = false }],
            };
            Add(hint);
            hints.Add(action, (hint, key, 0));
        }
    }

    /// <summary>An action was used.</summary>
    public void Used(PlayerAction action)
    {
        if (!hints.TryGetValue(action, out var known) || known.Used >= Enough)
            return;
        hints[action] = known with { Used = known.Used + 1 };
        if (known.Used + 1 == Enough)
            Tween.To(known.Hint, () => known.Hint.Opacity, 0, 0.6f, opacity => known.Hint.Opacity = opacity).Then(() => known.Hint.IsActive = false);
    }

    /// <summary>Names the keys of the device that the player holds.</summary>
    public void Label(Func<PlayerAction, string> name)
    {
        foreach (var (action, (_, key, _)) in hints)
            key.Text = name(action);
    }
}
