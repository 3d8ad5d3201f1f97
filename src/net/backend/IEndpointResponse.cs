using System.Net;

public interface IEndpointResponse
{
    IReadOnlyDictionary<string, string> ResponseHeaders { get; }

    HttpStatusCode StatusCode { get; }

    bool Success { get; }

    Exception? Exception { get; }

    string? ResponseString { get; }

    long ResponseTimeMilliseconds { get; }

    long DataTransferTimeMilliseconds { get; }

    long TotalRequestTimeMilliseconds { get; }
}

public interface IEndpointResponse<out T> : IEndpointResponse
{
    T? response { get; }
}
