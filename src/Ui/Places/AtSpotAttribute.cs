namespace GreyBastion.Ui;

/// <summary>Marks a static method that returns a <see cref="SpotLink"/>: something that a keeper or object of the basement offers.</summary>
/// <param name="spot">The keeper or object that offers it.</param>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class AtSpotAttribute(BasementSpot spot) : RegistrationAttribute
{
    /// <summary>The keeper or object that offers it.</summary>
    public BasementSpot Spot => spot;
}
