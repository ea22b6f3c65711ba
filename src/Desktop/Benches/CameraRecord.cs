/*
 * Judges the player's camera from one call of Watch per tick. Each watched tick goes to Measure,
 * which follows the distance to the player, and to Sight; every twelfth also counts as a picture,
 * whose contents are examined. Pause cuts the series, so that a jump of the camera counts neither
 * as speed nor as a turn. The fields hold plain totals, which Sum can add up and only ToString
 * turns into shares.
 */
using System.Numerics;

namespace GreyBastion.Desktop;

/// <summary>What the player's camera showed over some time.</summary>
internal sealed class CameraRecord
{
    private const int TicksPerPicture = 12;
    /// <summary>
    /// The first two are shares of a picture and stand as &gt; 10% and &gt; 25% in Header, which
    /// has to change with them. The distances are in the world's units, and AfterCloseUp is in
    /// seconds.
    /// </summary>
    private const float MuchOutside = 0.1f,
        MuchBlocked = 0.25f,
        NearEnemy = 6,
        ChestHeight = 1.2f,
        HeadHeight = 1.6f,
        SmallestTurn = 0.3f,
        AfterCloseUp = 0.6f;

    private int ticks,
        pictures,
        muchOutside,
        muchBlocked,
        missingPlayer,
        enemies,
        shownEnemies,
        turns;
    private double outside,
        blocked;
    /// <summary>
    /// The direction is 1 while the camera moves away, -1 while it comes nearer, and 0 until the
    /// first clear movement after a pause.
    /// </summary>
    private float fastest,
        direction;
    /// <summary>
    /// The lowest value means that no close-up has been seen, so speed counts from the start.
    /// </summary>
    private double closeUpAt = double.MinValue;
    /// <summary>
    /// Null after a pause. The extreme is the farthest point reached in the current direction, from
    /// which a turn back is measured.
    /// </summary>
    private float? last,
        extreme;

    public static string Header => "outside  > 10%  near walls  > 25%  no player  enemies  fastest  turns/min  minutes";

    /// <summary>What hid the player, and how evenly the camera moved.</summary>
    public SightRecord Sight { get; private init; } = new();

    /// <summary>How long it has watched.</summary>
    public float Seconds => ticks * Clock.Delta;

    /// <summary>Adds several records up.</summary>
    public static CameraRecord Sum(IReadOnlyList<CameraRecord> records)
    {
        // Totals are added, so a place with 300 pictures weighs three times as much as one with
        // 100. The running state of Measure isn't carried over.
        var sum = new CameraRecord { Sight = SightRecord.Sum(records.Select(static one => one.Sight)) };
        foreach (var one in records)
        {
            (sum.ticks, sum.pictures, sum.muchOutside) = (
                sum.ticks + one.ticks,
                sum.pictures + one.pictures,
                sum.muchOutside + one.muchOutside
            );
            (sum.missingPlayer, sum.turns) = (sum.missingPlayer + one.missingPlayer, sum.turns + one.turns);
            (sum.enemies, sum.shownEnemies) = (sum.enemies + one.enemies, sum.shownEnemies + one.shownEnemies);
            (sum.outside, sum.blocked, sum.muchBlocked) = (
                sum.outside + one.outside,
                sum.blocked + one.blocked,
                sum.muchBlocked + one.muchBlocked
            );
            sum.fastest = MathF.Max(sum.fastest, one.fastest);
        }
        return sum;
    }

