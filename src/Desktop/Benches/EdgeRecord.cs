/*
 * Measures tick by tick whether walls come between the camera and the player. Watch casts from the
 * eye to his chest and to both sides of it, and follows the camera's distance and steps. It
 * expects to be called once after each tick of the world, with Pause before each new start. Sum
 * adds the counters and keeps the highest peaks, and ToString turns ticks into shares and seconds.
 */
using System.Numerics;

namespace GreyBastion.Desktop;

/// <summary>For how long the edges of walls hid the player, and how near and how restless the camera was.</summary>
internal sealed class EdgeRecord
{
    /// <summary>
    /// The cast stops AtPlayer short of its goal, and HalfBody is measured to either side of the
    /// chest. Noticed is in seconds and stands in Header as &gt; 0.2 s.
    /// </summary>
    private const float ChestHeight = 1.2f,
        HalfBody = 0.2f,
        AtPlayer = 0.3f,
        Noticed = 0.2f;

    /// <summary>
    /// Counted in ticks, except noticed, which counts stretches. The current stretch is in run,
    /// which falls to 0 as soon as the chest is in sight.
    /// </summary>
    private int ticks,
        half,
        hidden,
        run,
        longest,
        noticed;
    private float distances,
        fastest,
        longestStep;
    /// <summary>
    /// Null after a pause, so that the next tick has nothing to compare with and a jump counts
    /// neither as speed nor as a step.
    /// </summary>
    private Vector3? last;
    private float lastDistance;

    public static string Header => "hidden  partly  longest  > 0.2 s  distance  fastest  longest step";

    /// <summary>Whether he was hidden in the last tick.</summary>
    public bool IsHidden => run > 0;

    /// <summary>Adds several records up.</summary>
    public static EdgeRecord Sum(IReadOnlyList<EdgeRecord> records) =>
        new()
        {
            ticks = records.Sum(static one => one.ticks),
            half = records.Sum(static one => one.half),
            hidden = records.Sum(static one => one.hidden),
            longest = records.Max(static one => one.longest),
            noticed = records.Sum(static one => one.noticed),
            distances = records.Sum(static one => one.distances),
            fastest = records.Max(static one => one.fastest),
            longestStep = records.Max(static one => one.longestStep),
        };

    /// <summary>Looks at one tick.</summary>
    public void Watch(v3rdPersonCamera view, SceneObject player)
    {
        var (eye, chest) = (view.Owner.Position, player.Position + Vector3.UnitY * ChestHeight);
        ticks++;
        run = IsCovered(eye, chest) ? run + 1 : 0;
        hidden += run > 0 ? 1 : 0;
        // Tests the points left and right of the chest as the camera sees them; one covered side
        // is enough. Wholly hidden ticks can count here too.
        half += IsCovered(eye, chest + view.Owner.Right * HalfBody) || IsCovered(eye, chest - view.Owner.Right * HalfBody) ? 1 : 0;
        // The test for equality counts a stretch once, at the tick where it reaches the limit: one
        // of 40 ticks adds one, not one for each tick beyond it.
        noticed += run == (int)(Noticed / Clock.Delta) ? 1 : 0;
        longest = Math.Max(longest, run);
        var distance = Vector3.Distance(eye, chest);
        distances += distance;
        if (last is { } before)
        {
            fastest = MathF.Max(fastest, MathF.Abs(distance - lastDistance) / Clock.Delta);
            // What the view reports as HandStep is taken off first, so only the rest of the
            // movement counts.
            longestStep = MathF.Max(longestStep, (eye - before - view.HandStep).Length());
        }
        (last, lastDistance) = (eye, distance);
    }

    /// <summary>Notes that the camera may have jumped.</summary>
    public void Pause() => (last, run) = (null, 0);

    /// <inheritdoc/>
    public override string ToString()
    {
        // At least 1, so that an empty record doesn't divide by zero; as a float it also keeps the
        // shares from being cut to whole numbers.
        var all = MathF.Max(1, ticks);
        return FormattableString.Invariant(
            $"{hidden / all, 6:0.00%}  {half / all, 6:0.00%}  {longest * Clock.Delta, 5:0.00} s  {noticed, 7}  {distances / all, 6:0.0} m  {fastest, 7:0.0}  {longestStep * 100, 9:0} cm"
        );
    }

    /// <summary>
    /// With the eye 4 away the cast is 3.7 long, so a wall right at the player doesn't count as
    /// cover. Walls that the main camera sees through don't either.
    /// </summary>
    private static bool IsCovered(Vector3 eye, Vector3 point) =>
        World.Current.Physics.Cast(eye, point - eye, Vector3.Distance(eye, point) - AtPlayer, Layers.Walls) is { } wall
        && Camera.Main?.SeesThrough(wall.Point) != true;
}
