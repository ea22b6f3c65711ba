using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>
/// The particles of one effect. Each stores only its spawn state and its position is computed from the time, so nothing is simulated and
/// any moment can be drawn.
/// </summary>
internal sealed class ParticleBuffer
{
    private Particle[] particles = [];
    private int next;
    private int spawnCount;

    /// <summary>All slots, used or not.</summary>
    public ReadOnlySpan<Particle> Particles => particles;

    /// <summary>Clears the buffer and sizes it for an effect's peak particle count.</summary>
    public void Reset(EffectData data)
    {
        var capacity = 0f;
        foreach (var emitter in data.Emitters)
            capacity += emitter.Burst + emitter.Rate * emitter.Life.High + 1;
        if (particles.Length < capacity)
            particles = new Particle[(int)capacity + 1];
        else
            Array.Clear(particles);
        next = 0;
    }

    /// <summary>Spawns the particles that an effect emits between two times.</summary>
    public void Emit(EffectData data, double from, double to, double end, in Matrix4x4 pose, float floor, Renderer? body)
    {
        for (var index = 0; index < data.Emitters.Length; index++)
        {
            var emitter = data.Emitters[index];
            var start = emitter.Delay;
            if (emitter.Burst > 0 && from <= start && to > start)
                for (var i = 0; i < emitter.Burst; i++)
                    Spawn(emitter, index, start, pose, floor, body);
            if (emitter.Rate <= 0)
                continue;
            var stop = Math.Min(end, emitter.Duration > 0 ? start + emitter.Duration : double.PositiveInfinity);
            var (first, last) = (Math.Max(from, start) - start, Math.Min(to, stop) - start);
            for (var i = Math.Ceiling(first * emitter.Rate); i < last * emitter.Rate; i++)
                Spawn(emitter, index, start + i / emitter.Rate, pose, floor, body);
        }
    }

    private void Spawn(Emitter emitter, int emitterIndex, double time, in Matrix4x4 pose, float floor, Renderer? body)
    {
        var seed = spawnCount++ * 16;
        float Sample(int channel) => Noise.Hash(seed + channel);
        var jitter = new Vector3(Sample(0), Sample(1), Sample(2)) * 2 - Vector3.One;
        var origin = emitter.Offset + jitter * emitter.SpawnExtents;
        var direction = DirectionInCone(emitter.Direction, emitter.Spread, Sample(3), Sample(4));
        var velocity = direction * emitter.Speed.At(Sample(5));
        if (!emitter.IsLocal)
        {
            origin = Vector3.Transform(origin, pose);
            velocity = Vector3.TransformNormal(velocity, pose);
        }
        if (body is { Mesh: { } mesh })
            origin =
                (body as SkinnedRenderer)?.VertexPosition((int)(Sample(9) * (mesh.Vertices.Length - 1)))
                ?? Vector3.Transform(mesh.Vertices[(int)(Sample(9) * (mesh.Vertices.Length - 1))].Position, body.Owner.WorldMatrix);
        particles[next] = new Particle
        {
            Emitter = (byte)(emitterIndex + 1),
            Origin = origin,
            Velocity = velocity,
            SpawnTime = time,
            Life = emitter.Life.At(Sample(6)),
            Size = emitter.Size.At(Sample(7)),
            Angle = Sample(8) * MathF.Tau,
            Spin = (Sample(10) * 2 - 1) * emitter.Spin * MathF.PI / 180,
            Floor = floor,
        };
        next = (next + 1) % particles.Length;
    }

    /// <summary>A uniformly distributed direction within a cone.</summary>
    private static Vector3 DirectionInCone(Vector3 direction, float degrees, float a, float b)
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

/// <summary>A particle's spawn state. Emitter 0 marks an unused slot.</summary>
internal struct Particle
{
    public byte Emitter;
    public Vector3 Origin,
        Velocity;
    public double SpawnTime;
    public float Life,
        Size,
        Angle,
        Spin,
        Floor;

    /// <summary>Its position and velocity at an age in seconds.</summary>
    public readonly Vector3 At(Emitter emitter, float time, out Vector3 velocity)
    {
        var fall = new Vector3(0, -emitter.Gravity, 0);
        Vector3 point;
        if (emitter.Drag > 0)
        {
            var kept = MathF.Exp(-emitter.Drag * time);
            var travel = (1 - kept) / emitter.Drag;
            point = Origin + Velocity * travel + fall * ((time - travel) / emitter.Drag);
            velocity = Velocity * kept + fall * travel;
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
