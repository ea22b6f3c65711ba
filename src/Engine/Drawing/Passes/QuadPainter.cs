using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>Turns everything flat and see-through into quads: stains, the shadows of lamps, trails, beams and particles.</summary>
internal sealed class QuadPainter(GpuQuads quads, Lights lights)
{
    private const float ShadowReach = 16, LongestShadow = 3.4f, Tall = 1.75f;

    private readonly List<(float Far, ParticleEffect Effect)> order = [];
    private Vector3 eye, right, up, ahead, roomLight;
    private Action<Vector3, float, Vector3>? addHalo;

    /// <summary>Fills the quads for one camera.</summary>
    public void Collect(in View view)
    {
        var (stage, part, now, mood, isSimple) = (view.Stage, view.Part, view.Now, view.Mood, view.Level < 2);
        (eye, right, up, ahead) = (view.Eye, view.Right, view.Up, view.Ahead);
        roomLight = (mood.Sky.ToLight() + mood.Ground.ToLight()) * (0.5f * mood.FillStrength) + mood.Key.ToLight() * (0.35f * mood.KeyStrength);
        foreach (var stain in stage.Stains)
            Add(stain, now);
        for (var i = stage.Stains.Count - 1; i >= 0; i--)
            if (now - stage.Stains[i].Born > stage.Stains[i].Mark.Seconds)
                stage.Stains.RemoveAt(i);
        foreach (var renderer in stage.Renderers)
            if (renderer is SkinnedRenderer { CastsShadow: true, Mesh: not null, Opacity: > 0.3f } body && view.Sees(body))
                AddShadows(body, part, isSimple);
        if (isSimple)
            lights.Each(addHalo ??= AddHalo);
        foreach (var trail in stage.Trails)
            if (trail.Path.Count > 1 && view.Sees(trail))
                Add(trail, part);
        foreach (var beam in stage.Beams)
            if (view.Sees(beam))
                Add(beam, now);
        if (view is { Camera.Mood: null, Mood.Motes: { } motes } && view.Level >= 1)
            Add(motes, now);
        order.Clear();
        foreach (var effect in stage.Effects)
            if (!effect.IsOver && view.Sees(effect))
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

    private void Add(in Stain stain, double now)
    {
        var left = Math.Clamp((float)(stain.Mark.Seconds - (now - stain.Born)) / 2, 0, 1) * Math.Clamp((float)(now - stain.Born) * 12, 0, 1);
        var (sin, cos) = MathF.SinCos(stain.Turn);
        var side = Vector3.Normalize(Vector3.Cross(stain.Normal, MathF.Abs(stain.Normal.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX));
        var along = Vector3.Cross(side, stain.Normal);
        var (a, b) = ((side * cos + along * sin) * (stain.Size / 2), (along * cos - side * sin) * (stain.Size / 2));
        var at = stain.Point + stain.Normal * 0.008f;
        var alpha = stain.Mark.Colour.A * left;
        quads.Add(at - a - b, at + a - b, at + a + b, at - a + b, ParticleSheet.Area(stain.Mark.Shape), new(stain.Mark.Colour.ToLight() * (roomLight * 1.6f + lights.At(stain.Point) * 0.6f) * alpha, alpha));
    }

    /// <summary>The shadows that a body throws on the floor, away from the lamps beside it; and a dark spot where real shadows would cost too much.</summary>
    private void AddShadows(SkinnedRenderer body, float part, bool hasBlob)
    {
        var at = body.Pose.At(part).Translation;
        if (Vector3.DistanceSquared(at, eye) > ShadowReach * ShadowReach || body.Mesh!.Bounds.High.Y < 1)
            return;
        at.Y += 0.012f;
        var (first, second) = lights.Strongest(at + new Vector3(0, 1, 0));
        var all = first.Light + second.Light + Lights.Brightness(roomLight) * 1.6f;
        Throw(first);
        Throw(second);
        if (hasBlob)
            Lay(at, new(0.5f, 0, 0), new(0, 0, 0.5f), ParticleSheet.Area(MarkShape.Soft), 0.62f);

        void Throw((Vector3 At, float Light) lamp)
        {
            var away = (at - lamp.At) with { Y = 0 };
            var (far, above) = (away.Length(), lamp.At.Y - at.Y);
            if (lamp.Light < all * 0.08f || far < 0.05f)
                return;
            var length = above > Tall + 0.2f ? MathF.Min(LongestShadow, Tall * far / (above - Tall)) : LongestShadow;
            var along = away / far * (length / 2 + 0.3f);
            Lay(at + along - away / far * 0.25f, new Vector3(along.Z, 0, -along.X) / along.Length() * 0.55f, along, ParticleSheet.Area(ParticleSheet.Shadow), MathF.Min(0.75f, lamp.Light / all));
        }

        void Lay(Vector3 middle, Vector3 a, Vector3 b, Vector4 area, float dark) =>
            quads.Add(middle - a - b, middle + a - b, middle + a + b, middle - a + b, area, new(0, 0, 0, dark * body.Opacity));
    }

    /// <summary>The shine around a lamp, where the air isn't drawn by itself.</summary>
    private void AddHalo(Vector3 at, float reach, Vector3 light)
    {
        var way = at - eye;
        var far = way.Length();
        if (far is < 1.5f or > 30 || Vector3.Dot(way, ahead) < 0.5f)
            return;
        // Nearer than the lamp, or the walls around it would cut it.
        var size = MathF.Min(reach * 0.3f, far * 0.5f);
        var nearer = MathF.Min(size, far * 0.4f);
        at -= way / far * nearer;
        size *= 1 - nearer / far;
        var (a, b) = (right * size, up * size);
        quads.Add(at - a - b, at + a - b, at + a + b, at - a + b, ParticleSheet.Area(ParticleShape.Dot), new(light * 0.05f, 0));
    }

    /// <summary>Each mote has its place in a box that moves with the eye: what leaves it on one side comes in on the other.</summary>
    private void Add(Motes motes, double now)
    {
        const float wide = 9;
        var area = ParticleSheet.Area(ParticleShape.Dot);
        for (var i = 0; i < motes.Count; i++)
        {
            var (x, y, z) = (Noise.Of(i * 5), Noise.Of(i * 5 + 1), Noise.Of(i * 5 + 2));
            var time = (float)(now % 10_000);
            var sway = new Vector3(MathF.Sin(time * 0.4f + x * 40), 0, MathF.Cos(time * 0.33f + z * 40)) * 0.25f;
            var place = new Vector3(x * wide, y * wide + time * motes.Rise * (0.5f + z), z * wide) + sway;
            var away = new Vector3(Wrap(place.X - eye.X), Wrap(place.Y - eye.Y), Wrap(place.Z - eye.Z));
            var far = Vector3.Dot(away, ahead);
            if (far < 0.9f)
                continue;
            var at = eye + away;
            var shown = Math.Clamp((wide / 2 - away.Length()) / 0.8f, 0, 1) * Math.Clamp(far - 0.9f, 0, 1) * (0.6f + 0.4f * MathF.Sin(time * 1.7f + y * 50));
            var light = motes.Colour.ToLight() * (motes.Light > 0 ? new Vector3(motes.Light) : lights.At(at) * 1.2f + roomLight + new Vector3(0.06f)) * shown;
            var size = motes.Size * (0.5f + x) * 0.5f;
            var (a, b) = (right * size, up * size);
            quads.Add(at - a - b, at + a - b, at + a + b, at - a + b, area, new(light, 0));
        }

        static float Wrap(float value) => value - MathF.Floor(value / wide + 0.5f) * wide;
    }

    private void Add(Trail trail, float part)
    {
        const int pieces = 4;
        var path = trail.Path;
        var now = Trail.Now - Clock.Delta * (1 - part);
        var light = trail.Colour.ToLight() * 0.8f;
        var area = ParticleSheet.Area(ParticleSheet.Sweep);
        for (var i = 1; i < path.Count; i++)
        {
            var (before, from, to, after) = (path[Math.Max(0, i - 2)], path[i - 1], path[i], path[Math.Min(path.Count - 1, i + 1)]);
            var (hilt, tip, power) = (from.Hilt, from.Tip, Power(from.Time));
            // The blade is drawn between two ticks, and what it leaves ends there.
            var last = Math.Clamp((now - from.Time) / MathF.Max(1e-4f, to.Time - from.Time), 0, 1);
            for (var piece = 1; piece <= pieces && last > 0; piece++)
            {
                var t = last * piece / pieces;
                var (nextHilt, nextTip, nextPower) = (Bend(before.Hilt, from.Hilt, to.Hilt, after.Hilt, t), Bend(before.Tip, from.Tip, to.Tip, after.Tip, t), Power(from.Time + (to.Time - from.Time) * t));
                quads.Add(hilt, tip, nextTip, nextHilt, area, new(light * power, power * 0.06f), new(light * nextPower, nextPower * 0.06f), 0);
                (hilt, tip, power) = (nextHilt, nextTip, nextPower);
            }
        }

        float Power(float time) => MathF.Pow(Math.Clamp(1 - (now - time) / trail.Seconds, 0, 1), 2);
    }

    /// <summary>A point between b and c on the smooth curve through four.</summary>
    private static Vector3 Bend(Vector3 a, Vector3 b, Vector3 c, Vector3 d, float t) =>
        0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * (t * t) + (3 * b - a - 3 * c + d) * (t * t * t));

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
        var around = roomLight * 1.5f + lights.At(effect.Owner.Position) * 0.5f;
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
            if (Vector3.Dot(at - eye, ahead) < 0.05f)
                continue;
            var size = particle.Size * scale * (1 + (emitter.Growth - 1) * age) / 2;
            var colour = emitter.From.Mix(emitter.To, age).Times(effect.Tint);
            var alpha = colour.A * Math.Min(1, time * 30);
            var light = emitter.Light > 0 ? new Vector4(colour.ToLight() * (alpha * emitter.Light), 0) : new(colour.ToLight() * around * alpha, alpha);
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
