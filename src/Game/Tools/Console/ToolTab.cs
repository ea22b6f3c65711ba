namespace GreyBastion.Game;

/// <summary>A tab of the developer console: lines of fields and commands.</summary>
internal abstract class ToolTab(DeveloperConsole console) : Column(8)
{
    protected DeveloperConsole Console => console;

    protected static int Read(TextField field) =>
        int.TryParse(field.Text, out var number) ? number : throw new FormatException($"'{field.Text}' is not a whole number.");

    protected static TextField Number(int initial) =>
        new()
        {
            Width = 120,
            Text = $"{initial}",
            MaxLength = 9,
            Accepts = char.IsAsciiDigit,
        };

    protected static Label Caption(string text) =>
        new(text)
        {
            Width = 110,
            Colour = Style.Dim,
            Wraps = false,
        };

    protected static Row Line(params Element[] children) => new(10, across: Align.Centre) { Children = [.. children] };

    protected TextButton Command(string name, Action run) =>
        new(name)
        {
            Grow = 1,
            Height = 42,
            Clicked = () => console.Run(run),
        };

    /// <summary>A command whose result is seen in the game.</summary>
    protected TextButton InGame(string name, Action run) => Command(name, () => console.CloseAnd(run));

    /// <summary>A command that changes the profile, which is then saved and summed up.</summary>
    protected TextButton Change(string name, Action run) =>
        Command(
            name,
            () =>
            {
                run();
                ShowProfile();
            }
        );

    protected void ShowProfile()
    {
        var (profile, warrior) = (SaveDataManager.GetProfile(), StaticHelper.GetCurrentWarrior());
        console.Report(
            $"Level {warrior.warriorLv}, {profile.userSoul:n0} points, {profile.userCoin:n0} coins, {profile.userGem:n0} gems, {InventoryDataManager.GetWarriorTotalItemNumber(warrior)} of {warrior.warriorMaxItemSlot} bag slots"
        );
        BattleManager.instance?.player?.Stats.InitPlayerWeaponAndEquipment();
        SaveDataManager.SaveUserProfile_Locally();
    }
}
