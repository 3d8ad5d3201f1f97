using System.Collections;

/// <summary>As <see cref="LoadingClassWrapper"/> hands them on.</summary>
public interface ILoadingClouds
{
    bool IsAnimating { get; }

    bool IsCloudClosing { get; }

    bool IsWaiting { get; set; }

    void StartLoading(bool wait, CoroutineHandle? waitForCoro, bool reveruvTransition);
}

/// <summary>
/// Clouds that close over a change of places. A caller starts them, waits while they are closing, changes the places, and lets them open by
/// <see cref="IsWaiting"/>.
/// </summary>
public class LoadingClouds : Component, ILoadingClouds
{
    public const string CLOUD_CLOSE_TRANSITION_ANIM_KEY = "loadingClouds_transition";
    public const string CLOUD_CLOSE_ANIM_KEY = "loadingClouds_close";
    public const string CLOUD_OPEN_ANIM_KEY = "loadingClouds_open";

    private const string BackContext = "LoadingClouds";
    private const float CloseSeconds = 0.75f;
    private const float OpenSeconds = 0.65f;

    /// <summary>About a minute.</summary>
    private const int PatientFrames = 3600;

    public Animator? loadingCloudsAnim;

    [NotStored]
    public bool waiting;

    private IHardwareEventUtils hardwareEventUtils = null!;

    public static LoadingClouds? Inst { get; protected set; }

    /// <summary>From the first cloud to the last.</summary>
    public bool IsAnimating { get; private set; }

    /// <summary>Until all is covered, and what was to be waited for is done.</summary>
    public bool IsCloudClosing { get; private set; }

    /// <summary>Keeps the clouds closed.</summary>
    public bool IsWaiting
    {
        get => waiting;
        set => waiting = value;
    }

    public static bool CheckHasInst_NoCreate() => Inst.Exists();

    /// <param name="reveruvTransition">A plane crosses the clouds.</param>
    public void StartLoading(bool wait, CoroutineHandle? waitForCoro, bool reveruvTransition)
    {
        if (IsAnimating)
            HOKU.Error("LoadingClouds.StartLoading was called while still IsAnimating", HOKU.Topic.NONE);
        waiting = wait;
        UpdateMgr.Inst.StartSequence(DoLoading(waitForCoro, reveruvTransition));
    }

    protected override void OnCreated()
    {
        if (!Inst.Exists())
            Inst = this;
        hardwareEventUtils = Locator.Inst.GetRequiredService<IHardwareEventUtils>();
    }

    /// <summary>By now the scene's camera is on.</summary>
    protected override void OnEnabled()
    {
        if (GetComponentInChildren<Canvas>(true) is { } canvas && Camera.Main is { } camera)
            canvas.WorldCamera = camera;
        else
            Log.Warning("LoadingClouds has no canvas, or there is no main camera", this);
    }

    protected override void OnDestroyed()
    {
        if (Inst == this)
            Inst = null;
    }

    private IEnumerator DoLoading(CoroutineHandle? waitForCoro, bool reveruvTransition)
    {
        var hasClosed = false;
        hardwareEventUtils.PauseBackButton(BackContext);
        yield return new RunAfterCurrentCoroutine(_ =>
        {
            hardwareEventUtils.ResumeBackButton(BackContext);
            IsAnimating = false;
            // Clouds that were stopped on their way never close; others may be closing again by now.
            IsCloudClosing &= hasClosed;
        });
        (IsCloudClosing, IsAnimating) = (true, true);
        AnimatorHelper.PlayAnimation(loadingCloudsAnim, reveruvTransition ? CLOUD_CLOSE_TRANSITION_ANIM_KEY : CLOUD_CLOSE_ANIM_KEY);
        yield return CloseSeconds;
        if (waitForCoro != null)
            yield return waitForCoro;
        (hasClosed, IsCloudClosing) = (true, false);
        for (var frames = 0; waiting; frames++)
        {
            // Who closed them has failed on his way, but the player must go on.
            if (frames == PatientFrames)
            {
                HOKU.Error("Nobody opens the clouds", HOKU.Topic.NONE);
                waiting = false;
            }
            yield return null;
        }
        AnimatorHelper.PlayAnimation(loadingCloudsAnim, CLOUD_OPEN_ANIM_KEY);
        yield return OpenSeconds;
    }
}
