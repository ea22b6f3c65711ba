using static GreyBastion.Art.AnimationEvent;

namespace GreyBastion.Art;

/// <summary>Finds the events between which an attack hits.</summary>
public static class HitWindow
{
    /// <summary>Whether the attack hits from this event on.</summary>
    public static bool OpensHitWindow(this ClipEvent clipEvent) =>
        clipEvent.Key is EnableWeaponDetection or EnableRightWeaponDetection or EnableLeftWeaponDetection or EnableRightLegDetector or EnableOnePunchDetector;

    /// <summary>Whether the attack hits until this event.</summary>
    public static bool ClosesHitWindow(this ClipEvent clipEvent) => clipEvent.Key is DisableWeaponDetection or DisableLegDetector or DisableOnePunchDetector;
}
