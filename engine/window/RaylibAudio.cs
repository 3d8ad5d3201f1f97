using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>Plays through the system's sound device.</summary>
public sealed unsafe class RaylibAudio : IAudioOutput
{
    private static AudioFill? fill;
    private AudioStream stream;
    private bool isOpen;

    public bool Start(int rate, AudioFill filler)
    {
        AlsaLog.Silence();
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady())
        {
            Log.Info("There is no sound device; the game goes on in silence");
            return false;
        }
        fill = filler;
        Raylib.SetAudioStreamBufferSizeDefault(1024);
        stream = Raylib.LoadAudioStream((uint)rate, 32, 2);
        Raylib.SetAudioStreamCallback(stream, &Fill);
        Raylib.PlayAudioStream(stream);
        return isOpen = true;
    }

    public short[]? Decode(byte[] file)
    {
        var wave = Raylib.LoadWaveFromMemory(".ogg", file);
        if (wave.Data == null)
            return null;
        try
        {
            Raylib.WaveFormat(ref wave, (int)wave.SampleRate, 16, (int)wave.Channels);
            return new ReadOnlySpan<short>(wave.Data, (int)(wave.SampleCount * wave.Channels)).ToArray();
        }
        finally
        {
            Raylib.UnloadWave(wave);
        }
    }

    public void Dispose()
    {
        if (isOpen)
            Raylib.UnloadAudioStream(stream);
        if (Raylib.IsAudioDeviceReady())
            Raylib.CloseAudioDevice();
        isOpen = false;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(void* buffer, uint frames) => fill!(new Span<float>(buffer, (int)frames * 2));
}
