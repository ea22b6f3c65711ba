namespace GreyBastion.Ui;

/// <summary>An endless animation of the element that it is attached to. It needs no tween, so it also runs while the battle is paused.</summary>
public sealed class LoopEffect : Behaviour
{
    private readonly Action<Element, float> apply;
    private readonly float seconds;
    private readonly bool isPingPong;
    private double startedAt;

    private LoopEffect(float seconds, bool isPingPong, Action<Element, float> apply) =>
        (this.seconds, this.isPingPong, this.apply) = (seconds, isPingPong, apply);

    /// <summary>Seconds before it starts.</summary>
    public float Delay { get; set; }

    /// <summary>Grows and shrinks.</summary>
    public static LoopEffect Pulse(float scale = 1.1f, float seconds = 1) =>
        new(seconds, true, (element, t) => element.Scale = 1 + (scale - 1) * t);

    /// <summary>Moves to an offset, right and up, and back.</summary>
    public static LoopEffect Bob(float x = 0, float y = -9, float seconds = 0.7f) =>
        new(seconds, true, (element, t) => element.Offset = new(x * t, y * t));

    /// <summary>Turns once in so many seconds.</summary>
    public static LoopEffect Spin(float seconds = 0.7f) => new(seconds, false, static (element, t) => element.Angle = 360 * t);

    /// <summary>Grows while it fades out, and starts again.</summary>
    public static LoopEffect Ripple(float scale = 1.1f, float seconds = 0.8f) =>
        new(seconds, false, (element, t) => (element.Scale, element.Opacity) = (1 + (scale - 1) * t, 1 - t));

    /// <inheritdoc/>
    protected override void OnEnable() => startedAt = Clock.Now;

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        var laps = Math.Max(0, Clock.Now - startedAt - Delay) / seconds;
        apply((Element)Owner, isPingPong ? Ease.InOutQuad((float)(1 - Math.Abs(laps % 2 - 1))) : (float)(laps % 1));
    }

    /// <inheritdoc/>
    protected override void OnDisable() => apply((Element)Owner, 0);
}
