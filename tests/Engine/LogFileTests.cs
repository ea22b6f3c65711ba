namespace GreyBastion.Tests;

[Collection(nameof(Sequential))]
public sealed class LogFileTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("log").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void The_game_outlives_its_terminal()
    {
        var (console, last) = (Console.Out, "");
        using var terminal = new StreamWriter(new GoneTerminal()) { AutoFlush = true };
        Debug.Logged += Keep;
        try
        {
            Console.SetOut(terminal);
            Debug.Log("still there");
        }
        finally
        {
            Console.SetOut(console);
            Debug.Logged -= Keep;
        }

        Assert.Equal("still there", last);

        void Keep(string line) => last = line;
    }

    [Fact]
    public void The_log_keeps_the_previous_run_and_limits_repeats()
    {
        using var world = new World();
        using (new LogFile(folder))
            Debug.Log("first run");
        using (new LogFile(folder))
        {
            for (var frame = 0; frame < 1000; frame++)
                Debug.LogError("every frame");
        }

        Assert.Contains("first run", File.ReadAllText(Path.Combine(folder, "log.old.txt")));
        Assert.Equal(3, File.ReadLines(Path.Combine(folder, "log.txt")).Count(static line => line.Contains("every frame")));
    }

    private sealed class GoneTerminal : MemoryStream
    {
        public override void Write(byte[] buffer, int offset, int count) => throw new IOException("Input/output error");

        public override void Write(ReadOnlySpan<byte> buffer) => throw new IOException("Input/output error");
    }
}
