using GreyBastion.Desktop;

namespace GreyBastion.Tests;

/// <summary>What every page gets from its base, and the widgets that pages share.</summary>
public sealed class PageTests : IDisposable
{
    private readonly Session session = new(missionId: 100101, profile: SampleProfiles.Rich());

    public PageTests() => session.Until(static () => InterfaceManager.instance!.IsInControl);

    private Screen Screen => session.Screen;

    private static Element? Focused => World.Current.Interface.Focused;

    public void Dispose() => session.Dispose();

    [Fact]
    public void Pages_hold_the_mission_until_the_last_one_closes_and_give_the_focus_back()
    {
        World.Current.Input.IsPointerCaptured = true;
        var help = new TextButton("Explain") { Clicked = static () => new QP_BasicPage("Title", "Text").Open() };
        var closings = 0;
        var page = new TestPage(new TextButton("First") { IsMain = true }, help) { Closed = () => closings++ }.Open();
        Assert.Same(page, new TestPage().Open());
        session.Run(1);
        Assert.True(BattleManager.instance!.isPauseBattle && !World.Current.Input.IsPointerCaptured);
        Assert.DoesNotContain("Sprint", Screen.Words);

        Screen.Tap(Key.Right);
        Screen.Tap(Key.Right);
        Screen.Tap(Key.Enter);
        session.Run(1);
        Screen.Tap(Key.Escape);
        session.Run(1);
        Assert.Same(help, Focused);
        Assert.True(BattleManager.instance.isPauseBattle);

        var replies = 0;
        var reply = page.Reply(() => replies++);
        reply();
        Screen.Tap(Gamepad.Right);
        page.Close();
        reply();
        Assert.Equal((1, 1), (closings, replies));
        Assert.True(
            InterfaceManager.instance!.IsInControl && !BattleManager.instance.isPauseBattle && World.Current.Input.IsPointerCaptured
        );
    }

    [Fact]
    public void A_button_says_why_it_refuses_and_the_purse_follows_the_profile()
    {
        var clicks = 0;
        var tickets = new PriceButton("Draw", Cost.Item(StaticWeaponData.CARDTICKET, 30)) { Clicked = () => clicks++ };
        new TestPage(tickets).Open();
        session.Run(1);
        Screen.Click(tickets);
        session.Run(0.5f);
        Assert.Contains(Screen.Words, static text => text.EndsWith("you need 5 more", StringComparison.Ordinal));
        Assert.Equal(0, clicks);

        (Session.Profile.userGem, tickets.Cost) = (4321, Cost.Gems(4321));
        session.Run(1);
        Screen.Click(tickets);
        session.Run(1);
        Assert.Equal(1, clicks);
        Assert.Equal(2, Screen.Words.Count(static text => text == "4,321"));
    }

    [Fact]
    public void Down_reaches_the_short_last_row_of_a_grid_from_every_column()
    {
        List<TextButton> cells = [.. Enumerable.Range(1, 6).Select(static number => new TextButton($"{number}"))];
        new TestPage(new Grid(5) { Grow = 1, Children = cells }).Open();
        session.Run(1);
        foreach (var start in cells[..5])
        {
            World.Current.Interface.Focus(start);
            Screen.Push(0, -1);
            Assert.Same(cells[5], Focused);
        }
    }

    [Fact]
    public void After_the_mouse_Enter_answers_the_main_button_and_only_lights_up_any_other()
    {
        var told = new List<string>();
        var first = new TextButton("First") { Clicked = () => told.Add("first") };
        var start = new TextButton("Start") { Clicked = () => told.Add("start") };
        new TestPage(first, start) { Start = start }.Open();
        new QP_BasicPage("Title", "Text") { Closed = () => told.Add("closed") }.Open();
        Screen.PointAt(first);
        session.Run(1);
        Screen.Tap(Key.Enter);
        Assert.Equal(["closed"], told);

        Screen.PointAt(start);
        World.Current.Interface.Focus(null);
        session.Run(1);
        Screen.Tap(Key.Enter);
        Assert.Same(start, Focused);
        Assert.Single(told);
    }

    [Theory]
    [InlineData(Key.Enter)]
    [InlineData(Key.E)]
    public void After_a_click_on_Back_a_key_goes_on(Key key)
    {
        var told = new List<string>();
        var back = new TextButton("Back") { Clicked = () => told.Add("back") };
        new TestPage(back, new TextButton("Next") { IsMain = true, Clicked = () => told.Add("next") }).Open();
        session.Run(1);
        Screen.Click(back);
        session.Run(1);
        Screen.Tap(key);
        Assert.Equal(["back", "next"], told);
    }

    [Fact]
    public void After_a_click_on_an_amount_Enter_shows_the_price_before_it_pays()
    {
        var bought = 0;
        var more = new TextButton("+");
        var buy = new PriceButton("Buy", Cost.Coins(1)) { IsMain = true, Clicked = () => bought++ };
        new TestPage(more, buy).Open();
        session.Run(1);
        Screen.Click(more);
        session.Run(1);
        Screen.Hold(Key.Enter);
        Assert.Equal((buy, 0), (Focused, bought));
        session.Run(1);
        Screen.Hold(Key.Enter);
        Assert.Equal(1, bought);
    }

