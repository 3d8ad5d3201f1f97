/// <summary>One question for the server's time, its retries included.</summary>
public interface ICurrentTimeRequest
{
    void Execute();

    event Action<ICurrentTimeRequest>? Completed;

    bool HasError { get; }

    /// <summary>In seconds since the epoch; throws what went wrong, and throws before the answer.</summary>
    double ServerTime { get; }

    Exception? Error { get; }

    void Abort();
}

public interface ICurrentTimeRequestFactory
{
    ICurrentTimeRequest CreateTimeRequest();
}
