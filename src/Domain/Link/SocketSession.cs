using System.Buffers;
using System.Net.WebSockets;
using System.Text;
using System.Text.Json.Nodes;
using System.Threading.Channels;

namespace GreyBastion.Domain;

/// <summary>One WebSocket connection, from its handshake to its loss. It runs on background threads and never touches a world.</summary>
/// <remarks>
/// Older servers join the client to the default namespace unasked and expect its pings. Newer ones must be asked, send the pings
/// themselves, and hang up on a client that pings.
/// </remarks>
internal sealed class SocketSession(Func<SocketSession, Packet, CancellationToken, ValueTask> deliver, Action<string> log) : IDisposable
{
    private const int MaxFrameSize = 4 << 20,
        MaxUnsentFrames = 1000;

    private static readonly TimeSpan handshakeTimeout = TimeSpan.FromSeconds(30),
        pollInterval = TimeSpan.FromMilliseconds(200);

    private readonly ClientWebSocket socket = new();
    private readonly Channel<string> outbox = Channel.CreateBounded<string>(MaxUnsentFrames);
    private readonly TaskCompletionSource<JsonObject> opened = new(TaskCreationOptions.RunContinuationsAsynchronously);
    private readonly TaskCompletionSource joined = new(TaskCreationOptions.RunContinuationsAsynchronously);
    private volatile bool hasAskedToJoin,
        isClientPinging,
        hasPong = true,
        ignoresHeartbeat;
    private long lastServerPing;

    /// <summary>Whether the client's last ping was answered.</summary>
    public bool HasPong => hasPong;

    /// <summary>Whether pings and pongs go unnoticed, so that the link times out.</summary>
    public bool IgnoresHeartbeat
    {
        set => ignoresHeartbeat = value;
    }

    /// <summary>Connects, and returns or throws when the connection is over.</summary>
    /// <param name="pinnedKey">The only public key that the server's certificate may carry.</param>
    public async Task Run(Uri address, byte[] pinnedKey, CancellationToken stop)
    {
        using var web = new HttpMessageInvoker(
            new SocketsHttpHandler
            {
                AllowAutoRedirect = false,
                UseCookies = false,
                UseProxy = !address.IsLoopback,
                SslOptions =
                {
                    RemoteCertificateValidationCallback = (_, certificate, _, _) =>
                        certificate != null && certificate.GetPublicKey().AsSpan().SequenceEqual(pinnedKey),
                },
            }
        );
        using var end = CancellationTokenSource.CreateLinkedTokenSource(stop);
        end.CancelAfter(handshakeTimeout);
        await socket.ConnectAsync(address, web, end.Token);
        end.CancelAfter(Timeout.Infinite);

        Task[] loops = [Receive(end.Token), Transmit(end.Token), Heartbeat(end.Token)];
        var first = await Task.WhenAny(loops);
        await end.CancelAsync();
        await Task.WhenAll(loops).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        await first;
    }

    /// <summary>Queues a packet; it is dropped when the connection is over, or when the server has long stopped reading.</summary>
    public void Send(Packet packet) => outbox.Writer.TryWrite(PacketCodec.Encode(packet));

    /// <summary>Pings a server that allows it.</summary>
    public void Ping()
    {
        if (!isClientPinging)
            return;
        hasPong = false;
        Send(new(EnginePacketType.PING));
    }

    /// <summary>Sends the close packets after what is queued, then ends the connection.</summary>
    public void Close()
    {
        Send(new(EnginePacketType.MESSAGE, SocketPacketType.DISCONNECT));
        Send(new(EnginePacketType.CLOSE));
        outbox.Writer.TryComplete();
    }

    public void Dispose()
    {
        outbox.Writer.TryComplete();
        socket.Dispose();
    }

    private static TimeSpan Duration(JsonObject handshake, string key) =>
        TimeSpan.FromMilliseconds(
            CommonFunctions.ParseFloatString2Value(handshake[key]?.ToString()) is >= 100 and <= 600_000 and var ms ? ms : 25_000
        );

    private static TimeSpan Since(long tickCount) => TimeSpan.FromMilliseconds(Environment.TickCount64 - tickCount);

