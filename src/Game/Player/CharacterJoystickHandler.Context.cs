namespace GreyBastion.Game;

/// <summary>What the attack button does besides attacking: whatever stands near offers itself.</summary>
public sealed partial class CharacterJoystickHandler
{
    private Action? offered;

    /// <summary>What the attack button would do now.</summary>
    public ActionButtonMode currentActionMode { get; private set; }

    /// <summary>Something in reach offers itself; the next press uses it.</summary>
    public void Offer(ActionButtonMode mode, Action use) => (currentActionMode, offered) = (mode, use);

    /// <summary>Whatever offered itself is out of reach or gone.</summary>
    public void TakeBack() => (currentActionMode, offered) = (ActionButtonMode.Attack, null);

    private void UseWhatIsNear() => offered?.Invoke();
}
