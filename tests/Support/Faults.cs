using System.Collections.Concurrent;

namespace GreyBastion.Tests;

/// <summary>Collects the faults of the running test: exceptions that the engine caught, missing texts, a player below the floor.</summary>
internal sealed class Faults
{
    private const int MaxShown = 3;

    private static readonly AsyncLocal<Faults?> current = new();

    /// <summary>Faults of worker threads, which outlive the test that started them. They fail the next test that ends.</summary>
    private static readonly ConcurrentQueue<string> unowned = new();

    private readonly List<string> messages = [];
    private Thread? endedOn;

    /// <summary>Asserts that a fault with this text was logged, and keeps it from failing the test.</summary>
    public static void Expect(string text)
    {
        var messages = current.Value!.messages;
        lock (messages)
            Assert.True(messages.RemoveAll(message => message.Contains(text)) > 0, $"No fault mentions \"{text}\".");
    }

    public static void Record(string message)
    {
        // A test's constructor runs before BeginTest, and its Dispose after EndTest.
        var faults = World.IsRunning ? current.Value ??= new() : current.Value;
        if (faults is { endedOn: null })
        {
            lock (faults.messages)
                faults.messages.Add(message);
        }
        else if (faults?.endedOn == Thread.CurrentThread)
            Assert.Fail($"The game logged a fault while the test was disposed:\n{message}");
        else
            unowned.Enqueue($"On a background thread, perhaps of another test: {message}");
    }

    public static void BeginTest() => current.Value ??= new();

    public static void EndTest()
    {
        var faults = current.Value!;
        faults.endedOn = Thread.CurrentThread;
        lock (faults.messages)
        {
            while (unowned.TryDequeue(out var message))
                faults.messages.Add(message);
            if (faults.messages.Count > 0)
                Assert.Fail(
                    $"The game logged {faults.messages.Count} fault(s):\n{string.Join("\n\n", faults.messages.Distinct().Take(MaxShown))}"
                );
        }
    }
}
