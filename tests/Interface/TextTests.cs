namespace GreyBastion.Tests;

public sealed class TextTests
{
    [Fact]
    public void Markup_takes_no_room_and_lines_break_between_words()
    {
        using var screen = new Screen();
        Assert.Equal(Width("Costs 12 coins"), Width("Costs <color=#FFD152>12</color> coins<color=red></color><VR>"));
        Assert.True(Width("<size=34>Costs</size>") > Width("Costs") * 1.9f);
        Assert.True(Width("<NAME>") > Width("NAME"));
        var label = screen.World.Add(new Label("one two three four five") { Width = 97 });
        Assert.Equal(3, MathF.Round(label.Size.Y / Height("one")));

        float Width(string text) => screen.World.Add(new Label(text)).Size.X;
        float Height(string text) => screen.World.Add(new Label(text)).Size.Y;
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_long_name_shrinks_into_its_place(bool wraps)
    {
        using var screen = new Screen();
        var name = new Label("Wilhelmina Hammerman", 24)
        {
            Wraps = wraps,
            MinTextSize = 8,
            Grow = 1,
            Height = 28,
        };
        screen.World.Add(new Row { Width = 150, Children = [name, new Label("UK")] });
        screen.Wait();
        Assert.InRange(name.TextBounds.Width, 60, name.Size.X + 1);
        Assert.InRange(name.TextBounds.Height, 8, 29);
        name.Text = "Al";
        Assert.InRange(name.TextBounds.Height, 20, 40);
    }

    [Fact]
    public void A_number_that_changes_while_it_is_hidden_is_right_when_it_shows()
    {
        using var screen = new Screen();
        var number = screen.World.Add(new CountingLabel());
        number.CountTo(800);
        screen.Wait(0.1f);
        number.IsActive = false;
        number.IsActive = true;
        Assert.Equal("800", number.Shown);
        number.IsActive = false;
        number.CountTo(200);
        number.IsActive = true;
        Assert.Equal("200", number.Shown);
    }

    [Fact]
    public void Texts_follow_the_players_language()
    {
        using var screen = new Screen();
        var words = new Dictionary<int, string> { [163] = "Yes" };
        screen.World.Interface.TextOf = id => words.GetValueOrDefault(id, $"<Er:{id}>");
        var yes = screen.World.Add(new TextButton(163));
        var other = screen.World.Add(new Label(5));
        var width = yes.Size.X;
        words[163] = "Selbstverständlich";
        screen.World.Interface.RefreshTexts();
        Assert.Equal(["Selbstverständlich", "<Er:5>"], screen.Words);
        Assert.True(yes.Size.X > width);
    }

    [Fact]
    public void A_name_is_written_corrected_and_pasted()
    {
        using var screen = new Screen();
        string? entered = null;
        var name = screen.World.Add(
            new TextField
            {
                Width = 200,
                MaxLength = 8,
                Accepts = static letter => letter != '#',
                Entered = text => entered = text,
            }
        );
        screen.Click(name);
        screen.Type("Ma#rr");
        screen.Tap(Key.Backspace);
        screen.Type("rowbone");
        Assert.Equal("Marrowbo", name.Text);

        screen.World.Input.Press(Key.LeftControl);
        screen.Tap(Key.A);
        screen.Tap(Key.X);
        Assert.Equal(("", "Marrowbo"), (name.Text, screen.World.Input.Clipboard));
        screen.Tap(Key.V);
        screen.World.Input.Release(Key.LeftControl);
        screen.Tap(Key.Home);
        screen.Tap(Key.Delete);
        screen.Tap(Key.Enter);
        Assert.Equal("arrowbo", entered);

        screen.Tap(Key.Escape);
        Assert.False(screen.World.Interface.IsTyping);
        Assert.False(screen.World.Interface.IsBackPressed);
    }
}
