namespace GreyBastion.Ui;

/// <summary>
/// Marks the static method that helps a player who can't pay: it receives the price, and what to do once it can be paid.
/// </summary>
/// <param name="itemId">The currency; 0 is energy.</param>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class OffersCurrencyAttribute(int itemId) : RegistrationAttribute
{
    /// <summary>The currency that it offers.</summary>
    public Currency Currency => new(itemId);
}
