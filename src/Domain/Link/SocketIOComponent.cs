using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Threading.Channels;

namespace GreyBastion.Domain;

/// <summary>
/// A Socket.IO client on a secure WebSocket with a pinned key. It reconnects in the background for as long as it lives. Its state
/// changes only on the main thread, in the order of the frames.
/// </summary>
/// <param name="pinnedKey">The public key of the server's certificate; without one it never connects.</param>
[SuppressMessage("Design", "CA1001", Justification = "A component's life ends in OnDestroy.")]
public sealed class SocketIOComponent(Uri address, byte[]? pinnedKey) : Behaviour, IServerLink
{
    private const int MaxQueuedPackets = 256,
        MaxQueuedSize = 1 << 20,
        MaxQueuedProblems = 20;
    private const double AckExpirationTime = 1800;

    private static readonly TimeSpan reconnectDelay = TimeSpan.FromSeconds(1),
        closeTime = TimeSpan.FromMilliseconds(500);

    private readonly Channel<(SocketSession Session, Packet Packet)> inbox = Channel.CreateBounded<(SocketSession, Packet)>(
        MaxQueuedPackets
    );
    private readonly ConcurrentQueue<string> problems = new();
    private readonly List<(int PacketId, double Time, Action<JsonNode?> Action)> ackList = [];
    private readonly CancellationTokenSource stop = new();
    private volatile bool try2Connect = true;
    private Task connectLoop = Task.CompletedTask;
    private SocketSession? session;
    private Packet? delayResendPacket;
    private int packetId;
    private long queuedSize;

    /// <inheritdoc/>
    public event Action<SocketIOEvent>? Received;

    /// <inheritdoc/>
    public bool IsLocal => false;

    /// <inheritdoc/>
    public bool IsReady { get; private set; }

    /// <inheritdoc/>
    public bool thPong => session?.HasPong ?? false;

    /// <summary>Whether the link is down. It is until the server's "connected" event, even when the WebSocket is open.</summary>
    public bool IsLostConnection { get; private set; } = true;

    /// <summary>The id of the latest connection.</summary>
    public string? Sid { get; private set; }

    /// <summary>A developer's switch that makes the heartbeat fail.</summary>
    public bool IgnoresHeartbeat { get; set; }

    /// <summary>Declares the player's session valid on this connection, and sends the held request.</summary>
    public void ConfirmSession()
    {
        if (IsLostConnection)
            return;
        IsReady = true;
        if (delayResendPacket != null)
            session!.Send(delayResendPacket);
        delayResendPacket = null;
    }

    /// <inheritdoc/>
    public void MyEmit(string eventName, string json) => MyEmit(eventName, json, null);

    /// <summary>Sends an event with a payload. Until the session is confirmed, the latest such event is held.</summary>
    /// <param name="acknowledged">Receives the arguments of the server's acknowledgement.</param>
    public void MyEmit(string eventName, string json, Action<JsonNode?>? acknowledged)
    {
        var packet = EventPacket(eventName, json);
        if (acknowledged != null)
            ackList.Add((packet.id, Clock.Now, acknowledged));
        if (IsReady)
            session!.Send(packet);
        else
            delayResendPacket = packet;
    }

    /// <inheritdoc/>
    public void Emit(string eventName) => Emit(eventName, null);

    /// <summary>Sends an event that needs no confirmed session. It is dropped while the link is down, and never replaces a held request.</summary>
    public void Emit(string eventName, string? json)
    {
        if (!IsLostConnection)
            session!.Send(EventPacket(eventName, json));
    }

    /// <inheritdoc/>
    public void ActivePing() => session?.Ping();

    /// <inheritdoc/>
    public void CloseAsLost()
    {
        session?.Close();
        (session, IsLostConnection, IsReady) = (null, true, false);
    }

