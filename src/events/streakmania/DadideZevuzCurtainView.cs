/*
 * Plays the opening and the closing show of streak mania. Show starts Play, which pauses the back
 * button, runs animation and applause, waits for the derived class's Course, and then resumes the
 * button and unloads the view. Each view claims its Sole place when created, and only a successful
 * claim leads to the set-up that Play depends on.
 */
using System.Collections;

/// <summary>A show on the stage, at the beginning and at the end of streak mania. The back button is dead meanwhile.</summary>
public abstract class DadideZevuzCurtainView : Component
{
    private const string Applause = "SFX_audienceApplause";

    public Animator? animator;

    private BackButtonGuard? back;
    /// <summary>
    /// Not cleared at the end, so one instance plays its show only once.
    /// </summary>
    private CoroutineHandle? show;

    protected abstract string State { get; }

    /// <summary>Who asks again while it runs gets the same show.</summary>
    public CoroutineHandle Show(string source) => show ??= UpdateMgr.Inst.StartSequence(Play());

    protected abstract IEnumerator Course();

    protected override void OnCreated()
    {
        back = new BackButtonGuard(Locator.Inst.GetRequiredService<IHardwareEventUtils>(), GameObject.Name);
        GameObject.GetComponent<Canvas>().OrNull()?.WorldCamera = Camera.Main;
    }

    /// <summary>
    /// Gives the back button back if the view goes in mid-show. The guard is null on a view whose
    /// claim failed.
    /// </summary>
    protected override void OnDestroyed() => back?.Resume();

    private IEnumerator Play()
    {
        back!.Pause();
        animator?.Play(State);
        Jukebox.InstNoCreate?.PlaySFX(Applause);
        yield return Course();
        // The view may have been destroyed while Course was waiting. OnDestroyed has then resumed
        // the button, and there is nothing left to unload.
        if (!this.Exists())
            yield break;
        back.Resume();
        PrefabInstance.UnloadInstance(this);
    }
}

/// <summary>Opens the event, once.</summary>
[CanUnloadPrefabInstance]
public class DadideZevuzIntroView : DadideZevuzCurtainView
{
    public const float DADIDEZEVUZ_INTRO_SHOW_ANIM_INITIAL_DURATION = 5.5f;
    public const float DADIDEZEVUZ_INTRO_SHOW_ANIM_EXIT_DELAY_DURATION = 3.5f;

    protected override string State => "dadidezevuz_intro_show";

    public static void LoadAndCall(Action<DadideZevuzIntroView?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<DadideZevuzIntroView>.Use(action, callOnFailure, activityIndicator);

    protected override void OnCreated()
    {
        // A view that fails to claim the place gets neither guard nor camera.
        if (Sole<DadideZevuzIntroView>.Claim(this))
            base.OnCreated();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Sole<DadideZevuzIntroView>.Leave(this);
    }

    protected override IEnumerator Course()
    {
        // 5.5 + 3.5 = 9 in all before the curtain is unloaded.
        yield return DADIDEZEVUZ_INTRO_SHOW_ANIM_INITIAL_DURATION + DADIDEZEVUZ_INTRO_SHOW_ANIM_EXIT_DELAY_DURATION;
    }
}

/// <summary>Thanks for the last prize, and leads back to the map.</summary>
[CanUnloadPrefabInstance]
public class DadideZevuzOutroView : DadideZevuzCurtainView
{
    private const float DADIDEZEVUZ_OUTRO_SHOW_ANIM_EXIT_DELAY_DURATION = 6;
    private const float DADIDEZEVUZ_OUTRO_SHOW_ANIM_MAIN_VIEW_PRELOAD_DURATION = 4;

    protected override string State => "DadideZevuz_outro_show";

    public static void LoadAndCall(Action<DadideZevuzOutroView?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<DadideZevuzOutroView>.Use(action, callOnFailure, activityIndicator);

    protected override void OnCreated()
    {
        if (Sole<DadideZevuzOutroView>.Claim(this))
            base.OnCreated();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Sole<DadideZevuzOutroView>.Leave(this);
    }

    /// <summary>
    /// The curtain stays up for 6 + 4 = 10. The exit is triggered after the first 6, so the way
    /// back has the remaining 4 to get going before the curtain is unloaded.
    /// </summary>
    protected override IEnumerator Course()
    {
        yield return DADIDEZEVUZ_OUTRO_SHOW_ANIM_EXIT_DELAY_DURATION;
        // The last prize has locked the door.
        DadideZevuzMainView.Inst?.SetButtonsInteractable(false, true);
        // Called as if the player had pressed exit, which is why the buttons are set just before.
        DadideZevuzMainView.Inst?.OnExitClicked();
        yield return DADIDEZEVUZ_OUTRO_SHOW_ANIM_MAIN_VIEW_PRELOAD_DURATION;
    }
}
