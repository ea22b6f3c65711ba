namespace GreyBastion.Domain;

/// <summary>Reads the current time from the Date header of public web sites.</summary>
public static class TimeHosts
{
    /// <summary>The preference that lists the sites, separated by spaces; empty switches the time sync off.</summary>
    public const string PreferenceKey = "TimeHosts";

    private const string DefaultHosts = "https://www.iana.org https://www.ietf.org https://www.w3.org";

    private static readonly TimeSpan timeout = TimeSpan.FromMilliseconds(500);

    /// <summary>A function that asks the configured sites in order and gives the first answer, in UTC; null when no site is configured.</summary>
    public static Func<Task<DateTime?>>? FromPreferences(Preferences preferences)
    {
        // Stored, so that the player finds the setting in the file.
        if (!preferences.Has(PreferenceKey))
            preferences.Set(PreferenceKey, DefaultHosts);
        var hosts = new List<Uri>();
        foreach (var address in preferences.GetText(PreferenceKey).Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (Uri.TryCreate(address, UriKind.Absolute, out var host) && host.Scheme is "http" or "https")
                hosts.Add(host);
            else
                Debug.LogError($"{PreferenceKey}: '{address}' is not a web address");
        }
        return hosts.Count == 0 ? null : () => FetchTime(hosts);
    }

    private static async Task<DateTime?> FetchTime(List<Uri> hosts)
    {
        // A redirect has a date too.
        using var client = new HttpClient(new SocketsHttpHandler { AllowAutoRedirect = false }) { Timeout = timeout };
        foreach (var host in hosts)
        {
            try
            {
                using var reply = await client.GetAsync(host, HttpCompletionOption.ResponseHeadersRead);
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
