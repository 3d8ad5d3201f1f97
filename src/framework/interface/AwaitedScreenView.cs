/// <summary>A full screen that somebody waits for. Each knows for itself when it is ready, and tells him once.</summary>
public abstract class AwaitedScreenView : FullScreenView
{
    private Action? finishedShowingCallback;

    public virtual void Show(Action? finishedShowingCallback)
    {
        this.finishedShowingCallback = finishedShowingCallback;
        Show();
    }

    public void RunShowFinishedCallbackOnce()
    {
        (var callback, finishedShowingCallback) = (finishedShowingCallback, null);
        callback?.Invoke();
    }
}
