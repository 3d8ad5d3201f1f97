using System.Collections;

/// <summary>Sound effects. Each has some sources that take turns; a play that finds its source busy begins it anew.</summary>
public sealed partial class Jukebox
{
    /// <summary>Has the sound ready before it is needed.</summary>
    public void PreloadSFX(string key)
    {
        if (mIdToData?.GetValueOrDefault(key) is { } data)
            data.Effect.clip!.Prepare();
    }

    /// <summary>Leaves the music alone; counted.</summary>
    public void MuteSFXOnly(bool flag = true)
    {
        if (flag)
            mMuteSfxCount++;
        else if (mMuteSfxCount >= 1)
            mMuteSfxCount--;
    }

    /// <summary>Counted, and without a floor: a resume too many uses up the next pause.</summary>
    public void PauseSFX(bool pause) => mPauseSFX += pause ? 1 : -1;

    /// <summary>Answers the source, or null if nothing plays. A negative pitch plays backwards.</summary>
    public AudioSource? PlaySFX(string name, float pitch = 1)
    {
        if (FindAudible(name) is not { } data)
            return null;
        var (source, effect) = (data.Next, data.Effect);
        if (effect.isWhole && source.IsPlaying)
            return source;
        pitch *= Chance.Range(effect.lowestPitch, effect.highestPitch);
        source.Pitch = pitch;
        source.Volume = effect.volume;
        if (source.IsPlaying)
            source.SamplePosition = pitch > 0 ? 0 : int.MaxValue;
        else
        {
            source.Loop = false;
            source.Play();
        }
        data.Advance();
        return source;
    }

    /// <summary>Sounds until it is faded out. The volume is a part of the effect's own, and for this time only.</summary>
    public AudioSource? PlaySFXLoop(string name, float fVolume = 1, float fPitch = 1)
    {
        if (Clock.Scale <= 0 || FindAudible(name) is not { Next: { IsPlaying: false } source } data)
            return null;
        source.Pitch = fPitch;
        source.Volume = data.Effect.volume * fVolume;
        source.Loop = true;
        source.Play();
        data.Advance();
        return source;
    }

    public AudioSource? FadeOutSFX(string name, float fadeSeconds = 1)
    {
        foreach (var source in mIdToData?.GetValueOrDefault(name)?.Sources ?? [])
            if (source.Exists() && source.IsPlaying)
                UpdateMgr.Inst.StartSequence(FadeOut(source, fadeSeconds), SequenceType.RealTime);
        return null;
    }

    private static IEnumerator FadeOut(AudioSource source, float fadeSeconds)
    {
        var volume = source.Volume;
        for (var t = 0f; t < fadeSeconds && source.Exists() && source.IsPlaying; t += RealTime.DeltaTime)
        {
            source.Volume = volume * (fadeSeconds - t) / fadeSeconds;
            yield return null;
        }
        if (!source.Exists())
            yield break;
        source.Stop();
        source.Volume = volume;
    }

    private AudioData? FindAudible(string name) =>
        mPauseSFX >= 1 || mMuteSfxCount != 0 || !SoundEnabled ? null : mIdToData?.GetValueOrDefault(name);
}
