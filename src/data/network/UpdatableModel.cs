/// <summary>
/// What a feature knows of the server's side, refreshed by one request. A subclass says when it may ask, what to ask, and takes the answer.
/// </summary>
public abstract class UpdatableModel<T>(ILorvaneLoggerWrapper? logger)
{
    protected T? modelData;

    protected readonly ILorvaneLoggerWrapper? _logger = logger;

    private bool _didFailUpdate;

    protected UpdatableModel() : this(null)
    {
    }

    /// <summary>Tells at the end of every refresh whether the request went through.</summary>
    public virtual event Action<bool>? OnUpdateFinished;

    public virtual bool IsUpdating { get; private set; }

    /// <summary>An answer without a model is a failure too.</summary>
    public virtual bool FinishedInFailure => !IsUpdating && _didFailUpdate;

    public virtual bool HasBeenUpdated => modelData is not null;

    /// <summary>Asks the server, unless it is being asked. Without a table of time-outs there are three tries that wait for ever.</summary>
    public virtual void Update(float[]? retryData = null)
    {
        if (IsUpdating)
            return;
        if (!CanUpdate())
        {
            _logger?.LogError($"UpdatableModel of type {GetType().Name} attempted to update when it wasn't ready.");
            return;
        }
        if (!ShouldUpdate())
            return;
        IsUpdating = true;
        GetEndpointExecutor().Call(Finish, new RetryPolicy(retryData ?? RetryPolicy.NO_TIME_OUT_3_RETRIES));
    }

    /// <summary>Another refresh may start. The answer to this one is applied all the same.</summary>
    public void CancelUpdate() => IsUpdating = false;

    protected abstract bool CanUpdate();

    protected virtual bool ShouldUpdate() => true;

    protected abstract void OnUpdate(bool result, T? model);

    protected abstract IEndpointExecutor<T> GetEndpointExecutor();

    private void Finish(IEndpointResponse<T> reply)
    {
        modelData = reply.Success ? reply.response : default;
        IsUpdating = false;
        _didFailUpdate = modelData is null;
        OnUpdate(reply.Success, modelData);
        OnUpdateFinished?.Invoke(reply.Success);
    }
}
