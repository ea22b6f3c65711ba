using System.Numerics;

namespace GreyBastion.Desktop;

/// <content>The dark zone.</content>
public sealed partial class Bot
{
    private const float SpareOxygen = 12;

    /// <summary>What lies on the floor after a win, or in the dark zone while there is time. Beside an enemy nothing can be picked up.</summary>
    private static DropItemHandler? Loot() =>
        BattleBase.instance is { isFinishedMission: true }
        || BattleBase.instance is BattleAdventureBossModeHandler && !Battle.hasNearEnemy && DarkZoneRun.current.Oxygen > SpareOxygen
            ? Battle.dropItems.Find(static drop => drop is { IsDestroyed: false, isPicked: false })
            : null;

    private void PickUp(DropItemHandler drop, CharacterJoystickHandler controls)
    {
        GoTo(drop.Owner.Position);
        if (controls.currentActionMode != ActionButtonMode.Attack && Vector3.Distance(drop.Owner.Position, Position) < Reach)
            Press(Attack, 0.5f);
    }
}
