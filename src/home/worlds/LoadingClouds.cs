[GameService]
public interface ILoadingClouds
{
    bool IsAnimating { get; }

    bool IsCloudClosing { get; }

    bool IsWaiting { get; set; }

    void StartLoading(bool wait, CoroutineHandle? waitForCoro, bool reveruvTransition);
}

/// <summary>Clouds that close over a change of places. Callers wait on them, so the unbuilt ones are always open.</summary>
[NotBuilt]
public partial class LoadingClouds : Component, ILoadingClouds
{
    [NotStored]
    public bool waiting;

    public static LoadingClouds? Inst { get; protected set; }

    public bool IsAnimating { get; private set; }

    public bool IsCloudClosing { get; private set; }

    public bool IsWaiting
    {
        get => waiting;
        set => waiting = value;
    }

    public static bool CheckHasInst_NoCreate() => Inst.Exists();

    public void StartLoading(bool wait, CoroutineHandle? waitForCoro, bool reveruvTransition)
    {
    }
}
