/// <summary>The caller's view of an operation, which may have to wait its turn first.</summary>
public sealed class AsyncSceneOperation : Wait, IAsyncSceneOperation
{
    private SceneOperation? innerOperation;
    private bool preInnerOperationAllowSceneActivation = true;

    public override bool KeepsWaiting => !isDone;

    public bool isDone => innerOperation is { IsDone: true };

    public float progress => innerOperation?.Progress ?? 0;

    public bool allowSceneActivation
    {
        get => innerOperation?.AllowActivation ?? preInnerOperationAllowSceneActivation;
        set
        {
            if (innerOperation == null)
                preInnerOperationAllowSceneActivation = value;
            else
                innerOperation.AllowActivation = value;
        }
    }

    internal void SetInnerOperation(SceneOperation inner)
    {
        innerOperation = inner;
        inner.AllowActivation = preInnerOperationAllowSceneActivation;
    }
}
