/*
 * Counts who uses a clip, on two levels: mEnableCount for this state, and clipRefCount for the
 * clip across all states that show it. The first SetEnable(true) loads the clip and cancels a
 * pending unload; each SetEnable(false) gives back one use. When the shared count reaches 0, a
 * coroutine waits UnloadSeconds and unloads the clip if it is still unused.
 */
using System.Collections;

/// <summary>Clips that are fetched when they are first wanted, and let go a while after nobody shows them any more.</summary>
public partial class ClipState
{
    private const float UnloadSeconds = 5;

    private static readonly Dictionary<Clip, TrashedAnimData> trashedAnimDataDict = [];

    /// <summary>
    /// The clip last let go, kept because LetGo may drop the mixed clip that knows it. OnDestroyed
    /// relies on it.
    /// </summary>
    private Clip? curClip;

    public void SetEnable(bool enable)
    {
        if (enable)
            TakeUp();
        else
            LetGo();
    }

    protected override void OnDestroyed()
    {
        // Others may still show the same clip.
        if (curClip == null || !trashedAnimDataDict.TryGetValue(curClip, out var data) || data.clipRefCount > 0)
            return;
        trashedAnimDataDict.Remove(curClip);
        if (data.coroHandle == null)
            return;
        // A wait still pending is cut short and the clip is unloaded now.
        data.coroHandle.StopIncludingAllWaitHandles();
        Unload(curClip);
    }

    private void TakeUp()
    {
        if (mEnableCount == 0)
        {
            LoadOnDemand();
            if (mAnimationState != null)
            {
                var data = UseOf(mAnimationState.Clip);
                // Taken up again within the wait, the clip stays: let go at second 10 and wanted
                // at 13, it is not unloaded at 15.
                data.coroHandle?.StopIncludingAllWaitHandles();
                data.coroHandle = null;
                mAnimationState.IsEnabled = true;
            }
            onStart?.Invoke(this);
        }
        mSkipNotify = false;
        mEnableCount++;
        // Counts every call and not just the first, since LetGo takes one off each time.
        if (mAnimationState != null)
            UseOf(mAnimationState.Clip).clipRefCount++;
    }

    private void LetGo()
    {
        curClip = mAnimationState?.Clip;
        if (--mEnableCount <= 0)
        {
            mEnableCount = 0;
            if (mAnimationState != null)
                mAnimationState.IsEnabled = false;
            onEnd?.Invoke(this);
            // Has to come before the mixed clip is dropped below, since GetLength reads it.
            mTime = speed >= 0 ? 0 : GetLength();
            // Only a clip fetched through lazyClip leaves the mixer; one assigned directly stays
            // there for the next time.
            if (clip == null && mAnimationState != null)
            {
                mixer!.Remove(mAnimationState);
                mAnimationState = null;
            }
        }
        if (curClip == null || !trashedAnimDataDict.TryGetValue(curClip, out var data) || --data.clipRefCount > 0)
            return;
        data.clipRefCount = 0;
        if (data.coroHandle == null && !QuitDetector.IsQuitting)
            data.coroHandle = UpdateMgr.Inst.StartSequence(UnloadLater(curClip, data));
    }

    private static TrashedAnimData UseOf(Clip clip) =>
        trashedAnimDataDict.TryGetValue(clip, out var data) ? data : trashedAnimDataDict[clip] = new TrashedAnimData();

    private void LoadOnDemand()
    {
        if (mAnimationState == null)
            Load();
    }

    private void Load()
    {
        if (Clip is not { } found || mixer == null)
            return;
        if (overwriteName == "")
            overwriteName = found.Name;
        // An entry the mixer already holds under this name is used again instead of adding a
        // second.
        mAnimationState = mixer.Find(overwriteName) ?? mixer.Add(found, overwriteName);
        mTime = speed >= 0 ? startTime : found.Length;
        (mAnimationState.IsEnabled, mAnimationState.Weight, mAnimationState.Time, mAnimationState.Layer) = (false, 0, mTime, 0);
        (mAnimationState.Blend, mAnimationState.Root) = (blendMode, mixingTransform.OrNull());
    }

    private IEnumerator UnloadLater(Clip unused, TrashedAnimData data)
    {
        yield return UnloadSeconds;
        // Cleared first, so that the next LetGo can start a new wait.
        data.coroHandle = null;
        if (data.clipRefCount == 0)
            Unload(unused);
    }

    private void Unload(Clip unused)
    {
        if (lazyClip.Exists())
            lazyClip.Unload(unused);
    }

    private sealed class TrashedAnimData
    {
        public int clipRefCount;
        public CoroutineHandle? coroHandle;
    }
}
