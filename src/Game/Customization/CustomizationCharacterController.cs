namespace GreyBastion.Game;

/// <summary>A trigger, such as the place before a mirror, in which the action button changes the warrior's appearance.</summary>
public sealed class CustomizationCharacterController : Behaviour
{
    /// <inheritdoc/>
    protected override void OnTriggerEnter(Collider own, Collider other) =>
        Controls(other)
            ?.SetContextAction(ActionButtonMode.CustomizationCharacter, static () => new UICustomizationCharacterManager().Open());

    /// <inheritdoc/>
    protected override void OnTriggerExit(Collider own, Collider other) => Controls(other)?.ClearContextAction();

    private static CharacterJoystickHandler? Controls(Collider other) =>
        other.IsTrigger ? null : other.Owner.Get<CharacterJoystickHandler>();
}
