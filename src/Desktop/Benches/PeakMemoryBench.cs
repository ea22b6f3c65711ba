/*
 * Plays through one heavy use of the game after another, such as trying colours, looking through a
 * bag or playing missions, and prints the process's working set before each and its highest value
 * during it. Run picks entries from the table of uses, and Measure gives each a fresh window with
 * a full bag and samples memory in the background while the use runs. The uses drive the game by
 * stepping the host themselves, so nothing moves on between their calls to Wait, Click or Play.
 */
using System.Diagnostics;

namespace GreyBastion.Desktop;

/// <summary>Measures the most memory that the game takes while many models are built one after another.</summary>
internal static class PeakMemoryBench
{
    /// <summary>
    /// HairStep and SkinStep count the clicks on the Next button that lead to the page with those
    /// colours. Raise or lower them when a page is added to or taken from the creation before it.
    /// </summary>
    private const int Colours = 60,
        HairColours = 30,
        Pieces = 300,
        Missions = 90,
        MissionsBetween = 15,
        MissionDetail = 3,
        FightSeconds = 10,
        HairStep = 3,
        SkinStep = 4;

    private static readonly (string Name, string Use, Action<WindowHost> Run)[] uses =
    [
        (
            "skin",
            $"{Colours} skin colours in the creation",
            static host => TryColours(host, SkinStep, CharacterDNAType.Skin_Color, Colours)
        ),
        (
            "hair",
            $"{HairColours} hair colours in the creation",
            static host => TryColours(host, HairStep, CharacterDNAType.Hair_Color, HairColours)
        ),
        ("bag", $"{Pieces} pieces of a full bag looked at", LookThroughBag),
        ("pages", "every page opened twice", OpenPages),
        ("missions", $"{Missions} missions", PlayMissions),
    ];

    /// <summary>
    /// Each name is its own fallback, so without the "run" option every use is measured, and with
    /// it only the one of that name.
    /// </summary>
    public static void Run(Options options)
    {
        foreach (var (name, use, run) in uses)
            if (options.Text("run", name) == name)
                Measure(use, run);
    }

    private static void Measure(string use, Action<WindowHost> run)
    {
        using var host = PageBench.Open(FullBag(), 640, 360);
        if (!host.IsOpen)
            return;
        Wait(host, 2);
        // Collects what start-up left behind, so that the figure before the use holds less
        // garbage.
        GC.Collect();
        var (before, peak) = (Environment.WorkingSet, 0L);
        // A pool thread reads the working set every 20 ms while this thread plays, so a shorter
        // spike can be missed. The timer is disposed before the peak is printed.
        using (new Timer(_ => peak = Math.Max(peak, Environment.WorkingSet), null, 0, 20))
            run(host);
        Console.WriteLine(FormattableString.Invariant($"{use}: {before / 1e6:0} MB before, at most {peak / 1e6:0} MB"));
    }

    /// <summary>Lets the game run as long as a player would look.</summary>
    private static void Wait(WindowHost host, double seconds)
    {
        // Counts real time, not simulated time, and checks it only between steps, so a slow step
        // can overrun the pause.
        for (var watch = Stopwatch.StartNew(); watch.Elapsed.TotalSeconds < seconds; )
            host.Step();
    }

    private static void TryColours(WindowHost host, int step, CharacterDNAType key, int count)
    {
        new UICustomizationCharacterManager().Open();
        for (; step > 0; step--)
            Click(host, static button => button is TextButton { Text: var text } && text == CustomizationTexts.Next, 1);
        // The buttons are found by names made of key and number, "Skin_Color 0" to "Skin_Color 59"
        // for the skin. At half a second each, those 60 take at least 30 seconds.
        for (var colour = 0; colour < count; colour++)
            Click(host, button => button.Name == $"{key} {colour}", 0.5);
    }

    private static void Click(WindowHost host, Predicate<Button> isWanted, double pause)
    {
        Button? button;
        // Keeps stepping until the wanted button exists and can be clicked, which lets a page
        // finish appearing. There is no time limit, so the button must turn up.
        while ((button = PlayScript.Find<Button>(host.World, found => found.IsInteractable && isWanted(found))) == null)
            host.Step();
        button.Click();
        Wait(host, pause);
    }

