/*
 * Paints bars and texts exactly where the camera sees their objects, without moving any aside, so
 * they may overlap. Paint builds one Lens from the camera's pose and takes the bars and then the
 * texts through it, each in list order, so texts lie over bars. Each Draw works around the origin
 * and scale that Enter has set just before.
 */
using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>The words and bars that float in the world, as a camera sees them at one moment.</summary>
internal readonly struct Overheads(Stage stage, Camera camera, float part, double now)
{
    private const float Nearest = 0.3f, LetterSize = 32, BarWidth = 92, BarHeight = 7, SmallestBar = 0.45f, LargestBar = 1.15f;

    /// <summary>Draws them; pages drawn afterwards lie over them.</summary>
    public void Paint(Painter painter, float pixelsPerUnit)
    {
        if (stage == null || stage.Bars.Count + stage.Texts.Count == 0)
            return;
        var pose = stage.PoseOf(camera, part, now);
        var lens = new Lens(Camera.View(pose), camera.FieldOfView, stage.ScreenSize);
        // Find comes last, so hidden bars cost no projection, and both its results are set
        // wherever the body runs.
        foreach (var bar in stage.Bars)
            if (bar.Opacity > 0.01f && (camera.Layers & 1u << bar.Owner.Layer) != 0 && lens.Find(bar.Pose.At(part).Translation, out var at, out var metre))
            {
                // At 40 pixels per metre and one pixel per unit, a bar of 0.9 m would shrink to 36
                // / 92 = 0.39 and is held at 0.45.
                painter.Enter(at, Math.Clamp(metre * bar.Width / (BarWidth * pixelsPerUnit), SmallestBar, LargestBar), bar.Opacity);
                Draw(painter, bar);
            }
        foreach (var text in stage.Texts)
            if (text.Colour.A > 0.01f && text.Text.Length > 0 && (camera.Layers & 1u << text.Owner.Layer) != 0)
                Draw(painter, text, lens, pixelsPerUnit);
    }

    private static void Draw(Painter painter, FloatingBar bar)
    {
        var box = new Box(-BarWidth / 2, -BarHeight / 2, BarWidth, BarHeight);
        painter.Fill(new(box.Left - 2, box.Top - 2, box.Width + 4, box.Height + 4), Colour.Black.Fade(0.72f), null, BarHeight / 2 + 2);
        painter.Fill(box, Colour.White.Fade(0.1f), null, BarHeight / 2);
        if (bar.LateFill > bar.Fill)
            painter.Fill(box with { Width = MathF.Max(BarHeight, BarWidth * bar.LateFill) }, Colour.White.Fade(0.85f), null, BarHeight / 2);
        // An almost empty bar still shows a stub as wide as it is high: 1% would be 0.92 units and
        // becomes 7. At 0 nothing is painted.
        if (bar.Fill > 0)
            painter.Fill(box with { Width = MathF.Max(BarHeight, BarWidth * bar.Fill) }, bar.Colour, bar.Colour * 0.72f, BarHeight / 2);
        if (bar.Label.Length > 0)
            painter.Write(bar.Label, new(0, -BarHeight / 2 - 20), 13, bar.LabelColour, true, Align.Centre, 1);
        if (bar.Sign is { } sign)
            painter.Picture(sign, new(BarWidth / 2 + 6, -9, 18, 18), Colour.White);
    }

    private void Draw(Painter painter, FloatingText text, in Lens lens, float pixelsPerUnit)
    {
        var pose = text.Pose.At(part);
        if (!lens.Find(pose.Translation, out var at, out var metre))
            return;
        var size = text.Size * new Vector3(pose.M21, pose.M22, pose.M23).Length();
        at += new Vector2(text.Aside, -text.Lift) * pixelsPerUnit;
        // Letters are written at size 32 and scaled. A constant size of 16 gives 0.5; a size in
        // metres first becomes pixels by the distance, then canvas units.
        painter.Enter(at, text.KeepsSize ? size / LetterSize : size * metre / (LetterSize * pixelsPerUnit), 1);
        painter.Write(text.Text, new(0, -LetterSize * 0.64f), LetterSize, text.Colour, true, Align.Centre, 1.6f);
    }

    /// <summary>Leads from the world to the pixels of the screen.</summary>
    private readonly struct Lens(Matrix4x4 view, float fieldOfView, Vector2 screen)
    {
        private readonly float pixels = screen.Y / 2 / MathF.Tan(fieldOfView * MathF.PI / 360);

        /// <summary>Where a point appears, and how many pixels a metre has there; false behind the camera.</summary>
        public bool Find(Vector3 point, out Vector2 at, out float metre)
        {
            var seen = Vector3.Transform(point, view);
            // Held at the nearest distance, so that a point at or behind the camera doesn't divide
            // by zero; Find then returns false.
            metre = pixels / MathF.Max(Nearest, seen.Z);
            at = screen / 2 + new Vector2(seen.X, -seen.Y) * metre;
            return seen.Z > Nearest;
        }
    }
}
