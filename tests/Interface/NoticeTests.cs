namespace GreyBastion.Tests;

/// <summary>The queues of gain notices, receipts, power banners and the ticker.</summary>
public sealed class NoticeTests : IDisposable
{
    private readonly Screen screen = new();
    private readonly UserProfile profile = UserIntroManager.InitilizeNewPlayer(1);

    public NoticeTests()
    {
        SaveDataManager.SetProfile(profile);
        (profile.userCoin, profile.userGem) = (1000, 0);
    }

    public void Dispose() => screen.Dispose();

    [Fact]
    public void Waiting_gains_merge_and_are_applied_when_their_box_starts()
    {
        UINoticeManager.instance.AddNotice(GameValueType.Coin, 100);
        UINoticeManager.instance.AddNotice(GameValueType.Coin, 200);
        screen.Wait(0.1f);
        Assert.Equal(1000, profile.userCoin);
        screen.Wait(0.5f);
        Assert.Equal(1300, profile.userCoin);
        Assert.Contains("+300", screen.Words);
        screen.Wait(3.2f);
        Assert.Empty(screen.Words);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_queued_price_is_charged_exactly_once_when_the_game_saves_or_the_queue_goes(bool isDestroyed)
    {
        UINoticeManager.instance.AddNotice(GameValueType.Coin, -400);
        UINoticeManager.instance.AddNotice(GameValueType.Diamond, -5);
        if (isDestroyed)
            UINoticeManager.instance.Owner.Destroy();
        else
            SaveDataManager.SaveNow();
        screen.Wait();
        Assert.Equal((600, 0), (profile.userCoin, profile.userGem));
        screen.Wait(5);
        Assert.Equal((600, 0), (profile.userCoin, profile.userGem));
    }

    [Theory]
    [InlineData(1, 2, 0)]
    [InlineData(20, 20, 5000)]
    public void A_weapon_skill_gains_at_most_one_level_after_its_notice(int level, int levelAfter, int experienceAfter)
    {
        var skill = profile.userExpSkillMap[WeaponType.Gun] = new() { expLevel = level };
        UINoticeManager.instance.AddNotice(GameValueType.GunExperience, 5000, level, 150);
        screen.Wait(4);
        Assert.Equal((levelAfter, experienceAfter), (skill.expLevel, skill.currentExp));
    }

    [Fact]
    public void Receipts_start_one_after_another_even_in_a_pause_and_only_gear_shows_a_level()
    {
        var receipts = UIReceiveItemNotice.instance;
        receipts.AddNotice(GameValueType.GameItem, 0, 1);
        receipts.AddNotice(GameValueType.GameItem, 11001, 1, 7, ItemType.Weapon);
        receipts.AddNotice(GameValueType.GameItem, StaticWeaponData.POITION_ID, 1200, 7, ItemType.Potion);
        screen.World.Tweens.PauseAll();
        screen.Wait(1);
        Assert.Equal(["Lv 7  Pawnshop Snub", "+1"], screen.Words);
        screen.Wait(2);
        Assert.Equal([GameLanguageManager.GetStringById(StaticWeaponData.POITION_ID), "+1,200"], screen.Words);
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
    public void The_ticker_keeps_a_message_until_a_slot_is_free()
    {
        var seen = new List<string>();
        foreach (var text in new[] { "a", "b", "c", "d" })
        {
            VL_TopNoticeManager.instance.ResetLock();
            VL_TopNoticeManager.instance.AddNotice(text);
        }
        for (var second = 0; second < 10; second++, screen.Wait(1))
            seen.AddRange(screen.Words);
        Assert.Equal(["a", "b", "c", "d"], seen.Distinct());
        Assert.Empty(screen.Words);
    }
}
