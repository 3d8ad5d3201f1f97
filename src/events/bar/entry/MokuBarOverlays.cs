using System.Collections;

/// <summary>A short play over the bar. It leads on at its time or when it is stopped, once, and then goes.</summary>
/// <param name="leadsOnAt">The part of the play after which the next thing may begin below it.</param>
public abstract class MokuBarOverlayView<T>(string state, float leadsOnAt) : Component where T : MokuBarOverlayView<T>
{
    public Animator? animator;

    public static void LoadAndCall(Action<T?>? action, bool callOnFailure, bool activityIndicator) => Sole<T>.Use(action, callOnFailure, activityIndicator);

    public void Show(Action? leadOn, Action? over = null)
    {
        var backButton = new BackButtonGuard(Services.Of<IHardwareEventUtils>(), GameObject.Name);
        backButton.Pause();
        UpdateMgr.Inst.StartSequence(GameObject, DoShow()).onStopped += () =>
        {
            LeadOn();
            backButton.Resume();
            OnOver();
            if (this.Exists())
                PrefabInstance.UnloadInstance(this);
            if (!QuitDetector.IsQuitting)
                over?.Invoke();
        };

        IEnumerator DoShow()
        {
            animator!.Play(state);
            var length = animator.LengthOf(state);
            yield return length * leadsOnAt;
            LeadOn();
            yield return length * (1 - leadsOnAt);
        }

        void LeadOn()
        {
            (var next, leadOn) = (leadOn, null);
            // The end of the program stops it, too.
            if (!QuitDetector.IsQuitting)
                next?.Invoke();
        }
    }

    protected virtual void OnOver()
    {
    }

    protected override void OnCreated()
    {
        if (Sole<T>.Claim((T)this))
            GetComponent<Canvas>()?.WorldCamera = Camera.Main;
    }

    protected override void OnDestroyed() => Sole<T>.Leave((T)this);
}

/// <summary>The bar opens.</summary>
[CanUnloadPrefabInstance]
public class MokuBarIntroView() : MokuBarOverlayView<MokuBarIntroView>("MokuBar_intro_show", 0.5f);

/// <summary>The gift of the last guests.</summary>
[CanUnloadPrefabInstance]
public class MokuBarCongratsView() : MokuBarOverlayView<MokuBarCongratsView>("MokuBar_congrats_show", 0.9f)
{
    public Image? gift;

    protected override void OnCreated()
    {
        base.OnCreated();
        gift.OrNull()?.Sprite = Services.Of<MokuBarRewards>().GetRewardVisualEntryForFinalReward()?.Sprite;
    }
}

/// <summary>The bar closes.</summary>
[CanUnloadPrefabInstance]
public class MokuBarOutroView() : MokuBarOverlayView<MokuBarOutroView>("MokuBar_outro_show", 0.75f)
{
    protected override void OnOver() => VexoHud.Inst.OrNull()?.ToggleTopHudButtons(true);
}
