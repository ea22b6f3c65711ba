using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace GreyBastion.Engine;

/// <summary>Sends what a mixer plays to the loudspeakers. Where there is no device, it says so in the log and stays silent.</summary>
public sealed unsafe class SoundDevice : IDisposable
{
    /// <summary>What Raylib leaves of each side of a stream that stands in the middle.</summary>
    private const float Middle = 0.6875f;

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
            Debug.Log("There is no sound device; the game goes on in silence.");
            return;
        }
        playing = mixer;
        mixer.IsHeard = true;
        Raylib.SetAudioStreamBufferSizeDefault(512);
        stream = Raylib.LoadAudioStream(SoundClip.Rate, 32, 2);
        Raylib.SetAudioStreamCallback(stream, &Fill);
        Raylib.SetAudioStreamVolume(stream, 1 / Middle);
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
