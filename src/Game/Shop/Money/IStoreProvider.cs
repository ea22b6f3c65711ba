namespace GreyBastion.Game;

/// <summary>A store that takes real money.</summary>
public interface IStoreProvider
{
    /// <summary>Whether it sells anything now.</summary>
    bool IsInitialized { get; }

    /// <summary>Lets the player pay for a pack.</summary>
    /// <param name="pack">The pack, which the store knows by its <see cref="PurchasePackByRealMoneyInformation.StoreId"/>.</param>
    /// <param name="finished">Receives the id of the transaction; null when the player cancelled or the payment failed.</param>
    void Buy(PurchasePackByRealMoneyInformation pack, Action<string?> finished);
}
