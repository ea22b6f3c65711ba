namespace GreyBastion.Engine;

/// <summary>The reverb of a room.</summary>
/// <param name="Seconds">The decay time.</param>
/// <param name="Amount">The wet amount, from 0 to 1.</param>
/// <param name="Damping">The damping of high frequencies, from 0 to 1.</param>
public readonly record struct ReverbSettings(float Seconds, float Amount, float Damping);
