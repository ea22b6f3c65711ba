namespace GreyBastion.Ui;

/// <summary>Marks a static method that returns a <see cref="HubLink"/>. The hub shows a slot's button only when it has one.</summary>
/// <param name="slot">The button that it serves.</param>
[AttributeUsage(AttributeTargets.Method)]
public sealed class HubButtonAttribute(HubSlot slot) : RegistrationAttribute
{
    /// <summary>The button that it serves.</summary>
    public HubSlot Slot => slot;
}
