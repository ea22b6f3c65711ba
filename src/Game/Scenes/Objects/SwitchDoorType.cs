namespace GreyBastion.Game;

/// <summary>Whether a switch stays turned when the player comes back another time.</summary>
public enum SwitchDoorType
{
    Normal = 0,
    OpenAndForever = 1,
}