    private async Task Transmit(CancellationToken stop)
    {
        await foreach (var frame in outbox.Reader.ReadAllAsync(stop))
            await socket.SendAsync(Encoding.UTF8.GetBytes(frame), WebSocketMessageType.Text, endOfMessage: true, stop);
    }

    private async Task Receive(CancellationToken stop)
    {
        var frame = new ArrayBufferWriter<byte>();
        var isTooLarge = false;
        while (await socket.ReceiveAsync(frame.GetMemory(4096), stop) is { MessageType: not WebSocketMessageType.Close } part)
        {
            isTooLarge |= frame.WrittenCount + part.Count > MaxFrameSize;
            if (!isTooLarge)
                frame.Advance(part.Count);
            if (!part.EndOfMessage)
                continue;
            if (isTooLarge)
                log("A frame was too large");
            else if (
                part.MessageType == WebSocketMessageType.Text
                && Decode(frame.WrittenSpan) is { } packet
                && !await Handle(packet, stop)
            )
                return;
            frame.ResetWrittenCount();
            isTooLarge = false;
        }
    }

    private Packet? Decode(ReadOnlySpan<byte> frame)
    {
        try
        {
            return PacketCodec.Decode(Encoding.UTF8.GetString(frame)) with { Size = frame.Length };
        }
        catch (SocketIOException error)
        {
            log(error.Message);
            return null;
        }
    }

    /// <summary>Answers or passes on a packet; false when the server ends the connection.</summary>
    private async ValueTask<bool> Handle(Packet packet, CancellationToken stop)
    {
        switch (packet)
        {
            case { enginePacketType: EnginePacketType.OPEN, json: JsonObject handshake }:
                if (opened.TrySetResult(handshake.DeepClone().AsObject()))
                    await deliver(this, packet, stop);
                break;
            case { enginePacketType: EnginePacketType.CLOSE } or { socketPacketType: SocketPacketType.DISCONNECT }:
                return false;
            case { enginePacketType: EnginePacketType.PING } when !ignoresHeartbeat:
                Volatile.Write(ref lastServerPing, Environment.TickCount64);
                Send(new(EnginePacketType.PONG));
                break;
            case { enginePacketType: EnginePacketType.PONG } when !ignoresHeartbeat:
                hasPong = true;
                break;
            case { socketPacketType: SocketPacketType.CONNECT } when !joined.Task.IsCompleted:
                // A newer server's answer has a payload; a bare frame is an older server's, arriving late.
                isClientPinging = !hasAskedToJoin || packet.json == null;
                joined.SetResult();
                break;
            case { socketPacketType: SocketPacketType.EVENT or SocketPacketType.ACK }:
                await deliver(this, packet, stop);
                break;
        }
        return true;
    }

    private async Task Heartbeat(CancellationToken stop)
    {
        var handshake = await opened.Task.WaitAsync(handshakeTimeout, stop);
        var (pingInterval, pingTimeout) = (Duration(handshake, "pingInterval"), Duration(handshake, "pingTimeout"));

        // Only newer servers announce a payload limit. An older one that is asked as well would open a second session.
        await Task.WhenAny(joined.Task, Task.Delay(handshake.ContainsKey("maxPayload") ? pollInterval : TimeSpan.FromSeconds(5), stop));
        if (!joined.Task.IsCompleted)
        {
            hasAskedToJoin = true;
            Send(new(EnginePacketType.MESSAGE, SocketPacketType.CONNECT));
            await joined.Task.WaitAsync(handshakeTimeout, stop);
        }

        await (isClientPinging ? SendPings(pingInterval, pingTimeout, stop) : AwaitPings(pingInterval + pingTimeout, stop));
        throw new TimeoutException("The heartbeat stopped");
    }

    private async Task SendPings(TimeSpan interval, TimeSpan timeout, CancellationToken stop)
    {
        while (true)
        {
            Ping();
            for (var sentAt = Environment.TickCount64; !hasPong; await Task.Delay(pollInterval, stop))
                if (Since(sentAt) >= timeout)
                    return;
            await Task.Delay(interval, stop);
        }
    }

    private async Task AwaitPings(TimeSpan longestSilence, CancellationToken stop)
    {
        Volatile.Write(ref lastServerPing, Environment.TickCount64);
        while (Since(Volatile.Read(ref lastServerPing)) < longestSilence)
            await Task.Delay(pollInterval, stop);
    }
}