    private static void LookThroughBag(WindowHost host)
    {
        new QP_BagGear().Open();
        Wait(host, 1);
        var grid = PlayScript.Find<ItemGrid>(host.World, static _ => true)!;
        // Puts the warrior's whole gear into the grid in place of what the page chose to show, so
        // that the loop reaches each piece.
        grid.Items = [.. StaticHelper.GetCurrentWarrior().warriorGearSlot.Values];
        foreach (var piece in grid.Items)
        {
            grid.Focus(piece);
            grid.Selected = piece;
            // Calls the page's own handler, which must be set by now. Focus and selection come
            // first, so the handler finds the grid already on this piece.
            grid.Clicked!(piece);
            Wait(host, 0.2);
        }
    }

    private static void OpenPages(WindowHost host)
    {
        // Goes through the whole list and then through it again, so the second opening of a page
        // comes after the others have been open too.
        foreach (var sample in PageSample.All.Concat(PageSample.All).Where(static sample => sample.Mission == 0))
        {
            sample.Open();
            Wait(host, 0.4);
            foreach (var page in PageStack.Pages.ToArray())
                page.Destroy();
            Wait(host, 0.1);
        }
    }

    /// <summary>Has the bot fight for a moment in one mission after another, of all floors, and tells now and then what memory they have left behind.</summary>
    private static void PlayMissions(WindowHost host)
    {
        (host.World.Stage.Level, host.World.Stage.Detail) = (0, MissionDetail);
        // Added once, before the first mission; it has to survive the scene changes to fight in
        // the later ones.
        host.World.Add(new SceneObject("Bot") { SurvivesScenes = true, Components = [new Bot()] });
        var played = 0;
        foreach (var mission in StaticMapMissionData.mapMission.Values.Take(Missions))
        {
            // Fills the energy up before each start, so that earlier missions can't leave too
            // little for this one.
            SaveDataManager.GetProfile().playerEnergy = SaveDataManager.GetProfile().getPlayerEnergyMax();
            var loading = Stopwatch.StartNew();
            BattleManager.TryStartMission(mission);
            PlayShot.WaitForStart(host, static () => !MapManager.onLoading && BattleBase.instance is { onMission: true });
            loading.Stop();
            Play(host, FightSeconds);
            BattleManager.instance!.GiveUpMission();
            PlayShot.WaitForStart(host, static () => MapManager.IsAtHome && !MapManager.onLoading);
            Play(host, 1);
            // Reports after missions 15, 30 and so on up to 90. The others skip the collection,
            // which would otherwise hide what piles up between reports.
            if (++played % MissionsBetween > 0)
                continue;
            // Read before the collection, so it still includes garbage, while the managed figure
            // printed beside it is taken afterwards.
            var process = Environment.WorkingSet;
            // Unlike the game's own collections, this one ends before it returns.
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: true, compacting: false);
            Console.WriteLine(
                FormattableString.Invariant(
                    $"  after {played} missions: {GC.GetTotalMemory(forceFullCollection: false) / 1e6:0} MB managed, {process / 1e6:0} MB in the process; the last one loaded in {loading.Elapsed.TotalSeconds:0.0} s"
                )
            );
        }
    }

    /// <summary>Draws once a second, or it would take hours without a graphics card.</summary>
    private static void Play(WindowHost host, int seconds)
    {
        for (; seconds > 0; seconds--)
            host.Run(Clock.Rate);
    }

    /// <summary>A player who owns much, among it pieces of each kind.</summary>
    private static UserProfile FullBag()
    {
        var profile = SampleProfiles.Rich();
        var warrior = profile.userWarriorMap[1];
        var ids = StaticWeaponData.equipMap.Keys.Concat(StaticWeaponData.weaponMap.Keys).ToArray();
        for (var index = 0; warrior.warriorGearSlot.Count < Pieces; index++)
        {
            // Steps through the ids by sevens to mix equipment, which comes first in the array,
            // with weapons. With 100 ids the picks are 0, 7 and so on to 98, then 5; every id gets
            // its turn unless their number is a multiple of 7.
            var piece = DisplayItems.Of(ids[index * 7 % ids.Length])!;
            piece.bagId = warrior.lastMaxItemSlotId = warrior.warriorGearSlot.Keys.Append(0).Max() + 1;
            warrior.warriorGearSlot[piece.bagId] = piece;
        }
        return profile;
    }
}
