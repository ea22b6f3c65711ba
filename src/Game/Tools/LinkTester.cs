namespace GreyBastion.Game;

/// <summary>A developer tool: F5 makes the server link miss its heartbeat, F6 ends that.</summary>
public sealed class LinkTester : Behaviour
{
    /// <inheritdoc/>
    protected override void OnFrame()
    {
        var input = World.Current.Input;
        if ((input.WasPressed(Key.F5) || input.WasPressed(Key.F6)) && TheNetworkManager.inst?.Socket is { } socket)
        {
            socket.IgnoresHeartbeat = input.WasPressed(Key.F5);
            Debug.Log($"Ignoring the heartbeat: {socket.IgnoresHeartbeat}");
        }
    }
}
