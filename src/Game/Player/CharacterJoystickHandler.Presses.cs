namespace GreyBastion.Game;

/// <summary>Presses that come too early: the last one is kept for a moment and done as soon as the body is free.</summary>
public sealed partial class CharacterJoystickHandler
{
    private const float Patience = 0.5f, RollPatience = 0.8f;

    private Func<bool>? wish;
    private double wishEnds;

    /// <summary>Does something now, or keeps it for later when it can't be done yet.</summary>
    /// <param name="attempt">Answers whether it was done, or never will be.</param>
    private void Ask(Func<bool> attempt)
    {
        if (!onInput)
            return;
        wish = attempt() ? null : attempt;
        wishEnds = Clock.Now + (fighter.isRolling ? RollPatience : Patience);
    }

    private void TryAgain()
    {
        if (wish is { } attempt && (!onInput || Clock.Now > wishEnds || attempt()))
            wish = null;
    }
}
