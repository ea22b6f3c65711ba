using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>One camera shake.</summary>
internal readonly record struct CameraShake(double Start, float Strength, float Roughness, float FadeIn, float FadeOut)
{
    public bool IsOver(double now) => now - Start > FadeIn + FadeOut;

    public Vector3 At(double now)
    {
        var time = (float)(now - Start);
        var power = time < FadeIn ? time / FadeIn : 1 - (time - FadeIn) / MathF.Max(0.01f, FadeOut);
        return power <= 0
            ? Vector3.Zero
            : new Vector3(Noise.Smooth(time * Roughness, 1), Noise.Smooth(time * Roughness, 2), Noise.Smooth(time * Roughness, 3))
                * (Strength * power * power);
    }
}
