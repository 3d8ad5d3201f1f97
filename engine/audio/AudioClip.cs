using System.Collections.Concurrent;

namespace Engine;

/// <summary>A sound or piece of music by name. Its length is known at once; it is decoded beside the frame when it is first needed.</summary>
public sealed class AudioClip : EngineObject
{
    /// <summary>Longer ones are music, which is too large to keep once it has been played.</summary>
    private const float LongestKept = 20;

    private static readonly ConcurrentDictionary<string, AudioClip?> Known = new();

    private readonly byte[]? file;
    private Task<short[]?>? decoding;

    /// <summary>A clip made from samples; the channels take turns.</summary>
    public AudioClip(string name, int channels, int rate, short[] samples)
    {
        (Name, Channels, Rate, Frames) = (name, channels, rate, samples.Length / channels);
        decoding = Task.FromResult<short[]?>(samples);
    }

    private AudioClip(string name, byte[] file)
    {
        this.file = file;
        Name = name;
        (Channels, Rate, Frames) = OggHeader.Read(file, name);
    }

    public int Channels { get; }

    /// <summary>Frames a second; a frame holds one sample for each channel.</summary>
    public int Rate { get; }

    public int Frames { get; }

    public float Length => (float)Frames / Rate;

    /// <summary>The clip of a file below "sounds/", without its ending; null, and logged once, if there is none.</summary>
    public static AudioClip? Load(string name) => Known.GetOrAdd(name, static name =>
    {
        try
        {
            return new AudioClip(name, Resources.ReadBytes($"sounds/{name}.ogg"));
        }
        catch (Exception exception) when (exception is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Warning($"sound '{name}': {exception.Message}");
            return null;
        }
    });

    /// <summary>Begins to decode, so that the first play is not late.</summary>
    public void Prepare()
    {
        if (file != null && AudioListener.Output is { } output)
            decoding ??= Task.Run(() => output.Decode(file));
    }

    /// <summary>Lets the decoded sound go, except from those who are playing it; it is decoded again when it is needed.</summary>
    public void Unload()
    {
        if (file != null)
            decoding = null;
    }

    internal void UnloadIfLong()
    {
        if (Length > LongestKept)
            Unload();
    }

    /// <summary>False while it is still being decoded. Without samples it passes in silence.</summary>
    internal bool IsReady(out short[]? samples)
    {
        var work = decoding;
        samples = work is { IsCompletedSuccessfully: true } ? work.Result : null;
        return work == null || work.IsCompleted;
    }
}
