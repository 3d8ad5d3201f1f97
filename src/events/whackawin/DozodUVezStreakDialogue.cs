/*
 * Shows the streak dialogue through a controller that reads the count from the sync service and a
 * view that displays it. The view hands itself over in RegisterController; until then showing does
 * nothing and waiting ends at once. Showing sets the text, raises a flag and starts DoHide, and
 * WaitUntilHidden polls that flag, so the show call has to come before the wait.
 */
using System.Collections;
using System.Globalization;

/// <summary>Says how many wins in a row are at stake, before a new level begins.</summary>
public class DozodUVezStreakDialogueController(IDozodUVezEventSyncService syncService)
{
    private const int MIN_STREAK_REQUIRED = 1;

    private DozodUVezStreakDialogueView? _view;

    public void RegisterView(DozodUVezStreakDialogueView view) => _view = view;

    /// <summary>
    /// A count of 0 gives false, 1 or more gives true.
    /// </summary>
    public bool CanShowInGameStreakView() => syncService.GetCurrentStreakCount >= MIN_STREAK_REQUIRED;

    public void InitAndShowInGameStreakView() => _view.OrNull()?.SetCameraAndEnableShow(syncService.GetCurrentStreakCount);

    /// <summary>
    /// Without a view the caller gets an empty enumerator, so a sequence that waits on it goes
    /// straight on.
    /// </summary>
    public IEnumerator WaitForInGameStreakViewToHide() => _view.OrNull()?.WaitUntilHidden() ?? Array.Empty<object>().GetEnumerator();
}

[CanUnloadPrefabInstance]
public class DozodUVezStreakDialogueView : MonobehaviorView
{
    private const float TIME_TO_HIDE_STREAK_DIALOGUE = 2;
    private const float LongestWait = 3;
    private const float WaitStep = 0.1f;

    public GameObject? animatorObj;
    public Label? streakNodeText;

    public static DozodUVezStreakDialogueView? Inst { get; private set; }

    public bool isShowingStreakDialogueView { get; private set; }

    /// <summary>
    /// The callback reads Inst when it runs, not when it is passed in, so it sees the instance that
    /// loading created, or null if there is none.
    /// </summary>
    public static void LoadAndCall(Action<DozodUVezStreakDialogueView?>? action, bool callOnFailure, bool activityIndicator) =>
        PrefabInstance.UseType<DozodUVezStreakDialogueView>(static () => Inst.Exists(), () => action?.Invoke(Inst.OrNull()), callOnFailure, activityIndicator);

    public void SetCameraAndEnableShow(int streak)
    {
        GetComponentInParent<Canvas>()?.WorldCamera = Camera.Main;
        animatorObj.OrNull()?.SetActive(true);
        streakNodeText.OrNull()?.Text = $"{Text.Inst.TranslateIfContains("waw_streak")} {streak.ToString(CultureInfo.InvariantCulture)}";
        // Raised before the sequence starts, because WaitUntilHidden ends at once while this is
        // false.
        isShowingStreakDialogueView = true;
        UpdateMgr.Inst.StartSequence(GameObject, DoHide());
    }

    public IEnumerator WaitUntilHidden()
    {
        for (var waited = 0f; isShowingStreakDialogueView && waited <= LongestWait; waited += MathF.Min(Clock.RealDelta, Clock.MaxDelta))
            yield return WaitStep;
    }

    public void Unload() => PrefabInstance.UnloadInstance(this);

    protected override void OnCreated()
    {
        Inst = this;
        base.OnCreated();
    }

    protected override void OnDestroyed()
    {
        // A newer instance may have taken Inst already; only the one still held there may clear
        // it.
        if (Inst == this)
            Inst = null;
        base.OnDestroyed();
    }

    protected override void RegisterController() => Services.Of<DozodUVezStreakDialogueController>().RegisterView(this);

    private IEnumerator DoHide()
    {
        yield return new RunAfterCurrentCoroutine(_ => isShowingStreakDialogueView = false);
        yield return TIME_TO_HIDE_STREAK_DIALOGUE;
        animatorObj.OrNull()?.SetActive(false);
    }
}
