using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>
/// Sends a mixer's output to the audio device. A device that is missing or lost is looked for again every few seconds. All that happens on a
/// thread of its own, as a sound server that is gone can keep a call waiting for ever.
/// </summary>
public sealed unsafe class SoundDevice : IDisposable
{
    /// <summary>The gain that Raylib's pan law applies to each side of a centred stream.</summary>
    private const float CentrePanGain = 0.6875f;

    private static readonly TimeSpan pause = TimeSpan.FromSeconds(3),
        patience = TimeSpan.FromSeconds(1);

    private static Mixer? playing;
    private static int fills;

    private readonly Mixer mixer;
    private readonly Thread keeper;
    private readonly ManualResetEventSlim isClosing = new();
    private AudioStream stream;

    /// <summary>Starts to play as soon as there is a device.</summary>
    public SoundDevice(Mixer mixer)
    {
        this.mixer = mixer;
        keeper = new(Keep) { IsBackground = true, Name = "Sound device" };
        keeper.Start();
    }

    /// <inheritdoc/>
    public void Dispose()
    {
        playing = null;
        isClosing.Set();
        if (!keeper.Join(patience))
            Debug.Log("The audio device doesn't answer; it is left to the system.");
    }

    private void Keep()
    {
        var tried = LinuxDevices();
        Open();
        if (!mixer.HasDevice)
            Debug.Log("No audio device found; sound is off until there is one.");
        for (var last = -1; !isClosing.Wait(pause); last = fills)
            if (!mixer.HasDevice)
            {
                // On Linux each vain try fills the terminal with messages of the system's libraries.
                if (!OperatingSystem.IsLinux() || tried != (tried = LinuxDevices()))
                    Open();
            }
            else if (fills == last)
            {
                Debug.Log("The audio device was lost.");
                Close();
            }
        if (mixer.HasDevice)
            Close();
    }

    /// <summary>Changes when a sound card is plugged in or a sound server starts.</summary>
    private static string LinuxDevices()
    {
        var server = Path.Combine(Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") ?? "/run", "pulse", "native");
        var cards = Directory.Exists("/dev/snd") ? Directory.GetFiles("/dev/snd") : [];
        return string.Join(' ', cards.Order().Append($"{File.GetLastWriteTimeUtc(server):O}"));
    }

    private void Open()
    {
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady())
            return;
        Raylib.SetAudioStreamBufferSizeDefault(512);
        stream = Raylib.LoadAudioStream(SoundClip.Rate, 32, 2);
        Raylib.SetAudioStreamCallback(stream, &Fill);
        Raylib.SetAudioStreamVolume(stream, 1 / CentrePanGain);
        playing = mixer;
        Raylib.PlayAudioStream(stream);
        mixer.HasDevice = true;
    }

    private void Close()
    {
        mixer.HasDevice = false;
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(void* buffer, uint frames)
    {
        fills++;
        var output = new Span<float>(buffer, (int)frames * 2);
        if (playing is { } mixer)
            mixer.Mix(output);
        else
            output.Clear();
    }
}
