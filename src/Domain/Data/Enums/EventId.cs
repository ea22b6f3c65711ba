namespace GreyBastion.Domain;

/// <summary>Event ids, with markers that delimit the range of each kind.</summary>
public enum EventId
{
    Undefined = 0,
    StartOfLoginEvent = 1,
    MonthlyLogin1 = 11,
    MonthlyLogin2 = 12,
    MonthlyLogin3 = 13,
    MonthlyLogin4 = 14,
    MonthlyLogin5 = 15,
    MonthlyLogin6 = 16,
    MonthlyLogin7 = 17,
    MonthlyLogin8 = 18,
    MonthlyLogin9 = 19,
    MonthlyLogin10 = 20,
    MonthlyLogin11 = 21,
    MonthlyLogin12 = 22,
    MonthlyLogin28Gift = 28,
    EndOfLoginEvent = 20000,
    StartOfSpecialEvent = 20001,
    StartOfAccumulateEvent = 20002,
    NewComer7Days = 20003,
    NewComer7Days2 = 20004,
    EndOfAccumulateEvent = 40000,
    StartOfDeltaEvent = 40001,
    EndOfDeltaEvent = 59999,
    EndOfSpecialEvent = 60000,
}
