namespace GreyBastion.Tests;

public sealed class FadeTests : IDisposable
{
    private readonly World world = new();
    private readonly Panel page;

    public FadeTests() => page = world.Add(new Panel { IsActive = false });

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_page_fades_in_and_out()
    {
        var isGone = false;
        Fades.FadeInAndShow(page, 0.4f);
        Assert.Equal((true, 0), (page.IsActive, page.Opacity));
        Wait(0.5f);
        Assert.Equal(1, page.Opacity);

        Fades.FadeOutAndDisable(page, 0.4f, () => isGone = true);
        Assert.Equal((true, false), (page.IsActive, page.BlocksTouches));
        Wait(0.5f);
        Assert.Equal((false, true), (page.IsActive, isGone));
    }

    [Fact]
    public void Fading_in_cancels_a_running_fade_out()
    {
        Fades.FadeInAndShow(page, 0.4f);
        Fades.FadeOutAndDisable(page, 0.4f, () => Assert.Fail("It never went."));
        Wait(0.2f);
        Fades.FadeInAndShow(page, 0.4f);
        Wait(1);
        Assert.Equal((true, true, 1), (page.IsActive, page.BlocksTouches, page.Opacity));
    }

    [Fact]
    public void Loot_drops_into_place()
    {
        Fades.FadeInFromLarge(page, 0.5f, 1, 3, 0.8f);
        Wait(1);
        Assert.False(page.IsActive);
        Wait(0.2f);
        Assert.True(page.IsActive);
        Assert.InRange(page.Scale, 0.9f, 2.9f);
        Wait(0.5f);
        Assert.Equal((0.8f, 1), (page.Scale, page.Opacity));
    }

    /// <summary>What counts is how it stands at the end of a tick.</summary>
    [Fact]
    public void What_is_shown_and_hidden_again_in_each_tick_stays_out_of_sight()
    {
        var prompt = world.Add(new Panel { Children = [new Label("Use")] });
        Wait(0.1f);
        Assert.Single(world.Interface.WrittenTexts());
        for (var time = 0f; time < 0.3f; time += Clock.Delta)
        {
            prompt.IsShown = true;
            prompt.IsShown = false;
            world.Tick();
        }
        Assert.Empty(world.Interface.WrittenTexts());
    }

    private void Wait(float seconds)
    {
        for (var tick = 0; tick < seconds * Clock.Rate; tick++)
            world.Tick();
    }
}
