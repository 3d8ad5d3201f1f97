using System.Collections;

/// <summary>Plays a story that is one long animation.</summary>
public sealed class TimelineController : Component
{
    public PlayableDirector? playableDirector;
    public GameObject[] actors = [];

    [NotStored]
    public bool skipped;

    public void HideActors()
    {
        foreach (var actor in actors)
            actor.OrNull()?.SetActive(false);
    }

    public CoroutineHandle Play(float speed) => UpdateMgr.Inst.StartSequence(GameObject, DoPlay(speed));

    private IEnumerator DoPlay(float speed)
    {
        yield return Haste.UntilEnd();
        if (!playableDirector.Exists())
            yield break;
        playableDirector.Speed = speed;
        playableDirector.Play();
        while (playableDirector.Exists() && playableDirector.IsPlaying)
        {
            if (skipped)
                playableDirector.Stop();
            else
                yield return null;
        }
    }
}
