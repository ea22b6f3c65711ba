using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>Turns everything flat and see-through into quads: stains, blob shadows, trails, beams and particles.</summary>
internal sealed class QuadPainter(GpuQuads quads)
{
    private const float BlobReach = 14;

    private readonly List<(float Far, ParticleEffect Effect)> order = [];
    private Vector3 eye, right, up, roomLight;
    private Matrix4x4 view;

    /// <summary>Fills the quads for one camera.</summary>
    public void Collect(Stage stage, Camera camera, in Matrix4x4 pose, Mood mood, float part, double now, bool hasBlobs)
    {
        view = Camera.View(pose);
        eye = pose.Translation;
        (right, up) = (new(view.M11, view.M21, view.M31), new(view.M12, view.M22, view.M32));
        roomLight = (mood.Sky.ToLight() + mood.Ground.ToLight()) * (0.5f * mood.FillStrength) + mood.Key.ToLight() * (0.35f * mood.KeyStrength);
        foreach (var stain in stage.Stains)
            Add(stain, now);
        stage.Stains.RemoveAll(stain => now - stain.Born > stain.Mark.Seconds);
        if (hasBlobs)
            foreach (var renderer in stage.Renderers)
                if (renderer is SkinnedRenderer { CastsShadow: true, Mesh: not null } body && Sees(camera, body))
                    AddBlob(body, part);
        foreach (var trail in stage.Trails)
            if (trail.Path.Count > 1 && Sees(camera, trail))
                Add(trail);
        foreach (var beam in stage.Beams)
            if (Sees(camera, beam))
                Add(beam, now);
        order.Clear();
        foreach (var effect in stage.Effects)
            if (!effect.IsOver && Sees(camera, effect))
                order.Add((Vector3.DistanceSquared(effect.Owner.Position, eye), effect));
        order.Sort(static (a, b) => b.Far.CompareTo(a.Far));
        foreach (var (_, effect) in order)
            Add(effect, part);
    }

    /// <summary>Adds one board; its picture is drawn by itself.</summary>
    public void Add(Board board, Picture picture, float part)
    {
        var pose = board.Pose.At(part);
        var (a, b) = board.FacesCamera ? (right, -up) : (Vector3.Normalize(new(pose.M11, pose.M12, pose.M13)), -Vector3.Normalize(new(pose.M21, pose.M22, pose.M23)));
        a *= board.Size.X / 2 * new Vector3(pose.M11, pose.M12, pose.M13).Length();
        b *= board.Size.Y / 2 * new Vector3(pose.M21, pose.M22, pose.M23).Length();
        var whole = picture.Sheet ?? picture;
        var area = new Vector4(picture.Left, picture.Top, picture.Left + picture.Width, picture.Top + picture.Height) / new Vector4(whole.Width, whole.Height, whole.Width, whole.Height);
        var light = board.Tint.ToLight() * board.Tint.A * (board.IsLight ? Vector3.One : roomLight);
        quads.Add(pose.Translation - a - b, pose.Translation + a - b, pose.Translation + a + b, pose.Translation - a + b, area, new(light, board.Tint.A));
    }

    private static bool Sees(Camera camera, Behaviour thing) => (camera.Layers & 1u << thing.Owner.Layer) != 0;

