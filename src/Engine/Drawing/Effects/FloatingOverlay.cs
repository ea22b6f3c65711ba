using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>Draws the floating texts and bars for one camera and frame.</summary>
internal readonly struct FloatingOverlay(Stage stage, Camera camera, float fraction, double now)
{
    private const float MinDistance = 0.3f,
        FontSize = 32,
        BarWidth = 92,
        BarHeight = 7,
        MinBarScale = 0.85f,
        MaxBarScale = 1.15f;

    /// <summary>Draws them; pages drawn afterwards lie over them.</summary>
    public void Paint(Painter painter, float pixelsPerUnit)
    {
        if (stage == null || stage.Bars.Count + stage.Texts.Count == 0)
            return;
        var pose = stage.PoseOf(camera, fraction, now);
        var projection = new Projection(Camera.View(pose), camera.FieldOfView, stage.ScreenSize);
        foreach (var text in stage.Texts)
            if (text.Colour.A > 0.01f && text.Text.Length > 0 && (camera.Layers & 1u << text.Owner.Layer) != 0)
                Draw(painter, text, projection, pixelsPerUnit);
        // The bars' names lie over the numbers, so that they can be read in a fight.
        foreach (var bar in stage.Bars)
            if (
                bar.Opacity > 0.01f
                && (camera.Layers & 1u << bar.Owner.Layer) != 0
                && projection.TryProject(bar.Pose.At(fraction).Translation, out var at, out var pixelsPerMetre)
            )
            {
                painter.Enter(
                    KeepInside(at, pixelsPerUnit),
                    Math.Clamp(pixelsPerMetre * bar.Width / (BarWidth * pixelsPerUnit), MinBarScale, MaxBarScale),
                    bar.Opacity
                );
                Draw(painter, bar);
            }
    }

    /// <summary>Moves a bar in from the edge, so that its name isn't cut off while the body is in the picture.</summary>
    private Vector2 KeepInside(Vector2 at, float pixelsPerUnit)
    {
        var (margin, screen) = (new Vector2(BarWidth * 0.8f, 36) * pixelsPerUnit, stage.ScreenSize);
        return at.X > 0 && at.X < screen.X && at.Y > -2 * margin.Y && at.Y < screen.Y ? Vector2.Clamp(at, margin, screen - margin) : at;
    }

    private static void Draw(Painter painter, FloatingBar bar)
    {
        var box = new Box(-BarWidth / 2, -BarHeight / 2, BarWidth, BarHeight);
        painter.Fill(new(box.Left - 2, box.Top - 2, box.Width + 4, box.Height + 4), Colour.Black.Fade(0.72f), null, BarHeight / 2 + 2);
        painter.Fill(box, Colour.White.Fade(0.1f), null, BarHeight / 2);
        if (bar.LateFill > bar.Fill)
            painter.Fill(box with { Width = MathF.Max(BarHeight, BarWidth * bar.LateFill) }, Colour.White.Fade(0.85f), null, BarHeight / 2);
        if (bar.Fill > 0)
            painter.Fill(box with { Width = MathF.Max(BarHeight, BarWidth * bar.Fill) }, bar.Colour, bar.Colour * 0.72f, BarHeight / 2);
        if (bar.Label.Length > 0)
            painter.Write(bar.Label, new(0, -BarHeight / 2 - 26), 18, bar.LabelColour, true, Align.Centre, 2);
        if (bar.Icon is { } sign)
            painter.Picture(sign, new(BarWidth / 2 + 6, -9, 18, 18), Colour.White);
    }

    private void Draw(Painter painter, FloatingText text, in Projection projection, float pixelsPerUnit)
    {
        var pose = text.Pose.At(fraction);
        if (!projection.TryProject(pose.Translation, out var at, out var pixelsPerMetre))
            return;
        var size = text.Size * new Vector3(pose.M21, pose.M22, pose.M23).Length();
        at += new Vector2(text.OffsetRight, -text.OffsetUp) * pixelsPerUnit;
        painter.Enter(at, text.KeepsSize ? size / FontSize : size * pixelsPerMetre / (FontSize * pixelsPerUnit), 1);
        painter.Write(text.Text, new(0, -FontSize * 0.64f), FontSize, text.Colour, true, Align.Centre, 1.6f);
    }

    /// <summary>Projects world positions to screen pixels.</summary>
    private readonly struct Projection(Matrix4x4 view, float fieldOfView, Vector2 screen)
    {
        private readonly float pixels = screen.Y / 2 / MathF.Tan(fieldOfView * MathF.PI / 360);

        /// <summary>A point's screen position and the pixels per metre there; false behind the camera.</summary>
        public bool TryProject(Vector3 point, out Vector2 at, out float pixelsPerMetre)
        {
            var viewPosition = Vector3.Transform(point, view);
            pixelsPerMetre = pixels / MathF.Max(MinDistance, viewPosition.Z);
            at = screen / 2 + new Vector2(viewPosition.X, -viewPosition.Y) * pixelsPerMetre;
            return viewPosition.Z > MinDistance;
        }
    }
}
