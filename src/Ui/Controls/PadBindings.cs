using static GreyBastion.Ui.BindFunction;

namespace GreyBastion.Ui;

/// <summary>Which gamepad input does what, and which stick axes are inverted.</summary>
public sealed class PadBindings
{
    private const string SetKey = "Ctrl_Bind_CurrentId",
        TableKey = "Ctrl_Bind_Save_",
        ReverseKey = "Ctrl_Reverse_Save_";

    /// <summary>The game can't be played without these. The button that talks also attacks.</summary>
    private static readonly BindFunction[][] essentials =
    [
        [Bind_Attack, Bind_Communicate],
        [Bind_HeavyAttack],
        [Bind_Dodge],
        [Bind_Health],
        [Bind_CombatSkill],
        [Bind_Left_Analogy_X],
        [Bind_Left_Analogy_Y],
        [Bind_Right_Analogy_X],
    ];

    private static readonly WorldLocal<Holder> current = new(static () => new Holder { Bindings = Load() });

    private readonly Dictionary<BindFunction, PadInput> inputs = [];
    private readonly HashSet<BindFunction> reversed = [];

    /// <summary>The bindings in use.</summary>
    public static PadBindings Current => current.Value.Bindings;

    /// <summary>The functions that take a whole axis, in their stored order.</summary>
    public static IReadOnlyList<BindFunction> Sticks { get; } =
    [Bind_Left_Analogy_X, Bind_Left_Analogy_Y, Bind_Right_Analogy_X, Bind_Right_Analogy_Y];

    /// <summary>The stick that moves the warrior and the pointer.</summary>
    public Vector2 LeftStick => new(Axis(Bind_Left_Analogy_X), Axis(Bind_Left_Analogy_Y));

    /// <summary>The stick that turns the camera.</summary>
    public Vector2 RightStick => new(Axis(Bind_Right_Analogy_X), Axis(Bind_Right_Analogy_Y));

    /// <summary>The first essential function without an input; null when there is none.</summary>
    public BindFunction? Unreachable =>
        Array.Find(essentials, either => Array.TrueForAll(either, function => this[function] == PadInput.None))?[0];

    /// <summary>A function's input. One input may serve several functions.</summary>
    public PadInput this[BindFunction function]
    {
        get => inputs.GetValueOrDefault(function, PadInput.None);
        set => inputs[function] = value;
    }

    /// <summary>The default layout, with the attacks on the face buttons.</summary>
    public static PadBindings Default() =>
        Of(
            (Bind_Communicate, "X"),
            (Bind_HeavyAttack, "Y"),
            (Bind_Dodge, "A"),
            (Bind_Counter, "B"),
            (Bind_Health, "LB"),
            (Bind_RageAttack, "RB"),
            (Bind_Reload, "LT"),
            (Bind_CombatSkill, "RT"),
            (Bind_Sprint, "L3"),
            (Bind_Lock, "R3"),
            (Bind_ChangeTarget, "Back"),
            (Bind_Weapon1, "←"),
            (Bind_Weapon2, "↑"),
            (Bind_Weapon3, "→"),
            (Bind_NextItem, "↓")
        );

    /// <summary>The other layout, with the attacks on the triggers.</summary>
    public static PadBindings OnTriggers() =>
        Of(
            (Bind_Attack, "RT"),
            (Bind_Communicate, "B"),
            (Bind_RageAttack, "LT"),
            (Bind_Dodge, "A"),
            (Bind_CombatSkill, "LB"),
            (Bind_Health, "X"),
            (Bind_Sprint, "RB"),
            (Bind_Lock, "R3"),
            (Bind_Reload, "↑"),
            (Bind_NextItem, "→"),
            (Bind_NextWeapon, "←"),
            (Bind_HeavyAttack, "Y"),
            (Bind_Counter, "L3"),
            (Bind_ChangeTarget, "Back")
        );

    /// <summary>The stored bindings, or the default ones. Entries that can't be read are left unbound.</summary>
    public static PadBindings Load()
    {
        var store = World.Current.Preferences;
        var set = store.GetInt(SetKey);
        if (!store.Has(TableKey + set))
            return Default();
        var bindings = new PadBindings();
        foreach (var entry in store.GetText(TableKey + set).Split('+'))
            if (entry.Split('=') is [var number, var name] && int.TryParse(number, out var function))
                bindings[(BindFunction)function] = PadInput.Named(name);
        foreach (var (stick, flag) in Sticks.Zip(store.GetText(ReverseKey + set).Split('+')))
            bindings.SetReverse(stick, int.TryParse(flag, out var value) && value > 0);
        return bindings;
    }

    /// <summary>Stores these bindings and puts a copy of them into use.</summary>
    public void SaveBinding()
    {
        var store = World.Current.Preferences;
        var set = store.GetInt(SetKey);
        store.Set(
            TableKey + set,
            string.Concat(Enum.GetValues<BindFunction>().Select(function => $"{(int)function}={this[function].Name}+"))
        );
        store.Set(ReverseKey + set, string.Concat(Sticks.Select(stick => IsReversed(stick) ? "1+" : "0+")));
        store.Flush();
        current.Value.Bindings = Load();
    }

    /// <summary>Whether both bind the same inputs and invert the same axes.</summary>
    public bool IsSame(PadBindings other) =>
        Enum.GetValues<BindFunction>()
            .All(function => this[function] == other[function] && IsReversed(function) == other.IsReversed(function));

    /// <summary>Whether a stick axis is inverted.</summary>
    public bool IsReversed(BindFunction stick) => reversed.Contains(stick);

    /// <summary>Inverts a stick axis, or restores it.</summary>
    public void SetReverse(BindFunction stick, bool isReversed) => _ = isReversed ? reversed.Add(stick) : reversed.Remove(stick);

    private static PadBindings Of(params ReadOnlySpan<(BindFunction Function, string Label)> buttons)
    {
        var bindings = new PadBindings
        {
            [Bind_Left_Analogy_X] = PadInput.Named("Ctrl_X_Axis"),
            [Bind_Left_Analogy_Y] = PadInput.Named("Ctrl_Y_Axis"),
            [Bind_Right_Analogy_X] = PadInput.Named("Ctrl_3rd_Axis"),
            [Bind_Right_Analogy_Y] = PadInput.Named("Ctrl_6th_Axis"),
        };
        foreach (var (function, label) in buttons)
            bindings[function] = PadInput.Called(label);
        return bindings;
    }

    private float Axis(BindFunction stick) => IsReversed(stick) ? -this[stick].Value : this[stick].Value;

    private sealed class Holder
    {
        public required PadBindings Bindings { get; set; }
    }
}
