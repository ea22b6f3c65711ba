namespace GreyBastion.Fight;

/// <summary>The kinds of frame sync message.</summary>
public enum FrameMessageType
{
    MOVE = 1,
    ROTATE = 2,
    ATTACK = 3,
    SKILL = 4,
}
