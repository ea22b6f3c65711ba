namespace GreyBastion.Fight;

/// <summary>The lock-on marker and the gun's crosshair.</summary>
public sealed class Crosshair : Element
{
    private const float LockOnTime = 0.14f;

    private Vector2? mark;
    private float size,
        crossOpacity;
    private bool isLocked,
        isOnEnemy;

    public Crosshair() => (Left, Top, Right, Bottom, BlocksTouches) = (0, 0, 0, 0, false);

    /// <summary>Updates the marker's position and the crosshair's opacity.</summary>
    public void Show()
    {
        var view = v3rdPersonCamera.instance;
        var handler = EnemyTargetHandler.instance;
        isLocked = view?.lockCamera == true;
        crossOpacity +=
            ((view is { cameraMode: CameraMode.Shooting } && !(isLocked && handler?.target != null) ? 1 : 0) - crossOpacity) * 0.2f;
        isOnEnemy = BattleManager.instance?.player?.GunFire.IsAimingAtEnemy == true;
        mark = null;
        if (view == null || handler?.AimPoint is not { } point || !isLocked || view.myCamera.ToScreen(point) is not { Z: > 0 } seen)
            return;
        mark = World.Current.Interface.FromScreen(new(seen.X, seen.Y));
        var since = (float)(Clock.Now - handler.ChosenAt) / LockOnTime;
        size = 1 + 2 * MathF.Max(0, 1 - since);
    }

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        if (mark is { } at)
        {
            DrawMarker(painter, at, Colour.Black.Fade(0.7f), 8);
            DrawMarker(painter, at, Style.Price, 4);
        }
        if (crossOpacity < 0.02f)
            return;
        var (middle, colour) = (Size / 2, isOnEnemy ? Style.Error : Colour.White);
        foreach (var direction in (ReadOnlySpan<Vector2>)[Vector2.UnitX, -Vector2.UnitX, Vector2.UnitY, -Vector2.UnitY])
            painter.Stroke(middle + direction * 6, middle + direction * 14, colour.Fade(0.8f * crossOpacity), 2);
        if (isOnEnemy)
            painter.Fill(new(middle.X - 2.5f, middle.Y - 2.5f, 5, 5), colour.Fade(crossOpacity), null, 2.5f);
    }

    private void DrawMarker(Painter painter, Vector2 centre, Colour colour, float width)
    {
        const float Reach = 36,
            Arm = 15;
        for (var corner = 0; corner < 4; corner++)
        {
            var outward = new Vector2((corner & 1) * 2 - 1, (corner >> 1) * 2 - 1);
            var tip = centre + outward * Reach * size;
            painter.Stroke(tip, tip - new Vector2(outward.X * Arm, 0), colour.Fade(1 / size), width);
            painter.Stroke(tip, tip - new Vector2(0, outward.Y * Arm), colour.Fade(1 / size), width);
        }
    }
}
