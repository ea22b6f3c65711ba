namespace GreyBastion.Domain;

/// <summary>How a match ended.</summary>
public enum PVP_ResultType
{
    Win,
    Draw,
    Lose,
    Disconnect,
    Fighting,
    None,
}
