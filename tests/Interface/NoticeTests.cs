namespace GreyBastion.Tests;

/// <summary>The queues of receipts, power banners and the ticker.</summary>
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
