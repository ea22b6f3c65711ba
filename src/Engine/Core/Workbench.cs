namespace GreyBastion.Engine;

/// <summary>Does long work beside the game, on few threads that step back when the game needs the processor.</summary>
public static class Workbench
{
    private static readonly PriorityQueue<Action, (bool, long)> waiting = new();
    private static readonly int most = Math.Clamp(Environment.ProcessorCount / 2, 1, 4);
    private static int threads;
    private static long count;

    /// <summary>Does something as soon as a hand is free: what is urgent before all else, and otherwise in order.</summary>
    public static void Do(Action work, bool isUrgent)
    {
        lock (waiting)
        {
            waiting.Enqueue(work, (!isUrgent, count++));
            if (threads < most && threads < waiting.Count)
                new Thread(Work) { IsBackground = true, Priority = ThreadPriority.BelowNormal, Name = $"Workbench {++threads}" }.Start();
            Monitor.Pulse(waiting);
        }
    }

    private static void Work()
    {
        while (true)
        {
            Action work;
            lock (waiting)
            {
                while (waiting.Count == 0)
                    Monitor.Wait(waiting);
                work = waiting.Dequeue();
            }
            try
            {
                work();
            }
            catch (Exception error)
            {
                Debug.LogError(error.ToString());
            }
        }
    }
}
