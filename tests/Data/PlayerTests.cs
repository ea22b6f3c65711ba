/*
 * Covers the rules for a player's state: starting gear, the introduction, appearance, added items,
 * counters and the worth of gear. Tests that go through SaveDataManager or StaticHelper open a
 * World and load the profile first, because those classes hold the current player in static state.
 * The counter tests need only a bare UserProfile, and the gear test only the static item data.
 */
namespace GreyBastion.Tests;

public sealed class PlayerTests
{
    [Fact]
    public void ANewPlayerHasTheStartingGearEquipped()
    {
        using var world = new World();
        SaveDataManager.LoadUserProfile_Locally();

        var warrior = StaticHelper.GetCurrentWarrior();
        // Equipment is found in two steps: warriorEquipSlot gives the bag id for a slot, and
        // warriorGearSlot gives the gear for that bag id.
        var worn = new[] { EquipmentType.Chest, EquipmentType.Legs }.Select(slot =>
            (GameEquip)warrior.warriorGearSlot[warrior.warriorEquipSlot[slot]]
        );
        Assert.Equal([EquipmentType.Chest, EquipmentType.Legs], worn.Select(gear => gear.equipType));
        Assert.True(warrior.warriorGearSlot[warrior.warriorWeaponSlot[0]].getEquipFinalValue() > 0);
        Assert.All(warrior.warriorGearSlot.Values, gear => Assert.True(InventoryDataManager.CheckIfEquip(gear, warrior)));

        // The first call has something to do and returns true. The second returns false, and the
        // step rests at 0.
        Assert.True(UserIntroManager.HandleUserIntro());
        Assert.False(UserIntroManager.HandleUserIntro());
        Assert.Equal(0, SaveDataManager.GetProfile().userIntroStep);
    }

    /// <summary>Changing the appearance never resets an experienced warrior's attributes.</summary>
    [Theory]
    [InlineData(1, 9)]
    [InlineData(5, 5)]
    public void ANewScholarStartsWithMoreIntelligence(int level, int intelligence)
    {
        using var world = new World();
        SaveDataManager.LoadUserProfile_Locally();
        var warrior = StaticHelper.GetCurrentWarrior();
        // The level decides the case: at level 1 the choice of Scholar raises intelligence to 9,
        // while at level 5 it stays at 5. The appearance changes in both.
        warrior.warriorLv = level;
        UserIntroManager.HandleUserCustomization(warrior.warriorMorph, 1, 2, CharacterType.Scholar, 3, 4);
        Assert.Equal(
            (1, CharacterType.Scholar, 3, intelligence),
            (warrior.gender, warrior.warriorCharacterType, warrior.warriorEquipSlot[EquipmentType.Hair], warrior.warriorIntelligence)
        );
    }

    [Fact]
    public void AddedItemsGoToThePurseTheStacksOrTheBag()
    {
        using var world = new World();
        var profile = UserIntroManager.InitializeNewPlayer(1);
        var warrior = profile.userWarriorMap[1];
        var potion = StaticWeaponData.POTION_ID;

        Assert.False(profile.AddThisGameItem(null));
        // Coins are an item only until they are added: the amount goes to userCoin.
        profile.AddThisGameItem(GameItem.CreateItem(StaticWeaponData.COIN_ITEMID, 250));
        profile.AddThisGameItem(
            new GameItem
            {
                itemId = potion,
                itemType = ItemType.Potion,
                carryNumber = 1,
            }
        );
        // This potion comes without a carryNumber, between additions of 1 and 90. All three share
        // one stack under the potion's id, which must end exactly at the limit for this profile.
        profile.AddThisGameItem(new GameItem { itemId = potion, itemType = ItemType.Potion });
        profile.AddThisGameItem(
            new GameItem
            {
                itemId = potion,
                itemType = ItemType.Potion,
                carryNumber = 90,
            }
        );
        // The axe has no bagId yet. Adding it assigns the newest slot id and stores this very
        // object, so the caller's reference stays valid.
        var axe = new GameWeapon { itemType = ItemType.Weapon };
        profile.AddThisGameItem(axe);

        Assert.Equal(250, profile.userCoin);
        Assert.Equal(CommonUtil.MapCarryMaxPotion(profile), warrior.warriorItemSlot[potion].carryNumber);
        Assert.Equal(warrior.lastMaxItemSlotId, axe.bagId);
        Assert.Same(axe, warrior.warriorGearSlot[axe.bagId]);
    }

    /// <summary>
    /// Spent gems count for the day and for life, a purchase with real money only for life, and
    /// spent PvP cash for neither. A negative amount changes nothing.
    /// </summary>
    [Theory]
    [InlineData(CounterType.GemUsedTotal, 50, 50u, 50u)]
    [InlineData(CounterType.Purchased_RealMoney, 1, 0u, 1u)]
    [InlineData(CounterType.PvpCashUsedTotal, 10, 0u, 0u)]
    [InlineData(CounterType.GemUsedTotal, -5, 0u, 0u)]
    public void CountersCountForTheDayAndForLife(CounterType type, int amount, uint today, uint inAll)
    {
        var profile = new UserProfile();
        profile.AddCounter(type, amount);
        Assert.Equal((today, inAll), (profile.GetDailyCounter(type), profile.GetOverallCounter(type)));
    }

    [Fact]
    public void ACounterDoesNotOverflow()
    {
        var profile = new UserProfile { overallCounter = { [CounterType.GemUsedTotal] = uint.MaxValue - 5 } };
        // Plain uint addition would wrap round to 4 here; the counter has to stop at its maximum.
        profile.AddCounter(CounterType.GemUsedTotal, 10);
        Assert.Equal(uint.MaxValue, profile.GetOverallCounter(CounterType.GemUsedTotal));
    }

    /// <summary>What gear is worth from its second effect, in the order: id, defence, health or defence, second value.</summary>
    [Theory]
    [InlineData(14001, 3, 8, 0)]
    [InlineData(14002, 5, 5, 0)]
    [InlineData(12006, 40, 40, 40)]
    public void GearIsWorthItsDefence(int itemId, float defence, int main, int second)
    {
        var gear = (GameEquip)StaticWeaponData.instance.CloneItem(itemId)!;
        // The added 0.9 shows that fractions are cut off, not rounded: 5.9 counts as 5 and 40.9 as
        // 40. The 8 of the first row doesn't come from its defence of 3.9.
        gear.equipDef = defence + 0.9f;
        Assert.Equal((main, second), (gear.getEquipFinalValue(), gear.getEquipSecondaryValue()));
    }
}
