using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <content>Presses that come too early wait for a moment. Blows go last, or tapping attack would swallow all others.</content>
public sealed partial class CharacterJoystickHandler
{
    /// <summary>Longer than any move: a potion, a reload or another weapon waits until the player is free.</summary>
    private const float UntilFree = 6;

    /// <summary>By how many seconds a direction may come later than its button, or be let go earlier: two fingers never move at once.</summary>
    private const float FingerTime = 0.17f;

    /// <summary>A stick that flicks back through the middle is pushed less than that.</summary>
    private const float FirmPush = 0.4f;

    private readonly WaitingPress nextWeapon = new(UntilFree),
        nextMove = new(1.2f),
        nextItem = new(UntilFree),
        nextBlow = new(0.5f);
    private double begunAt = -1,
        pushedAt = -1;
    private Vector3 push,
        followedPush;

    /// <summary>Where the stick is pushed, or was a moment ago.</summary>
    private Vector3 Push => Clock.Unpaused - pushedAt < FingerTime ? push : Vector3.Zero;

    /// <summary>
    /// Whether the stick has been pushed elsewhere since a move began, but so soon that it was meant for it. Two keys are let go one by one,
    /// which is no new direction.
    /// </summary>
    public bool IsSteeredAnew =>
        animator.StateSeconds < FingerTime
        && Push != Vector3.Zero
        && (followedPush == Vector3.Zero || Angles.Between(Push, followedPush) > 50);

    /// <summary>Whether another press goes before a blow, or has only just begun something.</summary>
    private bool IsAnotherFirst => nextWeapon.IsWaiting || nextMove.IsWaiting || nextItem.IsWaiting || begunAt == Clock.Unpaused;

    /// <summary>Performs an action now, or as soon as the player can.</summary>
    /// <param name="press">The kind of press, of which only the last one waits.</param>
    /// <param name="attempt">Returns true when the action was performed or should be dropped.</param>
    private void DoOrWait(WaitingPress press, Func<bool> attempt)
    {
        if (!onInput)
            return;
        // What he pressed before and would only do after this, he no longer wants.
        if (press == nextMove)
            nextItem.Drop();
        if (press != nextWeapon)
            nextBlow.Drop();
        press.Set(attempt);
        Try(press);
        // An emote ends early, so that the player can act.
        if (press.IsWaiting && fighter.Plays(States.Emoji))
            animator.CrossFade(States.Idle, 0.1f);
    }

    private void RetryPresses()
    {
        // A press outlasts what can't be broken off, and those that go first. But nobody wants to strike long after his last tap.
        var isShort = fighter.Plays(States.Roll, States.HeavyAttack, States.Counter_Stance, States.NoEnergy);
        var isHeld = isShort || fighter.Plays(States.Skill, States.CombatSkill, States.SubAction);
        foreach (var press in (ReadOnlySpan<WaitingPress>)[nextWeapon, nextMove, nextItem])
        {
            if (isHeld)
                press.Hold();
            Try(press);
            isHeld |= press.IsWaiting;
        }
        if (isShort || IsAnotherFirst)
            nextBlow.Hold();
        Try(nextBlow);
    }

    /// <summary>Only one begins in a tick, since the next tick shows what the player does now.</summary>
    private void Try(WaitingPress press)
    {
        if (begunAt != Clock.Unpaused && press.Try())
            begunAt = Clock.Unpaused;
    }

    private void KeepPush()
    {
        if (LivePush.Length() > FirmPush || LivePush != Vector3.Zero && Push == Vector3.Zero)
            (push, pushedAt) = (LivePush, Clock.Unpaused);
        else if (nextMove.IsWaiting)
            pushedAt += Clock.Delta;
    }

    /// <summary>Where a move that begins now goes; zero for nowhere.</summary>
    private Vector3 FollowPush()
    {
        followedPush = Push;
        return Vector3.Transform(Push, Angles.Rotation(StickHeading));
    }
}
