using System.Numerics;

namespace GreyBastion.Engine;

public sealed partial class Interface
{
    private const float TooltipDelay = 0.25f;

    private TooltipView? tooltip;
    private Element? tooltipTarget;
    private double tooltipAt;
    private Vector2 pointerBefore;
    private bool waitsForPointer;
    private (Element Page, int Meaning)? known;

    /// <summary>Says how to press a button that takes something. The flag tells whether it was pressed once and waits for the second press.</summary>
    public Func<Button, bool, Text>? HoldHint { get; set; }

    /// <summary>Says once more how to press the button with the focus.</summary>
    private void RepeatHint()
    {
        PlaySound?.Invoke(firstPress == null ? Style.ErrorSound : Style.SelectSound);
        (known, tooltipAt) = (null, Clock.Now);
    }

    /// <summary>What a player with keys or gamepad has to know about the button with the focus. Who has just held it needs no hint.</summary>
    private Text HintFor(Element? target) =>
        World.Current.Input.UsesKeys
        && target is Button { MustHold: true, ShowsFocus: true, Tapped: null } button
        && known != (button.Root, button.Meaning)
        && HoldHint != null
            ? HoldHint(button, WaitsForSecond(button))
            : default;

    /// <summary>Nothing is explained that appears under a resting pointer, such as a dialog's texts.</summary>
    private void UpdateTooltip()
    {
        // The last pointer is a finger while one is down, and the mouse otherwise.
        var target = World.Current.Input.UsesKeys ? SeenFocus : pointers[^1].Over;
        var hint = HintFor(target);
        while (hint.IsEmpty && target is { Tooltip.IsEmpty: true })
            target = target.Container;
        var hasMoved = World.Current.Input.UsesKeys || pointers[^1].Position != pointerBefore;
        pointerBefore = pointers[^1].Position;
        if (!ReferenceEquals(target, tooltipTarget) || (waitsForPointer && hasMoved))
            (tooltipTarget, tooltipAt, waitsForPointer) = (target, Clock.Now + TooltipDelay, !hasMoved);
        // Whoever presses a button knows it, and wants to read what the press has changed.
        if (hint.IsEmpty && target is Button { IsDown: true })
            tooltipAt = double.MaxValue;
        if (target == null || waitsForPointer || Clock.Now < tooltipAt || World.Current.Input.UsesKeys && !CanReach(target))
        {
            tooltip?.IsActive = false;
            return;
        }
        tooltip = tooltip.Alive() ?? World.Current.Add(new TooltipView());
        (tooltip.IsActive, tooltip.Opacity) = (true, MathF.Min(1, (float)(Clock.Now - tooltipAt) / Style.QuickTime));
        tooltip.Show(target, hint);
    }
}
