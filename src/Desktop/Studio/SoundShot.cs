/*
 * Turns sounds or stretches of play into one stereo WAV file, printed measurements and a
 * spectrogram. Draw sends each subject to RecordClip or RecordGame; both set up a headless world
 * and hand it to Record, which advances it tick by tick and mixes each tick's sound into a buffer.
 * Describe measures each recording alone, before Draw joins them with pauses. Samples are
 * interleaved left and right, which is why lengths are doubled throughout.
 */
using System.Globalization;

namespace GreyBastion.Desktop;

/// <summary>Records sounds, music, the bot's fight in a mission or a moment at home to a WAV file, measures them and draws their spectrogram beside it.</summary>
internal static class SoundShot
{
    /// <summary>
    /// SamplesPerTick counts one channel only. A window is a tenth of a second, and LongPiece is in
    /// seconds.
    /// </summary>
    private const int SamplesPerTick = SoundClip.Rate / Clock.Rate,
        TicksPerWindow = Clock.Rate / 10,
        LongPiece = 20;
    private const string Home = "home";
    private const float Pause = 0.15f;

    /// <summary>Records subjects one after the other: names below "Sound/", mission ids, or the basement.</summary>
    public static void Draw(string[] subjects, string file, Options options)
    {
        var seconds = options.Float("seconds", 60);
        var all = new List<float>();
        foreach (var subject in subjects)
        {
            // A subject that reads as a number is taken for a mission, so a clip with such a name
            // can't be reached.
            var samples =
                subject == Home ? RecordGame(0, seconds, options.Text("script", ""))
                : Declare.ParseInt(subject) is { } mission ? RecordGame(mission, seconds, options.Text("script", ""))
                : RecordClip(subject, seconds, options.Float("fight", 1));
            Describe(subject, samples);
            all.AddRange(samples);
            all.AddRange(new float[(int)(Pause * SoundClip.Rate) * 2]);
        }
        float[] heard = [.. all];
        WaveFile.Write(file, heard);
        new Spectrogram(heard).Save(Path.ChangeExtension(file, "png"));
    }

    private static void Describe(string subject, float[] samples)
    {
        // Parts are about a sixth of the recording. Dividing by 12 and then doubling keeps the
        // length even, so a part never splits a left and right pair.
        var parts = Loudness.OfParts(samples, Math.Max(2, samples.Length / 12 * 2));
        if (samples.Length > LongPiece * SoundClip.Rate * 2)
        {
            // Drops a twentieth of the sorted bars at either end, so one odd bar doesn't set the
            // range: a minute has 30 bars and loses one each side. Below 20 bars nothing is
            // dropped.
            var bars = Loudness.OfParts(samples, 2 * SoundClip.Rate * 2).Order().ToArray();
            Print($"  its bars of 2 s range from {bars[bars.Length / 20]:0.0} to {bars[^(bars.Length / 20 + 1)]:0.0} LUFS");
        }
        Print(
            $"{subject}: {samples.Length / 2f / SoundClip.Rate:0.0} s, {Loudness.Of(samples):0.0} LUFS ({Join(parts)}), true peak {Loudness.TruePeak(samples):0.00}, octaves from 31 Hz {Join(new Spectrogram(samples).Octaves())}"
        );
    }

