namespace GreyBastion.Art;

/// <summary>Legs that go on their own for a while.</summary>
/// <param name="From">From when, in seconds.</param>
/// <param name="To">Until when.</param>
/// <param name="Gait">How they go; their speed comes from the way that is made.</param>
/// <param name="SwingsArms">Whether the arms swing along, instead of doing what is drawn.</param>
public readonly record struct Legs(float From, float To, Gait Gait, bool SwingsArms = false);
