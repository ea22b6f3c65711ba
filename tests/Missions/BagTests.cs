namespace GreyBastion.Tests;

public sealed class BagTests : IDisposable
{
    private readonly World world = new();
    private readonly UserWarrior warrior;

    public BagTests()
    {
        SaveDataManager.LoadUserProfile_Locally();
        warrior = StaticHelper.GetCurrentWarrior();
    }

    public void Dispose() => world.Dispose();

    [Fact]
    public void StacksGrowToTheirLimitAndGearComesByThePiece()
    {
        var profile = SaveDataManager.GetProfile();
        var (gear, gems) = (warrior.warriorGearSlot.Count, profile.userGem);
        InventoryDataManager.AddItemToInventory(11102, 5);
        Assert.Equal(gear + 1, warrior.warriorGearSlot.Count);

        InventoryDataManager.AddItemToInventory(StaticWeaponData.POTION_ID, 1);
        InventoryDataManager.AddItemToInventory(StaticWeaponData.POTION_ID, 90);
        Assert.Equal(CommonUtil.MapCarryMaxPotion(profile), InventoryDataManager.GetNumberOfRequireItem(StaticWeaponData.POTION_ID));

        InventoryDataManager.AddItemToInventory(StaticWeaponData.GEM_ITEMID, 5);
        Assert.Null(InventoryDataManager.AddItemToInventory(profile, StaticWeaponData.GEM_ITEMID, 5));
        Assert.Equal(gems + 10, profile.userGem);
    }

    [Theory]
    [InlineData(3, 7)]
    [InlineData(10, 0)]
    [InlineData(12, 0)]
    public void AnEmptyStackIsRemoved(int taken, int left)
    {
        const int stone = 9911;
        InventoryDataManager.AddItemToInventory(stone, 10);
        Assert.NotNull(InventoryDataManager.ConsumeItem(stone, taken));
        Assert.Equal(left, InventoryDataManager.GetNumberOfRequireItem(stone));
        Assert.Equal(left > 0, warrior.warriorItemSlot.ContainsKey(stone));
    }

    [Fact]
    public void AFullBagSendsItemsToStorage()
    {
        warrior.warriorMaxItemSlot = -10;
        InventoryDataManager.AddItemToInventory(9911, 1);
        Assert.Equal(9911, Assert.Single(SaveDataManager.GetProfile().userItemInBox.Values).itemId);

        for (var i = 0; i < 999; i++)
            warrior.warriorGearSlot.TryAdd(1000 + i, new GameWeapon());
        Assert.Equal(-1, InventoryDataManager.AddItemToInventory(11102, 1));
    }

    [Fact]
    public void PiecesOfACardBecomeStars()
    {
        InventoryDataManager.AddSkillCardToInventory(24004, 0, 1);
        var card = warrior.skillCard[24004];
        Assert.Equal((1, 0, 1), (card.level, card.cardStar, card.cardPiece));
        for (var i = 0; i < 10; i++)
            InventoryDataManager.AddSkillCardToInventory(24004, 0, 1);
        Assert.Equal((1, 1), (card.cardStar, card.cardPiece));
    }
}
