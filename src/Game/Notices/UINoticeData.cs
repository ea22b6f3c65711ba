namespace GreyBastion.Game;

/// <summary>A queued gain or loss. For an item the amount is its id; level and maximum belong to weapon skills.</summary>
public readonly record struct UINoticeData(GameValueType valueType, double addValue, int levelValue = 0, double maxValue = 0);
