using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>What a room sounds like while nothing happens: its air, how its walls answer, what is heard from far away, and its nearest lamp.</summary>
/// <param name="theme">The looks of its floor.</param>
/// <param name="lamps">Where lamps hang, and whether they burn.</param>
internal sealed class RoomSound(Theme theme, IReadOnlyList<(Vector3 At, bool IsFlame)> lamps) : Behaviour
{
    private const float AirVolume = 0.5f, Soonest = 5, Latest = 17, Nearest = 9, Farthest = 18, LampReach = 4.5f;

    private static readonly Sole<RoomSound> sole = new();

    private readonly Random chance = new();
    private readonly Speaker air = new() { IsLooping = true, Volume = AirVolume, Fade = 1.2f };

    /// <summary>The one of the room that the player is in.</summary>
    public static RoomSound? instance => sole.Value;

    /// <summary>What steps sound like here.</summary>
    public Ground Ground => theme.Ground;

    /// <inheritdoc/>
    protected override void OnCreate() => sole.Value = this;

    /// <inheritdoc/>
    protected override void OnStart()
    {
        var mixer = World.Current.Mixer;
        var place = Airs.Of(theme.Air);
        mixer.Hall = place.Hall;
        if (!mixer.IsHeard)
            return;
        Owner.Attach(air);
        air.Clip = SoundHandler.GetAudioClip("Air/" + theme.Air);
        air.Play();
        StartRoutine(Far(place));
        StartRoutine(Hum());
    }

    /// <summary>Something drips, knocks or moans, never where one looks for it.</summary>
    private IEnumerator<Wait> Far(Air place)
    {
        var sets = place.Far.Select(static far => new SoundSet("Far/" + far.Name, far.Count)).ToArray();
        while (true)
        {
            yield return Wait.Seconds(Soonest + (Latest - Soonest) * chance.NextSingle());
            if ((World.Current.Mixer.Centre ?? World.Current.Mixer.Listener) is not { } ears)
                continue;
            var way = Angles.Direction(360 * chance.NextSingle()) * (Nearest + (Farthest - Nearest) * chance.NextSingle());
            SoundHandler.Play3DSound(ears.Position + way + Vector3.UnitY * (4 * chance.NextSingle()), sets[chance.Next(sets.Length)].Next(), 1);
        }
    }

    /// <summary>Of all lamps only the nearest is heard: tubes hum, flames crackle.</summary>
    private IEnumerator<Wait> Hum()
    {
        var source = Owner.Add(new SceneObject("Lamp") { Components = [new Speaker { IsLooping = true, Reach = LampReach, Fade = 0.15f }] });
        var speaker = source.Get<Speaker>()!;
        var heard = -1;
        while (true)
        {
            yield return Wait.Seconds(0.4f);
            if (World.Current.Mixer.Listener is not { } ears)
                continue;
            var nearest = Nearby(ears.Position);
            if (nearest == heard)
                continue;
            heard = nearest;
            speaker.Stop();
            if (nearest < 0)
                continue;
            source.Position = lamps[nearest].At;
            speaker.Clip = SoundHandler.GetAudioClip(lamps[nearest].IsFlame ? "Environment/Torch" : "Environment/Tube");
            speaker.Play();
        }
    }

    private int Nearby(Vector3 ears)
    {
        var (nearest, least) = (-1, LampReach);
        for (var i = 0; i < lamps.Count; i++)
            if (Vector3.Distance(lamps[i].At, ears) is var distance && distance < least)
                (nearest, least) = (i, distance);
        return nearest;
    }
}
