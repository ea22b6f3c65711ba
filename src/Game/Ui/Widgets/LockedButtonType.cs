namespace GreyBastion.Game;

/// <summary>What a locked button asks for.</summary>
public enum LockedButtonType
{
    Level = 1,
    Mission = 2,
    IntroStep = 3,
    PVPLevel = 4,
}