    [Fact]
    public void Who_has_spent_his_last_point_by_gamepad_goes_on_to_Confirm()
    {
        var warrior = StaticHelper.GetCurrentWarrior();
        warrior.allocatedLevelPoint += GameUpgradeCenter.FreePoints(Session.Profile, warrior) - 1;
        Screen.Tap(Gamepad.Lower);
        new UIWarriorUpgrade().Open();
        session.Run(1);
        Screen.Tap(Gamepad.Lower);
        Assert.Equal("Confirm", (Focused as TextButton)?.Label.Shown);
    }

    [Fact]
    public void An_item_cell_names_its_item_on_hover_and_on_focus()
    {
        var (sword, armour) = (new UICardUpgrade(DisplayItems.Of(11105)), new UICardUpgrade(DisplayItems.Of(14005)));
        new TestPage(sword, armour).Open();
        Screen.PointAt(armour);
        session.Run(1);
        Assert.Equal(GameLanguageManager.GetStringById(14005), Screen.Words[^1]);
        Screen.Push(-1, 0);
        session.Run(1);
        Assert.Equal(GameLanguageManager.GetStringById(11105), Screen.Words[^1]);
    }

    [Fact]
    public void The_accessories_page_fills_free_hands_then_replaces_the_weapon_looked_at()
    {
        const int Sword = 11105;
        var warrior = StaticHelper.GetCurrentWarrior();
        var swords = Enumerable.Range(0, 4).Select(static _ => SampleGear.Add(Sword)).ToArray();
        (warrior.warriorWeaponSlot, warrior.warriorCurrentWeapon) = (
            new()
            {
                [0] = 0,
                [1] = swords[0].bagId,
                [2] = 0,
            },
            1
        );
        foreach (var other in warrior.warriorGearSlot.Values.OfType<GameWeapon>().Except(swords).ToArray())
            warrior.warriorGearSlot.Remove(other.bagId);
        new UIBagItemMenu_NEW().Open();
        session.Run(1);
        Screen.Click("Weapons");

        Equip(swords[1]);
        Equip(swords[2]);
        Assert.Equal([swords[1], swords[0], swords[2]], GearSlot.Weapons.Select(slot => slot.ItemOf(warrior)));
        Screen.Click(Cell(swords[2]));
        Equip(swords[3]);
        Assert.Equal([swords[1], swords[0], swords[3]], GearSlot.Weapons.Select(slot => slot.ItemOf(warrior)));

        // Those in hand come first.
        UICardUpgrade Cell(GameItem item) =>
            World.Current.Interface.VisibleElements().OfType<UICardUpgrade>().First(cell => cell.cacheItem == item);

        void Equip(GameItem sword)
        {
            Screen.Click(Cell(sword));
            session.Run(1);
            Screen.Click("Equip");
            session.Run(1);
        }
    }

    [Fact]
    public void The_gamepad_enters_a_grid_at_a_visible_cell_and_scrolls_to_its_end()
    {
        GameItem[] items = [.. StaticHelper.GetCurrentWarrior().warriorGearSlot.Values];
        var grid = new ItemGrid { Height = 300, Items = items };
        var below = new TextButton("Below") { IsMain = true };
        new TestPage(new Column { Width = 300, Children = [grid, below] }).Open();
        session.Run(1);
        Screen.Push(0, 1);
        Screen.Push(0, 1);
        Assert.True(Focused is UICardUpgrade && grid.Bounds.Contains(Focused.Bounds.Centre));
        for (var row = 0; row < items.Length && Focused != below; row++)
        {
            Screen.Tap(Gamepad.Lower);
            Screen.Push(0, -1);
            session.Run(0.1f);
        }
        Assert.Contains(grid.Selected, items[^3..]);
    }

    [Fact]
    public void The_gamepad_goes_from_row_to_row_and_from_a_chosen_piece_to_the_main_button()
    {
        new UIItemStoreSeller().Open();
        session.Run(1);
        Screen.Push(0, 1);
        Screen.Push(0, 1);
        Assert.Equal("Buy", ((TextButton)Focused!).Text);
        PageStack.Top!.Close();

        var equip = new TextButton("Equip") { IsMain = true };
        var grid = new ItemGrid { Height = 300, Items = [.. StaticHelper.GetCurrentWarrior().warriorGearSlot.Values] };
        new TestPage(new Column { Width = 300, Children = [equip, grid] }).Open();
        session.Run(1);
        Screen.Push(0, -1);
        Screen.Push(0, -1);
        foreach (var isLedOn in new[] { false, true })
        {
            session.Run(0.5f);
            Screen.Tap(Gamepad.Lower);
            Assert.Equal(isLedOn, Focused == equip);
        }
    }

