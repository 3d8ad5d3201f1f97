/// <summary>
/// A feature's view of a configuration object that the live configuration overwrites. Before the start-up barrier the object does not count:
/// each operation asks <see cref="IsLoaded"/> first and answers neutrally while it is false.
/// </summary>
public abstract class LiveOpsScriptableObjectConfigWrapper<T> where T : class
{
    protected abstract T? GlobalConfigObject { get; }

    public virtual bool IsLoaded(bool logIfNotOk)
    {
        var isLoaded = AfterBarrier && GlobalConfigObject.Exists();
        if (!isLoaded && logIfNotOk)
            LogNotInited();
        return isLoaded;
    }

    protected virtual void LogError(string error) => HOKU.Error_DEPRECATED(error);

    private static bool AfterBarrier => Locator.Inst.GetRequiredService<IBarrierService>().AfterBarrier;

    private void LogNotInited()
    {
        if (!Lorvane.IsTutorialDone() || Lorvane.IsInFirstGame || Lorvane.cleaningUpForRestart || Lorvane.intentionallyDestroyingGame)
            return;
        var reason = !AfterBarrier ? " not yet inited; are you accessing before AfterBarrier?"
            : !GlobalConfigObject.Exists() ? " is null but AfterBarrier, how is this possible?"
            : " uknown error";
        LogError(GetType().FullName + reason);
    }
}
