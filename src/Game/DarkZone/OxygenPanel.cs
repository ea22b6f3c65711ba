using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>
/// The oxygen clock on the HUD. It turns yellow, then red, as the supply runs down. What a revive brings beyond a full supply has a bar of
/// its own.
/// </summary>
internal sealed class OxygenPanel : Panel
{
    private const float WarningBelow = 180,
        DangerBelow = 60;

    private static readonly Colour calm = Colour.Hex(0x0B1119, 0.78f),
        warningColor = Colour.Hex(0x3A2E06, 0.85f),
        dangerColor = Colour.Hex(0x4A0808, 0.88f);

    private readonly Heading clock = new(size: 30) { Wraps = false };
    private readonly Bar supply = new() { Height = 6 },
        reserve = new() { Height = 6, Colour = Style.Gain };
    private int shownSeconds = -1;

    public OxygenPanel(string place)
    {
        (Right, Top) = (Style.Margin, 108);
        Width = 220;
        Padding = new(14, 10);
        Layout = Layout.Column(5);
        IsSolid = false;
        BlocksTouches = false;
        Children =
        [
            new Row(8, across: Align.Centre)
            {
                Children =
                [
                    new Image(Icons.Clock, Style.TextColour, 20),
                    new Heading(DarkZoneTexts.Oxygen, Style.Body) { Grow = 1 },
                    clock,
                ],
            },
            supply,
            reserve,
            new Label(place, Style.Small) { Wraps = false },
            new Label(StoryTask, Style.Tiny) { Colour = Style.Price, IsActive = !StoryTask.IsEmpty },
        ];
    }

    /// <summary>What the story wants of the player out here; empty for nothing.</summary>
    private static Text StoryTask =>
        StoryLadder.TaskOf(SaveDataManager.GetProfile()) is { Won: var area } && DarkZoneArea.Of(area) != null
            ? GameLanguageManager.Format(DarkZoneTexts.StoryTask, ("<NUMBER>", area))
            : default(Text);

    /// <summary>Shows what is left of a run's supply.</summary>
    public void Show(DarkZoneRun run)
    {
        var seconds = (int)MathF.Ceiling(run.Oxygen);
        if (seconds == shownSeconds)
            return;
        var tanks = run.Oxygen / run.FullOxygen;
        (shownSeconds, clock.Text, supply.Fill) = (seconds, run.OxygenText, MathF.Min(1, tanks));
        (reserve.Fill, reserve.IsActive) = (MathF.Min(1, tanks - 1), tanks > 1);
        (clock.Colour, supply.Colour, Colour) =
            run.Oxygen <= DangerBelow ? (Style.Error, Style.Error, dangerColor)
            : run.Oxygen <= WarningBelow ? (Style.Price, Style.Price, warningColor)
            : (Style.TextColour, Style.Accent, calm);
        if (seconds is (int)DangerBelow or (> 0 and <= 10))
            SoundHandler.Play(seconds > 10 ? "MenuEffect/Warning" : "MenuEffect/RobotSignal");
    }
}
