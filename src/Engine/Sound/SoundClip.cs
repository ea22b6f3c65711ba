namespace GreyBastion.Engine;

/// <summary>A sound as art makes it: made on first use, shared and never changed.</summary>
/// <param name="name">The last part of its path.</param>
/// <param name="make">Makes its samples, those of all lanes in turn.</param>
/// <param name="lanes">1 for a sound that has a place, 2 for left and right, 4 for left and right and what joins them as it heats up.</param>
public sealed class SoundClip(string name, Func<short[]> make, int lanes = 1)
{
    /// <summary>Samples in a second: what most devices play, so that nothing has to be converted.</summary>
    public const int Rate = 48_000;

    private Lazy<short[]> samples = new(make);
    private int isAsked;

    /// <summary>The last part of its path.</summary>
    public string Name => name;

    /// <summary>How many samples belong to one moment.</summary>
    public int Lanes => lanes;

    /// <summary>The samples. Whoever is in a hurry asks <see cref="IsReady"/> first.</summary>
    public short[] Samples => samples.Value;

    /// <summary>Its length in seconds; one second as long as nobody made it, so that the game never waits for a sound.</summary>
    public float Length => IsReady ? Samples.Length / lanes / (float)Rate : 1;

    /// <summary>Whether it is made already.</summary>
    public bool IsReady => samples.IsValueCreated;

    /// <summary>Has it made on another thread.</summary>
    public void Prepare()
    {
        if (!IsReady && Interlocked.Exchange(ref isAsked, 1) == 0)
            Task.Run(() => samples.Value);
    }

    /// <summary>Gives its memory back. Whoever plays it now goes on; the next one has it made anew.</summary>
    public void Forget()
    {
        if (!IsReady)
            return;
        samples = new(make);
        isAsked = 0;
    }
}
