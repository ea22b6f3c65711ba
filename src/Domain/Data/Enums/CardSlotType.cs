namespace GreyBastion.Domain;

/// <summary>The special keys of a warrior's card slots.</summary>
public enum CardSlotType
{
    UnlockedCardSlot = 5000,
    UnlockedCardPage = 5001,
    CurrentCardTeam = 5002,
}
