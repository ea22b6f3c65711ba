namespace GreyBastion.Engine;

/// <summary>Receives each block of a mixer before effects and music are added up, as interleaved stereo samples.</summary>
public delegate void MixerTap(ReadOnlySpan<float> effects, ReadOnlySpan<float> music);
