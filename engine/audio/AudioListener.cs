namespace Engine;

/// <summary>Groups of sounds that are turned down together.</summary>
public enum AudioBus
{
    Effects,
    Music,

    /// <summary>What plays above the game, and is heard while the game is silent.</summary>
    Films,
}

/// <summary>The ear of the game: what is set here holds for all sounds.</summary>
public static class AudioListener
{
    private static Task? starting;

    /// <summary>The device's side. Without one, or without a device, all sounds pass in silence at their true speed.</summary>
    public static IAudioOutput? Output { get; private set; }

    /// <summary>Of all but <see cref="AudioBus.Films"/>.</summary>
    public static float Volume
    {
        get => AudioMixer.Volume;
        set => AudioMixer.Volume = MathF.Max(0, value);
    }

    /// <summary>Everything stands still and goes on where it was.</summary>
    public static bool IsPaused
    {
        get => AudioMixer.IsPaused;
        set => AudioMixer.IsPaused = value;
    }

    public static void SetVolume(AudioBus bus, float volume, float seconds = 0) => AudioMixer.Bus(bus).Set(volume, seconds);

    public static void Mute(AudioBus bus, bool muted) => AudioMixer.Bus(bus).IsMuted = muted;

    /// <summary>Opens a device beside the frame; until it answers, sounds pass in silence.</summary>
    public static void Use(IAudioOutput output)
    {
        Close();
        Output = output;
        starting = Task.Run(() => AudioMixer.HasDevice = output.Start(AudioMixer.Rate, AudioMixer.Fill));
    }

    internal static void Close()
    {
        if (Output == null)
            return;
        Guard.Run(() => starting?.Wait());
        AudioMixer.HasDevice = false;
        Guard.Run(Output.Dispose);
        (Output, starting) = (null, null);
    }
}
