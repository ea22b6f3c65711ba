/*
 * Prints to the console how many milliseconds the bag and the home-base sample pages take to open,
 * and how long the bag's frames take at rest and while scrolling. Run times the bag first and then
 * the pages, each in its own window from Open, disposed at the end. Open waits until the game has
 * loaded, so loading stays out of the figures. If the window doesn't open, that half prints
 * nothing.
 */
using System.Diagnostics;

namespace GreyBastion.Desktop;

/// <summary>Times opening and scrolling a bag of 999 pieces, and opening every page, in a window at the lowest graphics level.</summary>
internal static class PageBench
{
    private const int Pieces = 999,
        Openings = 3,
        ScrolledFrames = 60,
        SlowPage = 100;

    public static void Run()
    {
        RunBag();
        RunAll();
    }

    /// <summary>Opens every page of the home base twice, for a player who owns much, and names the slow ones.</summary>
    private static void RunAll()
    {
        using var host = Open(SampleProfiles.Rich());
        if (!host.IsOpen)
            return;
        // The time comes first in the tuple because Sort compares it first; the page name only
        // breaks ties.
        var opening = new List<(double Time, string Page)>();
        foreach (var turn in new[] { "first", "second" })
        {
            opening.Clear();
            foreach (var sample in PageSample.All.Where(static sample => sample.Mission == 0))
            {
                // The left operand runs first, so the page is opened before its first frame, and
                // both count. The frames run afterwards are untimed.
                opening.Add((Time(sample.Open) + Time(() => host.Run(1)), sample.Name));
                host.Run(10);
                foreach (var page in PageStack.Pages.ToArray())
                    page.Destroy();
                host.Run(10);
            }
            opening.Sort();
            // Reads the sorted list, so the slow pages are named in rising order of time. The
            // limit is applied before rounding: 100.4 ms is listed, as 100.
            var slow = opening.Where(static page => page.Time > SlowPage).Select(static page => $"{page.Page} {page.Time:0}");
            Console.WriteLine(
                FormattableString.Invariant(
                    $"{opening.Count} pages, opened the {turn} time: {opening[opening.Count / 2].Time:0.0} ms with the first frame, slowest {opening[^1].Time:0.0} ({opening[^1].Page}); above {SlowPage} ms: {string.Join(", ", slow.DefaultIfEmpty("none"))}"
                )
            );
        }
    }

    /// <summary>
    /// The caller disposes the host and must check IsOpen first, since a window that failed to open
    /// is returned at once, without the wait.
    /// </summary>
    public static WindowHost Open(UserProfile profile, int width = 1280, int height = 720)
    {
        var host = new WindowHost("Bench", () => GameLauncher.Start(0, profile), null, width, height, isSilent: true);
        if (!host.IsOpen)
            return host;
        (host.World.Stage.FrameRate, host.World.Stage.Level) = (0, 0);
        PlayShot.WaitForStart(
            host,
            static () => MapManager.Scene != 0 && !MapManager.onLoading && InterfaceManager.instance is { IsInControl: true }
        );
        return host;
    }

    private static void RunBag()
    {
        using var host = Open(FullBag());
        if (!host.IsOpen)
            return;
        var openings = new List<double>();
        for (var i = 0; i < Openings; i++)
        {
            // Each round closes the bag of the round before. The last one stays open, and the
            // frames below are measured on it.
            QP_BagGear.instance?.Close();
            host.Run(25);
            openings.Add(Time(static () => _ = new QP_BagGear().Open().Size));
            host.Run(25);
        }
        var list = QP_BagGear.instance!.VisibleElements().OfType<ListView<UICardUpgrade>>().First();
        var resting = Frames(static _ => { });
        var scrolling = Frames(frame => list.Distance = frame * 40);
        Console.WriteLine(
            FormattableString.Invariant(
                $"bag, {Pieces} pieces: opens in {openings.Order().ElementAt(Openings / 2):0.0} ms (first {openings[0]:0.0}); frames at rest {resting}, scrolling {scrolling}"
            )
        );

        string Frames(Action<int> move)
        {
            // Order reads the whole sequence before it sorts, so the steps run in turn from frame
            // 0 on. Of 60 sorted values, index 30 is the upper of the two middle ones.
            var times = Enumerable
                .Range(0, ScrolledFrames)
                .Select(frame => Time(() => move(frame)) + Time(() => host.Step()))
                .Order()
                .ToArray();
            return FormattableString.Invariant($"{times[ScrolledFrames / 2]:0.0} ms (slowest {times[^1]:0.0})");
        }
    }

    private static UserProfile FullBag()
    {
        var profile = SampleProfiles.New();
        var ids = StaticWeaponData.weaponMap.Keys.ToArray();
        var warrior = profile.userWarriorMap[1];
        while (warrior.warriorGearSlot.Count < Pieces)
        {
            var weapon = DisplayItems.Of(ids[warrior.warriorGearSlot.Count % ids.Length])!;
            // One above the highest key in use, or 1 for an empty bag, thanks to the appended 0. A
            // key already taken would replace a piece, and the count that ends the loop would not
            // grow.
            weapon.bagId = warrior.lastMaxItemSlotId = warrior.warriorGearSlot.Keys.Append(0).Max() + 1;
            warrior.warriorGearSlot[weapon.bagId] = weapon;
            warrior.holdIsNewItem.Add(weapon.bagId);
        }
        return profile;
    }

    private static double Time(Action work)
    {
        var start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
