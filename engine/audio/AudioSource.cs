namespace Engine;

/// <summary>
/// Plays one clip at a time. A negative pitch plays backwards, from the end if nothing else was set. Switching off the component or its
/// object ends the sound.
/// </summary>
public sealed class AudioSource : Component
{
    /// <summary>Faster or slower than three times makes no sense to the ear.</summary>
    private const float MaxPitch = 3;

    [Stored("clip")]
    private string clipName = "";

    public bool PlaysAtStart;

    private AudioClip? clip;
    private AudioVoice? voice;
    private int startAt;
    private Tween? fade;

    /// <summary>Another clip ends the sound of the one before.</summary>
    public AudioClip? Clip
    {
        get => clip ??= clipName == "" ? null : AudioClip.Load(clipName);
        set
        {
            if (clip == value)
                return;
            Stop();
            clip?.UnloadIfLong();
            (clip, clipName) = (value, value?.Name ?? "");
        }
    }

    [Stored("volume")]
    public float Volume
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, 1);
            HandOver();
        }
    } = 1;

    /// <summary>0 is silent, but passes.</summary>
    [Stored("pitch")]
    public float Pitch
    {
        get;
        set
        {
            field = Math.Clamp(value, -MaxPitch, MaxPitch);
            HandOver();
        }
    } = 1;

    [Stored("loop")]
    public bool Loop
    {
        get;
        set
        {
            field = value;
            HandOver();
        }
    }

    /// <summary>From 0, heard before all others, to 255.</summary>
    [Stored("priority")]
    public int Priority { get; set; } = 128;

    [Stored("bus")]
    public AudioBus Bus { get; set; }

    public bool IsPlaying => voice is { IsPaused: false } && AudioMixer.IsPlaying(voice);

    /// <summary>Where the sound is, in samples of one channel. Set while nothing plays, it is where the next play begins.</summary>
    public int SamplePosition
    {
        get
        {
            if (!IsAlive)
                return startAt;
            lock (AudioMixer.Gate)
                return (int)Math.Clamp(voice!.Position, 0, Math.Max(0, voice.Clip.Frames - 1));
        }
        set
        {
            value = Math.Clamp(value, 0, Math.Max(0, (Clip?.Frames ?? 0) - 1));
            if (!IsAlive)
                startAt = value;
            else
                lock (AudioMixer.Gate)
                    voice!.Position = value;
        }
    }

    /// <summary>The same in seconds.</summary>
    public float Position
    {
        get => Clip is { } known ? (float)SamplePosition / known.Rate : 0;
        set => SamplePosition = (int)(value * (Clip?.Rate ?? 0));
    }

    private bool IsAlive => voice != null && AudioMixer.IsPlaying(voice);

    /// <summary>Plays a clip once without a source of its own.</summary>
    public static void PlayOnce(AudioClip? clip, float volume = 1, float pitch = 1, AudioBus bus = AudioBus.Effects)
    {
        if (clip == null)
            return;
        clip.Prepare();
        pitch = Math.Clamp(pitch, -MaxPitch, MaxPitch);
        AudioMixer.Add(new AudioVoice(clip) { Volume = volume, Pitch = pitch, Bus = bus, Position = pitch < 0 ? clip.Frames - 1 : 0 });
    }

    /// <summary>Goes on after a pause; otherwise begins, also if it is playing already.</summary>
    public void Play()
    {
        if (!IsActiveAndEnabled || Clip is not { } playing)
            return;
        if (voice is { IsPaused: true } && IsAlive)
        {
            voice.IsPaused = false;
            return;
        }
        var position = startAt;
        Stop();
        playing.Prepare();
        voice = new AudioVoice(playing) { Priority = Priority, Bus = Bus, Position = position == 0 && Pitch < 0 ? playing.Frames - 1 : position };
        HandOver();
        AudioMixer.Add(voice);
    }

    public void Pause()
    {
        if (voice != null)
            voice.IsPaused = true;
    }

    public void Stop()
    {
        fade?.Stop();
        startAt = 0;
        if (voice != null)
            voice.IsEnding = true;
        voice = null;
    }

    /// <summary>Changes the volume in real time. Fading to nothing may stop the sound and give the source its volume back.</summary>
    public Tween FadeTo(float volume, float seconds, bool thenStops = false)
    {
        fade?.Stop();
        var before = Volume;
        return fade = Tween.Value(this, before, volume, seconds, value => Volume = value).InRealTime().Then(() =>
        {
            if (!thenStops)
                return;
            Stop();
            Volume = before;
        });
    }

    protected internal override void OnEnabled()
    {
        if (PlaysAtStart)
            Play();
    }

    protected internal override void OnDisabled() => Stop();

    protected internal override void OnDestroyed() => clip?.UnloadIfLong();

    /// <summary>Gives the settings to what is playing.</summary>
    private void HandOver()
    {
        if (voice != null)
            (voice.Volume, voice.Pitch, voice.Loops) = (Volume, Pitch, Loop);
    }
}
