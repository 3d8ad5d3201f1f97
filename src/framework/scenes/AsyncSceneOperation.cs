/// <summary>The caller's view of an operation, which may have to wait its turn first.</summary>
public sealed class AsyncSceneOperation : Wait, IAsyncSceneOperation
{
    private SceneOperation? innerOperation;
    private bool preInnerOperationAllowSceneActivation = true;
    private bool hasFailed;

    public override bool KeepsWaiting => !isDone;

    public bool isDone => innerOperation?.IsDone ?? hasFailed;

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

    /// <summary>It will never begin, and nobody shall wait for it.</summary>
    internal void Fail() => hasFailed = true;

    internal void SetInnerOperation(SceneOperation inner)
    {
        innerOperation = inner;
        inner.AllowActivation = preInnerOperationAllowSceneActivation;
    }
}
