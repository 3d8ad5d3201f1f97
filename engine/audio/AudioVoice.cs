namespace Engine;

/// <summary>One sounding clip. The main thread and the device's thread share it under the lock of <see cref="AudioMixer"/>.</summary>
internal sealed class AudioVoice(AudioClip clip)
{
    private float gain;
    private bool hasBegun;
    private short[]? samples;

    public AudioClip Clip => clip;

    public float Volume { get; set; } = 1;

    public float Pitch { get; set; } = 1;

    public bool Loops { get; set; }

    public int Priority { get; set; } = 128;

    public AudioBus Bus { get; set; }

    public bool IsPaused { get; set; }

    /// <summary>Fades out within the next few milliseconds, because a sudden stop would click.</summary>
    public bool IsEnding { get; set; }

    /// <summary>In frames of the clip.</summary>
    public double Position { get; set; }

    /// <summary>Lets time pass and adds what is heard, if anything. False at the end.</summary>
    public bool Play(Span<float> stereo, int frames, int rate, float master, bool hasDevice)
    {
        if (hasDevice && samples == null && !clip.IsReady(out samples))
            return !IsEnding;
        // A pitch of nothing is heard as silence, yet it must end.
        var step = (Pitch == 0 ? 1 : Pitch) * clip.Rate / (double)rate;
        var target = IsEnding || Pitch == 0 ? 0 : Volume * master;
        if (!hasBegun)
            gain = target;
        hasBegun = true;
        if (hasDevice && samples != null && (gain > 0 || target > 0))
            return Mix(samples, stereo, step, target) && !IsEnding;
        gain = target;
        Position += step * frames;
        return StaysInside() && !IsEnding;
    }

    private bool Mix(short[] samples, Span<float> stereo, double step, float target)
    {
        const float full = 1f / 32768;
        var channels = clip.Channels;
        var frames = stereo.Length / 2;
        var change = (target - gain) / frames;
        for (var i = 0; i < frames; i++)
        {
            if (!StaysInside())
                return false;
            var first = (int)Position;
            var part = (float)(Position - first);
            var next = first + 1 < clip.Frames ? first + 1 : Loops ? 0 : first;
            gain += change;
            var left = Blend(samples, first * channels, next * channels, part);
            var right = channels == 1 ? left : Blend(samples, first * channels + 1, next * channels + 1, part);
            stereo[2 * i] += left * gain * full;
            stereo[2 * i + 1] += right * gain * full;
            Position += step;
        }
        gain = target;
        return StaysInside();
    }

    private static float Blend(short[] samples, int first, int next, float part) =>
        next < samples.Length ? samples[first] + (samples[next] - samples[first]) * part : 0;

    private bool StaysInside()
    {
        if (Position >= 0 && Position < clip.Frames)
            return true;
        if (!Loops || clip.Frames == 0)
            return false;
        Position -= Math.Floor(Position / clip.Frames) * clip.Frames;
        if (Position >= clip.Frames)
            Position = 0;
        return true;
    }
}
