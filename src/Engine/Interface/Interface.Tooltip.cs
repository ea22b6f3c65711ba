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

    /// <summary>Nothing is explained that appears under a resting pointer, such as a dialog's texts.</summary>
    private void UpdateTooltip()
    {
        // The last pointer is a finger while one is down, and the mouse otherwise.
        var target = World.Current.Input.UsesKeys ? Focused : pointers[^1].Over;
        while (target is { Tooltip.IsEmpty: true })
            target = target.Container;
        var hasMoved = World.Current.Input.UsesKeys || pointers[^1].Position != pointerBefore;
        pointerBefore = pointers[^1].Position;
        if (!ReferenceEquals(target, tooltipTarget) || (waitsForPointer && hasMoved))
            (tooltipTarget, tooltipAt, waitsForPointer) = (target, Clock.Now + TooltipDelay, !hasMoved);
        // Whoever presses a button knows it, and wants to read what the press has changed.
        if (target is Button { IsDown: true })
            tooltipAt = double.MaxValue;
        if (target == null || waitsForPointer || Clock.Now < tooltipAt || (World.Current.Input.UsesKeys && !CanReach(Focused!)))
        {
            tooltip?.IsActive = false;
            return;
        }
        tooltip = tooltip.Alive() ?? World.Current.Add(new TooltipView());
        (tooltip.IsActive, tooltip.Opacity) = (true, MathF.Min(1, (float)(Clock.Now - tooltipAt) / Style.QuickTime));
        tooltip.Show(target);
    }
}