    private void Add(in Stain stain, double now)
    {
        var left = Math.Clamp((float)(stain.Mark.Seconds - (now - stain.Born)) / 2, 0, 1) * Math.Clamp((float)(now - stain.Born) * 12, 0, 1);
        var (sin, cos) = MathF.SinCos(stain.Turn);
        var side = Vector3.Normalize(Vector3.Cross(stain.Normal, MathF.Abs(stain.Normal.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX));
        var along = Vector3.Cross(side, stain.Normal);
        var (a, b) = ((side * cos + along * sin) * (stain.Size / 2), (along * cos - side * sin) * (stain.Size / 2));
        var at = stain.Point + stain.Normal * 0.008f;
        var alpha = stain.Mark.Colour.A * left;
        quads.Add(at - a - b, at + a - b, at + a + b, at - a + b, ParticleSheet.Area(stain.Mark.Shape), new(stain.Mark.Colour.ToLight() * roomLight * 1.6f * alpha, alpha));
    }

    /// <summary>A dark spot under a body, where real shadows would cost too much.</summary>
    private void AddBlob(SkinnedRenderer body, float part)
    {
        var at = body.Pose.At(part).Translation;
        if (Vector3.DistanceSquared(at, eye) > BlobReach * BlobReach || body.Mesh!.Bounds.High.Y < 1)
            return;
        at.Y += 0.012f;
        var (a, b) = (new Vector3(0.5f, 0, 0), new Vector3(0, 0, 0.5f));
        quads.Add(at - a - b, at + a - b, at + a + b, at - a + b, ParticleSheet.Area(MarkShape.Soft), new(0, 0, 0, 0.62f * body.Opacity));
    }

    private void Add(Trail trail)
    {
        var path = trail.Path;
        var light = trail.Colour.ToLight() * 2.2f;
        var newest = path[^1].Time;
        var area = ParticleSheet.Area(ParticleSheet.Plain);
        for (var i = 1; i < path.Count; i++)
        {
            var (before, after) = (path[i - 1], path[i]);
            float Left(float time) => MathF.Pow(Math.Clamp(1 - (newest - time) / trail.Seconds, 0, 1), 1.6f);
            var (first, last) = (Left(before.Time), Left(after.Time));
            // The sheet is brightest at the tip and gone at the hilt, so it is laid in three strips.
            for (var strip = 0; strip < 3; strip++)
            {
                var (low, high) = (0.25f + strip * 0.25f, 0.5f + strip * 0.25f);
                var power = strip switch { 0 => 0.12f, 1 => 0.3f, _ => 0.8f };
                quads.Add(Vector3.Lerp(before.Hilt, before.Tip, low), Vector3.Lerp(before.Hilt, before.Tip, high), Vector3.Lerp(after.Hilt, after.Tip, high), Vector3.Lerp(after.Hilt, after.Tip, low),
                    area, new(light * (first * power), first * power * 0.25f), new(light * (last * power), last * power * 0.25f), 0);
            }
        }
    }

    private void Add(Beam beam, double now)
    {
        var light = new Vector4(beam.Colour.ToLight() * (6 * beam.Colour.A), 0);
        var area = ParticleSheet.Area(ParticleSheet.Line);
        var way = beam.To - beam.From;
        var pieces = beam.Jitter > 0 ? Math.Clamp((int)(way.Length() * 4), 4, 40) : 1;
        var beat = (int)(now * 25);
        var from = beam.From;
        for (var i = 1; i <= pieces; i++)
        {
            var to = beam.From + way * (i / (float)pieces);
            if (i < pieces)
                to += (new Vector3(Noise.Of(beat * 99 + i * 3), Noise.Of(beat * 99 + i * 3 + 1), Noise.Of(beat * 99 + i * 3 + 2)) * 2 - Vector3.One) * beam.Jitter;
            AddLine(from, to, beam.Width * 2, area, light);
            AddLine(from, to, beam.Width * 0.6f, area, light + new Vector4(3, 3, 3, 0));
            from = to;
        }
    }

    private void AddLine(Vector3 from, Vector3 to, float width, Vector4 area, Vector4 light)
    {
        var side = Vector3.Cross(to - from, eye - from);
        if (side.LengthSquared() < 1e-10f)
            return;
        side = Vector3.Normalize(side) * (width / 2);
        quads.Add(from - side, from + side, to + side, to - side, area, light);
    }

    private void Add(ParticleEffect effect, float part)
    {
        var data = effect.Data;
        var pose = effect.Owner.WorldMatrix;
        var scale = new Vector3(pose.M21, pose.M22, pose.M23).Length();
        // One moment back, so that drawing between two ticks never looks into the future.
        var now = effect.Time - Clock.Delta * (1 - part);
        foreach (ref readonly var particle in effect.Particles)
        {
            var time = now - particle.Born;
            if (particle.Emitter == 0 || time < 0 || time >= particle.Life)
                continue;
            var emitter = data.Emitters[particle.Emitter - 1];
            var age = time / particle.Life;
            var at = particle.At(emitter, time, out var velocity);
            if (emitter.Follows)
            {
                at = Vector3.Transform(at, pose);
                velocity = Vector3.TransformNormal(velocity, pose);
            }
            if (Vector3.Transform(at, view).Z < 0.05f)
                continue;
            var size = particle.Size * scale * (1 + (emitter.Growth - 1) * age) / 2;
            var colour = emitter.From.Mix(emitter.To, age).Times(effect.Tint);
            var alpha = colour.A * Math.Min(1, time * 30);
            var light = emitter.Light > 0 ? new Vector4(colour.ToLight() * (alpha * emitter.Light), 0) : new(colour.ToLight() * roomLight * (1.5f * alpha), alpha);
            Place(emitter, at, velocity, size, particle.Turn + particle.Spin * time, light);
        }
    }

    private void Place(Emitter emitter, Vector3 at, Vector3 velocity, float size, float turn, Vector4 light)
    {
        var area = ParticleSheet.Area(emitter.Shape);
        Vector3 a, b;
        if (emitter.Stretch > 0 && velocity.LengthSquared() > 0.01f)
        {
            // The top of its picture flies ahead: flames lick upwards.
            b = velocity * (-emitter.Stretch / 2);
            var least = size / MathF.Max(1e-4f, b.Length());
            if (least > 1)
                b *= least;
            var side = Vector3.Cross(b, eye - at);
            a = side.LengthSquared() > 1e-12f ? Vector3.Normalize(side) * size : right * size;
        }
        else
        {
            var (sin, cos) = MathF.SinCos(turn);
            var (x, y) = emitter.IsFlat ? (Vector3.UnitX, Vector3.UnitZ) : (right, -up);
            (a, b) = ((x * cos + y * sin) * size, (y * cos - x * sin) * size);
        }
        if (emitter.IsFlat || (emitter.LandsOnFloor && velocity == Vector3.Zero))
        {
            if (!emitter.IsFlat)
                (a, b) = (new(size, 0, 0), new(0, 0, size));
            at.Y += 0.01f;
        }
        quads.Add(at - a - b, at + a - b, at + a + b, at - a + b, area, light, emitter.Light > 0 || emitter.IsFlat ? 0.1f : size);
    }
}
