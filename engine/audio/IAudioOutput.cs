namespace Engine;

/// <summary>Wants the next frames of sound, left and right in turn. Called on a thread of the device's own.</summary>
public delegate void AudioFill(Span<float> stereo);

/// <summary>The way to a sound device.</summary>
public interface IAudioOutput : IDisposable
{
    /// <summary>Opens the device; false if there is none. May take its time, so it is called beside the frame.</summary>
    bool Start(int rate, AudioFill fill);

    /// <summary>Decodes an OGG file to samples, or null if it cannot. Called from any thread.</summary>
    short[]? Decode(byte[] file);
}