    private static float[] RecordClip(string name, float seconds, float fight)
    {
        if (Resources.Load<SoundClip>("Sound/" + name) is not { } clip)
            throw new ArgumentException($"No sound is named '{name}'.");
        // Read before Samples is first touched here. The values in the text are evaluated from
        // left to right, so the time includes any work done to produce the samples.
        var before = Environment.CpuUsage.TotalTime;
        Print(
            $"{name}: {clip.Samples.Length * sizeof(short) / 1e6:0.0} MB, made in {(Environment.CpuUsage.TotalTime - before).TotalSeconds:0.0} s of processor time"
        );
        if (clip.Channels > 1)
            Print($"  jumps by {SeamOf(clip):0.00} of its steepest move where it loops");
        // More than one channel marks a clip as looping music; a mono clip is played once as an
        // effect.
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

    /// <summary>The step from the last sample to the first one, against the largest between any two.</summary>
    private static double SeamOf(SoundClip clip)
    {
        // Starts at 1 so that a silent clip doesn't divide by zero. Neighbours of one channel lie
        // clip.Channels apart; in stereo, samples[0] is held against samples[^2] and samples[1]
        // against samples[^1]. A result above 1 means the loop jumps further than the clip ever
        // does inside.
        var (samples, steepest) = (clip.Samples, 1);
        for (var i = clip.Channels; i < samples.Length; i++)
            steepest = Math.Max(steepest, Math.Abs(samples[i] - samples[i - clip.Channels]));
        return Enumerable.Range(0, clip.Channels).Max(channel => Math.Abs(samples[channel] - samples[^(clip.Channels - channel)]))
            / (double)steepest;
    }

    /// <summary>Records the bot's fight in a mission, or what the script does in the basement, which is mission 0.</summary>
    private static float[] RecordGame(int mission, float seconds, string script)
    {
        using var host = new HeadlessHost(() =>
        {
            World.Current.Mixer.WaitsForClips = true;
            GameLauncher.Start(mission, mission > 0 ? ProgressedProfile.ReadyFor(mission) : null);
        });
        host.RunUntil(() => mission > 0 ? BattleBase.instance is { onMission: true } : MapManager.IsAtHome && !MapManager.onLoading, 60);
        // A number waits that many ticks, anything else is a command. The script ends before
        // recording starts, so only what goes on sounding after it is heard.
        foreach (var step in script.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            if (Declare.ParseInt(step) is { } ticks)
                host.Run((float)ticks / Clock.Rate);
            else
                PlayScript.Do(host.World, step);
        if (mission > 0)
            host.World.Add(new SceneObject("Bot") { SurvivesScenes = true, Components = [new Bot()] });
        var (effects, music, isFight, tracks) = (new List<float>(), new List<float>(), new List<bool>(), new List<string>());
        // Hooked up only now, so that both lists begin with the recording and line up with
        // isFight, which gets one entry per tick.
        host.World.Mixer.Tap = (loud, quiet) =>
        {
            effects.AddRange(loud);
            music.AddRange(quiet);
        };
        var heard = Record(
            host,
            seconds,
            () =>
            {
                isFight.Add(mission == 0 || SoundHandler.backgroundMusic is { IsPlaying: true, Intensity: > 0 });
                // Adds a track only when it differs from the last one: A, A, B, A is printed as A,
                // then B, then A.
                if (SoundHandler.backgroundMusic?.Clip?.Name is { } track && (tracks.Count == 0 || tracks[^1] != track))
                    tracks.Add(track);
            }
        );
        Print($"music: {string.Join(", then ", tracks)}");
        Compare([.. effects], [.. music], isFight);
        return heard;
    }

    /// <summary>Prints how far effects and voices stand out from the music.</summary>
    private static void Compare(float[] effects, float[] music, List<bool> isFight)
    {
        const int Window = TicksPerWindow * SamplesPerTick * 2;
        var (loud, quiet) = (Loudness.OfParts(effects, Window), Loudness.OfParts(music, Window));
        // Window i begins at tick i * TicksPerWindow, and the flag of that tick decides for the
        // whole window.
        var fight = Enumerable.Range(0, loud.Length).Where(i => isFight[i * TicksPerWindow]).ToArray();
        if (fight.Length == 0)
            return;
        // Sorted, so that the element at nine tenths bounds the loudest tenth: of 50 windows, the
        // one at index 45.
        var above = fight.Select(i => loud[i] - quiet[i]).Order().ToArray();
        Print(
            $"{fight.Length / 10f:0} s of fight or talk: effects louder than music {100f * above.Count(static by => by > 0) / above.Length:0} % of the time, 6 dB louder {100f * above.Count(static by => by > 6) / above.Length:0} %; the loudest tenth by {above[above.Length * 9 / 10]:0} dB or more; effects {Mean(loud):0.0} LUFS, music {Mean(quiet):0.0}"
        );

        // Decibels can't be averaged directly, so they become powers first: -10 and -20 give 0.1
        // and 0.01, whose mean 0.055 is -12.6.
        double Mean(double[] levels) => 10 * Math.Log10(fight.Average(i => Math.Pow(10, levels[i] / 10)));
    }

    private static float[] Record(HeadlessHost host, float seconds, Action? onTick = null)
    {
        // A remainder shorter than a tick stays silent at the end.
        var heard = new float[(int)(seconds * SoundClip.Rate) * 2];
        for (var at = 0; at + SamplesPerTick * 2 <= heard.Length; at += SamplesPerTick * 2)
        {
            // Looked up each tick, because the main camera can change; while there is none, the
            // last listener stays.
            if (Camera.Main is { } eye)
                host.World.Mixer.Listener = eye.Owner;
            host.World.Tick();
            host.World.Mixer.Mix(heard.AsSpan(at, SamplesPerTick * 2));
            onTick?.Invoke();
        }
        return heard;
    }

    private static string Join(double[] levels) =>
        string.Join(' ', levels.Select(static level => level.ToString("0", CultureInfo.InvariantCulture)));

    /// <summary>
    /// Taking a FormattableString delays the formatting, so numbers get a decimal point whatever
    /// the system's language.
    /// </summary>
    private static void Print(FormattableString text) => Console.WriteLine(FormattableString.Invariant(text));
}
