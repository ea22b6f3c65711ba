using System.Text.Json.Nodes;
using GreyBastion.Desktop;

namespace GreyBastion.Tests;

/// <summary>Opens things by a tap, taps on without choosing anything, goes back, and collects what was spent or lost.</summary>
internal sealed class PressOnWalker(Func<UserProfile> makeProfile, string device) : IDisposable
{
    private const int Presses = 6,
        MostPresses = 14;
    private const float Pause = 0.9f;

    private readonly List<string> problems = [];
    private Session? session;
    private int mission;

    public IReadOnlyList<string> Problems => problems;

    /// <summary>Whether the taps have led to a mission or another place.</summary>
    private bool HasLeft => session!.Screen.World.IsQuitting || MapManager.onLoading || !SaveDataManager.HasProfile;

    /// <summary>The topmost page above the game or the main menu.</summary>
    private static Page? Opened => PageStack.Top is ScenePage ? null : PageStack.Top;

    public void Dispose() => session?.Dispose();

    /// <summary>Presses on through a page that a button has opened.</summary>
    public void Try(PageSample sample)
    {
        Start(sample.Mission);
        new Door(sample.Open).Open();
        session!.Run(0.6f);
        for (var press = 0; press < 3 && PageStack.Top is Door; press++)
            Press();
        PressOn(sample.Name);
    }

    /// <summary>Presses on at a keeper or object of the basement.</summary>
    public void Try(BasementSpot spot)
    {
        Start(0);
        Session.Player.Owner.Position = BasementStage.StandPoint(spot);
        session!.Run(1);
        PressOn($"{spot}");
    }

    /// <summary>Presses on from each button of the main menu.</summary>
    public void TryHub()
    {
        for (var index = 0; ; index++)
        {
            Start(MapManager.Hub);
            var buttons = NewMainUI.instance!.VisibleElements().OfType<Button>();
            var button = buttons.Where(static button => button is { IsFocusable: true, IsInteractable: true }).ElementAtOrDefault(index);
            if (button == null)
                return;
            session!.Screen.World.Interface.Focus(button);
            session.Run(0.5f);
            Press();
            if (HasLeft)
                End();
            else
                PressOn(button.Name);
        }
    }

    private static JsonNode ProfileNow()
    {
        var profile = MyJsonConverter.ClassToJson(Session.Profile)!;
        profile[nameof(UserProfile.lastEnergyRechargeTime)] = null;
        return profile;
    }

    private static string Place()
    {
        var focus = World.Current.Interface.Focused;
        var words = focus?.VisibleElements().OfType<Label>().FirstOrDefault(static label => label.Shown != "")?.Shown;
        return $" > {PageStack.Top?.Name ?? "-"} [{words ?? focus?.GetType().Name}]";
    }

    private static int SpentPoints => SaveDataManager.HasProfile ? StaticHelper.GetCurrentWarrior().allocatedLevelPoint : 0;

    private static float Power => SaveDataManager.HasProfile ? FormulaUtils.CalCurrentCharacterTotalPower() : float.MaxValue;

    private void PressOn(string name)
    {
        var (before, points, power) = (ProfileNow(), SpentPoints, Power);
        var way = Place();
        for (int press = 0, onPages = 0; press < MostPresses && onPages < Presses && !HasLeft; press++)
        {
            // A page takes no press at the end of a fight, until the player has paused.
            var isReady = Opened is { IsInteractable: true };
            Press();
            way += Place();
            onPages += isReady ? 1 : 0;
            // Nothing has opened, or everything is closed again.
            if (Opened == null && Conversation.current == null)
                break;
        }
        // The way back agrees to spend them.
        var hasSpentPoints = SpentPoints > points;
        var hasLeft = HasLeft;
        if (!hasLeft)
            GoBack();
        var losses = SaveDataManager.HasProfile ? ProfileLosses.Between(before, ProfileNow()).ToList() : ["the saved game"];
        if (hasSpentPoints)
            losses.Add("attribute points");
        // Rounding, or what lasts only for a while.
        if (Power < 0.99f * power)
            losses.Add($"power, {power:0} → {Power:0}");
        problems.AddRange(losses.Select(loss => $"Pressing {device} at {name} takes {loss}:{way}"));
        if (hasLeft || $"{before}" != $"{ProfileNow()}" || Opened != null || InterfaceManager.instance is { IsInControl: false })
            End();
    }

    private void Press()
    {
        if (device == "A")
            session!.Screen.Tap(Gamepad.Lower);
        else
            session!.Screen.Tap(device == "E" ? Key.E : Key.Enter);
        session.Run(Pause);
    }

    /// <summary>Closes everything, agreeing to leave.</summary>
    private void GoBack()
    {
        for (var presses = 0; presses < 10 && (Opened != null || Conversation.current != null) && !HasLeft; presses++)
        {
            var top = PageStack.Top;
            session!.Screen.Tap(Key.Escape);
            session.Run(0.5f);
            if (top is { IsOpen: true } && PageStack.Top is PromptDialog question && question != top)
                question.VisibleElements().OfType<Button>().FirstOrDefault(static button => button.IsMain)?.Click();
        }
        session!.Run(0.5f);
    }

    /// <summary>Starts a game, unless the last one is as it was.</summary>
    private void Start(int missionId)
    {
        if (session != null && mission == missionId)
            return;
        End();
        session = new(missionId: mission = missionId, profile: makeProfile());
        // Nothing but worse gear is left in the bag.
        QP_WarriorHelper.EquipBest(StaticHelper.GetCurrentWarrior());
        if (missionId == MapManager.Hub)
            session.CloseOffers();
        else
            session.Until(static () => InterfaceManager.instance!.IsInControl);
    }

    private void End()
    {
        session?.Dispose();
        session = null;
    }

    /// <summary>Opens a page as a keeper's menu does: by a press, with nothing below it.</summary>
    private sealed class Door : DialogPage
    {
        public Door(Action open) =>
            Buttons = [
                new TextButton("Open")
                {
                    IsMain = true,
                    Clicked = () =>
                    {
                        Close();
                        open();
                    },
                },
            ];
    }
}
