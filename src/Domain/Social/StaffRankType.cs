namespace GreyBastion.Domain;

/// <summary>The ranks of a team.</summary>
public enum StaffRankType
{
    E = 1,
    D,
    C,
    B,
    A,
    AA,
    AAA,
    S,
    SS,
    SSS,
}
