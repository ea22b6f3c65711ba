namespace GreyBastion.Fight;

/// <content>
/// Who turns see-through, so that the player is seen: whoever touches the camera or stands before him.
/// </content>
public sealed partial class v3rdPersonCamera
{
    /// <summary>How far from his head the camera is when he begins to turn see-through, and when least is seen of him.</summary>
    private const float BeginsToFade = 1.2f,
        FadedAt = 0.5f;

    /// <summary>How near to the camera any part of him begins to turn see-through, and how far his head may be from that.</summary>
    private const float AtLens = 0.6f,
        LongestLeg = 2.5f;

    /// <summary>How much is still seen of him then.</summary>
    private const float SeenWhenClose = 0.3f;

    /// <summary>
    /// The same of those whom he protects, where they cover him, of an enemy at the lens, and of a narrow or broad one who covers him: whoever
    /// fights him has to be read.
    /// </summary>
    private const float SeenOfProtected = 0.4f,
        SeenAtLens = 0.25f,
        SeenOfNarrow = 0.75f,
        SeenOfBroad = 0.5f,
        Narrow = 1.4f,
        Broad = 3.5f;

    /// <summary>How fast they fade, and how fast enemies come back.</summary>
    private const float FadePerSecond = 4,
        ReturnPerSecond = 2;

    /// <summary>For how many seconds an enemy stays see-through after he last covered the player.</summary>
    private const float StaysFaded = 0.3f;

    /// <summary>How much is seen of the player through a giant, in how many seconds he shows there, and for how long he stays so.</summary>
    private const float SeenThroughGiants = 0.6f,
        ComesThrough = 0.12f,
        StaysCovered = 0.5f;

    private const float HipHeight = 0.9f;

    // What may hide the player; reused in each tick.
    private readonly List<(Matrix4x4 ToWorld, Vector3 Low, Vector3 High)> parts = [];
    private readonly List<MeshRenderer> meshes = [];

    private double coveredAt = -1;
    private bool wasActive;

    /// <summary>Whether a character stands between the camera and the player.</summary>
    /// <param name="body">The character.</param>
    /// <param name="besidePlayer">How much nearer to the camera than the player it may stand all the same, in metres.</param>
    internal bool IsCoveredBy(BodyNode body, float besidePlayer = 0.45f)
    {
        if (!IsActiveCamera || target is not { } player)
            return false;
        var sight = player.Position + Vector3.UnitY * ChestHeight - Owner.Position;
        var (height, width) = (body.Figure.Height, WidthOf(body));
        // Giants bend over him, right into the picture.
        if (body.HeadPoint is { } face && Vector3.Distance(face.Position, Owner.Position) < height * 0.4f)
            return true;
        // Broad ones near the camera hide him with their lower parts, too, and with what they carry even when they stand beside him.
        var nearer = Math.Clamp(2.4f - width, 0.1f, besidePlayer);
        for (var part = 0.35f; part < 1; part += 0.3f)
        {
            var centre = body.Owner.Position + Vector3.UnitY * (height * part);
            var along = Math.Clamp(Vector3.Dot(centre - Owner.Position, sight) / sight.LengthSquared(), 0, 1);
            if (
                (1 - along) * sight.Length() > nearer
                && Vector3.Distance(centre, Owner.Position + sight * along) < MathF.Max(height * 0.4f, width * 0.35f)
            )
                return true;
        }
        return false;
    }

    /// <summary>Fades the player where he would fill the picture. Cut-scenes may leave him out.</summary>
    private void FadePlayer(SceneObject player)
    {
        if (Cutscene.current?.LeavesOut(player) == true)
        {
            player.Get<BodyNode>()?.Fade(0);
            return;
        }
        var away = Vector3.Distance(Owner.Position, player.Position + Vector3.UnitY * HeadHeight);
        var closeness = (BeginsToFade - away) / (BeginsToFade - FadedAt);
        if (player.Get<BodyNode>() is { } body)
        {
            // As he jumps up from the floor, his boots swing past.
            if (away < LongestLeg)
                closeness = MathF.Max(closeness, (AtLens - ToNearestPart(body)) / AtLens);
            body.Fade(IsActiveCamera ? float.Lerp(1, SeenWhenClose, Math.Clamp(closeness, 0, 1)) : 1);
        }
        ShowThroughGiants(player);
    }

    private float ToNearestPart(BodyNode player)
    {
        var nearest = float.MaxValue;
        parts.Clear();
        player.skinBody.FindParts(parts);
        foreach (var (toWorld, low, high) in parts)
            if (Matrix4x4.Invert(toWorld, out var toLocal))
                nearest = MathF.Min(nearest, new BlockingBox(toLocal, low, high).DistanceTo(Owner.Position));
        return nearest;
    }

    /// <summary>Shows the player through a giant who covers him.</summary>
    private void ShowThroughGiants(SceneObject player)
    {
        if (player.Get<BodyNode>() is not { } body)
            return;
        var change = Clock.Delta / (Clock.Now < coveredAt + StaysCovered ? ComesThrough : -ComesThrough);
        body.ShowThrough(IsActiveCamera ? Math.Clamp(body.skinBody.SeenThrough + change * SeenThroughGiants, 0, SeenThroughGiants) : 0);
    }

