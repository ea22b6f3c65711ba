using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>Plays one sound at a time, everywhere alike or from where its object is. Without a sound device it keeps the same time in silence.</summary>
public sealed class Speaker : Behaviour
{
    /// <summary>How much of its volume is left of a sound with a place, at best: several of them meet in every blow.</summary>
    private const float Presence = 0.7f;

    private double startsAt = double.PositiveInfinity;

    /// <summary>What it plays next.</summary>
    public SoundClip? Clip { get; set; }

    /// <summary>From 0 to 1.</summary>
    public float Volume { get; set; } = 1;

    /// <summary>How fast it plays, and thus how high; 1 is as it was made.</summary>
    public float Pitch { get; set; } = 1;

    /// <summary>How much is heard of what only joins in when it gets hot, from 0 to 1.</summary>
    public float Heat { get; set; }

    /// <summary>About how many seconds it takes to rise, to change its loudness, and to die away.</summary>
    public float Fade { get; init; } = 0.005f;

    /// <summary>Whether it is silent, although it plays on.</summary>
    public bool IsMuted { get; set; }

    /// <summary>Whether it starts over until it is stopped.</summary>
    public bool IsLooping { get; set; }

    /// <summary>Whether it is music: it makes room for loud effects, and sounds where effects are switched off.</summary>
    public bool IsMusic { get; init; }

    /// <summary>How far it can be heard, fading evenly; 0 is heard everywhere.</summary>
    public float Reach { get; set; }

    /// <summary>Whether it plays as soon as its object is active.</summary>
    public bool PlaysOnEnable { get; init; }

    /// <summary>Whether it plays now.</summary>
    public bool IsPlaying => Clip != null && Clock.Now >= startsAt && Clock.Now < EndsAt;

    /// <summary>Grows with every start, so that a new one can be told from one that goes on.</summary>
    public int Starts { get; private set; }

    /// <summary>The last start that the mixer has taken up.</summary>
    internal int Taken { get; set; }

    /// <summary>Seconds since it began.</summary>
    internal double Age => Clock.Now - startsAt;

    /// <summary>When it will be over if nobody stops it.</summary>
    internal double EndsAt => IsLooping ? double.PositiveInfinity : startsAt + Clip!.Length / Pitch;

    /// <summary>Plays from the beginning, after so many seconds.</summary>
    public void Play(float delay = 0)
    {
        if (Clip == null || !IsRunning)
            return;
        startsAt = Clock.Now + delay;
        Starts++;
    }

    /// <summary>Ends what it plays.</summary>
    public void Stop() => startsAt = double.PositiveInfinity;

    /// <summary>How loud it is on the left and on the right for somebody who listens there, and how clear: the air between takes the brightness.</summary>
    internal Heard HeardFrom(SceneObject? listener, SceneObject? centre)
    {
        if (IsMuted)
            return default;
        if (Reach <= 0 || listener == null)
            return new(Volume, Volume, 1);
        var way = Owner.Position - listener.Position;
        var distance = way.Length();
        var near = MathF.Max(0, 1 - MathF.Min(distance, Vector3.Distance(Owner.Position, (centre ?? listener).Position)) / Reach);
        var side = distance < 0.5f ? 0 : Vector3.Dot(way / distance, listener.Right) * 0.7f;
        var volume = Volume * Presence * near;
        return new(volume * MathF.Min(1, 1 - side), volume * MathF.Min(1, 1 + side), 0.25f + 0.75f * near);
    }

    /// <inheritdoc/>
    protected internal override void OnEnable()
    {
        World.Current.Mixer.Speakers.Add(this);
        if (PlaysOnEnable)
            Play();
    }

    /// <inheritdoc/>
    protected internal override void OnDisable()
    {
        Stop();
        World.Current.Mixer.Speakers.Remove(this);
    }
}
