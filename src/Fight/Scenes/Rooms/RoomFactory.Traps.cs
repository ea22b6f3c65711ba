namespace GreyBastion.Fight;

/// <content>Traps and barrels.</content>
public static partial class RoomFactory
{
    private static IEnumerable<SceneObject> Traps(RoomLayout layout, RoomRequest request)
    {
        // Where the challenge is to touch no trap, they are meant for the player alone.
        var target = request.IsTrapped ? AttackTargetType.Player : AttackTargetType.Both;
        foreach (var spot in layout.Vents)
            yield return Put(TrapTimingAttackController.Make(layout.Theme.Vents, target), spot);
        foreach (var spot in layout.Saws)
            yield return Put(TrapSpikedItemController.MakeSaw(target), spot);
        foreach (var spot in layout.Blades)
            yield return Put(TrapSpikedItemController.MakeBlade(target), spot);
        foreach (var spot in layout.Stones)
            yield return Put(TrapSpikedItemController.MakeStone(target), spot);
        foreach (var (index, path) in layout.BoulderPaths.Index())
        {
            // The two boulders of a corridor start half a lap apart.
            var stone = new BattleDeathRunStoneController
            {
                pathNodes = [.. path.Select(static point => new BattleDeathRunPathNode(point))],
            };
            yield return Point("Boulder", new(path[index % 2 * (path.Length / 2)], 0), stone);
        }
        foreach (var spot in layout.Barrels)
            yield return Put(TrapBreakableItemController.Make(), spot);
    }
}
