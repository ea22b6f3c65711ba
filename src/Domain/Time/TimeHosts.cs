namespace GreyBastion.Domain;

/// <summary>Reads the current time from the Date header of public web sites.</summary>
public static class TimeHosts
{
    private static readonly string[] addresses = ["https://www.iana.org", "https://www.ietf.org", "https://www.w3.org"];
    private static readonly TimeSpan timeout = TimeSpan.FromMilliseconds(500);

    /// <summary>The first site's answer, in UTC; null when none answers.</summary>
    public static async Task<DateTime?> FetchTime()
    {
        using var client = new HttpClient { Timeout = timeout };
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
                // Try the next site.
            }
        }
        return null;
    }
}
