namespace GreyBastion.Game;

/// <summary>Shows how many frames are drawn in a second, at the upper right.</summary>
public sealed class Fps : Behaviour
{
    private const float FromRight = 135, FromTop = 50, Wide = 100, High = 25;

    private readonly Label shown = new() { Wraps = false };

    public int fontSize { get; init; } = 15;

    public Colour textColor { get; init; } = Colour.White;

    /// <summary>What it says.</summary>
    public string label { get; private set; } = "";

    /// <summary>Frames in a second, as last measured.</summary>
    public float count { get; private set; }

    /// <inheritdoc/>
    protected override void OnStart()
    {
        Owner.Add(new Group { Name = "Fps", Tier = Tier.Cover, BlocksTouches = false, Children = [shown] });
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
                count = 1 / World.Current.Stage.FrameSeconds;
                label = $"FPS :{MathF.Round(count, MidpointRounding.ToEven):0}";
            }
            Show();
            yield return Wait.Seconds(0.5f);
        }
    }

    /// <summary>Its place is given in pixels of the screen, whatever the size of pages.</summary>
    private void Show()
    {
        var pixel = 1 / World.Current.Interface.Scale;
        (shown.Right, shown.Top, shown.Width, shown.Height) = ((FromRight - Wide) * pixel, FromTop * pixel, Wide * pixel, High * pixel);
        (shown.TextSize, shown.Colour, shown.Text) = (fontSize * pixel, textColor, label);
    }
}
