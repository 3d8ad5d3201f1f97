/// <summary>Plays the music and the sound effects.</summary>
[NotBuilt]
public class Jukebox : Component
{
    public const float kDefaultMusicBlendTime = 1.2f;

    /// <summary>
    /// Shared by both accessors; Exists is checked on each read, so an instance that fails it isn't
    /// handed out.
    /// </summary>
    private static Jukebox? sInst;

    /// <summary>
    /// Creates an object named Empty_Jukebox on first use, so this never returns null, and creates
    /// another if the last no longer exists.
    /// </summary>
    public static Jukebox Inst => sInst.Exists() ? sInst! : sInst = new GameObject("Empty_Jukebox").AddComponent<Jukebox>();

    /// <summary>
    /// For callers that must not create a jukebox just by asking, so they have to handle null.
    /// </summary>
    public static Jukebox? InstNoCreate => sInst.Exists() ? sInst : null;

    public bool MusicEnabled { get; set; } = true;

    public bool SoundEnabled { get; set; } = true;

    public bool HasSound(string name) => false;

    public bool HasMusic(string name) => false;

    /// <summary>
    /// Null means that no sound was started, so callers can't rely on a source.
    /// </summary>
    public AudioSource? PlaySFX(string name, float pitch = 1) => null;

    public AudioSource? PlaySFXLoop(string name, float fVolume = 1, float fPitch = 1) => null;

    public AudioSource? FadeOutSFX(string name, float fadeSeconds = 1) => null;

    public bool IsMusicPlaying() => false;

    public void PlayMusic(string name, float fadeSeconds = kDefaultMusicBlendTime)
    {
    }

    public void PlayNoMusic(float fadeSeconds = kDefaultMusicBlendTime)
    {
    }

    public void PlayLastAttemptedMusic()
    {
    }

    public void GlobalMute(bool flag = true)
    {
    }

    public void MuteSFXOnly(bool flag = true)
    {
    }

    public void PauseSFX(bool pause)
    {
    }

    public void PauseMusic(bool bPause = true)
    {
    }
}
