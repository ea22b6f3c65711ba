using System.Diagnostics;

namespace GreyBastion.Tests;

[Collection(nameof(Alone))]
public sealed class WindowTests
{
    private static readonly TimeSpan patience = TimeSpan.FromMinutes(3);

    [ScreenFact]
    public void The_warrior_walks_through_the_hall_while_a_key_is_held()
    {
        using var screen = new VirtualScreen();
        screen.Play("--scene", "training", "--level", "0");
        Assert.True(Wait(() => PartOf(screen.Look(), static dot => dot > 24) > 0.5f), "The hall never showed");

        screen.Do("search --name Bastion windowfocus");
        var standing = screen.Look();
        Assert.True(Wait(() => Change(standing, standing = screen.Look()) < 0.1f), "The picture never came to rest");
        screen.Do("keydown w");
        Assert.True(Wait(() => Change(standing, screen.Look()) > 0.3f), "Nothing moved");
        screen.Do("keyup w");
    }

    [ScreenFact]
    public void A_click_between_two_frames_lands_where_the_arrow_was()
    {
        using var screen = new VirtualScreen();
        screen.Play("--scene", "gallery");
        Assert.True(Wait(() => PartOf(screen.Look(), static dot => dot > 100) > 0.01f), "The gallery never showed");

        var controls = screen.Look();
        screen.Do("search --name Bastion windowfocus mousemove --window %1 367 33 click 1 mousemove --window %1 900 20");
        Assert.True(Wait(() => Change(controls, screen.Look()) > 0.3f), "The tab of lists never opened");
    }

    private static bool Wait(Func<bool> isSo)
    {
        for (var watch = Stopwatch.StartNew(); watch.Elapsed < patience; Thread.Sleep(300))
            if (isSo())
                return true;
        return false;
    }

    private static float PartOf(byte[] seen, Func<byte, bool> isMeant) => seen.Count(isMeant) / (float)seen.Length;

    /// <summary>How much of the picture is not what it was.</summary>
    private static float Change(byte[] before, byte[] after) => before.Zip(after).Count(static dots => Math.Abs(dots.First - dots.Second) > 6) / (float)before.Length;
}
