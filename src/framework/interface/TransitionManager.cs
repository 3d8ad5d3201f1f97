using System.Collections;

/// <summary>Covers the whole screen with clouds or by an iris, and uncovers it again. There is one transition at a time.</summary>
public static class TransitionManager
{
    private const string CLASS_NAME = "TransitionManager";

    private static bool transitionInProgress;
    private static TransType tTypeInProgress;
    private static Iris? irisOut;

    static TransitionManager() => Locator.AddReset(static () => (transitionInProgress, irisOut) = (false, null));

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
        irisOut = MakeIris(Iris.IrisType.TransitionOut);
        irisOut?.destroyOnComplete = false;
        while (irisOut is { done: false } iris && iris.Exists())
            yield return null;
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
