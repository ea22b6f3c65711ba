namespace GreyBastion.Game;

/// <content>What stands in the present room.</content>
public sealed partial class BattleManager
{
    /// <summary>The chests that can be opened.</summary>
    public List<TreasureBoxHandler> treasureBoxItems { get; } = [];
}
