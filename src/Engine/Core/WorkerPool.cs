namespace GreyBastion.Engine;

/// <summary>Runs long jobs on a few background threads.</summary>
/// <remarks>
/// They have the usual priority: with a lower one, Windows gives them nothing while other programs are busy, and fighters stay invisible.
/// </remarks>
public static class WorkerPool
{
    private static readonly PriorityQueue<Action, (bool, long)> queue = new();
    private static readonly int maxThreads = Math.Clamp(Environment.ProcessorCount / 2, 1, 4);
    private static int threads;
    private static long count;

    /// <summary>Queues a job: urgent jobs run first, the rest in order.</summary>
    public static void Enqueue(Action work, bool isUrgent)
    {
        lock (queue)
        {
            queue.Enqueue(work, (!isUrgent, count++));
            if (threads < maxThreads && threads < queue.Count)
                new Thread(Work) { IsBackground = true, Name = $"Workbench {++threads}" }.Start();
            Monitor.Pulse(queue);
        }
    }

    /// <summary>Begins a job whose result is needed soon. If no thread is free until then, whoever asks for the result does it.</summary>
    public static Lazy<T> Begin<T>(Func<T> work)
    {
        var result = new Lazy<T>(work);
        Enqueue(() => _ = result.Value, isUrgent: true);
        return result;
    }

    private static void Work()
    {
        while (true)
        {
            Action work;
            lock (queue)
            {
                while (queue.Count == 0)
                    Monitor.Wait(queue);
                work = queue.Dequeue();
            }
            try
            {
                work();
            }
            catch (Exception error)
            {
                Debug.LogException("Background job", error);
            }
        }
    }
}
