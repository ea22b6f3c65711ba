namespace GreyBastion.Game;

/// <summary>The reported steps of a new player's first run.</summary>
public enum AnalyticEnum
{
    Undefined = 0,
    N3_CanReceiveProfile = 3,
    N4_AfterWatchIntroText = 4,
    N5_RequestChangeName = 6,
    N40_LoadedIntoPostMovieSkip = 40,
    N41_LoadedIntoPostMovie = 41,
    N42_PreLoad200001 = 42,
    N43_Enter200001 = 43,
}
