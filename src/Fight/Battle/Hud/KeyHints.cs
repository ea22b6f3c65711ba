using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Key hints for new players. Each disappears for good once its action was used a few times.</summary>
public sealed class KeyHints : Column
{
    private const int UsesToLearn = 3;

    private readonly List<(PlayerAction Action, Row Hint, KeyCap Key)> hints = [];
    private Label? lockHint;

    private long? player;

    public KeyHints()
        : base(7, across: Align.Start) => BlocksTouches = false;

    /// <summary>An action was used.</summary>
    public void Used(PlayerAction action)
    {
        for (var index = hints.Count - 1; index >= 0; index--)
            if (hints[index].Action == action)
                Count(action, index);
    }

    private void Count(PlayerAction action, int index)
    {
        var settings = World.Current.Preferences;
        var times = settings.GetInt(GivenHints.UsesOf(action)) + 1;
        settings.Set(GivenHints.UsesOf(action), times);
        if (times < UsesToLearn)
            return;
        var hint = hints[index].Hint;
        hints.RemoveAt(index);
        Tween.Value(hint, 1, 0, 0.6f, opacity => hint.Opacity = opacity).Then(hint.Destroy);
    }

    /// <summary>Shows the keys of the current input device. An action without one has no hint.</summary>
    public void Show(bool isHidden)
    {
        if (SaveDataManager.HasProfile && player != SaveDataManager.GetProfile().userGameID)
            Fill();
        IsShown = !isHidden;
        var isLocked = v3rdPersonCamera.instance is { lockCamera: true };
        lockHint?.Text = isLocked ? HudTexts.TurnLockOff : HudTexts.LockOn;
        foreach (var (action, hint, key) in hints)
        {
            key.Show(action);
            // Each mission begins with the lock on. Nobody needs to hear how it is turned off who never asked for it.
            hint.IsActive = key.IsActive && (action != PlayerAction.Lock || !isLocked || IsKnown(action));
        }
    }

    private static bool IsKnown(PlayerAction action) => World.Current.Preferences.GetInt(GivenHints.UsesOf(action)) > 0;

    /// <summary>Adds the hints that the present player still needs.</summary>
    private void Fill()
    {
        player = SaveDataManager.GetProfile().userGameID;
        hints.Clear();
        foreach (
            var (action, words) in new[]
            {
                (PlayerAction.Attack, HudTexts.Attack),
                (PlayerAction.Strong, HudTexts.HeavyAttack),
                (PlayerAction.Roll, HudTexts.Roll),
                (PlayerAction.Counter, HudTexts.Counter),
                (PlayerAction.Sprint, HudTexts.Sprint),
                (PlayerAction.Lock, HudTexts.LockOn),
            }
        )
        {
            if (World.Current.Preferences.GetInt(GivenHints.UsesOf(action)) >= UsesToLearn)
                continue;
            var (key, label) = (
                new KeyCap(),
                new Label(words, Style.Hud)
                {
                    IsBold = true,
                    Outline = 2.2f,
                    Wraps = false,
                }
            );
            if (action == PlayerAction.Lock)
                lockHint = label;
            hints.Add((action, new Row(8, across: Align.Centre) { Children = [key, label] }, key));
        }
        SetChildren([.. hints.Select(static hint => hint.Hint)]);
    }
}
