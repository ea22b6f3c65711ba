namespace GreyBastion.Domain;

/// <summary>The kinds of draw that the gear stores sell.</summary>
public enum DrawKind
{
    Normal,
    Premium,
    DailyFree,
    SpecialPool,
    NormalRune,
    PremiumRune,
}
