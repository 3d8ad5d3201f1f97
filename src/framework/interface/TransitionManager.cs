using System.Collections;

/// <summary>Covers the whole screen with clouds or by an iris, and uncovers it again. There is one transition at a time.</summary>
public static class TransitionManager
{
    private const string CLASS_NAME = "TransitionManager";

    /// <summary>As long as clouds stay closed at most.</summary>
    private const float MostSecondsInTheDark = 60;

    private static bool transitionInProgress;
    private static TransType tTypeInProgress;
    private static Iris? irisOut;
    private static CoroutineHandle? uncovering;

    static TransitionManager() => Locator.AddReset(static () => (transitionInProgress, irisOut, uncovering) = (false, null, null));

    /// <summary>Ends when all is covered; at once if another transition is under way.</summary>
    public static CoroutineHandle? TransitionIn(TransType tType, float delay) => UpdateMgr.Inst.StartSequence(DoTransitionIn(tType, delay));

    /// <summary>Ends when all is seen again.</summary>
    public static CoroutineHandle? TransitionOut(float delay) => UpdateMgr.Inst.StartSequence(DoTransitionOut(delay));

    private static IEnumerator DoTransitionIn(TransType tType, float delay)
    {
        if (transitionInProgress)
            yield break;
        (transitionInProgress, tTypeInProgress) = (true, tType);
        yield return delay;
        yield return tType switch
        {
            TransType.IRIS => CloseIris(),
            TransType.CLOUDS => CloseClouds(),
            _ => null,
        };
    }

    private static IEnumerator DoTransitionOut(float delay)
    {
        if (!transitionInProgress)
            yield break;
        yield return delay;
        // Both who leaves a screen and who opens the next one may ask for it.
        if (uncovering is not { IsDone: false })
            uncovering = UpdateMgr.Inst.StartSequence(Uncover());
        yield return uncovering;
    }

    private static IEnumerator Uncover()
    {
        if (!transitionInProgress)
            yield break;
        yield return tTypeInProgress switch
        {
            TransType.IRIS => OpenIris(),
            TransType.CLOUDS => OpenClouds(),
            _ => null,
        };
        transitionInProgress = false;
    }

    private static IEnumerator CloseClouds()
    {
        while (!LoadingClouds.Inst.Exists())
            yield return null;
        LoadingClouds.Inst.StartLoading(true, null, false);
        while (LoadingClouds.Inst is { IsCloudClosing: true } clouds && clouds.Exists())
            yield return null;
    }

    private static IEnumerator OpenClouds()
    {
        if (LoadingClouds.Inst.Exists())
            LoadingClouds.Inst.IsWaiting = false;
        while (LoadingClouds.Inst is { IsAnimating: true } clouds && clouds.Exists())
            yield return null;
    }

    private static IEnumerator CloseIris()
    {
        BackButton.PauseBackButton($"{CLASS_NAME} TransitionInIris");
        var closing = irisOut = MakeIris(Iris.IrisType.TransitionOut);
        closing?.destroyOnComplete = false;
        UpdateMgr.Inst.DelayedCall(MostSecondsInTheDark, () => OpenIfForgotten(closing));
        while (irisOut is { done: false } iris && iris.Exists())
            yield return null;
    }

    /// <summary>Who closed it has failed on his way, but the player must go on.</summary>
    private static void OpenIfForgotten(Iris? closed)
    {
        if (!closed.Exists() || closed != irisOut)
            return;
        HOKU.Error("Nobody opens the iris", HOKU.Topic.NONE);
        TransitionOut(0);
    }

    private static IEnumerator OpenIris()
    {
        MakeIris(Iris.IrisType.TransitionIn);
        // The new one covers the screen from its second frame on.
        yield return null;
        if (irisOut.Exists())
            EngineObject.Destroy(irisOut.GameObject);
        irisOut = null;
        BackButton.ResumeBackButton($"{CLASS_NAME} TransitionOutIris");
    }

    private static IHardwareEventUtils BackButton => Locator.Inst.GetRequiredService<IHardwareEventUtils>();

    /// <summary>Without a template the change goes unseen, and nobody waits.</summary>
    private static Iris? MakeIris(Iris.IrisType type)
    {
        if (Lorvane.Inst.OrNull()?.irisPrefab is not { } template)
            return null;
        var iris = EngineObject.Instantiate(template).GetComponentInChildren<Iris>(true);
        iris?.type = type;
        return iris;
    }
}
