/*
 * Collects the clips that a tree of motions contributes, each with its share of the weight.
 * Motions pass it down by reference and end in Add, which merges repeated clips; a copy would lose
 * what was added. Length and Dominant then sum up the result.
 */
using System.Runtime.CompilerServices;

namespace GreyBastion.Engine;

/// <summary>The clips that play at one moment, with their weights.</summary>
internal struct ClipMix
{
    private const int Capacity = 8;

    /// <summary>
    /// Stored inside the struct itself, so a mix needs no array on the heap. Only the first Count
    /// entries are valid.
    /// </summary>
    private Buffer entries;

    public int Count { get; private set; }

    /// <summary>The weighted mean length of the clips.</summary>
    public readonly float Length
    {
        get
        {
            // Divides by the summed weights, which needn't be 1: lengths 1 and 2 at weights 0.6
            // and 0.2 give 1.25.
            var (length, weight) = (0f, 0f);
            for (var i = 0; i < Count; i++)
                (length, weight) = (length + entries[i].Clip.Length * entries[i].Weight, weight + entries[i].Weight);
            return weight > 0 ? length / weight : 0;
        }
    }

    /// <summary>The clip with the largest weight; only its events fire.</summary>
    public readonly Clip? Dominant
    {
        get
        {
            // On equal weights the clip added first stays.
            var best = -1;
            for (var i = 0; i < Count; i++)
                if (best < 0 || entries[i].Weight > entries[best].Weight)
                    best = i;
            return best < 0 ? null : entries[best].Clip;
        }
    }

    public readonly WeightedClip this[int index] => entries[index];

    public readonly float WeightOf(Clip? clip)
    {
        var weight = 0f;
        for (var i = 0; i < Count; i++)
            weight += this[i].Clip == clip ? this[i].Weight : 0;
        return weight;
    }

    public void Add(Clip clip, float weight)
    {
        // Tiny shares are dropped before merging, so they take no place.
        if (weight <= 0.001f)
            return;
        for (var i = 0; i < Count; i++)
            if (ReferenceEquals(entries[i].Clip, clip))
            {
                entries[i].Weight += weight;
                return;
            }
        // Once all eight places are taken, further clips are left out.
        if (Count < Capacity)
            entries[Count++] = new WeightedClip { Clip = clip, Weight = weight };
    }

    public struct WeightedClip
    {
        public Clip Clip;
        public float Weight;
    }

    [InlineArray(Capacity)]
    private struct Buffer
    {
        private WeightedClip first;
    }
}
