namespace GreyBastion.Tests;

/// <summary>Toasts, dialogs and the back key.</summary>
public sealed class MessageTests : IDisposable
{
    private readonly Screen screen = new();
    private readonly BackBtnScript back;
    private readonly List<string> done = [];

    public MessageTests()
    {
        back = screen.World.Add(new SceneObject { Components = [new BackBtnScript()] }).Get<BackBtnScript>()!;
    }

    private static string Yes => GameLanguageManager.GetStringById(163);

    private static string No => GameLanguageManager.GetStringById(164);

    public void Dispose() => screen.Dispose();

    [Fact]
    public void A_new_toast_replaces_the_old_one_and_a_boss_name_shows_beside_it()
    {
        UIMessageManager.StartMessage("First<VR>", 2);
        screen.Wait(1.5f);
        Assert.Equal(["First"], screen.Words);
        UIMessageManager.StartMessage("Second", 2);
        UIMessageManager.ShowBossName("Warden");
        screen.Wait(1.5f);
        Assert.Equal(["Second", "Warden"], screen.Words.Order());
        screen.Wait(1);
        Assert.Equal(["Warden"], screen.Words);
        screen.Wait(3);
        Assert.Empty(screen.Words);
    }

    [Fact]
    public void A_long_toast_stays_until_it_is_read()
    {
        UIMessageManager.StartMessage("Enemies and chests count once you win the fight");
        screen.Wait(4.8f);
        Assert.Single(screen.Words);
        screen.Wait(0.6f);
        Assert.Empty(screen.Words);
    }

    [Fact]
    public void A_question_is_answered_once_and_may_lead_to_the_next()
    {
        new YesNoDialog(
            "Sell the sword?",
            "",
            Yes,
            No,
            PressCost.Loss,
            () =>
            {
                done.Add("sold");
                new YesNoDialog("Sell the shield too?", "", Yes, No, PressCost.Loss, null, () => done.Add("kept")).Open();
            },
            null
        ).Open();
        screen.Wait(0.5f);
        var yes = screen.Button(Yes);
        screen.Click(yes);
        screen.Wait(1);
        Assert.Contains("Sell the shield too?", screen.Words);
        screen.Click(No);
        screen.Click(yes);
        screen.Wait(1);
        Assert.Equal(["sold", "kept"], done);
        Assert.Empty(screen.Words);
    }

    [Fact]
    public void Back_closes_what_opened_last_and_then_offers_to_quit()
    {
        BackBtnScript.StaticAddExit(CloseBag);
        BackBtnScript.StaticAddExit(CloseItem);
        BackBtnScript.StaticAddExit(CloseBag);
        screen.Tap(Key.Escape);
        screen.Tap(Gamepad.Right);
        Assert.Equal(["item", "bag"], done);

        screen.Tap(Key.Escape);
        screen.Tap(Key.Escape);
        Assert.Contains(GameLanguageManager.GetStringById(44013), screen.Words);
        screen.Wait(0.5f);
        screen.Tap(Key.Escape);
        screen.Wait(1);
        Assert.Empty(screen.Words);
        screen.Tap(Key.Escape);
        screen.Wait(0.5f);
        screen.Click(No);
        screen.Wait(1);
        screen.Tap(Key.Escape);
        screen.Wait(0.5f);
        screen.Click(Yes);
        Assert.True(screen.World.IsQuitting);
    }

    [Fact]
    public void Back_is_ignored_during_a_loading_cover()
    {
        BackBtnScript.StaticAddExit(CloseBag);
        var cover = screen.World.Add(new Backdrop { Tier = Tier.Cover });
        screen.Tap(Key.Escape);
        Assert.Empty(done);
        cover.Destroy();
        screen.Wait();
        screen.Tap(Key.Escape);
        Assert.Equal(["bag"], done);
        back.Owner.Destroy();
        screen.Wait();
        BackBtnScript.StaticAddExit(CloseBag);
    }

    [Theory]
    [InlineData(Key.Enter)]
    [InlineData(Key.E)]
    public void A_key_does_what_a_lesson_asks_for(Key key)
    {
        var sell = screen.World.Add(new TextButton("Sell"));
        TutorialArrow2DPrefab.CreateTutorialArrow(TutorialArrow.Up, sell, "Sell", () => done.Add("sold"), TutorialButton.Hole);
        screen.Wait(1);
        screen.Tap(key);
        Assert.Equal(["sold"], done);
    }

    [Fact]
    public void Back_closes_the_next_step_of_a_lesson_before_the_page()
    {
        BackBtnScript.StaticAddExit(CloseBag);
        var sell = screen.World.Add(new TextButton("Sell"));
        TutorialArrow2DPrefab.CreateTutorialArrow(TutorialArrow.Up, sell, "Choose", null, TutorialButton.Hole);
        screen.Wait(0.5f);
        TutorialArrow2DPrefab.CreateTutorialArrow(TutorialArrow.Up, sell, "Sell", null, TutorialButton.Hole);
        screen.Wait(0.5f);
        screen.Tap(Key.Escape);
        Assert.False(TutorialArrow2DPrefab.IsShown);
        Assert.Empty(done);
    }

    private void CloseBag() => done.Add("bag");

    private void CloseItem() => done.Add("item");
}
