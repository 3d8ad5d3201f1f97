namespace Engine;

/// <summary>
/// Adds up all voices. With a device its thread drives them; without one the frames do, in silence, so that positions and ends are
/// the same and nobody waits for ever.
/// </summary>
internal static class AudioMixer
{
    public const int Rate = 44100;

    /// <summary>More than this at a time only make noise; those of the weakest priority pass unheard.</summary>
    private const int MostHeard = 32;

    private static readonly List<AudioVoice> Voices = [];
    private static readonly BusState[] Buses = [.. Enum.GetValues<AudioBus>().Select(static _ => new BusState())];

    public static Lock Gate { get; } = new();

    public static bool HasDevice { get; set; }

    public static float Volume { get; set; } = 1;

    public static bool IsPaused { get; set; }

    /// <summary>The player has put the window away, and hears nothing of it.</summary>
    public static bool IsAway { get; set; }

    public static BusState Bus(AudioBus bus) => Buses[(int)bus];

    public static void Add(AudioVoice voice)
    {
        lock (Gate)
        {
            var place = Voices.FindIndex(other => other.Priority >= voice.Priority);
            Voices.Insert(place < 0 ? Voices.Count : place, voice);
        }
    }

    public static bool IsPlaying(AudioVoice voice)
    {
        lock (Gate)
            return !voice.IsEnding && Voices.Contains(voice);
    }

    /// <summary>Called by the device for its next frames.</summary>
    public static void Fill(Span<float> stereo)
    {
        stereo.Clear();
        lock (Gate)
            Play(stereo, stereo.Length / 2, true);
        foreach (ref var sample in stereo)
            sample = Math.Clamp(sample, -1, 1);
    }

    public static void RunFrame()
    {
        foreach (var bus in Buses)
            bus.Step(Clock.RealDelta);
        if (HasDevice)
            return;
        lock (Gate)
            Play([], (int)MathF.Round(Clock.RealDelta * Rate), false);
    }

    public static void Reset()
    {
        lock (Gate)
            Voices.Clear();
        foreach (var bus in Buses)
            bus.Reset();
        (Volume, IsPaused, IsAway) = (1, false, false);
    }

    private static float VolumeOf(AudioBus bus) => IsAway ? 0 : (bus == AudioBus.Films ? 1 : Volume) * Bus(bus).Heard;

    private static void Play(Span<float> stereo, int frames, bool hasDevice)
    {
        if (IsPaused || frames == 0)
            return;
        var heard = 0;
        var kept = 0;
        for (var i = 0; i < Voices.Count; i++)
        {
            var voice = Voices[i];
            var stays = voice.IsPaused && !voice.IsEnding
                || voice.Play(stereo, frames, Rate, heard++ < MostHeard ? VolumeOf(voice.Bus) : 0, hasDevice);
            if (stays)
                Voices[kept++] = voice;
        }
        Voices.RemoveRange(kept, Voices.Count - kept);
    }

    /// <summary>The volume of a group of sounds, on its way to where it was set.</summary>
    internal sealed class BusState
    {
        private float goal = 1;
        private float pace;
        private float volume = 1;

        public bool IsMuted { get; set; }

        public float Heard => IsMuted ? 0 : volume;

        public void Set(float to, float seconds)
        {
            goal = to;
            pace = seconds > 0 ? MathF.Abs(to - volume) / seconds : float.PositiveInfinity;
            if (seconds <= 0)
                volume = to;
        }

        public void Step(float seconds) => volume = volume == goal ? goal : Maths.MoveTowards(volume, goal, pace * seconds);

        public void Reset()
        {
            Set(1, 0);
            IsMuted = false;
        }
    }
}
