/// <summary>Music and sound effects by name.</summary>
public interface IJukeboxWrapper
{
    string? LastPlayedMusic { get; }

    bool MusicEnabled { get; set; }

    bool SoundEnabled { get; set; }

    bool IsSoundMuted { get; }

    /// <summary>
    /// Jukebox answers null even when it has begun to fade a source.
    /// </summary>
    AudioSource? FadeOutSFX(string name, float fadeSeconds = 1);

    AudioSource? GetCurrentMusic();

    void GlobalMute(bool flag = true);

    bool HasMusic(string name);

    bool HasSound(string name);

    bool IsMusicPlaying();

    /// <summary>
    /// Jukebox counts these: two mutes take two unmutes before effects sound again.
    /// </summary>
    void MuteSFXOnly(bool flag = true);

    void PauseMusic(bool bPause = true);

    void PauseSFX(bool pause);

    void PlayLastAttemptedMusic();

    void PlayMusic(string name, float fadeSeconds = 1.2f);

    void PlayNoMusic(float fadeSeconds = 1.2f);

    AudioSource? PlaySFX(string name, float pitch = 1);

    /// <summary>
    /// Jukebox answers null while Clock.Scale is 0 or the source whose turn it is still plays.
    /// </summary>
    AudioSource? PlaySFXLoop(string name, float fVolume = 1, float fPitch = 1);

    void PreloadSFX(string key);
}
