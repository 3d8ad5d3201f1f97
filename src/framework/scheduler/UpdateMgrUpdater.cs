using System.Collections;

/// <summary>Ticks the scheduler before other components, and again late in the frame. It survives scene loads.</summary>
[FrameOrder(-100)]
public sealed class UpdateMgrUpdater : Component, UpdateMgr.IUpdater
{
    private bool hasBeenDestroyed;

    public event Action? OnUpdate;

    public event Action? OnLateUpdate;

    public static UpdateMgr.IUpdater Create()
    {
        var owner = new GameObject(nameof(UpdateMgrUpdater));
        SceneManager.KeepAcrossLoads(owner);
        return owner.AddComponent<UpdateMgrUpdater>();
    }

    public void ProcessYieldInstruction(Wait instruction, Action onComplete)
    {
        StartRoutine(WaitOnce());

        IEnumerator WaitOnce()
        {
            yield return instruction is WaitForEndOfFrame or WaitForFixedStep ? instruction : new WaitUntil(() => IsOver(instruction));
            onComplete();
        }
    }

    public void Dispose()
    {
        if (!hasBeenDestroyed)
            Destroy(GameObject);
    }

    /// <summary>A wait that fails would never end, and whoever waits has locks to release.</summary>
    private static bool IsOver(Wait instruction)
    {
        try
        {
            return !instruction.KeepsWaiting;
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            return true;
        }
    }

    protected override void OnStep() => OnUpdate?.Invoke();

    protected override void OnLateStep() => OnLateUpdate?.Invoke();

    protected override void OnDestroyed()
    {
        hasBeenDestroyed = true;
        OnUpdate = null;
    }
}
