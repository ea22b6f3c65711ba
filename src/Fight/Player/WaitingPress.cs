namespace GreyBastion.Fight;

/// <summary>The last press of a kind that came too early: what it does, and until when it waits.</summary>
/// <param name="patience">The seconds for which it waits.</param>
internal sealed class WaitingPress(float patience)
{
    private Func<bool>? attempt;
    private double expires;

    public bool IsWaiting => attempt != null;

    /// <summary>Takes the place of the one before.</summary>
    /// <param name="attempt">Returns true when it was performed or should be dropped.</param>
    public void Set(Func<bool> attempt) => (this.attempt, expires) = (attempt, Clock.Unpaused + patience);

    /// <summary>Performs it if the player can; false while it goes on waiting, or once it has waited too long.</summary>
    public bool Try()
    {
        if (Clock.Unpaused > expires)
            Drop();
        if (attempt?.Invoke() != true)
            return false;
        Drop();
        return true;
    }

    public void Drop() => attempt = null;

    /// <summary>Makes this tick not count.</summary>
    public void Hold() => expires += Clock.Delta;
}
