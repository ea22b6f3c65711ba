namespace GreyBastion.LocalServer;

/// <summary>Marks a static method that takes the player's real profile and resets a feature when a new day begins.</summary>
[AttributeUsage(AttributeTargets.Method)]
internal sealed class OnNewDayAttribute : RegistrationAttribute;
