namespace GreyBastion.Game;

/// <summary>How a thing that opens stands.</summary>
public enum ObjectStatus
{
    Close = 0,
    Open = 1,
    Closed = 2,
    Opened = 3,
}
