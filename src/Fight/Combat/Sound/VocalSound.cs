namespace GreyBastion.Fight;

/// <summary>A vocal sound of a fighter.</summary>
/// <param name="Sounds">The variants to pick from.</param>
/// <param name="Volume">From 0 to 1.</param>
/// <param name="Probability">The probability that it plays.</param>
internal readonly record struct VocalSound(SoundSet Sounds, float Volume, float Probability = 1);
