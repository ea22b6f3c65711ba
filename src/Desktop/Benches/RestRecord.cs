using System.Numerics;

namespace GreyBastion.Desktop;

/// <summary>How far the view turns on by itself once the player's hand rests, and how much of the hand's way it ignores.</summary>
internal sealed class RestRecord
{
    /// <summary>Below this part of the hand's own turn the view seems not to answer.</summary>
    private const float Answer = 0.2f;

    private readonly List<Vector2> drifts = [];
    private float unanswered,
        longestUnanswered;

    public static string Header => "turns on  at most  tilts on  at most  unanswered";

    /// <summary>Adds several records up.</summary>
    public static RestRecord Sum(IReadOnlyList<RestRecord> records)
    {
        var sum = new RestRecord { longestUnanswered = records.Max(static one => one.longestUnanswered) };
        sum.drifts.AddRange(records.SelectMany(static one => one.drifts));
        return sum;
    }

    /// <summary>Moves the mouse evenly, and watches the view until some time after it has stopped.</summary>
    public void Turn(HeadlessHost host, Vector2 pixels, int ticks, float rest)
    {
        var view = v3rdPersonCamera.instance!;
        for (var tick = 0; tick < ticks; tick++)
        {
            var (hand, before) = (view.mouseY, DirectionOf(view));
            host.World.Input.SlidePointer(pixels / ticks);
            host.World.Tick();
            var wanted = view.mouseY - hand;
            if (MathF.Abs(wanted) < 0.1f)
                continue;
            unanswered = (DirectionOf(view).Y - before.Y) / wanted < Answer ? unanswered + MathF.Abs(wanted) : 0;
            longestUnanswered = MathF.Max(longestUnanswered, unanswered);
        }
        var (start, farthest) = (DirectionOf(view), Vector2.Zero);
        host.RunUntil(
            () =>
            {
                var now = DirectionOf(view);
                farthest = Vector2.Max(farthest, new(MathF.Abs(Angles.Between(start.X, now.X)), MathF.Abs(now.Y - start.Y)));
                return false;
            },
            rest
        );
        drifts.Add(farthest);
    }

    /// <inheritdoc/>
    public override string ToString() =>
        FormattableString.Invariant(
            $"{drifts.DefaultIfEmpty().Average(static drift => drift.X), 7:0.0}°  {drifts.DefaultIfEmpty().Max(static drift => drift.X), 6:0.0}°  {drifts.DefaultIfEmpty().Average(static drift => drift.Y), 7:0.0}°  {drifts.DefaultIfEmpty().Max(static drift => drift.Y), 6:0.0}°  {longestUnanswered, 9:0.0}°"
        );

    /// <summary>The view's heading, and how far it looks down.</summary>
    private static Vector2 DirectionOf(v3rdPersonCamera view) =>
        new(view.Heading, -MathF.Asin(Math.Clamp(view.Owner.Forward.Y, -1, 1)) * 180 / MathF.PI);
}
