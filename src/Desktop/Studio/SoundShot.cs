using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>Records a sound, a piece of music or the bot's fight in a mission to a WAV file, and prints how loud it is.</summary>
internal static class SoundShot
{
    private const int SamplesPerTick = SoundClip.Rate / Clock.Rate;

    /// <summary>Records one subject: a name below "Sound/", or a mission id.</summary>
    public static void Draw(string[] subject, string file, Options options)
    {
        var seconds = options.Float("seconds", 60);
        var samples = Declare.ParseInt(subject[0]) is { } mission
            ? RecordMission(mission, seconds)
            : RecordClip(subject[0], seconds, options.Float("fight", 1));
        WaveFile.Write(file, samples);
        var step = (int)(seconds / 6) * SoundClip.Rate * 2;
        var parts = string.Join(' ', samples.Chunk(Math.Max(step, 2)).Select(static part => $"{Loudness.Of(part):0}"));
        Console.WriteLine(
            FormattableString.Invariant($"{subject[0]}: {Loudness.Of(samples):0.0} LUFS ({parts}), peak {samples.Max(MathF.Abs):0.00}")
        );
    }

    private static float[] RecordClip(string name, float seconds, float fight)
    {
        if (Resources.Load<SoundClip>("Sound/" + name) is not { } clip)
            throw new ArgumentException($"No sound is named '{name}'.");
        _ = clip.Samples;
        var player = new SoundSource
        {
            Clip = clip,
            PlaysOnEnable = true,
            IsMusic = clip.Channels > 1,
            IsLooping = clip.Channels > 1,
            Intensity = fight,
        };
        using var host = new HeadlessHost(() => World.Current.Add(new SceneObject { Components = [player] }));
        return Record(host, Math.Min(seconds, clip.Length));
    }

    private static float[] RecordMission(int mission, float seconds)
    {
        Sounds.Preload();
        using var host = new HeadlessHost(() => GameLauncher.Start(mission, ProgressedProfile.ReadyFor(mission)));
        host.World.Add(new SceneObject("Bot") { SurvivesScenes = true, Components = [new Bot()] });
        host.RunUntil(static () => BattleManager.instance?.player != null && !MapManager.onLoading, 60);
        return Record(host, seconds);
    }

    private static float[] Record(HeadlessHost host, float seconds)
    {
        var heard = new float[(int)(seconds * SoundClip.Rate) * 2];
        for (var at = 0; at + SamplesPerTick * 2 <= heard.Length; at += SamplesPerTick * 2)
        {
            if (Camera.Main is { } eye)
                host.World.Mixer.Listener = eye.Owner;
            host.World.Tick();
            // Without a device nothing is synthesised ahead.
            if (SoundHandler.backgourdMusic?.Clip is { IsReady: false } track)
                _ = track.Samples;
            host.World.Mixer.Mix(heard.AsSpan(at, SamplesPerTick * 2));
        }
        return heard;
    }
}
