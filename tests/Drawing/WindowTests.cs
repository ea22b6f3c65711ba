using System.Diagnostics;

namespace GreyBastion.Tests;

[Collection(nameof(Sequential))]
public sealed class WindowTests
{
    private static readonly TimeSpan timeout = TimeSpan.FromMinutes(3);

    [ScreenFact]
    public void A_jerk_of_the_mouse_turns_the_view_and_a_held_key_moves_the_warrior()
    {
        using var screen = new VirtualScreen();
        screen.Play("--scene", "training", "--level", "0");
        Assert.True(Wait(() => FractionOf(screen.Capture(), static dot => dot > 24) > 0.5f), "The hall never showed");

        screen.Do("search --name Bastion windowfocus");
        var standing = screen.Capture();
        Assert.True(Wait(() => Change(standing, standing = screen.Capture()) < 0.1f), "The picture never came to rest");
        screen.Do("mousemove_relative -- -500 0");
        Assert.True(Wait(() => Change(standing, screen.Capture()) > 0.3f), "The view never turned");
        Assert.True(Wait(() => Change(standing, standing = screen.Capture()) < 0.1f), "The view turns on by itself");
        screen.Do("keydown w");
        Assert.True(Wait(() => Change(standing, screen.Capture()) > 0.3f), "Nothing moved");
        // As with a volume key, the window never hears of the release.
        screen.DuringShortcut(() => screen.Do("keyup w"));
        Assert.True(Wait(() => Change(standing, standing = screen.Capture()) < 0.1f), "The warrior walks on by himself");
    }

    [ScreenFact]
    public void A_click_between_two_frames_lands_where_the_cursor_was()
    {
        using var screen = new VirtualScreen();
        screen.Play("--scene", "gallery");
        Assert.True(Wait(() => FractionOf(screen.Capture(), static dot => dot > 100) > 0.01f), "The gallery never showed");

        var controls = screen.Capture();
        screen.Do("search --name Bastion windowfocus mousemove --window %1 367 33 click 1 mousemove --window %1 900 20");
        Assert.True(Wait(() => Change(controls, screen.Capture()) > 0.3f), "The tab of lists never opened");
    }

    [ScreenFact]
    public void A_computer_without_OpenGL_and_temporary_files_hears_what_is_missing()
    {
        using var screen = new VirtualScreen();
        screen.PlayWith(new() { ["MESA_GL_VERSION_OVERRIDE"] = "2.1", ["TMPDIR"] = "/gone" });
        Assert.True(Wait(() => screen.Told.Contains("needs OpenGL 3.3")), screen.Told);
    }

    [ScreenFact]
    public void A_driver_that_knows_nothing_later_than_OpenGL_3_3_draws_shadows()
    {
        using var screen = new VirtualScreen();
        screen.PlayWith(new() { ["MESA_EXTENSION_OVERRIDE"] = "-GL_ARB_ES2_compatibility" }, "--scene", "training", "--level", "2");
        Assert.True(Wait(() => FractionOf(screen.Capture(), static dot => dot > 24) > 0.5f), "The hall never showed");
        Assert.DoesNotContain("Graphics level", screen.Log);
    }

    private static bool Wait(Func<bool> condition)
    {
        for (var watch = Stopwatch.StartNew(); watch.Elapsed < timeout; Thread.Sleep(300))
            if (condition())
                return true;
        return false;
    }

    private static float FractionOf(byte[] seen, Func<byte, bool> matches) => seen.Count(matches) / (float)seen.Length;

    /// <summary>The fraction of pixels that changed.</summary>
    private static float Change(byte[] before, byte[] after) =>
        before.Zip(after).Count(static dots => Math.Abs(dots.First - dots.Second) > 6) / (float)before.Length;
}
