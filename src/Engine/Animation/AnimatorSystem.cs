namespace GreyBastion.Engine;

/// <summary>All enabled animators, updated together.</summary>
public sealed class AnimatorSystem
{
    private readonly List<Animator> running = [];
    private int next = -1;

    internal void Add(Animator animator) => running.Add(animator);

    internal void Remove(Animator animator)
    {
        var index = running.IndexOf(animator);
        if (index < 0)
            return;
        running.RemoveAt(index);
        if (index <= next)
            next--;
    }

    internal void Step()
    {
        for (next = 0; next < running.Count; next++)
            if (running[next].Owner.IsPaused)
                running[next].Hold();
            else
                running[next].Step();
        next = -1;
    }
}
