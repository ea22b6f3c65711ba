using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>A room's ambience: its background loop, reverb, distant sounds and the nearest lamp.</summary>
/// <param name="theme">The floor's theme.</param>
/// <param name="lamps">The lamps' positions, and whether each is a flame.</param>
internal sealed class RoomSound(Theme theme, IReadOnlyList<(Vector3 At, bool IsFlame)> lamps) : Behaviour
{
    private const float AmbienceVolume = 0.5f,
        MinInterval = 5,
        MaxInterval = 17,
        MinDistance = 9,
        MaxDistance = 18,
        LampRange = 4.5f;

    private static readonly Singleton<RoomSound> singleton = new();

    private readonly Random random = new();
    private readonly SoundSource loop = new()
    {
        IsLooping = true,
        Volume = AmbienceVolume,
        Fade = 1.2f,
    };

    /// <summary>The ambience of the current room.</summary>
    public static RoomSound? instance => singleton.Value;

    /// <summary>The floor material, for footsteps.</summary>
    public FloorMaterial FloorMaterial => theme.Ground;

    /// <inheritdoc/>
    protected override void OnCreate() => singleton.Value = this;

    /// <inheritdoc/>
    protected override void OnStart()
    {
        var mixer = World.Current.Mixer;
        var ambience = Ambiences.Of(theme.Ambience);
        mixer.Reverb = ambience.Reverb;
        if (!mixer.HasDevice)
            return;
        Owner.Attach(loop);
        loop.Clip = SoundHandler.GetAudioClip("Air/" + theme.Ambience);
        loop.Play();
        StartRoutine(PlayDistantSounds(ambience));
        StartRoutine(PlayNearestLamp());
    }

    /// <summary>Plays distant sounds at random times and positions.</summary>
    private IEnumerator<Wait> PlayDistantSounds(Ambience ambience)
    {
        var sets = ambience.DistantSounds.Select(static far => new SoundSet("Far/" + far.Name, far.Count)).ToArray();
        while (true)
        {
            yield return Wait.Seconds(MinInterval + (MaxInterval - MinInterval) * random.NextSingle());
            if ((World.Current.Mixer.Centre ?? World.Current.Mixer.Listener) is not { } listener)
                continue;
            var offset = Angles.Direction(360 * random.NextSingle()) * (MinDistance + (MaxDistance - MinDistance) * random.NextSingle());
            SoundHandler.Play3DSound(
                listener.Position + offset + Vector3.UnitY * (4 * random.NextSingle()),
                sets[random.Next(sets.Length)].Next(),
                1
            );
        }
    }

    /// <summary>Plays only the nearest lamp: tubes hum, flames crackle.</summary>
    private IEnumerator<Wait> PlayNearestLamp()
    {
        var lampObject = Owner.Add(
            new SceneObject("Lamp")
            {
                Components =
                [
                    new SoundSource
                    {
                        IsLooping = true,
                        Range = LampRange,
                        Fade = 0.15f,
                    },
                ],
            }
        );
        var source = lampObject.Get<SoundSource>()!;
        var current = -1;
        while (true)
        {
            yield return Wait.Seconds(0.4f);
            if (World.Current.Mixer.Listener is not { } listener)
                continue;
            var nearest = NearestLamp(listener.Position);
            if (nearest == current)
                continue;
            current = nearest;
            source.Stop();
            if (nearest < 0)
                continue;
            lampObject.Position = lamps[nearest].At;
            source.Clip = SoundHandler.GetAudioClip(lamps[nearest].IsFlame ? "Environment/Torch" : "Environment/Tube");
            source.Play();
        }
    }

    private int NearestLamp(Vector3 listener)
    {
        var (nearest, least) = (-1, LampRange);
        for (var i = 0; i < lamps.Count; i++)
            if (Vector3.Distance(lamps[i].At, listener) is var distance && distance < least)
                (nearest, least) = (i, distance);
        return nearest;
    }
}