    /// <summary>Looks at one tick.</summary>
    public void Watch()
    {
        // When another camera shows the scene or a cut-scene plays, the tick isn't counted, and
        // Seconds stands still.
        if (
            v3rdPersonCamera.instance is not { IsActiveCamera: true, target: { } player } view
            || Camera.Main != view.myCamera
            || Cutscene.IsPlaying
        )
        {
            Pause();
            return;
        }
        // A combat banner and the last kill of a fight pull the camera close on purpose.
        if (view.onImageTextEffect || PlayerFeedback.instance is { IsShowingFinalKill: true })
            closeUpAt = Clock.Now;
        // Has to come before the picture is taken, which reads the distance that Measure stores in
        // last.
        Measure(Vector3.Distance(view.Owner.Position, player.Position + Vector3.UnitY * ChestHeight));
        Sight.Watch(view, player, isSteady: Clock.Now > closeUpAt + AfterCloseUp);
        // Ticks 0, 12 and 24 give pictures, so 25 ticks give three. Without a room plan the tick
        // still counts, but its picture is dropped.
        if (ticks++ % TicksPerPicture != 0 || MissionRoom.instance is not { Plan: { } plan })
            return;
        pictures++;
        var (share, wall) = PictureShares.Of(view.myCamera, plan, last!.Value);
        (outside, blocked) = (outside + share, blocked + wall);
        if (share > MuchOutside)
            muchOutside++;
        if (wall > MuchBlocked)
            muchBlocked++;
        // He counts as missing if his chest or his head is off the screen, or if a wall hides his
        // chest.
        if (
            !IsShown(view.myCamera, player.Position, ChestHeight)
            || !IsShown(view.myCamera, player.Position, HeadHeight)
            || IsBehindWall(view.Owner.Position, player.Position + Vector3.UnitY * ChestHeight)
        )
            missingPlayer++;
        // Counts enemies anew in each picture: one that stays near for ten pictures adds ten. Only
        // the screen's edges matter here, not walls in between.
        foreach (var enemy in BattleManager.instance!.enemys)
            if (!enemy.IsDestroyed && !enemy.IsDead() && Vector3.Distance(enemy.Owner.Position, player.Position) < NearEnemy)
            {
                enemies++;
                if (IsShown(view.myCamera, enemy.Owner.Position, ChestHeight))
                    shownEnemies++;
            }
    }

    /// <summary>Notes that time passes unwatched, in which the camera may have jumped.</summary>
    public void Pause()
    {
        (last, extreme, direction) = (null, null, 0);
        Sight.Pause();
    }

    /// <inheritdoc/>
    public override string ToString()
    {
        // At least one picture is assumed, so that an empty record prints zeros instead of
        // dividing by zero.
        var (taken, minutes) = (Math.Max(1, pictures), Seconds / 60);
        return FormattableString.Invariant(
            $"{outside / taken, 7:0.0%}  {muchOutside / (float)taken, 5:0.0%}  {blocked / taken, 10:0.0%}  {muchBlocked / (float)taken, 5:0.0%}  {missingPlayer / (float)taken, 9:0.0%}  {shownEnemies / (float)Math.Max(1, enemies), 7:0%}  {fastest, 7:0.0}  {turns / MathF.Max(0.01f, minutes), 9:0}  {minutes, 7:0.0}"
        );
    }

    /// <summary>Follows the distance from camera to player: its speed, and how often it changes between nearer and farther.</summary>
    private void Measure(float distance)
    {
        // Needs a distance from the tick before, and leaves out close-ups and the 0.6 seconds
        // after them.
        if (last is { } before && Clock.Now > closeUpAt + AfterCloseUp)
            fastest = MathF.Max(fastest, MathF.Abs(distance - before) / Clock.Delta);
        last = distance;
        extreme ??= distance;
        // Small swings are ignored. From 4.0 to 4.35 sets the direction without a turn, 4.6 moves
        // the extreme, 4.4 changes nothing, and 4.25 lies 0.35 back and counts as one turn.
        if ((distance - extreme.Value) * direction > 0)
            extreme = distance;
        else if (MathF.Abs(distance - extreme.Value) > SmallestTurn)
        {
            if (direction != 0)
                turns++;
            (direction, extreme) = (MathF.Sign(distance - extreme.Value), distance);
        }
    }

    private static bool IsShown(Camera camera, Vector3 foot, float height)
    {
        // Divides by the screen's size, so that 0 to 1 is the visible range on both axes. Depth is
        // left as it is and must be positive, or the point lies behind the camera.
        var at = camera.ToScreen(foot + Vector3.UnitY * height) / new Vector3(World.Current.Stage.ScreenSize, 1);
        return at is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 };
    }

    private static bool IsBehindWall(Vector3 eye, Vector3 chest)
    {
        const float AtPlayer = 0.6f;
        // Casts from the chest to the eye. A hit within 0.6 of the chest doesn't count, nor does a
        // wall that the camera sees through.
        return World.Current.Physics.Cast(chest, eye - chest, Vector3.Distance(eye, chest), Layers.Walls) is { } wall
            && wall.Distance > AtPlayer
            && Camera.Main?.SeesThrough(wall.Point) != true;
    }
}
