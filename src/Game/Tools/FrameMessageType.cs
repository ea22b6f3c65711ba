namespace GreyBastion.Game;

/// <summary>What frame sync can tell others.</summary>
public enum FrameMessageType
{
    MOVE = 1,
    ROTATE = 2,
    ATTACK = 3,
    SKILL = 4,
}
