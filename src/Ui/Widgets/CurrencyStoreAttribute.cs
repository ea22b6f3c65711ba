namespace GreyBastion.Ui;

/// <summary>Marks the static method that opens the store where a currency is sold. Each purse leads there.</summary>
/// <param name="itemId">The currency.</param>
[AttributeUsage(AttributeTargets.Method)]
public sealed class CurrencyStoreAttribute(int itemId) : RegistrationAttribute
{
    /// <summary>The currency that the store sells.</summary>
    public Currency Currency => new(itemId);
}
