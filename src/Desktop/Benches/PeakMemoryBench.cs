using System.Diagnostics;

namespace GreyBastion.Desktop;

/// <summary>Measures the most memory that the game takes while many models are built one after another.</summary>
internal static class PeakMemoryBench
{
    private const int Colours = 60,
        HairColours = 30,
        Pieces = 300,
        Missions = 15,
        MissionLevel = 3,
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
        ("missions", $"{Missions} missions at level {MissionLevel}", PlayMissions),
    ];

    public static void Run(Options options)
    {
        foreach (var (name, use, run) in uses)
            if (options.Text("run", name) == name)
                Measure(use, run);
    }

    private static void Measure(string use, Action<WindowHost> run)
    {
        using var host = PageBench.Open(FullBag());
        if (!host.IsOpen)
            return;
        Wait(host, 2);
        GC.Collect();
        var (before, peak) = (Environment.WorkingSet, 0L);
        using (new Timer(_ => peak = Math.Max(peak, Environment.WorkingSet), null, 0, 20))
            run(host);
        Console.WriteLine(FormattableString.Invariant($"{use}: {before / 1e6:0} MB before, at most {peak / 1e6:0} MB"));
    }

    /// <summary>Lets the game run as long as a player would look.</summary>
    private static void Wait(WindowHost host, double seconds)
    {
        for (var watch = Stopwatch.StartNew(); watch.Elapsed.TotalSeconds < seconds; )
            host.Step();
    }

    private static void TryColours(WindowHost host, int step, CharacterDNAType key, int count)
    {
        new UICustomizationCharacterManager().Open();
        for (; step > 0; step--)
            Click(host, static button => button is TextButton { Text: var text } && text == CustomizationTexts.Next, 1);
        for (var colour = 0; colour < count; colour++)
            Click(host, button => button.Name == $"{key} {colour}", 0.5);
    }

    private static void Click(WindowHost host, Predicate<Button> isWanted, double pause)
    {
        Button? button;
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
        grid.Items = [.. StaticHelper.GetCurrentWarrior().warriorGearSlot.Values];
        foreach (var piece in grid.Items)
        {
            grid.Focus(piece);
            grid.Selected = piece;
            grid.Clicked!(piece);
            Wait(host, 0.2);
        }
    }

    private static void OpenPages(WindowHost host)
    {
        foreach (var sample in PageSample.All.Concat(PageSample.All).Where(static sample => sample.Mission == 0))
        {
            sample.Open();
            Wait(host, 0.4);
            foreach (var page in PageStack.Pages.ToArray())
                page.Destroy();
            Wait(host, 0.1);
        }
    }

    private static void PlayMissions(WindowHost host)
    {
        host.World.Stage.Level = MissionLevel;
        foreach (
            var mission in StaticMapMissionData
                .mapMission.Values.Where(static mission => mission.missionType == QuestType.Kill)
                .Take(Missions)
        )
        {
            SaveDataManager.GetProfile().playerEnergy = SaveDataManager.GetProfile().getPlayerEnergyMax();
            BattleManager.TryStartMission(mission);
            PlayShot.WaitForStart(host, static () => !MapManager.onLoading && BattleBase.instance is { onMission: true });
            Wait(host, 6);
            BattleManager.instance!.GiveUpMission();
            PlayShot.WaitForStart(host, static () => MapManager.IsAtHome && !MapManager.onLoading);
            Wait(host, 1);
        }
    }

    /// <summary>A player who owns much, among it pieces of each kind.</summary>
    private static UserProfile FullBag()
    {
        var profile = SampleProfiles.Rich();
        var warrior = profile.userWarriorMap[1];
        var ids = StaticWeaponData.equipMap.Keys.Concat(StaticWeaponData.weaponMap.Keys).ToArray();
        for (var index = 0; warrior.warriorGearSlot.Count < Pieces; index++)
        {
            var piece = DisplayItems.Of(ids[index * 7 % ids.Length])!;
            piece.bagId = warrior.lastMaxItemSlotId = warrior.warriorGearSlot.Keys.Append(0).Max() + 1;
            warrior.warriorGearSlot[piece.bagId] = piece;
        }
        return profile;
    }
}