    /// <summary>Fades enemies who would fill the picture with their backs, or who hide the player.</summary>
    private void FadeEnemies()
    {
        // Cut-scenes begin with a cut, after which nobody sees how an enemy comes back.
        var isCut = wasActive && !IsActiveCamera;
        wasActive = IsActiveCamera;
        foreach (var enemy in BattleManager.instance?.enemys ?? [])
        {
            if (enemy is not { IsDestroyed: false, bodyNode: { } body })
                continue;
            var opacity = body.skinBody.Opacity;
            var isAtLens = IsActiveCamera ? IsTouched(body, Owner.Position) : MotionCameraHandler.current?.IsCoveredBy(body) == true;
            if (IsActiveCamera && target is { } player && !enemy.IsDead() && HidesFromView(body, player.Position, isFaded: opacity < 1))
            {
                body.CoveredPlayerAt = Clock.Now;
                // Among the many parts of a giant he would be lost, however little is seen of those.
                if (WidthOf(body) > Narrow)
                    coveredAt = Clock.Now;
            }
            var least =
                isAtLens ? SeenAtLens
                : IsActiveCamera && Clock.Now < body.CoveredPlayerAt + StaysFaded
                    ? float.Lerp(SeenOfNarrow, SeenOfBroad, Math.Clamp((WidthOf(body) - Narrow) / (Broad - Narrow), 0, 1))
                : 1;
            body.Fade(
                isCut ? least
                : opacity > least ? MathF.Max(least, opacity - FadePerSecond * Clock.Delta)
                : MathF.Min(least, opacity + ReturnPerSecond * Clock.Delta)
            );
        }
    }

    /// <summary>Whether a body with its shield and weapons hides most of the player. Once it has faded, it has to be clearly beside him.</summary>
    private bool HidesFromView(BodyNode body, Vector3 player, bool isFaded)
    {
        const float Beside = 0.25f,
            ClearlyBeside = 0.35f;
        var (eye, reach) = (Owner.Position, body.Figure.Height + 0.5f);
        var sight = player + Vector3.UnitY * ChestHeight - eye;
        var middle = body.Owner.Position + Vector3.UnitY * (body.Figure.Height / 2);
        // Whoever stands behind him may bend over him.
        var along = Math.Clamp(Vector3.Dot(middle - eye, sight) / sight.LengthSquared(), 0, 1);
        if (Vector3.Distance(middle, eye + sight * along) > reach)
            return false;
        var aside = Owner.Right * (isFaded ? ClearlyBeside : Beside);
        Span<Vector3> points =
        [
            player + Vector3.UnitY * (HeadHeight - 0.1f),
            player + Vector3.UnitY * ChestHeight,
            player + Vector3.UnitY * HipHeight,
            player + Vector3.UnitY * ChestHeight + aside,
            player + Vector3.UnitY * ChestHeight - aside,
        ];
        var (hidden, most) = (0, isFaded ? 1 : points.Length / 2);
        parts.Clear();
        body.skinBody.FindParts(parts);
        FindPartsInHands(body);
        foreach (var (toWorld, low, high) in parts)
        {
            if (!Matrix4x4.Invert(toWorld, out var toLocal))
                continue;
            var box = new BlockingBox(toLocal, low, high);
            for (var i = 0; i < points.Length; i++)
                if ((hidden & 1 << i) == 0 && box.Hides(eye, points[i]) && BitOperations.PopCount((uint)(hidden |= 1 << i)) > most)
                    return true;
        }
        return false;
    }

    private void FindPartsInHands(BodyNode body)
    {
        meshes.Clear();
        body.Owner.FindBelow(meshes);
        foreach (var mesh in meshes)
            if (mesh.Bounds is var (low, high) && mesh.Owner.IsActive)
                parts.Add((mesh.Owner.WorldMatrix, low, high));
    }

    private static float WidthOf(BodyNode body) => body.skinBody.Bounds is var (low, high) ? high.X - low.X : 0;

    private static bool IsTouched(BodyNode body, Vector3 eye)
    {
        const float Touching = 1.1f;
        var nearest = body.Owner.Position;
        nearest.Y = Math.Clamp(eye.Y, nearest.Y, nearest.Y + body.Figure.Height);
        return Vector3.Distance(nearest, eye) < Touching;
    }

    /// <summary>Fades those whom the player protects where they cover him.</summary>
    private void FadeProtected()
    {
        foreach (var other in BattleManager.instance?.protectedObjects ?? [])
            if (other is { IsDestroyed: false, bodyNode: { } body })
                body.Fade(Faded(body.skinBody.Opacity, !other.IsDead() && IsCoveredBy(body), SeenOfProtected));
    }

    private static float Faded(float opacity, bool isInTheWay, float least) =>
        Math.Clamp(opacity + (isInTheWay ? -FadePerSecond : FadePerSecond) * Clock.Delta, least, 1);

    /// <summary>Whether a flying board is between the camera and the player.</summary>
    internal bool HidesPlayer(MeshRenderer mesh)
    {
        if (
            !IsActiveCamera
            || target is not { } player
            || mesh.Bounds is not var (low, high)
            || !Matrix4x4.Invert(mesh.Owner.WorldMatrix, out var toLocal)
        )
            return false;
        var box = new BlockingBox(toLocal, low, high);
        return box.Hides(Owner.Position, player.Position + Vector3.UnitY * ChestHeight)
            || box.Hides(Owner.Position, player.Position + Vector3.UnitY * HeadHeight);
    }
}
