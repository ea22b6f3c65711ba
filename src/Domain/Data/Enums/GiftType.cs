namespace GreyBastion.Domain;

/// <summary>The sender of a mail gift.</summary>
public enum GiftType
{
    Friends = 1002,
    MonthCard = 2003,
}
