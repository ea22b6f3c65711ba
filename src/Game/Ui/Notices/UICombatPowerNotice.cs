/*
 * Shows one panel that slides in, counts from the old power to the new, and slides out.
 * OnUpdatePower is the entry: it stops what is still moving, fills the labels, and starts the
 * tweens for load bar and slides. All these tweens belong to mainGroup, so that one cancel reaches
 * them together. The panel is reused, and a new call during a showing restarts it.
 */
namespace GreyBastion.Game;

/// <summary>A small panel with the total power, its change and the player's load class. It slides away by itself.</summary>
public sealed class UICombatPowerNotice : NoticeLayer
{
    private const float FadeTime = 0.3f;
    private const float ShowTime = 1.5f;
    private const float Travel = 40;

    /// <summary>
    /// Holds the one panel; instance fills it on first use and adds the panel to the world.
    /// </summary>
    private static readonly Singleton<UICombatPowerNotice> singleton = new();

    private readonly Panel mainGroup;
    private readonly CountingLabel totalPower;
    private readonly Label deltaLabel;
    private readonly Label weightText;
    private readonly Bar weightBar;

    private UICombatPowerNotice() =>
        Children = [
            mainGroup = new Panel
            {
                Bottom = 90,
                Padding = new(22, 14),
                Layout = Layout.Column(8),
                Shadow = 16,
                IsActive = false,
                Children =
                [
                    new Row(10, across: Align.Centre)
                    {
                        Children =
                        [
                            new Label(NoticeTexts.Power) { Colour = Style.Dim, Wraps = false },
                            totalPower = new CountingLabel
                            {
                                TextSize = Style.Title,
                                IsBold = true,
                                Wraps = false,
                            },
                            deltaLabel = new Label
                            {
                                TextSize = Style.Heading,
                                IsBold = true,
                                Wraps = false,
                            },
                        ],
                    },
                    weightBar = new Bar { Width = 265 },
                    weightText = new Label { TextSize = Style.Small, Colour = Style.Dim },
                ],
            },
        ];

    /// <summary>The running game's panel, created on first use.</summary>
    public static UICombatPowerNotice instance => singleton.Value ??= World.Current.Add(new UICombatPowerNotice());

    /// <summary>Shows a change of power, and the load: the gear's weight as a fraction of the carry limit.</summary>
    public void OnUpdatePower(double newPower, double oldPower, double delta, float load)
    {
        // Without this, the slide-out of an earlier call would still run and hide the panel in the
        // middle of the new showing.
        Tween.Cancel(mainGroup);
        mainGroup.IsActive = true;
        // Sets the starting number first, so that the count runs from the old power and not from
        // what the label showed last. The change beside it is the caller's delta, not worked out
        // from the two totals; zero reads "+0".
        totalPower.Value = oldPower;
        totalPower.CountTo(newPower);
        (deltaLabel.Text, deltaLabel.Colour) = ($"{delta:+#,0;-#,0}", delta < 0 ? Style.Error : Style.Gain);
        ShowLoad(load);
        // Puts the panel at its starting place at once, so it can't appear where the last showing
        // left it.
        Slide(-1);
        Tween.Value(mainGroup, -1, 0, FadeTime, Slide);
        // The delay counts from now and includes the slide-in: the panel is in place from 0.3 to
        // 1.5 seconds and is switched off at 1.8.
        Tween.Value(mainGroup, 0, 1, FadeTime, Slide).After(ShowTime).Then(() => mainGroup.IsActive = false);
    }

    /// <summary>
    /// The bounds belong to the lighter class: exactly 0.3 is still light and exactly 0.7 still
    /// normal. Anything above, also beyond 1, is heavy.
    /// </summary>
    private void ShowLoad(float load)
    {
        (weightText.Text, weightBar.Colour) = load switch
        {
            <= 0.3f => (CommonTexts.LightLoad, Style.Gain),
            <= 0.7f => (CommonTexts.NormalLoad, Style.Price),
            _ => (CommonTexts.HeavyLoad, Style.Error),
        };
        // Starts from the present fill, so the bar moves on from the load shown last.
        Tween.Value(mainGroup, weightBar.Fill, load, 0.4f, fill => weightBar.Fill = fill);
    }

    /// <summary>
    /// Position runs from -1 (offset -40, invisible) through 0 (in place, opaque) to 1 (offset 40,
    /// invisible). At 0.5 the offset is 20 and the opacity 0.5.
    /// </summary>
    private void Slide(float position) => (mainGroup.Offset, mainGroup.Opacity) = (new(0, position * Travel), 1 - MathF.Abs(position));
}
