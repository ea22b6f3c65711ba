using System.Runtime.CompilerServices;

namespace GreyBastion.Engine;

/// <summary>The few clips that play at one moment, and how much of each.</summary>
internal struct ClipMix
{
    private const int Most = 8;

    private Buffer shares;

    public int Count { get; private set; }

    /// <summary>How long one round of the mixture takes.</summary>
    public readonly float Length
    {
        get
        {
            var (length, weight) = (0f, 0f);
            for (var i = 0; i < Count; i++)
                (length, weight) = (length + shares[i].Clip.Length * shares[i].Weight, weight + shares[i].Weight);
            return weight > 0 ? length / weight : 0;
        }
    }

    /// <summary>The clip with the largest share: its events count, its name is told.</summary>
    public readonly Clip? Leader
    {
        get
        {
            var best = -1;
            for (var i = 0; i < Count; i++)
                if (best < 0 || shares[i].Weight > shares[best].Weight)
                    best = i;
            return best < 0 ? null : shares[best].Clip;
        }
    }

    public readonly Share this[int index] => shares[index];

    /// <summary>The part that a clip has in it.</summary>
    public readonly float WeightOf(Clip? clip)
    {
        var weight = 0f;
        for (var i = 0; i < Count; i++)
            weight += this[i].Clip == clip ? this[i].Weight : 0;
        return weight;
    }

    public void Add(Clip clip, float weight)
    {
        if (weight <= 0.001f)
            return;
        for (var i = 0; i < Count; i++)
            if (ReferenceEquals(shares[i].Clip, clip))
            {
                shares[i].Weight += weight;
                return;
            }
        if (Count < Most)
            shares[Count++] = new Share { Clip = clip, Weight = weight };
    }

    public struct Share
    {
        public Clip Clip;
        public float Weight;
    }

    [InlineArray(Most)]
    private struct Buffer
    {
        private Share first;
    }
}
