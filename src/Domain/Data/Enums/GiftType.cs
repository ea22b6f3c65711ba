namespace GreyBastion.Domain;

/// <summary>Who sent a mail gift.</summary>
public enum GiftType
{
    Friends = 1002,
    MonthCard = 2003,
}
