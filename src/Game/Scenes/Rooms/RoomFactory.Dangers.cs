namespace GreyBastion.Game;

/// <content>What hurts by itself.</content>
public static partial class RoomFactory
{
    private static IEnumerable<SceneObject> Dangers(RoomDraft draft, RoomOrder order)
    {
        // Where the challenge is to touch no trap, they are meant for the player alone.
        var target = order.IsTrapped ? AttackTargetType.Player : AttackTargetType.Both;
        foreach (var spot in draft.Gratings)
            yield return Put(TrapTimingAttackController.Make(draft.Theme.Vents, target), spot);
        foreach (var spot in draft.Saws)
            yield return Put(TrapSpikedItemController.Make(target), spot);
        foreach (var spot in draft.Barrels)
            yield return Put(TrapBreakableItemController.Make(), spot);
    }
}
