namespace GreyBastion.Fight;

/// <summary>Defend mode: protect a generator while waves attack.</summary>
public sealed class BattleDefendItemModeHandler : BattleDefendModeHandler
{
    private const float itemHp = 45;

    /// <inheritdoc/>
    public override QuestType questType => QuestType.DefendItem;

    /// <inheritdoc/>
    protected override int NameId => ModeTexts.Generator;

    /// <inheritdoc/>
    protected override int Gunmen => 3;

    /// <inheritdoc/>
    protected override void PlaceProtected(SceneObject point) => Protect(MissionObjects.DefendItem(), point, itemHp);

    [MissionMode(QuestType.DefendItem)]
    private static BattleDefendItemModeHandler For(MissionRoom room) => new() { waveData = FloorWaves.OfDefence(room.Request.Floor) };
}
