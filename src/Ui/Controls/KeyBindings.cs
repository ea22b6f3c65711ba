using System.Collections.Immutable;
using static GreyBastion.Ui.PlayerAction;

namespace GreyBastion.Ui;

/// <summary>Which keys and mouse buttons do what. Every action has room for two.</summary>
public sealed class KeyBindings
{
    /// <summary>How many keys an action can have.</summary>
    public const int PerAction = 2;

    private const string StoreKey = "KeyBindings";

    private static readonly (PlayerAction Action, Key First, Key Second)[] defaults =
    [
        (Forward, Key.W, Key.None),
        (Backward, Key.S, Key.None),
        (StepLeft, Key.A, Key.None),
        (StepRight, Key.D, Key.None),
        (Attack, Key.MouseLeft, Key.J),
        (Strong, Key.MouseRight, Key.K),
        (Roll, Key.Space, Key.None),
        (Sprint, Key.LeftShift, Key.None),
        (Counter, Key.F, Key.None),
        (Potion, Key.C, Key.None),
        (Skill, Key.Q, Key.None),
        (Reload, Key.R, Key.None),
        (Use, Key.E, Key.None),
        (PlayerAction.Lock, Key.Tab, Key.MouseMiddle),
        (NextTarget, Key.X, Key.None),
        (CombatSkill, Key.G, Key.None),
        (NextSkill, Key.T, Key.None),
        (FirstSkill, Key.D4, Key.None),
        (SecondSkill, Key.D5, Key.None),
        (ThirdSkill, Key.D6, Key.None),
        (Emote, Key.B, Key.None),
        (FirstWeapon, Key.D1, Key.None),
        (SecondWeapon, Key.D2, Key.None),
        (ThirdWeapon, Key.D3, Key.None),
        (Bag, Key.I, Key.None),
        (Pages, Key.M, Key.None),
        (FollowHint, Key.H, Key.None),
        (FreePointer, Key.LeftAlt, Key.None),
    ];

    /// <summary>The game can't be played without these.</summary>
    private static readonly PlayerAction[] essentials =
    [
        Forward,
        Backward,
        StepLeft,
        StepRight,
        Attack,
        Strong,
        Roll,
        Use,
        Potion,
        CombatSkill,
    ];

    // Hints ask for their labels every tick.
    private static readonly Dictionary<Key, string> labels = Enum.GetValues<Key>().Distinct().ToDictionary(static key => key, MakeLabel);

    private static readonly WorldLocal<Holder> current = new(static () => new Holder { Bindings = Load() });

    private readonly Dictionary<PlayerAction, Key[]> keys = defaults.ToDictionary(
        static row => row.Action,
        static row => new[] { row.First, row.Second }
    );

    /// <summary>The bindings in use.</summary>
    public static KeyBindings Current => current.Value.Bindings;

    /// <summary>All actions that can be bound.</summary>
    public static ImmutableArray<PlayerAction> Actions { get; } = [.. defaults.Select(static row => row.Action)];

    /// <summary>The movement that the held keys ask for: right and forward positive.</summary>
    public Vector2 Direction => new(Of(StepRight) - Of(StepLeft), Of(Forward) - Of(Backward));

    /// <summary>The first essential action without a key of its own; null when there is none.</summary>
    public PlayerAction? Unreachable =>
        essentials
            .Where(action => !Array.Exists(keys[action], key => ActionsOn(key).Count == 1))
            .Select(static action => (PlayerAction?)action)
            .FirstOrDefault();

    /// <summary>The first key that does several things; none if every key does one.</summary>
    public Key Shared => keys.Values.SelectMany(static own => own).FirstOrDefault(key => ActionsOn(key).Count > 1);

    /// <summary>The stored bindings. What is missing there or can't be read has its default.</summary>
    public static KeyBindings Load()
    {
        var bindings = new KeyBindings();
        foreach (var entry in World.Current.Preferences.GetText(StoreKey).Split(' '))
            if (
                entry.Split('=') is [var name, var stored]
                && Enum.TryParse<PlayerAction>(name, out var action)
                && bindings.keys.ContainsKey(action)
                && stored.Split(',') is { Length: PerAction } names
                && names.All(static key => Enum.TryParse<Key>(key, out var parsed) && (parsed == Key.None || CanBind(parsed)))
            )
                bindings.keys[action] = [.. names.Select(Enum.Parse<Key>)];
        return bindings.Unreachable == null ? bindings : new();
    }

