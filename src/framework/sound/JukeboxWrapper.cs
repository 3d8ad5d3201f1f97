/// <summary>Forwards to the current jukebox and never makes one: without it, nothing plays.</summary>
public sealed class JukeboxWrapper : IJukeboxWrapper
{
    public string? LastPlayedMusic => Current?.LastPlayedMusic;

    public bool MusicEnabled
    {
        // Without a jukebox the answer is false even if the stored preference is on.
        get => Current?.MusicEnabled ?? false;
        set
        {
            // Without a jukebox the value is dropped and the preference keeps what it had.
            if (Current is { } jukebox)
                jukebox.MusicEnabled = value;
        }
    }

    public bool SoundEnabled
    {
        get => Current?.SoundEnabled ?? false;
        set
        {
            if (Current is { } jukebox)
                jukebox.SoundEnabled = value;
        }
    }

    public bool IsSoundMuted => Current?.IsSoundMuted ?? false;

    /// <summary>
    /// Looked up anew on each call, so one wrapper can be kept while jukeboxes come and go. A
    /// destroyed one has to come back as null here, since the ?. of the callers tests for nothing
    /// else.
    /// </summary>
    private static Jukebox? Current => Jukebox.InstNoCreate;

    public AudioSource? FadeOutSFX(string name, float fadeSeconds = 1) => Current?.FadeOutSFX(name, fadeSeconds);

    public AudioSource? GetCurrentMusic() => Current?.GetCurrentMusic();

    /// <summary>
    /// The count lives in the jukebox. A mute sent while there is none is lost, and the matching
    /// false then finds a count of 0 and returns without effect.
    /// </summary>
    public void GlobalMute(bool flag = true) => Current?.GlobalMute(flag);

    public bool HasMusic(string name) => Current?.HasMusic(name) ?? false;

    public bool HasSound(string name) => Current?.HasSound(name) ?? false;

    public bool IsMusicPlaying() => Current?.IsMusicPlaying() ?? false;

    public void MuteSFXOnly(bool flag = true) => Current?.MuteSFXOnly(flag);

    public void PauseMusic(bool bPause = true) => Current?.PauseMusic(bPause);

    public void PauseSFX(bool pause) => Current?.PauseSFX(pause);

    public void PlayLastAttemptedMusic() => Current?.PlayLastAttemptedMusic();

    /// <summary>
    /// The fade counts only when music is already playing; otherwise the jukebox sets it to 0.
    /// </summary>
    public void PlayMusic(string name, float fadeSeconds = Jukebox.kDefaultMusicBlendTime) => Current?.PlayMusic(name, fadeSeconds);

    public void PlayNoMusic(float fadeSeconds = Jukebox.kDefaultMusicBlendTime) => Current?.PlayNoMusic(fadeSeconds);

    public AudioSource? PlaySFX(string name, float pitch = 1) => Current?.PlaySFX(name, pitch);

    public AudioSource? PlaySFXLoop(string name, float fVolume = 1, float fPitch = 1) => Current?.PlaySFXLoop(name, fVolume, fPitch);

    public void PreloadSFX(string key) => Current?.PreloadSFX(key);
}
