/*
 * Runs a celebration as a sequence that ends when its view is closed or can't be loaded.
 * StartShowing starts DoShow, which calls the subclass's LoadAndCall, polls until the callback has
 * answered, and then waits frame by frame while the view is active. The callback and the loops
 * share the locals view and loadFailed.
 */
using System.Collections;

/// <summary>Shows a celebration, and has the caller wait until it is closed.</summary>
public abstract class IslandCelebrationSpawner<T>(IUpdateMgrService _updateMgr) where T : IslandCelebrationView
{
    private const float LoadingPoll = 0.1f;

    protected abstract void LoadAndCall(Action<T?> action, bool callOnFailure, bool activityIndicator);

    protected CoroutineHandle StartShowing(Action<T>? onViewShown) => _updateMgr.StartSequence(DoShow(onViewShown));

    private IEnumerator DoShow(Action<T>? onViewShown)
    {
        var (view, loadFailed) = ((T?)null, false);
        LoadAndCall(loaded =>
        {
            view = loaded;
            loadFailed = !loaded.Exists();
            if (loadFailed)
                return;
            loaded!.Show();
            onViewShown?.Invoke(loaded);
        }, callOnFailure: true, activityIndicator: true);
        while (view == null)
        {
            // Depends on callOnFailure being true: if a failed load weren't reported, neither
            // local would change and the loop would poll without end.
            if (loadFailed)
                yield break;
            yield return LoadingPoll;
        }
        while (view.Exists() && view.IsActiveAndEnabled)
            yield return null;
    }
}
