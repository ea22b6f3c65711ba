namespace GreyBastion.Game;

/// <summary>The hand that holds a weapon.</summary>
public enum WeaponHandType
{
    Right,
    Left,

    /// <summary>One in each hand.</summary>
    TwoHand,
}
