using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <content>The element tree.</content>
public sealed partial class UIDeadHandler
{
    private readonly Label titleText = new Heading(size: 58) { Colour = Style.Error.Mix(Colour.White, 0.25f), Wraps = false };
    private readonly Label hintText = new Note(size: Style.Body)
    {
        Grow = 1,
        Height = 44,
        Align = Align.Centre,
    };
    private readonly Purse purse = new() { Right = Style.Margin, Top = 26 };

    private readonly TextButton adviceButton = new(default, Icons.Increase) { IsMain = true };
    private readonly OfferButton respawnButton = new(Icons.Soul, Style.Accent, HudTexts.Revive);
    private readonly OfferButton videoAds = new(Icons.Play, Style.Gain, HudTexts.ReviveWithAd);
    private readonly OfferButton retryEnergyButton = new(Icons.Retry, Style.Price, HudTexts.RestartMission);
    private readonly TextButton abandonButton = new(HudTexts.AbandonMission, Icons.Home);

    private UIDeadHandler(string? loss)
    {
        (OpenDelay, OpenSound, CloseSound) = (Delay, null, null);
        titleText.Text =
            loss != null ? loss
            : MapManager.IsDarkZoneScene && DarkZoneRun.current.Oxygen <= 0 ? DarkZoneTexts.OutOfOxygen
            : BattleTexts.YouDied;
        respawnButton.Clicked = DiamondToRespawnButton;
        videoAds.Clicked = OnClickReviveByVideoAds;
        retryEnergyButton.Clicked = RetryButton;
        abandonButton.Clicked = DeadBackToBasementButton;
        var previous = new IconButton(Icons.Left, PageTexts.Previous, () => OnClickHint(-1));
        var next = new IconButton(Icons.Right, HudTexts.Next, () => OnClickHint(1));
        Add(purse);
        // Nothing lies in the middle, where the pointer appears after a fight.
        Add(
            new Column(34, across: Align.Centre)
            {
                Area = new(0, 0, 1, 0.5f),
                Left = 0,
                Right = 0,
                Bottom = 30,
                Children = [titleText, new Row(14, across: Align.Centre) { Width = 640, Children = [previous, hintText, next] }],
            }
        );
        Add(
            new Column(28, across: Align.Centre)
            {
                Area = new(0, 0.5f, 1, 0.5f),
                Left = 0,
                Right = 0,
                Top = 30,
                Children = [new Row(18) { Children = [respawnButton, videoAds, retryEnergyButton] }, adviceButton, abandonButton],
            }
        );
    }

    /// <inheritdoc/>
    protected override void Draw(Painter painter) =>
        painter.Fill(new(0, 0, Size.X, Size.Y), Colour.Hex(0x1A060A, 0.78f), Colour.Hex(0x06080C, 0.96f));

    [PageSample(Mission = 100101)]
    private static void Sample() => OpenMenu();
}
