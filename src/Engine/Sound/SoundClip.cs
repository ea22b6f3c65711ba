namespace GreyBastion.Engine;

/// <summary>A sound as art makes it: one channel of samples from -1 to 1, made on first use, shared and never changed.</summary>
public sealed class SoundClip(string name, Func<float[]> make)
{
    /// <summary>Samples in a second.</summary>
    public const int Rate = 44_100;

    private readonly Lazy<float[]> samples = new(make);
    private int isAsked;

    /// <summary>The last part of its path.</summary>
    public string Name => name;

    /// <summary>The samples. Whoever is in a hurry asks <see cref="IsReady"/> first.</summary>
    public float[] Samples => samples.Value;

    /// <summary>Its length in seconds.</summary>
    public float Length => Samples.Length / (float)Rate;

    /// <summary>Whether it is made already.</summary>
    public bool IsReady => samples.IsValueCreated;

    /// <summary>Has it made on another thread.</summary>
    public void Prepare()
    {
        if (!IsReady && Interlocked.Exchange(ref isAsked, 1) == 0)
            Task.Run(() => samples.Value);
    }
}
