using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The moves that a new player needs, with their keys. Each goes once he has used it a few times, and doesn't come back.</summary>
public sealed class KeyHints : Column
{
    private const int Enough = 3;
    private const string Kept = "Learnt_";

    private readonly List<(PlayerAction Action, Row Hint, KeySign Key)> hints = [];

    public KeyHints() : base(7, across: Align.Start)
    {
        BlocksTouches = false;
        foreach (var (action, words) in new[]
        {
            (PlayerAction.Attack, HudWords.Strike), (PlayerAction.Strong, HudWords.StrikeHard), (PlayerAction.Roll, HudWords.Roll),
            (PlayerAction.Counter, HudWords.Counter), (PlayerAction.Sprint, HudWords.Sprint), (PlayerAction.Lock, HudWords.LockOn),
        })
        {
            if (World.Current.Preferences.GetInt(Kept + action) >= Enough)
                continue;
            var key = new KeySign();
            hints.Add((action, Add(new Row(8, across: Align.Centre) { Children = [key, new Label(words, Style.Small) { Outline = 1.5f, Wraps = false }] }), key));
        }
    }

    /// <summary>An action was used.</summary>
    public void Used(PlayerAction action)
    {
        for (var place = hints.Count - 1; place >= 0; place--)
            if (hints[place].Action == action)
                Count(action, place);
    }

    private void Count(PlayerAction action, int place)
    {
        var settings = World.Current.Preferences;
        var times = settings.GetInt(Kept + action) + 1;
        settings.Set(Kept + action, times);
        if (times < Enough)
            return;
        var hint = hints[place].Hint;
        hints.RemoveAt(place);
        Tween.Value(hint, 1, 0, 0.6f, opacity => hint.Opacity = opacity).Then(hint.Destroy);
    }

    /// <summary>Names the keys of the device that the player holds; under thumbs there are none.</summary>
    public void Show(bool isTouched)
    {
        IsShown = !isTouched;
        foreach (var (action, _, key) in hints)
            (key.Sign, key.IsOnPad) = (PlayerControls.NameOf(action), World.Current.Input.UsesPad);
    }
}
