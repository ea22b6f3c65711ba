namespace GreyBastion.Tests;

/// <summary>The queues of receipts, payments and headlines.</summary>
public sealed class NoticeTests : IDisposable
{
    private readonly Screen screen = new();

    public void Dispose() => screen.Dispose();

    [Fact]
    public void Receipts_start_one_after_another_even_in_a_pause_and_only_gear_shows_a_level()
    {
        var receipts = UIReceiveItemNotice.instance;
        receipts.AddNotice(GameValueType.GameItem, 0, 1);
        receipts.AddNotice(GameValueType.GameItem, 11001, 1, 7, ItemType.Weapon);
        receipts.AddNotice(GameValueType.GameItem, StaticWeaponData.POTION_ID, 1200, 7, ItemType.Potion);
        PageStack.PauseTweensBelow();
        screen.Wait(1);
        Assert.Equal(["Lv 7  Pawnshop Snub", "+1"], screen.Words);
        screen.Wait(2);
        Assert.Equal([GameLanguageManager.GetStringById(StaticWeaponData.POTION_ID), "+1,200"], screen.Words);
    }

    [Fact]
    public void Gains_are_told_on_a_page_that_was_opened_from_the_pause_menu()
    {
        var menu = new PauseMenu().Open();
        Assert.True(PageStack.HidesNotices);
        var bag = new Bag().Open();
        Assert.False(PageStack.HidesNotices);
        bag.Close();
        Assert.True(PageStack.HidesNotices);
        menu.Close();
        Assert.False(PageStack.HidesNotices);
    }

    [Theory]
    [InlineData(200)]
    [InlineData(480)]
    public void Gains_and_toasts_leave_a_dialog_free(float height)
    {
        var dialog = new Question(height).Open();
        screen.Wait(1);
        UIReceiveItemNotice.instance.AddNotice(GameValueType.GameItem, 11001, 1);
        UIMessageManager.StartMessage("Not enough coins");
        screen.Wait(1);
        Box[] notices =
        [
            .. screen
                .World.Interface.VisibleElements()
                .Where(static shown => shown is Panel { Root.Tier: Tier.Toast })
                .Select(static shown => shown.Bounds),
        ];
        Assert.Equal(2, notices.Length);
        Assert.False(notices[0].Overlaps(notices[1]));
        Assert.DoesNotContain(notices, notice => dialog.VisibleElements().OfType<Panel>().Any(panel => panel.Bounds.Overlaps(notice)));
    }

    [Fact]
    public void A_power_change_drops_waiting_effects_but_not_the_one_on_screen()
    {
        var effects = UIPowerEffect.instance;
        effects.PlayAcquireGemAndStay(100, needAutoOff: false);
        effects.PlayProgressEffect("Dropped");
        effects.PlayPowerEffect(100, 63, -37);
        screen.Wait(10);
        Assert.Equal(["Gems ×100"], screen.Words);
        effects.RemoveAcquireStay();
        screen.Wait(1.2f);
        Assert.Equal(["Power", "63", "-37"], screen.Words);
        screen.Wait(1);
        Assert.Empty(screen.Words);
    }

    [Fact]
    public void One_headline_at_a_time_is_shown_and_what_was_pushed_aside_early_comes_again()
    {
        var (seen, isPeaceful) = (new List<string>(), true);
        foreach (var text in new[] { "a", "b", "b" })
            VL_TopNoticeManager.instance.AddNotice(text);
        Headlines.Say(new(Add("place"), Add("gone"), 5) { Rank = HeadlineRank.Place, When = () => isPeaceful });
        Headlines.Say(new(Add("old news"), Add("gone"), 5) { Patience = 1 });
        screen.Wait(0.5f);
        Assert.Equal(["a"], screen.Words);
        Headlines.Say(new(Add("now"), Add("over"), 1) { Rank = HeadlineRank.Now });
        screen.Wait(0.5f);
        Assert.Equal(["now"], seen);
        Assert.Empty(screen.Words);
        screen.Wait(1);
        Assert.Equal(["a"], screen.Words);
        screen.Wait(3);
        Assert.Equal(["b"], screen.Words);
        screen.Wait(3);
        Assert.Equal(["now", "over", "place"], seen);
        isPeaceful = false;
        screen.Wait(0.5f);
        isPeaceful = true;
        screen.Wait(1);
        Assert.Equal(["now", "over", "place", "gone", "place"], seen);

        Action Add(string what) => () => seen.Add(what);
    }

