using static GreyBastion.Domain.QuestTexts;

namespace GreyBastion.Desktop;

/// <summary>
/// Takes everything that waits for a player at home, through the real pages and with the pace of a person, and counts what that takes.
/// </summary>
internal sealed class DailyRound(HeadlessHost host)
{
    private const float Pace = 0.3f,
        MostSeconds = 5;
    private const int MostPresses = 300;

    /// <summary>Where something free waits, in the order of a visit.</summary>
    private static readonly HubSlot[] stops =
    [
        HubSlot.Mail,
        HubSlot.Quests,
        HubSlot.DailyTasks,
        HubSlot.Achievements,
        HubSlot.Events,
        HubSlot.BattlePass,
        HubSlot.OfflineReward,
        HubSlot.Shop,
    ];

    private Stop count = new("");

    private Interface Ui => host.World.Interface;

    /// <summary>Visits every page where something waits.</summary>
    public List<Stop> Take()
    {
        CloseAll();
        return [.. stops.Where(static slot => HubButtons.Find(slot)?.Badge?.Invoke() > 0).Select(Visit)];
    }

    /// <summary>Raids a mission from its page, with a ticket and the stars that it takes.</summary>
    public Stop Raid(MapMission mission)
    {
        var profile = SaveDataManager.GetProfile();
        profile.userMissionData[mission.missionId] = MissionRules.ThreeStars;
        InventoryDataManager.AddItemToInventory(MissionRules.RaidTicket, 1);
        profile.playerEnergy = profile.getPlayerEnergyMax();
        count = new("Raid");
        var page = new UIMissionDetail(mission).Open();
        host.Run(1);
        Press(Buttons(page).First(static button => button is PriceButton { Text: var text } && text == MapTexts.Raid));
        host.RunUntil(static () => !MessageManager.inst.IsRequesting, MostSeconds);
        while (PageStack.Top is { } window && window != page && count.Presses < MostPresses)
            CloseWindow(window);
        page.Close();
        host.Run(1);
        return count;
    }

    /// <summary>Opens the bag, looks at it and closes it; returns how many marks are left.</summary>
    public int LookIntoBag()
    {
        var page = new QP_BagGear().Open();
        host.Run(1);
        page.Close();
        host.Run(1);
        return CountMarks();
    }

    /// <summary>The things in the bag that are marked as new.</summary>
    public static int CountMarks() =>
        InventoryDataManager
            .AllItems(StaticHelper.GetCurrentWarrior())
            .Count(static item => item.isNewItem || InventoryDataManager.IsNew(item));

    private Stop Visit(HubSlot slot)
    {
        (count, var home) = (new($"{slot}") { Presses = 1 }, PageStack.Top);
        HubButtons.Find(slot)!.Open();
        host.RunUntil(() => PageStack.Top != home, MostSeconds);
        while (PageStack.Top is { } page && page != home && count.Presses < MostPresses)
            if (page is UIItemInfoBox)
                CloseWindow(page);
            else
                Work(page);
        return count;
    }

    /// <summary>Takes what waits on a page and on those that it leads to, and leaves it.</summary>
    private void Work(Page page)
    {
        var seen = new HashSet<string>();
        host.RunUntil(() => page is { Opacity: 1, IsInteractable: true }, MostSeconds);
        host.Run(Pace);
        while (page.IsOpen && count.Presses < MostPresses)
        {
            var next = Next(page, seen);
            if (next == null)
                host.Run(2 * Pace);
            if ((next ?? Next(page, seen)) is { } found)
                Press(found);
            else
                PressEscape();
            host.RunUntil(static () => !MessageManager.inst.IsRequesting, MostSeconds);
            while (page.IsOpen && PageStack.Top is { } above && above != page && count.Presses < MostPresses)
                if (above is FullPage)
                    Work(above);
                else
                    CloseWindow(above);
        }
    }

    /// <summary>What a person would press next: a button for everything at once, a single claim, or what has a mark and leads on.</summary>
    private static Button? Next(Page page, HashSet<string> seen)
    {
        var buttons = Buttons(page).ToList();
        return buttons.Find(static button => TextOf(button) == ClaimAll)
            ?? buttons.Find(static button => TextOf(button) is var text && (text == Claim || text == ShopTexts.Claim))
            ?? buttons.Find(static button => button is VL_SimpleItemIcon { IsAside: false })
            ?? buttons.FindLast(button => IsMarked(button) && seen.Add(WordsOn(button)));
    }

    private static Text TextOf(Button button) => button is TextButton { Icon: null } plain ? plain.Text : "";

    private static string WordsOn(Button button) =>
        button.VisibleElements().OfType<Label>().FirstOrDefault(static label => label.Shown.Any(char.IsLetter))?.Shown ?? "";

    private static bool IsMarked(Button button) => button.Children.OfType<Badge>().Any(static badge => badge.Count > 0);

    private static IEnumerable<Button> Buttons(Page page) =>
        page.VisibleElements()
            .OfType<Button>()
            .Where(static button => button.IsInteractable && button.DisabledReason?.Invoke().IsEmpty != false);

    /// <summary>Closes a window with its main button.</summary>
    private void CloseWindow(Page window)
    {
        count.Windows++;
        host.RunUntil(() => !window.IsOpen || window is { Opacity: 1, IsInteractable: true }, MostSeconds);
        host.Run(Pace);
        for (var tries = 0; window.IsOpen && PageStack.Top == window && tries < 10; tries++)
            if (Buttons(window).FirstOrDefault(static button => button.IsMain) is { } ok)
                Press(ok);
            else
                PressEscape();
        host.Run(Pace);
    }

    private void PressEscape()
    {
        count.Presses++;
        host.World.Input.Tap(Key.Escape);
        host.Run(0.5f);
    }

    private void Press(Button button)
    {
        if (Ui.PressedBy(button.Bounds.Centre) != button)
            Ui.Focus(button); // Scrolls it into view.
        host.Run(0.05f);
        var input = host.World.Input;
        input.MovePointer(Ui.ToScreen(button.Bounds.Centre));
        host.Run(0.05f);
        input.Press(MouseButton.Left);
        host.Run(Clock.Delta);
        count.Presses++;
        if (!button.IsDown)
            count.Lost++;
        input.Release(MouseButton.Left);
        host.Run(Pace);
    }

    private void CloseAll()
    {
        for (var presses = 0; presses < 20 && PageStack.Top is not ScenePage; presses++)
        {
            host.World.Input.Tap(Key.Escape);
            host.Run(0.5f);
        }
    }

    /// <summary>What a page took.</summary>
    /// <param name="Name">The page.</param>
    internal sealed record Stop(string Name)
    {
        /// <summary>The presses, including those that opened and closed the page.</summary>
        public int Presses { get; set; }

        /// <summary>The windows that had to be closed.</summary>
        public int Windows { get; set; }

        /// <summary>The presses to which nothing happened.</summary>
        public int Lost { get; set; }
    }
}
