using System.Text.Json.Nodes;
using GreyBastion.Desktop;

namespace GreyBastion.Tests;

public sealed class HubPressTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Pressing_on_from_any_button_of_the_main_menu_spends_nothing(bool isRich)
    {
        var problems = new List<string>();
        for (var index = 0; PressOnFrom(index, isRich, problems); index++) { }
        Assert.True(problems.Count == 0, string.Join('\n', problems));
    }

    /// <summary>Presses a gamepad's A on and on, without choosing anything but the first button. False when there is no such button.</summary>
    private static bool PressOnFrom(int index, bool isRich, List<string> problems)
    {
        using var session = new Session(
            missionId: MapManager.Hub,
            profile: isRich ? SampleProfiles.Rich() : ProgressedProfile.ReadyFor(100403)
        );
        session.CloseOffers();
        var button = NewMainUI
            .instance!.VisibleElements()
            .OfType<Button>()
            .Where(static button => button is { IsFocusable: true, IsInteractable: true })
            .ElementAtOrDefault(index);
        if (button == null)
            return false;
        session.Screen.World.Interface.Focus(button);
        var (before, way) = (Now(), button.Name);
        for (var press = 0; press < 14 && !MapManager.onLoading && BattleBase.instance == null; press++)
        {
            session.Screen.Tap(Gamepad.Lower);
            session.Run(0.9f);
            way += $" > {PageStack.Top?.Name}";
        }
        problems.AddRange(ProfileLosses.Between(before, Now()).Select(what => $"{what} after {way}"));
        return true;
    }

    private static JsonNode Now() => MyJsonConverter.ClassToJson(Session.Profile)!;
}
