namespace GreyBastion.Game;

/// <summary>The attack button's context action, set by nearby objects and NPCs.</summary>
public sealed partial class CharacterJoystickHandler
{
    private Action? contextAction;

    /// <summary>What the attack button would do now.</summary>
    public ActionButtonMode currentActionMode { get; private set; }

    /// <summary>Sets the action that the next press performs.</summary>
    public void SetContextAction(ActionButtonMode mode, Action use) => (currentActionMode, contextAction) = (mode, use);

    /// <summary>Makes the button attack again.</summary>
    public void ClearContextAction() => (currentActionMode, contextAction) = (ActionButtonMode.Attack, null);

    private void UseContextAction() => contextAction?.Invoke();
}
