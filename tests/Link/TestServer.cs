using System.Collections.Concurrent;
using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Text.Json;
using GreyBastion.Desktop;

namespace GreyBastion.Tests;

/// <summary>A real Socket.IO server on loopback, with a certificate of its own.</summary>
internal sealed class TestServer : IDisposable
{
    public const long GameId = 639_000_000_000_000_123;

    private readonly Process node;
    private readonly ConcurrentQueue<string> log = new();
    private readonly string port;

    /// <param name="version">The major version of Socket.IO.</param>
    public TestServer(int version)
    {
        var profile = SampleProfiles.WithClock(static () => UserIntroManager.InitializeNewPlayer(GameId));
        (profile.userGameID, profile.userDisplayName, profile.userGem, profile.userIntroStep) = (GameId, "<b>Rook", 777, 3);
        (Certificate, var key) = MakeCertificate();
        node = Process.Start(new ProcessStartInfo("node", [Script()]) { RedirectStandardInput = true, RedirectStandardOutput = true })!;
        Write(
            new
            {
                version,
                cert = Certificate,
                key,
                login = BinaryJson.Compress(
                    new LoginReturnData
                    {
                        profile = profile,
                        keyStr = "session-key",
                        onlineFdGids = [5],
                    }
                ),
                registration = BinaryJson.Compress(new RegistryReturn { userProfile = profile, keyStr = "session-key" }),
            }
        );
        port =
            node.StandardOutput.ReadLine()
            ?? throw new InvalidOperationException("The server did not start; ./test installs its packages.");
        new Thread(() =>
        {
            while (node.StandardOutput.ReadLine() is { } line)
                log.Enqueue(line);
        })
        {
            IsBackground = true,
        }.Start();
    }

    public string Certificate { get; }

    public string Address => $"wss://127.0.0.1:{port}";

    public static (string Certificate, string Key) MakeCertificate()
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        using var certificate = new CertificateRequest("CN=test", key, HashAlgorithmName.SHA256).CreateSelfSigned(
            DateTimeOffset.UtcNow.AddDays(-1),
            DateTimeOffset.UtcNow.AddDays(1)
        );
        return (certificate.ExportCertificatePem(), key.ExportPkcs8PrivateKeyPem());
    }

    public static void LogIn(Screen screen)
    {
        ServerChoice.RefreshServerDefault();
        Until(screen, () => MessageManager.inst.clientSocket.IsReady);
        MessageManager.inst.LoginExistUser(new() { userId = "rook", pw = "hunter2" }, _ => { });
        Until(screen, () => MessageManager.inst.IsLogin);
    }

    /// <summary>Ticks ever more slowly, so that a busy machine has a minute before the game's three-second timers run out.</summary>
    public static void Until(Screen screen, Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        for (var tick = 0; !condition(); tick++)
        {
            Assert.True(
                tick < 170,
                $"{what} never came. On the screen: {string.Join(" | ", screen.Words)}\n{string.Join("\n", Engine.Debug.Lines)}"
            );
            Thread.Sleep(tick * tick / 25);
            screen.Wait();
        }
    }

    /// <summary>Names this server in the player's folder.</summary>
    public void WriteSettings()
    {
        World.Current.Files.WriteText(
            ServerSettings.FileName,
            $$"""{ "servers": [{ "index": 1, "name": "Coast", "address": "{{Address}}" }], "loadBalancer": "{{Address}}" }"""
        );
        World.Current.Files.WriteText("server-cert.pem", Certificate);
    }

    /// <summary>How many lines of the server's log begin so.</summary>
    public int Count(string start) => log.Count(line => line.StartsWith(start, StringComparison.Ordinal));

    /// <summary>Gives the server a command and waits until it is carried out.</summary>
    public void Do(object command)
    {
        var done = Count("done");
        Write(command);
        Assert.True(SpinWait.SpinUntil(() => Count("done") > done, TimeSpan.FromMinutes(1)));
    }

    public void Dispose()
    {
        node.StandardInput.Close();
        node.WaitForExit(TimeSpan.FromSeconds(10));
    }

    private static string Script([CallerFilePath] string thisFile = "") =>
        Path.Combine(Path.GetDirectoryName(thisFile)!, "server", "server.js");

    private void Write(object line) => node.StandardInput.WriteLine(JsonSerializer.Serialize(line));
}
