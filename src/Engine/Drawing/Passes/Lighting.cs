using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>Sets the shaders' lighting uniforms: key and ambient light, shadows, lamps, fog and exposure.</summary>
internal sealed class Lighting(GpuResources gpu)
{
    /// <summary>The least light on a body, as it appears on screen.</summary>
    private const float BodyLight = 0.7f;

    private readonly Vector4[] rows = new Vector4[LightList.MaxPerObject * 2];
    private float exposure;
    private Vector3 lampLightAhead;

    public LightList Lamps { get; } = new();

    /// <summary>Collects the lights and computes the exposure for a camera.</summary>
    public void Begin(in RenderView view)
    {
        var mood = view.Mood;
        Lamps.Gather(view.Stage, view.Camera, view.Eye, view.Now);
        lampLightAhead =
            (Lamps.At(view.Eye + view.Forward * 2) + Lamps.At(view.Eye + view.Forward * 5) + Lamps.At(view.Eye + view.Forward * 9)) / 3;
        var brightness = LightList.Luminance(
            (mood.Sky.ToLinear() + mood.Ground.ToLinear()) * (0.75f * mood.FillStrength)
                + mood.Key.ToLinear() * mood.KeyStrength
                + lampLightAhead * 0.6f
        );
        exposure = mood.Exposure * (view.Camera.Mood == null ? view.Camera.AutoExposure.Adapt(brightness, view.Now) : 1);
    }

    /// <summary>Sets the uniforms that are the same for all objects.</summary>
    public void Send(GpuProgram program, in RenderView view, ShadowPass? shadows = null)
    {
        var mood = view.Mood;
        program.Set("toClip", view.Frustum.ToClip);
        program.Set("eye", view.Eye);
        program.Set("keyFrom", Vector3.Normalize(mood.KeyFrom));
        program.Set("keyLight", mood.Key.ToLinear() * (2.4f * mood.KeyStrength));
        program.Set("skyLight", mood.Sky.ToLinear() * (1.5f * mood.FillStrength));
        program.Set("groundLight", mood.Ground.ToLinear() * (1.5f * mood.FillStrength));
        program.Set("air", new Vector4(FogLight(view), view.FogDensity));
        program.Set("exposure", exposure);
        program.Set("sights", [view.Camera.Sight.AsRow, view.Camera.OtherSight.AsRow]);
        program.SetTexture("grain", TextureSlots.Grain, gpu.Grain);
        if (shadows == null)
            return;
        program.SetTexture("shadowMap", TextureSlots.Shadow, shadows.Texture);
        program.Set("toShadow", shadows.ToMap);
        program.Set("shadows", new Vector3(shadows.Blur * (1 + mood.KeySoftness), mood.ShadowStrength, mood.KeySoftness));
        program.Set("shadowScale", shadows.Scale);
    }

    /// <summary>The colour behind everything; its alpha is 0 when the page behind should show.</summary>
    public Vector4 Background(in RenderView view)
    {
        var (light, alpha) = view.Camera.Background is { } colour ? (colour.ToLinear(), colour.A) : (FogLight(view), 1);
        // The lowest level has no pass for tone mapping.
        if (view.Level == 0 && Colour.ToneMap(light * exposure) is var seen)
            light = new(seen.R, seen.G, seen.B);
        return new(light, alpha);
    }

    /// <summary>Sets how much light a body at a point needs from the camera to be readable: none in a bright place.</summary>
    public void SendFill(GpuProgram program, Vector3 centre, in RenderView view)
    {
        var mood = view.Mood;
        var present =
            (mood.Sky.ToLinear() + mood.Ground.ToLinear()) * (0.75f * mood.FillStrength)
            + mood.Key.ToLinear() * (0.5f * mood.KeyStrength)
            + Lamps.At(centre) * 0.35f;
        program.Set("fill", view.IsPage ? 0 : MathF.Max(0, BodyLight / exposure - LightList.Luminance(present)));
    }

    /// <summary>Sets the strongest lamps for a box, or what makes its air glow.</summary>
    public void SendLamps(GpuProgram program, Vector3 centre, Vector3 halfSize, bool isForAir = false)
    {
        var count = Lamps.Pick(centre, halfSize, program.MaxLamps, rows, isForAir);
        program.Set("lampCount", count);
        // Without a graphics card, the shaders always add up all of them.
        rows.AsSpan(count * 2).Clear();
        program.Set("lamps", rows.AsSpan(0, program.MaxLamps * 2));
    }

    /// <summary>The light of the fog. Without the atmosphere pass, the lamps in front of the camera tint it.</summary>
    private Vector3 FogLight(in RenderView view) => view.Mood.Fog.ToLinear() + (view.Level < 2 ? lampLightAhead * 0.02f : Vector3.Zero);
}
