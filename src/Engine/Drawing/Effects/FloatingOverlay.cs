/*
 * Paints bars and texts over a camera's picture and moves them apart where they would overlap.
 * Paint clears the stage's taken places, enters the HUD parts to keep clear, lets PlaceBars seek
 * room for the bars by rank, then places and paints the texts, and paints the bars last. Whoever
 * comes earlier has first choice. What glides from frame to frame (Shift, Presence, NamePresence)
 * is kept in the bars and texts, and the time of the last painting in the stage. Projection works
 * in pixels, placing in canvas units.
 */
using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>Draws the floating texts and bars for one camera and frame.</summary>
internal readonly struct FloatingOverlay(Stage stage, Camera camera, float fraction, double now)
{
    /// <summary>
    /// MinDistance is in metres, MoveSpeed is a rate per second, and the two scales and Loyalty are
    /// plain factors. The rest are canvas units, which pixelsPerUnit turns into pixels.
    /// </summary>
    private const float MinDistance = 0.3f,
        FontSize = 32,
        BarWidth = 92,
        BarHeight = 7,
        MinBarScale = 0.85f,
        MaxBarScale = 1.15f,
        NameSize = 18,
        NameHeight = 24,
        HudMargin = 14,
        MoveSpeed = 14,
        FarthestMove = 130,
        SmallMove = 30,
        WordSpace = 14,
        PlateMargin = 18,
        Loyalty = 0.2f;

    /// <summary>Draws them; pages drawn afterwards lie over them.</summary>
    public void Paint(Painter painter, float pixelsPerUnit)
    {
        if (stage == null || stage.Bars.Count + stage.Texts.Count == 0)
            return;
        var pose = stage.PoseOf(camera, fraction, now);
        var projection = new Projection(Camera.View(pose), camera.FieldOfView, stage.ScreenSize);
        // The share of the remaining way covered in this frame, so that gliding takes as long at
        // any frame rate: 1/60 s gives 1 - e^(-14/60), about 0.21. Painting twice at the same time
        // gives 0, and nothing moves on.
        var pace = 1 - MathF.Exp((float)(stage.OverlaysDrawnAt - now) * MoveSpeed);
        stage.OverlaysDrawnAt = now;
        var places = stage.OverlayPlaces;
        places.Clear();
        foreach (var element in stage.KeptClear)
            if (element.IsSeen)
                places.Take(Around(element.Bounds, stage.ScreenSize.Y / pixelsPerUnit));
        // Must come after the HUD has taken its places and before the texts, which make way for
        // both.
        PlaceBars(painter, projection, pixelsPerUnit, pace);
        // The latest numbers stay where they are, and the older ones make way.
        for (var i = stage.Texts.Count - 1; i >= 0; i--)
            if (stage.Texts[i] is { Colour.A: > 0.01f, Text.Length: > 0 } text && (camera.Layers & 1u << text.Owner.Layer) != 0)
                Draw(painter, text, projection, pixelsPerUnit, pace);
        foreach (var bar in stage.Bars)
            if (bar.IsInView)
            {
                painter.Enter(bar.Place * pixelsPerUnit, bar.Zoom, bar.Opacity * bar.Presence);
                Draw(painter, bar);
            }
    }

    /// <summary>
    /// Chooses which bars show their names, and which show at all: the focused one first, then those near the camera.
    /// </summary>
    private void PlaceBars(Painter painter, in Projection projection, float pixelsPerUnit, float pace)
    {
        foreach (var bar in stage.Bars)
        {
            // Stays 0 when an earlier condition fails and nothing is projected; zoom and rank
            // below still need a value.
            var pixelsPerMetre = 0f;
            bar.IsInView =
                bar.Opacity > 0.01f
                && (camera.Layers & 1u << bar.Owner.Layer) != 0
                && projection.TryProject(bar.Pose.At(fraction).Translation, out bar.Place, out pixelsPerMetre);
            // KeepInside expects pixels; from here on Place is in canvas units, until Paint
            // multiplies it again.
            bar.Place = KeepInside(bar.Place, pixelsPerUnit) / pixelsPerUnit;
            // The bar's width in the world, compared with its drawn width. At 100 pixels per metre
            // and one pixel per unit, 0.9 m gives 90 / 92 = 0.98; the limits keep far bars legible
            // and near ones small.
            bar.Zoom = Math.Clamp(pixelsPerMetre * bar.Width / (BarWidth * pixelsPerUnit), MinBarScale, MaxBarScale);
            // Nearer bars have more pixels per metre and so rank higher. A fully shown name adds a
            // fifth, lest two bars at like distances swap names all the time: 100 counts as 120
            // and holds against 110.
            bar.Rank = (bar.IsFocused ? 1000 : 0) + pixelsPerMetre / pixelsPerUnit * (1 + bar.NamePresence * Loyalty);
        }
        // Sorts the stage's own list, so the painting loop in Paint follows this order too.
        stage.Bars.Sort(static (one, other) => other.Rank.CompareTo(one.Rank));
        foreach (var bar in stage.Bars)
        {
            if (!bar.IsInView)
                continue;
            var half = new Vector2(BarWidth, BarHeight + 6) * bar.Zoom / 2;
            var box = new Box(bar.Place.X - half.X, bar.Place.Y - half.Y, half.X * 2, half.Y * 2);
            // The box for bar and name together is as wide as the wider of them, since a long name
            // juts out on both sides.
            var (wide, high) = (MathF.Max(half.X * 2, painter.Measure(bar.Label, NameSize, true).X * bar.Zoom), NameHeight * bar.Zoom);
            var named = new Box(bar.Place.X - wide / 2, box.Top - high, wide, box.Height + high);
            var move = stage.OverlayPlaces.MoveToFree(named, bar.Shift, bar.IsFocused ? FarthestMove : SmallMove);
            // Without room for the name, the bar alone may still show if its own unmoved box is
            // free.
            var isShown = move != null || stage.OverlayPlaces.IsFree(box);
            if (isShown)
                stage.OverlayPlaces.Take(move is { } free ? Moved(named, free) : box);
            // The final place is reserved at once, while the bar only glides towards it. Without a
            // move it glides back to its own place.
            bar.Shift = Vector2.Lerp(bar.Shift, move ?? default, pace);
            bar.Place += bar.Shift;
            bar.Presence = float.Lerp(bar.Presence, isShown ? 1 : 0, pace);
            bar.NamePresence = float.Lerp(bar.NamePresence, move != null ? 1 : 0, pace);
        }
    }

    /// <summary>A part of the HUD and the gaps beside it, in which a name would seem to belong to it.</summary>
    private static Box Around(Box part, float screenHeight)
    {
        // A gap at the screen's edge too low for a name is closed as well: a part whose top is at
        // 30 leaves 30 - 14 = 16, less than 24, so the box reaches up to 0.
        var (top, bottom) = (part.Top - HudMargin, part.Bottom + HudMargin);
        (top, bottom) = (top < NameHeight ? 0 : top, bottom > screenHeight - NameHeight ? screenHeight : bottom);
        return new(part.Left - HudMargin, top, part.Width + 2 * HudMargin, bottom - top);
    }

    private static Box Moved(Box box, Vector2 by) => box with { Left = box.Left + by.X, Top = box.Top + by.Y };

    /// <summary>Moves a bar in from the edge, so that its name isn't cut off while the body is in the picture.</summary>
    private Vector2 KeepInside(Vector2 at, float pixelsPerUnit)
    {
        // Only a point within the screen, or up to 72 units above it, is moved in; others stay
        // outside. At one pixel per unit, an X of 20 becomes 73.6.
        var (margin, screen) = (new Vector2(BarWidth * 0.8f, 36) * pixelsPerUnit, stage.ScreenSize);
        return at.X > 0 && at.X < screen.X && at.Y > -2 * margin.Y && at.Y < screen.Y ? Vector2.Clamp(at, margin, screen - margin) : at;
    }

    private static void Draw(Painter painter, FloatingBar bar)
    {
        var box = new Box(-BarWidth / 2, -BarHeight / 2, BarWidth, BarHeight);
        painter.Fill(new(box.Left - 2, box.Top - 2, box.Width + 4, box.Height + 4), Colour.Black.Fade(0.72f), null, BarHeight / 2 + 2);
        if (bar.IsFriend)
            painter.Border(new(box.Left - 4, box.Top - 4, box.Width + 8, box.Height + 8), Colour.White.Fade(0.9f), BarHeight / 2 + 4, 2);
        painter.Fill(box, Colour.White.Fade(0.1f), null, BarHeight / 2);
        // Painted before the real fill, which covers all but the damage just taken. A width of at
        // least the height leaves room for the round ends.
        if (bar.LateFill > bar.Fill)
            painter.Fill(box with { Width = MathF.Max(BarHeight, BarWidth * bar.LateFill) }, Colour.White.Fade(0.85f), null, BarHeight / 2);
        if (bar.Fill > 0)
            painter.Fill(box with { Width = MathF.Max(BarHeight, BarWidth * bar.Fill) }, bar.Colour, bar.Colour * 0.72f, BarHeight / 2);
        if (bar.Label.Length > 0)
            painter.Write(bar.Label, new(0, -BarHeight / 2 - 26), NameSize, bar.LabelColour.Fade(bar.NamePresence), true, Align.Centre, 2);
        if (bar.Icon is { } sign)
            painter.Picture(sign, new(BarWidth / 2 + 6, -9, 18, 18), Colour.White);
    }

    private void Draw(Painter painter, FloatingText text, in Projection projection, float pixelsPerUnit, float pace)
    {
        var pose = text.Pose.At(fraction);
        if (!projection.TryProject(pose.Translation, out var at, out var pixelsPerMetre))
            return;
        // The length of the matrix's second row is the object's vertical scale.
        var size = text.Size * new Vector3(pose.M21, pose.M22, pose.M23).Length();
        at += new Vector2(text.OffsetRight, -text.OffsetUp) * pixelsPerUnit;
        // Only texts of constant screen size seek room; the others stay at their projected place
        // and reserve nothing.
        if (text.KeepsSize)
            at += MakeWay(text, at / pixelsPerUnit, painter.Measure(text.Text, size, true), pace) * pixelsPerUnit;
        painter.Enter(at, text.KeepsSize ? size / FontSize : size * pixelsPerMetre / (FontSize * pixelsPerUnit), text.Presence);
        // Checked only after MakeWay, so that a hidden text goes on looking for room and can
        // return.
        if (text.Presence <= 0.01f)
            return;
        if (text.HasPlate)
        {
            // Measured at FontSize, not at the text's own size, because Enter has already set the
            // scale.
            var width = painter.Measure(text.Text, FontSize, true).X + 2 * PlateMargin;
            painter.Fill(
                new(-width / 2, -FontSize * 0.78f, width, FontSize * 1.5f),
                Colour.Hex(0x0B1119, 0.72f * text.Colour.A),
                null,
                Style.Corner
            );
        }
        painter.Write(text.Text, new(0, -FontSize * 0.64f), FontSize, text.Colour, true, Align.Centre, 3);
    }

    /// <summary>How far a text moves aside. One without room fades out.</summary>
    private Vector2 MakeWay(FloatingText text, Vector2 at, Vector2 size, float pace)
    {
        // Two numbers side by side must not read as one.
        var box = new Box(at.X - (size.X + WordSpace) / 2, at.Y - size.Y * 0.36f, size.X + WordSpace, size.Y * 0.66f);
        var move = stage.OverlayPlaces.MoveToFree(box, text.Shift, FarthestMove);
        // It begins at its place, without gliding there.
        if (text.IsNew)
            (text.IsNew, text.Shift, text.Presence) = (false, move ?? text.Shift, move == null ? 0 : 1);
        // Without room the text fades where it last was and reserves nothing, so it doesn't push
        // others away.
        text.Presence = float.Lerp(text.Presence, move == null ? 0 : 1, pace);
        text.Shift = Vector2.Lerp(text.Shift, move ?? text.Shift, pace);
        if (move is { } free)
            stage.OverlayPlaces.Take(Moved(box, free));
        return text.Shift;
    }

    /// <summary>Projects world positions to screen pixels.</summary>
    private readonly struct Projection(Matrix4x4 view, float fieldOfView, Vector2 screen)
    {
        /// <summary>
        /// Pixels per metre at a distance of one metre. The field of view is vertical and in
        /// degrees, hence 360 for its half: 1080 pixels and 60° give 540 / tan 30°, about 935.
        /// </summary>
        private readonly float pixels = screen.Y / 2 / MathF.Tan(fieldOfView * MathF.PI / 360);

        /// <summary>A point's screen position and the pixels per metre there; false behind the camera.</summary>
        public bool TryProject(Vector3 point, out Vector2 at, out float pixelsPerMetre)
        {
            var viewPosition = Vector3.Transform(point, view);
            // The lower bound prevents a division by zero or a mirrored point; anything that near
            // is reported as not visible anyway.
            pixelsPerMetre = pixels / MathF.Max(MinDistance, viewPosition.Z);
            at = screen / 2 + new Vector2(viewPosition.X, -viewPosition.Y) * pixelsPerMetre;
            return viewPosition.Z > MinDistance;
        }
    }
}
