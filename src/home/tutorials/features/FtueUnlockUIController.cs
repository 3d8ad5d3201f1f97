/*
 * Plays the celebration as a chain of coroutines on one shared panel. DoLoadAndCall waits until
 * the panel is loaded and passes it to the caller's action. DoShowUnlockSequence stores the
 * feature in unlockFtueType, which the later steps read, and runs DoMainSequence: the lock
 * appears, BreakLock opens it, ShowFeature brings the picture, and the button and back button are
 * released. The coroutine then ends while the panel stays open. Closing it runs OnDidStartHide,
 * which leads into the stored feature, so the type must be set before the panel can close.
 */
using System.Collections;

/// <summary>Celebrates that a feature is unlocked: a padlock over its name breaks, its picture appears, and the player is led into it.</summary>
[CanUnloadPrefabInstance]
public partial class FtueUnlockUIController : UIBaseController
{
    private const string analyticsAction = "feature_unlocked_celebration";
    private const float DOWNLOAD_TIMEOUT = 20;
    private const float Breath = 0.5f;
    private const float LockedTime = 1.125f;

    /// <summary>The results have found that the map has something to celebrate.</summary>
    public static bool unlockSequenceActivated;

    /// <summary>
    /// The static flag outlives the panel, so a reset is registered for it; otherwise a celebration
    /// noted before the reset would still be pending afterwards.
    /// </summary>
    static FtueUnlockUIController() => Locator.AddReset(static () => unlockSequenceActivated = false);

    [OptionalReference]
    public Animator? lockAnimator;

    [OptionalReference]
    public GameObject? buttonObj;
    public Label featureText = null!;

    /// <summary>The features' pictures, in the order of <see cref="PictureIndex"/>.</summary>
    public GameObject[] unlockPrefabs = [];
    public Transform unlockRootParent = null!;

    /// <summary>The pictures that are loaded when they are wanted.</summary>
    public UnlockFtueAssetConfigDb? assetConfigDb;

    /// <summary>
    /// These must match the states in the animators: the first and third are played on
    /// PanelAnimator, the second on lockAnimator.
    /// </summary>
    private static readonly string showLockStateName = "Show Lock";
    private static readonly string unlockAnimStateName = "lock_unlocked";
    private static readonly string showFeatureStateName = "Show Feature";

    private FtueType unlockFtueType;
    private IUnlockFtueAssetConfig? _unlockFtueAssetConfig;
    /// <summary>
    /// Kept so that the next celebration on the same panel can remove it.
    /// </summary>
    private GameObject? picture;

    public static FtueUnlockUIController? Inst => Sole<FtueUnlockUIController>.Inst;

    public static bool UnlockSequenceToTriggerAfterResults
    {
        get => unlockSequenceActivated;
        set => unlockSequenceActivated = value;
    }

    public bool IsShowing => panel is { ActiveSelf: true } && panel.Exists();

    /// <param name="action">Gets the panel and answers with what is to be waited for, such as its show.</param>
    public static IEnumerator DoLoadAndCall(Func<FtueUnlockUIController?, CoroutineHandle?> action, bool callOnFailure, bool activityIndicator)
    {
        var isAnswered = false;
        PrefabInstance.UseType<FtueUnlockUIController>(static () => Inst.Exists(), () => isAnswered = true, true, activityIndicator);
        // Ends only when the callback has run, so the load has to answer after a failure as well.
        // Whether the action then gets null or isn't called is decided below by callOnFailure.
        while (!isAnswered)
            yield return null;
        if ((Inst.Exists() || callOnFailure) && action(Inst.OrNull()) is { } waited)
            yield return waited;
    }

    /// <summary>Ends when the player may go on; the panel stays until he does.</summary>
    public IEnumerator DoShowUnlockSequence(FtueType type)
    {
        // Set before anything is played, because the picture, the star bonus flag and the way into
        // the feature all depend on it.
        unlockFtueType = type;
        // A feature without an entry gives a default with null texts: the label keeps what it
        // said, and the analytics get an empty text.
        var entry = _unlockSequenceData.GetValueOrDefault(type);
        if (entry.FeatureTextKey != null)
            featureText.Text = Text.Inst.TranslateIfContains(entry.FeatureTextKey);
        UIAnalyticHelper.SendLegacyUIEvent(analyticsAction, "show", "", entry.AnalyticsAction ?? "");
        yield return UpdateMgr.Inst.StartSequence(GameObject, DoMainSequence());
    }

