using static GreyBastion.Domain.ItemType;

namespace GreyBastion.Domain;

/// <summary>The rules of using, selling and salvaging. Each does all of its work, or refuses and changes nothing.</summary>
public static class InventoryUseManager
{
    /// <summary>How many pieces of cards a pack holds.</summary>
    internal const int CardsPerPack = 3;

    private const int WeaponMaterials = 9910,
        ArmourMaterials = 9920,
        MaterialsPerSupplyBox = 5;
    private const int HasSalvagedBit = 4;

    private static UserProfile Profile => SaveDataManager.GetProfile();

    /// <summary>Whether an item can be used from the bag.</summary>
    public static bool CanUse(GameItem item) =>
        item.itemType is GoldBox or ExpBox or Egg or SupplyBox or EnergyBar or CardPack || IsGearBox(item);

    /// <summary>Whether it holds a piece of gear.</summary>
    public static bool IsGearBox(GameItem item) => item.itemType is BoxOfWeapon or BoxOfArmor or BoxOfAccessory;

    /// <summary>The coins, experience, energy or attribute points that one item gives.</summary>
    public static int GainOf(GameItem item) =>
        item.itemType switch
        {
            GoldBox => CommonUtil.OpenGoldBox(item.itemRarity),
            ExpBox => CommonUtil.OpenExpBox(item.itemRarity),
            EnergyBar => Math.Max(Profile.getPlayerEnergyMax() / 4, 10),
            Egg => 1,
            _ => 0,
        };

    /// <summary>Uses items of a stack, at most as many as it holds.</summary>
    public static Refusal? HandleUseItemRequest(int itemId, int count, out UsedItems? used)
    {
        used = null;
        var warrior = StaticHelper.GetCurrentWarrior();
        if (!warrior.warriorItemSlot.TryGetValue(itemId, out var stack))
            return new(BagTexts.NotOwned);
        if (count < 1 || !CanUse(stack))
            return Refusal.Failed;
        stack.SetBackStaticContent();
        count = Math.Min(count, Math.Max(1, stack.carryNumber));
        // An emptied stack leaves its place to the gear.
        if (IsGearBox(stack) && InventoryDataManager.WhyNoRoomFor(count < stack.carryNumber ? count : count - 1) is { } noRoom)
            return noRoom;
        InventoryDataManager.ConsumeItem(itemId, count);
        var gain = count * GainOf(stack);
        AddGain(stack, gain, warrior);
        used = new(
            stack,
            gain,
            IsGearBox(stack) ? [.. Enumerable.Range(0, count).Select(_ => OpenGearBox(stack, warrior))] : [],
            OpenPacks(stack, count)
        );
        return null;
    }

    /// <summary>Puts the pieces of a puzzle together into the gear that they show, at the highest level that the warrior had.</summary>
    public static Refusal? CombinePuzzle(GameItem pieces, out GameItem? made)
    {
        made = null;
        if (pieces.carryNumber < CommonUtil.CalculateRequirePuzzle(pieces))
            return new(BagTexts.PiecesMissing);
        if (!InventoryDataManager.HasRoomFor(0))
            return Refusal.BagFull;
        Discard(pieces);
        made = Goods.MakeGear(pieces.itemId, CommonUtil.HighestLevelOf(StaticHelper.GetCurrentWarrior()));
        InventoryDataManager.AddCompleteItemToInventory(made);
        return null;
    }

    /// <summary>Whether the bag offers to sell an item. Of a cloak or a skin only a spare copy can go.</summary>
    public static bool CanSell(GameItem item) =>
        item.itemType != Puzzle && (!item.IsCosmetic || InventoryDataManager.GetNumberOfRequireItem(item.itemId) > 1);

    /// <summary>The coins that a sale brings now: no more of a stack counts than it holds, and no more is paid than the player can carry.</summary>
    public static long SalePrice(IReadOnlyDictionary<GameItem, int> amounts) =>
        Math.Min(amounts.Sum(static pick => (long)CommonUtil.CostOfSell(pick.Key) * Clamped(pick)), RoomForCoins);

    /// <summary>How many more coins the player can carry.</summary>
    public static long RoomForCoins => (long)Math.Max(0, Profile.userCoinMax - Profile.userCoin);

    /// <summary>Sells pieces of gear and amounts of stacks.</summary>
    public static Refusal? HandleSellItemRequest(IReadOnlyDictionary<GameItem, int> amounts, out long gain)
    {
        gain = 0;
        if (WhyKept(amounts.Keys) is { } refusal)
            return refusal;
        if (Profile.userCoin >= Profile.userCoinMax)
            return new(BagTexts.CoinsFull);
        gain = SalePrice(amounts);
        Profile.userCoin += gain;
        DailyTasks.AddDailyMileStone(Profile, DailyMission.SellItem, amounts.Sum(Clamped));
        foreach (var pick in amounts)
            if (Clamped(pick) < pick.Key.carryNumber && !pick.Key.IsGear)
                pick.Key.carryNumber -= Clamped(pick);
            else
                Discard(pick.Key);
        return null;
    }

