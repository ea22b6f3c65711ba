namespace GreyBastion.Fight;

/// <summary>
/// The switch of frame sync, for developers: F9 turns it on, F10 off. While it is on, it logs where the stick points, and the warrior
/// follows <see cref="CharacterJoystickHandler.FrameVector"/> instead. Nothing is sent.
/// </summary>
public sealed class FrameManager : Behaviour
{
    private const int StepsBetween = 9,
        Idle = 135,
        Right = 45;

    private static readonly WorldLocal<SyncState> sync = new(static () => new());

    private int lastDirectionNumber;

    /// <summary>Whether frame sync is on.</summary>
    public static bool byFrame
    {
        get => sync.Value.IsOn;
        set => sync.Value.IsOn = value;
    }

    /// <summary>Physics steps until the next report.</summary>
    public int FixedUpCount { get; private set; }

    /// <summary>Where the stick points, clockwise from ahead in steps of two degrees, from 0 to 179.</summary>
    public static int RotateWithView()
    {
        var push = CharacterJoystickHandler.instance?.GetInput() ?? Vector3.Zero;
        if (push.Z == 0)
            return push.X > 0 ? Right : Idle;
        var heading = MathF.Atan(push.X / push.Z) * 180 / MathF.PI;
        return (int)(
            (
                push.Z < 0 ? heading + 180
                : heading < 0 ? heading + 360
                : heading
            ) * 0.5f
        );
    }

    /// <summary>Reports where the stick points now.</summary>
    public void RegularSend() => SendStandardMessage(FrameMessageType.MOVE, RotateWithView());

    /// <summary>Logs a direction when it differs from the last one.</summary>
    public void SendStandardMessage(FrameMessageType _messageType, int directionnumber)
    {
        if (directionnumber == lastDirectionNumber)
            return;
        lastDirectionNumber = directionnumber;
        Debug.LogError($"Sending direction {directionnumber}; the answer belongs in {nameof(CharacterJoystickHandler)}.FrameVector");
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        var input = World.Current.Input;
        if (input.WasPressed(Key.F9))
        {
            Debug.LogError("Frame sync is on");
            byFrame = true;
        }
        else if (input.WasPressed(Key.F10))
        {
            Debug.LogError("Frame sync is off");
            (byFrame, FixedUpCount) = (false, 0);
        }
    }

    /// <inheritdoc/>
    protected override void OnFixedStep()
    {
        if (!byFrame || --FixedUpCount >= 0)
            return;
        FixedUpCount = StepsBetween;
        RegularSend();
    }

    private sealed class SyncState
    {
        public bool IsOn { get; set; }
    }
}
