namespace GreyBastion.Fight;

/// <summary>Moves the camera to where it has room: in quickly, out slowly and only once the room has lasted.</summary>
internal sealed class CameraMove
{
    private const float InSpeed = 8,
        OutSpeed = 1.5f,
        InAcceleration = 60,
        OutAcceleration = 3,
        StaysFor = 1.5f;

    /// <summary>How much of the way it covers in a second, and the most degrees.</summary>
    private const float TurnRate = 4,
        FastestTurn = 70;

    private double neededAt = double.MinValue;
    private float speed;

    /// <summary>The longest arm that it has let itself out to.</summary>
    public float Length { get; private set; }

    /// <summary>Degrees that it has turned round the player, and looks down more steeply, than was wanted.</summary>
    public float Aside { get; private set; }

    /// <inheritdoc cref="Aside"/>
    public float Steeper { get; private set; }

    /// <summary>Goes there at once, as after a jump.</summary>
    public void Jump(in CameraArm wanted, in CameraArm allowed)
    {
        Length = allowed.Length;
        Aside = Angles.Between(wanted.Heading, allowed.Heading);
        Steeper = allowed.Pitch - wanted.Pitch;
        speed = 0;
        neededAt = double.MinValue;
    }

    /// <summary>Goes on by a tick.</summary>
    public void Step(in CameraArm wanted, in CameraArm allowed)
    {
        var missing = allowed.Length - Length;
        if (missing < 0.05f)
            neededAt = Clock.Now;
        var goal = missing > 0 && Clock.Now < neededAt + StaysFor ? 0 : Math.Clamp(missing * 6, -InSpeed, OutSpeed);
        var most =
            (
                goal < speed ? InAcceleration
                : speed < 0 ? InAcceleration
                : OutAcceleration
            ) * Clock.Delta;
        speed += Math.Clamp(goal - speed, -most, most);
        Length += speed * Clock.Delta;
        Aside = Towards(Aside, Angles.Between(wanted.Heading, allowed.Heading));
        Steeper = Towards(Steeper, allowed.Pitch - wanted.Pitch);
    }

    private static float Towards(float from, float to) =>
        from + Math.Clamp((to - from) * TurnRate, -FastestTurn, FastestTurn) * Clock.Delta;
}
