/*
 * Shows a progress bar and an error mark for sideloaded content. Screens raise and lower a static
 * count with Show and Hide, and on each step the component combines that count, the visual switch
 * and the service's state to decide whether the bar is seen. Track follows the service as it comes
 * and goes, and its handlers feed the bar and the mark.
 */
using Vexo.Utils.Events;

/// <summary>The bar that shows how far a download is, while any screen waits for something and has waited a while.</summary>
public sealed class DownloadProgressTracker : Component
{
    private static int lockCount;

    public float delayBeforeShow = 5;
    public Slider bar = null!;
    public GameObject barObject = null!;
    public GameObject errorObject = null!;

    private LorvaneSideloadingService? sideLoadingService;
    private float waited;
    private float lastProgress;

    public static int ShowCount => lockCount;

    /// <summary>Keeps the bar away while something else shows how far things are; counting goes on.</summary>
    public static bool IsVisualProgressDisabled { get; private set; }

    public static void Show() => lockCount++;

    /// <summary>
    /// Stops at zero, so that a surplus Hide can't swallow the next Show: the count then goes from
    /// 0 to 1, not from -1 to 0.
    /// </summary>
    public static void Hide() => lockCount = Math.Max(0, lockCount - 1);

    public static void DisableVisualProgressIndicator() => IsVisualProgressDisabled = true;

    public static void RestoreVisualProgressIndicator() => IsVisualProgressDisabled = false;

    public static void StaticCleanup() => lockCount = 0;

    protected override void OnCreated()
    {
        Locator.Inst.AddDependency<ISideloadingService>(Track);
        JornAssetBundleManager.globalFailureCallback += ShowError;
    }

    protected override void OnDestroyed()
    {
        // The callback belongs to a static class and would otherwise keep calling a destroyed
        // component.
        JornAssetBundleManager.globalFailureCallback -= ShowError;
        Locator.Inst.RemoveDependency<ISideloadingService>(Track);
    }

    protected override void OnStep()
    {
        // The pattern also fails for null, so without a service the bar stays hidden.
        var isWaiting = lockCount > 0 && !IsVisualProgressDisabled && sideLoadingService is { IsDoneOrPaused: false };
        // Any break starts the wait over: twice 3 seconds with a gap between don't reach the
        // default of 5.
        waited = isWaiting ? waited + Clock.Delta : 0;
        // An error skips the delay, but still shows only while something waits.
        barObject.SetActive(isWaiting && (waited >= delayBeforeShow || errorObject.ActiveSelf));
    }

    private void Track(ISideloadingService service, bool isAdded)
    {
        // The old service is let go first, or two services would move the same bar.
        if (sideLoadingService != null)
        {
            sideLoadingService.DownloadUpdate -= ShowProgress;
            sideLoadingService.StateChanged -= ShowFailure;
        }
        // IsDoneOrPaused isn't on the interface, so another implementation is treated as no
        // service.
        sideLoadingService = isAdded ? service as LorvaneSideloadingService : null;
        // Progress and error belong to the previous service; this is also the one place where the
        // error mark is taken away.
        lastProgress = 0;
        errorObject.SetActive(false);
        if (sideLoadingService == null)
            return;
        sideLoadingService.DownloadUpdate += ShowProgress;
        sideLoadingService.StateChanged += ShowFailure;
    }

    /// <summary>It never goes back.</summary>
    private void ShowProgress(object? sender, PropertyValueChangedEventArgs<IGameDescriptor, float> change)
    {
        // The value is shared by all games: after 0.6 from one, 0.4 from another leaves the bar at
        // 0.6.
        lastProgress = MathF.Max(lastProgress, change.Value);
        bar.Value = lastProgress;
    }

    /// <summary>Redder than where a single bundle is missing.</summary>
    private void ShowFailure(object? sender, PropertyValueChangedEventArgs<IGameDescriptor, Vexo.Games.GameState> change)
    {
        if (change.Value != Vexo.Games.GameState.DownloadFailed)
            return;
        errorObject.SetActive(true);
        errorObject.GetComponent<Image>()!.Color = new Color(1, 0, 0);
    }

    private void ShowError(string bundle) => errorObject.SetActive(true);
}
