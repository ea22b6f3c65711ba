namespace GreyBastion.Engine;

/// <summary>All routines of the running game.</summary>
public sealed class Routines
{
    private readonly List<Routine> running = [];

    /// <summary>Starts one at once; it runs up to its first wait before the call returns.</summary>
    public Routine Start(Entity owner, IEnumerator<Wait> steps)
    {
        var routine = new Routine(owner, steps);
        if (owner.IsDestroyed || owner is Behaviour { IsRunning: false, WasCreated: true, Owner.IsActiveInWorld: false })
        {
            routine.Stop();
            return routine;
        }
        running.Add(routine);
        routine.Advance(Clock.Now);
        return routine;
    }

    /// <summary>Ends all that this owner started.</summary>
    public void StopAll(Entity owner)
    {
        foreach (var routine in running)
            if (ReferenceEquals(routine.Owner, owner))
                routine.Stop();
    }

    internal void Step()
    {
        var count = running.Count;
        for (var i = 0; i < count; i++)
            if (running[i].Owner.IsDestroyed)
                running[i].Stop();
            else if (running[i].Owner.IsHeld)
                running[i].Hold();
            else
                running[i].Advance(Clock.Now);
        running.RemoveAll(static r => r.IsOver);
    }
}