    /// <summary>Whether a key can be bound. The others open the menu, press buttons, clear a binding or control the window.</summary>
    public static bool CanBind(Key key) =>
        Enum.IsDefined(key)
        && key
            is not (
                Key.None
                or Key.Escape
                or Key.Enter
                or Key.KeypadEnter
                or Key.Delete
                or Key.PrintScreen
                or Key.LeftSuper
                or Key.RightSuper
                or (>= Key.F8 and <= Key.F12)
            );

    /// <summary>What the player calls a key; empty for none.</summary>
    public static string LabelOf(Key key) => World.Current.Input.Letters.GetValueOrDefault(key) ?? labels[key];

    /// <summary>An action's key; <see cref="Key.None"/> for none.</summary>
    public Key KeyOf(PlayerAction action, int slot) => keys[action][slot];

    /// <summary>The label of an action's first key; empty for none.</summary>
    public string LabelOf(PlayerAction action) =>
        action switch
        {
            Menu => LabelOf(Key.Escape),
            Continue => LabelOf(Key.Enter),
            _ => LabelOf(Array.Find(keys[action], static key => key != Key.None)),
        };

    /// <summary>Gives an action a key, or none.</summary>
    public void Bind(PlayerAction action, int slot, Key key)
    {
        if (keys[action][1 - slot] == key)
            keys[action][1 - slot] = Key.None;
        keys[action][slot] = key;
    }

    /// <summary>What a key does.</summary>
    public IReadOnlyList<PlayerAction> ActionsOn(Key key) =>
        key == Key.None ? [] : [.. Actions.Where(action => keys[action].Contains(key))];

    /// <summary>Whether both bind the same keys.</summary>
    public bool IsSame(KeyBindings other) => Actions.All(action => keys[action].SequenceEqual(other.keys[action]));

    /// <summary>Stores these bindings and puts a copy of them into use.</summary>
    public void Save()
    {
        var store = World.Current.Preferences;
        store.Set(StoreKey, string.Join(' ', keys.Select(static entry => $"{entry.Key}={string.Join(',', entry.Value)}")));
        store.Flush();
        current.Value.Bindings = Load();
    }

    /// <summary>Whether an action's key is held.</summary>
    public bool IsDown(PlayerAction action) => Array.Exists(keys[action], static key => Counts(key) && World.Current.Input.IsDown(key));

    /// <summary>Whether an action's key went down in this tick.</summary>
    public bool WasPressed(PlayerAction action) =>
        Array.Exists(keys[action], static key => Counts(key) && World.Current.Input.WasPressed(key));

    /// <summary>Whether an action's key was let go in this tick.</summary>
    public bool WasReleased(PlayerAction action) =>
        Array.Exists(keys[action], static key => Counts(key) && World.Current.Input.WasReleased(key));

    /// <summary>While the pointer is free, the mouse presses what is on the screen. On a page, arrow keys move the focus.</summary>
    private static bool Counts(Key key) =>
        key is Key.Left or Key.Right or Key.Up or Key.Down
            ? PageStack.Top == null
            : key < Key.MouseLeft || World.Current.Input.IsPointerCaptured;

    private static string MakeLabel(Key key) =>
        key switch
        {
            Key.None => "",
            Key.Space => "Space",
            Key.Escape => "Esc",
            Key.BesideShift => "<",
            Key.Up => "↑",
            Key.Down => "↓",
            Key.Left => "←",
            Key.Right => "→",
            Key.LeftShift => "Shift",
            Key.LeftControl => "Ctrl",
            Key.LeftAlt => "Alt",
            Key.RightShift => "R Shift",
            Key.RightControl => "R Ctrl",
            Key.RightAlt => "R Alt",
            Key.MouseLeft => "LMB",
            Key.MouseRight => "RMB",
            Key.MouseMiddle => "MMB",
            Key.MouseBack => "Mouse 4",
            Key.MouseForward => "Mouse 5",
            >= Key.Keypad0 and <= Key.Keypad9 => $"Num {key - Key.Keypad0}",
            < Key.Escape => $"{(char)key}",
            _ => $"{key}",
        };

    private int Of(PlayerAction action) => IsDown(action) ? 1 : 0;

    private sealed class Holder
    {
        public required KeyBindings Bindings { get; set; }
    }
}
