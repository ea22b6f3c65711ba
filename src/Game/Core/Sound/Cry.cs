namespace GreyBastion.Game;

/// <summary>Something that is cried out.</summary>
/// <param name="Sounds">What can be heard.</param>
/// <param name="Volume">From 0 to 1.</param>
/// <param name="Odds">How likely it is at all.</param>
internal readonly record struct Cry(SoundSet Sounds, float Volume, float Odds = 1);
