/// <summary>Plays one sound, or music of that name, when its object comes or goes, or when it is told to.</summary>
public class JukeboxSoundFX : Component
{
    private const float FadeOutTime = 0.25f;

    public string soundName = "";
    public float pitch = 1;
    public float loopingVolume = 1;
    public float musicFadeTime = 1.2f;
    public bool playSfxOnEnable;
    public bool playSfxOnCreate;
    public bool playSfxOnDestroy;

    /// <summary>
    /// The greatest int stands for "not disabled since the last enabling", which lets the test in
    /// OnDestroyed pass.
    /// </summary>
    private int disabledFrame = int.MaxValue;

    public void PlaySFX(Dispatcher? sender = null)
    {
        // A sound wins over music of the same name. Inst makes an empty jukebox if there is none;
        // that one knows neither, so nothing plays.
        if (Jukebox.Inst.HasSound(soundName))
            Jukebox.Inst.PlaySFX(soundName, pitch);
        else if (Jukebox.Inst.HasMusic(soundName))
            PlayMusic();
    }

    public void PlayMusic(Dispatcher? sender = null)
    {
        if (soundName.Length > 0)
            Jukebox.Inst.PlayMusic(soundName, musicFadeTime);
        else
            Jukebox.Inst.PlayNoMusic(musicFadeTime);
    }

    public void StopSFX(Dispatcher? sender = null) => Jukebox.Inst.FadeOutSFX(soundName, FadeOutTime);

    public void PlaySFXLoop(Dispatcher? sender = null) => Jukebox.Inst.PlaySFXLoop(soundName, loopingVolume, pitch);

    protected override void OnFirstStep()
    {
        if (playSfxOnCreate)
            PlaySFX();
    }

    protected override void OnEnabled()
    {
        if (playSfxOnEnable)
            PlaySFX();
        // Forgets an earlier disabling, or an object that was switched off and on again would be
        // destroyed in silence.
        disabledFrame = int.MaxValue;
    }

    protected override void OnDisabled() => disabledFrame = Clock.Frame;

    /// <summary>Not when it was switched off earlier, or the program ends.</summary>
    protected override void OnDestroyed()
    {
        // Disabled in frame 100 and destroyed in frame 250, it stays silent; disabled in the frame
        // of its destruction, the two numbers are equal and it plays.
        if (playSfxOnDestroy && disabledFrame >= Clock.Frame)
            PlaySFX();
    }

    protected override void OnAppQuit() => playSfxOnCreate = playSfxOnDestroy = false;
}
