namespace GreyBastion.Domain;

/// <summary>Registers a static method with a part of the game that looks for it in <see cref="AttributedMethods"/>.</summary>
public abstract class RegistrationAttribute : Attribute;
