/*
 * Steps the registered animators in list order, with the loop's position kept in a field so that
 * Remove can correct it when an animator leaves during a step.
 */
namespace GreyBastion.Engine;

/// <summary>All animators of the running game, stepped together.</summary>
public sealed class Animators
{
    private readonly List<Animator> running = [];
    private int next = -1;

    /// <summary>How many play now.</summary>
    public int Count => running.Count;

    internal void Add(Animator animator) => running.Add(animator);

    internal void Remove(Animator animator)
    {
        var place = running.IndexOf(animator);
        if (place < 0)
            return;
        running.RemoveAt(place);
        // Those behind the removed one move down a place; without this the running loop would skip
        // one.
        if (place <= next)
            next--;
    }

    internal void Step()
    {
        for (next = 0; next < running.Count; next++)
            running[next].Step();
        next = -1;
    }
}
