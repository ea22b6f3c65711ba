using System.Numerics;

namespace GreyBastion.Engine;

/// <content>Gets an agent going again that something holds up.</content>
public partial class PathAgent
{
    private const float Patience = 1.2f,
        LeastProgress = 0.5f,
        LongestHop = 1,
        HopTime = 0.15f;

    private (Vector3 Position, double Time) progress;
    private int hops;

    /// <summary>
    /// Lifts an agent over the edge that it is caught on: to the middle of the free ground beside it, and if that doesn't help, a step
    /// along its path.
    /// </summary>
    /// <param name="isRunning">Whether it tries to get ahead.</param>
    protected void Unstick(bool isRunning)
    {
        var (position, now) = (Owner.Position, Clock.Unpaused);
        if (!isRunning || HasArrived || !CanArrive || IsBlocked || Flatten(position - progress.Position).Length() > LeastProgress)
            (progress, hops) = ((position, now), 0);
        if (now - progress.Time < Patience)
            return;
        progress = (position, now);
        var map = World.Current.WalkMap;
        var step = Flatten(NextCorner - position);
        var free = map.Nearest(hops++ % 2 == 0 ? position : position + step * MathF.Min(1, LongestHop / step.Length()));
        Tween.Move(Owner, free, HopTime);
    }
}
