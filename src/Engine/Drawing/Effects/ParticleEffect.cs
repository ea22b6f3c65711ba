namespace GreyBastion.Engine;

/// <summary>Plays an effect where its object is. It begins anew whenever its object becomes active.</summary>
public sealed class ParticleEffect : Behaviour
{
    private float longestLife;

    /// <summary>What it plays.</summary>
    public required EffectData Data
    {
        get;
        set
        {
            field = value;
            longestLife = 0;
            foreach (var emitter in value.Emitters)
                longestLife = MathF.Max(longestLife, emitter.Delay + emitter.Life.High);
        }
    }

    /// <summary>Multiplies all its colours.</summary>
    public Colour Tint { get; set; } = Colour.White;

    /// <summary>Whether it begins by itself.</summary>
    public bool PlaysOnEnable { get; init; } = true;

    /// <summary>Whether it stands still, with all its particles.</summary>
    public bool IsPaused { get; set; }

    /// <summary>A body or a weapon that its particles are born on, all over the surface; null is the effect's own place.</summary>
    public Renderer? Body { get; set; }

    /// <summary>Whether its sources still flow.</summary>
    public bool IsFlowing => Started && Time < End;

    /// <summary>Whether the last particle is gone.</summary>
    public bool IsOver => !Started || Time >= End + longestLife;

    internal bool Started { get; private set; }

    internal float Time { get; private set; }

    internal float End { get; private set; }

    /// <summary>Grows with each start, so that whoever draws it begins anew.</summary>
    internal int Round { get; private set; }

    /// <summary>Starts it from its beginning.</summary>
    public void Play()
    {
        (Started, Time, Round) = (true, 0, Round + 1);
        End = Data.Length > 0 ? Data.Length : float.PositiveInfinity;
        if (Data.Shake > 0)
            World.Current.Stage.ShakeNear(Owner.Position, Data.Shake);
    }

    /// <summary>Lets nothing more out; what is there lives on.</summary>
    public void Stop() => End = MathF.Min(End, Time);

    /// <summary>Takes everything away at once.</summary>
    public void Clear() => Started = false;

    /// <inheritdoc/>
    protected internal override void OnEnable()
    {
        World.Current.Stage.Effects.Add(this);
        if (PlaysOnEnable)
            Play();
    }

    /// <inheritdoc/>
    protected internal override void OnDisable()
    {
        World.Current.Stage.Effects.Remove(this);
        Started = false;
    }

    internal void Step()
    {
        if (Started && !IsPaused)
            Time += Clock.Delta;
    }
}
