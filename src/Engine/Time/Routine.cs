namespace GreyBastion.Engine;

/// <summary>A coroutine that runs over many ticks and ends with its owner.</summary>
public sealed class Routine
{
    private readonly IEnumerator<Wait> steps;
    private Wait wait;
    private double wakeTime;

    internal Routine(Entity owner, IEnumerator<Wait> steps)
    {
        Owner = owner;
        this.steps = steps;
    }

    /// <summary>Whether it came to its end or was stopped.</summary>
    public bool IsOver { get; private set; }

    /// <summary>Whether an exception ended it.</summary>
    public bool HasFailed { get; private set; }

    internal Entity Owner { get; }

    public void Stop() => IsOver = true;

    /// <summary>Lets a tick pass that doesn't count.</summary>
    internal void Hold() => wakeTime += Clock.Delta;

    /// <summary>Goes on as far as it can without waiting for another tick.</summary>
    internal void Advance(double now)
    {
        using var _ = FrameParts.Time(steps);
        try
        {
            while (!IsOver && IsReady(now))
            {
                if (!steps.MoveNext())
                {
                    IsOver = true;
                    return;
                }
                wait = steps.Current;
                wakeTime = now + wait.ForSeconds;
                if (wait is { Condition: null, Other: null })
                    return;
            }
        }
        catch (Exception error)
        {
            IsOver = HasFailed = true;
            Debug.LogException($"{(Owner as Behaviour)?.Owner.Path ?? Owner.ToString()}, routine", error);
        }
    }

    private bool IsReady(double now) => wait.Condition?.Invoke() ?? wait.Other?.IsOver ?? now >= wakeTime - 1e-6;
}
