using System.Globalization;
using System.Security.Cryptography;

namespace GreyBastion.Domain;

/// <summary>The server that redeems promo codes. Its address and secrets are preferences; the game contains none.</summary>
public sealed record PromoServer(Uri Address, AES Cipher, string CheckCode)
{
    private const int MaxGems = 10_000,
        MaxCoins = 1_000_000,
        MaxReplyBytes = 4096;

    /// <summary>Fetches a reply's body; null on a network error or a time-out.</summary>
    public Func<Uri, Task<string?>> Fetch { get; init; } = Get;

    /// <summary>The configured server; null unless it has an HTTPS address and a check code.</summary>
    public static PromoServer? FromPreferences(Preferences preferences) =>
        Uri.TryCreate(preferences.GetText("PromoAddress"), UriKind.Absolute, out var address)
        && address.Scheme == Uri.UriSchemeHttps
        && preferences.GetText("PromoCheckCode") is { Length: > 0 } checkCode
            ? new(
                address,
                new(preferences.GetText("PromoPassPhrase"), preferences.GetText("PromoSalt"), preferences.GetText("PromoIV")),
                checkCode
            )
            : null;

    /// <summary>Where a code's id and password are sent.</summary>
    public Uri AddressOf(string id, string password) =>
        new(Address, $"/CLAIMOFFER?UID={Uri.EscapeDataString(id)}&PASSWD={Uri.EscapeDataString(password)}");

    /// <summary>The gems and coins that a reply grants; null when it is unreadable, forged or too generous.</summary>
    public RewardsItemClass[]? Read(string reply)
    {
        try
        {
            return
                Cipher.DecodeAndDecrypt(reply).Split('#') is [var check, var gemText, var coinText, ..]
                && check == CheckCode
                && int.TryParse(gemText, CultureInfo.InvariantCulture, out var gems)
                && int.TryParse(coinText, CultureInfo.InvariantCulture, out var coins)
                && gems <= MaxGems
                && coins <= MaxCoins
                ? Array.FindAll(
                    [Rewards.Of(StaticWeaponData.GEM_ITEMID, gems), Rewards.Of(StaticWeaponData.COIN_ITEMID, coins)],
                    static reward => reward.Value > 0
                )
                : null;
        }
        catch (Exception error) when (error is FormatException or CryptographicException or ArgumentException)
        {
            return null;
        }
    }

    private static async Task<string?> Get(Uri address)
    {
        using var client = new HttpClient { Timeout = TimeSpan.FromSeconds(15), MaxResponseContentBufferSize = MaxReplyBytes };
        try
        {
            return await client.GetStringAsync(address).ConfigureAwait(false);
        }
        catch (Exception error) when (error is HttpRequestException or TaskCanceledException)
        {
            return null;
        }
    }
}
