namespace GreyBastion.Game;

/// <summary>The input buffer: the last press that came too early is retried for a moment.</summary>
public sealed partial class CharacterJoystickHandler
{
    private const float BufferTime = 0.5f,
        BufferTimeWhileRolling = 0.8f;

    private Func<bool>? bufferedAction;
    private double bufferExpires;

    /// <summary>Performs an action now, or buffers it when the player is busy.</summary>
    /// <param name="attempt">Returns true when the action was performed or should be dropped.</param>
    private void DoOrBuffer(Func<bool> attempt)
    {
        if (!onInput)
            return;
        bufferedAction = attempt() ? null : attempt;
        bufferExpires = Clock.Unpaused + (fighter.Action.isRolling ? BufferTimeWhileRolling : BufferTime);
    }

    private void RetryBuffered()
    {
        if (bufferedAction is { } attempt && (!onInput || Clock.Unpaused > bufferExpires || attempt()))
            bufferedAction = null;
    }
}
