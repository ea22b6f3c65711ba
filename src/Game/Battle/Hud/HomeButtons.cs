using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The HUD's page buttons in the basement. Each shows once a feature has declared a link for its slot and is unlocked.</summary>
public sealed class HomeButtons : Column
{
    private const int TicksBetweenChecks = 30;

    private readonly List<(Element Button, Func<bool> IsShown)> buttons = [];
    private readonly Element pointerHint;

    public HomeButtons(ControlUnlockButtonManager locks)
        : base(12, across: Align.End)
    {
        Add(
            new Row(10)
            {
                Children =
                [
                    Slot(HubSlot.Achievements, Icons.Trophy, HubTexts.Achievements, NewFunctionType.Archievement),
                    Slot(HubSlot.SkillTree, Icons.Star, HubTexts.SkillTree, NewFunctionType.SkillTree),
                    Slot(HubSlot.Cards, Icons.Book, HubTexts.Cards, NewFunctionType.CardBag),
                    Slot(HubSlot.Mail, Icons.Mail, HubTexts.Mail),
                    Slot(HubSlot.Shop, Icons.Cart, HubTexts.Shop),
                    new PageButton(Icons.Tower, HubTexts.BackToHub, static () => MapManager.TeleportFloor(MapManager.Hub)),
                ],
            }
        );
        var offers = new Row(10)
        {
            Children =
            [
                .. Offers.Select(offer => Slot(offer.Slot, offer.Icon, offer.Name)),
                Slot(HubSlot.SupplyPortal, Icons.Gift, BasementTexts.ClaimSupplies),
                Slot(HubSlot.Invasion, Icons.Skull, BasementTexts.Invasion),
                Slot(HubSlot.NewbieGoals, Icons.Aim, BasementTexts.NewbieGoals),
                Slot(HubSlot.DailyTasks, Icons.Tick, HubTexts.DailyTasks, NewFunctionType.LeftPanel_DailyMission),
                Slot(HubSlot.Quests, Icons.Map, HubTexts.Quests, NewFunctionType.LeftPanel_MainMission),
            ],
        };
        Add(
            new Row(10)
            {
                Children = [offers, new PageButton(Icons.Left, HomeBaseTexts.FoldButtons, () => offers.IsActive = !offers.IsActive)],
            }
        );
        pointerHint = Add(
            new Row(8, across: Align.Centre)
            {
                Children =
                [
                    new KeyCap { KeyName = "Alt" },
                    new Label(BasementTexts.FreePointer, Style.Small) { Outline = 1.5f, Wraps = false },
                ],
            }
        );

        PageButton Slot(HubSlot slot, Icon icon, int name, NewFunctionType feature = NewFunctionType.None)
        {
            var link = HubButtons.Find(slot);
            var button = new PageButton(icon, name, () => link?.Open()) { IsActive = false, Name = $"{slot}" };
            if (link?.TimeLeft is { } left)
                button.Add(
                    new LiveLabel(() => SaveDataManager.HasProfile ? Brief(left()) : "", 11)
                    {
                        Bottom = -9,
                        Wraps = false,
                        Outline = 1.5f,
                        Colour = Style.Price,
                    }
                );
            if (link?.Badge is { } count)
                button.Add(new Badge(() => MapManager.Scene == MapManager.Basement ? count() : 0));
            if (feature != NewFunctionType.None)
                locks.Register(feature, button);
            buttons.Add(
                (
                    button,
                    () =>
                        HubButtons.IsShown(slot)
                        && (feature == NewFunctionType.None || FeatureLocks.IsOpen(SaveDataManager.GetProfile(), feature))
                )
            );
            return button;
        }
    }

    /// <summary>The pages that neither the hub nor a keeper leads to; the pause menu lists them too, for gamepads.</summary>
    internal static (HubSlot Slot, Icon Icon, int Name)[] Offers =>
        [
            (HubSlot.FirstPack, Icons.Gem, ShopTexts.FirstPacks),
            (HubSlot.SpecialOffer, Icons.Ticket, BasementTexts.SpecialOffer),
            (HubSlot.Exchange, Icons.Swap, BasementTexts.Exchange),
        ];

    /// <summary>Shows the buttons that can be used now.</summary>
    public void Refresh()
    {
        foreach (var (button, isShown) in buttons)
            button.IsActive = MapManager.Scene == MapManager.Basement && isShown();
    }

    /// <summary>The button of a slot; null while it isn't shown.</summary>
    public Element? ButtonOf(HubSlot slot)
    {
        Refresh();
        return buttons.Select(static entry => entry.Button).FirstOrDefault(button => button.IsActive && button.Name == $"{slot}");
    }

    /// <inheritdoc/>
    protected override void ActiveChanged()
    {
        base.ActiveChanged();
        Animate();
    }

    /// <inheritdoc/>
    protected override bool Step()
    {
        var input = World.Current.Input;
        if (input.WasPressed(Key.LeftAlt) && InterfaceManager.instance is { IsInControl: true })
            input.IsPointerCaptured = !input.IsPointerCaptured;
        pointerHint.IsShown = input is { IsPointerCaptured: true, UsesPad: false };
        if (Clock.Ticks % TicksBetweenChecks == 0)
            Refresh();
        return true;
    }

    private static string Brief(TimeSpan left) =>
        left.TotalHours >= 25 ? $"{left.Days}{(Text)CommonTexts.DaysUnit}" : $"{(int)left.TotalHours}:{left.Minutes:00}";
}
