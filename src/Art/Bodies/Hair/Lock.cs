namespace GreyBastion.Art;

/// <summary>A lock of hair: its way over the head from root to end, and how it falls from there.</summary>
/// <param name="From">The direction of its root, seen from the middle of the head.</param>
/// <param name="Over">The direction that it bends towards on its way.</param>
/// <param name="To">The direction in which it leaves the head, or ends.</param>
internal readonly record struct Lock(Vector3 From, Vector3 Over, Vector3 To)
{
    /// <summary>How far it hangs down free of the head.</summary>
    public float Fall { get; init; }

    /// <summary>Half its width.</summary>
    public float Wide { get; init; } = 0.016f;

    /// <summary>How far it lies off the skin, and how much farther in the middle of its way.</summary>
    public float Lift { get; init; } = 0.004f;

    /// <inheritdoc cref="Lift"/>
    public float Volume { get; init; } = 0.006f;

    /// <summary>Where on its way it lies farthest off, 0 to 1.</summary>
    public float Peak { get; init; } = 0.5f;

    /// <summary>How far its end stands off.</summary>
    public float Flick { get; init; }

    /// <summary>How far its end lies down on the head again, 0 to 1.</summary>
    public float Settle { get; init; }

    /// <summary>How far it waves to the sides where it hangs.</summary>
    public float Wave { get; init; }

    /// <summary>How often it waves on its fall, in radians.</summary>
    public float Waves { get; init; } = 7.5f;

    /// <summary>How much its end turns inward when it hangs; below 0 it turns outward.</summary>
    public float Curl { get; init; }

    /// <summary>How pointed its end is: 0 stays as wide as it is.</summary>
    public float Taper { get; init; } = 0.85f;

    /// <summary>Whether it ends in a clean cut, not in thinning strands.</summary>
    public bool IsCut { get; init; }

    /// <summary>How round it is across, and how deep the grooves between combed locks are.</summary>
    public float Arch { get; init; } = 1;

    /// <summary>Whether it lies on other hair: it comes out of it softly, and isn't seen from afar.</summary>
    public bool IsOver { get; init; }

    /// <summary>Whether close hair shows through its root, though it is long.</summary>
    public bool IsSoft { get; init; }

    /// <summary>How much one sees between its strands, 0 to 1.</summary>
    public float Thin { get; init; }

    /// <summary>How much light it mirrors in a band around the head, 0 to 1.</summary>
    public float Sheen { get; init; }

    /// <summary>How bright its root is beside the rest.</summary>
    public float Root { get; init; } = 0.66f;

    /// <summary>How bright it is.</summary>
    public float Tone { get; init; } = 1;
}
