using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>
/// A page for developers that F8 opens and closes: any room, any mission, its end, money and things. It exists only where
/// somebody asked for the tools; whoever just plays never meets it.
/// </summary>
public sealed class DeveloperConsole : Behaviour
{
    private const Key Opener = Key.F8;
    private const int FirstMission = 100101;

    private readonly NewTester tester = new();
    private readonly ForTestingAddItemManager things = new();
    private readonly Tool_BasementEditor editor = new();
    private readonly TextField room, mission, item;
    private readonly Label answer;
    private readonly Shade page;
    private Action? resume;

    public DeveloperConsole() => page = new Shade
    {
        Name = "Developer",
        Tier = Tier.Dialog,
        Order = 20,
        IsActive = false,
        Components = [tester, things, editor],
        Children =
        [
            new Panel
            {
                Width = 560, Padding = 28, Layout = Layout.Column(12), Shadow = 30, Line = Style.Price.Fade(0.5f),
                Children =
                [
                    new Label("Developer") { TextSize = Style.Title, IsBold = true },
                    Line(mission = Number(FirstMission), "Start mission", Icons.Play, StartMission),
                    Line(room = Number(editor.floorRoomId), "Jump to room", Icons.Right, JumpTo),
                    Line(item = Number(0), "Add this item", Icons.Bag, () => Answer(AddItem)),
                    Line(Command("Win now", Icons.Trophy, () => CloseAnd(tester.OnClickWinNow)), Command("Show victory", Icons.Star, () => CloseAnd(ShowVictory))),
                    Line(Command("Coins and gems", Icons.Coin, () => Answer(tester.OnClickAddGem)), Command("Pass three floors", Icons.Tower, () => Answer(editor.ShowSave))),
                    Line(Command("Random weapon", Icons.Plus, () => Answer(things.DropWeaponButton)), Command("Random gear", Icons.Chest, () => Answer(AddGear))),
                    Line(Command("Drop a blueprint", Icons.Fall, () => CloseAnd(things.DropBlueprintButton)), Command("Remove all equipment", Icons.Cross, () => Answer(Tool_BasementEditor.RemoveAllEquipment))),
                    answer = new Label { Height = 22, Colour = Style.Gain, Wraps = false },
                ],
            },
        ],
    };

    /// <inheritdoc/>
    protected override void OnCreate() => Owner.Add(page);

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (!World.Current.Input.WasPressed(Opener))
            return;
        if (page.IsActive)
            Close();
        else if (SaveDataManager.HasProfile && !MapManager.onLoading)
            Open();
    }

    private void Open()
    {
        // Where another page has the game in its hands already, that one gives it back.
        resume = InterfaceManager.instance is { IsInControl: true } hud ? hud.Hold() : null;
        answer.Text = "";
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

    /// <summary>For what happens in the game, and is there to be seen.</summary>
    private void CloseAnd(Action command)
    {
        Close();
        command();
    }

    /// <summary>For what only changes the player's things.</summary>
    private void Answer(Action command)
    {
        command();
        var profile = SaveDataManager.GetProfile();
        answer.Text = $"{profile.userCoin:n0} coins, {profile.userGem:n0} gems, {InventoryDataManager.GetWarriorTotalItemNumber(StaticHelper.GetCurrentWarrior())} things in the bag";
        BattleManager.instance?.player?.RefreshWeaponAndEqiupmentAbilities(false);
        SaveDataManager.SaveUserProfile_Locally();
    }

    private void StartMission()
    {
        if (StaticMapMissionData.GetMissionById(Read(mission)) is { } wanted)
            CloseAnd(() => BattleManager.TryStartMission(wanted));
        else
            answer.Text = "There is no such mission";
    }

    private void JumpTo()
    {
        editor.floorRoomId = Read(room);
        if (Resources.Exists<Template>($"Scenes/{editor.floorRoomId}"))
            CloseAnd(editor.JumpTo);
        else
            answer.Text = "There is no such room";
    }

    private void AddItem()
    {
        things.itemId = Read(item);
        if (StaticWeaponData.instance.GetItemById(things.itemId) != null)
            things.DropEquipmentButton();
    }

    private void AddGear()
    {
        things.itemId = 0;
        things.DropEquipmentButton();
    }

    private static void ShowVictory()
    {
        if ((BattleManager.instance?.Mission ?? StaticMapMissionData.GetMissionById(FirstMission)) is { } won)
            QP_MainStoryVictory.ShowVictory(won, new() { missionId = won.missionId, status = "OK" });
        SaveDataManager.GetProfile().userQuestProgressMap.Clear();
    }

    private static int Read(TextField field) => CommonFunctions.ParseIntString2Value(field.Text);

    private static TextField Number(int first) => new() { Grow = 1, Text = $"{first}", Most = 7, Accepts = char.IsAsciiDigit };

    private static TextButton Command(string name, Icon icon, Action run) => new(name, icon) { Grow = 1, Clicked = run };

    private static Row Line(TextField field, string name, Icon icon, Action run)
    {
        field.Entered = _ => run();
        return Line(field, Command(name, icon, run));
    }

    private static Row Line(params Element[] both) => new(12) { Children = [.. both] };
}
