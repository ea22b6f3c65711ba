namespace GreyBastion.Fight;

/// <summary>
/// Tells when a hand flicks a mouse or a finger: a moment ago it rested, and it has already gone far. How far that is depends on the hand, as mice
/// differ by a factor of eight. Slower movements, such as sliding the mouse back, don't count.
/// </summary>
internal sealed class FlickDetector
{
    private const int Ticks = 8,
        RestTicks = 3,
        SnapTicks = 18;
    private const float RestShare = 0.1f,
        FarShare = 0.3f,
        Forgetting = 0.998f;

    private readonly float[] moves = new float[Ticks];
    private float usual;
    private bool hasFlicked;
    private int side,
        ticksSinceFlick;

    /// <summary>Follows the hand for a tick; -1 or 1 if it flicks to the left or right.</summary>
    /// <param name="move">How far it moved in this tick.</param>
    /// <param name="least">How far any flick goes.</param>
    /// <param name="isLocked">Whether an enemy is locked. Otherwise the hand turns the view, and goes about twice as far.</param>
    public int Follow(float move, float least, bool isLocked)
    {
        Array.Copy(moves, 1, moves, 0, Ticks - 1);
        moves[^1] = move;
        var (way, atFirst) = (0f, 0f);
        for (var tick = 0; tick < Ticks; tick++)
        {
            way += moves[tick];
            if (tick < RestTicks)
                atFirst = way;
        }
        var isFar = MathF.Abs(way) >= MathF.Max(least, usual * FarShare);
        usual = MathF.Max(usual * Forgetting, MathF.Abs(way) / (isLocked ? 1 : 2));
        var isFlick = isFar && !hasFlicked && atFirst / way <= RestShare;
        hasFlicked = isFar && (hasFlicked || isFlick);
        ticksSinceFlick++;
        // A hand that snaps back at once hasn't seen the next enemy yet.
        if (!isFlick || MathF.Sign(way) == -side && ticksSinceFlick < SnapTicks)
            return 0;
        (side, ticksSinceFlick) = (MathF.Sign(way), 0);
        return side;
    }
}
