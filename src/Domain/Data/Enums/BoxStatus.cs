namespace GreyBastion.Domain;

/// <summary>State of a chest.</summary>
public enum BoxStatus
{
    closed = 0,
    opened = 1,
    locked = 2,
}
