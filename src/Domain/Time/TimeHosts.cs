namespace GreyBastion.Domain;

/// <summary>Reads the time off the replies of public web sites.</summary>
public static class TimeHosts
{
    private static readonly string[] addresses = ["https://www.iana.org", "https://www.ietf.org", "https://www.w3.org"];
    private static readonly TimeSpan patience = TimeSpan.FromMilliseconds(500);

    /// <summary>The first site's answer, in UTC; null when none answers.</summary>
    public static async Task<DateTime?> Ask()
    {
        using var client = new HttpClient { Timeout = patience };
        foreach (var address in addresses)
        {
            try
            {
                using var reply = await client.GetAsync(address, HttpCompletionOption.ResponseHeadersRead);
                if (reply.Headers.Date is { } date)
                    return date.UtcDateTime;
            }
            catch (Exception error) when (error is HttpRequestException or OperationCanceledException)
            {
                // The next site may do better.
            }
        }
        return null;
    }
}
