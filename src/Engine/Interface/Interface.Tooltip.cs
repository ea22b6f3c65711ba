namespace GreyBastion.Engine;

public sealed partial class Interface
{
    private const float TooltipDelay = 0.25f;

    private TooltipView? tooltip;
    private Element? tooltipTarget;
    private double tooltipAt;

    private void UpdateTooltip()
    {
        // The last pointer is a finger while one is down, and the mouse otherwise.
        var target = World.Current.Input.UsesKeys ? Focused : pointers[^1].Over;
        while (target is { Tooltip.IsEmpty: true })
            target = target.Container;
        if (!ReferenceEquals(target, tooltipTarget))
            (tooltipTarget, tooltipAt) = (target, Clock.Now + TooltipDelay);
        // Whoever presses a button knows it, and wants to read what the press has changed.
        if (target is Button { IsDown: true })
            tooltipAt = double.MaxValue;
        if (target == null || Clock.Now < tooltipAt || (World.Current.Input.UsesKeys && !CanReach(Focused!)))
        {
            tooltip?.IsActive = false;
            return;
        }
        tooltip = tooltip.Alive() ?? World.Current.Add(new TooltipView());
        (tooltip.IsActive, tooltip.Opacity) = (true, MathF.Min(1, (float)(Clock.Now - tooltipAt) / Style.QuickTime));
        tooltip.Show(target);
    }
}
