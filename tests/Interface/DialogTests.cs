namespace GreyBastion.Tests;

/// <summary>The shared dialogs, answered the way players answer them.</summary>
public sealed class DialogTests : IDisposable
{
    private const int Stone = 9913;

    private readonly Screen screen = new();
    private readonly UserProfile profile = UserIntroManager.InitializeNewPlayer(1);
    private readonly List<string> done = [];

    public DialogTests()
    {
        SaveDataManager.SetProfile(profile);
        SceneObject.Create("DontDestroy/MessageManager");
        (profile.userCoin, profile.userGem) = (0, 0);
    }

    public void Dispose() => screen.Dispose();

    [Theory]
    [InlineData("Confirm", "confirmed")]
    [InlineData("Cancel", "cancelled")]
    [InlineData(null, "cancelled")]
    public void Forced_notices_that_are_replaced_still_run_their_actions_before_the_answer(string? button, string answer)
    {
        UIActionMessageManager.ActionForceMessage("Maintenance", Note("forced"));
        UIActionMessageManager.ActionForceMessage("Connection lost", Note("forced again"));
        UIActionMessageManager.ActionMessage("Return to base?", PressCost.Nothing, Note("confirmed"), Note("cancelled"));
        Assert.Empty(done);
        Press(button);
        Assert.Equal(["forced", "forced again", answer], done);
        Assert.Empty(screen.Words);
    }

    [Fact]
    public void A_slow_click_on_the_edge_of_a_button_counts()
    {
        UIActionMessageManager.ActionMessage("Return to base?", PressCost.Nothing, Note("confirmed"), Note("cancelled"));
        screen.Wait(1);
        var (input, bounds) = (screen.World.Input, screen.Button("Confirm").Bounds);
        input.MovePointer(screen.World.Interface.ToScreen(new(bounds.Right - 1, bounds.Centre.Y)));
        screen.Wait(0.1f);
        input.Press(MouseButton.Left);
        screen.Wait(0.2f);
        input.Release(MouseButton.Left);
        screen.Wait(0.1f);
        Assert.Equal(["confirmed"], done);
    }

    [Fact]
    public void Missing_coins_are_bought_with_gems_and_the_confirmation_then_runs_by_itself()
    {
        profile.userCoin = 100;
        QP_PopupConfirmBox.ShowConfirmBox("Upgrade", "", Cost.Coins(1_000_100), Note("paid"));
        Press("Confirm");
        Press("Buy");
        Assert.Equal(100, profile.userCoin);
        profile.userGem = CommonUtil.CalculateGemForCoin(1_000_000);
        Press("Buy");
        Assert.Equal((0, 1_000_100), (profile.userGem, profile.userCoin));
        Assert.Equal(["paid"], done);
        Assert.Empty(PageStack.Pages);
    }

    [Fact]
    public void An_item_cost_needs_the_items_and_no_coins()
    {
        QP_PopupConfirmBox.ShowConfirmBox("Unlock", "", Cost.Item(Stone, 2), Note("paid"));
        screen.Wait(1);
        screen.Tap(Key.Enter);
        Assert.Contains(screen.Words, static words => words.EndsWith("you need 2 more"));
        InventoryDataManager.AddItemToInventory(Stone, 2);
        Press("Confirm");
        Assert.Equal(["paid"], done);
    }

    [Fact]
    public void Escape_closes_the_missing_gems_first_and_the_cost_popup_second()
    {
        profile.userGem = 10.7;
        QP_PopupConfirmBox.ShowConfirmBox("Unlock", "", Cost.Gems(15), Note("paid"));
        Press("Confirm");
        Assert.Contains("5", screen.Words);
        Press(null);
        Assert.IsType<QP_PopupConfirmBox>(Assert.Single(PageStack.Pages));
        Press(null);
        Assert.Empty(PageStack.Pages);
        Assert.Empty(done);
    }

    [Fact]
    public void The_pay_gems_box_waits_while_the_player_visits_the_store()
    {
        profile.userGem = 49;
        UIPayGemManager.AskToPayGem(50, "New appearance", "", Note("paid"));
        Press("Confirm");
        Press("Not now");
        GemShop.Show(new Store());
        Assert.DoesNotContain("New appearance", screen.Words);
        profile.userGem = 50;
        Press(null);
        Assert.Empty(done);
        Press("Confirm");
        Assert.Equal(["paid"], done);
    }

    [Fact]
    public void An_ad_pays_gems_five_times_a_day()
    {
        profile.dailyGemViewCount = 4;
        foreach (var _ in Enumerable.Range(0, 2))
        {
            UIMessageManager.MissingGemPage(100);
            Press("Watch ad");
            screen.Wait(10);
        }
        Assert.Equal((30, 5), (profile.userGem, profile.dailyGemViewCount));
    }

    [Fact]
    public void The_hint_at_a_button_covers_no_text()
    {
        World.Current.Interface.HoldHint = static (_, _) => "Hold E: 1,800 gems";
        screen.Tap(Key.Down);
        new Store(
            new Label("A Legendary in every tenth draw, and"),
            new Row
            {
                Children = [new TextButton("Odds"), new TextButton("Draw") { IsMain = true, IsCostly = true }, new TextButton("Prizes")],
            },
            new Label("more to read")
        ).Open();
        screen.Wait(1);
        var hint = screen.World.Interface.VisibleElements().OfType<Label>().Single(static label => label.Shown.StartsWith("Hold"));
        Assert.Empty(
            screen
                .World.Interface.VisibleElements()
                .OfType<Label>()
                .Where(label => label != hint && label.Shown != "" && label.TextBounds.Overlaps(hint.Root.Bounds))
                .Select(static label => label.Shown)
        );
    }

    [Fact]
    public void The_key_that_opens_a_list_also_chooses_from_it()
    {
        var order = new DropDown { Options = ["Power", "Rarity"] };
        new Store(order).Open();
        foreach (var key in new[] { Key.E, Key.Down, Key.E })
        {
            screen.Wait(1);
            screen.Tap(key);
        }
        Assert.Equal((1, false), (order.Selected, order.IsOpen));
    }

    private Action Note(string text) => () => done.Add(text);

    /// <summary>Clicks a button, or presses Escape for null, and waits for the fades.</summary>
    private void Press(string? button)
    {
        screen.Wait(0.4f);
        if (button == null)
            screen.Tap(Key.Escape);
        else
            screen.Click(button);
        screen.Wait(0.4f);
    }

    private sealed class Store : DialogPage
    {
        public Store(params IReadOnlyList<Element> content)
            : base(CommonTexts.Confirm, 400) => (OpensAgain, Content) = (true, content);
    }
}