    /// <summary>Whether a piece can be broken down into materials.</summary>
    public static bool CanSalvage(GameItem item) =>
        item.IsGear && !item.IsCosmetic && item.itemRarity is >= RarityType.Worn and <= RarityType.Heroic;

    /// <summary>The price of salvaging pieces.</summary>
    public static Cost DecomposeCoinCost(IEnumerable<GameItem> pieces) =>
        Cost.Coins(pieces.Sum(static piece => (int)piece.itemRarity * (piece.itemMainLevel + 40) - 20));

    /// <summary>The materials that salvaging pieces gives.</summary>
    public static List<RewardsItemClass> DecomposeMaterials(IEnumerable<GameItem> pieces) =>
        [
            .. from piece in pieces
            group Math.Max(1, piece.quality) * (piece.itemMainLevel / 3 + 2) by (piece is GameWeapon ? WeaponMaterials : ArmourMaterials)
                + (int)piece.itemRarity into material
            orderby material.Key
            select new RewardsItemClass { ID = material.Key, Value = material.Sum() },
        ];

    /// <summary>Salvages pieces for coins.</summary>
    public static Refusal? HandleDecomposeItem(IReadOnlyCollection<GameItem> pieces, out List<RewardsItemClass> materials)
    {
        materials = [];
        if (!pieces.All(CanSalvage))
            return Refusal.Failed;
        if ((WhyKept(pieces) ?? Payment.Take(Profile, DecomposeCoinCost(pieces))) is { } refusal)
            return refusal;
        foreach (var piece in pieces)
        {
            Discard(piece);
            Achievements.AddProgress(
                piece is GameWeapon ? AchievementType.General_DecomposeWeapon : AchievementType.General_DecomposeEquipment,
                1
            );
        }
        materials = Grant(DecomposeMaterials(pieces));
        Profile.simpleIntro |= HasSalvagedBit;
        return null;
    }

    private static int Clamped(KeyValuePair<GameItem, int> pick) => Math.Clamp(pick.Value, 1, Math.Max(1, pick.Key.carryNumber));

    private static Refusal? WhyKept(IEnumerable<GameItem> items) =>
        items.Select(InventoryDataManager.WhyKept).OfType<Refusal>().FirstOrDefault();

    private static void Discard(GameItem item)
    {
        InventoryDataManager.MarkAsSeen(item);
        InventoryDataManager.RemoveItem(item);
    }

    private static List<RewardsItemClass> Grant(List<RewardsItemClass> materials)
    {
        foreach (var material in materials)
            InventoryDataManager.AddItemToInventory(Profile, material.ID, material.Value);
        return materials;
    }

    private static void AddGain(GameItem item, int gain, UserWarrior warrior)
    {
        switch (item.itemType)
        {
            case GoldBox:
                Profile.userCoin += gain;
                break;
            case ExpBox:
                Profile.userExp += gain;
                break;
            case EnergyBar:
                EnergyManager.RestoreProfileEnergy(Profile);
                Profile.playerEnergy += gain;
                break;
            case Egg when item.itemId - StaticWeaponData.HP_ELIXIR is var egg && egg >= 0 && egg < WarriorAttributes.All.Count:
                Profile.userSoul += gain;
                GameUpgradeCenter.Allocate(Profile, warrior, (WarriorAttribute)egg, gain);
                break;
        }
    }

    private static GameItem OpenGearBox(GameItem box, UserWarrior warrior)
    {
        var (catalogue, rarity) = (StaticWeaponData.instance, (int)box.itemRarity);
        GameItem drawn = box.itemType switch
        {
            BoxOfWeapon => catalogue.DrawWeaponByRank(rarity),
            BoxOfArmor => catalogue.DrawEquipmentNoAccessoryByRank(rarity),
            _ => catalogue.DrawNecklaceAndRingByRank(rarity),
        };
        var piece = InventoryDataManager.AddItemToInventory(Profile, drawn.itemId, 1)!;
        piece.setItemMainLevel(CommonUtil.HighestLevelOf(warrior) + SeededRandom.Shared.Range(0, 3));
        return MissionItemGenerator.InitBasicAndAddOn(piece, null, isLock: true);
    }

    private static List<RewardsItemClass> OpenPacks(GameItem pack, int count)
    {
        var (rarity, each) = ((int)pack.itemRarity, count * MaterialsPerSupplyBox);
        if (pack.itemType == SupplyBox)
            return Grant([new() { ID = WeaponMaterials + rarity, Value = each }, new() { ID = ArmourMaterials + rarity, Value = each }]);
        if (pack.itemType != CardPack)
            return [];
        var cards = Enumerable.Range(0, count * CardsPerPack).Select(_ => CardDraws.Pick(rarity, SeededRandom.Shared)).ToList();
        cards.ForEach(static card => InventoryDataManager.AddSkillCardToInventory(card, 0, 1));
        return [.. cards.CountBy(static card => card).Select(static card => new RewardsItemClass { ID = card.Key, Value = card.Value })];
    }
}
