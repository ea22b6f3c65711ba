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

    /// <summary>Poses bodies that have come since the animations ran, before they are drawn with their arms spread.</summary>
    internal void Begin()
    {
        for (next = 0; next < running.Count; next++)
            if (running[next].State == null)
                running[next].Begin();
        next = -1;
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

    /// <summary>Lets bodies follow objects that turned or moved at once, unless that is seen from somewhere else now.</summary>
    internal void FollowObjects()
    {
        var isCut = World.Current.Stage.HasCut;
        foreach (var animator in running)
            animator.FollowObject(isCut);
    }
}
