namespace GreyBastion.Fight;

/// <summary>
/// Tilts the view so that the player's legs stay above the buttons, and the heads of the enemies before him in the picture. Where there is
/// no room for both, the enemies come first, and he is seen from the head down.
/// </summary>
internal sealed class ViewTilt
{
    /// <summary>Where the buttons begin to cover his legs, and how high a head may be, as parts of the picture's height.</summary>
    private const float LowestKnees = 0.77f,
        HighestHead = 0.17f;

    /// <summary>How low his own head may be, if an enemy's would be cut off.</summary>
    private const float LowestHead = 0.62f;

    /// <summary>By how many degrees it looks down more from right behind him, so that one sees the fight over his head.</summary>
    private const float TippedClose = 8;

    /// <summary>How much of a missing angle it looks down more to show him, and the most degrees.</summary>
    private const float PartTipped = 0.45f,
        MostTipped = 20;

    /// <summary>How near enemies have to be seen whole; a boss always.</summary>
    private const float Near = 9;

    /// <summary>How much of a missing angle the view and the camera make up for in a tick, and the most degrees.</summary>
    private const float RaiseRate = 0.08f,
        LowerRate = 0.03f,
        FastestTurn = 0.3f,
        MostLowered = 30;

    /// <summary>What must stay above the buttons.</summary>
    private const float KneeHeight = 0.5f;

    /// <summary>How softly the view tips down after a player who would leave the picture, in seconds, and degrees a second at most.</summary>
    private const float TipTime = 0.07f,
        FastestTip = 120;

    private float raised,
        lastWanted,
        speed;
    private float? shown;

    /// <summary>By how many degrees less the camera looks down on the player, so that he and a tall enemy fit into the picture.</summary>
    public float Lowered { get; private set; }

    /// <summary>How far the view looks down, in degrees.</summary>
    /// <param name="camera">The camera, for its field of view.</param>
    /// <param name="eye">Where it is.</param>
    /// <param name="heading">Where it looks.</param>
    /// <param name="wanted">How far down it would look, in degrees.</param>
    /// <param name="player">The player's place.</param>
    /// <param name="head">His head, which he lowers as he rolls.</param>
    /// <param name="mayTurn">Whether it may turn by itself.</param>
    public float Find(Camera camera, Vector3 eye, float heading, float wanted, Vector3 player, Vector3 head, bool mayTurn)
    {
        var byHand = wanted - lastWanted;
        lastWanted = wanted;
        wanted += TippedClose * CameraRoom.Closeness(Vector3.Distance(eye, head));
        var toKnees = Down(eye, heading, player + Vector3.UnitY * KneeHeight) - AngleAt(camera, LowestKnees) - wanted;
        // It makes up for a part of what is missing, so that it still answers the player's hand.
        var flattest = wanted + MathF.Min(toKnees, toKnees * PartTipped);
        var goal = MathF.Max(wanted, flattest);
        if (mayTurn)
        {
            var steepest = DownToHeads(eye, heading, player) - AngleAt(camera, HighestHead);
            raised += Math.Clamp((MathF.Max(0, goal - steepest) - raised) * RaiseRate, -FastestTurn, FastestTurn);
            Lowered = Math.Clamp(Lowered + Math.Clamp((flattest - steepest) * LowerRate, -FastestTurn, FastestTurn), 0, MostLowered);
        }
        var toHead = Down(eye, heading, head) - AngleAt(camera, LowestHead) - wanted;
        return Follow(MathF.Max(goal - raised, wanted + Math.Clamp(toHead * PartTipped, 0, MostTipped)), byHand);
    }

    /// <summary>Forgets how far it looked down, as after a jump.</summary>
    public void Jump() => shown = null;

    /// <summary>Follows the player's hand at once, and tips softly by itself.</summary>
    private float Follow(float goal, float byHand)
    {
        var missing = goal - (shown ?? goal);
        var step = Math.Clamp(byHand, MathF.Min(0, missing), MathF.Max(0, missing));
        step += Glide.Step(missing - step, ref speed, TipTime, FastestTip);
        shown = goal - missing + step;
        return shown.Value;
    }

    /// <summary>Whether no wall stands between the player and an enemy.</summary>
    public static bool IsInSight(Vector3 player, Vector3 enemy) =>
        World.Current.Physics.Cast(player + Vector3.UnitY, enemy - player, Vector3.Distance(player, enemy), Layers.Walls) == null;

    /// <summary>How far down one looks at the highest head or raised weapon of those who come at the player from the front.</summary>
    private static float DownToHeads(Vector3 eye, float heading, Vector3 player)
    {
        const float WithWeapon = 1.15f,
            OutOfView = 45;
        var (forward, highest) = (Angles.Direction(heading), 90f);
        foreach (var enemy in BattleManager.instance?.enemys ?? [])
            if (
                enemy is { IsDestroyed: false, Owner: { IsActive: true, Position: var at }, bodyNode: { } body }
                && !enemy.IsDead()
                && (Vector3.Distance(at, player) < Near || enemy.roleType == RoleType.Enemy_Boss)
                && Vector3.Dot(at - player, forward) > 0
                && MathF.Abs(Angles.Between(heading, Angles.Of(at - eye))) < OutOfView
                && Down(eye, heading, at + Vector3.UnitY * (body.Figure.Height * WithWeapon)) is var head
                && head < highest
                && IsInSight(player, at)
            )
                highest = head;
        return highest;
    }

    /// <summary>How far down the view looks when a point is half-way up the picture; beside the middle that is steeper than the way there.</summary>
    private static float Down(Vector3 eye, float heading, Vector3 point)
    {
        const float LeastDepth = 0.3f;
        return MathF.Atan2(eye.Y - point.Y, MathF.Max(LeastDepth, Vector3.Dot(point - eye, Angles.Direction(heading)))) * 180 / MathF.PI;
    }

    /// <summary>How far below the middle of the picture a part of its height is seen, in degrees.</summary>
    private static float AngleAt(Camera camera, float height) =>
        MathF.Atan(MathF.Tan(camera.FieldOfView * MathF.PI / 360) * (2 * height - 1)) * 180 / MathF.PI;
}
