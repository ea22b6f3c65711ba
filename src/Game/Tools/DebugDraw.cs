namespace GreyBastion.Game;

/// <summary>Draws where each fighter faces, and the camera's view as it was when the drawing began.</summary>
internal sealed class DebugDraw : Element
{
    private const float HeadLength = 0.3f,
        HeadAngle = 25,
        ArrowLength = 1.5f,
        ViewDepth = 4;

    private readonly Vector3[] near = Corners(Camera.Main?.Near ?? 0),
        far = Corners(ViewDepth);

    public DebugDraw() => (Tier, BlocksTouches) = (Tier.Cover, false);

    /// <summary>The size of the camera's near plane and the directions of the view's four edges.</summary>
    public static string DescribeFrustum()
    {
        if (Camera.Main is not { } camera)
            return "No camera here";
        var points = Corners(camera.Near);
        var edges = points.Select(point => $"{Vector3.Normalize(point - camera.Owner.Position):F2}");
        return $"Near plane {Vector3.Distance(points[0], points[3]):F3} by {Vector3.Distance(points[0], points[1]):F3} m, edges {string.Join(' ', edges)}";
    }

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        DrawDebugFrustum(painter);
        if (BattleManager.instance is not { player: { } player } battle)
            return;
        foreach (var fighter in battle.enemys.Append(player).Where(static one => !one.IsDestroyed && !one.IsDead()))
            ArrowGizmo(painter, fighter.Owner.Position, fighter.Owner.Forward * ArrowLength, fighter == player ? Style.Gain : Style.Price);
    }

    private static Vector3[] Corners(float distance) =>
        Camera.Main is { } camera
            ?
            [
                .. ((Vector2[])[new(0, 1), new(0, 0), new(1, 0), new(1, 1)]).Select(corner =>
                    camera.ToWorld(corner * World.Current.Stage.ScreenSize, distance)
                ),
            ]
            : [];

    private static void ArrowGizmo(Painter painter, Vector3 from, Vector3 direction, Colour colour)
    {
        var tip = from + direction;
        Line(painter, from, tip, colour);
        foreach (var side in (ReadOnlySpan<float>)[HeadAngle, -HeadAngle])
            Line(painter, tip, tip + Angles.Direction(Angles.Of(direction) + 180 + side) * HeadLength, colour);
    }

    private void DrawDebugFrustum(Painter painter)
    {
        for (var corner = 0; corner < near.Length; corner++)
        {
            Line(painter, near[corner], far[corner], Style.Accent);
            Line(painter, far[corner], far[(corner + 1) % far.Length], Style.Accent);
        }
    }

    private static void Line(Painter painter, Vector3 from, Vector3 to, Colour colour)
    {
        if (Camera.Main is { } camera && camera.ToScreen(from) is { Z: > 0 } start && camera.ToScreen(to) is { Z: > 0 } end)
            painter.Stroke(
                World.Current.Interface.FromScreen(start.AsVector2()),
                World.Current.Interface.FromScreen(end.AsVector2()),
                colour,
                2
            );
    }
}
