using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>Plays one sound at a time, everywhere alike or from where its object is. Without a sound device it keeps the same time in silence.</summary>
public sealed class Speaker : Behaviour
{
    private double startsAt = double.PositiveInfinity, endsAt;

    /// <summary>What it plays next.</summary>
    public SoundClip? Clip { get; set; }

    /// <summary>From 0 to 1.</summary>
    public float Volume { get; set; } = 1;

    /// <summary>Whether it is silent, although it plays on.</summary>
    public bool IsMuted { get; set; }

    /// <summary>Whether it starts over until it is stopped.</summary>
    public bool IsLooping { get; set; }

    /// <summary>How far it can be heard, fading evenly; 0 is heard everywhere.</summary>
    public float Reach { get; set; }

    /// <summary>Whether it plays as soon as its object is active.</summary>
    public bool PlaysOnEnable { get; init; }

    /// <summary>Whether it plays now.</summary>
    public bool IsPlaying => Clip != null && Clock.Now >= startsAt && (IsLooping || Clock.Now < endsAt);

    /// <summary>Grows with every start, so that the mixer knows a new one from one that goes on.</summary>
    internal int Starts { get; private set; }

    /// <summary>Plays from the beginning, after so many seconds.</summary>
    public void Play(float delay = 0)
    {
        if (Clip == null || !IsRunning)
            return;
        startsAt = Clock.Now + delay;
        endsAt = IsLooping ? double.PositiveInfinity : startsAt + Clip.Length;
        Starts++;
    }

    /// <summary>Ends what it plays.</summary>
    public void Stop() => startsAt = double.PositiveInfinity;

    /// <summary>How loud it is on the left and on the right for somebody who listens there.</summary>
    internal (float Left, float Right) LoudnessAt(SceneObject? listener)
    {
        if (IsMuted)
            return default;
        if (Reach <= 0 || listener == null)
            return (Volume, Volume);
        var way = Owner.Position - listener.Position;
        var distance = way.Length();
        var volume = Volume * MathF.Max(0, 1 - distance / Reach);
        var side = distance < 0.5f ? 0 : Vector3.Dot(way / distance, listener.Right) * 0.7f;
        return (volume * MathF.Min(1, 1 - side), volume * MathF.Min(1, 1 + side));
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