    /// <summary>Closes the link for good.</summary>
    public void StopConnecting()
    {
        try2Connect = false;
        stop.CancelAfter(session == null ? TimeSpan.Zero : closeTime);
        CloseAsLost();
    }

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        if (pinnedKey == null)
            Debug.LogError($"No connection to {address.Authority} is made without the server's certificate");
        else
            connectLoop = Task.Run(KeepConnected);
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        while (problems.TryDequeue(out var problem))
            Debug.LogError($"{address.Authority}: {problem}");
        for (var left = inbox.Reader.Count; left > 0 && try2Connect && inbox.Reader.TryRead(out var next); left--)
        {
            Interlocked.Add(ref queuedSize, -next.Packet.Size);
            Handle(next.Session, next.Packet);
        }
        session?.IgnoresHeartbeat = IgnoresHeartbeat;
        if (ackList is [var oldest, ..] && Clock.Now - oldest.Time >= AckExpirationTime)
            ackList.RemoveAt(0);
    }

    /// <inheritdoc/>
    protected override void OnQuit()
    {
        StopConnecting();
        connectLoop.Wait(closeTime);
    }

    /// <inheritdoc/>
    protected override void OnDestroy() => StopConnecting();

    private Packet EventPacket(string eventName, string? json)
    {
        var name = JsonSerializer.Serialize(eventName);
        return new(
            EnginePacketType.MESSAGE,
            SocketPacketType.EVENT,
            id: json == null ? -1 : ++packetId,
            jsonStr: json == null ? $"[{name}]" : $"[{name},{json}]"
        );
    }

    private async Task KeepConnected()
    {
        string? lastProblem = null;
        while (try2Connect)
        {
            using (var attempt = new SocketSession(Deliver, Report))
            {
                try
                {
                    await attempt.Run(address, pinnedKey!, stop.Token);
                }
                catch (Exception error)
                {
                    // A server that stays down fails the same way every second.
                    if (error.GetBaseException().Message is var problem && problem != lastProblem)
                        Report(lastProblem = problem);
                }
                await Deliver(attempt, new(EnginePacketType.CLOSE), stop.Token)
                    .AsTask()
                    .ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
            }
            if (try2Connect)
                await Task.Delay(reconnectDelay, stop.Token).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        }
    }

    private void Report(string problem)
    {
        if (problems.Count < MaxQueuedProblems)
            problems.Enqueue(problem);
    }

    /// <summary>Queues a packet for the next frame. While much is queued, the rest waits at the server.</summary>
    private async ValueTask Deliver(SocketSession from, Packet packet, CancellationToken cancel)
    {
        while (Interlocked.Read(ref queuedSize) > MaxQueuedSize)
            await Task.Delay(20, cancel);
        Interlocked.Add(ref queuedSize, packet.Size);
        await inbox.Writer.WriteAsync((from, packet), cancel);
    }

    private void Handle(SocketSession from, Packet packet)
    {
        if (packet.enginePacketType == EnginePacketType.OPEN)
            (session, Sid) = (from, packet.json!["sid"]?.ToString());
        else if (from != session)
            return;
        else if (packet.enginePacketType == EnginePacketType.CLOSE)
            CloseAsLost();
        else
        {
            try
            {
                Dispatch(packet);
            }
            catch (SocketIOException error)
            {
                Debug.LogError(error.Message);
            }
            catch (Exception error)
            {
                Debug.LogException("A handler of the server link", error);
            }
        }
    }

    private void Dispatch(Packet packet)
    {
        if (packet.socketPacketType == SocketPacketType.EVENT)
        {
            var received = PacketCodec.Parse(packet.json);
            if (received.name == ServerEvents.Connected)
                IsLostConnection = false;
            Received?.Invoke(received);
        }
        else if (ackList.FindIndex(ack => ack.PacketId == packet.id) is >= 0 and var index)
        {
            var acknowledged = ackList[index].Action;
            ackList.RemoveAt(index);
            acknowledged(packet.json);
        }
    }
}