    protected override void OnCreated()
    {
        if (Sole<FtueUnlockUIController>.Claim(this))
            MainCanvas?.WorldCamera = Camera.Main;
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        // The button stays hidden and the back button paused until DoMainSequence has shown the
        // picture, so the player can't use them to cut the celebration short.
        buttonObj.OrNull()?.SetActive(false);
        PauseBackButton();
        AddEventForBackButton(Hide);
    }

    /// <summary>Whatever closes the panel leads on into the feature.</summary>
    protected override void OnDidStartHide()
    {
        OnClickUnlockButton();
        base.OnDidStartHide();
        // Also covers a panel that closes before DoMainSequence has got as far as resuming the
        // back button.
        ResumeBackButton();
        RemoveEventForBackButton();
    }

    private IEnumerator DoMainSequence()
    {
        yield return Haste.UntilEnd();
        yield return Breath;
        if (LoadingClouds.Inst is { } clouds && clouds.Exists())
        {
            clouds.waiting = false;
            // Waits for the clouds so that the lock isn't played behind them. Their existence is
            // checked again each frame, since they may be destroyed meanwhile.
            while (clouds.Exists() && clouds.IsAnimating)
                yield return null;
        }
        yield return PlayToEnd(PanelAnimator, showLockStateName);
        yield return LockedTime;
        yield return BreakLock();
        yield return Breath;
        yield return ShowFeature();
        yield return Breath;
        buttonObj.OrNull()?.SetActive(true);
        ResumeBackButton();
        // The star bonus counts as seen once the celebration has played, not when the player
        // leaves the panel. Without the service, nothing is stored.
        if (unlockFtueType == FtueType.FTUE_STAR_BONUS)
            Locator.Inst.GetService<IFtueDataMgr>()?.SetFtueShownFlag(UnlockFtueConfig.STAR_BONUS_UNLOCK_FTUE_KEY);
        yield return null;
    }

    private IEnumerator BreakLock()
    {
        // A missing animator is logged and the sequence goes on, so the player still gets the
        // picture and the button.
        if (lockAnimator.Exists())
            yield return PlayToEnd(lockAnimator, unlockAnimStateName);
        else
            Log.Error("Missing Lock Animator for UnlockMoment!!", this);
    }

    private IEnumerator ShowFeature()
    {
        // Clears what an earlier celebration left, so its picture or loaded config can't turn up
        // under another feature.
        if (picture.Exists())
            Destroy(picture);
        (picture, _unlockFtueAssetConfig) = (null, null);
        // Without the panel's animator no picture is shown either, but DoMainSequence still goes
        // on to the button.
        if (!PanelAnimator.Exists())
            yield break;
        AnimatorHelper.PlayAnimation(PanelAnimator, showFeatureStateName);
        // An index outside the array is passed over. The sanctuary gets -1 from PictureIndex and
        // so reaches the branch that loads its picture, provided the feature is enabled.
        if (PictureIndex(unlockFtueType) is var index and >= 0 && index < unlockPrefabs.Length)
            picture = SceneHelper.ShowInside(unlockPrefabs[index], unlockRootParent);
        else if (unlockFtueType == FtueType.FTUE_ANIMAL_SANCTUARY && Locator.Inst.GetRequiredService<IAnimalSanctuaryCfgDbWrapper>().FeatureEnabled())
        {
            // A timeout ends this wait without an exception and leaves the config null, so no
            // picture is shown and the sequence continues.
            yield return DoTrySideloadFtue(unlockFtueType);
            if (_unlockFtueAssetConfig?.Prefab is { } downloaded)
                picture = SceneHelper.ShowInside(downloaded, unlockRootParent);
        }
        // The animation was started before any loading, so this waits just for what is left of it.
        while (AnimatorHelper.IsAnimationStatePlaying(PanelAnimator, showFeatureStateName))
            yield return null;
    }

    /// <summary>
    /// The test stores its answer in the field, where ShowFeature reads it after the wait. Without
    /// an assetConfigDb the answer stays null until the timeout runs out.
    /// </summary>
    private IEnumerator DoTrySideloadFtue(FtueType type) => FtueDownload.Wait(
        () => (_unlockFtueAssetConfig = assetConfigDb.OrNull()?.LoadAndGetAssetConfigByFtueType(type)) != null, DOWNLOAD_TIMEOUT,
        "FtueUnlockUIController.DoInitializeFtueAndShow() - Failed to sideload FTUE {info1}", type);

    /// <summary>
    /// Yields until the animator has left the state, which lets callers play one step after another
    /// with yield return.
    /// </summary>
    private static IEnumerator PlayToEnd(Animator? animator, string state)
    {
        AnimatorHelper.PlayAnimation(animator, state);
        while (AnimatorHelper.IsAnimationStatePlaying(animator, state))
            yield return null;
    }
}
