namespace GreyBastion.Art;

/// <summary>A straight piece of wall, seen from inside its chamber: it runs from left to right.</summary>
public readonly record struct WallRun(Vector3 From, Vector3 To, Chamber Chamber)
{
    private const float BetweenLamps = 8,
        ShortestWithLamp = 5;

    /// <summary>In metres.</summary>
    public float Length => Vector3.Distance(From, To);

    /// <summary>From left to right.</summary>
    public Vector3 Along => Vector3.Normalize(To - From);

    /// <summary>Looks into the chamber.</summary>
    public float Heading => Angles.Of(Inward);

    /// <summary>Into the chamber.</summary>
    public Vector3 Inward => new(Along.Z, 0, -Along.X);

    /// <summary>Its bays from left to right, each close to the preferred width.</summary>
    public IEnumerable<WallBay> Bays(float preferredWidth)
    {
        var count = Math.Max(1, (int)MathF.Round(Length / preferredWidth));
        var lamps = Chamber.Role == ChamberRole.Passage || Length < ShortestWithLamp ? 0 : Math.Min(count, (int)MathF.Ceiling(Length / BetweenLamps));
        for (var (i, lamp) = (0, 0); i < count; i++)
        {
            var hasLamp = lamp < lamps && i == (int)((lamp + 0.5f) * count / lamps);
            yield return new(From + Along * (Length * (i + 0.5f) / count), Length / count, hasLamp);
            if (hasLamp)
                lamp++;
        }
    }
}
