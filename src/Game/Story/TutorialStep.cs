namespace GreyBastion.Game;

/// <summary>The lesson that a new player has next in the basement.</summary>
public enum TutorialStep
{
    None = 0,

    /// <summary>Meet the guide.</summary>
    MeetGuide = 1,

    /// <summary>Upgrade the warrior.</summary>
    UpgradeWarrior = 2,

    /// <summary>Take the lift to the first mission.</summary>
    TakeLift = 4,

    /// <summary>Get a free weapon from the smith.</summary>
    MeetSmith = 5,
}
