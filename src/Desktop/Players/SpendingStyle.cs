namespace GreyBastion.Desktop;

/// <summary>What a player takes between missions, besides what the fights give.</summary>
public enum SpendingStyle
{
    /// <summary>Claims everything, and buys gear for gems.</summary>
    Shops,

    /// <summary>Claims everything, but buys no gear.</summary>
    Claims,

    /// <summary>Closes every offer: claims, draws and buys nothing.</summary>
    Ignores,
}
