namespace GreyBastion.Engine;

/// <summary>A hand that lies on another part of its own body, whatever that body's build and clothes are.</summary>
/// <param name="Hand">The hand's joint.</param>
/// <param name="On">The joint of the part below it: one of the trunk, or of a limb; null for a hand that hangs free, clear of all clothes.</param>
/// <param name="Spot">Where it lies on the hips; null for what is below the hand in the clip.</param>
public readonly record struct HandRest(int Hand, int? On = null, HipSpot? Spot = null);
