namespace GreyBastion.Fight;

/// <summary>The state of something that opens and closes.</summary>
public enum ObjectStatus
{
    Close = 0,
    Open = 1,
    Closed = 2,
    Opened = 3,
}
