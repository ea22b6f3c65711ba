namespace GreyBastion.Tests;

/// <summary>Upgrading, fusing and drawing through the pages.</summary>
public sealed class ForgeTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;
    private Session session;

    public ForgeTests()
    {
        session = new(folder);
        session.Until(static () => InterfaceManager.instance!.IsInControl);
        (Session.Profile.userCoin, Session.Profile.userGem, Warrior.warriorLv) = (100_000, 1000, 50);
    }

    private static UserWarrior Warrior => StaticHelper.GetCurrentWarrior();

    public void Dispose()
    {
        session.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_piece_is_levelled_to_its_cap_and_beyond_and_then_fused_with_two_others()
    {
        GameItem[] pieces = [.. Enumerable.Range(0, 3).Select(static _ => UpgradeRuleTests.Weapon(RarityType.Rare, cap: 12))];
        SampleGear.Add(9913, 10);
        session.Screen.Tap(Key.I);
        session.Run(1);
        Click(pieces[0]);
        Click("Upgrade", "Max");
        ClickMain();
        Click("Raise cap", "Use gems");
        Assert.Equal((13, 13), (pieces[0].itemMainLevel, pieces[0].maxLevelCap));

        session.Screen.Tap(Key.Escape);
        session.Run(1);
        Click("Fuse");
        Array.ForEach(pieces, Click);
        ClickMain();
        Assert.All(pieces, static piece => Assert.True(InventoryDataManager.Holds(piece)));
        ClickMain();
        session.Screen.Tap(Key.Escape);
        session.Until(static () => UIItemInfoBox.instance != null);
        Assert.DoesNotContain(pieces, InventoryDataManager.Holds);
        Assert.Single(Warrior.warriorGearSlot.Values, static item => item.itemMainLevel == 14);
    }

    [Fact]
    public void A_star_fuse_is_collected_for_free_after_a_restart()
    {
        GameItem[] pair = [UpgradeRuleTests.Weapon(RarityType.Rare), UpgradeRuleTests.Weapon(RarityType.Rare)];
        OpenStarFuse();
        Array.ForEach(pair, Click);
        ClickMain();
        session.Dispose();

        TestClock.Advance(TimeSpan.FromHours(2));
        session = new(folder);
        OpenStarFuse();
        session.Press("Collect");
        var result = Assert.Single(Warrior.warriorGearSlot.Values, item => item.itemId == pair[0].itemId);
        Assert.Equal((13, 20, 2, 1000), (result.itemMainLevel, result.maxLevelCap, result.quality, (int)Session.Profile.userGem));
        Assert.Empty(new FuseQueue(Session.Profile, SavePreGameItemQueue.Weapon).Entries);
    }

    [Theory]
    [InlineData(BuyShopType.Weapon, 1, 2)]
    [InlineData(BuyShopType.Armour, 3, 4)]
    [InlineData(BuyShopType.Accessory, 8, 9)]
    public void The_free_draw_of_the_intro_is_revealed(BuyShopType shop, int step, int nextStep)
    {
        Session.Profile.userIntroStep = step;
        Session.Profile.userMissionData[MissionIds.First] = 1;
        new UI_WeaponBuyPanel(shop).Open();
        session.Run(1);
        ClickMain();
        session.Press("Skip");
        session.Press("OK");
        session.Until(static () => PageStack.Top is UI_WeaponBuyPanel);
        Assert.Equal(
            (nextStep, 100_000, 1000),
            (Session.Profile.userIntroStep, (int)Session.Profile.userCoin, (int)Session.Profile.userGem)
        );
    }

    private void OpenStarFuse()
    {
        new UI_UpgradeGearStar(FuseKind.Weapons).Open();
        session.Run(1);
    }

    private void Click(params string[] buttons) => Array.ForEach(buttons, words => Click(session.Screen.Button(words)));

    private void Click(GameItem item) =>
        Click(PageStack.Top!.VisibleElements().OfType<UICardUpgrade>().First(cell => cell.cacheItem == item));

    private void ClickMain() => Click(PageStack.Top!.VisibleElements().OfType<Button>().Single(static button => button.IsMain));

    private void Click(Button button)
    {
        session.Screen.Click(button);
        session.Run(1);
    }
}
