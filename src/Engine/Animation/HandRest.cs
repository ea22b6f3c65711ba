namespace GreyBastion.Engine;

/// <summary>A hand that lies on another part of its own body, whatever that body's build and clothes are.</summary>
/// <param name="Hand">The hand's joint.</param>
/// <param name="On">The joint of the part below it: one of the trunk, or of a limb.</param>
/// <param name="Turn">Degrees that its fingers are turned down, or towards the elbow, from where the forearm points.</param>
public readonly record struct HandRest(int Hand, int On, float Turn = 0);
