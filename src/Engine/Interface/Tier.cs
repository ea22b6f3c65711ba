namespace GreyBastion.Engine;

/// <summary>The layers of the interface, from bottom to top.</summary>
public enum Tier
{
    Hud,
    Page,
    Box,
    Loot,
    Dialog,
    Toast,
    Tutorial,
    Cover,
}
