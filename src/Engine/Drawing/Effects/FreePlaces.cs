using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>Finds room for names and numbers between those that are already on the screen.</summary>
public sealed class FreePlaces
{
    private const float Gap = 3;

    private readonly List<Box> taken = [];

    /// <summary>Frees everything.</summary>
    public void Clear() => taken.Clear();

    /// <summary>Occupies a rectangle.</summary>
    public void Take(Box box) => taken.Add(box);

    /// <summary>Whether nothing lies in a rectangle.</summary>
    public bool IsFree(Box box)
    {
        foreach (var other in taken)
            if (box.Left < other.Right && other.Left < box.Right && box.Top < other.Bottom && other.Top < box.Bottom)
                return false;
        return true;
    }

    /// <summary>How far a rectangle must move to lie free; null if that is farther than the limit.</summary>
    /// <param name="last">Its last move. Staying there is preferred to a place that is a little nearer, so that nothing jumps.</param>
    public Vector2? MoveToFree(Box box, Vector2 last, float limit)
    {
        if (IsFree(box))
            return Vector2.Zero;
        var (best, cost) = (default(Vector2?), float.MaxValue);
        foreach (var other in taken)
            for (var side = 0; side < 4; side++)
            {
                var move = side switch
                {
                    0 => new Vector2(0, other.Top - box.Bottom - Gap),
                    1 => new Vector2(other.Right - box.Left + Gap, 0),
                    2 => new Vector2(other.Left - box.Right - Gap, 0),
                    _ => new Vector2(0, other.Bottom - box.Top + Gap),
                };
                var far = move.Length();
                if (far > limit || far + Vector2.Distance(move, last) is var price && price >= cost)
                    continue;
                if (IsFree(box with { Left = box.Left + move.X, Top = box.Top + move.Y }))
                    (best, cost) = (move, price);
            }
        return best;
    }
}
