namespace GreyBastion.Game;

/// <summary>The load test of a server, and the sort test.</summary>
internal static class MyGameManager
{
    private const int Connections = 400,
        HoldSeconds = 5;

    /// <summary>Opens one connection a frame, and tells how many of them stand a little later.</summary>
    public static IEnumerator<Wait> TestOnServerConnections(Uri server, Action<string> report)
    {
        var holder = World.Current.Add(new SceneObject("Connections"));
        for (var i = 0; i < Connections && !holder.IsDestroyed; i++)
        {
            holder.Add(new SceneObject("Socket") { Components = [ServerSettings.Current.MakeSocket(server)] });
            yield return Wait.Tick;
        }
        yield return Wait.Seconds(HoldSeconds);
        report(
            $"{holder.AllBelow<SocketIOComponent>().Count(static socket => !socket.IsLostConnection)} of {Connections} connections stand."
        );
        holder.Destroy();
    }

    /// <summary>Sorts random records by value and tells how long that took.</summary>
    public static string TestSort(int count)
    {
        var data = Enumerable.Range(0, count).Select(static index => (index, value: Random.Shared.Next())).ToArray();
        var watch = System.Diagnostics.Stopwatch.StartNew();
        Array.Sort(data, static (one, other) => one.value.CompareTo(other.value));
        return $"{count:n0} records sorted in {watch.Elapsed.TotalMilliseconds:0.0} ms";
    }
}
