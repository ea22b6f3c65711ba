using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>
/// The developer page, toggled with F8: jump to any room or mission, win it, add money and items. It exists only when developer tools are
/// enabled.
/// </summary>
public sealed class DeveloperConsole : Behaviour
{
    private const Key ToggleKey = Key.F8;
    private const int FirstMission = 100101;

    private readonly NewTester tester = new();
    private readonly ForTestingAddItemManager items = new();
    private readonly Tool_BasementEditor editor = new();
    private readonly TextField room,
        mission,
        item;
    private readonly Label status;
    private readonly Backdrop page;
    private Action? resume;

    public DeveloperConsole() =>
        page = new Backdrop
        {
            Name = "Developer",
            Tier = Tier.Dialog,
            Order = 20,
            IsActive = false,
            Components = [tester, items, editor],
            Children =
            [
                new Panel
                {
                    Width = 560,
                    Padding = 28,
                    Layout = Layout.Column(12),
                    Shadow = 30,
                    Line = Style.Price.Fade(0.5f),
                    Children =
                    [
                        new Label("Developer") { TextSize = Style.Title, IsBold = true },
                        Line(mission = Number(FirstMission), "Start mission", Icons.Play, StartMission),
                        Line(room = Number(editor.floorRoomId), "Jump to room", Icons.Right, JumpTo),
                        Line(item = Number(0), "Add this item", Icons.Bag, () => RunAndReport(AddItem)),
                        Line(
                            Command("Win now", Icons.Trophy, () => CloseAnd(tester.OnClickWinNow)),
                            Command("Show victory", Icons.Star, () => CloseAnd(ShowVictory))
                        ),
                        Line(
                            Command("Coins and gems", Icons.Coin, () => RunAndReport(tester.OnClickAddGem)),
                            Command("Pass three floors", Icons.Tower, () => RunAndReport(editor.ShowSave))
                        ),
                        Line(
                            Command("Random weapon", Icons.Plus, () => RunAndReport(items.DropWeaponButton)),
                            Command("Random gear", Icons.Chest, () => RunAndReport(AddGear))
                        ),
                        Line(
                            Command("Drop a blueprint", Icons.Decrease, () => CloseAnd(items.DropBlueprintButton)),
                            Command("Remove all equipment", Icons.Cross, () => RunAndReport(Tool_BasementEditor.RemoveAllEquipment))
                        ),
                        status = new Label
                        {
                            Height = 22,
                            Colour = Style.Gain,
                            Wraps = false,
                        },
                    ],
                },
            ],
        };

    /// <inheritdoc/>
    protected override void OnCreate() => Owner.Add(page);

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (!World.Current.Input.WasPressed(ToggleKey))
            return;
        if (page.IsActive)
            Close();
        else if (SaveDataManager.HasProfile && !MapManager.onLoading)
            Open();
    }

    private void Open()
    {
        // If another page has already paused the game, that page resumes it.
        resume = InterfaceManager.instance is { IsInControl: true } hud ? hud.PauseForPage() : null;
        status.Text = "";
        page.IsActive = true;
        BackBtnScript.StaticAddExit(Close);
    }

    private void Close()
    {
        BackBtnScript.StaticRemoveExit(Close);
        page.IsActive = false;
        resume?.Invoke();
        resume = null;
    }

    /// <summary>Closes the page first, for commands whose result is seen in the game.</summary>
    private void CloseAnd(Action command)
    {
        Close();
        command();
    }

    /// <summary>Runs a command that changes the inventory, and shows the new totals.</summary>
    private void RunAndReport(Action command)
    {
        command();
        var profile = SaveDataManager.GetProfile();
        status.Text =
            $"{profile.userCoin:n0} coins, {profile.userGem:n0} gems, {InventoryDataManager.GetWarriorTotalItemNumber(StaticHelper.GetCurrentWarrior())} items in the bag";
        BattleManager.instance?.player?.RefreshWeaponAndEqiupmentAbilities(false);
        SaveDataManager.SaveUserProfile_Locally();
    }

    private void StartMission()
    {
        if (StaticMapMissionData.GetMissionById(Read(mission)) is { } wanted)
            CloseAnd(() => BattleManager.TryStartMission(wanted));
        else
            status.Text = "Mission not found";
    }

    private void JumpTo()
    {
        editor.floorRoomId = Read(room);
        if (Resources.Exists<Template>($"Scenes/{editor.floorRoomId}"))
            CloseAnd(editor.JumpTo);
        else
            status.Text = "Room not found";
    }

    private void AddItem()
    {
        items.itemId = Read(item);
        if (StaticWeaponData.instance.GetItemById(items.itemId) != null)
            items.DropEquipmentButton();
    }

    private void AddGear()
    {
        items.itemId = 0;
        items.DropEquipmentButton();
    }

    private static void ShowVictory()
    {
        if ((BattleManager.instance?.Mission ?? StaticMapMissionData.GetMissionById(FirstMission)) is { } won)
            QP_MainStoryVictory.ShowVictory(won, new() { missionId = won.missionId, status = "OK" });
        SaveDataManager.GetProfile().userQuestProgressMap.Clear();
    }

    private static int Read(TextField field) => CommonFunctions.ParseIntString2Value(field.Text);

    private static TextField Number(int initial) =>
        new()
        {
            Grow = 1,
            Text = $"{initial}",
            MaxLength = 7,
            Accepts = char.IsAsciiDigit,
        };

    private static TextButton Command(string name, Icon icon, Action run) => new(name, icon) { Grow = 1, Clicked = run };

    private static Row Line(TextField field, string name, Icon icon, Action run)
    {
        field.Entered = _ => run();
        return Line(field, Command(name, icon, run));
    }

    private static Row Line(params Element[] children) => new(12) { Children = [.. children] };
}
