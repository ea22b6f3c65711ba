namespace GreyBastion.Fight;

/// <summary>
/// Pulls the camera in where there is little room behind the player, softly enough for the eye to follow, and lets it out slowly, once the
/// room has lasted.
/// </summary>
internal sealed class ArmLength
{
    private const float InSpeed = 4,
        MostFaster = 3,
        FasterPerDegree = 0.03f,
        OutSpeed = 3,
        InAcceleration = 25,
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

    /// <summary>Goes on by a tick.</summary>
    /// <param name="free">How long the arm may be.</param>
    /// <param name="turning">How fast the player turns the view, in degrees a second: with it, the camera must keep out of walls.</param>
    /// <param name="flick">How much of the way it goes at once, as the player turns the view too fast to see it.</param>
    public void Step(float free, float turning, float flick)
    {
        Metres = float.Lerp(Metres, free, flick);
        var fastest = InSpeed + MathF.Min(MostFaster, MathF.Abs(turning) * FasterPerDegree);
        var missing = free - Metres;
        if (missing < 0.05f)
            neededAt = Clock.Now;
        var goal = missing > 0 && Clock.Now < neededAt + StaysFor ? 0 : Math.Clamp(missing * 6, -fastest, OutSpeed);
        var most = (goal < speed || speed < 0 ? InAcceleration : OutAcceleration) * Clock.Delta;
        speed += Math.Clamp(goal - speed, -most, most);
        Metres += speed * Clock.Delta;
    }
}
