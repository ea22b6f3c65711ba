namespace GreyBastion.Tests;

/// <summary>Checks the mixer's output with sine tones.</summary>
public sealed class MixerTests : IDisposable
{
    private const float Pitch = 500;

    private readonly World world = new();

    public MixerTests() => (world.Mixer.Listener, world.Mixer.Reverb) = (world.Add(new SceneObject("ears")), default);

    [Fact]
    public void The_limiter_caps_loud_mixes_without_distortion()
    {
        world.Add(
            new SceneObject
            {
                Components = [.. Enumerable.Range(0, 8).Select(_ => new SoundSource { Clip = Tone(1), PlaysOnEnable = true })],
            }
        );
        world.Tick();
        var (left, _) = Listen(0.5f);

        Assert.InRange(left.Max(MathF.Abs), 0.7f, 0.85f);
        // Each sample of a clean tone follows from its neighbours.
        var turn = 2 * MathF.Cos(MathF.Tau * Pitch / SoundClip.Rate);
        Assert.InRange(Enumerable.Range(2000, 10_000).Max(i => MathF.Abs(left[i - 1] + left[i + 1] - turn * left[i])), 0, 0.0005f);
    }

    [Fact]
    public void A_short_sound_is_heard_whole_although_a_slow_frame_runs_past_its_end()
    {
        world.Add(new SceneObject { Components = [new SoundSource { Clip = Tone(0.06f), PlaysOnEnable = true }] });
        for (var i = 0; i < 6; i++)
            world.Tick();

        Assert.InRange(Array.FindLastIndex(Listen(0.2f).Left, static sample => sample > 0.2f) / (float)SoundClip.Rate, 0.055f, 0.065f);
    }

    [Theory]
    [InlineData(0, 10, 1, 1)]
    [InlineData(-7.5f, 20, 0.5f, 0.4f)]
    [InlineData(7.5f, 20, 0.4f, 0.5f)]
    [InlineData(0, 35, 0, 0)]
    public void Panning_follows_the_camera_and_attenuation_the_player(float x, float z, float left, float right)
    {
        world.Mixer.Centre = world.Add(new SceneObject("player") { LocalPosition = new(0, 0, 10) });
        world.Add(
            new SceneObject
            {
                LocalPosition = new(x, 0, z),
                Components =
                [
                    new SoundSource
                    {
                        Clip = Tone(1),
                        Range = 25,
                        PlaysOnEnable = true,
                    },
                ],
            }
        );
        world.Tick();
        var heard = Listen(0.1f);

        const float Nearest = 0.28f;
        Assert.Equal(left, heard.Left.Max() / Nearest, 0.04f);
        Assert.Equal(right, heard.Right.Max() / Nearest, 0.04f);
    }

    private static SoundClip Tone(float seconds)
    {
        var clip = new SoundClip(
            "tone",
            () =>
                [
                    .. Enumerable
                        .Range(0, (int)(seconds * SoundClip.Rate))
                        .Select(static i => (short)(16_384 * Math.Sin(Math.Tau * Pitch * i / SoundClip.Rate))),
                ]
        );
        _ = clip.Samples;
        return clip;
    }

    private (float[] Left, float[] Right) Listen(float seconds)
    {
        var both = new float[2 * (int)(seconds * SoundClip.Rate)];
        world.Mixer.Mix(both);
        return ([.. both.Where(static (_, i) => i % 2 == 0)], [.. both.Where(static (_, i) => i % 2 == 1)]);
    }

    public void Dispose() => world.Dispose();
}
