namespace GreyBastion.Domain;

/// <summary>Fuses three pieces of one kind into a new, random one.</summary>
public static class GearFuseCenter
{
    /// <summary>The pieces that one fuse takes.</summary>
    public const int Pieces = 3;

    /// <summary>What a piece of each rarity adds to the weight of each resulting rarity.</summary>
    private static readonly int[][] weights =
    [
        [50, 49, 1, 0, 0, 0],
        [0, 83, 16, 1, 0, 0],
        [0, 0, 90, 9, 1, 0],
        [0, 0, 0, 95, 4, 0],
        [0, 0, 0, 0, 100, 0],
        [0, 0, 0, 0, 0, 100],
    ];

    /// <summary>The weight of each rarity of the result, from the lowest.</summary>
    public static int[] WeightsOf(IReadOnlyList<GameItem> pieces) =>
        [
            .. Enumerable
                .Range(0, weights.Length)
                .Select(result => pieces.Sum(piece => weights[CommonUtil.ConvertRarityToInt(piece.itemRarity) - 1][result])),
        ];

    /// <summary>The level of the result. It may lie above the highest level, and then still sets the price.</summary>
    public static int LevelOf(IReadOnlyList<GameItem> pieces) => Rounding.Nearest(Mean(pieces, static piece => piece.itemMainLevel + 3));

    /// <summary>The stars of the result.</summary>
    public static int StarsOf(IReadOnlyList<GameItem> pieces) => (int)Mean(pieces, static piece => piece.quality);

    /// <summary>The coins that the fuse takes.</summary>
    public static Cost PriceOf(IReadOnlyList<GameItem> pieces)
    {
        var (stars, rarity) = (Mean(pieces, static piece => piece.quality), Mean(pieces, static piece => (int)piece.itemRarity + 0.05f));
        return Cost.Coins(Rounding.Nearest((stars + 1) * (rarity * 100 + rarity * LevelOf(pieces) * 10)));
    }

    /// <summary>Takes the pieces and the price, and puts the result into the bag; a refusal changes nothing.</summary>
    /// <param name="pieces">Three pieces of the bag.</param>
    /// <param name="slot">What the result is, for armour and jewellery.</param>
    /// <param name="keepsRunes">Whether their runes go back to the bag, for gems.</param>
    /// <param name="result">The new piece.</param>
    public static Refusal? HandleFuseGear(IReadOnlyList<GameItem> pieces, EquipmentType slot, bool keepsRunes, out GameItem? result)
    {
        var (profile, warrior) = (SaveDataManager.GetProfile(), StaticHelper.GetCurrentWarrior());
        List<GameStone> runes = keepsRunes ? [.. pieces.Select(static piece => piece.Rune).OfType<GameStone>()] : [];
        result = null;
        var refusal =
            FuseKind.WhyNotFuse(pieces, Pieces, warrior)
            ?? (FuseKind.Of(pieces[0]).Results.Contains(slot) ? null : Refusal.Failed)
            ?? (InventoryDataManager.HasRoomFor(1 + runes.Count - Pieces) ? null : Refusal.BagFull)
            ?? RuneStoneManager.WhyNotKeep(runes)
            ?? Payment.Take(profile, [PriceOf(pieces), RuneStoneManager.KeepPrice(runes.Count)]);
        if (refusal != null)
            return refusal;

        foreach (var piece in pieces)
            InventoryDataManager.RemoveItem(piece);
        var (catalogue, rarity) = (StaticWeaponData.instance, DrawRarity(WeightsOf(pieces)));
        GameItem drawn = pieces[0] is GameWeapon ? catalogue.DrawWeaponByRank(rarity) : catalogue.DrawEquipmentByRank(rarity, slot);
        result = InventoryDataManager.AddItemToInventory(profile, drawn.itemId, 1)!;
        var (level, headroom) = (LevelOf(pieces), FuseKind.Of(pieces[0]) == FuseKind.Armour ? 5 : 0);
        result.quality = StarsOf(pieces);
        result.setItemMainLevel(level);
        result.setMaxLevelCap(Math.Max(level + headroom, Rounding.Nearest(Mean(pieces, static piece => piece.maxLevelCap + 3))));
        MissionItemGenerator.InitBasicAndAddOn(result, null, isLock: true).SetBackStaticContent();
        runes.ForEach(static rune => InventoryDataManager.AddItemToInventory(rune.itemId, 1));
        DailyTasks.AddDailyMileStone(profile, DailyMission.FuseItem, 1);
        profile.AddCounter(CounterType.ThreeToOneFusionTotal, 1);
        return null;
    }

    /// <summary>The sum is single precision, on which prices depend.</summary>
    private static float Mean(IReadOnlyList<GameItem> pieces, Func<GameItem, float> value) =>
        pieces.Aggregate(0f, (sum, piece) => sum + value(piece)) / pieces.Count;

    private static int DrawRarity(int[] summed)
    {
        var (roll, rarity) = (StaticWeaponData.random.Range(0, summed.Sum()), summed.Length);
        while ((roll -= summed[rarity - 1]) >= 0)
            rarity--;
        return rarity;
    }
}
