using static GreyBastion.Ui.BindFunction;

namespace GreyBastion.Fight;

/// <summary>Turns the gamepad's bound inputs into the player's actions.</summary>
public sealed class ExternalControllerScript
{
    private static readonly (BindFunction Function, PlayerAction Action)[] actions =
    [
        (Bind_Attack, PlayerAction.Attack),
        (Bind_Communicate, PlayerAction.Attack),
        (Bind_HeavyAttack, PlayerAction.Strong),
        (Bind_Dodge, PlayerAction.Roll),
        (Bind_Counter, PlayerAction.Counter),
        (Bind_RageAttack, PlayerAction.Skill),
        (Bind_Health, PlayerAction.Potion),
        (Bind_Sprint, PlayerAction.Sprint),
        (Bind_Lock, PlayerAction.Lock),
        (Bind_ChangeTarget, PlayerAction.NextTarget),
        (Bind_Reload, PlayerAction.Reload),
        (Bind_CombatSkill, PlayerAction.CombatSkill),
        (Bind_Item1, PlayerAction.FirstSkill),
        (Bind_Item2, PlayerAction.SecondSkill),
        (Bind_Item3, PlayerAction.ThirdSkill),
        (Bind_Weapon1, PlayerAction.FirstWeapon),
        (Bind_Weapon2, PlayerAction.SecondWeapon),
        (Bind_Weapon3, PlayerAction.ThirdWeapon),
        (Bind_NextWeapon, PlayerAction.NextWeapon),
    ];

    private static readonly int nextTarget = Array.FindIndex(actions, static bound => bound.Function == Bind_ChangeTarget);

    private readonly bool[] wasDown = new bool[actions.Length];
    private readonly bool[] isActing = new bool[actions.Length];
    private float nextItemHeld,
        nextTargetHeld;

    /// <summary>The label of the input that is bound to an action; empty for none.</summary>
    public static string NameOf(PlayerAction action)
    {
        var bindings = PadBindings.Current;
        if (action is PlayerAction.Menu or PlayerAction.Continue)
            return
                action == PlayerAction.Menu
                && InterfaceManager.instance is { IsInControl: true }
                && BattleBase.instance is { CanLeave: true }
                ? Held(PadInput.Buttons[Gamepad.Start])
                : PadInput.Buttons[Gamepad.Start].Label;
        if (action is PlayerAction.Bag or PlayerAction.Pages)
            return PageOn(PlayerAction.Potion) == null ? HeldNameOf(action)
                : action == PlayerAction.Bag ? bindings[Bind_Health].Label
                : bindings[Bind_RageAttack].Label;
        if (action == PlayerAction.Use)
            return (bindings[Bind_Communicate] != PadInput.None ? bindings[Bind_Communicate] : bindings[Bind_Attack]).Label;
        if (action == PlayerAction.FollowHint)
            return bindings[Bind_ChangeTarget].Label;
        if (
            action is PlayerAction.NextSkill or PlayerAction.Emote
            || action == PlayerAction.SecondSkill && bindings[Bind_Item2] == PadInput.None
        )
            return bindings[Bind_NextItem].Label;
        foreach (var (function, own) in actions)
            if (own == action && bindings[function].Label is { Length: > 0 } label)
                return label;
        return action == PlayerControls.NextWeapon ? bindings[Bind_NextWeapon].Label : "";
    }

    /// <summary>Whether one of an action's buttons is held, even while the player isn't in control.</summary>
    public static bool IsDown(PlayerAction action) =>
        Array.Exists(actions, bound => bound.Action == action && PadBindings.Current[bound.Function].IsDown);

    /// <summary>Whether one of an action's buttons went down in this tick, even while the player isn't in control.</summary>
    public static bool WasPressed(PlayerAction action) =>
        Array.Exists(actions, bound => bound.Action == action && PadBindings.Current[bound.Function].WasPressed);

    /// <summary>The page that a gamepad's potion or rage button opens in the peaceful basement, where both would be idle.</summary>
    public static PlayerAction? PageOn(PlayerAction action) =>
        !World.Current.Input.UsesPad || MapManager.Scene != MapManager.Basement || BattleBase.instance != null ? null
        : action == PlayerAction.Potion ? PlayerAction.Bag
        : PlayerAction.Pages;

    /// <summary>Reads the inputs, once a tick. A press that began in a menu does nothing, neither when it is released.</summary>
    public void Read(PlayerControls controls, bool isInControl)
    {
        for (var i = 0; i < actions.Length; i++)
        {
            var (function, action) = actions[i];
            var isDown = PadBindings.Current[function].IsDown;
            if (isDown == wasDown[i])
                continue;
            var counts = isInControl && !IsRepeated(i);
            if (counts && isDown)
                controls.Press(action);
            else if (counts && isActing[i])
                controls.Release(action);
            (wasDown[i], isActing[i]) = (isDown, isDown && counts);
        }
        TapOrHoldNextItem(controls, isInControl);
        HoldNextTarget(controls, isInControl);
    }

    /// <summary>Whether an earlier function has the same action on the same input, as when one button attacks and interacts.</summary>
    private static bool IsRepeated(int index) =>
        Array.FindIndex(
            actions,
            bound =>
                bound.Action == actions[index].Action && PadBindings.Current[bound.Function] == PadBindings.Current[actions[index].Function]
        ) < index;

    /// <summary>A fight leaves no button free for the bag, so the one for the next target opens it when held.</summary>
    private static string HeldNameOf(PlayerAction action) =>
        action == PlayerAction.Bag && PadBindings.Current[Bind_ChangeTarget] is var button && button != PadInput.None ? Held(button) : "";

    private static string Held(PadInput button) => GameLanguageManager.Format(KeyTexts.Held, ("<KEY>", button.Label));

    private void HoldNextTarget(PlayerControls controls, bool isInControl)
    {
        var wasShort = nextTargetHeld <= PadInput.LongestTap;
        nextTargetHeld = isInControl && isActing[nextTarget] ? nextTargetHeld + Clock.Delta : 0;
        if (wasShort && nextTargetHeld > PadInput.LongestTap && PageOn(PlayerAction.Potion) == null)
            controls.Press(PlayerAction.Bag);
    }

    /// <summary>A tap switches to the next combat skill; holding plays the emote. A press that a menu has handled does neither.</summary>
    private void TapOrHoldNextItem(PlayerControls controls, bool isInControl)
    {
        var (isDown, wasTap) = (PadBindings.Current[Bind_NextItem].IsDown, nextItemHeld is > 0 and <= PadInput.LongestTap);
        nextItemHeld =
            !isDown ? 0
            : isInControl ? nextItemHeld + Clock.Delta
            : float.PositiveInfinity;
        if (!isInControl || !wasTap)
            return;
        if (!isDown)
            controls.Press(PlayerAction.NextSkill);
        else if (nextItemHeld > PadInput.LongestTap)
            controls.Press(PlayerAction.Emote);
    }
}
