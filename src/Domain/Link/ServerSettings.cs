using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace GreyBastion.Domain;

/// <summary>The optional file that names servers and outside addresses. Without it the game opens no socket.</summary>
public sealed record ServerSettings
{
    /// <summary>The file's name in the player's folder.</summary>
    public const string FileName = "servers.json";

    private static readonly JsonSerializerOptions format = new(JsonSerializerDefaults.Web)
    {
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
        Converters = { new JsonStringEnumConverter() },
    };

    private static readonly WorldLocal<ServerSettings> current = new(Load);

    /// <summary>The settings of this run.</summary>
    public static ServerSettings Current => current.Value;

    /// <summary>The game servers.</summary>
    public IReadOnlyList<ServerEntry> Servers { get; init; } = [];

    /// <summary>The PEM file, in the player's folder, whose public key every server must show.</summary>
    public string Certificate { get; init; } = "server-cert.pem";

    /// <summary>The server that reports how busy the others are.</summary>
    public Uri? LoadBalancer { get; init; }

    /// <summary>Which servers are offered.</summary>
    public ServerPreset Preset { get; init; }

    /// <summary>The code that lifts the preset; without one the hidden portal stays closed.</summary>
    public string AccessCode { get; init; } = "";

    /// <summary>Where players rate and update the game.</summary>
    public Uri? StorePage { get; init; }

    /// <summary>Where players send feedback.</summary>
    public string SupportEmail { get; init; } = "";

    /// <summary>The game's web pages by button text, for the title screen.</summary>
    public IReadOnlyDictionary<string, Uri> Pages { get; init; } = new Dictionary<string, Uri>();

    /// <summary>A client for one of the servers; it connects once it is in the world.</summary>
    public SocketIOComponent MakeSocket(Uri server) => new(new(server, "/socket.io/?EIO=4&transport=websocket"), ReadPinnedKey());

    private static bool IsSocket(Uri? address) => address is { IsAbsoluteUri: true, Scheme: "wss" };

    private static bool IsWebPage(Uri? address) => address is { IsAbsoluteUri: true, Scheme: "https" or "http" };

    private static ServerSettings Load()
    {
        try
        {
            var settings = JsonSerializer.Deserialize<ServerSettings>(World.Current.Files.ReadText(FileName) ?? "{}", format) ?? new();
            if (
                !settings.Servers.All(static server => IsSocket(server?.Address))
                || settings.LoadBalancer != null && !IsSocket(settings.LoadBalancer)
            )
                throw new JsonException("A server's address must begin with wss://.");
            if (!settings.Pages.Values.All(IsWebPage) || settings.StorePage != null && !IsWebPage(settings.StorePage))
                throw new JsonException("A page's address must begin with https://.");
            return settings;
        }
        catch (JsonException error)
        {
            World.Current.Files.Reject(FileName, error);
            return new();
        }
    }

    private byte[]? ReadPinnedKey()
    {
        try
        {
            using var certificate = X509Certificate2.CreateFromPem(World.Current.Files.ReadText(Certificate));
            return certificate.GetPublicKey();
        }
        catch (CryptographicException)
        {
            Debug.LogError($"{Certificate} is missing or is no certificate");
            return null;
        }
    }
}
