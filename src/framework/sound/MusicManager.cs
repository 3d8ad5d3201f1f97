using System.Collections;

/// <summary>Plays the theme while the game loads, until the game's own music takes over.</summary>
public class MusicManager : Component
{
    /// <summary>The rest of the way would take for ever.</summary>
    private const float AsGoodAsFull = 0.999f;

    /// <summary>As loud as the game plays it, which goes on with the piece.</summary>
    private const float AfterwardsVolume = 0.6f;

    /// <summary>Goes on when the theme has ended and the game still waits, as it does for who reads the terms.</summary>
    [OptionalReference]
    public AudioClip? afterwards;

    private bool isOver;

    public void PlayMusic()
    {
        Log.Info("PlayMusic()");
        StartRoutine(FadeInMusic());
    }

    public void StopMusic()
    {
        Log.Info("StopMusic()");
        isOver = true;
        StartRoutine(FadeOutMusic());
    }

    protected override void OnCreated() => SceneManager.KeepAcrossLoads(GameObject);

    private IEnumerator FadeInMusic()
    {
        // The game may have taken over before the first note.
        if (isOver || !Jukebox.IsAudible || GetComponent<AudioSource>() is not { IsPlaying: false } source)
            yield break;
        Log.Info("Starting theme music");
        source.Play();
        while (source.Volume < AsGoodAsFull && !isOver)
        {
            source.Volume = MathUtil.LerpClamped(source.Volume, 1, Clock.Delta * 2);
            yield return null;
        }
        source.Volume = 1;
        if (!isOver && afterwards.Exists())
            afterwards.Prepare();
        while (source.IsPlaying)
            yield return null;
        if (isOver || !afterwards.Exists())
            yield break;
        (source.Clip, source.Loop, source.Volume) = (afterwards, true, AfterwardsVolume);
        source.Play();
    }

    private IEnumerator FadeOutMusic()
    {
        Log.Info("Stopping theme music");
        GetComponent<AudioSource>()?.Stop();
        yield return null;
    }
}
