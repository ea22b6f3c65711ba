namespace GreyBastion.Fight;

/// <content>
/// Where rolls and blows go: where the stick is pushed around the press, and the nearer to it, the more that counts. Where he ran before counts
/// only if he goes on so.
/// </content>
public sealed partial class CharacterJoystickHandler
{
    /// <summary>By how many ticks a direction may come before or after its button: two fingers never move at once.</summary>
    private const int FingerTicks = 12;

    /// <summary>A stick that flicks back through the middle is pushed less than that.</summary>
    private const float FirmPush = 0.4f;

    private readonly Queue<Vector3> pushes = new(new Vector3[FingerTicks]);

    private Vector3 push,
        pushBeforePress,
        pushAroundPress;

    /// <summary>Where the move under way goes; null once another press asks for the next one.</summary>
    private Vector3? followedPush;
    private double pushedAt = -1;
    private int ticksSincePress = FingerTicks;

    private Vector3 LivePush => FrameManager.byFrame ? FrameVector : GetInput();

    /// <summary>Where the stick is pushed, or was a moment ago.</summary>
    private Vector3 Push => Clock.Unpaused - pushedAt < FingerTicks * Clock.Delta ? push : Vector3.Zero;

    private Vector3 MeantPush => pushAroundPress != Vector3.Zero ? pushAroundPress : Push;

    /// <summary>Whether a direction that came after the press shows that the move was meant to go elsewhere.</summary>
    public bool IsSteeredAnew => ticksSincePress < FingerTicks && followedPush is { } before && IsNew(MeantPush, before, angle: 20);

    /// <summary>Where a move that begins now goes; zero for nowhere.</summary>
    private Vector3 FollowPush()
    {
        followedPush = MeantPush;
        return Vector3.Transform(followedPush.Value, Angles.Rotation(StickHeading));
    }

    /// <summary>Whether a push goes elsewhere. Two keys are let go one by one, which is no new direction.</summary>
    private static bool IsNew(Vector3 push, Vector3 before, float angle = 50) =>
        push != Vector3.Zero && (before == Vector3.Zero || Angles.Between(push, before) > angle);

    /// <summary>Notes that a move was pressed just now, or a blow began.</summary>
    private void StartSteering()
    {
        (followedPush, pushBeforePress, pushAroundPress, ticksSincePress) = (null, pushes.Peek(), Vector3.Zero, -pushes.Count);
        foreach (var earlier in pushes)
            CountPush(earlier);
    }

    private void KeepPush()
    {
        pushes.Dequeue();
        pushes.Enqueue(LivePush);
        if (LivePush.Length() > FirmPush || LivePush != Vector3.Zero && Push == Vector3.Zero)
            (push, pushedAt) = (LivePush, Clock.Unpaused);
        else if (nextMove.IsWaiting || nextHeavy.IsWaiting)
            pushedAt += Clock.Delta;
        if (ticksSincePress == FingerTicks)
            return;
        CountPush(LivePush);
        // Who still holds it can steer the move until it begins.
        if (ticksSincePress == FingerTicks && !IsNew(pushAroundPress, LivePush))
            pushAroundPress = Vector3.Zero;
    }

    private void CountPush(Vector3 push)
    {
        if (push.Length() > FirmPush && IsNew(push, pushBeforePress))
            pushAroundPress += push * MathF.Pow(FingerTicks - Math.Abs(ticksSincePress), 2);
        ticksSincePress++;
    }
}
