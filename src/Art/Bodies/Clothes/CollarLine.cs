namespace GreyBastion.Art;

/// <summary>One of the lines of a folded collar. Each runs from the neck opening up to the fold, and down over the garment.</summary>
internal sealed class CollarLine
{
    /// <param name="start">Where it leaves the neck opening.</param>
    /// <param name="outward">Away from the neck.</param>
    /// <param name="along">How near it is to the front: 0 behind, 1 at both ends.</param>
    public CollarLine(Vector3 start, Vector3 outward, float along)
    {
        (Start, Outward, Along) = (start, outward, along);
        // Shoulders are flat, chest and back are steep.
        var (away, down) = MathF.SinCos(float.Lerp(1.05f, 0.5f, outward.Z * outward.Z));
        (Normal, Downhill) = (outward * down + Vector3.UnitY * away, outward * away - Vector3.UnitY * down);
    }

    public Vector3 Start { get; }

    public Vector3 Outward { get; }

    public float Along { get; }

    /// <summary>Away from the garment.</summary>
    public Vector3 Normal { get; }

    /// <summary>Down over the garment.</summary>
    public Vector3 Downhill { get; }

    /// <summary>The highest point, where the cloth is folded.</summary>
    public Vector3 Crest { get; set; }

    /// <summary>Where it ends on the garment.</summary>
    public Vector3 Edge { get; set; }

    /// <summary>How far its end stays above the garment.</summary>
    public float Lift { get; set; }

    /// <summary>The garment below it, from the opening to where it ends: points inside, and how far from them it is.</summary>
    public (Vector3 Inside, float Distance)[] Garment { get; set; } = [];

    /// <summary>The way from the fold to the edge, as seen from above.</summary>
    public Vector3 Fall => Vector3.Normalize(Edge - Crest with { Y = Edge.Y });

    /// <summary>A point above a part of the garment, by a share of the lift.</summary>
    public Vector3 Above(int part, float share) => Garment[part].Inside + Normal * (Garment[part].Distance + Lift * share);
}
