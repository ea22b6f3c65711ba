using System.Globalization;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>
/// Sends a mixer's output to the audio device. A device that is missing or lost is looked for again every few seconds. All that happens on a
/// thread of its own, as a sound server that is gone can keep a call waiting for ever.
/// </summary>
public sealed unsafe partial class SoundDevice : IDisposable
{
    /// <summary>The gain that Raylib's pan law applies to each side of a centred stream.</summary>
    private const float CentrePanGain = 0.6875f;

    /// <summary>Linux keeps no more than 15 letters.</summary>
    private const string ThreadName = "Sound device";

    private const int WakeInterval = 200;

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
        keeper = new(Keep) { IsBackground = true, Name = ThreadName };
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
                // Often it is only the way there that broke.
                tried = "";
            }
        if (mixer.HasDevice)
            Close();
    }

    /// <summary>
    /// Changes when a sound card is plugged in or a sound server starts, and every minute while there is one; empty while there is none.
    /// </summary>
    private static string LinuxDevices()
    {
        var server = Path.Combine(Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") ?? "/run", "pulse", "native");
        IEnumerable<string> found = Directory.Exists("/dev/snd")
            ? Directory.GetFiles("/dev/snd", "*", new EnumerationOptions()).Order()
            : [];
        if (File.Exists(server))
            found = found.Append($"{File.GetLastWriteTimeUtc(server):O}");
        return found.Any() ? $"{DateTime.UtcNow:HH:mm} {string.Join(' ', found)}" : "";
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
        using var signal = OperatingSystem.IsLinux() ? PosixSignalRegistration.Create(PosixSignal.SIGWINCH, static _ => { }) : null;
        using var waker = OperatingSystem.IsLinux() ? new Timer(WakePlayer, GetThreadId(), WakeInterval, WakeInterval) : null;
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
    }

    /// <summary>
    /// Raylib's thread waits for a sound server even when that is gone, and closing waits for the thread. A signal makes it look up. It was
    /// started by the keeper, and so has the same name.
    /// </summary>
    private static void WakePlayer(object? keeper)
    {
        const int windowChange = 28;
        try
        {
            foreach (var folder in Directory.GetDirectories("/proc/self/task"))
                if (
                    int.Parse(Path.GetFileName(folder), CultureInfo.InvariantCulture) is var thread
                    && thread != (int)keeper!
                    && File.ReadAllText(folder + "/comm").Trim() == ThreadName
                )
                    _ = Signal(Environment.ProcessId, thread, windowChange);
        }
        catch (IOException)
        {
            // One of the threads has just ended.
        }
    }

    [LibraryImport("libc", EntryPoint = "gettid")]
    private static partial int GetThreadId();

    [LibraryImport("libc", EntryPoint = "tgkill")]
    private static partial int Signal(int process, int thread, int signal);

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
