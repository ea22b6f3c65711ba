namespace GreyBastion.Art;

/// <summary>Hangs vertices on further joints.</summary>
internal static class SkinningMix
{
    /// <summary>Gives another joint a share of a vertex.</summary>
    public static Skinning Mix(this Skinning skin, int joint, float share)
    {
        if (share < 0.01f)
            return skin;
        // The weakest joint makes room; the strongest stays first.
        var weights = skin.Weights with
        {
            W = 0,
        };
        weights *= (1 - share) / MathF.Max(weights.X + weights.Y + weights.Z, 1e-6f);
        return share > weights.X
            ? skin with
            {
                A = (byte)joint,
                B = skin.A,
                C = skin.B,
                D = skin.C,
                Weights = new(share, weights.X, weights.Y, weights.Z),
            }
            : skin with
            {
                B = (byte)joint,
                C = skin.B,
                D = skin.C,
                Weights = new(weights.X, share, weights.Y, weights.Z),
            };
    }
}
