/*
 * Draws four closing corners around a locked target and a cross in the middle while shooting. Show
 * works out place, size and opacity from the camera and the target handler, and Draw only reads
 * them.
 */
namespace GreyBastion.Game;

/// <summary>The mark on the enemy whom the player means, and the cross of a gun.</summary>
public sealed class AimMark : Element
{
    private const float Closing = 0.14f;

    private Vector2? mark;
    private float size, crossOpacity;
    private bool isLocked;

    public AimMark() => (Left, Top, Right, Bottom, BlocksTouches) = (0, 0, 0, 0, false);

    /// <summary>Follows what it marks.</summary>
    public void Show()
    {
        var view = v3rdPersonCamera.instance;
        var handler = EnemyTargetHandler.instance;
        isLocked = view?.lockCamera == true;
        // Eased before the early return below, so the cross goes on fading without a mark.
        crossOpacity += ((view is { cameraMode: CameraMode.Shooting } && !(isLocked && handler?.target != null) ? 1 : 0) - crossOpacity) * 0.2f;
        mark = null;
        // Z must be above 0, or a point behind the camera would get a mark.
        if (view == null || handler?.AimPoint is not { } point || !isLocked || view.myCamera.ToScreen(point) is not { Z: > 0 } seen)
            return;
        mark = World.Current.Interface.FromScreen(new(seen.X, seen.Y));
        var since = (float)(Clock.Now - handler.ChosenAt) / Closing;
        // Shrinks from 3 to 1 within 0.14 seconds; halfway it is 2, drawn at half opacity.
        size = 1 + 2 * MathF.Max(0, 1 - since);
    }

    /// <inheritdoc/>
    protected override void Draw(Painter painter)
    {
        if (mark is { } at)
            for (var corner = 0; corner < 4; corner++)
            {
                // The two bits of the index give the signs: 0 is (-1, -1), 1 is (1, -1).
                var out1 = new Vector2((corner & 1) * 2 - 1, (corner >> 1) * 2 - 1);
                var tip = at + out1 * 17 * size;
                painter.Stroke(tip, tip - new Vector2(out1.X * 9, 0), Style.Refusal.Fade(1 / size), 2.4f);
                painter.Stroke(tip, tip - new Vector2(0, out1.Y * 9), Style.Refusal.Fade(1 / size), 2.4f);
            }
        if (crossOpacity < 0.02f)
            return;
        var middle = Size / 2;
        foreach (var way in (ReadOnlySpan<Vector2>)[Vector2.UnitX, -Vector2.UnitX, Vector2.UnitY, -Vector2.UnitY])
            painter.Stroke(middle + way * 6, middle + way * 14, Colour.White.Fade(0.8f * crossOpacity), 2);
    }
}
