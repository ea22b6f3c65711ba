namespace GreyBastion.Game;

/// <summary>A queued gain or loss. For an item the amount is its id; level and maximum belong to weapon skills.</summary>
/// <param name="isAddItem">Whether showing it changes the profile. It is off for what has already been paid or granted.</param>
public readonly record struct UINoticeData(
    GameValueType valueType,
    double addValue,
    int levelValue = 0,
    double maxValue = 0,
    bool isAddItem = true
);
