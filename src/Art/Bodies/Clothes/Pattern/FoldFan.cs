namespace GreyBastion.Art;

/// <summary>Folds that fan out from a place where cloth is held: an armpit, a belt, the hollow of a knee.</summary>
/// <param name="From">Where they meet.</param>
/// <param name="Towards">Where they go, in radians: 0 to the right, a quarter turn down.</param>
/// <param name="Spread">How far they spread to each side, in radians.</param>
/// <param name="Near">How far from there they begin.</param>
/// <param name="Far">How far they reach.</param>
/// <param name="Count">How many there are.</param>
/// <param name="Height">How high they stand.</param>
/// <param name="Bend">How far they turn on their way, in radians.</param>
internal readonly record struct FoldFan(Vector2 From, float Towards, float Spread, float Near, float Far, float Count, float Height, float Bend);
