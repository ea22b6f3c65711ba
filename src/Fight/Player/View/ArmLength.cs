namespace GreyBastion.Fight;

/// <summary>
/// Pulls the camera in where there is little room behind the player, softly enough for the eye to follow, and lets it out slowly, once the
/// room has lasted.
/// </summary>
internal sealed class ArmLength
{
    /// <summary>How many seconds lie between the times for which it knows how long it may be.</summary>
    public const float Ahead = 0.13f;

    private const float InSpeed = 11.7f,
        OutSpeed = 3,
        InAcceleration = 90,
        Braking = 150,
        OutAcceleration = 6,
        StaysFor = 0.6f;

    private double neededAt = double.MinValue;
    private float speed;

    /// <summary>Metres from the point that it looks at to the camera.</summary>
    public float Metres { get; private set; }

    /// <summary>Goes there at once, as after a jump.</summary>
    public void Jump(float free) => (Metres, speed, neededAt) = (free, 0, double.MinValue);

    /// <summary>Notes that something has pulled the camera in.</summary>
    public void Shorten(float free)
    {
        free = MathF.Max(free, CameraRoom.NearestInCorner);
        if (free < Metres)
            (Metres, speed, neededAt) = (free, MathF.Min(speed, 0), Clock.Now);
    }

    /// <summary>Goes on by a tick, as fast as it must to be short enough in time.</summary>
    /// <param name="free">How long the arm may be now, and later.</param>
    /// <param name="flick">How much of the way it goes at once, as the player turns the view too fast to see it.</param>
    public void Step(ReadOnlySpan<float> free, float flick)
    {
        var (shortest, needed) = (free[0], (free[0] - Metres) / Ahead);
        for (var i = 1; i < free.Length; i++)
            (shortest, needed) = (MathF.Min(shortest, free[i]), MathF.Min(needed, (free[i] - Metres) / (Ahead * i)));
        Metres = float.Lerp(Metres, shortest, flick);
        var missing = shortest - Metres;
        if (missing < 0.05f)
            neededAt = Clock.Now;
        var goal =
            missing < 0 ? MathF.Max(needed, -InSpeed)
            : Clock.Now < neededAt + StaysFor ? 0
            : MathF.Min(missing * 6, OutSpeed);
        var faster = speed < 0 ? Braking : OutAcceleration;
        speed += Math.Clamp(goal - speed, -InAcceleration * Clock.Delta, faster * Clock.Delta);
        Metres += speed * Clock.Delta;
    }
}
