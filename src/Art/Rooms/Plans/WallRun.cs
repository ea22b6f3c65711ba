namespace GreyBastion.Art;

/// <summary>A straight piece of wall, seen from inside its chamber: it runs from left to right.</summary>
public readonly record struct WallRun(Vector3 From, Vector3 To, Chamber Chamber)
{
    /// <summary>In metres.</summary>
    public float Length => Vector3.Distance(From, To);

    /// <summary>From left to right.</summary>
    public Vector3 Along => Vector3.Normalize(To - From);

    /// <summary>Looks into the chamber.</summary>
    public float Heading => Angles.Of(Inward);

    /// <summary>Into the chamber.</summary>
    public Vector3 Inward => new(Along.Z, 0, -Along.X);
}