    [Fact]
    public void Enter_leads_on_from_a_clicked_choice_and_from_a_gift_that_was_claimed_in_a_dialog()
    {
        var (chosen, isClaimed) = (0, false);
        var tile = new ChoiceTile(() => chosen == 1, () => chosen = 1) { Height = 80 };
        var next = new TextButton("Next") { IsMain = true };
        var page = new TestPage(tile, next).Open();
        session.Run(1);
        Screen.Click(tile);
        for (var press = 0; press < 3 && Focused != next; press++)
        {
            session.Run(1);
            Screen.Tap(Key.Enter);
        }
        Assert.Same(next, Focused);
        page.Close();
        session.Run(1);

        var gift = new TextButton("Today")
        {
            DisabledReason = () => isClaimed ? "Claimed" : default(Text),
            Clicked = () => new QP_BasicPage("Gift", "Text") { Closed = () => isClaimed = true }.Open(),
        };
        var other = new TextButton("Tomorrow");
        new TestPage(gift, other).Open();
        session.Run(1);
        for (var press = 0; press < 2; press++)
        {
            Screen.Tap(Key.Enter);
            session.Run(1);
        }
        Assert.True(isClaimed);
        Assert.Same(other, Focused);
    }

    [Theory]
    [InlineData("Cancel", "pad")]
    [InlineData("Cancel", "Escape")]
    [InlineData("Confirm", "pad")]
    public void After_a_question_the_focus_is_on_the_button_that_asked_it_and_the_list_has_not_moved(string answer, string device)
    {
        new VL_BattlePass().Open();
        session.Run(1);
        var list = PageStack.Top!.VisibleElements().OfType<ScrollView>().Single();
        var premium = list.VisibleElements().OfType<VL_SimpleItemIcon>().ElementAt(31);
        World.Current.Interface.Focus(premium);
        session.Run(1);
        var (distance, place) = (list.Distance, premium.Bounds.Centre);
        Screen.Tap(Gamepad.Lower);
        session.Run(1);
        World.Current.Interface.Focus(Screen.Button(answer));
        session.Run(1);
        if (device == "pad")
            Screen.Tap(Gamepad.Lower);
        else
            Screen.Tap(Key.Escape);
        session.Run(5);
        Assert.Equal(answer == "Confirm", Session.Profile.haveBattlePass);
        Assert.IsType<VL_BattlePass>(PageStack.Top);
        Assert.Equal((distance, place), (list.Distance, Focused!.Bounds.Centre));
    }

    [Fact]
    public void The_loot_box_counts_ids_locks_at_first_and_drops_a_replaced_action()
    {
        var closed = new List<string>();
        UIItemInfoBox.ShowInfo(DisplayItems.Of(11105)!, () => closed.Add("replaced"), isAcquireEffect: true);
        UIItemInfoBox.ShowMultipleLoot([7001, 20101, 7001, 20101, 7001], () => closed.Add("list"));
        Screen.Tap(Key.Escape);
        session.Run(1);
        Assert.Equal(["×3", "×2"], Screen.Words.Where(static text => text.StartsWith('×')));
        Screen.Tap(Key.Escape);
        Assert.Equal(["list"], closed);
    }

    [Fact]
    public void Every_item_has_a_name_and_a_description()
    {
        var ids = StaticWeaponData.itemMap.Keys.Concat(StaticWeaponData.accessoryMap.Keys).Concat(StaticWeaponData.equipMap.Keys);
        foreach (var id in ids.Concat(StaticRuneData.stoneMap.Keys).Concat(StaticCardData.cardIdList))
        {
            var item = DisplayItems.Of(id)!;
            Assert.DoesNotContain("<", $"{id} {ItemLabels.NameLine(item)} {ItemLabels.Description(item)}");
        }
    }

    [Theory]
    [InlineData(0, 1, "00:00")]
    [InlineData(2, 2, "00:01")]
    public void A_countdown_stops_or_restarts_at_zero(int restartFrom, int zeros, string shown)
    {
        var (label, count) = (World.Current.Add(new QP_CountDownLabel()), 0);
        label.InitTimer(() => count++, restartFrom, 3);
        session.Run(5.5f);
        Assert.Equal((zeros, shown), (count, label.Shown));
    }

    [Fact]
    public void A_countdown_goes_on_while_the_computer_sleeps()
    {
        var label = World.Current.Add(new QP_CountDownLabel());
        label.InitTimer(null, 0, 7201);
        TestClock.Advance(TimeSpan.FromHours(1));
        session.Run(0.1f);
        Assert.Equal("01:00:00", label.Shown);
    }

    [Fact]
    public void A_high_feature_unlocks_no_low_one()
    {
        var profile = SampleProfiles.New();
        FeatureLocks.Unlock(profile, NewFunctionType.RuneTutor);
        FeatureLocks.Unlock(profile, NewFunctionType.SkillTree);
        Assert.Equal(
            [NewFunctionType.SkillTree, NewFunctionType.RuneTutor],
            Enum.GetValues<NewFunctionType>().Where(feature => FeatureLocks.IsOpen(profile, feature))
        );
    }

    private sealed class TestPage : FullPage
    {
        public TestPage(params Element[] content)
            : base("Test") => Content = content;

        public Element Start
        {
            init => FirstFocus = value;
        }

        public Action Reply(Action handler) => WhileOpen(handler);
    }
}
