/*
 * Builds the console tab of shortcuts for trying the game: starting and winning missions, jumping
 * to rooms, and adding items, money, rage and experience. Most buttons hand over to helper objects
 * or to the developers' requests, and the private methods cover those that need a check first.
 * Commands whose effect is seen in the game go through CloseAnd, which closes the page before they
 * run. When the mission, room, item or player is missing, a line is reported instead.
 */
namespace GreyBastion.Game;

/// <summary>Jumps to rooms and missions, wins them, and adds money and items.</summary>
internal sealed class CheatsTab : ToolTab
{
    private const int ExtraBagSlots = 80,
        Rage = 10,
        Experience = 100;

    /// <summary>
    /// Both helpers take their input through a field and not as an argument, so itemId or
    /// floorRoomId must be set before their methods are called.
    /// </summary>
    private readonly ForTestingAddItemManager items = new();
    private readonly Tool_BasementEditor editor = new();
    /// <summary>
    /// Assigned in the middle of the constructor's list of children, where each field is also
    /// placed in its row. The commands read them only when pressed, by which time they are set.
    /// </summary>
    private readonly TextField room,
        mission,
        item;

    public CheatsTab(DeveloperConsole console)
        : base(console)
    {
        var tester = new NewTester();
        Components = [tester, items, editor];
        Children =
        [
            Line(
                Caption("Mission"),
                mission = Number(MissionIds.First),
                Command("Start mission", StartMission),
                InGame("Win now", tester.OnClickWinNow),
                Command("Show victory", () => console.TryOut(ShowVictory))
            ),
            Line(
                Caption("Room"),
                room = Number(editor.floorRoomId),
                Command("Jump to room", JumpTo),
                Command("Find the floor's spawners", () => Tool_BasementEditor.SearchMission(Read(room), console.Report))
            ),
            Line(
                Caption("Item"),
                item = Number(11001),
                Change("Add this item", AddItem),
                Command("Ask the server for it", () => DeveloperRequests.SendRealAddRequest(item.Text, ShowProfile))
            ),
            Line(
                Change("Coins and gems", tester.OnClickAddGem),
                Command("PvP points", () => DeveloperRequests.SendAddPvpPoints(ShowProfile)),
                Change("Fake profile's totals", FakeUserProfile.Apply)
            ),
            Line(
                Change("Random weapon", items.DropWeaponButton),
                Change("Random gear", AddGear),
                InGame("Drop a blueprint", items.DropBlueprintButton)
            ),
            Line(Change("Pass three floors", editor.ShowSave), Change("Remove all equipment", Tool_BasementEditor.RemoveAllEquipment)),
            Line(
                Change(
                    $"{ExtraBagSlots} more bag slots",
                    static () => StaticHelper.GetCurrentWarrior().warriorMaxItemSlot += ExtraBagSlots
                ),
                Change("Reset the first-shop offer", CorvinUIScript.ForgetFirstShop),
                Change("Reset the special offer", CorvinUIScript.ForgetSpecialShop)
            ),
            Line(
                Command($"+{Rage} rage", PlayerAddSpButton),
                Command($"+{Experience} XP in this mission", AddExpButton),
                Command("-1 energy", TakeEnergy)
            ),
        ];
    }

    private void StartMission()
    {
        if (StaticMapMissionData.GetMissionById(Read(mission)) is { } wanted)
            Console.CloseAnd(() => BattleManager.TryStartMission(wanted));
        else
            Console.Report("Mission not found");
    }

    /// <summary>
    /// The editor gets the number first because its JumpTo takes no argument. A room exists if it
    /// has a scene template: 101 is looked up as "Scenes/101". When there is none the page stays
    /// open, but the editor keeps the number.
    /// </summary>
    private void JumpTo()
    {
        editor.floorRoomId = Read(room);
        if (Resources.Exists<Template>($"Scenes/{editor.floorRoomId}"))
            Console.CloseAnd(editor.JumpTo);
        else
            Console.Report("Room not found");
    }

    /// <summary>
    /// Looks the id up before dropping anything, so an unknown one is only reported.
    /// </summary>
    private void AddItem()
    {
        items.itemId = Read(item);
        if (StaticWeaponData.instance.GetItemById(items.itemId) != null)
            items.DropEquipmentButton();
        else
            Console.Report("Item not found");
    }

    private void AddGear()
    {
        // Clears the id that AddItem may have left, since the same drop method serves both buttons
        // and would otherwise still see that item.
        items.itemId = 0;
        items.DropEquipmentButton();
    }

    private void PlayerAddSpButton()
    {
        if (BattleManager.instance?.player is { } player)
            Console.CloseAnd(() => player.AddPlayerSPButton(Rage));
        else
            Console.Report("This needs a room with the player in it");
    }

    /// <summary>
    /// Needs a running mission but, unlike the rage button, not a player in it.
    /// </summary>
    private void AddExpButton()
    {
        if (BattleBase.instance is { } running)
            Console.CloseAnd(() => running.AddRewardExp(Experience));
        else
            Console.Report("No mission is running");
    }

    private void TakeEnergy()
    {
        var profile = SaveDataManager.GetProfile();
        // Runs before the subtraction, so the unit is taken from the energy this leaves in the
        // profile and not from an older figure.
        EnergyManager.RestoreProfileEnergy(profile);
        // Energy stops at 0, so pressing again on an empty profile changes nothing.
        profile.playerEnergy = Math.Max(0, profile.playerEnergy - 1);
        SaveDataManager.SaveUserProfile_Locally();
        Console.Report($"{profile.playerEnergy} of {profile.getPlayerEnergyMax()} energy");
    }

    /// <summary>
    /// Runs only through TryOut, which has by then put a copy of the profile in place. The quest
    /// progress cleared below is therefore the copy's; called directly, this would clear the
    /// player's own.
    /// </summary>
    private static void ShowVictory()
    {
        // Prefers the mission being played and falls back on the first one, so the page can also
        // be shown from outside a battle. The result is made up, with no coins and no loot.
        if ((BattleManager.instance?.Mission ?? StaticMapMissionData.GetMissionById(MissionIds.First)) is { } won)
            QP_MainStoryVictory.ShowVictory(won, new(Coins: 0, Loot: []));
        SaveDataManager.GetProfile().userQuestProgressMap.Clear();
    }
}
