namespace GreyBastion.Domain;

/// <summary>Pieces of weapons, and the packs of them in the limited shop. Enough pieces can be combined into their weapon.</summary>
public static class PuzzlePacks
{
    /// <summary>The packs, one for each weapon.</summary>
    public static IReadOnlyList<int> Ids { get; } =
    [.. Enumerable.Range(440001, 6).Concat(Enumerable.Range(450001, 10)).DistinctBy(static id => ShopPacks.GetTargetShopInfo(id)!.itemID)];

    /// <summary>A stack of pieces of a weapon. It is no weapon itself.</summary>
    public static GameItem PiecesOf(GameItem weapon, int count)
    {
        var pieces = new GameItem();
        pieces.copyFrom(weapon);
        (pieces.itemType, pieces.carryNumber) = (ItemType.Puzzle, count);
        return pieces;
    }

    /// <summary>A warrior's pieces of a weapon; null without any.</summary>
    public static GameItem? Held(UserWarrior warrior, int itemId) => warrior.warriorPuzzleBag.GetValueOrDefault(itemId);

    /// <summary>Whether a warrior has all pieces of a weapon, and so can't take more.</summary>
    public static bool IsComplete(UserWarrior warrior, int itemId) =>
        Held(warrior, itemId) is { } pieces && pieces.carryNumber >= CommonUtil.CalculateRequirePuzzle(pieces);
}
