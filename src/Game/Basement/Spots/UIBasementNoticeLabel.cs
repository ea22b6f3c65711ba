using System.Runtime.CompilerServices;

namespace GreyBastion.Game;

/// <summary>The label over a person or object: a bobbing mark while something waits there, a countdown, or a short remark.</summary>
/// <param name="spot">What the mark and the countdown tell about; null for only remarks.</param>
public sealed class UIBasementNoticeLabel(BasementSpot? spot) : Behaviour
{
    private const int TicksBetweenChecks = 60;
    private const float RemarkTime = 3;

    private static readonly WorldLocal<StrongBox<double>> lastRemarkEnds = new(static () => new());

    private readonly FloatingText label = new() { KeepsSize = true };
    private double remarksUntil;
    private float shown;
    private bool isMarked;
    private string countdown = "";

    /// <summary>Whether somebody's line can be read, which no headline should cover.</summary>
    public static bool IsRemarking => Clock.Now < lastRemarkEnds.Value.Value;

    /// <summary>Shows a line for a few seconds.</summary>
    public void Remark(Text line)
    {
        label.Text = line;
        label.Size = Style.Hud;
        label.Colour = Style.TextColour;
        label.OffsetUp = 0;
        label.HasPlate = true;
        remarksUntil = lastRemarkEnds.Value.Value = Clock.Now + ReadingTime.Of(line, RemarkTime);
    }

    /// <inheritdoc/>
    protected override void OnCreate() => Owner.Attach(label);

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        var isFree = InterfaceManager.instance is { IsInControl: true, uiMainCanvas.IsShown: true };
        shown = Math.Clamp(shown + Clock.Delta / (isFree ? Style.QuickTime : -Style.QuickTime), 0, 1);
        label.Colour = label.Colour with { A = shown };
        if (!isFree || Clock.Now < remarksUntil)
            return;
        if (spot is { } place && (Clock.Ticks + (int)place) % TicksBetweenChecks == 0)
            Check(place);
        (label.Text, label.Size, label.Colour) = (isMarked ? "!" : countdown, isMarked ? 34 : Style.Hud, Style.Price with { A = shown });
        label.HasPlate = false;
        label.OffsetUp = isMarked ? 4 * Clock.Wave(4) : 0;
    }

    private void Check(BasementSpot place)
    {
        var links = SpotLink.At(place);
        var seconds = links.Select(static link => link.SecondsLeft?.Invoke()).Where(static left => left > 0).Min();
        isMarked = links.Any(static link => link.Interrupts || link.Badge?.Invoke() > 0);
        countdown = seconds is { } left ? CommonUtil.ConvertSecToTimeString(left) : "";
    }
}
