using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>Sends a mixer's output to the audio device. Without a device it logs a message and stays silent.</summary>
public sealed unsafe class SoundDevice : IDisposable
{
    /// <summary>The gain that Raylib's pan law applies to each side of a centred stream.</summary>
    private const float CentrePanGain = 0.6875f;

    private static Mixer? playing;

    private readonly AudioStream stream;
    private readonly bool isReady;

    /// <summary>Opens the device and starts to play.</summary>
    public SoundDevice(Mixer mixer)
    {
        Raylib.InitAudioDevice();
        isReady = Raylib.IsAudioDeviceReady();
        if (!isReady)
        {
            Debug.Log("No audio device found; sound is off.");
            return;
        }
        playing = mixer;
        mixer.HasDevice = true;
        Raylib.SetAudioStreamBufferSizeDefault(512);
        stream = Raylib.LoadAudioStream(SoundClip.Rate, 32, 2);
        Raylib.SetAudioStreamCallback(stream, &Fill);
        Raylib.SetAudioStreamVolume(stream, 1 / CentrePanGain);
        Raylib.PlayAudioStream(stream);
    }

    /// <inheritdoc/>
    public void Dispose()
    {
        if (!isReady)
            return;
        playing = null;
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(void* buffer, uint frames)
    {
        var output = new Span<float>(buffer, (int)frames * 2);
        if (playing is { } mixer)
            mixer.Mix(output);
        else
            output.Clear();
    }
}
