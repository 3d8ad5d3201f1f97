using System.Collections;

/// <summary>Music, which changes by fading out, swapping and fading in. What is asked for meanwhile waits on deck.</summary>
public sealed partial class Jukebox
{
    private readonly Dictionary<string, int> leftAt = [];
    private AudioSource? mMusicSource;
    private CoroutineHandle? blend;
    private Music? blendingTo;
    private Music? mOnDeck;
    private float mOnDeckSeconds;
    private bool mBlendingMusic;
    private bool mMusicEnabled2;

    /// <summary>The name that was asked for last, played or not.</summary>
    public string? LastPlayedMusic { get; private set; }

    public AudioSource? GetCurrentMusic() => mMusicSource;

    public bool IsMusicPlaying() => mMusicSource.Exists() && mMusicSource.IsPlaying;

    /// <summary>An empty name is silence.</summary>
    public void PlayMusic(string? name, float fadeSeconds = kDefaultMusicBlendTime)
    {
        if (mIdToMusic == null || !mMusicSource.Exists())
            return;
        var wasPlaying = mMusicSource.IsPlaying;
        if (wasPlaying && name == LastPlayedMusic)
            return;
        LastPlayedMusic = name;
        if (MusicEnabled)
        {
            if (!wasPlaying)
            {
                fadeSeconds = 0;
                mMusicSource.Play();
            }
            SwitchTo(name, fadeSeconds);
        }
        ReleaseUnusedTracks();
    }

    public void PlayNoMusic(float fadeSeconds = kDefaultMusicBlendTime) => PlayMusic("", fadeSeconds);

    public void PlayLastAttemptedMusic()
    {
        if (!IsMusicPlaying())
            PlayMusic(LastPlayedMusic);
    }

    public void PauseMusic(bool bPause = true)
    {
        if (!mMusicSource.Exists())
            return;
        if (bPause)
            mMusicSource.Pause();
        else if (MusicEnabled && !mMusicSource.IsPlaying)
            mMusicSource.Play();
    }

    /// <summary>A piece that began elsewhere goes on here when it is asked for.</summary>
    public void GoOnFrom(AudioSource player)
    {
        if (player.Clip is { } piece)
            leftAt[piece.Name] = player.SamplePosition;
    }

    private void SwitchTo(string? name, float fadeSeconds)
    {
        if (string.IsNullOrEmpty(name))
        {
            // Silence takes over from whatever was on its way.
            mOnDeck = null;
            StartBlend(null, fadeSeconds, SequenceType.RealTime);
        }
        else if (mIdToMusic!.TryGetValue(name, out var track))
        {
            if (mBlendingMusic)
                (mOnDeck, mOnDeckSeconds) = (track, fadeSeconds);
            else if (track.Clip != mMusicSource!.Clip)
                StartBlend(track, fadeSeconds, SequenceType.RealTime);
        }
    }

    private void StartBlend(Music? track, float fadeSeconds, SequenceType type) =>
        UpdateMgr.Inst.StartSequence(ref blend, GameObject, BlendMusicTo(track, fadeSeconds), type);

    private IEnumerator BlendMusicTo(Music? m, float fadeSeconds)
    {
        var source = mMusicSource!;
        mBlendingMusic = true;
        blendingTo = m;
        // It is decoded while the other one goes, or there would be a gap between them.
        m?.Clip?.Prepare();
        var volume = source.Volume;
        for (var t = 0f; t < 1; t += RealTime.DeltaTime * 2 / fadeSeconds)
        {
            source.Volume = MathUtil.Lerp(volume, 0, t);
            yield return null;
        }
        if (source.Clip is { } left)
            leftAt[left.Name] = source.SamplePosition;
        source.Stop();
        if (mOnDeck != null)
            (m, mOnDeck) = (mOnDeck, null);
        blendingTo = m;
        source.Clip = m?.Clip;
        ReleaseUnusedTracks();
        if (m == null || source.Clip == null)
        {
            mBlendingMusic = false;
            yield break;
        }
        source.Loop = !m.noLoop;
        source.Volume = 0;
        // The switch may have been turned off during the blend.
        if (MusicEnabled)
            source.Play();
        // A piece goes on where it was left, or its first bars would be all that one hears between two short games.
        if (source.Loop)
            source.SamplePosition = leftAt.GetValueOrDefault(source.Clip.Name);
        for (var t = 0f; t < 1; t += RealTime.DeltaTime * 2 / fadeSeconds)
        {
            source.Volume = MathUtil.Lerp(0, m.volume, t);
            yield return null;
        }
        source.Volume = m.volume;
        mBlendingMusic = false;
        if (mOnDeck is not { } next)
            yield break;
        mOnDeck = null;
        if (next.Clip != source.Clip)
            yield return new RunAfterCurrentCoroutine(_ => StartBlend(next, mOnDeckSeconds, SequenceType.Normal));
    }

    /// <summary>Lets go of all tracks but the one that is heard and those that are about to be.</summary>
    private void ReleaseUnusedTracks()
    {
        foreach (var track in mIdToMusic!.Values)
            if (track.lazyClip is { asset: AudioClip loaded } lazy && loaded != mMusicSource!.Clip && track != mOnDeck && track != blendingTo)
                lazy.Unload();
    }

    private void FollowMusicSwitch()
    {
        var enabled = MusicEnabled;
        if (enabled == mMusicEnabled2)
            return;
        mMusicEnabled2 = enabled;
        if (enabled)
            PlayMusic(LastPlayedMusic);
        PauseMusic(!enabled);
    }
}
