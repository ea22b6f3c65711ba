namespace GreyBastion.Art;

/// <summary>Marks a method of a component that answers an event of its clips. It may take the event's number or text.</summary>
public sealed class OnAttribute(AnimationEvent clipEvent) : ClipEventAttribute(clipEvent);
