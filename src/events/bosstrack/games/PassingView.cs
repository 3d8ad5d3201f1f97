using System.Collections;

/// <summary>A view that plays over everything and goes by itself.</summary>
[CanUnloadPrefabInstance]
public abstract class PassingView<T> : Component where T : PassingView<T>
{
    /// <summary>Seconds that it stays after its animation.</summary>
    private const float Rest = 0.5f;

    public Animator? animator;

    /// <summary>The state that it plays; it is over when that is.</summary>
    public string animClipName = "Show";

    private BackButtonGuard? backButton;

    /// <param name="whenAlmostOver">Called once, while the last part still plays.</param>
    protected void Play(float almostOver, Action? whenAlmostOver) => UpdateMgr.Inst.StartSequence(GameObject, DoPlay(almostOver, whenAlmostOver));

    private IEnumerator DoPlay(float almostOver, Action? whenAlmostOver)
    {
        backButton = new BackButtonGuard(Locator.Inst.GetRequiredService<IHardwareEventUtils>(), GetType().Name);
        backButton.Pause();
        AnimatorHelper.PlayAnimation(animator, animClipName);
        yield return null;
        while (AnimatorHelper.IsAnimationPlaying(animator, animClipName) && !AnimatorHelper.IsAnimationPercentageComplete(animator!, almostOver))
            yield return null;
        backButton.Resume();
        whenAlmostOver?.Invoke();
        while (AnimatorHelper.IsAnimationPlaying(animator, animClipName))
            yield return null;
        yield return Rest;
        PrefabInstance.UnloadInstance(this);
    }

    protected override void OnCreated() => Sole<T>.Claim((T)this);

    protected override void OnDestroyed()
    {
        Sole<T>.Leave((T)this);
        backButton?.Release();
    }
}
