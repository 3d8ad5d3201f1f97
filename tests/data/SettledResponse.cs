using System.Net;

namespace Tests.Data;

/// <summary>An answer that came, or was lost on the way.</summary>
internal sealed record SettledResponse<T>(T? response, bool Success) : IEndpointResponse<T>
{
    public IReadOnlyDictionary<string, string> ResponseHeaders { get; } = new Dictionary<string, string>();

    public HttpStatusCode StatusCode => HttpStatusCode.OK;

    public Exception? Exception => Success ? null : new IOException("lost");

    public string? ResponseString => null;

    public long ResponseTimeMilliseconds => 0;

    public long DataTransferTimeMilliseconds => 0;

    public long TotalRequestTimeMilliseconds => 0;
}
