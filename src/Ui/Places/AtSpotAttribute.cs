namespace GreyBastion.Ui;

/// <summary>Marks a static method that returns a <see cref="SpotLink"/>: something that a keeper or object of the basement offers.</summary>
/// <param name="spot">Who or what offers it.</param>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class AtSpotAttribute(BasementSpot spot) : RegistrationAttribute
{
    /// <summary>Who or what offers it.</summary>
    public BasementSpot Spot => spot;
}
