namespace GreyBastion.Engine;

/// <summary>A colour effect over a camera's whole picture.</summary>
/// <param name="Vignette">The colour towards the edges; its alpha is its strength.</param>
/// <param name="Desaturation">From 0 for full colour to 1 for grey.</param>
/// <param name="Flash">How much the picture is brightened.</param>
public readonly record struct ScreenEffect(Colour Vignette, float Desaturation = 0, float Flash = 0);
