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

    /// <summary>Three of everything that a bag holds, with one place left, with none, and with more than fits already.</summary>
    [Theory]
    [InlineData(-1)]
    [InlineData(0)]
    [InlineData(50)]
    public void WhatHasNoRoomInTheBagsWaitsInTheMail(int excess)
    {
        var profile = SaveDataManager.GetProfile();
        var (mail, bags) = (
            profile.userItemInMail,
            new[] { warrior.warriorItemSlot, warrior.warriorGearSlot, warrior.warriorAccessoryBag }
        );
        var catalogue = new[] { 10001, 11102, 14007 }.Concat(StaticWeaponData.itemMap.Keys).Concat(StaticRuneData.stoneMap.Keys);
        foreach (var item in catalogue.Select(static id => StaticWeaponData.instance.GetItemById(id)!))
        {
            Empty();
            var isStack = InventoryDataManager.AddItemToInventory(item.itemId, 1) is { } first && first.bagId == item.itemId;
            Empty();
            for (var i = 1; i <= 999 + excess - (isStack ? 1 : 0); i++)
                warrior.warriorGearSlot.Add(i, new GameWeapon());
            var limit = CommonUtil.GetMaxCarryNumber(profile, item);
            if (isStack && limit + excess > 0)
                warrior.warriorItemSlot[item.itemId] = new() { itemId = item.itemId, carryNumber = limit + excess };

            var before = Owned();
            if (InventoryDataManager.AddItemToInventory(item.itemId, 3) == null)
                continue;
            Assert.Equal(before + (isStack ? 3 : 1), Owned());
            Assert.Equal(isStack ? Math.Min(3, 3 + excess) : Math.Min(1, 1 + excess), Waiting());

            for (var waiting = Waiting(); waiting > 0; waiting = Waiting())
            {
                Empty();
                InventoryDataManager.TakeFromMail(profile, Assert.Single(mail).Key);
                Assert.Equal(waiting, Owned());
            }

            int Waiting() => mail.Values.Sum(static stack => stack.carryNumber);
            int Owned() => Waiting() + InventoryDataManager.GetNumberOfRequireItem(item.itemId);
        }

        void Empty() => Array.ForEach(bags, static bag => bag.Clear());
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
