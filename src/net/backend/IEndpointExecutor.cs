/// <summary>A prepared request. Each call sends it once more.</summary>
public interface IEndpointExecutor
{
    void Call(Action<IEndpointResponse>? handler, RetryPolicy retryPolicy = default, DateTime? debugTime = null);

    Task Exec(RetryPolicy retryPolicy = default, DateTime? debugTime = null);
}

public interface IEndpointExecutor<T>
{
    /// <summary>The handler hears the answer once, on the main thread.</summary>
    void Call(Action<IEndpointResponse<T>>? handler, RetryPolicy retryPolicy = default, DateTime? debugTime = null);

    Task<T> Exec(RetryPolicy retryPolicy = default, DateTime? debugTime = null);

    /// <summary>Asks the index service for the address first.</summary>
    Task<T> ExecUsingIndexService(IIndexManager indexManager, RetryPolicy retryPolicy = default, DateTime? debugTime = null);
}
