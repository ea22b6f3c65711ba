namespace GreyBastion.Fight;

/// <summary>Marks a static method that returns a feature's <see cref="Place"/>s. It may run on any thread.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class PlacesAttribute : RegistrationAttribute;
