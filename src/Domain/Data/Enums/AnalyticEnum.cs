namespace GreyBastion.Domain;

/// <summary>The reported steps of a new player's first run.</summary>
public enum AnalyticEnum
{
    Undefined = 0,
    N3_CanReceiveProfile = 3,
    N4_AfterWatchIntroText = 4,
    N5_RequestChangeName = 6,
    N43_Enter200001 = 43,
}
