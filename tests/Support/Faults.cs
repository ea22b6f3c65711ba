using System.Collections.Concurrent;
using System.Reflection;

namespace GreyBastion.Tests;

/// <summary>Collects the faults of the running test: exceptions that the engine caught, missing texts, a player below the floor.</summary>
internal sealed class Faults
{
    private const int MaxShown = 3;

    private static readonly AsyncLocal<Faults?> current = new();

    /// <summary>Faults of worker threads that outlived the test that started them.</summary>
    private static readonly ConcurrentQueue<string> late = new();

    private readonly List<string> messages = [];
    private string test = "no test";
    private Thread? endedOn;

    /// <summary>The faults that came too late for their own test.</summary>
    public static string Late => string.Join("\n\n", late.Distinct());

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
            late.Enqueue($"On a background thread of {faults?.test ?? "no test"}: {message}");
    }

    public static void BeginTest(MethodInfo test)
    {
        var faults = current.Value ??= new();
        faults.test = $"{test.DeclaringType?.Name}.{test.Name}";
    }

    public static void EndTest()
    {
        var faults = current.Value!;
        faults.endedOn = Thread.CurrentThread;
        lock (faults.messages)
        {
            if (faults.messages.Count > 0)
                Assert.Fail(
                    $"The game logged {faults.messages.Count} fault(s):\n{string.Join("\n\n", faults.messages.Distinct().Take(MaxShown))}"
                );
        }
    }
}
