using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>
/// The particles of one effect. Each keeps only how it was born; where it is follows from the time, so that nothing has to
/// be moved and any moment can be drawn.
/// </summary>
internal sealed class ParticleCloud
{
    private Particle[] particles = [];
    private int next;
    private int born;

    /// <summary>All places, used or not.</summary>
    public ReadOnlySpan<Particle> Particles => particles;

    /// <summary>Makes room for as many as an effect ever has at once, and forgets the old ones.</summary>
    public void Begin(EffectData data)
    {
        var most = 0f;
        foreach (var emitter in data.Emitters)
            most += emitter.Burst + emitter.Rate * emitter.Life.High + 1;
        if (particles.Length < most)
            particles = new Particle[(int)most + 1];
        else
            Array.Clear(particles);
        next = 0;
    }

    /// <summary>Lets out what an effect's sources give between two moments.</summary>
    public void Flow(EffectData data, float from, float to, float end, in Matrix4x4 pose, float floor, Renderer? body)
    {
        for (var place = 0; place < data.Emitters.Length; place++)
        {
            var emitter = data.Emitters[place];
            var start = emitter.Delay;
            if (emitter.Burst > 0 && from <= start && to > start)
                for (var i = 0; i < emitter.Burst; i++)
                    Add(emitter, place, start, pose, floor, body);
            if (emitter.Rate <= 0)
                continue;
            var stop = MathF.Min(end, emitter.Stream > 0 ? start + emitter.Stream : float.PositiveInfinity);
            var (first, last) = (MathF.Max(from, start) - start, MathF.Min(to, stop) - start);
            for (var i = MathF.Ceiling(first * emitter.Rate); i < last * emitter.Rate; i++)
                Add(emitter, place, start + i / emitter.Rate, pose, floor, body);
        }
    }

    private void Add(Emitter emitter, int place, float time, in Matrix4x4 pose, float floor, Renderer? body)
    {
        var seed = born++ * 16;
        float Chance(int line) => Noise.Of(seed + line);
        var aside = new Vector3(Chance(0), Chance(1), Chance(2)) * 2 - Vector3.One;
        var origin = emitter.Offset + aside * emitter.Room;
        var direction = Stray(emitter.Direction, emitter.Spread, Chance(3), Chance(4));
        var velocity = direction * emitter.Speed.At(Chance(5));
        if (!emitter.Follows)
        {
            origin = Vector3.Transform(origin, pose);
            velocity = Vector3.TransformNormal(velocity, pose);
        }
        if (body is { Mesh: { } mesh })
            origin = (body as SkinnedRenderer)?.PointOn((int)(Chance(9) * (mesh.Vertices.Length - 1)))
                ?? Vector3.Transform(mesh.Vertices[(int)(Chance(9) * (mesh.Vertices.Length - 1))].Position, body.Owner.WorldMatrix);
        particles[next] = new Particle
        {
            Emitter = (byte)(place + 1),
            Origin = origin,
            Velocity = velocity,
            Born = time,
            Life = emitter.Life.At(Chance(6)),
            Size = emitter.Size.At(Chance(7)),
            Turn = Chance(8) * MathF.Tau,
            Spin = (Chance(10) * 2 - 1) * emitter.Spin * MathF.PI / 180,
            Floor = floor,
        };
        next = (next + 1) % particles.Length;
    }

    /// <summary>A direction that strays from another by at most so many degrees, spread evenly.</summary>
    private static Vector3 Stray(Vector3 direction, float degrees, float a, float b)
    {
        var along = 1 - a * (1 - MathF.Cos(degrees * MathF.PI / 180));
        var aside = MathF.Sqrt(MathF.Max(0, 1 - along * along));
        var forward = Vector3.Normalize(direction);
        var right = Vector3.Normalize(Vector3.Cross(forward, MathF.Abs(forward.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX));
        var up = Vector3.Cross(right, forward);
        var (sin, cos) = MathF.SinCos(b * MathF.Tau);
        return forward * along + (right * cos + up * sin) * aside;
    }
}

/// <summary>How one particle was born. An emitter of 0 means that there is none.</summary>
internal struct Particle
{
    public byte Emitter;
    public Vector3 Origin, Velocity;
    public float Born, Life, Size, Turn, Spin, Floor;

    /// <summary>Where it is after so many seconds of life, and where it flies.</summary>
    public readonly Vector3 At(Emitter emitter, float time, out Vector3 velocity)
    {
        var fall = new Vector3(0, -emitter.Gravity, 0);
        Vector3 point;
        if (emitter.Drag > 0)
        {
            var kept = MathF.Exp(-emitter.Drag * time);
            var way = (1 - kept) / emitter.Drag;
            point = Origin + Velocity * way + fall * ((time - way) / emitter.Drag);
            velocity = Velocity * kept + fall * way;
        }
        else
        {
            point = Origin + Velocity * time + fall * (0.5f * time * time);
            velocity = Velocity + fall * time;
        }
        if (emitter.LandsOnFloor && point.Y < Floor)
        {
            point.Y = Floor;
            velocity = Vector3.Zero;
        }
        return point;
    }
}
