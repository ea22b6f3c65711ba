namespace GreyBastion.Game;

/// <content>The objects of the current room.</content>
public sealed partial class BattleManager
{
    /// <summary>The chests that can be opened.</summary>
    public List<TreasureBoxHandler> treasureBoxItems { get; } = [];
}