    [Fact]
    public void Of_two_urgent_headlines_the_later_one_is_shown_and_then_what_it_cut_short()
    {
        var seen = new List<string>();
        Say("boss", 4);
        screen.Wait(0.5f);
        Say("rage", 1);
        screen.Wait(1);
        Assert.Equal(["boss", "rage"], seen);
        screen.Wait(2);
        Assert.Equal(["boss", "rage", "boss"], seen);

        void Say(string what, float seconds) =>
            Headlines.Say(new(() => seen.Add(what), static () => { }, seconds) { Rank = HeadlineRank.Now, Patience = seconds });
    }

    [Fact]
    public void Levels_that_go_on_leave_their_caption_standing()
    {
        for (var level = 0; level < 12; level++)
        {
            UIMessageManager.UpgradeMessage("Upgraded");
            screen.Wait(0.25f);
            Assert.Equal(["Upgraded"], screen.Words);
        }
        screen.Wait(3);
        Assert.Empty(screen.Words);
    }

    [Fact]
    public void Gains_of_a_kind_are_counted_together_and_showing_them_pays_nothing()
    {
        var profile = UserIntroManager.InitializeNewPlayer(1);
        SaveDataManager.SetProfile(profile);
        (profile.userCoin, profile.userCoinMax, profile.userGem) = (800, 1000, 20);
        var notices = UINoticeManager.instance;
        for (var i = 0; i < 3; i++)
            notices.AddNotice(GameValueType.Coin, 100);
        notices.AddNotice(GameValueType.Diamond, -50);
        notices.AddNotice(GameValueType.GameItem, 11001);
        notices.AddNotice(GameValueType.GameItem, 1);
        screen.Wait(0.5f);
        Assert.Equal(["500", "+300", "70", "-50"], screen.Words);

        notices.AddNotice(GameValueType.Coin, -300);
        screen.Wait(2);
        Assert.Equal(["800", "+300", "20", "-50"], screen.Words);
        screen.Wait(2);
        Assert.Equal([GameLanguageManager.GetStringById(11001), "1,100 / 1,000", "-300"], screen.Words);
        Assert.Equal((800, 20), (profile.userCoin, profile.userGem));
        screen.Wait(4);
        Assert.Empty(screen.Words);
    }

    [Fact]
    public void A_price_that_took_the_last_coin_counts_down_to_nothing()
    {
        SaveDataManager.SetProfile(new() { userCoinMax = 9000 });
        UINoticeManager.instance.AddNotice(GameValueType.Coin, -5000);
        screen.Wait(0.5f);
        Assert.Equal(["5,000", "-5,000"], screen.Words);
        screen.Wait(2);
        Assert.Equal(["0", "-5,000"], screen.Words);
    }

    [Theory]
    [InlineData(WeaponType.DaggerWeapon, 1, 149, 1, 149, 0)]
    [InlineData(WeaponType.DaggerWeapon, 1, 300, 2, 0, 1)]
    [InlineData(WeaponType.DaggerWeapon, 19, 1050, 20, 0, 3)]
    [InlineData(WeaponType.DaggerWeapon, 20, 9999, 20, 9999, 0)]
    [InlineData(WeaponType.SpearWeapon, 1, 150, 2, 0, 0)]
    public void Enough_experience_raises_a_weapon_skill_by_one_level(
        WeaponType weapon,
        int level,
        int experience,
        int newLevel,
        int left,
        int attack
    )
    {
        var profile = UserIntroManager.InitializeNewPlayer(1);
        SaveDataManager.SetProfile(profile);
        var skill = profile.userExpSkillMap[weapon] = new() { expLevel = level, currentExp = experience };
        UINoticeManager.RefreshSkillExp();
        Assert.Equal((newLevel, left), (skill.expLevel, skill.currentExp));
        Assert.Equal(attack, skill.expEffect.GetValueOrDefault(EffectType.AttackUp));
        Assert.DoesNotContain(EffectType.None, skill.expEffect);
    }

    private sealed class Question : DialogPage
    {
        public Question(float height)
            : base("Heading") => Content = [new Group { Height = height }];
    }

    private sealed class PauseMenu : FullPage
    {
        public PauseMenu()
            : base("") => HidesNotices = true;
    }

    private sealed class Bag() : FullPage("");
}
