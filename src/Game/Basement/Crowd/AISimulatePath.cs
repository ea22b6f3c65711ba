namespace GreyBastion.Game;

/// <summary>What a simulated player does next.</summary>
public enum AISimulatePath
{
    /// <summary>Strolls from stall to stall.</summary>
    Idle,

    /// <summary>Is on the way to the lift, and leaves there.</summary>
    PrepareBattle,

    /// <summary>Decides between the two after a rest.</summary>
    Other,
}
