/*
 * Turns the length of the latest frame into a rate and writes it to a label, or "Pause" while the
 * battle is paused. OnStart adds the label and starts Measure, an endless routine that sets the
 * text and calls Show on each pass.
 */
namespace GreyBastion.Game;

/// <summary>Shows the frame rate at the upper right.</summary>
public sealed class Fps : Behaviour
{
    private const float FromRight = 135,
        FromTop = 50,
        Width = 100,
        Height = 25;

    private readonly Label display = new() { Wraps = false };

    public int fontSize { get; init; } = 15;

    public Colour textColor { get; init; } = Colour.White;

    /// <summary>The displayed text.</summary>
    public string label { get; private set; } = "";

    /// <summary>The last measured frames per second.</summary>
    public float count { get; private set; }

    /// <inheritdoc/>
    protected override void OnStart()
    {
        Owner.Add(
            new Group
            {
                Name = "Fps",
                Tier = Tier.Cover,
                BlocksTouches = false,
                Children = [display],
            }
        );
        StartRoutine(Measure());
    }

    private IEnumerator<Wait> Measure()
    {
        while (true)
        {
            if (BattleManager.instance?.isPauseBattle == true)
                label = "Pause";
            else
            {
                yield return Wait.Seconds(0.1f);
                // The rate comes from one frame and is no average: 0.02 seconds give 50. During a
                // pause count keeps its last value.
                count = 1 / World.Current.Stage.FrameSeconds;
                label = $"FPS :{MathF.Round(count, MidpointRounding.ToEven):0}";
            }
            Show();
            // Together with the wait above, the text changes about every 0.6 seconds in play. The
            // pause branch has no wait of its own, so without this one it would loop forever
            // within a frame.
            yield return Wait.Seconds(0.5f);
        }
    }

    /// <summary>The position is in screen pixels, independent of the interface scale.</summary>
    private void Show()
    {
        // Dividing by the scale turns pixels into interface units: at scale 2 a width of 100
        // becomes 50. The scale is read on each call, so a change shows at the next pass.
        var pixel = 1 / World.Current.Interface.Scale;
        (display.Right, display.Top) = ((FromRight - Width) * pixel, FromTop * pixel);
        (display.Width, display.Height) = (Width * pixel, Height * pixel);
        (display.TextSize, display.Colour, display.Text) = (fontSize * pixel, textColor, label);
    }
}
