using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>Tells programs about the light: the room's mood, its shadows, its lamps, its air, and how used the eye is to all that.</summary>
internal sealed class Lighting(GpuKit kit)
{
    private readonly Vector4[] rows = new Vector4[Lights.Most * 2];
    private float exposure;
    private Vector3 lampsBefore;

    public Lights Lamps { get; } = new();

    /// <summary>Takes in what shines for a camera.</summary>
    public void Begin(in View view)
    {
        var mood = view.Mood;
        Lamps.Gather(view.Stage, view.Eye, view.Camera.Far, view.Camera.Layers, view.Now);
        lampsBefore = (Lamps.At(view.Eye + view.Ahead * 2) + Lamps.At(view.Eye + view.Ahead * 5) + Lamps.At(view.Eye + view.Ahead * 9)) / 3;
        var brightness = Lights.Brightness((mood.Sky.ToLight() + mood.Ground.ToLight()) * (0.75f * mood.FillStrength) + mood.Key.ToLight() * mood.KeyStrength + lampsBefore * 0.6f);
        exposure = mood.Exposure * (view.Camera.Mood == null ? view.Camera.Pupil.Open(brightness, view.Now) : 1);
    }

    /// <summary>Sends all that is the same for everything in the picture.</summary>
    public void Send(GpuProgram program, in View view, ShadowPass? shadows = null)
    {
        var mood = view.Mood;
        program.Set("toClip", view.Frustum.ToClip);
        program.Set("eye", view.Eye);
        program.Set("keyFrom", Vector3.Normalize(mood.KeyFrom));
        program.Set("keyLight", mood.Key.ToLight() * (2.4f * mood.KeyStrength));
        program.Set("skyLight", mood.Sky.ToLight() * (1.5f * mood.FillStrength));
        program.Set("groundLight", mood.Ground.ToLight() * (1.5f * mood.FillStrength));
        // Where the air isn't drawn by itself, it takes on the colour of the lamps before the eye.
        var air = mood.Fog.ToLight() + (view.Level < 2 ? lampsBefore * 0.02f : Vector3.Zero);
        program.Set("air", new Vector4(air, view.AirThickness));
        program.Set("exposure", exposure);
        program.SetTexture("grain", Slots.Grain, kit.Grain);
        if (shadows == null)
            return;
        program.SetTexture("shadowMap", Slots.Shadow, shadows.Texture);
        program.Set("toShadow", shadows.ToMap);
        program.Set("shadowStep", shadows.Step);
    }

    /// <summary>Sends the lamps that do most for a box.</summary>
    public void SendLamps(GpuProgram program, Vector3 middle, Vector3 reach, int most)
    {
        var count = Lamps.Pick(middle, reach, most, rows);
        program.Set("lampCount", count);
        program.Set("lamps", rows.AsSpan(0, count * 2));
    }
}
