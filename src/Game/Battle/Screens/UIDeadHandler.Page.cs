/*
 * Builds the element tree of the defeat screen and keeps the elements that change later in fields.
 * OpenMenu creates the screen through the template path on Make, whose constructor attaches this
 * behaviour to the root. The tree starts without title, hint, balances or prices; Begin and
 * ShowOptions fill them in right after creation. Clicks lead straight to the handlers in the other
 * half of the class.
 */
using GreyBastion.Art;

namespace GreyBastion.Game;

/// <content>The element tree.</content>
public sealed partial class UIDeadHandler
{
    /// <summary>
    /// Root of the screen. Begin fades it in and blocks its input until the delay is over;
    /// CloseMenuByBackToBasement fades it out and destroys it.
    /// </summary>
    private readonly Element canvasGroup;
    /// <summary>
    /// Begin sets titleText and OnClickHint sets hintText. ShowBalances writes the other two;
    /// despite its name, retryEnergyGroup is a single label with current and maximum energy, such
    /// as "12/60".
    /// </summary>
    private readonly Label titleText,
        hintText,
        currentGemText,
        retryEnergyGroup;
    /// <summary>
    /// ShowOptions decides which of these are visible. OpenMenu raises the count first, so after a
    /// reset the first death gives 1 and shows gems and ad, the second shows the ad without gems,
    /// and from the third on both are gone. The retry button depends on the mission type, not on
    /// the count.
    /// </summary>
    private readonly OfferButton respawnButton,
        videoAds,
        retryEnergyButton;

    /// <summary>
    /// Reads no profile or battle data, so the result isn't ready to show until Begin has run. The
    /// fields are assigned inside the nested initialisers; moving an element out of the tree must
    /// keep its assignment.
    /// </summary>
    private UIDeadHandler()
    {
        canvasGroup = new Backdrop
        {
            Name = "singleton : UIDeadHandler",
            Tier = Tier.Page,
            Colour = Colour.Clear,
            Components = [this],
            Children =
            [
                new Panel
                {
                    // The backdrop itself is clear, so this panel does the darkening, from 78%
                    // opacity in the upper colour to 96% in the lower one.
                    Colour = Colour.Hex(0x1A060A, 0.78f),
                    LowerColour = Colour.Hex(0x06080C, 0.96f),
                    Corner = 0,
                    Line = Colour.Clear,
                },
                new Row(26, across: Align.Centre)
                {
                    Right = Style.Margin,
                    Top = 26,
                    Children =
                    [
                        new Row(7, across: Align.Centre)
                        {
                            Children =
                            [
                                new Image(Icons.Energy, Style.Price, 20),
                                retryEnergyGroup = new Label
                                {
                                    TextSize = 18,
                                    IsBold = true,
                                    Wraps = false,
                                },
                            ],
                        },
                        new Row(7, across: Align.Centre)
                        {
                            Children =
                            [
                                new Image(Icons.Gem, Style.Accent, 20),
                                currentGemText = new Label
                                {
                                    TextSize = 18,
                                    IsBold = true,
                                    Wraps = false,
                                },
                            ],
                        },
                    ],
                },
                new Column(34, across: Align.Centre)
                {
                    Children =
                    [
                        titleText = new Label
                        {
                            TextSize = 58,
                            IsBold = true,
                            Colour = Style.Error.Mix(Colour.White, 0.25f),
                            Align = Align.Centre,
                            Wraps = false,
                        },
                        new Row(14, across: Align.Centre)
                        {
                            Width = 640,
                            Children =
                            [
                                HintButton(Icons.Left, -1),
                                hintText = new Label
                                {
                                    Grow = 1,
                                    Height = 44,
                                    Colour = Style.Dim,
                                    Align = Align.Centre,
                                },
                                HintButton(Icons.Right, 1),
                            ],
                        },
                        new Row(18)
                        {
                            Children =
                            [
                                respawnButton = new OfferButton(Icons.Soul, Style.Accent, HudTexts.Revive, Icons.Gem)
                                {
                                    Clicked = DiamondToRespawnButton,
                                },
                                videoAds = new OfferButton(Icons.Clock, Style.Gain, HudTexts.ReviveWithAd)
                                {
                                    Note = HudTexts.Free,
                                    Clicked = OnClickReviveByVideoAds,
                                },
                                retryEnergyButton = new OfferButton(Icons.Retry, Style.Price, HudTexts.RestartMission, Icons.Energy)
                                {
                                    Clicked = RetryButton,
                                },
                            ],
                        },
                        new TextButton(HudTexts.AbandonMission, Icons.Home) { Clicked = DeadBackToBasementButton },
                    ],
                },
            ],
        };

        // Makes an arrow that moves the hint by step. OnClickHint adds TipCount before the modulo,
        // so going back from the first hint wraps to the last: with 10 tips, (0 - 1 + 10) % 10 is
        // 9. A step below -TipCount could still give a negative index.
        Button HintButton(Icon icon, int step) =>
            new()
            {
                Width = 36,
                Height = 36,
                Clicked = () => OnClickHint(step),
                Children = [new Image(icon, Style.Dim, 20)],
            };
    }

    /// <summary>
    /// The path must match the one OpenMenu passes to SceneObject.Create. Every call builds a new
    /// screen; OpenMenu avoids a second one by checking instance first.
    /// </summary>
    [Template("Prefabs/UIShare/UIDeadHandler")]
    public static SceneObject Make() => new UIDeadHandler().canvasGroup;
}
