namespace GreyBastion.Fight;

/// <content>The objects of the current room.</content>
public sealed partial class BattleManager
{
    /// <summary>The chests that can be opened.</summary>
    public List<TreasureBoxHandler> treasureBoxItems { get; } = [];

    /// <summary>Whether the bars over units are shown.</summary>
    public bool AreHpBarsShown { get; private set; } = true;

    /// <summary>Shows the bars over units again.</summary>
    public void EnableAllHpBar() => AreHpBarsShown = true;

    /// <summary>Hides the bars over units.</summary>
    public void DisableAllHpBar() => AreHpBarsShown = false;
}
