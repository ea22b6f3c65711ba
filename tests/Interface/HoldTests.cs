namespace GreyBastion.Tests;

/// <summary>Keys and gamepad hold what takes something from the player; everything else answers a tap.</summary>
public sealed class HoldTests : IDisposable
{
    private readonly Screen screen = new();
    private readonly List<string> done = [];
    private readonly TextButton buy,
        next;

    public HoldTests()
    {
        buy = new("Buy") { IsCostly = true, Clicked = () => done.Add("bought") };
        next = new("Next") { Clicked = () => done.Add("gone on") };
        screen.World.Add(
            new Panel
            {
                Tier = Tier.Page,
                Width = 400,
                Height = 80,
                Layout = Layout.Row(),
                Children = [buy, next],
            }
        );
        screen.Wait(1);
        Focus(buy);
    }

    private Interface Ui => screen.World.Interface;

    public void Dispose() => screen.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Taps_take_nothing_and_a_hold_takes_once(bool byPad)
    {
        for (var tap = 0; tap < 6; tap++)
        {
            screen.Tap(Key.Enter);
            screen.Hold(Key.Enter, 0.4f);
            screen.Tap(Gamepad.Lower);
            screen.Wait(tap * 0.1f);
        }
        Assert.Empty(done);
        if (byPad)
            screen.Hold(Gamepad.Lower, 3);
        else
            screen.Hold(Key.Enter, 3);
        Assert.Equal(["bought"], done);
    }

    [Fact]
    public void A_free_button_answers_a_hold_as_well_and_only_once()
    {
        Focus(next);
        screen.Tap(Key.Enter);
        screen.Wait(1);
        screen.Hold(Key.Enter, 2);
        Assert.Equal(["gone on", "gone on"], done);
    }

    [Theory]
    [InlineData("another button")]
    [InlineData("another price")]
    [InlineData("a page")]
    [InlineData("a key from before")]
    public void A_hold_counts_only_for_what_the_key_went_down_on(string change)
    {
        var other = new TextButton("Sell") { IsCostly = true, Clicked = () => done.Add("sold") };
        buy.Container!.Add(other);
        if (change == "a key from before")
            Focus(null);
        screen.World.Input.Press(Key.Space);
        screen.Wait(0.3f);
        if (change == "another price")
            buy.PriceText = "1,800 gems";
        else if (change == "a page")
            screen.World.Add(new Backdrop { Tier = Tier.Dialog });
        else
            Ui.Focus(change == "another button" ? other : buy);
        screen.Wait(2);
        screen.World.Input.Release(Key.Space);
        screen.Wait(0.1f);
        Assert.Empty(done);
    }

    [Fact]
    public void Levels_go_on_while_the_key_is_held_but_a_late_finger_buys_one()
    {
        buy.HoldsOn = true;
        screen.Hold(Key.Enter, 0.9f);
        Assert.Single(done);
        screen.Hold(Key.Enter, 3);
        Assert.InRange(done.Count, 10, 20);
    }

    [Fact]
    public void Amounts_go_on_while_the_key_is_held()
    {
        var amount = new AmountStepper(1) { Most = 99 };
        buy.Container!.Add(amount);
        screen.Wait(0.1f);
        Focus(amount.MoreButton);
        screen.Hold(Key.Enter, 2);
        Assert.InRange(amount.Amount, 10, 25);
    }

    [Fact]
    public void Two_presses_take_the_place_of_a_hold_while_the_focus_stays()
    {
        Ui.PressesTwice = static () => true;
        screen.Hold(Key.Enter, 2);
        screen.Tap(Key.Enter);
        Assert.Empty(done);
        screen.Wait(0.5f);
        screen.Tap(Key.Enter);
        Assert.Single(done);

        screen.Wait(1);
        screen.Tap(Key.Enter);
        Focus(next);
        Focus(buy);
        screen.Tap(Key.Enter);
        screen.Wait(6);
        screen.Tap(Key.Enter);
        Assert.Single(done);
    }

    private void Focus(Element? control)
    {
        Ui.Focus(control);
        screen.Wait(1);
    }
}
